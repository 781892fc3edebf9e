/*
 * Draws the round buttons of a call. ActionButton puts an icon in a circle, inside a target that
 * is large enough to press; AnswerButtons and TalkButtons choose icons, colours, sizes and what is
 * disabled. They keep no state: flags and handlers come in as props, and a press goes straight out
 * through the handler. Both rows are fragments, so the parent lays the buttons out.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';

const { white, black, red } = THEME.COLOR;
const TARGET = 44;

interface ActionButtonProps {
  icon: IconName;
  label: PlainKey;
  /** Of the circle. The target is never smaller than a finger. */
  size?: number;
  /**
   * Half of the circle unless given: a circle of 48 gets an icon of 24.
   */
  sizeIcon?: number;
  /**
   * Gives way to grey while the button is disabled, just as colorIcon gives way to white.
   */
  backgroundColor?: string;
  colorIcon?: string;
  /** The label stands below. */
  isLabelled?: boolean;
  /** For what is either on or off. */
  isOn?: boolean;
  disabled?: boolean;
  onPress: () => unknown;
  testID: string;
}

export function ActionButton({
  icon,
  label,
  size = 72,
  sizeIcon = size / 2,
  backgroundColor = white,
  colorIcon = white,
  isLabelled,
  isOn,
  disabled,
  onPress,
  testID,
}: ActionButtonProps) {
  const { t } = useTranslations();
  // Only the pressable area grows, not the circle: a size of 24 keeps its circle of 24 in a target
  // of 44, while 72 is its own target.
  const target = Math.max(size, TARGET);
  return (
    <Touchable
      aria-label={t(label)}
      {...(isOn !== undefined && { role: 'switch', 'aria-checked': isOn })}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, { minWidth: target, minHeight: target }]}
      testID={testID}
    >
      <BlockView center round={size} backgroundColor={disabled ? THEME.COLOR.grey : backgroundColor}>
        <Icon name={icon} size={sizeIcon} color={disabled ? white : colorIcon} />
      </BlockView>
      {isLabelled ? (
        <CText center size={16} color={white}>
          {t(label)}
        </CText>
      ) : null}
    </Touchable>
  );
}

interface AnswerButtonsProps {
  isSmall?: boolean;
  onReject: () => unknown;
  onAccept: () => unknown;
}

export function AnswerButtons({ isSmall, onReject, onAccept }: AnswerButtonsProps) {
  // The small look has no room for words and leaves isLabelled out; screen readers still get the
  // label, because ActionButton sets aria-label in either case.
  const look = isSmall ? { size: 32, sizeIcon: 16 } : { size: 72, sizeIcon: 44, isLabelled: true };
  return (
    <>
      <ActionButton
        {...look}
        icon="icVoiceCancel"
        label="VOICE_CALL.REJECT"
        backgroundColor={red}
        onPress={onReject}
        testID="btnRejectCall"
      />
      <ActionButton
        {...look}
        icon="icPhoneAccept"
        label="VOICE_CALL.ACCEPT"
        backgroundColor={THEME.SECONDARY_COLOR}
        onPress={onAccept}
        testID="btnAcceptCall"
      />
    </>
  );
}

export interface TalkButtonsProps {
  isSmall?: boolean;
  isMute: boolean;
  isExternalSpeaker: boolean;
  /** Nothing can be heard now. */
  isSilent: boolean;
  /**
   * Disables hanging up as well, which isSilent doesn't.
   */
  isOver: boolean;
  onToggleMicrophone: () => void;
  onToggleSpeaker: () => void;
  onEnd: () => void;
}

export function TalkButtons({ isSmall, isMute, isExternalSpeaker, isSilent, isOver, ...does }: TalkButtonsProps) {
  // Shared by microphone and speaker, which are of no use while nothing can be heard. The button
  // between them looks at isOver alone, so the customer can hang up while offline. The icon is
  // black because the circle keeps its default white.
  const side = { size: isSmall ? 24 : 48, colorIcon: black, disabled: isSilent || isOver };
  return (
    <>
      <ActionButton
        {...side}
        icon={isMute ? 'icMicroOff' : 'icMicroOn'}
        label="VOICE_CALL.MUTE"
        isOn={isMute}
        onPress={does.onToggleMicrophone}
        testID="btnMuteCall"
      />
      <ActionButton
        size={isSmall ? 32 : 72}
        sizeIcon={isSmall ? 20 : 44}
        icon="icPhoneEnd"
        label="VOICE_CALL.HANG_UP"
        backgroundColor={red}
        disabled={isOver}
        onPress={does.onEnd}
        testID="btnEndCall"
      />
      <ActionButton
        {...side}
        icon={isExternalSpeaker ? 'icExternalSpeaker' : 'icInternalSpeaker'}
        label="VOICE_CALL.SPEAKER"
        isOn={isExternalSpeaker}
        onPress={does.onToggleSpeaker}
        testID="btnSpeakerCall"
      />
    </>
  );
}

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center', gap: 8 } });
