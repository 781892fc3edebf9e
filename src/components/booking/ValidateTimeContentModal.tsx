/*
 * Stacks a picture, a Markdown text and one button, in one of two looks. The flag isOldUI switches
 * the text style and the button component together, so both have to be kept in step. Nothing here
 * closes a dialog or changes the time: that is left to onPress.
 */
import { Colors, FontsFamily } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PrimaryButton, PrimaryButtonV2 } from '../buttons/PrimaryButton';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { Markdown } from '../text/Markdown';

interface ValidateTimeContentModalProps {
  /** Markdown. */
  content: string;
  onPress?: () => void;
  buttonTitle?: string;
  /** On a screen of the first generation. */
  isOldUI?: boolean;
}

/** Why a time can't be booked, and the way to the earliest that can. */
export function ValidateTimeContentModal({ content, onPress, buttonTitle, isOldUI }: ValidateTimeContentModalProps) {
  const { t } = useTranslations();
  // Only a missing title falls back to the translated one; an empty string is kept, since ??
  // passes over null and undefined alone.
  const title = buttonTitle ?? t('SELECT_EARLIEST_TIME');
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <BlockView center>
        <Picture name="imgValidateTime" width={220} height={220} />
      </BlockView>
      <Markdown
        text={content}
        textStyle={isOldUI ? undefined : { fontFamily: FontsFamily.regular, color: Colors.gray01 }}
        paragraphStyle={{ textAlign: 'center' }}
      />
      {isOldUI ? (
        <PrimaryButton title={title} onPress={onPress} />
      ) : (
        <PrimaryButtonV2 type="secondary" title={title} onPress={onPress} />
      )}
    </BlockView>
  );
}
