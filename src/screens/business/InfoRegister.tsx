/*
 * Shows the facts of the registered company under a badge with its status. What useCompany returns
 * decides the whole page: without a business there is only the not-found view with its way back. A
 * status of REJECTED or BLOCKED adds a footer button that leads to the help centre.
 */
import '@/components/business/texts';
import { StyleSheet } from 'react-native';
import { DataNotFound } from '@/components/blocks/StatePage';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { go, goBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { CompanyFacts } from './CompanyFacts';
import { useCompany } from './company';
import { STATUS_STYLES } from './registration';

/** What was registered, and how it stands. */
export default function InfoRegisterBusinessAccountScreen() {
  const { t } = useTranslations();
  const business = useCompany();
  // Undefined without a business, and also for a status that has no entry in the table. In the
  // second case just the badge row is left out and the facts are still shown.
  const status = business && STATUS_STYLES[business.status];
  return (
    <Screen
      title={t('BUSINESS_PROFILE.INFO_REGISTER')}
      footer={
        business?.status === 'REJECTED' || business?.status === 'BLOCKED' ? (
          <PrimaryButton type="outline" title={t('ACCOUNT_SUPPORT_ACTION')} onPress={() => go('HelpCenter')} />
        ) : null
      }
    >
      {status ? (
        <BlockView row horizontal jBetween style={styles.status}>
          <CText flexShrink color={THEME.COLOR.black3}>
            {t('BUSINESS_ACCOUNT.PROFILE_STATUS')}
          </CText>
          <BlockView style={[styles.badge, { backgroundColor: status.backgroundColor }]}>
            <CText bold color={status.color} testID="businessStatus">
              {t(status.text)}
            </CText>
          </BlockView>
        </BlockView>
      ) : null}
      {business ? <CompanyFacts hasPhone business={business} /> : <DataNotFound onGoBack={goBack} />}
    </Screen>
  );
}

/**
 * The badge has no background here; it is added in the markup, from the same entry that gives the
 * text and its colour.
 */
const styles = StyleSheet.create({
  status: { marginBottom: THEME.MARGIN.large2 },
  badge: { paddingHorizontal: THEME.MARGIN.small3, paddingVertical: 4, borderRadius: THEME.BORDER_RADIUS_XXL },
});
