import { StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { RichText } from '@/components/panels/RichText';
import { LOCALES } from '@/lib/constants/countries.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { TetBookingDates } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/** How rooms are cleaned around the Lunar New Year, to read. */
export function TetBanner({ note }: Pick<TetBookingDates, 'note'>) {
  const { locale } = useTranslations();
  const { width } = useWindowDimensions();
  if (!note) return null;
  const texts = [...note.content, note.detailNote].map((text) => getTextWithLocale(text, locale));
  const open = () =>
    tell(note.title, {
      content: (
        <BlockView gap={THEME.MARGIN.small3}>
          {texts.map((text) => (
            <RichText key={text} text={text} />
          ))}
        </BlockView>
      ),
    });
  return (
    <Touchable aria-label={getTextWithLocale(note.title, locale)} onPress={open} style={styles.banner}>
      <Picture
        name={locale === LOCALES.vi ? 'tet_banner_vi.png' : 'tet_banner_en.png'}
        width={width}
        height={Math.round(0.3 * width)}
        fit="cover"
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  banner: { marginTop: -THEME.MARGIN.large2, marginHorizontal: -THEME.MARGIN.medium2 },
});
