import * as Device from 'expo-device';

/** What the system says of the device; the browser knows only some of it. */
export const device = {
  systemVersion: Device.osVersion ?? '',
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
};
