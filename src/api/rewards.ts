import { countryFamily, operation, PATHS } from '@/lib/countryFamily';
import { getIsoCodeGlobal } from '@/lib/globals';

export const { getNumberOfGift } = countryFamily(PATHS.apiAsker, {
  getNumberOfGift: operation<[], { totalNewGifts?: number }>('count-new-gift-v2', {
    body: () => ({ isoCode: getIsoCodeGlobal() }),
  }),
});
