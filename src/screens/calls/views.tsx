/*
 * Draws a voice call in three shapes: a page over the whole screen, the content of a small box,
 * and a banner for an incoming call. None of them holds the state of the call: person, state, time
 * and buttons come in as props, and presses go back through callbacks. The page and the banner get
 * their movement from `useArrival`, which keeps them mounted while they slide out, so they must
 * stop taking touches by themselves in that time. The page also holds focus and the back key, but
 * just while it is visible.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Animation } from '@/components/images/Animation';
import { BlurHashImage } from '@/components/images/CImageV2';
import { Picture } from '@/components/images/Picture';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { Layer } from '@/components/panels/layers';
import { RoundFace } from '@/components/taskers/face';
import { ArchedWindow } from '@/components/taskers/PersonWindow';
import { CText } from '@/components/text/CText';
import type { CallPerson } from '@/lib/records/calls.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { onBackKey } from '@/platform/backKey';
import { callTo, holdFocus } from '@/platform/focus';
import { type CallingStateCustom, statusText, timeText } from './callingState';
import { useArrival } from './useArrival';

const { white, lightOrange6 } = THEME.COLOR;

/**
 * Shared by the full and the small view, so both can be fed with the same values.
 */
interface CallViewProps {
  person: CallPerson;
  callingState: CallingStateCustom;
  /**
   * Goes into `statusText` together with the state, so the wording can depend on who rang.
   */
  isOutgoingCall: boolean;
  /** Seconds that both have talked; none before. */
  time?: number;
  /** The row of buttons. */
  children: ReactNode;
}

/** Somebody's phone rings, or a way there is looked for. */
const isWaiting = (state: CallingStateCustom): boolean =>
  state === 'RINGING' || state === 'CONNECTING' || state === 'RECONNECTING';

function Facts({
  callingState,
  isOutgoingCall,
  time,
  isSmall,
}: Omit<CallViewProps, 'children'> & { isSmall?: boolean }) {
  const { t } = useTranslations();
  const status = statusText(callingState, isOutgoingCall);
  // The small view has room for one line of status, so a longer text is cut there.
  const look = isSmall ? { size: 12, numberOfLines: 1 } : { size: 16 };
  // Either line may be missing. The time is compared with undefined, for a plain truth test would
  // also hide the call's first moment, 0 seconds.
  return (
    <>
      {status ? (
        <CText center {...look} color={white} role="status" testID="callStatus">
          {t(status)}
        </CText>
      ) : null}
      {time === undefined ? null : (
        <CText center bold={isSmall} size={isSmall ? 14 : 16} color={white} testID="callTime">
          {timeText(time)}
        </CText>
      )}
    </>
  );
}

/**
 * Lies over its parent without taking room in the layout, so it may be larger than the parent and
 * come or go without moving the face.
 */
const Ripple = ({ size }: { size: number }) => (
  <BlockView center style={StyleSheet.absoluteFill}>
    <Animation name="lottie_ripple" width={size} height={size} />
  </BlockView>
);

const FACE = 150;
/**
 * The face with its two rings on both sides: 150 + 2 * 19 = 188. The widths 4 and 15 are given to
 * `RoundFace` again below and have to change together with these. The ripple is 1.5 times as wide,
 * 282.
 */
const SUN = FACE + 2 * (4 + 15);

/** Who one talks to stands in a window; while it rings, the sun sends rings. */
const PersonInCall = ({ person, callingState }: Pick<CallViewProps, 'person' | 'callingState'>) => (
  <BlockView style={styles.scene}>
    <ArchedWindow width={236} height={270} />
    <BlockView style={styles.sun}>
      {isWaiting(callingState) ? <Ripple size={1.5 * SUN} /> : null}
      <RoundFace tasker={{ avatar: person.image }} size={FACE} rings={[4, 15]} />
    </BlockView>
    <Picture name="plant" height={82} style={styles.plant} />
    <Picture name="hotCup" height={32} style={styles.cup} />
    <BlockView style={styles.sill} />
  </BlockView>
);

interface FullCallProps extends CallViewProps {
  /**
   * False starts the way out; the page stays mounted until that has ended.
   */
  isVisible: boolean;
  /** The call goes on in the small view. */
  onLeave: () => void;
}

/** The whole screen for the call. */
export function FullCall(props: FullCallProps) {
  const { width } = useWindowDimensions();
  // Comes from beyond the right edge: on a window 390 wide it starts at 490. The extra 100 keep it
  // clear of the edge.
  const { isThere, style } = useArrival(props.isVisible, { x: width + 100 });
  return isThere ? (
    <Layer>
      <Animated.View style={[styles.fill, style]}>
        <CallPage {...props} />
      </Animated.View>
    </Layer>
  ) : null;
}

/**
 * Kept apart from `FullCall`, which renders nothing while the page is away. So the page's effect
 * first runs when its view is mounted and the ref is filled.
 */
function CallPage({ onLeave, children, ...props }: FullCallProps) {
  const { t } = useTranslations();
  const { top, bottom } = useInsets();
  const { isVisible, person } = props;
  const page = useRef<React.ComponentRef<typeof View>>(null);
  // The caller may pass a new function at each render. The effect event calls the latest one, so
  // the effect need not depend on it and does not take the focus anew whenever the call's time
  // advances.
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    // While the page slides out it is still mounted but no longer visible. Focus and back key are
    // then already given up, and the app behind can have them.
    if (!isVisible) return undefined;
    const letGo = page.current ? holdFocus(page.current, page.current) : undefined;
    const forget = onBackKey(
      () => {
        // The back key does the same as the back button: it leaves the page, and the call itself
        // is not touched here.
        leave();
        return true;
      },
      { escape: true },
    );
    // Runs when `isVisible` changes and when the page unmounts, so a registration does not outlive
    // the visible page.
    return () => {
      forget();
      letGo?.();
    };
  }, [isVisible]);

  // The `tabIndex` of -1 lets code focus the page without making it a stop for the tab key. On the
  // way out `pointerEvents` is 'none', so that a second tap on a call button does not land on a
  // page that is leaving.
  return (
    <View
      ref={page}
      role="dialog"
      aria-modal
      aria-label={t('VOICE_CALL.WITH', { name: person.name })}
      tabIndex={-1}
      onAccessibilityEscape={onLeave}
      pointerEvents={isVisible ? 'auto' : 'none'}
      style={styles.page}
      testID="callFull"
    >
      <Picture name="imgBgCall" fit="cover" style={styles.ground} />
      <BlockView center flex={2} padding={{ top }}>
        <PersonInCall {...props} />
        <CText bold center size={24} color={white} numberOfLines={2} style={styles.name} testID="callName">
          {person.name}
        </CText>
        <BlockView height={64} gap={4}>
          <Facts {...props} />
        </BlockView>
      </BlockView>
      <BlockView flex row horizontal justify="space-evenly" padding={{ bottom }}>
        {children}
      </BlockView>
      <IconButton
        name="icVoiceBack"
        size={32}
        label={t('BTN_BACK')}
        onPress={onLeave}
        style={[styles.back, { top: top + THEME.MARGIN.small }]}
        testID="btnMakeCallSmall"
      />
    </View>
  );
}

interface SmallCallProps extends CallViewProps {
  /**
   * Called for a press on the face or the facts, not for one on the buttons.
   */
  onPress: () => void;
}

/** What lies in the small view's box. */
export function SmallCall({ onPress, children, ...props }: SmallCallProps) {
  const { t } = useTranslations();
  const { person, callingState } = props;
  // The row of buttons is a sibling of the `Touchable`, not its child, so pressing a button does
  // not also open the call.
  return (
    <BlockView flex>
      <Picture name="imgBgCall" width={136} height={294} style={styles.smallGround} />
      <Touchable
        aria-label={t('VOICE_CALL.WITH', { name: person.name })}
        onPress={onPress}
        style={styles.small}
        testID="callSmall"
      >
        {/* A browser would drag the picture, not the box. */}
        <BlockView center pointerEvents="none">
          {isWaiting(callingState) ? <Ripple size={88} /> : null}
          <RoundFace tasker={{ avatar: person.image }} size={48} rings={[2, 5]} />
        </BlockView>
        <Facts isSmall {...props} />
      </Touchable>
      <BlockView row horizontal justify="space-evenly" style={styles.smallButtons}>
        {children}
      </BlockView>
    </BlockView>
  );
}

interface AlertIncomingProps {
  isVisible: boolean;
  name: string;
  /**
   * Called for a press on the name and the line below it; the buttons lie beside that area.
   */
  onPress: () => void;
  children: ReactNode;
}

/** Somebody rings while the customer is busy with the app. */
export function AlertIncoming({ isVisible, name, onPress, children }: AlertIncomingProps) {
  const { t } = useTranslations();
  const { top } = useInsets();
  // Starts 500 points above its place and so comes in from over the top edge.
  const { isThere, style } = useArrival(isVisible, { y: -500 });
  const banner = useRef<React.ComponentRef<typeof View>>(null);
  useEffect(() => {
    // Both flags are needed: without `isThere` no view is mounted yet, and without `isVisible` the
    // banner is on its way out and should not draw attention again.
    if (isThere && isVisible && banner.current) callTo(banner.current);
  }, [isThere, isVisible]);
  // Stands below the hooks, which have to run in the same order at every render.
  if (!isThere) return null;
  return (
    <Animated.View
      ref={banner}
      pointerEvents={isVisible ? 'auto' : 'none'}
      style={[styles.banner, { top: top + THEME.MARGIN.medium2 }, style]}
      testID="callBanner"
    >
      <BlurHashImage style={StyleSheet.absoluteFill} />
      <BlockView style={[StyleSheet.absoluteFill, styles.veil]} />
      <Touchable onPress={onPress} style={styles.caller} testID="btnOpenCall">
        <CText bold size={16} color={white} numberOfLines={1}>
          {name}
        </CText>
        <CText color={white}>{t('VOICE_CALL.STATUS_INCOMING')}</CText>
      </Touchable>
      {children}
    </Animated.View>
  );
}

/**
 * The measures of the scene belong together: the window's 270 and the sill's 7 make its height of
 * 277, and plant and cup have a `bottom` of 7 to stand on the sill. `sun` has no left or right, so
 * the scene's `alignItems` centres it: (320 - 188) / 2 = 66 on each side.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, backgroundColor: THEME.THIRD_COLOR_1, overflow: 'hidden' },
  ground: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  back: { position: 'absolute', left: 10 },
  scene: { width: 320, height: 277, alignItems: 'center' },
  sun: { position: 'absolute', top: 44, width: SUN, height: SUN },
  plant: { position: 'absolute', left: 4, bottom: 7 },
  cup: { position: 'absolute', right: 4, bottom: 7 },
  sill: {
    position: 'absolute',
    left: 4,
    right: 4,
    bottom: 0,
    height: 7,
    borderRadius: 3.5,
    backgroundColor: lightOrange6,
  },
  name: { marginTop: 28, marginBottom: 4, paddingHorizontal: THEME.MARGIN.medium2 },
  smallGround: { position: 'absolute', top: 0, left: 0 },
  small: { flex: 1, alignItems: 'center', gap: 2, paddingTop: 12 },
  smallButtons: { height: 44, marginBottom: 8 },
  banner: {
    position: 'absolute',
    left: THEME.MARGIN.medium2,
    right: THEME.MARGIN.medium2,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingRight: 10,
    borderRadius: 15,
    overflow: 'hidden',
  },
  veil: { backgroundColor: THEME.THIRD_COLOR_1, opacity: 0.9 },
  caller: { flex: 1, gap: 8, padding: THEME.MARGIN.medium2 },
});
