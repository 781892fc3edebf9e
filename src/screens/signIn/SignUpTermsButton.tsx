/*
 * Puts the consent to the terms beside the button that goes on. `isAgreed` stays in this
 * component: the owner passes only what happens on press and a test id, and does not learn of the
 * tick. Until it is set, `Needed` around the row holds the text that names the missing tick;
 * afterwards it gets `false`.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Checkbox } from '@/components/choices/Checkbox';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { asLink } from '@/components/text/asLink';
import { CText } from '@/components/text/CText';
import { getLinksVindaro } from '@/lib/contact';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { NextButton } from './NextButton';

interface SignUpTermsButtonProps {
  onPress: () => unknown;
  testID: string;
}

/** The way on opens when the customer agrees to the terms. */
export function SignUpTermsButton({ testID, ...button }: SignUpTermsButtonProps) {
  const { t, locale } = useTranslations();
  const [isAgreed, setAgreed] = useState(false);

  const read = (page: 'term' | 'policy', title: 'TERMS_AND_POlICY_1' | 'TERMS_AND_POlICY_3') => {
    // Looked up on each press for the current language; without a link for it nothing opens.
    const url = getLinksVindaro()?.[page][locale];
    if (url) go('WebviewDetail', { url, title });
  };
  // Nested `Text` keeps both links in the flow of the sentence, so that it wraps as one text.
  const sentence = (
    <>
      {`${t('AGREE_THE_TERMS_1')} `}
      <Text style={styles.link} {...asLink(() => read('term', 'TERMS_AND_POlICY_1'))}>
        {t('TERMS_AND_POlICY_1')}
      </Text>
      {t('TERMS_AND_POlICY_2')}
      <Text style={styles.link} {...asLink(() => read('policy', 'TERMS_AND_POlICY_3'))}>
        {t('TERMS_AND_POlICY_3')}
      </Text>
      {` ${t('AGREE_THE_TERMS_2')}`}
    </>
  );
  const label = ['AGREE_THE_TERMS_1', 'TERMS_AND_POlICY_1', 'TERMS_AND_POlICY_2', 'TERMS_AND_POlICY_3'] as const;

  return (
    <Needed text={!isAgreed && t('TICK_IS_REQUIRED')}>
      <BlockView row horizontal gap={THEME.MARGIN.small2}>
        <Checkbox
          checked={isAgreed}
          onChecked={setAgreed}
          aria-label={label.map((key) => t(key).trim()).join(' ')}
          testID="checkboxPolicy"
          containerStyle={styles.box}
        />
        <CText flex>{sentence}</CText>
        <NextButton {...button} isSubmit testID={testID} />
      </BlockView>
    </Needed>
  );
}

/**
 * The negative margin equals the `gap` of the row and cancels it, so the sentence begins right
 * beside the box.
 */
const styles = StyleSheet.create({
  box: { minWidth: 44, marginRight: -THEME.MARGIN.small2, alignSelf: 'center' },
  link: { color: THEME.SECONDARY_COLOR, textDecorationLine: 'underline' },
});
