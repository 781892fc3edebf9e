/*
 * Draws a search input that keeps no text of its own: the words come in through `value`, and each
 * edit goes back out through `onChangeText`. Clearing takes the same way with an empty string, so
 * a caller needs no second handler. The clear button is there only while `value` is not empty.
 */
import { StyleSheet, type TextInputProps } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { Icon } from '@/components/images/Icon';
import { LineInput } from '@/components/inputs/LineInput';
import { BlockView } from '@/components/layout/BlockView';
import { fontFamilySetup } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/**
 * These props are spread over the defaults of the input, so the picked names are the ones a caller
 * may set. Adding `maxLength` here, for example, would let a caller replace the 200.
 */
type SearchFieldProps = Pick<TextInputProps, 'autoFocus' | 'placeholder' | 'onFocus' | 'onBlur' | 'testID'> & {
  value: string;
  onChangeText: (text: string) => void;
};

/** Looks for posts or people. */
export function SearchField({ value, onChangeText, placeholder, ...props }: SearchFieldProps) {
  const { t } = useTranslations();
  // Used both as the placeholder and as the accessible name, which stays when typing hides the
  // placeholder.
  const hint = placeholder ?? t('COMMUNITY.SEARCH');
  return (
    <BlockView flex row horizontal style={styles.box}>
      <Icon name="iconSearch" size={20} color={THEME.COLOR.black3} />
      <LineInput
        value={value}
        onChangeText={onChangeText}
        maxLength={200}
        returnKeyType="search"
        autoCorrect={false}
        placeholder={hint}
        aria-label={hint}
        placeholderTextColor={THEME.COLOR.black3}
        selectionColor={THEME.PRIMARY_COLOR}
        {...props}
        style={styles.input}
      />
      {value ? (
        <IconButton
          name="icCloseCircle"
          size={20}
          color={THEME.COLOR.grey}
          label={t('CREATE_NEW_POST.CLEAR_CONTENT')}
          onPress={() => onChangeText('')}
          testID="btnClearSearch"
        />
      ) : null}
    </BlockView>
  );
}

/**
 * The 42 of the input and a border of 1 above and below make the 44 of the box.
 */
const styles = StyleSheet.create({
  box: {
    gap: 8,
    minHeight: 44,
    paddingLeft: 12,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: 60,
    backgroundColor: THEME.BG_COLOR2,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 42,
    padding: 0,
    fontFamily: fontFamilySetup.montserratMedium,
    fontSize: 14,
    color: THEME.COLOR.black,
    outlineWidth: 0,
  },
});
