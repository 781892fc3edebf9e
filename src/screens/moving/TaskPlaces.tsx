/*
 * Draws the addresses of a booked move, the home that is left above the one that is moved into,
 * each as a titled card.
 */
import { BlockView } from '@/components/layout/BlockView';
import { PlaceCard } from '@/components/locations/PlaceCard';
import { CText } from '@/components/text/CText';
import { placeOf } from '@/lib/places/place';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/** Where the movers come first, and where they go. */
export default function TaskPlaces({ task: { detailHomeMoving: move, countryCode } }: { task: Task }) {
  const { t } = useTranslations();
  // The order here is the order on the screen. Without move details both homes are undefined, and
  // the loop below draws nothing for them.
  const homes = [
    { title: t('MOVING.PLACE_TO_MOVE'), home: move?.oldHomeDetail },
    { title: t('MOVING.PLACE_TO_MOVE_TO'), home: move?.newHomeDetail },
  ];
  // The task's country code is spread in before the address, so one that the address itself
  // carries wins.
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      {homes.map(({ title, home }) =>
        home ? (
          <BlockView key={title} gap={THEME.MARGIN.small3}>
            <CText bold role="heading" size={THEME.FONT_SIZE.large}>
              {title}
            </CText>
            <PlaceCard
              place={placeOf({ countryCode, ...home.addressDetail })}
              doorTitle={t('DETAIL_TASK.ADDRESS_DETAIL')}
              testIDs={{ address: 'address', contact: 'contact' }}
            />
          </BlockView>
        ) : null,
      )}
    </BlockView>
  );
}
