/*
 * Registers the device's push token with the backend through one call without a result.
 */
import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import type { RegisterPushTokenRequest } from '@/lib/records/shell.ts';

export const { sendTokenToServer } = countryFamily(PATHS.apiAsker, {
  sendTokenToServer: operation<[RegisterPushTokenRequest], void>('init-raix-push-token'),
});
