/*
 * Covers the app with a notice during maintenance and asks again and again, by timer and by
 * button, whether it is over. The check itself is handed in, and its owner takes the page away.
 * Where the build carries a digest, a hidden corner offers a second way out: enough taps bring up
 * a field, and the matching code calls setIsMaintenance directly, without asking the backend.
 */
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, useWindowDimensions } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { onBackKey } from '@/platform/backKey';
import { buildKey } from '@/platform/keys';

/**
 * This and TAPS_WITHIN are in milliseconds.
 */
const CHECK_EVERY = 30_000;
const TAPS = 10;
const TAPS_WITHIN = 5000;
const CODE_LENGTH = 12;

/** The build knows the access code by its digest only: whoever takes the app apart doesn't learn it. */
const accessDigest = (): string => buildKey('STAFF_CODE_SHA256').toLowerCase();
/**
 * The length is compared first, so half-typed text isn't hashed. bytesToHex writes lower case,
 * which is why the build's digest is lowered too; in capitals it would match nothing.
 */
const isAccessCode = (text: string): boolean =>
  text.length === CODE_LENGTH && bytesToHex(sha256(utf8ToBytes(text))) === accessDigest();

/** What the picture has below its board, as a part of the width: there the words begin. */
const GROUND = 0.2;

interface MaintenanceProps {
  /** Ends the maintenance when the backend says so. */
  check: () => Promise<void>;
  /**
   * Called with false from the staff entrance.
   */
  setIsMaintenance: (isMaintenance: boolean) => void;
}

export default function Maintenance({ check, setIsMaintenance }: MaintenanceProps) {
  const { t } = useTranslations();
  const { width, height } = useWindowDimensions();

  // The first check by timer comes 30 seconds after mounting. The check passed in should keep its
  // identity between renders, because a new function restarts the interval, and frequent renders
  // would then put the check off again and again.
  useEffect(() => {
    const timer = setInterval(check, CHECK_EVERY);
    return () => clearInterval(timer);
  }, [check]);

  // The screens beneath stay as they are.
  useEffect(() => onBackKey(() => true), []);

  // The picture hangs below its box by a fifth of the width, 80 points at 400, and the hidden
  // overflow cuts that part off so that the message follows the board directly.
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.lightOrange8}>
      <BlockView flex overflow="hidden">
        <Picture name="imgMaintenanceApp" width={width} style={[styles.scene, { bottom: -GROUND * width }]} />
      </BlockView>
      <BlockView horizontal style={[styles.message, { paddingBottom: Math.round(0.13 * height) }]}>
        <CText bold center size={24} role="heading" aria-level={1}>
          {t('MAINTENANCE.OPPS')}
        </CText>
        <CText bold center style={styles.text}>
          {t('MAINTENANCE_APP_TITLE')}
        </CText>
        <PrimaryButton title={t('MAINTENANCE.RELOAD')} onPress={check} style={styles.button} />
      </BlockView>
      {accessDigest() && <StaffEntrance onOpen={() => setIsMaintenance(false)} />}
    </BlockView>
  );
}

/** Ten quick taps into the corner and the code let staff into the app while it rests for everybody else. */
function StaffEntrance({ onOpen }: { onOpen: () => void }) {
  const { width, height } = useWindowDimensions();
  // A ref, since counting taps needs no new render.
  const taps = useRef<number[]>([]);
  const [isAsking, setAsking] = useState(false);

  // A sliding window. Ten taps 500 ms apart span 4500 ms and open the field; at 600 ms apart the
  // first is 5400 ms old by the tenth, drops out and leaves nine.
  const tap = () => {
    const now = Date.now();
    taps.current = [...taps.current.filter((at) => now - at < TAPS_WITHIN), now];
    if (taps.current.length < TAPS) return;
    taps.current = [];
    setAsking(true);
  };
  // Runs on each change of the text, so the field needs no button: the right code takes effect
  // with its last character, and anything else is passed over without a message.
  const enter = (text: string) => {
    if (!isAccessCode(text)) return;
    onOpen();
    ToastHelpers.showWarning({ message: 'Vindaro dev mode' });
  };

  // The corner is kept from screen readers and from keyboard focus, as it shows nothing that could
  // explain it.
  return (
    <>
      <Pressable
        onPress={tap}
        aria-hidden
        focusable={false}
        tabIndex={-1}
        testID="staffEntrance"
        style={[styles.corner, { width: width / 4, height: 0.15 * height }]}
      />
      {isAsking && (
        <TextInput
          autoFocus
          autoCapitalize="none"
          autoCorrect={false}
          secureTextEntry
          aria-label="Access code"
          onChangeText={enter}
          style={styles.code}
        />
      )}
    </>
  );
}

/**
 * The code field is placed absolutely, so its appearance doesn't move the notice beneath.
 */
const styles = StyleSheet.create({
  scene: { position: 'absolute', left: 0 },
  message: { paddingHorizontal: THEME.MARGIN.medium2 },
  text: { marginTop: THEME.MARGIN.tiny3, maxWidth: 300 },
  button: { width: 220, marginTop: THEME.MARGIN.large2 },
  corner: { position: 'absolute', top: 0, right: 0 },
  code: {
    position: 'absolute',
    top: 250,
    left: THEME.MARGIN.medium2,
    right: THEME.MARGIN.medium2,
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium,
    borderWidth: 1,
    borderRadius: THEME.BORDER_RADIUS,
    borderColor: THEME.PRIMARY_COLOR,
    backgroundColor: THEME.BG_COLOR2,
    fontSize: 16,
  },
});
