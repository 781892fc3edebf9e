/*
 * Turns a list of options into a dialog that resolves to the option pressed. The function at the
 * end hands the drawing to ask, which supplies the answer callback; the list calls that callback
 * with the whole option object, so the caller gets back its own type and any extra fields in it. A
 * note may stand above the options and a button to leave below them.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { IconName } from '@/lib/built/icons';
import { ask, type DialogOptions } from '@/lib/dialogs/dialogs';
import type { PartialLocalizedText } from '@/lib/records/common.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, type PlainKey, useTranslations } from '@/lib/translations';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

export interface Option {
  /**
   * Must be unique within one list, since it serves as the React key.
   */
  name: string;
  /**
   * A string is taken for a translation key; an object holds its own texts and is read in the
   * current locale.
   */
  title: PlainKey | PartialLocalizedText;
  icon?: IconName;
  /**
   * Colours both icon and title. Without it the icon is black and the title keeps the default of
   * CText.
   */
  color?: string;
  testID?: string;
}

interface OptionListProps<Chosen> {
  note?: ReactNode;
  options: readonly Chosen[];
  /** The way out without a choice, where the cross in the corner is not enough. */
  closeText?: PlainKey;
  /**
   * Called with nothing by the button of closeText, which tells leaving apart from a choice.
   */
  onChoose: (option?: Chosen) => void;
}

function OptionList<Chosen extends Option>({ note, options, closeText, onChoose }: OptionListProps<Chosen>) {
  const { t, locale } = useTranslations();
  return (
    <BlockView>
      {note}
      {options.map((option, index) => {
        // An option named edit gets the test id option_edit unless it brings its own.
        const { name, title, icon, color, testID = `option_${name}` } = option;
        return (
          <Touchable
            key={name}
            onPress={() => onChoose(option)}
            style={[styles.option, index > 0 && styles.line]}
            testID={testID}
          >
            {icon ? <Icon name={icon} size={20} color={color ?? THEME.COLOR.black} /> : null}
            <CText flex color={color}>
              {typeof title === 'string' ? t(title) : getTextWithLocale(title, locale)}
            </CText>
            <Icon name="caret-right" size={16} bold color={THEME.COLOR.grey} />
          </Touchable>
        );
      })}
      {closeText ? <PrimaryButton type="secondary" title={t(closeText)} onPress={() => onChoose()} /> : null}
    </BlockView>
  );
}

/** Asks for one of several options, one below the other. */
export const choose = <const Chosen extends Option>(
  title: PlainKey,
  options: readonly Chosen[],
  { about, ...list }: Pick<DialogOptions, 'about'> & Pick<OptionListProps<Chosen>, 'note' | 'closeText'> = {},
) => ask<Chosen>(title, (answer) => <OptionList {...list} options={options} onChoose={answer} />, { about });

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small3, minHeight: 56 },
  line: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
