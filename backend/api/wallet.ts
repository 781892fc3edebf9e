import { family, operation } from '../operations.ts';

export const wallet = family('api-asker', {
  'get-financial-account': operation({ answer: ({ customer }) => customer.wallet }),
  'get-outstanding-payment': operation({ answer: ({ customer }) => customer.debts }),
});
