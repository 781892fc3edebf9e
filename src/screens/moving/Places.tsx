/*
 * Shows the homes of the move with the person to meet at each, and lets that person be changed.
 * The place is read from the state of the move and written back there through changeHome. For the
 * old home the same contact also goes into the address of the booking, so the two stay in step.
 */
import { BlockView } from '@/components/layout/BlockView';
import { PlaceToMeet } from '@/components/locations/LocationPostTask';
import { bookedPlace } from '@/lib/places/place';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { useTranslations } from '@/lib/translations';
import { setAddress } from '@/state/booking/booking';
import { reportClick } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { changeHome, HOMES, placeOfHome, type Which } from './slice';

const WORDS = {
  old: { title: 'MOVING.PLACE_TO_MOVE', action: 'ChangeInfoAtCurrentLocation' },
  new: { title: 'MOVING.PLACE_TO_MOVE_TO', action: 'ChangeInfoAtNewLocation' },
} as const;

function Place({ which }: { which: Which }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const place = useAppSelector((state) => placeOfHome(state, which), isSameText);
  // Needed in full, since setAddress gets the whole address with just contact and phone number
  // replaced.
  const booked = useAppSelector((state) => state.postTask.address);
  const { title, action } = WORDS[which];
  return (
    <PlaceToMeet
      title={t(title)}
      place={place}
      onEdit={() => dispatch(reportClick('ConfirmPayment', action))}
      onChange={({ contact, phoneNumber }) => {
        // The spread comes first, so the new contact and phone number win and the rest of the
        // place is kept.
        dispatch(changeHome(which, { addressDetail: bookedPlace({ ...place, contact, phoneNumber }) }));
        // Whoever is at the old home is the contact of the whole move.
        if (which === 'old') dispatch(setAddress({ ...booked, contact, phoneNumber }));
      }}
      testID={which}
    />
  );
}

/** Both homes, and who is met there. */
export default function Places() {
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      {HOMES.map((which) => (
        <Place key={which} which={which} />
      ))}
    </BlockView>
  );
}
