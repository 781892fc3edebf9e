/*
 * Lists, adds and removes the payment cards of a customer. Adding starts with beginCardCheck,
 * whose id then stands for the check: in Thailand, Malaysia and Indonesia it goes into the address
 * of a page, in Vietnam it leads through a first and a second step.
 */
import { z } from 'zod';
import { addCardRequestSchema } from '../../src/lib/records/money.ts';
import { beginCardCheck, cardPage, checkUnused, firstStep, secondStep } from '../cards.ts';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';

export const cards = family('api-asker', {
  'get-list-payment': operation({
    answer: ({ customer: { cards: own, trueMoneyWallet, wallet } }) => ({
      cards: own,
      trueMoneyWallet,
      zuPayBalance: wallet.FMainAccount,
    }),
  }),
  'set-payment-card-default': operation({
    body: z.object({ cardId: z.string(), isDefault: z.boolean() }),
    answer({ customer, body: { cardId, isDefault } }) {
      if (!customer.cards.some(({ _id }) => _id === cardId)) refuse('CARD_NOT_FOUND');
      // With A as the default, choosing B gives A false and B true, so one default remains.
      // Switching B off touches B alone and A keeps its flag.
      customer.cards = customer.cards.map((card) => ({
        ...card,
        isDefault: card._id === cardId ? isDefault : !isDefault && card.isDefault,
      }));
    },
  }),
});

/** In these countries the card provider asks on a page of its own. */
const providersPage = operation({
  only: ['TH', 'MY', 'ID'],
  path: { TH: 'integrate-card-2c2p', MY: 'integrate-card-2c2p' },
  body: addCardRequestSchema,
  answer({ world, customer, body, address }) {
    const id = beginCardCheck(world, customer.user._id, body);
    // The app gets an address to open and no card; the id in it ties the page to the check begun
    // above.
    return { redirectUrl: cardPage(address, 'page', id) };
  },
});

export const cardChanges = family('payment', {
  'disable-card': operation({
    body: z.object({ cardId: z.string() }),
    answer({ world, customer, body: { cardId } }) {
      // Must come before the removal: a card that is still in use is refused here and stays in the
      // list.
      checkUnused(world, cardId);
      customer.cards = customer.cards.filter(({ _id }) => _id !== cardId);
    },
  }),
  'integrate-card': providersPage,
});

/**
 * This family has an integrate-card of its own next to the one in cardChanges. Their `only` lists
 * do not overlap, so each country has one of them.
 */
export const vietnameseCards = family('payment', {
  'integrate-card': operation({
    only: ['VN'],
    body: addCardRequestSchema,
    // The check is begun first, as the argument, and firstStep carries on with what it returns.
    answer: ({ world, customer, body, address }) =>
      firstStep(world, beginCardCheck(world, customer.user._id, body), address),
  }),
  'adyen-get-challenge-shopper': operation({
    only: ['VN'],
    body: z.object({ transactionId: z.string(), browserInfo: z.looseObject({ userAgent: z.string() }) }),
    answer: ({ world, body, address }) => secondStep(world, body.transactionId, address),
  }),
});
