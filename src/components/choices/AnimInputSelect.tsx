/*
 * Draws an input that cannot be typed in and opens a sheet of radio rows instead. A press on a row
 * only sets `picked`; the submit action of the sheet passes `picked` to `onConfirm`. The text of
 * the input comes from `value` alone, so it changes only once the caller hands the confirmed item
 * back.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { AnimInput, type AnimInputProps } from '../inputs/AnimInput';
import { Needed } from '../inputs/needs';
import { BlockView } from '../layout/BlockView';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';
import { FakeRadio } from './marks';

/**
 * The props left out are set here, or, like `onChangeText`, have no use where nothing is typed.
 */
export interface AnimInputSelectProps<Item>
  extends Omit<AnimInputProps, 'value' | 'editable' | 'leftIcon' | 'onPress' | 'onChangeText'> {
  data: readonly Item[];
  value?: Item | null;
  /**
   * Without it the input gets no text, even when `value` is set.
   */
  itemAsValue?: (item: Item) => string;
  /**
   * Left out, the index is the key, which ties a row to its place and not to its item when `data`
   * changes order.
   */
  itemAsKey?: (item: Item, index: number) => string;
  itemAsLabel: (entry: { item: Item; index: number }) => string;
  /**
   * Compares with the pick in the sheet, not with `value`. Left out, no row shows as checked,
   * though a press still picks.
   */
  itemAsChecked?: (entry: { item: Item; itemSelected: Item | null }) => boolean;
  onConfirm?: (item: Item) => void;
  titleSelect?: string;
  subTitleSelect?: string;
}

/** A field whose text is picked from a sheet. The caller stores the pick. */
export function AnimInputSelect<Item>({
  data,
  value,
  itemAsValue,
  itemAsKey = (_item, index) => String(index),
  itemAsLabel,
  itemAsChecked,
  onConfirm,
  titleSelect,
  subTitleSelect,
  disable,
  ...props
}: AnimInputSelectProps<Item>) {
  const { t } = useTranslations();
  const sheet = useRef<ModalHandle>(null);
  // Null until a row is pressed. Kept apart from `value`, so that leaving the sheet by the back
  // button reports nothing.
  const [picked, setPicked] = useState<Item | null>(null);

  const open = () => {
    // The keyboard of another field may still be up and would take room from the sheet.
    Keyboard.dismiss();
    sheet.current?.open();
  };
  const confirm = () => {
    // With nothing picked no call is made; `Needed` around the rows holds the text that asks for a
    // choice.
    if (picked !== null) onConfirm?.(picked);
  };

  return (
    <>
      <AnimInput
        {...props}
        value={value != null ? itemAsValue?.(value) : undefined}
        editable={false}
        disable={disable}
        onPress={disable ? undefined : open}
        leftIcon={disable ? null : <Icon name="iconArrowDown" size={20} color={THEME.COLOR.grey} />}
      />
      <CModal
        ref={sheet}
        title={titleSelect ?? props.title}
        containerModal={{ backgroundColor: THEME.COLOR.grey3 }}
        actions={[
          { text: t('BTN_BACK'), style: 'cancel' },
          { text: t('CONFIRM'), isSubmit: true, onPress: confirm },
        ]}
      >
        {subTitleSelect ? <CText>{subTitleSelect}</CText> : null}
        <Needed text={picked === null && t('CHOICE_IS_REQUIRED')}>
          <BlockView role="radiogroup" aria-label={titleSelect ?? props.title} style={styles.list}>
            {data.map((item, index) => {
              // A checked row takes no press, so a pick can be exchanged for another but not
              // undone.
              const isChecked = itemAsChecked?.({ item, itemSelected: picked }) ?? false;
              return (
                <Touchable
                  key={itemAsKey(item, index)}
                  role="radio"
                  aria-checked={isChecked}
                  onPress={isChecked ? undefined : () => setPicked(item)}
                  style={styles.row}
                >
                  <CText flex size={THEME.FONT_SIZE.medium2}>
                    {itemAsLabel({ item, index })}
                  </CText>
                  <FakeRadio checked={isChecked} />
                </Touchable>
              );
            })}
          </BlockView>
        </Needed>
      </CModal>
    </>
  );
}

const styles = StyleSheet.create({
  list: { gap: 16, paddingTop: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.white,
  },
});
