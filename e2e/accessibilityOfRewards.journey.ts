/*
 * Runs the accessibility check over the rewards tour and the vouchers tour.
 */
import { checkTour } from './accessibility.ts';
import { tourRewards } from './tourRewards.ts';
import { tourVouchers } from './tourVouchers.ts';

checkTour('rewards', tourRewards);
checkTour('vouchers', tourVouchers);
