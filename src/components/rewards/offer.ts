import type { PictureName } from '@/lib/built/pictures';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { BundleVoucher, Incentive } from '@/lib/records/rewards.ts';
import { getDataByType } from '@/lib/rules/paymentDisplay';

/** What cards and rows tell of something that points buy. */
export interface Offer {
  _id: string;
  image: string;
  title: LocalizedText;
  /** Who gives it, or what kind it is. */
  brand?: LocalizedText | string;
  /** In the picture's corner. */
  icon?: PictureName | '';
  point: number;
  originalPoint?: number;
  discountPercent?: number;
}

export const offerOf = ({ brandInfo, brandText, ...reward }: Incentive): Offer => ({
  ...reward,
  brand: brandInfo?.text ?? brandText,
});

export function offerOfBox({ _id, image, title, type, exchange }: BundleVoucher): Offer {
  const { title: brand, iconNotRadius: icon } = getDataByType(type);
  return { _id, image, title, brand, icon, point: exchange?.requiredPoint ?? 0 };
}
