/*
 * Shows a banner for the holiday period and opens its full note in a dialog when pressed.
 * Everything to read comes from the note of the service; only the picture is built in, chosen by
 * language. Without a note nothing is drawn.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { RichText } from '@/components/panels/RichText';
import { CText } from '@/components/text/CText';
import { LOCALES } from '@/lib/constants/countries.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { TetBookingDates } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/** How rooms are cleaned around the Lunar New Year, to read. */
export function TetBanner({ note }: Pick<TetBookingDates, 'note'>) {
  const { locale } = useTranslations();
  const { width } = useWindowDimensions();
  // Returning here is allowed only because both hooks have already run.
  if (!note) return null;
  // The detail note is put last, after the paragraphs of the content, and all are turned into the
  // chosen language before the dialog opens.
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
  // The height is three tenths of the window's width, so 390 gives 117. Languages other than
  // Vietnamese get the English picture.
  return (
    <Touchable onPress={open} style={styles.banner}>
      <Picture
        name={locale === LOCALES.vi ? 'tet_banner_vi.png' : 'tet_banner_en.png'}
        width={width}
        height={Math.round(0.3 * width)}
        fit="cover"
      />
      <CText bold size={THEME.FONT_SIZE.large} style={styles.title}>
        {getTextWithLocale(note.title, locale)}
      </CText>
    </Touchable>
  );
}

/**
 * Negative margins pull the banner beyond its container at the top and both sides. The title is
 * set in by the same amount as the sides are pulled out, so it lines up with the content below.
 */
const styles = StyleSheet.create({
  banner: { justifyContent: 'center', marginTop: -THEME.MARGIN.large2, marginHorizontal: -THEME.MARGIN.medium2 },
  // The lantern and the blossom hang at the right.
  title: { position: 'absolute', left: THEME.MARGIN.medium2, width: '42%' },
});
