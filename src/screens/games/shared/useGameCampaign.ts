import { useEffect, useEffectEvent, useState } from 'react';
import { dailyRollCallAPI, getGameCampaign, getWeeklyRollCallAPI } from '@/api/games';
import { useAnsweredAt, useLoaded } from '@/lib/backend/loaded';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { ConfigHelpers } from '@/lib/device/build';
import { handleError } from '@/lib/dialogs/errors';
import { ImageHelpers } from '@/lib/photos/imageHelpers';
import type { GameCampaignInfo, RollCallDay } from '@/lib/records/games.ts';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { gameCampaign } from './slice';
import { useTooOld } from './useTooOld';

/** The pictures of a game come before the first one is shown. */
const FIRST_WAIT = ConfigHelpers.isE2ETesting ? 1 : 3000;

/** Days begin where games run, wherever the phone is: the countries that check in share one clock. */
export const GAME_ZONE = 'Asia/Ho_Chi_Minh';
const ofDay = ({ date }: RollCallDay) => ({ firstDate: date, timezone: GAME_ZONE, unit: 'day' }) as const;
export const isToday = (day: RollCallDay): boolean => DateTimeHelpers.checkIsSame(ofDay(day));
export const isPast = (day: RollCallDay): boolean => DateTimeHelpers.checkIsBefore(ofDay(day));

/** The game that runs, if it is of this kind, with its turns and the week of check-ins. */
export function useGameCampaign(type: GameCampaignInfo['gameType']) {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  const isSignedIn = useAppSelector(AppSelector.isLoggedIn);
  const { isLoaded, isReadTutorial } = useAppSelector(gameCampaign.select((state) => state));
  const { data, hasFailed, load } = useLoaded(getGameCampaign, locale);
  const at = useAnsweredAt(getGameCampaign, locale);
  // Who is still being shown around is not asked to check in.
  const week = useLoaded(isSignedIn && isReadTutorial ? getWeeklyRollCallAPI : null);

  const game = data && data.gameType === type ? data : data && null;
  const isHere = Boolean(game);
  const fetchPictures = useEffectEvent(() => ImageHelpers.preLoadDataImage(game?.cacheImages));
  useEffect(() => {
    if (!isHere || isLoaded) return undefined;
    fetchPictures();
    const timer = setTimeout(() => dispatch(gameCampaign.actions.setLoadedData()), FIRST_WAIT);
    return () => clearTimeout(timer);
  }, [isHere, isLoaded, dispatch]);

  const isTooOld = useTooOld(game);
  const days = week.data;
  const isChecked = Boolean(days?.some((day) => day.isChecked && isToday(day)));
  const [hasAsked, setAsked] = useState(false);

  return {
    /** Undefined while it is on its way, null where no such game runs. */
    game: isLoaded || !game ? game : undefined,
    /** Changes with each answer. */
    at,
    hasFailed,
    load,
    isSignedIn,
    turns: isSignedIn ? (game?.giftCountToOpen ?? 0) : 0,
    week: { days, isChecked, hasFailed: week.hasFailed, load: week.load },
    /** Today's check-in waits; once a visit, the game asks for it by itself. */
    isCheckInDue: Boolean(days) && !isChecked && !hasAsked && !isTooOld,
    skipCheckIn: () => setAsked(true),
    /** Whether today counts now. */
    async checkIn(): Promise<boolean> {
      const result = await dailyRollCallAPI(game?._id ?? '');
      await Promise.all([week.load(), load()]);
      if (!result.isSuccess) await handleError(result.error);
      return result.isSuccess;
    },
  };
}

export type RunningGame = ReturnType<typeof useGameCampaign>;
