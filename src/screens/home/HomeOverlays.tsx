import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { getNumberOfGift } from '@/api/rewards';
import { BlockView } from '@/components/layout/BlockView';
import { LiveEvents } from '@/components/live/LiveEvents';
import { useLoaded } from '@/lib/backend/loaded';
import { currentScreen, go } from '@/lib/navigation';
import { AppSelector, setBageTabAccount, setGiftCodeData } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { GameButton } from './GameButton';
import { HomePopUps } from './HomePopUps';
import { SupportChatButton } from './SupportChatButton';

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

/** What lies over the tab's content, seen or unseen. `onCover` tells how much of its lower end that may hide. */
export default function HomeOverlays({ onCover }: { onCover: (height: number) => void }) {
  useFriendsGift();
  useNewGifts();
  return (
    <>
      <BlockView
        style={styles.corner}
        // A browser gives it no size while another screen covers the tab.
        onLayout={({ nativeEvent: { layout } }) => {
          if (currentScreen()?.name === 'Tab_Home') onCover(layout.height && layout.height + 2 * EDGE);
        }}
      >
        <SupportChatButton />
        <GameButton />
      </BlockView>
      <HomePopUps />
      <LiveEvents />
    </>
  );
}

const EDGE = 15;

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    right: 10,
    bottom: EDGE,
    alignItems: 'center',
    gap: 12,
    pointerEvents: 'box-none',
  },
});
