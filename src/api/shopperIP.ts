import { getIPAddress } from '@/lib/publicAddress';
import { type ApiResult, failed } from '@/lib/http';

const UNREACHABLE = { code: 'NO_SHOPPER_IP', message: 'The public address of this device is not known' };

/** Providers of cards and e-wallets ask where a payment comes from. Where nobody can tell, nothing is sent. */
export async function withShopperIP<Answer>(
  send: (shopperIP: string) => Promise<ApiResult<Answer>>,
): Promise<ApiResult<Answer>> {
  const shopperIP = await getIPAddress().catch(() => null);
  return shopperIP ? send(shopperIP) : failed(UNREACHABLE);
}
