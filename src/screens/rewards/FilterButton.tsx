/*
 * Lets the customer choose a sort order and whether to see only affordable rewards, in a dialog
 * opened from a list's header. FilterButton gives the filter in use to FilterForm, which edits a
 * draft of its own and hands it over on confirmation. The answer comes back through ask and goes
 * to onChange, so the filter that counts lives in the screen that owns the list. Both components
 * are generic over the order names, which lets lists with different sort keys share them.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { FakeCheckbox, FakeRadio } from '@/components/choices/marks';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/**
 * The order is a type parameter because lists differ in their sort keys: AllRewards sends
 * 'LASTEST' where ListFilterBundleVoucher sends 'LATEST'.
 */
export interface Filter<Order extends string> {
  order: Order;
  /** Only what the customer's points pay for. */
  isAffordable: boolean;
}

/** The newest, from few points to many, from many to few: each list has its own words for them. */
export type Orders<Order extends string> = readonly [newest: Order, rising: Order, falling: Order];

/**
 * Matched to Orders by position, so the two sequences must stay in step. With ['LATEST',
 * 'LOW_TO_HIGH', 'HIGH_TO_LOW'], index 1 shows the label POINT_FROM_LOW_TO_HIGH and selects
 * LOW_TO_HIGH; moving an entry here alone would put a label on the wrong key.
 */
const OPTIONS: readonly { label: PlainKey; icon: IconName }[] = [
  { label: 'LASTED', icon: 'newBoxBundleVoucher' },
  { label: 'POINT_FROM_LOW_TO_HIGH', icon: 'sortAscendingBundleVoucher' },
  { label: 'POINT_FROM_HIGH_TO_LOW', icon: 'sortDescendingBundleVoucher' },
];

interface FilterFormProps<Order extends string> {
  orders: Orders<Order>;
  first: Filter<Order>;
  /**
   * Receives the whole draft, so that order and checkbox take effect together in one new query.
   */
  onConfirm: (filter: Filter<Order>) => void;
}

function FilterForm<Order extends string>({ orders, first, onConfirm }: FilterFormProps<Order>) {
  const { t } = useTranslations();
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  // Starts as a copy of the filter in use. useState reads `first` only on mount, and changes stay
  // in the form until it is confirmed, so leaving the dialog alters nothing in the list.
  const [filter, change] = useState(first);
  // Greys the affordable row for guests, in step with its disabled checkbox. The sort orders stay
  // open to them.
  const ink = isLoggedIn ? THEME.COLOR.black : THEME.COLOR.grey;
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <BlockView role="radiogroup">
        {orders.map((order, index) => {
          // The tuple type fixes orders at three entries, as many as OPTIONS has, so the index is
          // in range. The cast tells the type checker this, which it can't conclude from a plain
          // readonly array.
          const { label, icon } = OPTIONS[index] as (typeof OPTIONS)[number];
          const isChosen = order === filter.order;
          return (
            <Touchable
              key={order}
              role="radio"
              aria-checked={isChosen}
              onPress={() => change({ ...filter, order })}
              style={styles.row}
              testID={`order_${order}`}
            >
              <Icon name={icon} size={24} />
              <CText flex size={16} bold={isChosen}>
                {t(label)}
              </CText>
              <FakeRadio checked={isChosen} />
            </Touchable>
          );
        })}
        <Touchable
          role="checkbox"
          aria-checked={filter.isAffordable}
          disabled={!isLoggedIn}
          onPress={() => change({ ...filter, isAffordable: !filter.isAffordable })}
          style={styles.row}
          testID="onlyAffordable"
        >
          <Icon name="parkSolidBundleVoucher" size={24} color={ink} />
          <CText flex size={16} color={ink}>
            {t('ONLY_SHOW_REWARD_CAN_USE')}
          </CText>
          <FakeCheckbox size={24} checked={filter.isAffordable} />
        </Touchable>
      </BlockView>
      <PrimaryButton title={t('REWARDS.SHOW')} onPress={() => onConfirm(filter)} testID="btnConfirmFilter" />
    </BlockView>
  );
}

/**
 * Leaves out onConfirm because the button supplies it itself, from the dialog's answer function.
 */
interface FilterButtonProps<Order extends string> extends Omit<FilterFormProps<Order>, 'onConfirm'> {
  onChange: (filter: Filter<Order>) => void;
}

/** In the header of a list: asks how it should be. */
export function FilterButton<Order extends string>({ orders, first, onChange }: FilterButtonProps<Order>) {
  const { t } = useTranslations();
  const choose = async () => {
    // The form's onConfirm is the dialog's own answer function, so the filter confirmed there is
    // what this await yields.
    const filter = await ask<Filter<Order>>('TITLE_FILTER_REWARD', (answer) => (
      <FilterForm orders={orders} first={first} onConfirm={answer} />
    ));
    // Without a filter in the answer, onChange isn't called and the list keeps its present query.
    if (filter) onChange(filter);
  };
  return (
    <Touchable onPress={choose} style={styles.button} testID={TEST_ID.CATEGORIES_REWARD.BTN_FILTER}>
      <Icon bold name="sliders-horizontal" size={18} color={THEME.SECONDARY_COLOR} />
      <CText bold color={THEME.SECONDARY_COLOR}>
        {t('BUTTON_FILTER_REWARD')}
      </CText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  button: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
});
