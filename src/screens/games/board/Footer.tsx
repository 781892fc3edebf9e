/*
 * Shows the turns left and two buttons, one to the missions and one to the gifts won. The variant
 * decides only how the turns look: a picture with a number, or a line of rich text. The turns and
 * the way to open a sheet come from the shared game context, while pictures, colours and button
 * words come from the board and campaign.
 */
import { StyleSheet } from 'react-native';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { RichText } from '@/components/panels/RichText';
import { CText } from '@/components/text/CText';
import type { BoardGame } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { GameButton } from '../shared/GameButton';
import { Spot, useGame } from '../shared/game';
import type { Variant } from './variants';

/** How many turns are left, and the ways to more and to what they have brought. */
export function Footer({ board, variant }: { board: BoardGame; variant: Variant }) {
  const { t, locale } = useTranslations();
  const { game, turns, show } = useGame();
  const { footer, history } = board;
  // An empty colour counts as missing too, so white also replaces an empty string.
  const primaryColor = board.primaryColor || THEME.COLOR.white;
  const missions = game.config.general.missionList.buttonText;
  // The drawn counter has the role of an image with one label, so that a screen reader gives a
  // whole sentence instead of "×" and a number. The label uses the same text as the rich version,
  // and the asterisks are taken out because they would be marks there, not words. Both branches
  // share a test ID, but in the dealt one it holds the bare number. The names of the two Spots
  // must match the tutorial's steps.
  return (
    <BlockView flex horizontal style={variant.isDealt ? styles.bath : styles.board}>
      {variant.isDealt ? (
        <>
          <CachedImage source={{ uri: board.footerImage }} resizeMode="stretch" style={StyleSheet.absoluteFill} />
          <BlockView
            row
            center
            gap={10}
            role="img"
            aria-label={t('GAME.TURNS_LEFT', { t: turns }).replaceAll('*', '')}
            style={styles.counter}
          >
            <CachedImage source={{ uri: footer.wrapImage }} resizeMode="stretch" style={StyleSheet.absoluteFill} />
            <CachedImage source={{ uri: footer.numberOfTurnsImage }} style={styles.pistol} />
            <CText bold size={30} color={primaryColor}>
              ×{' '}
              <CText bold size={30} color={primaryColor} testID="txtTurnNumber">
                {turns}
              </CText>
            </CText>
          </BlockView>
        </>
      ) : (
        <RichText
          text={t('GAME.TURNS_LEFT', { t: turns })}
          style={{ fontSize: 18, lineHeight: 26, textAlign: 'center', color: primaryColor }}
          testID="txtTurnNumber"
        />
      )}
      <BlockView row gap={8} margin={{ top: 14 }}>
        <Spot name="missions">
          <GameButton
            title={getTextWithLocale(missions, locale) || t('GAME.MISSIONS')}
            onPress={() => show('missions')}
            testID="btnMission"
          />
        </Spot>
        <Spot name="history">
          <GameButton
            title={getTextWithLocale(history.buttonText, locale) || t('GAME.HISTORY')}
            onPress={() => show('gifts')}
            testID="btnHistory"
          />
        </Spot>
      </BlockView>
    </BlockView>
  );
}

/**
 * The counter has a fixed size, and its background picture is stretched to fill it.
 */
const styles = StyleSheet.create({
  board: { paddingTop: 24 },
  bath: { paddingTop: 32 },
  counter: { width: 195, height: 65, paddingBottom: 4 },
  pistol: { width: 78, height: 39 },
});
