import { Platform } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { CText, type CTextProps } from './CText';

/** A price with a line through it; who doesn't see the line is told what it means. */
export function PriceBefore({ price, ...props }: CTextProps & { price: string }) {
  const { t } = useTranslations();
  return (
    <CText
      size={THEME.FONT_SIZE.small}
      color={THEME.COLOR.black3}
      numberOfLines={1}
      aria-label={t('PRICE.INSTEAD_OF', { t: price })}
      // Browsers take a label only from what has a role.
      role={Platform.OS === 'web' ? 'img' : undefined}
      {...props}
      style={{ textDecorationLine: 'line-through' }}
    >
      {price}
    </CText>
  );
}
