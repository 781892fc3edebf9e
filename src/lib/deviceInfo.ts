import { Platform } from 'react-native';
import { device } from '@/platform/device';
import { getVersionAppCode, getVersionAppName } from './build';
import { isTablet } from './device';
import type { DeviceInfo } from './records/common.ts';
import { deviceZone } from './zonedDate';

/** The device as a booking names it. */
export const getDeviceInfo = (): DeviceInfo => ({
  ...device,
  appVersion: getVersionAppName(),
  buildNumber: getVersionAppCode(),
  timezone: deviceZone(),
  isTablet: isTablet(),
  baseOs: Platform.OS,
});
