/*
 * Draws a search field on top of `CTextInput`, with an icon that submits as the keyboard's search
 * key does. It passes neither `value` nor `validType`, so `CTextInput` keeps the typed text by
 * itself and checks nothing. The caller gets the text from the submit event alone.
 */
import { StyleSheet, type TextInputProps, type TextInputSubmitEditingEvent } from 'react-native';
import { HIT_SLOP } from '@/lib/constants/theme.ts';
import { NORMALIZE_SIZE, normalize } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { CTextInput } from './CTextInput';

export interface SearchProps extends Pick<TextInputProps, 'pointerEvents' | 'editable' | 'placeholder'> {
  /** From the keyboard with its event, from the icon without. */
  onSubmitSearch?: (event?: TextInputSubmitEditingEvent) => void;
}

/** Looks for products. Not editable and without pointer events it is the door to a search screen. */
export function Search({ onSubmitSearch, placeholder, pointerEvents, editable = true }: SearchProps) {
  const { t } = useTranslations();
  // An empty placeholder falls back to the translated one too, which matters because `CTextInput`
  // also takes the field's spoken name from it. The icon has an action only while the field is
  // editable and there is a handler; it calls that without its press event, so a missing argument
  // tells the caller where the search came from.
  return (
    <CTextInput
      testID="search"
      placeholder={placeholder || t('GROCERY_INPUT_SEARCH_PLACE_HOLDER')}
      returnKeyType="search"
      clearButtonMode="never"
      inputAccessoryViewID="INPUT_PRODUCT_SEARCH"
      editable={editable}
      pointerEvents={pointerEvents}
      onSubmitEditing={onSubmitSearch}
      rightIcon={
        <Touchable
          aria-label={t('SEARCH')}
          hitSlop={HIT_SLOP.L}
          onPress={editable && onSubmitSearch ? () => onSubmitSearch() : undefined}
          style={styles.icon}
        >
          <Icon name="iconSearch" color={THEME.COLOR.black} size={normalize(NORMALIZE_SIZE.SIZE_20)} />
        </Touchable>
      }
    />
  );
}

/**
 * A touch area of 44 by 44 fits into the 46 that the field's border leaves.
 */
const styles = StyleSheet.create({
  icon: {
    justifyContent: 'center',
    alignItems: 'flex-end',
    width: 44,
    height: 44,
    paddingRight: normalize(NORMALIZE_SIZE.SIZE_8),
  },
});
