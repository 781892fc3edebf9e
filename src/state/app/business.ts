import type { BusinessService } from '@/lib/records/business.ts';
import { slice } from '../slice';

interface BusinessState {
  /** The product that was opened last: every call to a company's account is about one of them. */
  businessService: BusinessService | '';
}

declare module '../slice' {
  interface RootState {
    business?: BusinessState;
  }
}

export const business = slice(
  'business',
  { of: 'customer', saved: false },
  { businessService: '' },
  { setBusinessService: 'businessService' },
);
