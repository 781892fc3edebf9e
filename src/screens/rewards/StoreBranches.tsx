/*
 * Lists the branches handed over in the route params, under a line with their number. Nothing is
 * loaded, so the caller must bring the whole list. Branch names serve as list keys and so must
 * differ from one another, while the line on the screen is the branch's text in the current
 * locale.
 */
import './texts';
import { ScrollView } from 'react-native';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import type { ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/** Where a partner's gift can be used. */
export default function StoreBranches({ route: { params } }: ScreenProps<'StoreBranches'>) {
  const { t, locale } = useTranslations();
  const { storeBranches } = params;
  // The screen's own scrolling is off because the ScrollView inside does it. The last row has no
  // border: of 3 branches, those at index 0 and 1 get one.
  return (
    <Screen title={t('LIST_STORE')} scroll={false}>
      <ScrollView contentContainerStyle={{ padding: THEME.MARGIN.medium2, paddingBottom: 80 }}>
        <CText bold size={16}>
          {t('STORE_BRANCHES_ACTIVE', { count: storeBranches.length })}
        </CText>
        {storeBranches.map(({ name, text }, index) => (
          <BlockView
            key={name}
            row
            gap={12}
            padding={{ vertical: 15 }}
            border={index < storeBranches.length - 1 ? { bottom: { width: 1, color: THEME.BORDER_COLOR } } : undefined}
          >
            <Icon name="map-pin-fill" size={20} color={THEME.PRIMARY_COLOR} />
            <CText flex size={16}>
              {getTextWithLocale(text, locale)}
            </CText>
          </BlockView>
        ))}
      </ScrollView>
    </Screen>
  );
}
