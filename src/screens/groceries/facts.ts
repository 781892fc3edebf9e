/*
 * Turns the grocery detail of a booking into labelled facts and card lines. A draft takes its
 * detail and price from the state, a booked task from its own record. Both share the facts about
 * the place, but only the draft's facts add the fee and the goods. A task without grocery detail
 * gives an empty array throughout.
 */
import { fact } from '@/components/booking/confirm/facts';
import type { GoMarketDetail } from '@/lib/records/details.ts';
import type { Task } from '@/lib/records/task.ts';
import { currencyOf } from '@/lib/taskCountry';
import { getCurrency, getFinalCost, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, translate } from '@/lib/translations';
import { currentPrice } from '@/state/booking/price';
import type { CardLine, Fact, Facts } from '@/state/booking/services';
import type { RootState } from '@/state/slice';
import { areGoodsPaid } from '@/state/tasks/task';
import { detailOf, goodsIn } from './slice';

/**
 * Name on the first line, address on the second. `storeName` steps in when the translated name is
 * empty, and a missing part leaves no blank line.
 */
const storeOf = ({ placeSuperMarket: store }: GoMarketDetail): string =>
  [getTextWithLocale(store?.text) || store?.storeName, store?.address].filter(Boolean).join('\n');

const placeFacts = (detail: GoMarketDetail) => [
  fact('LABEL_PLACE_SUPERMARKET', storeOf(detail)),
  fact('DISTANCE_ONLY', detail.distance ? translate('DISTANCE', { t: detail.distance }) : null),
];

/** What is paid for the way and what for the goods. The goods' own price is known when they are bought. */
const factsOf = (detail: GoMarketDetail | null | undefined, fee: number | undefined, currency: string) => {
  if (!detail) return [];
  const write = (cost: number) => writeMoney(cost, currency);
  return [
    ...placeFacts(detail),
    fact('PRICE.SERVICE_FEE', fee === undefined ? null : write(fee), 'step4FeeBuy'),
    fact('PRICE.GOODS', write(goodsIn(detail)), 'step4PriceGoMarket'),
  ] satisfies (Fact | null)[];
};

/**
 * Before a price is known, the fee is undefined and its fact gets null, while the goods are still
 * written. The currency then comes from the app's settings.
 */
export const draftFacts: Facts<RootState> = (state) => {
  const price = currentPrice(state);
  return factsOf(detailOf(state), price?.finalCost, getCurrency(price ?? state.app.settings, 2));
};

export const taskFacts: Facts<Task> = ({ goMarketDetail }) => (goMarketDetail ? placeFacts(goMarketDetail) : []);

/**
 * Blank lines do not count: "milk\n\neggs" gives two entries, and a missing list gives none.
 */
export const linesOf = ({ listBuy = '' }: GoMarketDetail): string[] => listBuy.split('\n').filter(Boolean);

/** Where, how many kinds of goods, and what the way costs. */
export const goodsLines: CardLine = (task, { t, locale }) => {
  // The cart's length counts entries, not pieces, and is used even when it is 0; the written list
  // is counted only if there is no cart. A fee of 0 leaves out its line.
  const { goMarketDetail: detail, description = '' } = task;
  if (!detail) return [];
  const store = getTextWithLocale(detail.placeSuperMarket?.text, locale);
  const fee = getFinalCost(task);
  const write = (cost: number) => writeMoney(cost, currencyOf(task).sign);
  const count = detail.shoppingCart?.length ?? linesOf(detail).length;
  return [
    ...(store ? [{ icon: 'iconSupermarket' as const, text: store }] : []),
    { icon: 'iconProductAmount', text: t('GROCERY_ASSISTANT_AMOUNT_PRODUCT_ITEM', { t: count }) },
    ...(fee
      ? [
          {
            icon: 'icDollar' as const,
            text: t('GROCERY_ASSISTANT_BUY_FEE_ITEM', { t: write(fee) }),
            testID: `lbPrice${description}`,
          },
        ]
      : []),
  ];
};

/** What the tasker gets for the goods; the sum, where all was paid with the booking. */
export const goodsCostLine: CardLine = (task, { t }) => {
  // With goods at 300 and a final cost of 50, a paid task shows 350 and an unpaid one 300.
  // `isPaid` is compared with false because another falsy value means the tasker's label does not
  // apply, and the neutral one is used.
  const { goMarketDetail: detail } = task;
  if (!detail) return [];
  const isPaid = areGoodsPaid(task);
  const goods = goodsIn(detail);
  const write = (cost: number) => writeMoney(cost, currencyOf(task).sign);
  const text = isPaid
    ? t('GROCERY_ASSISTANT_ESTIMATED_AMOUNT_ITEM', { t: write(goods + getFinalCost(task)) })
    : `${t(isPaid === false ? 'PRICE.GOODS_TO_TASKER' : 'PRICE.GOODS')}: ${write(goods)}`;
  return [{ icon: 'iconEstimatedAmount', text }];
};
