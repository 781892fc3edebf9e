import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import { getIsoCodeGlobal } from '@/lib/globals';

export const { getNumberOfGift } = countryFamily(PATHS.apiAsker, {
  getNumberOfGift: operation<[], { totalNewGifts?: number }>('count-new-gift-v2', {
    body: () => ({ isoCode: getIsoCodeGlobal() }),
  }),
});
