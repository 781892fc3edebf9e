/*
 * Turns what happens on a game's sheets into tracking events, named after the sheet and the
 * action.
 */
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { trackingCleverTapGameCampaignClick } from '@/lib/reports/trackers';
import type { SheetEvent } from '../shared/game';

const SHEETS = {
  missions: 'EventTask',
  gifts: 'EventGiftHistory',
  turns: 'EventGiftTurnHistory',
  checkIn: 'EventDailyCheckIn',
} as const;

/** Campaigns go by their English name. */
export const nameOf = ({ text }: GameCampaignInfo): string => text.en;

export function reportSheet(event: SheetEvent, game: GameCampaignInfo): void {
  const { sheet, action } = event;
  // A mission that leads nowhere isn't reported.
  if ('mission' in event && !event.mission.navigateTo) return;
  // Counts only for the action `Choose`, where the two histories need names of their own: choosing
  // on `turns` sends `ChooseGiftTurnHistory`. Other actions go out as they are.
  const chosen = sheet === 'turns' ? 'ChooseGiftTurnHistory' : 'ChooseGiftReceiptHistory';
  trackingCleverTapGameCampaignClick({
    campaignName: nameOf(game),
    taskName: 'mission' in event ? event.mission.name : undefined,
  })(SHEETS[sheet], action === 'Choose' ? chosen : action);
}
