import { buildKey } from '@/platform/keys';
import { network } from '@/platform/network';

const TIMEOUT = 20_000;

async function askEcho(): Promise<string | null> {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), TIMEOUT);
  try {
    const response = await fetch(buildKey('IP_ECHO_URL'), { signal: aborter.signal });
    const { ip } = (await response.json()) as { ip?: unknown };
    return typeof ip === 'string' && ip ? ip : null;
  } catch {
    return null;
  } finally {
    clearTimeout(timer);
  }
}

/** The device's address in its Wi-Fi; null on any other connection. */
export const getIPAddressLocal = (): Promise<string | null> => network.wifiAddress().catch(() => null);

/** The address under which payment providers see the device; null where it can't be found. */
export const getIPAddress = async (): Promise<string | null> => (await askEcho()) ?? getIPAddressLocal();
