/*
 * Takes one call through its life on the screen and turns its state into three views: a banner
 * while an incoming call rings, a full view and a small box that can be dragged. The state comes
 * from the call prop and the network; presses go to the client with the call's id. What the prop
 * doesn't remember is kept here: that the talk has begun, that the call was taken, that it is
 * leaving. The end starts the timers that clear the views and then tell the parent.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { sounds } from '@/lib/built/sounds';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { useIsForeground } from '@/lib/device/foreground';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { byCountry } from '@/lib/globals';
import { useTranslations } from '@/lib/translations';
import { type Call, type CallClient, ring, setLoud, stayOn } from '@/platform/calls';
import { network } from '@/platform/network';
import { AnswerButtons, TalkButtons } from './buttons';
import { callingStateOf, isOver } from './callingState';
import { DragBox } from './DragBox';
import { ARRIVES_IN } from './useArrival';
import { AlertIncoming, FullCall, SmallCall } from './views';

/** How long the end of a call can be read. */
const END_SHOWS_FOR = 1_000;

function useIsOnline(): boolean {
  const [isOnline, setOnline] = useState(true);
  // Until the network reports, and when it reports null, the phone counts as online, so a call
  // doesn't open with a false OFFLINE.
  useEffect(() => network.subscribe((isConnected) => setOnline(isConnected ?? true)), []);
  return isOnline;
}

/** Whole seconds since it began; it stands still at the end. */
function useTimer(hasBegun: boolean, hasEnded: boolean): number | undefined {
  const [time, setTime] = useState<number>();
  useEffect(() => {
    if (!hasBegun || hasEnded) return undefined;
    const begin = Date.now();
    // Counted from the clock and not by adding up ticks, so a late or skipped tick corrects itself
    // at the next one: 75.6 seconds after the beginning it gives 75.
    const tick = () => setTime(Math.floor((Date.now() - begin) / 1000));
    tick();
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [hasBegun, hasEnded]);
  return time;
}

const OURS = sounds.soundRingtone.source;
const PHONES_OWN = undefined;
const TONES: Record<IsoCode, typeof OURS | undefined> = { VN: OURS, TH: OURS, ID: PHONES_OWN, MY: OURS };

/** The tone of the country, while the customer has the app open. Else the phone's own notification rings. */
function useRingtone(rings: boolean): void {
  const isForeground = useIsForeground();
  // What ring returns is the effect's cleanup; it runs when the call is no longer asked or the app
  // leaves the foreground.
  useEffect(() => (rings && isForeground ? ring(byCountry(TONES)) : undefined), [rings, isForeground]);
}

interface ActiveCallProps {
  client: CallClient;
  call: Call;
  isFull: boolean;
  setFull: (isFull: boolean) => void;
  /** It is over, and nothing shows it any more. */
  onGone: () => void;
}

/** One call, from its first ring until it has left the screen: as a banner, in full or made small. */
export function ActiveCall({ client, call, isFull, setFull, onGone }: ActiveCallProps) {
  const { t } = useTranslations();
  const { id, isCreatedByMe } = call;
  const callingState = callingStateOf(call, useIsOnline());
  const hasEnded = isOver(call);
  const isAsked = !isCreatedByMe && call.state === 'ringing';

  // The sound may go and come back: the call has begun once.
  const [hasBegun, setBegun] = useState(false);
  // Set while rendering, so React renders again before the children see the old value. The check
  // of hasBegun keeps this from looping.
  if (call.state === 'joined' && !hasBegun) setBegun(true);
  // An outgoing call is taken from the start, an incoming one as soon as it stops ringing without
  // being over. One that ends while it rings is never taken, so it gets neither the small box nor
  // stayOn.
  const [isTaken, setTaken] = useState(isCreatedByMe);
  if (!isTaken && !isAsked && !hasEnded) setTaken(true);
  const time = useTimer(hasBegun, hasEnded);
  const title = t('VOICE_CALL.CALL_PROGRESS');
  const isOn = isTaken && !hasEnded;
  useEffect(() => (isOn ? stayOn(title) : undefined), [isOn, title]);
  useRingtone(isAsked);

  const [isMute, setMute] = useState(false);
  const [isExternalSpeaker, setExternalSpeaker] = useState(false);
  const setSpeaker = (isOn: boolean) => {
    setLoud(isOn);
    setExternalSpeaker(isOn);
  };
  const toggleMicrophone = () => {
    client.setMuted(id, !isMute);
    setMute(!isMute);
  };

  useEffect(() => {
    if (isAsked || hasBegun) Keyboard.dismiss();
  }, [isAsked, hasBegun]);
  // Phones may start with the loudspeaker. Who has answered holds them to the ear.
  const goToEar = useEffectEvent(() => setSpeaker(false));
  useEffect(() => {
    if (!hasBegun || isCreatedByMe) return undefined;
    const timer = setTimeout(() => goToEar(), 1_000);
    return () => clearTimeout(timer);
  }, [hasBegun, isCreatedByMe]);

  const [isLeaving, setLeaving] = useState(false);
  const leave = useEffectEvent(onGone);
  // Both timers start at the end of the call: after 1000 ms the views begin to leave, and
  // ARRIVES_IN later the parent is told. Telling it earlier would unmount the views in the middle
  // of their way out.
  useEffect(() => {
    if (!hasEnded) return undefined;
    const timers = [
      setTimeout(() => setLeaving(true), END_SHOWS_FOR),
      setTimeout(() => leave(), END_SHOWS_FOR + ARRIVES_IN),
    ];
    return () => timers.forEach(clearTimeout);
  }, [hasEnded]);

  const end = () => client.end(id);
  // The full view opens before the question about the microphone. If that is refused, the call is
  // neither joined nor ended: it rings on and can be accepted again.
  const accept = async () => {
    setFull(true);
    if (await PermissionHelpers.checkRequestMicrophone()) client.join(id);
  };
  const talk = {
    isMute,
    isExternalSpeaker,
    isSilent: callingState === 'OFFLINE',
    isOver: hasEnded,
    onToggleMicrophone: toggleMicrophone,
    onToggleSpeaker: () => setSpeaker(!isExternalSpeaker),
    onEnd: end,
  };
  const person = isCreatedByMe ? call.to : call.createdBy;
  const view = { person, callingState, isOutgoingCall: isCreatedByMe, time };
  return (
    <>
      <DragBox isVisible={isTaken && !isFull && !isLeaving}>
        <SmallCall {...view} onPress={() => setFull(true)}>
          <TalkButtons isSmall {...talk} />
        </SmallCall>
      </DragBox>
      <FullCall {...view} isVisible={isFull && !isLeaving} onLeave={() => setFull(false)}>
        {isAsked ? <AnswerButtons onReject={end} onAccept={accept} /> : <TalkButtons {...talk} />}
      </FullCall>
      <AlertIncoming isVisible={isAsked && !isFull} name={person.name} onPress={() => setFull(true)}>
        <AnswerButtons isSmall onReject={end} onAccept={accept} />
      </AlertIncoming>
    </>
  );
}
