import { brandOfCard } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';

const PICTURES = { Visa: 'cardVisa', Mastercard: 'cardMaster' } as const;

const WIDTH = 32;

/** The sign of a card's brand; any card's where we don't know it. */
export function CardBrand({ type }: { type?: string }) {
  const brand = brandOfCard(type);
  return brand ? (
    <Picture name={PICTURES[brand]} width={WIDTH} label={brand} />
  ) : (
    <Icon name="cardDefault" size={WIDTH} color={THEME.PRIMARY_COLOR} />
  );
}
