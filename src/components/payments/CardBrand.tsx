import { brandOfCard } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';

const PICTURES = { Visa: 'cardVisa', Mastercard: 'cardMaster' } as const;

/** The sign of a card's brand; any card's where we don't know it. */
export function CardBrand({ type, width = 32 }: { type?: string; width?: number }) {
  const brand = brandOfCard(type);
  return brand ? (
    <Picture name={PICTURES[brand]} width={width} label={brand} />
  ) : (
    <Icon name="cardDefault" size={width} color={THEME.PRIMARY_COLOR} />
  );
}
