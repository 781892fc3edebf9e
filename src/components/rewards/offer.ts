import type { LocalizedText } from '@/lib/records/common.ts';
import type { BundleVoucher, Incentive } from '@/lib/records/rewards.ts';

/** What cards and rows tell of something that points buy. */
export interface Offer {
  _id: string;
  image: string;
  title: LocalizedText;
  /** Who gives it. */
  brand?: LocalizedText | string;
  point: number;
  originalPoint?: number;
  discountPercent?: number;
}

export const offerOf = ({ brandInfo, brandText, ...reward }: Incentive): Offer => ({
  ...reward,
  brand: brandInfo?.text ?? brandText,
});

/** Its title and picture already say that it is a box. */
export const offerOfBox = ({ _id, image, title, exchange }: BundleVoucher): Offer => ({
  _id,
  image,
  title,
  point: exchange?.requiredPoint ?? 0,
});
