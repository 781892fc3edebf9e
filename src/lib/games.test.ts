/*
 * Checks that the name of a setting gives the banner's size, for ratios within the accepted range
 * and for names just outside it.
 */
import { DeviceHelper } from './device/device';
import { getDimensionsForGame } from './games';

it.each([
  ['ratio1x0_3', 0.3],
  ['ratio1x1', 1],
  ['ratio1x1_9', 1.9],
  ['ratio1x2', 2],
  ['ratio1x2_1', 0],
  ['ratio1x0', 0],
])('a banner of %s is %d as high as it is wide', (name, ratio) => {
  // A refused name has ratio 0, which makes the width 0 too.
  const width = ratio && DeviceHelper.WINDOW.WIDTH;
  expect(getDimensionsForGame({ [name]: {} })).toEqual({ width, height: Math.round(width * ratio) });
});
