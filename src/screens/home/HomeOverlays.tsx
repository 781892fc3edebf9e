import { useEffect } from 'react';
import { getNumberOfGift } from '@/api/rewards';
import { LiveEvents } from '@/components/live/LiveEvents';
import { useLoaded } from '@/lib/backend/loaded';
import { go } from '@/lib/navigation';
import { AppSelector, setBageTabAccount, setGiftCodeData } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { HomePopUps } from './HomePopUps';

/** A friend's gift that a link has brought is taken where the customer's own are. A guest signs in there first. */
function useFriendsGift(): void {
  const dispatch = useAppDispatch();
  const code = useAppSelector(({ app }) => app.giftCodeData);
  const customer = useAppSelector(({ app }) => app.user?._id);
  useEffect(() => {
    if (!code || (code.isOffered && !customer)) return;
    if (!customer) dispatch(setGiftCodeData({ ...code, isOffered: true }));
    go('MyRewards');
  }, [dispatch, code, customer]);
}

/** Gifts that the customer has not seen yet mark the tab where they lie. */
function useNewGifts(): void {
  const dispatch = useAppDispatch();
  const isCustomer = useAppSelector(AppSelector.isLoggedIn);
  const count = useLoaded(isCustomer ? getNumberOfGift : null).data?.totalNewGifts ?? 0;
  useEffect(() => {
    if (count > 0) dispatch(setBageTabAccount(true));
  }, [count, dispatch]);
}

/** What lies over the tab's content, seen or unseen. */
export default function HomeOverlays() {
  useFriendsGift();
  useNewGifts();
  return (
    <>
      <HomePopUps />
      <LiveEvents />
    </>
  );
}
