/*
 * Lays out a board's introduction as a sheet of four panels: general information, rules with their
 * missions, rewards and a note. Words and title pictures go through one reader that picks the
 * customer's language, while colours and icons come straight from the board's record. The sheet is
 * left through the function that the caller hands in with the other sheet props.
 */
import { StyleSheet } from 'react-native';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { RichText } from '@/components/panels/RichText';
import { CText } from '@/components/text/CText';
import { Colors } from '@/lib/constants/theme.ts';
import { textScale } from '@/lib/device/device';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { BoardGame } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { GameButton } from '../shared/GameButton';
import { GameSheet, type SheetProps } from '../shared/GameSheet';

/** What the game is about, what brings turns, and what there is to win. */
export function Rules({ board, ...sheet }: SheetProps & { board: BoardGame }) {
  const { t, locale } = useTranslations();
  // Reads addresses of pictures as well as words: a title picture has one address for each
  // language.
  const read = (text?: LocalizedText) => getTextWithLocale(text, locale);
  const { iconReward, introduction } = board;
  // An empty colour falls back to white too, which `??` would not do.
  const color = board.textColor || THEME.COLOR.white;
  const { info, rule, reward, note } = introduction.contents;
  // One colour lies behind all four panels; each item under the rules puts its own on top of it.
  const section = { backgroundColor: introduction.backgroundColor };
  const sheetTitle = read(introduction.titleImage);
  // A panel goes without a title where its picture has no address in this language, or where it is
  // the very picture that the sheet already has as its title. The comparison is by address, so it
  // can come out differently from one language to another.
  const title = (image: LocalizedText) =>
    read(image) && read(image) !== sheetTitle ? (
      <CachedImage source={{ uri: read(image) }} style={styles.title} />
    ) : null;
  // The caller's props are spread first, so the title, background and footer given here win over
  // the same ones from outside. Rows are keyed by their words in the current language: two items
  // of one list must not read the same, or React confuses them.
  return (
    <GameSheet
      {...sheet}
      title={t('PRESENT_UNBOXING.GUIDE')}
      titleImage={introduction.titleImage}
      background={introduction.background}
      testID="gameRules"
      footer={
        <GameButton
          isWide
          title={read(introduction.buttonText) || t('PRESENT_UNBOXING.UNDERSTAND')}
          onPress={() => sheet.leave()}
          testID="btnUnderstood"
        />
      }
    >
      <BlockView gap={12} style={[styles.section, section]}>
        {title(info.titleImage)}
        {info.contents.map(({ icon, text }) => (
          <BlockView row horizontal gap={12} key={read(text)}>
            <CachedImage source={{ uri: icon }} style={styles.icon} />
            <CText flex color={color}>
              {read(text)}
            </CText>
          </BlockView>
        ))}
      </BlockView>
      <BlockView gap={12} style={[styles.section, section]}>
        {title(rule.titleImage)}
        {rule.contents.map((item) => (
          <BlockView key={read(item.title)} gap={8} style={[styles.rule, { backgroundColor: item.backgroundColor }]}>
            <BlockView row horizontal gap={12}>
              <BlockView flex>
                <CText bold size={16} color={color}>
                  {read(item.title)}
                </CText>
                <CText color={color}>{read(item.subTitle)}</CText>
              </BlockView>
              <CachedImage source={{ uri: item.icon }} style={styles.icon} />
            </BlockView>
            {item.missions.map(({ text, giftCountToOpen }) => (
              <BlockView row horizontal gap={8} key={read(text)}>
                <BlockView flex>
                  <RichText text={read(text)} style={{ color }} />
                </BlockView>
                <CText bold color={Colors.primary800}>
                  +{giftCountToOpen}
                </CText>
                <CachedImage source={{ uri: iconReward }} style={styles.turn} />
              </BlockView>
            ))}
          </BlockView>
        ))}
      </BlockView>
      <BlockView gap={12} style={[styles.section, section]}>
        {title(reward.titleImage)}
        {reward.contents.map((item) => (
          <BlockView key={read(item.title)}>
            <CText bold size={16} color={color}>
              {read(item.title)}
            </CText>
            <RichText text={read(item.subTitle)} style={{ color }} />
          </BlockView>
        ))}
      </BlockView>
      <BlockView gap={12} style={[styles.section, section]}>
        {title(note.titleImage)}
        <RichText text={read(note.text)} style={{ color }} />
      </BlockView>
    </GameSheet>
  );
}

/**
 * Worked out once, when the module loads, so the titles keep their size until it is loaded again.
 * At a text scale of 1.2 a title is 216 wide and 45.6 high; from 1.5 on it stays at 270 by 57,
 * which keeps it from outgrowing a narrow sheet.
 */
const SCALE = Math.min(1.5, textScale());

const styles = StyleSheet.create({
  section: { padding: THEME.MARGIN.medium2, borderRadius: THEME.BORDER_RADIUS_MS },
  // It holds words, so it grows with them.
  title: { width: 180 * SCALE, height: 38 * SCALE, alignSelf: 'center' },
  rule: { padding: 12, borderRadius: THEME.BORDER_RADIUS },
  icon: { width: 32, height: 32 },
  turn: { width: 20, height: 20 },
});
