import { shareToCommunity } from '@/api/games';
import { handleError } from '@/lib/dialogs/errors';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import { sharePicture } from '@/lib/photos/sharePicture';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { translate } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { CommunityHelpers } from '@/state/app/community';
import { store } from '@/state/store';

/** What the page says of a result. */
export interface GameResult {
  gameCampaignId: string;
  levelNumber: number;
  content: string;
  /** Address of a picture. */
  image: string;
}

/** Shows a result to the neighbors, and to the customer where it stands. Where there is no community, to whom they like. */
export async function shareResult(result: GameResult, { config }: GameCampaignInfo): Promise<void> {
  const { content, image } = result;
  if (!AppSelector.isCommunityOpen(store.getState())) {
    await sharePicture({ address: image, message: content });
    return;
  }
  if (!(await CommunityHelpers.goToCommunity())) return;
  const answer = await shareToCommunity({ ...result, thumbnail: image });
  // Only now: the posts of the hashtag load with this one among them.
  const defaultTagId = config.general.sharePostTag?._id;
  if (defaultTagId) go('TabCommunity', { defaultTagId });
  if (!answer.isSuccess) return handleError(answer.error);
  ToastHelpers.showSuccess({ message: translate('CREATE_NEW_POST.SUCCESS_MESSAGE') });
}
