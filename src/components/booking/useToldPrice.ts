import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { useTranslations } from '@/lib/translations';
import { say } from '@/platform/focus';

/** Tells who doesn't see it that the price of the page in sight has changed. Undefined while it is asked for. */
export function useToldPrice(price: string | null | undefined): void {
  const { t } = useTranslations();
  const navigation = use(NavigationContext);
  const known = useRef(price);
  useEffect(() => {
    if (!price || price === known.current) return;
    if (known.current && navigation?.isFocused() !== false) say(t('PRICE.IS_NOW', { t: price }));
    known.current = price;
  }, [price, t, navigation]);
}
