import type { CallSignal, Relay } from '../../lib/records/calls.ts';

// The local backend's tasker talks through this file too, so it needs nothing but what browsers have.

export interface LineOptions {
  isCaller: boolean;
  relays: readonly Relay[];
  send: (signal: CallSignal) => void;
  /** The other person's voice. */
  play: (voice: MediaStream) => void;
  onChange: (state: 'connected' | 'broken' | 'withoutMicrophone') => void;
}

// Some systems change the records that they are given.
const copy = (relays: readonly Relay[]): RTCIceServer[] => relays.map((relay) => ({ ...relay }));

/** Two voices on their way to each other. */
export function openLine({ isCaller, relays, send, play, onChange }: LineOptions) {
  const line = new RTCPeerConnection({ iceServers: copy(relays) });
  let microphone: MediaStream | undefined;
  let round = 0;

  const describe = async (kind: 'offer' | 'answer'): Promise<void> => {
    const { sdp = '' } = await (kind === 'offer' ? line.createOffer({ iceRestart: round > 1 }) : line.createAnswer());
    await line.setLocalDescription({ type: kind, sdp });
    send({ kind, round, sdp });
  };
  const take = async (signal: CallSignal): Promise<void> => {
    if (signal.kind === 'candidate') return line.addIceCandidate(signal.candidate);
    if (signal.kind === 'ready') {
      round += 1;
      return describe('offer');
    }
    // An answer to an older offer comes too late.
    if (signal.kind === 'answer' && signal.round !== round) return;
    round = signal.round;
    await line.setRemoteDescription({ type: signal.kind, sdp: signal.sdp });
    if (signal.kind === 'offer') await describe('answer');
  };
  const sayReady = (): void => {
    if (!isCaller) send({ kind: 'ready' });
  };
  const begin = async (): Promise<void> => {
    microphone = await navigator.mediaDevices.getUserMedia({ audio: true });
    for (const track of microphone.getTracks()) line.addTrack(track, microphone);
    sayReady();
  };

  // One after the other, in the order in which they come.
  let steps = begin().catch(() => onChange('withoutMicrophone'));
  const then = (step: () => Promise<void> | void): void => {
    steps = steps.then(step).catch(() => {});
  };
  line.onicecandidate = ({ candidate }) => {
    if (candidate) send({ kind: 'candidate', candidate: candidate.toJSON() as { candidate: string } });
  };
  line.ontrack = ({ streams: [voice] }) => voice && play(voice);
  line.onconnectionstatechange = () => {
    if (line.connectionState === 'connected') onChange('connected');
    if (line.connectionState === 'disconnected' || line.connectionState === 'failed') onChange('broken');
  };

  // The customer may hang up or mute while still being asked for the microphone.
  const eachTrack = (change: (track: MediaStreamTrack) => void): void =>
    then(() => microphone?.getTracks().forEach(change));
  return {
    receive: (signal: CallSignal) => then(() => take(signal)),
    /** Looks for a new way, over these relays. */
    renew: (fresh: readonly Relay[]) =>
      then(() => {
        line.setConfiguration({ iceServers: copy(fresh) });
        sayReady();
      }),
    mute: (isMuted: boolean) =>
      eachTrack((track) => {
        track.enabled = !isMuted;
      }),
    close() {
      line.close();
      eachTrack((track) => track.stop());
    },
  };
}

export type Line = ReturnType<typeof openLine>;
