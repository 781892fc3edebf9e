import { goBack } from '@/lib/navigation';
import { useTranslations } from '@/lib/translations';
import type { PlainKey } from '@/texts/types';
import { EmptyState } from '../blocks/StatePage';
import { Screen } from '../layout/Screen';

/** In place of a booking that can't be made. */
export function NotBookable({ title, reason = 'SERVICE_NOT_BOOKABLE_YET' }: { title: string; reason?: PlainKey }) {
  const { t } = useTranslations();
  return (
    <Screen title={title}>
      <EmptyState
        picture="imgServiceAvailableSoon"
        message={t(reason)}
        button={{ title: t('BTN_BACK'), onPress: goBack }}
      />
    </Screen>
  );
}
