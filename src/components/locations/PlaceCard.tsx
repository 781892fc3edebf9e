/*
 * Lays out a job's place as up to three lines in a card: address, door and contact. `PlaceCard`
 * picks the words for each line and leaves out a line whose values are missing, while `PlaceLine`
 * gives them one shape, with an icon at the left and a bold title above a detail. Nothing is kept
 * in state, so the card follows its props alone.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { IconName } from '@/lib/built/icons';
import { doorOf, type Place } from '@/lib/places/place';
import { THEME } from '@/lib/theme';
import { writePhone } from '@/lib/tools/phones';
import { addressBelow } from '@/lib/tools/textHelpers';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { Card } from '../layout/boxes';
import { CText } from '../text/CText';
import { Detail } from '../text/Detail';

interface PlaceLineProps {
  icon: IconName;
  title?: string;
  text?: string;
  testIDs?: { title?: string; text?: string };
  /** At the right. */
  action?: ReactNode;
}

/**
 * The icon sits in a column of fixed width, so the texts of all lines start at the same edge. The
 * title is left out when empty; the detail is drawn either way.
 */
const PlaceLine = ({ icon, title, text, testIDs, action }: PlaceLineProps) => (
  <BlockView row horizontal gap={THEME.MARGIN.small3}>
    <BlockView center width={24}>
      <Icon name={icon} />
    </BlockView>
    <BlockView flex>
      {title ? (
        <CText bold numberOfLines={5} testID={testIDs?.title}>
          {title}
        </CText>
      ) : null}
      <Detail numberOfLines={5} testID={testIDs?.text}>
        {text}
      </Detail>
    </BlockView>
    {action}
  </BlockView>
);

interface PlaceCardProps {
  place: Place;
  /** Says what leads to the door. */
  doorTitle: string;
  /** What stands there, where the job depends on it. */
  kind?: string;
  /** A small action beside whoever is met there. */
  action?: ReactNode;
  testIDs?: Partial<Record<'street' | 'address' | 'door' | 'contact' | 'phone', string>>;
}

/** Where a job is done, how to find the door, and who is there. */
export function PlaceCard({ place, doorTitle, kind, action, testIDs = {} }: PlaceCardProps) {
  const { shortAddress, address, contact, countryCode, phoneNumber } = place;
  // The first two non-empty values become title and detail, so the words move up when one is
  // missing. With door "12A", kind "Apartment" and title "Door" the line reads "12A" above
  // "Apartment"; without a door it reads "Apartment" above "Door". With `doorTitle` alone
  // `aboutDoor` is undefined and the line is left out.
  const [door, aboutDoor] = [doorOf(place), kind, doorTitle].filter(Boolean);
  return (
    <Card style={styles.card}>
      {shortAddress || address ? (
        <PlaceLine
          icon="icLocationFill"
          title={shortAddress}
          text={addressBelow(address, shortAddress)}
          testIDs={{ title: testIDs.street, text: testIDs.address }}
        />
      ) : null}
      {aboutDoor ? (
        <PlaceLine icon="icMessFill" title={door} text={aboutDoor} testIDs={{ title: testIDs.door }} />
      ) : null}
      {contact || phoneNumber ? (
        <>
          <BlockView height={1} backgroundColor={THEME.BORDER_COLOR} />
          <PlaceLine
            icon="user-circle-fill"
            title={contact}
            text={writePhone({ phoneNumber, countryCode })}
            testIDs={{ title: testIDs.contact, text: testIDs.phone }}
            action={action}
          />
        </>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: THEME.MARGIN.small3, paddingHorizontal: THEME.MARGIN.medium2, paddingVertical: THEME.MARGIN.small3 },
});
