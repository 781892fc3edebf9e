import { PATHS } from '@/lib/backend/countryFamily';
import { fetchAPI, isOutcomeUnknown } from '@/lib/backend/http';
import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { getIsoCodeGlobal } from '@/lib/globals';
import type { SignOutRequest } from '@/lib/records/account.ts';
import { keyValue } from '@/platform/keyValue';
import { deleteSecret, readSecret, writeSecret } from '@/platform/secureStore';

// Whoever logs out is out at once, whatever the line does. The backend hears of it as soon as it can: until then the
// session would live on there.

const NAME = 'leftSession';

interface Left {
  path: string;
  request: SignOutRequest;
}

async function tell({ path, request }: Left): Promise<void> {
  const result = await fetchAPI(path, request, 'post', { Authorization: `Bearer ${request.token}` });
  if (result.isSuccess || !isOutcomeUnknown(result.error)) await deleteSecret(NAME);
}

export async function leaveSession(): Promise<void> {
  const { token } = await getRemoteConfigSetting();
  const isoCode = getIsoCodeGlobal();
  if (!token || !isoCode) return;
  const raixPushToken = await keyValue.read('DEVICE_TOKEN').catch(() => null);
  const left: Left = { path: `${PATHS.userAsker[isoCode]}/logout`, request: { token, raixPushToken } };
  await writeSecret(NAME, JSON.stringify(left)).catch(() => {});
  void tell(left).catch(() => {});
}

/** At the start, and whenever the line returns. */
export async function endLeftSession(): Promise<void> {
  const left = await readSecret(NAME).catch(() => null);
  if (left) await tell(JSON.parse(left) as Left);
}
