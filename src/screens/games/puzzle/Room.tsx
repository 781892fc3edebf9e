/*
 * Gives the screens above the board their common look: a backdrop, a header with a back button,
 * scrolling content and an optional footer. Room and Card read the campaign's config from
 * usePuzzle themselves, so callers pass no more than their own content. While there is no config
 * they still render, without its pictures. NoPuzzle stands in when a screen lacks the game, config
 * or challenge it needs.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CachedImage } from '@/components/images/CachedImage';
import { KeyboardAware } from '@/components/inputs/KeyboardAware';
import { AboveKeyboard } from '@/components/layout/AboveKeyboard';
import { BlockView } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import { goBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { NoGame } from '../shared/NoGame';
import { PictureButton } from '../shared/PictureButton';
import { Backdrop } from './Backdrop';
import { PIECE, PieceShape } from './PieceShape';
import { GAP } from './PuzzleButton';
import { usePuzzle } from './puzzle';

interface RoomProps {
  /** The picture behind everything; the game's own when left out. */
  background?: string;
  /**
   * Left out, there is no heading at all, only the back button and, if given, the aside.
   */
  title?: string;
  /** At the other end of the header. */
  aside?: string;
  onBack?: () => void;
  children: ReactNode;
  /**
   * Lies outside the scrolling part, so it stays in view while the content moves.
   */
  footer?: ReactNode;
  testID?: string;
}

/** A screen above the board, in the campaign's dress. */
export function Room({ background, title, aside, onBack = goBack, children, footer, testID }: RoomProps) {
  const { t } = useTranslations();
  const { config } = usePuzzle();
  return (
    <BlockView
      flex
      role="main"
      inset="top"
      backgroundColor={THEME.COLOR.lightOrange8}
      style={styles.room}
      testID={testID}
    >
      <Backdrop uri={background ?? config?.background} />
      <BlockView row horizontal gap={12} style={styles.header}>
        <PictureButton
          source={{ uri: config?.iconBack }}
          aria-label={t('BTN_BACK')}
          onPress={onBack}
          testID="btnBack"
        />
        {title ? (
          <CText flex bold role="heading" aria-level={1} size={18} numberOfLines={2}>
            {title}
          </CText>
        ) : null}
        {aside ? (
          <CText bold color={THEME.PRIMARY_COLOR}>
            {aside}
          </CText>
        ) : null}
      </BlockView>
      <AboveKeyboard style={styles.fill}>
        <KeyboardAware style={styles.fill} contentContainerStyle={styles.content}>
          {children}
        </KeyboardAware>
        {footer ? (
          <BlockView row gap={GAP} inset="bottom" padding={THEME.MARGIN.medium2}>
            {footer}
          </BlockView>
        ) : null}
      </AboveKeyboard>
    </BlockView>
  );
}

/** In place of a challenge whose campaign has ended meanwhile. */
export function NoPuzzle() {
  // The check is for undefined exactly. An undefined game gives an empty room whose back button
  // still works; null, or a game that lacks the challenge, gives NoGame.
  const { game } = usePuzzle();
  return game === undefined ? <Room>{null}</Room> : <NoGame />;
}

/** A card in the room, with a piece of the puzzle standing on it. */
export function Card({ piece, children }: { piece: number; children: ReactNode }) {
  // `piece` counts from 0, as challenge.order does: order 0 is the piece that the quiz's title
  // calls 1.
  const { config } = usePuzzle();
  return (
    <BlockView style={styles.scene}>
      <BlockView center style={styles.piece}>
        <PieceShape index={piece} size={PIECE} fill={THEME.COLOR.lightOrange8} />
        <CachedImage source={{ uri: config?.iconUnlock }} style={styles.sun} />
      </BlockView>
      <BlockView gap={8} style={styles.card}>
        {children}
      </BlockView>
    </BlockView>
  );
}

/**
 * flexGrow lets short content fill the scroll area while longer content can still outgrow it. The
 * piece's negative bottom margin pulls the card up over its lower part, and the card covers it
 * because it is drawn later.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  room: { overflow: 'hidden' },
  header: { minHeight: 40, marginTop: 6, marginHorizontal: THEME.MARGIN.medium2 },
  content: { flexGrow: 1, paddingVertical: THEME.MARGIN.medium2 },
  scene: { marginHorizontal: THEME.MARGIN.medium2 },
  // Its room for tabs lies behind the card.
  piece: { marginTop: -16, marginBottom: -34 },
  sun: { position: 'absolute', width: 32, height: 32 },
  card: { ...cardStyle, padding: THEME.MARGIN.large },
});
