import '@/components/business/texts';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { DataNotFound } from '@/components/blocks/StatePage';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { getUserInfo } from '@/state/session/appData';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { CompanyFacts } from './CompanyFacts';
import { STATUS_STYLES } from './registration';

/** What was registered, and how it stands. */
export default function InfoRegisterBusinessAccountScreen({ route }: ScreenProps<'InfoRegisterBusinessAccount'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const business = useAppSelector(AppSelector.business);
  useEffect(() => void dispatch(getUserInfo()), [dispatch]);
  const status = route.params?.isNotShowStatus ? undefined : business && STATUS_STYLES[business.status];
  return (
    <Screen title={t('BUSINESS_PROFILE.INFO_REGISTER')}>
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

const styles = StyleSheet.create({
  status: { marginBottom: THEME.MARGIN.large2 },
  badge: { paddingHorizontal: THEME.MARGIN.small3, paddingVertical: 4, borderRadius: THEME.BORDER_RADIUS_XXL },
});
