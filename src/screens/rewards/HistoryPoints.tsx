/*
 * Shows the customer's point transactions under two tabs, one for points received and one for
 * points used. The tab name ties everything together: TABS gives its label, and KINDS gives the
 * request, sign and colour under the same name. The chosen name goes to History, which loads the
 * entries and draws a HistoryPointItem for each, or an empty page when there are none.
 */
import './texts';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getTransactionReceived, getTransactionUsed } from '@/api/rewards';
import { SignedIn } from '@/components/blocks/SignedIn';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { TopTabs } from '@/components/layout/TopTabs';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { formatDate } from '@/lib/dates/dates';
import type { PointTransaction } from '@/lib/records/rewards.ts';
import { THEME } from '@/lib/theme';
import { formatMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/**
 * `as const` keeps the names as literal types, and TabName is derived from them. A tab added here
 * therefore needs an entry of the same name in KINDS before the lookups there pass strict type
 * checking.
 */
const TABS = [
  { name: 'Tab_ReceivePoints', label: 'RECEIVED_POINTS' },
  { name: 'Tab_UsedPoints', label: 'USED_POINTS' },
] as const;
type TabName = (typeof TABS)[number]['name'];

/**
 * Sign and colour follow from the tab, not from the number: an entry of 50 points reads '+ 50'
 * under received and '- 50' under used.
 */
const KINDS = {
  Tab_ReceivePoints: { load: getTransactionReceived, sign: '+', color: '#12803F' },
  Tab_UsedPoints: { load: getTransactionUsed, sign: '-', color: THEME.COLOR.red },
} as const;

function HistoryPointItem({ entry, name }: { entry: PointTransaction; name: TabName }) {
  const { locale } = useTranslations();
  const { sign, color } = KINDS[name];
  // An entry without createdAt simply has no date line; the row's minimum height keeps it in step
  // with the others.
  const { point, reason, createdAt } = entry;
  return (
    <BlockView row horizontal gap={12} style={styles.row}>
      <BlockView flex gap={2}>
        <CText bold testID={`txtTitlePoint${point}`}>
          {getTextWithLocale(reason, locale)}
        </CText>
        {createdAt ? (
          <CText size={12} color={THEME.COLOR.black3}>
            {formatDate(locale, createdAt, '')}
          </CText>
        ) : null}
      </BlockView>
      <CText bold size={16} color={color} testID={`txtPoint${point}`}>
        {`${sign} ${formatMoney(point)}`}
      </CText>
    </BlockView>
  );
}

function History({ name }: { name: TabName }) {
  const { t } = useTranslations();
  // The name picks the request, so one component serves both tabs. LoadedPage takes the loading
  // state by spread and calls its function child with the entries, which is why an empty array can
  // be handled there as a normal result, apart from loading.
  const history = useLoaded(KINDS[name].load);
  return (
    <ScrollView contentContainerStyle={styles.list} testID={`list${name}`}>
      <LoadedPage {...history} skeleton={<Skeleton shape="cards" />}>
        {(entries) =>
          entries.length === 0 ? (
            <EmptyState picture="imgTransactionEmpty" message={t('NO_TRANSACTION_TITLE')} />
          ) : (
            // The backend gives them no ids.
            entries.map((entry, index) => <HistoryPointItem key={index} entry={entry} name={name} />)
          )
        }
      </LoadedPage>
    </ScrollView>
  );
}

/** Where the customer's points came from, and what they bought. */
export default function HistoryPoints() {
  const { t } = useTranslations();
  // Starts on received points. The choice is kept in this component alone, so a freshly mounted
  // screen begins there again.
  const [tab, choose] = useState<TabName>('Tab_ReceivePoints');
  return (
    <Screen title={t('HISTORY_OF_POINT')} scroll={false}>
      <SignedIn title="REWARDS.SIGN_IN">
        <TopTabs tabs={TABS} chosen={tab} onChoose={choose}>
          {(name) => <History name={name} />}
        </TopTabs>
      </SignedIn>
    </Screen>
  );
}

/**
 * flexGrow 1 on the content lets a short list or the empty page fill the whole height of the
 * ScrollView, while a long list still scrolls.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: THEME.MARGIN.medium2, paddingBottom: THEME.MARGIN.large3 },
  row: { minHeight: 68, paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
});
