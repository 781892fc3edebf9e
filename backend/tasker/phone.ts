/** Runs in the browser: a tasker's phone. */
import type { FromCallService, PhoneCall, ToCallService } from '../../src/lib/records/calls.ts';
import { type Line, openLine } from '../../src/platform/calls/line.ts';

/**
 * Set by the inline script of the page, before this module runs.
 */
declare const owner: { id: string; token: string };

const find = (id: string) => document.getElementById(id) as HTMLElement;
const voice = new Audio();
const socket = new WebSocket(`ws://${location.host}/calls`);
const say = (frame: ToCallService) => socket.send(JSON.stringify(frame));
let call: PhoneCall | undefined;
/**
 * There from the first `connect` of a call until `show` hears that the call is over.
 */
let line: Line | undefined;

/**
 * Draws a call from its two times, and the end outranks the start. To the tasker who is called, an
 * unanswered call shows both buttons, a running one only the button to hang up, and a finished one
 * neither.
 */
function show(news: PhoneCall) {
  call = news;
  const isCaller = news.from.id === owner.id;
  const other = isCaller ? news.to.name : news.from.name;
  const ringing = isCaller ? `Calling ${other}` : `${other} is calling`;
  find('state').textContent = news.endedAt ? 'The call is over' : news.startedAt ? `Talking to ${other}` : ringing;
  find('answer').hidden = isCaller || Boolean(news.startedAt ?? news.endedAt);
  find('end').hidden = Boolean(news.endedAt);
  if (!news.endedAt) return;
  line?.close();
  // Without this the next call's `connect` would renew the closed line instead of opening one.
  line = undefined;
  find('sound').textContent = '';
}

socket.onopen = () => say({ kind: 'hello', token: owner.token, device: crypto.randomUUID() });
socket.onmessage = ({ data }) => {
  const frame = JSON.parse(String(data)) as FromCallService;
  if (frame.kind === 'welcome') frame.calls.forEach(show);
  if (frame.kind === 'call' && !frame.isElsewhere) show(frame.call);
  // A signal that comes before there is a line is dropped.
  if (frame.kind === 'signal') line?.receive(frame.signal);
  if (frame.kind !== 'connect') return;
  // A further `connect` keeps the line and only hands it new relays.
  if (line) return line.renew(frame.relays);
  // The side is read from `call` now, so the call's own frame has to arrive before `connect`;
  // otherwise a caller would open the line as the one who is called.
  line = openLine({
    isCaller: call?.from.id === owner.id,
    relays: frame.relays,
    send: (signal) => say({ kind: 'signal', id: frame.id, signal }),
    play: (stream) => {
      voice.srcObject = stream;
      void voice.play();
    },
    onChange: (state) => {
      find('sound').textContent = state;
    },
  });
};

find('answer').onclick = () => call && say({ kind: 'join', id: call.id });
find('end').onclick = () => call && say({ kind: 'end', id: call.id });
find('call').onclick = ({ currentTarget }) => {
  // The talk script writes the chosen customer onto this button; that is how the two scripts share
  // the choice.
  const { customer } = (currentTarget as HTMLElement).dataset;
  if (customer) say({ kind: 'start', id: crypto.randomUUID(), to: customer });
};
