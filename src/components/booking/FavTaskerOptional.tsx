import { OPTIONAL_CHOOSE_FAV_TASKER } from '@/lib/constants/services.ts';
import { useTranslations } from '@/lib/translations';
import { explain, OptionalItem } from './OptionalItem';

interface FavTaskerOptionalProps {
  isFavouriteTasker: boolean;
  /** Names of rows to leave out. */
  blacklist?: readonly string[];
  onChangeFavoriteTasker?: (isOn: boolean) => unknown;
}

/** The job is offered to the customer's favorites before anybody else. */
export function FavTaskerOptional({ isFavouriteTasker, blacklist, onChangeFavoriteTasker }: FavTaskerOptionalProps) {
  const { t } = useTranslations();
  if (blacklist?.includes('FAV_TASKER')) return null;
  return (
    <OptionalItem
      optionalName={OPTIONAL_CHOOSE_FAV_TASKER}
      value={isFavouriteTasker}
      onValueChange={(isOn) => void onChangeFavoriteTasker?.(isOn)}
      showDescription={() =>
        explain({
          title: t('FAV_TASKER_TITLE'),
          message: [t('FAV_TASKER_DESCRIPTION_EXPLAIN_1'), t('FAV_TASKER_DESCRIPTION_EXPLAIN_2')],
          understood: t('PT1_DETAIL_CHOOSE_MANUAL_UNDERSTOOD'),
        })
      }
    />
  );
}
