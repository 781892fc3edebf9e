import { StyleSheet } from 'react-native';
import { Stepper } from '@/components/choices/Stepper';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { formatMoney, getCurrency } from '@/lib/tools/money';
import { type TextKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

export interface RefillTexts {
  note: TextKey;
  /** Over the price. */
  count: TextKey;
}

interface GasRefillBlockProps {
  count: number;
  /** As many as there are machines. */
  most: number;
  /** For one machine. */
  price: number;
  texts: RefillTexts;
  onChange: (count: number) => void;
}

/** How many of the machines need gas. */
export function GasRefillBlock({ count, most, price, texts, onChange }: GasRefillBlockProps) {
  const { t } = useTranslations();
  const settings = useAppSelector(AppSelector.settings);
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <BlockView row horizontal gap={12}>
        <Icon name="imgNoteGasRefill" />
        <CText flex size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
          {t(texts.note)}
        </CText>
      </BlockView>
      <BlockView row horizontal gap={12} style={styles.count}>
        <BlockView flex>
          <CText>{t(texts.count)}</CText>
          {price > 0 ? (
            <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
              {t('AIR_CONDITIONER.PRICE_REFILL', { cost: formatMoney(price), currency: getCurrency(settings, 2) })}
            </CText>
          ) : null}
        </BlockView>
        <Stepper
          look="spinner"
          name={t(texts.count)}
          count={count}
          countTestID="txtQuantityOptions"
          minus={{ onPress: () => onChange(count - 1), testID: 'btnMinusGas' }}
          plus={{ onPress: () => onChange(count + 1), disabled: count >= most, testID: 'btnPlusGas' }}
        />
      </BlockView>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  count: { paddingTop: THEME.MARGIN.small3, borderTopWidth: 1, borderTopColor: THEME.PRIMARY_COLOR },
});
