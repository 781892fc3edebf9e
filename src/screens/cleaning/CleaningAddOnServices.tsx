/*
 * Draws one tile for each extra on offer, but keeps no choice of its own. What is chosen comes in
 * through data, and a press hands the extra to the parent. The tile changes once the parent passes
 * new data down.
 */
import { ExtraTile } from '@/components/choices/ChoiceTile';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { Settings } from '@/lib/records/foundation.ts';
import type { ServiceRequirement } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { formatMoney, getCurrency } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

interface CleaningAddOnServicesProps {
  /**
   * An extra is known by its type, which is both the key of its tile and what data is matched by.
   * The objects in the two lists need not be the same ones.
   */
  offered: readonly ServiceRequirement[];
  /** What is chosen of them. */
  data: readonly ServiceRequirement[];
  /**
   * Used for nothing but the currency of an extra's cost.
   */
  settings: Settings | null;
  /**
   * Called for a chosen tile as well as for one that is not, so the receiver has to tell adding
   * from taking away.
   */
  onChange: (extra: ServiceRequirement) => unknown;
}

/** What else the tasker can do or bring; each adds time or a fee. */
export function CleaningAddOnServices({ offered, data, settings, onChange }: CleaningAddOnServicesProps) {
  const { t, locale } = useTranslations();
  if (offered.length === 0) return null;
  // Hours go before money: a duration of 1 shows +1h, even if the extra has a cost too. Without a
  // duration, or with 0, the cost is shown.
  const adds = ({ duration, cost }: ServiceRequirement) =>
    duration
      ? `+${duration}h`
      : `+${t('SV_HC_SCR2_DETAIL_BTN_COST_CURRENCY', { cost: formatMoney(cost), currency: getCurrency(settings, 1) })}`;
  return (
    <BlockView>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('SV_HC_SCR2_DETAIL_EXTRA_SV_TITLE')}
      </CText>
      <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} margin={{ bottom: THEME.MARGIN.medium2 }}>
        {t('SV_HC_SCR2_DETAIL_EXTRA_SV_NOTE')}
      </CText>
      <BlockView row jAround gap={4}>
        {offered.map((extra, index) => (
          <ExtraTile
            key={extra.type}
            title={getTextWithLocale(extra.text, locale)}
            icon={{ uri: extra.icon }}
            adds={adds(extra)}
            isChosen={data.some(({ type }) => type === extra.type)}
            onPress={() => onChange(extra)}
            testID={`chooseServies-${index}`}
          />
        ))}
      </BlockView>
    </BlockView>
  );
}
