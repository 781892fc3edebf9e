/*
 * Shows a company's statement for one month as a card per kind of transaction, and can request a
 * report on that month. The month chosen in `MonthRow` is state of the screen and feeds the loaded
 * statement as well as the report, so both speak of the same period. Pressing a card passes its
 * whole group on through the route, which spares the next screen a request. Above the cards stands
 * the company's balance, which doesn't depend on the month.
 */
import '@/components/business/texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { sendBusinessReportAPI } from '@/api/business';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { useMoney } from '@/components/business/useMoney';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import type { BusinessTransactionGroup } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { own, useCompany, useOwn } from './company';
import { MonthRow, thisMonth, writeMonth } from './MonthRow';
import { getStatement } from './money';
import { BoxBalanceTop } from './parts';
import { looksOf } from './statementLooks';

/**
 * One kind of transaction with its total. The icon and colour follow from the group's key, and a
 * total of zero is written in the default text colour.
 */
function ItemTransaction({ item }: { item: BusinessTransactionGroup }) {
  const { locale } = useTranslations();
  const money = useMoney();
  const { icon, color } = looksOf(item.key);
  // A group without transactions has nothing to open, so it gets neither a press handler nor the
  // arrow.
  const hasMore = Boolean(item.transactions?.length);
  return (
    <Touchable
      onPress={hasMore ? () => go('ListTransactionsBusiness', { item }) : undefined}
      style={styles.card}
      testID={`statement_${item.key}`}
    >
      <BlockView center round={40} backgroundColor={THEME.COLOR.grey2}>
        <Icon name={icon} size={18} color={color} />
      </BlockView>
      <BlockView flex>
        <CText numberOfLines={2}>{getTextWithLocale(item.keyText, locale)}</CText>
        <CText bold size={THEME.FONT_SIZE.large} color={item.totalAmount ? color : undefined}>
          {money(item.totalAmount)}
        </CText>
      </BlockView>
      {hasMore ? <Icon bold name="chevron-right" size={16} color={THEME.COLOR.grey} /> : null}
    </Touchable>
  );
}

/** What came into a company's account in a month, what went to its members and what they have spent. */
export default function TransactionBusiness() {
  const { t } = useTranslations();
  const company = useCompany();
  // `thisMonth` is passed uncalled, so React runs it for the first render only. After that the
  // month changes through `MonthRow` alone.
  const [month, setMonth] = useState(thisMonth);
  const [businessId, businessService] = useOwn();
  // The ids and the month go in as separate arguments in the order `getStatement` takes them. A
  // newly chosen month or year thus asks for another statement.
  const statement = useLoaded(getStatement, businessId, businessService, month.month, month.year);

  // Names the month and the company's email before sending. The email is only displayed: the
  // request carries the values from `own()` and the month, not the address. Dialog and request use
  // the same `month` from this render, so what was confirmed is what is sent.
  const request = async () => {
    const answer = await ask(
      'BUSINESS_ACCOUNT.REQUEST_REPORT',
      { close: 'CLOSE', send: { text: 'CONFIRM', testID: 'btnSendReport' } },
      {
        content: (
          <BlockView gap={THEME.MARGIN.small2}>
            <CText center>{t('BUSINESS_ACCOUNT.DESCRIPTION REQUEST_REPORT', { month: writeMonth(month) })}</CText>
            <CText bold center>
              {company?.email}
            </CText>
          </BlockView>
        ),
      },
    );
    // Closing the dialog in any other way than by confirming sends nothing.
    if (answer !== 'send') return;
    // Spreading the month adds `month` and `year` as two fields of the request.
    const result = await withLoading(() => sendBusinessReportAPI({ ...own(), ...month }));
    if (result.isSuccess) ToastHelpers.showSuccess({ message: t('BUSINESS_ACCOUNT.REQUEST_REPORT_SUCCESS') });
    else await handleError(result.error);
  };
  // The line naming the service appears only for a company with more than one, where the statement
  // could otherwise be taken for all of them. The list counts as empty if no group has an amount
  // or a transaction: two groups with a total of 0 and no transactions give the empty state. If
  // one of them had a single transaction, both cards would be drawn, the one without any included.
  return (
    <Screen
      title={t('BUSINESS_ACCOUNT.TITLE_BUSINESS_TRANSACTION')}
      backgroundColor={THEME.BG_COLOR}
      footer={
        <PrimaryButton
          type="outline"
          title={t('BUSINESS_ACCOUNT.REQUEST_REPORT')}
          left={<Icon name="icExport" size={20} />}
          onPress={request}
          testID="btnReport"
        />
      }
    >
      <BoxBalanceTop balance={company?.zuPay} />
      {businessService && company && company.businessServices.length > 1 ? (
        <CText color={THEME.COLOR.black3} margin={{ top: THEME.MARGIN.small3 }} testID="statementOf">
          {t('BUSINESS_ACCOUNT.STATEMENT_OF', { t: businessService })}
        </CText>
      ) : null}
      <MonthRow value={month} onChange={setMonth} />
      <LoadedPage {...statement} skeleton={<Skeleton shape="cards" />}>
        {(groups) =>
          groups.some(({ totalAmount, transactions }) => totalAmount || transactions?.length) ? (
            <BlockView gap={THEME.MARGIN.small3}>
              {groups.map((group) => (
                <ItemTransaction key={group.key} item={group} />
              ))}
            </BlockView>
          ) : (
            <EmptyState picture="emptySearchPhone" message={t('HISTORY_TRANSACTION.EMPTY')} />
          )
        }
      </LoadedPage>
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 80,
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
});
