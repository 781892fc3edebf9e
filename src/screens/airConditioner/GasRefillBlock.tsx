/*
 * Shows a note on gas refills and a row to set how many machines need one. It keeps no state: the
 * count comes in from the parent, and a change goes back through onChange.
 */
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CountedRow } from '@/components/services/CountedRow';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { type TextKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/**
 * Text keys handed in by the screen, since the Thai one uses a different note and label from the
 * other.
 */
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
  /**
   * Gets the new count; the row changes once the parent passes it back as count.
   */
  onChange: (count: number) => void;
}

/** How many of the machines need gas. */
export function GasRefillBlock({ count, most, price, texts, onChange }: GasRefillBlockProps) {
  const { t } = useTranslations();
  const settings = useAppSelector(AppSelector.settings);
  // Written for any price, but shown just for one above 0; at 0 the row has no note.
  const cost = writeMoney(price, getCurrency(settings, 2));
  return (
    <>
      <BlockView row horizontal gap={12} margin={{ bottom: 4 }}>
        <Icon name="imgNoteGasRefill" />
        <CText flex size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
          {t(texts.note)}
        </CText>
      </BlockView>
      <CountedRow
        name={t(texts.count)}
        note={price > 0 ? t('AIR_CONDITIONER.PRICE_REFILL', { cost }) : undefined}
        quantity={count}
        most={most}
        onChange={onChange}
        testIDs={{ minus: 'btnMinusGas', plus: 'btnPlusGas', count: 'txtQuantityOptions' }}
      />
    </>
  );
}
