/*
 * Sets a square picture beside the title of a ticket. A logo address is loaded as a uri; where it
 * is undefined or empty, FastImage gets the name of a default picture instead. The title is picked
 * for the current locale and is a heading of level 1.
 */
import type { LocalizedText } from '@/lib/records/common.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { FastImage } from '../images/FastImage';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface TicketHeadProps {
  /** Our own mark without one. */
  logo: string | undefined;
  title: LocalizedText | undefined;
  testID: string;
}

/** Whose ticket it is, and for what. */
export function TicketHead({ logo, title, testID }: TicketHeadProps) {
  const { locale } = useTranslations();
  return (
    <BlockView row horizontal gap={12}>
      <FastImage
        source={logo ? { uri: logo } : 'logoVindaroDefault'}
        resizeMode="cover"
        style={{ width: 56, height: 56, borderRadius: 8 }}
      />
      <CText bold flex size={18} role="heading" aria-level={1} testID={testID}>
        {getTextWithLocale(title, locale)}
      </CText>
    </BlockView>
  );
}
