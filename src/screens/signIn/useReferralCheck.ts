/*
 * Each change of the trimmed code starts a new wait and drops the old one, and the state is
 * derived by comparing the stored answer with the present code.
 */
import { useEffect, useState } from 'react';
import { checkReferralCode } from '@/api/signUp';
import type { TextKey } from '@/lib/translations';

const PAUSE = 500;
const TRY_AGAIN_AFTER = 5000;

export type CodeState = 'none' | 'checking' | 'accepted' | 'refused';

/** Asks about a referral code once the customer stops typing; an answer counts for the code that it was asked about. */
export function useReferralCheck(text: string): { state: CodeState; error?: TextKey } {
  const code = text.trim();
  const [answer, setAnswer] = useState<{ code: string; error?: TextKey }>();

  useEffect(() => {
    if (!code) return undefined;
    let timer: ReturnType<typeof setTimeout> | null;
    const ask = async () => {
      const { isSuccess, error } = await checkReferralCode(code);
      // The cleanup sets `timer` to null, so an answer that arrives after the code changed or the
      // screen closed is dropped and starts no retry.
      if (!timer) return;
      const isUnreachable = error?.code === 'NETWORK_REQUEST_FAILED';
      // While the network fails, the code counts as refused with the network text, and it is asked
      // about again every 5 seconds.
      if (isUnreachable) timer = setTimeout(ask, TRY_AGAIN_AFTER);
      const refusal = isUnreachable ? 'ERROR.NETWORK_REQUEST_FAILED' : 'REFERRAL_CODE_INVALID';
      setAnswer({ code, error: isSuccess ? undefined : refusal });
    };
    timer = setTimeout(ask, PAUSE);
    return () => {
      if (timer) clearTimeout(timer);
      timer = null;
    };
  }, [code]);

  if (!code) return { state: 'none' };
  if (answer?.code !== code) return { state: 'checking' };
  return { state: answer.error ? 'refused' : 'accepted', error: answer.error };
}
