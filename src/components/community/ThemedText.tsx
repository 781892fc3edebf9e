/*
 * Lays text over a theme's picture, and builds an editor from that with an input on the picture
 * and a strip of thumbnails below. The editor holds no choice of its own: a pressed thumbnail goes
 * out through `onTheme`, and the `theme` that comes back changes both the large picture and the
 * marked thumbnail.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { PostTheme } from '@/lib/records/community.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { CachedImage } from '../images/CachedImage';
import { GrowingInput, type GrowingInputProps } from '../inputs/GrowingInput';
import { BlockView } from '../layout/BlockView';
import { fontFamilySetup } from '../text/CText';

/** A themed text on its picture, as high as this part of its width. */
const RATIO = 0.8;

/**
 * A width of 300 gives a height of at least 240. Being a minimum, it lets long text stretch the
 * box, and the picture, which fills it absolutely, grows along.
 */
export const ThemedText = ({ theme, width, children }: { theme?: PostTheme; width: number; children: ReactNode }) => (
  <BlockView center width={width} style={[styles.theme, { minHeight: width * RATIO }]}>
    <CachedImage source={{ uri: theme?.themeImageUrl }} resizeMode="cover" style={StyleSheet.absoluteFill} />
    <BlockView center style={styles.wide}>
      {children}
    </BlockView>
  </BlockView>
);

interface ThemedEditorProps extends GrowingInputProps {
  themes: readonly PostTheme[];
  theme?: PostTheme;
  onTheme: (theme: PostTheme) => void;
  width: number;
}

/** Words on a picture, and the pictures to choose from. */
export function ThemedEditor({ themes, theme, onTheme, width, ...input }: ThemedEditorProps) {
  const { t } = useTranslations();
  // With "handled" a thumbnail takes the first tap while the keyboard is open; by default that tap
  // would only close the keyboard.
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <ThemedText theme={theme} width={width}>
        <GrowingInput scrollEnabled={false} testID="inputPost" {...input} style={styles.words} />
      </ThemedText>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {themes.map((one, index) => {
          // Compared by id, so an equal copy of the theme is marked as well.
          const isChosen = one._id === theme?._id;
          return (
            <Touchable
              key={one._id}
              role="radio"
              aria-checked={isChosen}
              aria-label={t('CREATE_NEW_POST.THEME_NUMBER', { t: index + 1 })}
              onPress={() => onTheme(one)}
              style={[styles.thumbnail, isChosen && styles.chosen]}
              testID={one._id}
            >
              <CachedImage source={{ uri: one.themeImageUrl }} resizeMode="cover" style={styles.fill} />
            </Touchable>
          );
        })}
      </ScrollView>
    </BlockView>
  );
}

/**
 * The border of a chosen thumbnail lies inside its 50 by 50: the picture shrinks to 42 and the
 * strip doesn't shift. The words' smallest height is one line, 28, so an empty input keeps its
 * place.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  theme: { overflow: 'hidden', backgroundColor: THEME.COLOR.lightOrange4 },
  wide: { alignSelf: 'stretch' },
  words: {
    alignSelf: 'stretch',
    minHeight: 28,
    margin: 40,
    textAlign: 'center',
    fontFamily: fontFamilySetup.montserratBold,
    fontWeight: '600',
    fontSize: 20,
    lineHeight: 28,
  },
  strip: { gap: THEME.MARGIN.medium2, paddingHorizontal: THEME.MARGIN.medium2 },
  thumbnail: { width: 50, height: 50, borderRadius: 8, overflow: 'hidden' },
  chosen: { borderWidth: 4, borderColor: THEME.SECONDARY_COLOR },
});
