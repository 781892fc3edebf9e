/*
 * Shows the switch for asking favourite taskers first, with an explanation on demand. The parent
 * owns the value: flipping the switch just calls `onChangeFavoriteTasker`, and the row follows
 * `isFavouriteTasker`.
 */
import { OPTIONAL_CHOOSE_FAV_TASKER } from '@/lib/constants/services.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { OptionalItem } from './OptionalItem';

interface FavTaskerOptionalProps {
  isFavouriteTasker: boolean;
  /** Names of rows to leave out. */
  blacklist?: readonly string[];
  onChangeFavoriteTasker?: (isOn: boolean) => unknown;
}

/** The job is offered to the customer's favorites before anybody else. */
export function FavTaskerOptional({ isFavouriteTasker, blacklist, onChangeFavoriteTasker }: FavTaskerOptionalProps) {
  // One matching name hides the whole row; without a list the row is shown.
  if (blacklist?.includes('FAV_TASKER')) return null;
  return (
    <OptionalItem
      optionalName={OPTIONAL_CHOOSE_FAV_TASKER}
      value={isFavouriteTasker}
      onValueChange={(isOn) => void onChangeFavoriteTasker?.(isOn)}
      showDescription={() =>
        tell(['FAV_TASKER_DESCRIPTION_EXPLAIN_1', 'FAV_TASKER_DESCRIPTION_EXPLAIN_2'], { title: 'FAV_TASKER_TITLE' })
      }
    />
  );
}
