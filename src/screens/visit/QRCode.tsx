/*
 * Lets a customer scan the code on a tasker's phone and says whether that person belongs to this
 * booking. QRCodeScreen shows the instructions until the slice says they were read or waived, then
 * mounts the scanner. A reading is held in state, which pauses the camera, and is checked after a
 * short delay; the outcome is either a final verdict that replaces the scanner or a message after
 * which scanning resumes.
 */
import './texts';
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, Vibration } from 'react-native';
import { getTaskWithTaskId } from '@/api/tasks';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Checkbox } from '@/components/choices/Checkbox';
import { Animation } from '@/components/images/Animation';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { MessageScreen } from '@/components/layout/MessageScreen';
import { Screen } from '@/components/layout/Screen';
import { TaskerName } from '@/components/taskers/face';
import { PersonWindow } from '@/components/taskers/PersonWindow';
import { CText } from '@/components/text/CText';
import { callSupport } from '@/lib/contact';
import { useIsForeground } from '@/lib/device/foreground';
import { tell } from '@/lib/dialogs/dialogs';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import { parseQRcodeToTask } from '@/lib/links';
import { goBack, type ScreenProps } from '@/lib/navigation';
import type { Tasker } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Scanner } from '@/platform/scanner';
import { withLoading } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { qrCode, resetState, setDoNotShowAgain, setSeenQR } from './slice';

function HowToUse() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const [isOver, setOver] = useState(false);
  // The first dispatch sets seen, which makes QRCodeScreen swap these instructions for the
  // scanner. The tick is passed on separately, because it outlives the visit while seen does not.
  const leave = () => {
    dispatch(setSeenQR());
    dispatch(setDoNotShowAgain(isOver));
  };
  return (
    <MessageScreen
      title={t('CONFIRM_TASKER')}
      picture="imgQrHowTo"
      heading={t('HOW_TO_USE')}
      footer={<PrimaryButton title={t('UNDERSTOOD')} onPress={leave} testID="btnUnderstood" />}
    >
      <CText center size={THEME.FONT_SIZE.medium2}>
        {t('QR_CODE_1')}
      </CText>
      <CText center size={THEME.FONT_SIZE.medium2}>
        {t('QR_CODE_2')}
      </CText>
      <Checkbox
        checked={isOver}
        onChecked={setOver}
        title={t('DO_NOT_SHOW_AGAIN')}
        containerStyle={styles.again}
        testID="doNotShowAgain"
      />
    </MessageScreen>
  );
}

interface VerdictProps {
  /** Nothing: nobody of this booking has shown the code. */
  tasker?: Tasker;
}

/**
 * A tasker means success, and confirming merely goes back: nothing is sent from here. Without one
 * the customer is told so and offered a call to support. Both outcomes carry the alert role, so
 * that screen readers can announce them.
 */
function Verdict({ tasker }: VerdictProps) {
  const { t } = useTranslations();
  if (tasker) {
    return (
      <Screen
        title={t('CONFIRM_TASKER')}
        backgroundColor={THEME.COLOR.lightOrange8}
        contentStyle={styles.verdict}
        footer={<PrimaryButton title={t('CONFIRM')} onPress={goBack} testID="btnConfirmTasker" />}
      >
        <PersonWindow tasker={tasker} />
        <BlockView horizontal style={styles.words}>
          <Icon name="check-circle-fill" size={56} color={THEME.SECONDARY_COLOR} />
          <CText bold center role="alert" size={THEME.FONT_SIZE.big} testID="txtVerified">
            {t('VERIFIED_WORKER')}
          </CText>
          <TaskerName center tasker={tasker} size={THEME.FONT_SIZE.large} />
          <CText center size={THEME.FONT_SIZE.medium2}>
            {t('QR_CODE.COMPARE')}
          </CText>
        </BlockView>
      </Screen>
    );
  }
  return (
    <MessageScreen
      title={t('CONFIRM_TASKER')}
      picture="imgQrFailed"
      heading={t('INCORRECT_TASKER')}
      headingProps={{ role: 'alert', color: THEME.COLOR.red, testID: 'txtNotVerified' }}
      footer={
        <PrimaryButton title={t('ACCOUNT_SUPPORT_ACTION')} onPress={() => callSupport()} testID="btnCallSupport" />
      }
    >
      <CText center size={THEME.FONT_SIZE.medium2}>
        {t('UNVERIFIED_WORKER')}
      </CText>
    </MessageScreen>
  );
}

/** What the camera sees, with a clear window in which the code belongs. */
function Viewfinder({ children, isScanning }: { children: ReactNode; isScanning: boolean }) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  // The window takes 70 percent of the width, capped for wide screens: a width of 390 gives 273,
  // and 800 gives 301, the same as 430.
  const side = Math.round(0.7 * Math.min(width, 430));
  // The mask lies over the camera picture and lets touches through. Four dark bands leave the
  // square between them clear: the upper one has a fixed height, and the others fill what is left.
  return (
    <BlockView flex style={styles.view}>
      {children}
      <BlockView pointerEvents="none" style={styles.mask}>
        <BlockView height={100} style={styles.band} />
        <BlockView row>
          <BlockView style={[styles.band, styles.fill]} />
          <BlockView square={side} overflow="hidden" border={{ width: 3, color: THEME.COLOR.white }}>
            {isScanning ? <Animation name="animQrScan" width={side} height={side} /> : null}
          </BlockView>
          <BlockView style={[styles.band, styles.fill]} />
        </BlockView>
        <BlockView style={[styles.band, styles.fill]} padding={{ top: THEME.MARGIN.large }}>
          <CText bold center size={THEME.FONT_SIZE.medium2} color={THEME.COLOR.white}>
            {t('QR_CODE.AIM')}
          </CText>
        </BlockView>
      </BlockView>
    </BlockView>
  );
}

/** A burst of readings of one code counts once. */
const SETTLED = 300;

function ScanQRCode({ taskId, acceptedTasker = [] }: ScreenProps<'QRCode'>['route']['params']) {
  const { t } = useTranslations();
  const isLookedAt = useIsFocused();
  const isForeground = useIsForeground();
  const [isBroken, setBroken] = useState(false);
  // The code being checked; null means that the scanner may read.
  const [text, setText] = useState<string | null>(null);
  // Wrapped in an object, so that null means no verdict yet, while an object without a tasker is a
  // negative verdict.
  const [verdict, setVerdict] = useState<VerdictProps | null>(null);
  // A ref takes effect at once, whereas state waits for the next render; a late reading therefore
  // cannot start another check after the verdict.
  const isOver = useRef(false);

  // As an effect event it sees the current params without being a dependency of the timer's
  // effect.
  const check = useEffectEvent(async (code: string) => {
    const { taskId: shownTask, taskerId } = parseQRcodeToTask(code);
    // Somebody else may have taken over by now. Without a line it counts who was to come.
    const now = shownTask ? await withLoading(() => getTaskWithTaskId(taskId)) : undefined;
    // If the task could not be fetched, the taskers handed over by the route decide. If the fetch
    // succeeds but brings no taskers, nobody matches and the verdict is negative.
    const people = now?.isSuccess ? now.data?.acceptedTasker : acceptedTasker;
    const tasker = people?.find((one) => one.taskerId === taskerId);
    // The right person may have opened the code of another visit.
    const isOfOtherVisit = tasker && shownTask !== taskId;
    // For booking t1, a code with t1 and one of its taskers is verified. A code with a stranger is
    // refused, whichever task it names. One of its taskers showing t2 gets neither verdict, but a
    // request for the right code, and so does a code without any task.
    if (shownTask && !isOfOtherVisit) {
      isOver.current = true;
      setVerdict({ tasker });
      return;
    }
    if (shownTask) await tell('QR_CODE.ASK_FOR_THIS_ONE', { title: 'QR_CODE.OTHER_BOOKING' });
    else await tell('PLEASE_SCAN_VINDARO_QR');
    // Cleared only once the message has been awaited, otherwise the camera could read the same
    // code again behind it.
    setText(null);
  });
  useEffect(() => {
    // Runs at each new reading and does nothing when the text is cleared.
    if (text === null) return undefined;
    Vibration.vibrate(500);
    const timer = setTimeout(() => void check(text), SETTLED);
    // Leaving the screen within the delay cancels the check.
    return () => clearTimeout(timer);
  }, [text]);

  // A broken camera leaves the customer here with a message and the support button. A refused
  // permission is explained first, and then the screen closes, as nothing can be scanned.
  const fail = async (reason: 'refused' | 'broken') => {
    if (reason === 'broken') return setBroken(true);
    await PermissionHelpers.explainRefusal('camera');
    goBack();
  };
  if (verdict) return <Verdict {...verdict} />;
  const isScanning = text === null;
  // The scanner is active only while no code is held, the screen has focus and the app is in the
  // foreground. Further readings of a burst do not replace the first: with A held, before ?? code
  // stays A, so the timer is not restarted.
  return (
    <Screen title={t('CONFIRM_TASKER')} scroll={false}>
      {isBroken ? (
        <BlockView flex center style={styles.broken}>
          <CText center size={THEME.FONT_SIZE.medium2} role="alert">
            {t('QR_CODE.NO_CAMERA')}
          </CText>
          <PrimaryButton title={t('ACCOUNT_SUPPORT_ACTION')} onPress={() => callSupport()} />
        </BlockView>
      ) : (
        <Viewfinder isScanning={isScanning}>
          <Scanner
            isActive={isScanning && isLookedAt && isForeground}
            onScan={(code) => !isOver.current && setText((before) => before ?? code)}
            onFail={fail}
          />
        </Viewfinder>
      )}
    </Screen>
  );
}

/** The customer makes sure who is at the door: the tasker's phone shows a code for this very booking. */
export default function QRCodeScreen({ route: { params } }: ScreenProps<'QRCode'>) {
  const dispatch = useAppDispatch();
  // Either flag skips the instructions.
  const isKnown = useAppSelector(qrCode.select(({ seen, doNotShowAgain }) => seen || doNotShowAgain));
  // The cleanup runs when the screen is left and clears seen, so the instructions return at the
  // next visit unless they were waived.
  useEffect(() => () => void dispatch(resetState()), [dispatch]);
  return isKnown ? <ScanQRCode {...params} /> : <HowToUse />;
}

const styles = StyleSheet.create({
  again: { alignSelf: 'center' },
  verdict: { paddingHorizontal: 0, paddingTop: 0, backgroundColor: THEME.COLOR.white },
  words: { gap: THEME.MARGIN.small3, padding: THEME.MARGIN.large2 },
  view: { backgroundColor: THEME.COLOR.black5 },
  mask: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  band: { backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  fill: { flex: 1 },
  broken: { gap: THEME.MARGIN.large2, padding: THEME.MARGIN.large2 },
});
