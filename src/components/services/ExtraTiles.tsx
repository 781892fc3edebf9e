import type { ServiceRequirement } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { ExtraTile } from '../choices/ChoiceTile';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface ExtraTilesProps {
  offered: readonly ServiceRequirement[];
  chosen: readonly ServiceRequirement[];
  /** Its time or fee. */
  adds: (extra: ServiceRequirement) => string;
  onChange: (extra: ServiceRequirement) => unknown;
}

/** What else the tasker can do or bring; each adds time or a fee. */
export function ExtraTiles({ offered, chosen, adds, onChange }: ExtraTilesProps) {
  const { t, locale } = useTranslations();
  if (offered.length === 0) return null;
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
            adds={`+${adds(extra)}`}
            isChosen={chosen.some(({ type }) => type === extra.type)}
            onPress={() => onChange(extra)}
            testID={`chooseServies-${index}`}
          />
        ))}
      </BlockView>
    </BlockView>
  );
}
