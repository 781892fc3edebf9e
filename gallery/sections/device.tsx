/*
 * Tries out what the device or browser supplies: the camera, sound, video, calls and pictures made
 * from a view. Most samples put small pressable texts beside a line of news, and callbacks append
 * a word to that line, so the order of events can be read from the page, also by a test through
 * the testIDs. Handles to a sound, a film or a view live in refs, while the call client lives in
 * state because its hook has to follow it. The film sample depends on browser recording, so that
 * part needs a real page.
 */
import { useEffect, useReducer, useRef, useState } from 'react';
import { View } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { CachedImage } from '@/components/images/CachedImage';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { sounds } from '@/lib/built/sounds';
import { THEME } from '@/lib/theme';
import { type CallClient, openCalls, useCalls } from '@/platform/calls';
import { Scanner } from '@/platform/scanner';
import { openSound, type Sound } from '@/platform/sound';
import { Video, type VideoHandle } from '@/platform/video';
import { type PicturedView, viewPicture } from '@/platform/viewPicture';
import type { GallerySection } from '../section';

/**
 * The scanner is mounted only while scanning is on, so Stop takes it out of the tree altogether. A
 * code that was read and the text of a failure land in the same place, and the later one replaces
 * the earlier.
 */
function Scanning() {
  const [isActive, setActive] = useState(false);
  const [seen, setSeen] = useState('');
  return (
    <BlockView gap={8}>
      <PrimaryButton
        type="outline"
        testID="scan"
        title={isActive ? 'Stop' : 'Scan'}
        onPress={() => setActive(!isActive)}
      />
      <BlockView height={260} backgroundColor="black">
        {isActive && <Scanner isActive onScan={setSeen} onFail={setSeen} />}
      </BlockView>
      <CText testID="scanned">{seen}</CText>
    </BlockView>
  );
}

/**
 * The name is the visible text and the testID at once, so it must be unique on the page. That is
 * why callers add what it acts on, as in play click and play music.
 */
const Do = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <CText testID={name} role="button" onPress={onPress} color={THEME.SECONDARY_COLOR}>
    {name}
  </CText>
);

function Playing({ name, source, isLooped }: { name: string; source: number | string; isLooped?: boolean }) {
  // A reducer works from the latest text, so two events that arrive before the next render are
  // both kept: loaded followed by ended reads as both words in that order. Its dispatch function
  // never changes, so the effect below can use it without listing it as a dependency.
  const [news, tell] = useReducer((before: string, text: string) => `${before} ${text}`, '');
  const sound = useRef<Sound>(null);
  // Opens the sound after mounting and again whenever the source or the looping changes. The name
  // is not a dependency, as it affects the labels only.
  useEffect(() => {
    const opened = openSound(source, {
      isLooped,
      onLoad: () => tell('loaded'),
      onEnd: () => tell('ended'),
      onFail: () => tell('failed'),
    });
    sound.current = opened;
    // Closes the sound that this run of the effect opened, held in its own constant, so a replaced
    // source does not leave the former one open.
    return () => opened.close();
  }, [source, isLooped]);
  // The presses read the ref at the time of the press and therefore reach the sound that is open
  // now. Half jumps to the middle, 1.5 for a duration of 3, and time adds the position with one
  // decimal to the news.
  return (
    <BlockView row wrap gap={12}>
      <Do name={`play ${name}`} onPress={() => sound.current?.play()} />
      <Do name={`pause ${name}`} onPress={() => sound.current?.pause()} />
      <Do name={`half ${name}`} onPress={() => sound.current?.seek(sound.current.getDuration() / 2)} />
      <Do name={`mute ${name}`} onPress={() => sound.current?.setMuted(true)} />
      <Do name={`time ${name}`} onPress={() => tell(sound.current?.getPosition().toFixed(1) ?? '')} />
      <CText testID={`news ${name}`}>{news}</CText>
    </BlockView>
  );
}

/** A second of a square that grows and a tone, recorded by the browser: the app brings no film along. */
async function recordFilm(): Promise<string> {
  const canvas = Object.assign(document.createElement('canvas'), { width: 320, height: 180 });
  const pen = canvas.getContext('2d');
  const started = performance.now();
  // The width follows the time passed, not the number of frames: 60 pixels at the start, 180 after
  // half a second, 300 after one. Drawing goes on until 1.2 seconds, a little longer than the
  // recording, so the canvas still changes when the recorder stops. Without a drawing context it
  // ends at once.
  const draw = () => {
    const seconds = (performance.now() - started) / 1000;
    if (!pen || seconds > 1.2) return;
    pen.fillStyle = THEME.PRIMARY_COLOR;
    pen.fillRect(0, 0, 60 + 240 * seconds, 180);
    requestAnimationFrame(draw);
  };
  draw();
  const sound = new AudioContext();
  const tone = sound.createOscillator();
  // The tone runs into a stream and is not connected to the speakers, so recording makes no
  // audible sound.
  const ear = sound.createMediaStreamDestination();
  tone.connect(ear);
  tone.start();
  // Puts the tracks of the canvas, at up to 25 frames a second, and of the tone into one stream,
  // because the recorder takes a single stream.
  const stream = new MediaStream([...canvas.captureStream(25).getTracks(), ...ear.stream.getTracks()]);
  const recorder = new MediaRecorder(stream);
  const parts: Blob[] = [];
  // Set before the start so that no data is missed. As start gets no interval, the recorder hands
  // its data over when it is stopped.
  recorder.ondataavailable = ({ data }) => parts.push(data);
  recorder.start();
  await new Promise((resolve) => setTimeout(resolve, 1000));
  // The handler is in place before stop is called. The recorder delivers its last data before the
  // stop event, so the parts are complete once this promise resolves.
  await new Promise((resolve) => {
    recorder.onstop = resolve;
    recorder.stop();
  });
  // Ends the tone as well, and comes after the recorder has stopped so that the sound lasts for
  // the whole film.
  void sound.close();
  // The browser picks the recording format, so the type is taken from the recorder instead of
  // being written down here.
  return URL.createObjectURL(new Blob(parts, { type: recorder.mimeType }));
}

/**
 * No player exists until there is an address, so replay and large do nothing before that.
 * Recording supplies an address after about a second, and the missing film supplies one that leads
 * to the failure callback.
 */
function Film() {
  const [url, setUrl] = useState('');
  const [news, setNews] = useState('');
  const tell = (text: string) => setNews((before) => `${before} ${text}`);
  const film = useRef<VideoHandle>(null);
  return (
    <BlockView gap={8}>
      <BlockView row wrap gap={12}>
        <Do name="record film" onPress={() => void recordFilm().then(setUrl)} />
        <Do name="missing film" onPress={() => setUrl('/nothing.mp4')} />
        <Do name="replay film" onPress={() => film.current?.replay()} />
        <Do name="large film" onPress={() => film.current?.openFullScreen()} />
      </BlockView>
      <BlockView height={180} backgroundColor="black">
        {url !== '' && (
          <Video
            ref={film}
            url={url}
            label="A film"
            playsAtOnce
            onReady={() => tell('ready')}
            onEnd={() => tell('ended')}
            onFail={() => tell('failed')}
            onFullScreenClose={() => tell('small')}
          />
        )}
      </BlockView>
      <CText testID="news film">{news}</CText>
    </BlockView>
  );
}

function Taking() {
  const [picture, setPicture] = useState('');
  const card = useRef<PicturedView>(null);
  // With a view it pictures that view, and without one it leaves the choice to viewPicture, which
  // the page button relies on. The result is used as an image address and drawn below the buttons.
  const take = (view?: PicturedView | null) => void viewPicture(view).then(setPicture);
  // Switching off collapsing keeps the card as a native view of its own. React Native may
  // otherwise flatten a view that only lays out its children, and the ref would have nothing to
  // picture.
  return (
    <BlockView gap={8}>
      <View ref={card} collapsable={false} testID="card" style={{ padding: 12, backgroundColor: THEME.COLOR.white }}>
        <Picture name="imgGiftReceived" width={120} />
        <CText bold>Chúc mừng năm mới สวัสดี 안녕</CText>
      </View>
      <BlockView row gap={12}>
        <Do name="take card" onPress={() => take(card.current)} />
        <Do name="take page" onPress={() => take()} />
      </BlockView>
      {picture !== '' && <CachedImage source={{ uri: picture }} testID="taken" style={{ height: 200 }} />}
    </BlockView>
  );
}

const tones = { ringback: sounds.soundRingback.source, busy: sounds.soundBusy.source };

/** Calls as the customer whose token stands in the address, at a tasker: ?call=token&me=id&tasker=id */
function Calling() {
  // Where there is no location the parameters are simply empty, and the reads below fall back to a
  // blank value instead of null.
  const options = new URLSearchParams(globalThis.location?.search);
  const [client, setClient] = useState<CallClient | null>(null);
  // Only the first call is followed. It is undefined while there is none, so the buttons that act
  // on a call check it before using its id.
  const [call] = useCalls(client);
  // The name is both the parameter to look up and the name shown: with me=7 in the address,
  // person('me') gives the id 7 and the name me.
  const person = (name: string) => ({ id: options.get(name) ?? '', name });
  const [news, setNews] = useState('');
  const open = () => {
    const opened = openCalls({ user: person('me'), token: options.get('call') ?? '', tones });
    setClient(opened);
    // Runs on each change the client reports, and reads the calls afresh from it, because the
    // values of the render that opened it would be out of date. With no call in the list the state
    // falls back to a blank text.
    opened?.subscribe(() => {
      const [{ state, endedBy = 'nobody' } = { state: '' }] = opened.getCalls();
      const text = state === 'left' ? `left by ${endedBy}` : state;
      // A client may report a change that leaves the state as it was. Comparing with the end of
      // the news keeps such a repeat out, and a blank text adds nothing either.
      setNews((before) => (before.endsWith(text) ? before : `${before} ${text}`));
    });
  };
  return (
    <BlockView gap={8}>
      <BlockView row wrap gap={12}>
        <Do name="open calls" onPress={open} />
        <Do name="call tasker" onPress={() => client?.start(person('tasker'))} />
        <Do name="answer call" onPress={() => call && client?.join(call.id)} />
        <Do name="mute call" onPress={() => call && client?.setMuted(call.id, true)} />
        <Do name="unmute call" onPress={() => call && client?.setMuted(call.id, false)} />
        <Do name="end call" onPress={() => call && client?.end(call.id)} />
      </BlockView>
      <CText testID="news call">{news}</CText>
    </BlockView>
  );
}

export const sections: GallerySection[] = [
  { title: 'Scanner', states: { camera: <Scanning /> } },
  {
    title: 'Sound',
    states: {
      short: <Playing name="click" source={sounds.click.source} />,
      music: <Playing name="music" source={sounds.christmas.source} isLooped />,
      missing: <Playing name="nothing" source="/nothing.wav" />,
    },
  },
  { title: 'Video', states: { film: <Film /> } },
  { title: 'Call', states: { 'with a tasker': <Calling /> } },
  { title: 'View as a picture', states: { card: <Taking /> } },
];
