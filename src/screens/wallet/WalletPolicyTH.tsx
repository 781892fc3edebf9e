/*
 * Shows the wallet's terms as a heading that folds open and shut. The heading toggles local state
 * that starts closed, and the lines are rendered from a fixed table while it is open. Whether the
 * block appears depends on the caller's flag and on the country's row.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { countryRow } from '@/state/booking/countries.ts';

/**
 * Shown in this order. The text key is also the React key, so no line may appear twice; isInner
 * indents a sub-point, as 4_1 and 4_2 under 4.
 */
const LINES: readonly { text: TextKey; isInner?: boolean }[] = [
  { text: 'POLICY_ZUPAY_1_TH' },
  { text: 'POLICY_ZUPAY_2_TH' },
  { text: 'POLICY_ZUPAY_3_TH' },
  { text: 'POLICY_ZUPAY_4_TH' },
  { text: 'POLICY_ZUPAY_4_1_TH', isInner: true },
  { text: 'POLICY_ZUPAY_4_2_TH', isInner: true },
  { text: 'POLICY_ZUPAY_5_TH' },
];

/** Thailand asks wallets to tell their terms where money is paid in. */
export function WalletPolicyTH({ isHide }: { isHide: boolean }) {
  const { t } = useTranslations();
  const [isOpen, setOpen] = useState(false);
  // Has to stay below the hooks: isHide can change between renders, and React needs the same hooks
  // to run each time.
  if (isHide || !countryRow().hasTerms) return null;
  return (
    <BlockView margin={{ top: THEME.MARGIN.medium2 }}>
      <Touchable aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.head} testID="btnPolicyZupay">
        <CText flex bold>
          {t('POLICY_ZUPAY_TH')}
        </CText>
        <Icon name={isOpen ? 'caret-up' : 'caret-down'} size={16} bold />
      </Touchable>
      {isOpen
        ? LINES.map(({ text, isInner }) => (
            <CText key={text} color={THEME.COLOR.black3} style={isInner && styles.inner}>
              {t(text)}
            </CText>
          ))
        : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  inner: { paddingLeft: THEME.MARGIN.medium2 },
});
