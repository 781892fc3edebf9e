import { PRICE_STEP, roundMoney } from '../../src/lib/constants/prices.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';

/** What an amount in ₫ is multiplied by. */
const rates: Record<IsoCode, number> = { VN: 1, TH: 1 / 300, ID: 0.8, MY: 1 / 2500 };

/** In the country's money, from an amount in ₫: all prices are thought of in that one currency. */
export const money = (isoCode: IsoCode, dong: number): number =>
  dong === 0 ? 0 : Math.max(PRICE_STEP[isoCode], roundMoney(isoCode, dong * rates[isoCode]));

/** An hour of one tasker, in ₫. */
export const hourlyPrices = {
  CLEANING: 80_000,
  CLEANING_SUBSCRIPTION: 80_000,
  IRONING: 80_000,
  DEEP_CLEANING: 110_000,
  OFFICE_CLEANING: 90_000,
  OFFICE_CLEANING_SUBSCRIPTION: 90_000,
  HOME_COOKING: 90_000,
  ELDERLY_CARE: 90_000,
  ELDERLY_CARE_SUBSCRIPTION: 90_000,
  PATIENT_CARE: 100_000,
  PATIENT_CARE_SUBSCRIPTION: 100_000,
} as const;

/** Prices in ₫ that no catalogue names, by what is done. */
export const unitPrices = {
  carpetSquareMetre: 9_000,
  disinfectionSquareMetre: 6_000,
  industrialSquareMetre: 22_000,
  housekeepingLobby: 100_000,
  housekeepingSetUpRoom: 20_000,
  washingMachine: { TOP_LOADING: 350_000, FRONT_LOADING: 450_000, from9Kilos: 50_000, REMOVE_TUB: 100_000 },
  waterHeater: { WITH_TANK: 250_000, TANKLESS: 200_000 },
  groceryFee: 60_000,
  groceryKilometre: 5_000,
  moving: { small: 1_500_000, medium: 2_500_000, large: 4_000_000 },
  movingKilometre: 10_000,
  movingStairs: 200_000,
  movingFurniture: 30_000,
  movingAppliance: 150_000,
  apartment: 30_000,
  /** Detergents that the tasker brings to guest rooms, an hour. */
  detergents: 10_000,
} as const;

/** Rooms of housekeeping, in ₫. */
export const roomPrices: Record<string, number> = {
  singleRoom: 90_000,
  doubleRoom: 120_000,
  familyRoom: 180_000,
  suite: 250_000,
  studio: 110_000,
  oneBedroom: 140_000,
  twoBedrooms: 200_000,
  smallOffice: 120_000,
  largeOffice: 220_000,
};

/** Pieces of upholstery, in ₫, by the key of the catalogue. */
export const upholsteryPrices: Record<string, number> = {
  oneSeat: 150_000,
  twoSeats: 250_000,
  threeSeats: 320_000,
  cornerSofa: 450_000,
  normal: 80_000,
  cushions: 80_000,
  singleMattress: 250_000,
  doubleMattress: 350_000,
  smallCarpet: 150_000,
  largeCarpet: 300_000,
  smallCurtain: 120_000,
  largeCurtain: 220_000,
  // Washed in the machine: up to 5 kg, up to 8 kg, by the piece.
  washing1: 150_000,
  washing2: 220_000,
  washing3: 20_000,
};

/** Thailand's upholstery, in ฿. */
export const upholsteryPricesTH: Record<string, number> = {
  '12seats': 800,
  '34seats': 1_200,
  '56seats': 1_600,
  additionalSeat: 300,
  mattress: 1_000,
  smallCarpet: 500,
  mediumCarpet: 800,
  largeCarpet: 1_200,
  carpetSquareMetre: 60,
};

/** Each one's part of an amount; nothing gets lost in rounding. */
export function splitMoney(isoCode: IsoCode, amount: number, weights: readonly number[]): number[] {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  let left = amount;
  return weights.map((weight, index) => {
    const part = index === weights.length - 1 ? left : roundMoney(isoCode, (amount * weight) / total);
    left -= part;
    return part;
  });
}
