import { PATHS } from '@/lib/backend/countryFamily';
import { type ApiResult, failed, fetchAPI } from '@/lib/backend/http';
import { ISO_CODE, type IsoCode } from '@/lib/constants/countries.ts';
import { getIsoCodeGlobal } from '@/lib/globals';

/** The enciphered keys and addresses of a country, which need not be the one that the app works in. */
export async function getKeyConfigSetting(
  baseUrl: string,
  accessKey: string | undefined,
  isoCode: IsoCode | '' = getIsoCodeGlobal(),
): Promise<ApiResult<{ data?: string }>> {
  if (!isoCode || !(isoCode in ISO_CODE)) return failed({ code: 'NOT_OFFERED_IN_COUNTRY', message: 'No country' });
  return fetchAPI(`${PATHS.env[isoCode]}/get-asker-env`, { baseUrl, ...(accessKey && { accessKey }) });
}
