import { buildKey } from '@/platform/keys';
import { network } from '@/platform/network';

const TIMEOUT = 20_000;

export async function getIPAddressLocal(): Promise<string> {
  const address = await network.wifiAddress();
  if (!address) throw null;
  return address;
}

/** Under which the internet sees this device; else its address in the Wi-Fi. Rejects when there is neither. */
export async function getIPAddress(): Promise<string> {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), TIMEOUT);
  try {
    const response = await fetch(buildKey('IP_ECHO_URL'), { signal: aborter.signal });
    const { ip } = (await response.json()) as { ip?: unknown };
    return typeof ip === 'string' && ip ? ip : await getIPAddressLocal();
  } catch {
    return getIPAddressLocal();
  } finally {
    clearTimeout(timer);
  }
}
