import { buildKey } from '@/platform/keys';
import { network } from '@/platform/network';
import { within } from '@/platform/network/within';

const TIMEOUT = 20_000;

async function askEcho(): Promise<string | null> {
  const answer = await within(TIMEOUT, async (signal) => {
    return (await (await fetch(buildKey('IP_ECHO_URL'), { signal })).json()) as { ip?: unknown } | null;
  }).catch(() => null);
  return typeof answer?.ip === 'string' && answer.ip ? answer.ip : null;
}

/** The device's address in its Wi-Fi; null on any other connection. */
export const getIPAddressLocal = (): Promise<string | null> => network.wifiAddress().catch(() => null);

/** The address under which payment providers see the device; null where it can't be found. */
export const getIPAddress = async (): Promise<string | null> => (await askEcho()) ?? getIPAddressLocal();
