/*
 * Tells the booking flow and the task screens how groceries are described, priced, booked and
 * shown, for both ways of buying. A draft is read through detailOf, which yields a cart or a
 * written list with a limit, and a booked task through its own goMarketDetail, so both end in the
 * same helpers. Importing the texts registers the words for the keys used here.
 */
import './texts';
import { HOUSEHOLD_COMPLAINT } from '@/components/tasks/complaints';
import { addressLine, dateLine, durationLine, paymentLine, weekdaysLine } from '@/components/tasks/lines';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import type { ServiceRow } from '@/state/booking/services';
import { draftFacts, goodsCostLine, goodsLines, taskFacts } from './facts';
import { describeGroceries, detailOf, emptyBookedCart, goodsIn, isByList, startDuration, withoutWords } from './slice';

const row: ServiceRow = {
  noteExample: 'SV_GA_SCR3_DATE_TIME_POPUP_NOTE_HOLDER',
  order: {
    describeJob: describeGroceries,
    record: ['goMarketDetail'],
    pricedBy: withoutWords,
    price: 'grocery-assistant',
    booking: {
      // Only a cart fills shoppingCart; a list takes the path without a version.
      path: ({ goMarketDetail }) => (goMarketDetail?.shoppingCart ? 'grocery-assistant-v3' : 'grocery-assistant'),
      date: 'utc',
    },
    startDuration,
    // As the goods are.
    methods: { first: PAYMENT_METHOD.cash },
    // Two products at 20 make 40; a list counts with its estimated amount, and an incomplete draft
    // with 0.
    goods: (state) => goodsIn(detailOf(state)),
    onBooked: emptyBookedCart,
  },
  address: { title: 'GROCERY_ASSISTANT_DELIVERY_TO' },
  // A list is written without a store or its catalogue, so both of their steps drop out.
  skips: (state) => (isByList(state) ? ['ChooseStoreMarket', 'GroceryProductCartList'] : []),
  step2: () => import('./Step2'),
  step3: { question: 'GROCERY.WHEN', time: 'GROCERY_TIME_DELIVERY_TITLE', counts: 'nothing' },
  step4: {
    reportLabel: 'grocery assistant',
    facts: draftFacts,
    isNotAskedAgain: true,
    extra: () => import('./DraftGoods'),
  },
  complaint: { ...HOUSEHOLD_COMPLAINT, kinds: ['Skill', 'Attitude'] },
  change: { path: 'update-grocery-assistant' },
  card: { lines: [dateLine, durationLine, addressLine, goodsLines, paymentLine, goodsCostLine, weekdaysLine] },
  detail: {
    lines: ['time', 'duration', taskFacts],
    goods: ({ goMarketDetail }) => goodsIn(goMarketDetail),
    block: () => import('./TaskGoods'),
  },
};

export default row;
