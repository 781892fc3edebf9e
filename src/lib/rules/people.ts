import type { PictureName } from '@/lib/built/pictures';
import { getIsoCodeGlobal } from '@/lib/globals';
import { formatUrl } from '@/lib/links';
import type { Location, RankInfo, User } from '../records/account.ts';
import type { RankSetting, SettingSystem } from '../records/foundation.ts';

export { getServiceTextToTracking, getStatusUser } from '@/lib/reports/trackers';

type Maybe<Value> = Value | null | undefined;

const DEFAULT_AVATAR = '/avatars/avatarDefault.png';

export const checkAvatarDefault = (avatar?: Maybe<string>): boolean => !avatar || avatar === DEFAULT_AVATAR;

/** Where the picture of a person lies, or the name of our own for those without one. */
export const getAvatar = (avatar?: Maybe<string>): { uri: string } | PictureName =>
  avatar && !checkAvatarDefault(avatar) ? { uri: formatUrl(avatar) } : 'imgAvatarDefault';

/** Whether a saved place lies in the selected country. */
export const isPlaceHere = ({ isoCode }: Pick<Location, 'isoCode'>): boolean =>
  !isoCode || isoCode === getIsoCodeGlobal();

/** The customer's saved places in the selected country. */
export const placesHere = (user: Maybe<Pick<User, 'locations'>>): Location[] =>
  (user?.locations ?? []).filter(isPlaceHere);

type RankSettings = Maybe<Partial<Pick<SettingSystem, 'rankSetting'>>>;

/** The customer's tier as the settings describe it; the first one for who has none yet. */
export function getRankUser(
  user: Maybe<Partial<Pick<User, 'rankInfo'>>>,
  settingSystem: RankSettings,
): RankSetting | RankInfo | null {
  const ranks = settingSystem?.rankSetting;
  const [first] = ranks ?? [];
  if (!ranks || !first) return null;
  const own = user?.rankInfo;
  if (!own) return { point: 0, rankName: first.rankName, text: first.text };
  return ranks.find(({ rankName }) => rankName === own.rankName) ?? own;
}

const BRONZE = '#cd7f32';

export const getColorRank = (rankName: string | undefined, settingSystem: RankSettings): string =>
  settingSystem?.rankSetting?.find((rank) => rank.rankName === (rankName ?? 'BRONZE'))?.color ?? BRONZE;

interface RatedTasker {
  taskDone?: number;
  numberOfTaskDone?: number;
  avgRating?: number;
}

/** "4.8". A tasker shows five stars until enough tasks are done for a fair average. */
export function getAvgRating(tasker: Maybe<RatedTasker>, threshold = 20): string {
  const done = tasker?.taskDone || tasker?.numberOfTaskDone || 0;
  return (done <= threshold ? 5 : (tasker?.avgRating ?? 0)).toPrecision(2);
}

// For the trackers
