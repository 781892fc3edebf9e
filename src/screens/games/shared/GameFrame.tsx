/*
 * Loads the running campaign of one type and decides between the waiting view, the page for no
 * game, and the game itself. A playable game is put into context together with its look, its
 * reports and the way to open sheets, and the shared sheets are mounted beside the children.
 * Sheets are opened through one function, which also checks the sign-in, and the daily check-in
 * opens through it after a short delay.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalHelpers } from '@/lib/dialogs/holders';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { CheckInSheet } from './CheckInSheet';
import { type Game, GameContext, type GameLook, type SheetEvent, type SheetName } from './game';
import { HistorySheet } from './HistorySheet';
import { MissionsSheet } from './MissionsSheet';
import { NoGame } from './NoGame';
import { useGameCampaign } from './useGameCampaign';
import { useSheets } from './useSheets';

interface GameFrameProps {
  type: GameCampaignInfo['gameType'];
  /** Nothing where the campaign lacks what the game is made of. */
  lookOf: (game: GameCampaignInfo) => GameLook | null | undefined;
  report: (event: SheetEvent, game: GameCampaignInfo) => void;
  waiting: ReactNode;
  children: ReactNode;
}

/** What all games have: the running campaign with its turns, missions, histories and the daily check-in. */
export function GameFrame({ type, lookOf, report, waiting, children }: GameFrameProps) {
  const running = useGameCampaign(type);
  const { game, hasFailed, load } = running;
  const look = game && lookOf(game);
  // Undefined means no answer yet. A failure without a game, a null game and a missing look all
  // end at NoGame, while a failure with a game at hand leaves it playable.
  if (game === undefined && !hasFailed) return waiting;
  if (!game || !look) return <NoGame hasFailed={hasFailed} load={load} />;
  return (
    <Playable {...running} game={game} look={look} report={(event) => report(event, game)}>
      {children}
    </Playable>
  );
}

/** Time to see where one is. */
const GREETING = 300;

type PlayableProps = Omit<Game, 'show' | 'spots'> & { children: ReactNode };

function Playable({ children, ...running }: PlayableProps) {
  const { isSignedIn, isCheckInDue, skipCheckIn, report } = running;
  const sheets = useSheets<SheetName>((sheet) => report({ sheet, action: 'Close' }));
  // One map for as long as the frame is mounted. Changing its entries does not render anything.
  const [spots] = useState<Game['spots']>(() => new Map());

  const show = (sheet: SheetName) => {
    // Signed out, only the missions open; the other sheets lead to the login instead and are not
    // reported as opened.
    if (!isSignedIn && sheet !== 'missions') return sheets.after(() => ModalHelpers.showLogin());
    report({ sheet, action: 'Open' });
    sheets.show(sheet);
  };
  // Reads the sheets when the timer fires, so one opened during those 300 ms is left alone. The
  // check-in is skipped first in either case.
  const greet = useEffectEvent(() => {
    skipCheckIn();
    if (!sheets.shown) show('checkIn');
  });
  useEffect(() => {
    if (!isCheckInDue) return undefined;
    const timer = setTimeout(greet, GREETING);
    return () => clearTimeout(timer);
  }, [isCheckInDue]);

  return (
    <GameContext value={{ ...running, spots, show }}>
      <View style={styles.fill}>{children}</View>
      <MissionsSheet {...sheets.sheet('missions')} />
      <HistorySheet {...sheets.sheet('gifts')} side="gifts" />
      <HistorySheet {...sheets.sheet('turns')} side="turns" />
      <CheckInSheet {...sheets.sheet('checkIn')} />
    </GameContext>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
