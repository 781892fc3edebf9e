/*
 * Sells and lists voucher packages per country, as two families: one under api-asker for browsing,
 * free packages, held packages and cancelling, the other under payment for paid purchases. The
 * handlers are thin: each takes the checked body and the signed-in customer and passes them to the
 * package sales functions, which hold the rules. The configurations take and buy are each spread
 * into two operations, so that the spellings of one request cannot drift apart.
 */
import { z } from 'zod';
import { cancelPackageRequestSchema, payComboVoucherRequestSchema } from '../../src/lib/records/rewards.ts';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';
import {
  buyPackage,
  cancelPackage,
  findPackage,
  heldPackageDetail,
  listHeldPackages,
  listPackagePayments,
  takeFreePackage,
} from '../rewards/packageSales.ts';

const notInMalaysia = ['VN', 'TH', 'ID'] as const;
const onePackage = z.object({ comboVoucherId: z.string() });

/**
 * The satisfies check types the answer against an operation that is not for guests, which is why
 * customer can be used here without a test for its absence.
 */
const take = {
  body: onePackage,
  answer: ({ world, country, customer, body }) => takeFreePackage(world, country, customer, body.comboVoucherId),
} satisfies Parameters<typeof operation<false, z.infer<typeof onePackage>>>[0];

export const comboVouchers = family('api-asker', {
  /** Those that are bought once. */
  'get-list-combo-voucher': operation({
    guest: true,
    path: { TH: 'get-list-combo-voucher-th' },
    // Other types of package are left out here, while get-list-combo-voucher-v2 returns the whole
    // list of the country.
    answer: ({ world, country }) =>
      world.packages[country].map(({ combo }) => combo).filter(({ type }) => type === 'COMBO_VOUCHER'),
  }),
  'get-combo-voucher-detail': operation({
    guest: true,
    path: { TH: 'get-combo-voucher-detail-th' },
    body: onePackage,
    answer: ({ world, country, body }) => findPackage(world, country, body.comboVoucherId).combo,
  }),
  'get-free-combo-voucher': operation(take),
  // Thailand has a second spelling.
  'get-free-combo-voucher-th': operation({ ...take, only: ['TH'] }),

  'get-list-combo-voucher-v2': operation({
    guest: true,
    only: notInMalaysia,
    answer: ({ world, country }) => world.packages[country].map(({ combo }) => combo),
  }),
  'get-list-user-combo-voucher': operation({
    only: notInMalaysia,
    body: z.object({ isExpired: z.boolean().optional() }),
    // A body without isExpired asks for the packages that have not expired.
    answer: ({ world, country, customer, body }) => listHeldPackages(world, country, customer, body.isExpired ?? false),
  }),
  'get-list-combo-voucher-transaction-histories': operation({
    only: notInMalaysia,
    answer: ({ world, country, customer }) => listPackagePayments(world, country, customer),
  }),
  'get-user-combo-voucher-detail': operation({
    only: notInMalaysia,
    body: z.object({ userComboVoucherId: z.string() }),
    answer: ({ world, country, customer, body }) =>
      heldPackageDetail(world, country, customer, body.userComboVoucherId),
  }),
  'cancel-combo-voucher-subscription': operation({
    only: notInMalaysia,
    body: cancelPackageRequestSchema,
    answer: ({ world, country, customer, body }) => cancelPackage(world, country, customer, body.userComboVoucherId),
  }),
});

const buy = {
  body: payComboVoucherRequestSchema,
  // The address is checked before buyPackage runs, so a request without one, or with an empty one,
  // is refused before a purchase begins.
  answer({ world, country, customer, body: { comboVoucherId, payment, shopperIP } }) {
    if (!shopperIP) refuse('BAD_REQUEST', { message: 'shopperIP is missing' });
    return buyPackage(world, country, customer, comboVoucherId, payment);
  },
} satisfies Parameters<typeof operation<false, z.infer<typeof payComboVoucherRequestSchema>>>[0];

export const comboVoucherPayments = family('payment', {
  'pay-combo-voucher': operation({
    ...buy,
    path: { VN: '/v5/payment-vn/pay-combo-voucher-vn' },
  }),
  'pay-combo-voucher-indo': operation({ ...buy, only: ['ID'] }),
});
