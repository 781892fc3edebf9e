import { DeviceHelper } from './device/device';

// From ratio1x0_1 to ratio1x2.
const RATIO = /^ratio1x(0_[1-9]|1(?:_[1-9])?|2)$/;

/** The size of a banner as wide as the window. Its setting names the height for one of width; without one it has no room. */
export function getDimensionsForGame(setting?: object | null): { width: number; height: number } {
  const ratio = RATIO.exec(Object.keys(setting ?? {})[0] ?? '')?.[1];
  const width = ratio ? DeviceHelper.WINDOW.WIDTH : 0;
  return { width, height: Math.round(width * Number(ratio?.replace('_', '.') ?? 0)) };
}
