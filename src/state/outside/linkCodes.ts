import { useEffect } from 'react';
import { DEEP_LINK_PARAMS_NAME } from '@/lib/constants/account.ts';
import { getUserIdGlobal } from '@/lib/globals';
import { getCodeFromDeepLink } from '@/lib/links';
import { go, isAtHome } from '@/lib/navigation';
import { listenToLinks } from '@/platform/links';
import { setGiftCodeData, setReferralCode } from '@/state/app/app';
import { type AppThunk, useAppDispatch } from '@/state/store';

interface Options {
  /** The stack has the sign-up screen: a guest with a code goes there from the tabs. */
  opensSignUp?: boolean;
}

const isCode = (code: string): boolean => /^[\w.-]{1,100}$/.test(code);

/** Keeps the code that a link brings, for the sign-up or for the rewards. */
export const takeLinkCode =
  (url: string, { opensSignUp }: Options = {}): AppThunk =>
  (dispatch) => {
    if (!/^(https?|vindaro):\/\//i.test(url)) return;
    const { name, code } = getCodeFromDeepLink(url);
    const customer = getUserIdGlobal();
    if (name === DEEP_LINK_PARAMS_NAME.GIFT_CODE_ID) {
      const { giftId, userId } = code;
      // Nobody gives a gift to himself.
      if (!isCode(giftId) || !userId || !isCode(userId) || userId === customer) return;
      // Whoever follows the same link again wants to try again.
      dispatch(setGiftCodeData(null));
      dispatch(setGiftCodeData({ giftId, userId }));
    } else if (code && isCode(code)) {
      dispatch(setReferralCode(code));
      // Whoever has begun something goes on with it: the sign-up has the code when it comes to that.
      if (opensSignUp && !customer && isAtHome()) go('SignUp');
    }
  };

/** Listens to links while the stack is shown. */
export function useLinkCodes({ opensSignUp = false }: Options = {}): void {
  const dispatch = useAppDispatch();
  useEffect(() => listenToLinks((url) => dispatch(takeLinkCode(url, { opensSignUp }))), [dispatch, opensSignUp]);
}
