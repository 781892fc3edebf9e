/*
 * Asks in a dialog whether to update when the store tells of a newer version, and opens its link
 * if the customer agrees.
 */
import { useEffect } from 'react';
import { ask } from '@/lib/dialogs/dialogs';
import { openUrl } from '@/lib/links';
import { useAppSelector } from '@/state/store';

/** Offers a newer version once for each answer that names one. */
export function useOptionalUpdate(): void {
  const info = useAppSelector((state) => state.app.newVersionInfo);
  useEffect(() => {
    // A forced update is not offered here, as this question can be answered with "not now".
    if (!info?.isShow || info.isForce) return;
    const offer = async () => {
      const { default: OptionalUpdate } = await import('@/screens/start/OptionalUpdate');
      const answers = { later: 'ANSWER.NOT_NOW', update: 'UPDATE_APP_VERSION.UPDATE_NOW' } as const;
      const answer = await ask('UPDATE_APP_VERSION.TITLE', answers, { content: <OptionalUpdate /> });
      if (answer === 'update') await openUrl(info.link);
    };
    void offer();
  }, [info]);
}
