/*
 * Moves money between a company and the members of whole groups, in either direction. Both
 * directions share one `Scene`; the entry in `OPERATIONS` supplies which groups are offered, how a
 * total is worked out and what the empty state says. A choice of groups first settles, then its
 * total is loaded, and only a total that belongs to the present choice can be transferred. After a
 * transfer the choice is cleared and the company refreshed before the success screen opens.
 */
import '@/components/business/texts';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Note } from '@/components/blocks/CustomWarning';
import { Spinner } from '@/components/blocks/Spinner';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { useMoney } from '@/components/business/useMoney';
import { PillButton } from '@/components/buttons/PillButton';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { TopTabs } from '@/components/layout/TopTabs';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { NotFresh } from '@/components/loaded/NotFresh';
import { CText } from '@/components/text/CText';
import { markStale } from '@/lib/backend/answers';
import { useLoaded, useNewest } from '@/lib/backend/loaded';
import { rewriteDay } from '@/lib/dates/dates';
import { go } from '@/lib/navigation';
import type { BusinessLevelsData } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { groupsOf, refreshCompany, useGroups, useOwn, withoutGroup } from './company';
import { getTopUpSetting, OPERATIONS, type Operation } from './money';
import { transfer } from './moveMoney';
import { LevelItem, SelectAllButton } from './parts';

/** Taps in quick succession are one question. */
const BURST = 500;

/**
 * Gives back `value` once it has stayed the same for `BURST` milliseconds. Taps at 0, 200 and 400
 * ms each restart the timer, so one update follows at about 900 ms. The very same reference is
 * returned, not a copy, and `Scene` relies on that to see whether its selection has settled.
 */
function useSettled<Value>(value: Value): Value {
  const [settled, settle] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => settle(value), BURST);
    // Without this, every tap's timer would fire and each step in between would count as settled.
    return () => clearTimeout(timer);
  }, [value]);
  return settled;
}

/** When the next top-up comes by itself; a warning where it lacks money. */
function NextTopUp() {
  const { t } = useTranslations();
  const money = useMoney();
  const { data } = useLoaded(getTopUpSetting, ...useOwn());
  const date = rewriteDay(data?.nextTime);
  // A setting that hasn't loaded and one with enough money share this branch: the date is shown if
  // there is one, otherwise nothing. Past it, `data` is known to exist and can be handed to the
  // schedule screen.
  if (!data?.isNotEnoughMoney) {
    return date ? <CText color={THEME.COLOR.black3}>{t('BUSINESS_ACCOUNT.NEXT_TOP_UP', { date })}</CText> : null;
  }
  const words = [
    t('BUSINESS_ACCOUNT.WARNING_TOP_UP', { price: money(data.amount) }),
    t('BUSINESS_ACCOUNT.DATE_OF_TRANSACTION', { date }),
  ];
  return (
    <Note
      look="warning"
      content={words.join('\n')}
      ComponentFooter={
        <PillButton
          isOnNote
          title={t('SEE_MORE')}
          onPress={() => go('ScheduleInfo', { data })}
          style={styles.way}
          testID="btnSchedule"
        />
      }
      testID="topUpWarning"
    />
  );
}

/**
 * One direction of the transfer, with its own selection, total and button.
 */
function Scene({ kind, data }: { kind: keyof typeof OPERATIONS; data: BusinessLevelsData }) {
  const { t } = useTranslations();
  const money = useMoney();
  const operation: Operation = OPERATIONS[kind];
  const offered = groupsOf(data).filter(operation.isOffered);
  // Ids of the chosen groups. Each change makes a new array instead of altering the old one, which
  // both the timer and the comparison below depend on.
  const [selected, select] = useState<readonly string[]>([]);
  const settled = useSettled(selected);
  // With nothing settled there is no loader, so no total is asked for an empty choice. The settled
  // ids are passed on, not the selected ones, so a burst of taps leads to one request.
  const total = useNewest(settled.length ? operation.getTotal : null, ...useOwn(), settled);
  // The total counts only while the settled array is the selected one. If group A has settled and
  // B is tapped, `selected` is a new array, so the old total disappears at once and the button is
  // disabled until the new one is there.
  const shown = settled === selected && selected.length ? total.data : undefined;
  // Compares counts, which works because a row adds its id only when it isn't in the selection.
  // With no groups offered 0 equals 0, but the button isn't drawn then.
  const isAll = selected.length === offered.length;
  const outside = withoutGroup(data).length;

  // Without a valid total, or if `transfer` gives a falsy result, the selection stays and the
  // total is marked stale, as it may no longer hold. `transfer` receives the total that was on
  // screen, so the user moves what was shown.
  const move = async () => {
    if (!shown || !(await transfer(operation, selected, shown))) return markStale(operation.getTotal);
    // Cleared straight after the transfer, so that the same groups aren't still ticked behind the
    // success screen.
    select([]);
    markStale(operation.getTotal);
    // The refresh is awaited so that it has run before the success screen opens.
    await withLoading(refreshCompany);
    return go('Success', {
      image: 'imgSystemProcessing',
      title: t('BUSINESS_ACCOUNT.SYSTEM_PROCESSING'),
      subTitle: t('BUSINESS_ACCOUNT.DES_SYSTEM_PROCESSING'),
    });
  };
  // The bottom bar has four states: no total line while nothing is chosen, a retry if loading
  // failed, a spinner while waiting, and the amount once it belongs to the choice. The button is
  // disabled only for a choice without a total. It stays enabled for an empty choice, and `move`
  // then stops by itself.
  return (
    <BlockView flex backgroundColor={THEME.BG_COLOR}>
      <ScrollView contentContainerStyle={styles.page}>
        {offered.length ? (
          <Needed text={!selected.length && t('CHOICE_IS_REQUIRED')}>
            <SelectAllButton
              isSelectAll={isAll}
              onPress={() => select(isAll ? [] : offered.map(({ detail }) => detail._id))}
            />
          </Needed>
        ) : null}
        {offered.length && kind === 'TOP_UP' ? <NextTopUp /> : null}
        {offered.map((group) => {
          // The group's id serves as React key and as entry in the selection; pressing the row
          // takes it out or adds it at the end.
          const { _id } = group.detail;
          const isSelected = selected.includes(_id);
          return (
            <LevelItem
              key={_id}
              item={group}
              total={operation.ofGroup(group)}
              isSelected={isSelected}
              onPress={() => select(isSelected ? selected.filter((id) => id !== _id) : [...selected, _id])}
            />
          );
        })}
        {offered.length ? null : <EmptyState picture="emptySearchPhone" message={t(operation.empty)} />}
        {outside ? (
          <Note
            look="warning"
            content={t('BUSINESS_ACCOUNT.PLS_SELECT_THIS_MEMBER', { count: outside })}
            ComponentFooter={
              <PillButton
                isOnNote
                title={t('MEMBER_DETAIL_BUSINESS_ACCOUNT.CHOOSE_GROUP')}
                onPress={() => go('SelectBusinessMembers')}
                style={styles.way}
                testID="btnSelectMembers"
              />
            }
          />
        ) : null}
      </ScrollView>
      {offered.length ? (
        <BottomView gap={THEME.MARGIN.small3}>
          {selected.length === 0 ? null : total.hasFailed && !shown ? (
            <NotFresh text="STATE.FAILED_TITLE" onRetry={total.load} />
          ) : (
            <BlockView row horizontal jBetween style={{ minHeight: 28 }}>
              <CText flexShrink bold>
                {t('TOTAL')}
              </CText>
              {shown ? (
                <CText bold size={THEME.FONT_SIZE.large2} testID="transferTotal">
                  {money(shown.moved)}
                </CText>
              ) : (
                <Spinner size="small" />
              )}
            </BlockView>
          )}
          <PrimaryButton
            title={t('CONTINUE')}
            isSubmit
            disabled={selected.length > 0 && !shown}
            onPress={move}
            testID="btnContinueTransfer"
          />
        </BottomView>
      ) : null}
    </BlockView>
  );
}

/**
 * The names have to be keys of `OPERATIONS`, as the chosen one is passed to `Scene` as its kind.
 * `as const` keeps them as literal types, so a misspelt name fails to compile.
 */
const TABS = [
  { name: 'TOP_UP', label: 'BUSINESS_ACCOUNT.TOP_UP' },
  { name: 'REVOKE', label: 'BUSINESS_ACCOUNT.RETRIEVE' },
] as const;

/** Money for the members of whole groups, and back. */
export default function TransactionsBusinessAccountScreen() {
  const { t } = useTranslations();
  const money = useMoney();
  const groups = useGroups();
  // If set, the tabs are left out, the title speaks of topping up alone and `kind` has no effect.
  const isTopUpOnly = useAppSelector(AppSelector.business)?.isDisableRevoke;
  const [kind, choose] = useState<keyof typeof OPERATIONS>('TOP_UP');
  // The screen's own scrolling is off because `Scene` brings a `ScrollView` and keeps its bottom
  // bar below it. The balance comes from the loaded groups, so it is absent until they are there.
  return (
    <Screen
      scroll={false}
      title={t(isTopUpOnly ? 'BUSINESS_ACCOUNT.TOP_UP' : 'BUSINESS_ACCOUNT.TRANSACTION')}
      action={
        groups.data ? (
          <CText bold color={THEME.PRIMARY_COLOR} testID="transferBalance">
            {money(groups.data.balance)}
          </CText>
        ) : null
      }
    >
      <LoadedPage {...groups} skeleton={<Skeleton shape="cards" />}>
        {(data) =>
          isTopUpOnly ? (
            <Scene kind="TOP_UP" data={data} />
          ) : (
            <TopTabs tabs={TABS} chosen={kind} onChoose={choose}>
              {(name) => <Scene kind={name} data={data} />}
            </TopTabs>
          )
        }
      </LoadedPage>
    </Screen>
  );
}

/**
 * `flexGrow` lets short content fill the height of the scroll view, while longer content still
 * scrolls.
 */
const styles = StyleSheet.create({
  way: { alignSelf: 'flex-start', marginLeft: 36 },
  page: { flexGrow: 1, gap: THEME.MARGIN.medium2, padding: THEME.MARGIN.medium2 },
});
