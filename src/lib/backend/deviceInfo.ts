import { Platform } from 'react-native';
import { deviceZone } from '@/lib/dates/zonedDate';
import { getVersionAppCode, getVersionAppName } from '@/lib/device/build';
import { isTablet } from '@/lib/device/device';
import { device } from '@/platform/device';
import type { DeviceInfo } from '../records/common.ts';

/** The device as a booking names it. */
export const getDeviceInfo = (): DeviceInfo => ({
  ...device,
  appVersion: getVersionAppName(),
  buildNumber: getVersionAppCode(),
  timezone: deviceZone(),
  isTablet: isTablet(),
  baseOs: Platform.OS,
});
