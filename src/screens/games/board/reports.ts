import { ActionGameCampaign, ScreenGameCampaign } from '@/lib/constants/analytics.ts';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { trackingCleverTapGameCampaignClick } from '@/lib/reports/trackers';
import { getTextWithLocale } from '@/lib/translations';
import type { SheetEvent } from '../shared/game';

const SHEETS = {
  missions: ScreenGameCampaign.Task,
  gifts: ScreenGameCampaign.GiftReceiptHistory,
  turns: ScreenGameCampaign.GiftTurnHistory,
  checkIn: ScreenGameCampaign.DailyCheckIn,
} as const;

interface Click {
  screenName: ScreenGameCampaign;
  actionName: ActionGameCampaign;
  taskName?: string;
  additionalInfo?: object;
}

/** Campaigns go by their English name. */
export const nameOf = ({ text }: GameCampaignInfo): string => getTextWithLocale(text, 'en');

export const reportClick = (game: GameCampaignInfo, click: Click): void =>
  void trackingCleverTapGameCampaignClick({ campaignName: nameOf(game), ...click });

export function reportSheet(event: SheetEvent, game: GameCampaignInfo): void {
  const { sheet, action } = event;
  const chosen =
    sheet === 'turns' ? ActionGameCampaign.ChooseGiftTurnHistory : ActionGameCampaign.ChooseGiftReceiptHistory;
  reportClick(game, {
    screenName: SHEETS[sheet],
    actionName: action === 'Choose' ? chosen : ActionGameCampaign[action],
    taskName: 'mission' in event ? event.mission.name : undefined,
  });
}
