import { useEffect } from 'react';
import { sendTokenToServer } from '@/api/device';
import { createRetry } from '@/lib/backend/retry';
import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { getVersionAppCode, getVersionAppName } from '@/lib/device/build';
import { getIsoCodeGlobal } from '@/lib/globals';
import { translate } from '@/lib/translations';
import { engagement } from '@/platform/analytics';
import { keyValue } from '@/platform/keyValue';
import { push } from '@/platform/push';
import { useAppSelector } from '@/state/store';

const APP_NAME = 'VindaroAsker';
/** A guest sees the app first, then the question. */
const GUEST_WAITS = 3_000;

// A device that cannot be reached by messages works all the same.
const ignore = () => {};

const retry = createRetry(30_000);

/** Until the backend has heard of it, this customer gets no messages here, and the one before still does. */
async function sendTokens(fcm: string | null, apn: string | null): Promise<void> {
  const token = apn ?? fcm;
  if (!token || token.includes('"') || !getIsoCodeGlobal() || !(await getRemoteConfigSetting()).ACCESS_KEY) return;
  const { isSuccess, error } = await sendTokenToServer({
    token: apn ? { apn } : { gcm: token },
    userId: null,
    appName: APP_NAME,
    metadata: {
      ...(await push.describeDevice()),
      appVersion: getVersionAppName(),
      buildNumber: getVersionAppCode(),
      ...(fcm && { FCMToken: fcm }),
    },
  });
  if (isSuccess || (error && error.kind !== 'passing')) retry.end();
  else retry.later(() => sendTokens(fcm, apn).catch(ignore));
}

/** Asks whether messages may show, and whatever the answer tells the backend where this device is reached. */
async function register(): Promise<void> {
  await push.askPermission({
    title: translate('PERMISSION_POST_NOTIFICATION.TITLE'),
    message: translate('PERMISSION_POST_NOTIFICATION.DESCRIPTION'),
    buttonNeutral: translate('PERMISSION_POST_NOTIFICATION.ASK_ME_LATE'),
    buttonNegative: translate('PERMISSION_POST_NOTIFICATION.REJECT'),
    buttonPositive: translate('PERMISSION_POST_NOTIFICATION.ALLOW'),
  });
  // On iOS this would ask too, and without the words.
  engagement.registerForPush();
  const { fcm, apn } = await push.getTokens();
  if (fcm && !apn) engagement.setPushToken(fcm);
  // The log-out names the device by the first one, so it is there on every platform.
  const known = fcm ?? apn;
  if (known) await keyValue.write('DEVICE_TOKEN', known);
  if (apn) await keyValue.write('DEVICE_TOKEN_APN', apn);
  await sendTokens(fcm, apn);
}

let isRegisteredWithSignIn = false;

async function registerIfConfigured(isSignIn: boolean): Promise<void> {
  const { API_SERVER_URL } = await getRemoteConfigSetting();
  if (!API_SERVER_URL || (!isSignIn && isRegisteredWithSignIn)) return;
  if (isSignIn) isRegisteredWithSignIn = true;
  await register();
}

/** Makes this device known for push messages: at the start, in a new country and after a sign-in. */
export function usePushRegistration(): void {
  const isoCode = useAppSelector((state) => state.app.isoCode);
  const userToken = useAppSelector((state) => state.auth.userToken);

  useEffect(() => void push.createChannels().catch(ignore), []);

  // oxlint-disable-next-line react/exhaustive-deps
  useEffect(() => {
    void push.setBadgeCount(() => 0).catch(ignore);
    engagement.enableDeviceNetworkInfoReporting(true);
    engagement.setDebugLevel(0);
    const timer = setTimeout(() => void registerIfConfigured(false).catch(ignore), GUEST_WAITS);
    return () => clearTimeout(timer);
  }, [isoCode]);

  useEffect(() => {
    if (userToken) void registerIfConfigured(true).catch(ignore);
  }, [userToken]);
}
