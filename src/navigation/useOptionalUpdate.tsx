import { useEffect } from 'react';
import { AlertHolder } from '@/lib/dialogs/holders';
import { openUrl } from '@/lib/links';
import { useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';

/** Offers a newer version once for each answer that names one. */
export function useOptionalUpdate(): void {
  const { t } = useTranslations();
  const info = useAppSelector((state) => state.app.newVersionInfo);
  useEffect(() => {
    if (!info?.isShow || info.isForce) return;
    const update = () => setTimeout(() => void openUrl(info.link), 500);
    void import('@/screens/start/OptionalUpdate').then(({ default: OptionalUpdate }) =>
      AlertHolder.alert?.open({
        title: t('UPDATE_APP_VERSION.TITLE'),
        message: <OptionalUpdate />,
        actions: [
          { text: t('SKIP'), style: 'cancel' },
          { text: t('UPDATE_APP_VERSION.UPDATE_NOW'), onPress: update },
        ],
      }),
    );
    // A change of language must not offer it again.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [info]);
}
