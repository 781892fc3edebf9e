import { CARD_TYPE } from '@/lib/constants/payments.ts';
import { THEME } from '@/lib/theme';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';

const PICTURES: Readonly<Record<string, 'cardVisa' | 'cardMaster' | undefined>> = {
  [CARD_TYPE.CARD_VISA]: 'cardVisa',
  [CARD_TYPE.CARD_VISA_DANKORK]: 'cardVisa',
  [CARD_TYPE.CARD_MASTER]: 'cardMaster',
};

const LABELS = { cardVisa: 'Visa', cardMaster: 'Mastercard' };

/** The sign of a card's brand; any card's where we don't know it. */
export function CardBrand({ type = '', width = 32 }: { type?: string; width?: number }) {
  const picture = PICTURES[type];
  return picture ? (
    <Picture name={picture} width={width} label={LABELS[picture]} />
  ) : (
    <Icon name="cardDefault" size={width} color={THEME.PRIMARY_COLOR} />
  );
}
