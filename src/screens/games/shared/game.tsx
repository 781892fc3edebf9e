import './texts';
import { type ComponentRef, createContext, type ReactNode, use } from 'react';
import { View } from 'react-native';
import type { PartialLocalizedText } from '@/lib/records/common.ts';
import type { GameCampaignInfo, GameMission } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import type { RunningGame } from './useGameCampaign';

/** How a campaign dresses what all games share: pictures by their address. */
export interface GameLook {
  /** Behind a sheet, and behind each of its rows. */
  sheet: string;
  row: string;
  textColor: string;
  /** The app's own cross when left out. */
  iconClose?: string;
  iconNext: string;
  iconChecked: string;
  /** Stands for a turn. */
  iconReward?: string;
  /** Behind the label of a button: in half a window's width, in all of it, and of one that is off. */
  plate: string;
  plateOff?: string;
  plateWide: string;
  plateWideOff?: string;
  /** Words as pictures, by language. */
  missionsTitle?: PartialLocalizedText;
  /** The missions' title as text on a plate, and the button that closes them. */
  missionsPlate?: { picture: string; title: PartialLocalizedText; closeLabel: PartialLocalizedText };
  historyTitle?: PartialLocalizedText;
  /** The campaign's own words where no gifts are yet. */
  empty?: Record<'title' | 'content' | 'buttonText', PartialLocalizedText>;
}

/** Campaigns choose the text color for their own pictures. Where one is missing, the ground is light. */
export const textColorOn = (picture: string | undefined, { textColor }: GameLook): string =>
  picture ? textColor : THEME.COLOR.black;

export type SheetName = 'missions' | 'gifts' | 'turns' | 'checkIn';

/** What the customer does in the sheets, for the reports of each game. */
export type SheetEvent =
  | { sheet: SheetName; action: 'Open' | 'Close' }
  | { sheet: 'missions'; action: 'DoTheTask'; mission: GameMission }
  | { sheet: 'checkIn'; action: 'CheckIn' }
  | { sheet: 'gifts' | 'turns'; action: 'Choose' | 'ViewGiftDetail' };

type Node = ComponentRef<typeof View>;

export interface Game extends Omit<RunningGame, 'game'> {
  game: GameCampaignInfo;
  look: GameLook;
  report: (event: SheetEvent) => void;
  /**
   * Opens a sheet, once the one that is open has left. Guests see the missions; for all else they sign in. 'gifts' and
   * 'turns' are the two sides of the history.
   */
  show: (sheet: SheetName) => void;
  /** Where the controls are that the tutorial points at. */
  spots: Map<string, Node>;
}

export const GameContext = createContext<Game | null>(null);

/** The game around a component. */
export function useGame(): Game {
  const game = use(GameContext);
  if (!game) throw new Error('useGame works inside a GameFrame');
  return game;
}

/** A control that the tutorial points at. */
export function Spot({ name, children }: { name: string; children: ReactNode }) {
  const { spots } = useGame();
  return (
    <View
      ref={(node) => {
        if (node) spots.set(name, node);
        return () => void spots.delete(name);
      }}
      collapsable={false}
    >
      {children}
    </View>
  );
}
