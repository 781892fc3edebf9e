/*
 * Lets the customer pick the type of home, count its rooms, show how they should look and add the
 * cleaning of a lobby. The screen reads the draft, derives one stay from it and passes parts of
 * that to the sections, which dispatch their changes straight back to the draft. The home type
 * comes first: the other sections show only once it is chosen, and surcharges and photos also wait
 * for a counted room. Changing the type goes through a question if choices would be lost.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Note } from '@/components/blocks/CustomWarning';
import { leaveDetails } from '@/components/booking/leaveDetails';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { Needed } from '@/components/inputs/needs';
import { ValueInput } from '@/components/inputs/ValueInput';
import { BlockView } from '@/components/layout/BlockView';
import { CountedRow } from '@/components/services/CountedRow';
import { count } from '@/components/services/counted';
import { KindTiles } from '@/components/services/KindTiles';
import { SwitchRow } from '@/components/services/SwitchRow';
import { CText } from '@/components/text/CText';
import { Detail } from '@/components/text/Detail';
import { AnimationHelpers } from '@/lib/device/device';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import type { HousekeepingHomeType } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { reportClick, reportView } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { PlaceHeader } from './PlaceHeader';
import { RoomPhotos } from './RoomPhotos';
import { Surcharges } from './Surcharges';
import {
  chooseHome,
  chosenStay,
  offeredHomes,
  postTaskHouseKeeping,
  setLobby,
  setNumberRoomNeedToSetUp,
  setRoomNumber,
  setRooms,
} from './slice';

/**
 * The limit holds for one kind of room, not for all kinds together.
 */
const MOST = 10;
/**
 * Durations here are in hours and are shown in minutes, rounded after multiplying: 0.25 gives 15,
 * and 0.33 gives 19.8, shown as 20.
 */
const MINUTES = 60;

/**
 * Taken from the function that derives the stay, so the props of the sections below follow it when
 * its result changes.
 */
type Stay = ReturnType<typeof chosenStay>;

/**
 * Used by the sections below the home type, so their titles share one size and one gap beneath.
 */
function Heading({ title, text }: { title: string; text?: string }) {
  return (
    <BlockView margin={{ bottom: 12 }}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {title}
      </CText>
      <Detail>{text}</Detail>
    </BlockView>
  );
}

/** How many rooms of each kind, and which. */
function RoomCounts({ home, rooms }: { home: HousekeepingHomeType; rooms: Stay['rooms'] }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // One free text serves all kinds of rooms. Its input shows only while at least one kind is
  // counted, but hiding it doesn't clear the text.
  const roomNumber = useAppSelector(postTaskHouseKeeping.select((chosen) => chosen.roomNumber));
  return (
    <BlockView>
      <Needed text={!rooms.length && t('CHOICE_IS_REQUIRED')}>
        <Heading
          title={t(
            home.name === 'APARTMENT' ? 'HOUSE_KEEPING.CHOOSE_ROOM_TYPE_HOUSE' : 'HOUSE_KEEPING.CHOOSE_ROOM_TYPE',
          )}
          text={t('HOUSE_KEEPING.CONTENT_CHOOSE_ROOM_TYPE')}
        />
      </Needed>
      <BlockView style={[styles.rooms, rooms.length > 0 && styles.counted]}>
        {home.roomTypes.map(({ name, text, description }, index) => (
          <CountedRow
            key={name}
            hasLine={index > 0}
            name={getTextWithLocale(text, locale)}
            note={getTextWithLocale(description, locale)}
            quantity={rooms.find((room) => room.name === name)?.quantity ?? 0}
            most={MOST}
            onChange={(quantity) => {
              // Must run before the dispatch, since it animates the next layout. The first counted
              // room brings in the number field, the wider frame and the photos, which would
              // otherwise jump into place.
              AnimationHelpers.runLayoutAnimation();
              // The names and texts of the kind go along with the quantity, so the draft can
              // describe the room later without looking it up among the offered homes.
              dispatch(setRooms({ name, text, description, quantity }));
            }}
            testIDs={{ minus: `btnMinus_${name}`, plus: `btnIncrement_${name}`, count: 'txtAmount' }}
          />
        ))}
        {rooms.length > 0 ? (
          <BlockView style={styles.numbers}>
            <ValueInput
              label={t('NAME_OF_ROOM')}
              name={t('HOUSE_KEEPING.ROOM_NUMBER')}
              placeholder={t('HOUSE_KEEPING.PLACEHOLDER_ROOM_NUMBER')}
              value={roomNumber}
              onChangeText={(text) => dispatch(setRoomNumber(text))}
              testID="txtRoomNumber"
            />
          </BlockView>
        ) : null}
      </BlockView>
    </BlockView>
  );
}

/** How the rooms are to look for the next guest. */
function SetUp({ rooms, photosOf, setUp, roomsToSetUp }: Stay) {
  // With no rooms counted, a hint stands in place of the photos. With rooms, each kind gets its
  // photos, and the counter of rooms to set up follows only if the home offers that option. The
  // counter's limit is taken from the counted rooms, so it moves with them, and its note of
  // minutes is left out where the option has no duration or a duration of 0.
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  return (
    <BlockView>
      <Heading title={t('HOUSE_KEEPING.LABEL_SET_PICTURE')} text={t('HOUSE_KEEPING.CONTENT_SET_PICTURE')} />
      {rooms.length > 0 ? (
        <BlockView style={styles.photos}>
          {rooms.map((room, index) => (
            <BlockView key={room.name} style={index > 0 && styles.line}>
              <RoomPhotos room={room} photos={photosOf(room.name)} />
            </BlockView>
          ))}
          {setUp ? (
            <BlockView vertical style={[styles.setUp, styles.line]}>
              <CountedRow
                name={t('HOUSE_KEEPING.NUMER_ROOM_NEED_TO_SET_UP')}
                note={
                  setUp.duration
                    ? t('HOUSE_KEEPING.MINUTE_PER_ROOM', { t: Math.round(setUp.duration * MINUTES) })
                    : undefined
                }
                quantity={roomsToSetUp}
                most={count(rooms)}
                onChange={(quantity) => dispatch(setNumberRoomNeedToSetUp(quantity))}
                testIDs={{ minus: 'btnMinus_', plus: 'btnIncrement_' }}
              />
            </BlockView>
          ) : null}
        </BlockView>
      ) : (
        <BlockView center gap={12} style={styles.photos} padding={{ vertical: 16 }}>
          <Picture name="imgCamera" width={96} height={96} />
          <CText center color={THEME.COLOR.black3}>
            {t('HOUSE_KEEPING.PLEASE_CHOOSE_ROOM')}
          </CText>
        </BlockView>
      )}
    </BlockView>
  );
}

/**
 * Takes just its two fields, though the screen spreads the whole stay into it.
 */
function Lobby({ lobby, isLobbyChosen }: Pick<Stay, 'lobby' | 'isLobbyChosen'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  // Stands after the hooks on purpose: React needs the same hooks in the same order on each
  // render, and the lobby can come or go when the home type changes.
  if (!lobby) return null;
  // Opens the explanation on demand. The picture follows the window up to a width of 430, less 32
  // for the margins: a window of 390 gives 358, one of 800 gives 398.
  const explain = () =>
    tell(lobby.text, {
      content: (
        <BlockView center gap={THEME.MARGIN.small3}>
          <Picture name="bgCleaningLobby" width={Math.min(width, 430) - 32} fit="cover" />
          <CText center>{t('HOUSE_KEEPING.DESCRIPTION_CLEANING_LOBBY')}</CText>
          <CText bold center color={THEME.PRIMARY_COLOR}>
            {t('HOUSE_KEEPING.TIME_CLEANING_LOBBY', { t: Math.round(lobby.duration * MINUTES) })}
          </CText>
        </BlockView>
      ),
    });
  return (
    <BlockView>
      <Heading title={t('SV_HC_SCR2_DETAIL_EXTRA_SV_TITLE')} />
      <SwitchRow
        isFramed
        title={getTextWithLocale(lobby.text, locale)}
        note={getTextWithLocale(lobby.description, locale)}
        isOn={isLobbyChosen}
        onChange={(isOn) => dispatch(setLobby(isOn))}
        onExplain={explain}
        testID="switchCleaningLobby"
      />
    </BlockView>
  );
}

/** Which rooms are cleaned, and how they are left. */
export default function PostHousekeepingRoomsScreen() {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // The whole slice is selected, so any change to the draft, a new price included, renders this
  // screen again.
  const postTask = useAppSelector((state) => state.postTask);
  const chosen = useAppSelector(postTaskHouseKeeping.read);
  // The function reads the store's state, but only these two slices of it. Handing over an object
  // of the same shape uses the values this render has already selected, so that the stay and the
  // rest of the screen agree.
  const stay = chosenStay({ postTask, postTaskHouseKeeping: chosen });
  const homes = offeredHomes({ postTask });
  const { home, rooms, roomsToSetUp } = stay;

  // A summary for the step's hook, cut down to names, counts and the room numbers; translated
  // texts and photos stay out. The type is undefined until a home is chosen.
  const told = {
    serviceType: home?.name,
    roomNumber: chosen.roomNumber,
    rooms: rooms.map(({ name, quantity }) => ({ name, quantity })),
    totalRoomNeedToSetUp: roomsToSetUp,
    options: chosen.options.map(({ name }) => ({ name })),
  };
  const step = useServiceStep2<'HOUSE_KEEPING'>(told, () => dispatch(leaveDetails('PostHousekeepingRooms')));
  // The dispatch function keeps its identity, so the view is reported when the screen mounts and
  // not again after each choice.
  useEffect(() => {
    dispatch(reportView('DetailInformation', 'ListOfPlaces'));
  }, [dispatch]);

  const choose = async (next: HousekeepingHomeType) => {
    // A press on the tile that is already chosen ends here. Without this check it would ask
    // whether to drop the choices and then report a change from a type to itself.
    if (next.name === home?.name) return;
    // Numbers made only of spaces don't count as a choice, since trimming leaves an empty text.
    // Photos and the count of rooms to set up aren't looked at, as their controls show only while
    // rooms are counted.
    const hasChoices = rooms.length > 0 || stay.isLobbyChosen || chosen.roomNumber.trim();
    const answers = { back: 'BTN_BACK', goOn: 'CONTINUE' } as const;
    const texts = ['HOUSE_KEEPING.CHANGE_TYPE_HOME', 'HOUSE_KEEPING.DESCRIPTION_CHANGE_TYPE_HOME'] as const;
    // The question comes only if something would be lost, so a first choice goes through at once.
    // Only an explicit wish to go on proceeds; going back keeps both the home and its choices.
    if (hasChoices && (await ask(texts, answers)) !== 'goOn') return;
    // Started only after the answer, directly before the change that it is to animate.
    AnimationHelpers.runLayoutAnimation();
    const newHomeType = next.name;
    // The report and the change are handed to the step together. Both arguments are built before
    // the change is made, so the old type is still the one from this render, for example from
    // HOTEL to VILLA. With no earlier home it is a first choice and is reported under another
    // name.
    step.change(
      home
        ? reportClick('DetailInformation', 'ChangeServiceType', { newHomeType, oldHomeType: home.name })
        : reportClick('DetailInformation', 'ChooseServiceType', { newHomeType }),
      chooseHome(next),
    );
  };
  // An empty list of homes tells the frame that the service isn't offered. The edit action on the
  // place opens the list of other places, and the note for villas depends on the name of the
  // chosen type alone.
  return (
    <Step2Frame step={step} title={getTextWithLocale(postTask.service?.text, locale)} isOffered={homes.length > 0}>
      <BlockView gap={THEME.MARGIN.medium2}>
        <PlaceHeader
          icon="icHotelFill"
          name={chosen.chooseHostelData?.locationName}
          address={postTask.address?.address}
          action={
            <Touchable onPress={() => go('ListHostelHouseKeeping')} style={styles.edit} testID="btnChangePlace">
              <CText bold color={THEME.SECONDARY_COLOR}>
                {t('EDIT')}
              </CText>
            </Touchable>
          }
        />
        <CText bold role="heading" size={THEME.FONT_SIZE.big}>
          {t('HOUSE_KEEPING.CHOOSE_HOME_TYPE')}
        </CText>
        <KindTiles
          label={t('HOUSE_KEEPING.CHOOSE_HOME_TYPE')}
          kinds={homes}
          pictureOf={({ icon }) => icon}
          chosen={home?.name}
          onChoose={choose}
          testID={({ name }) => `btnHostelType_${name}`}
        />
      </BlockView>
      {home ? (
        <>
          <RoomCounts home={home} rooms={rooms} />
          <BlockView gap={THEME.MARGIN.small3}>
            {rooms.length > 0 ? <Surcharges /> : null}
            {home.name === 'VILLA' ? <Note content={t('HOUSE_KEEPING.NOTE_FOR_VILLA')} /> : null}
            <ProcessButton onPress={() => go('HousekeepingWorkingProcess')} />
          </BlockView>
          <SetUp {...stay} />
          <Lobby {...stay} />
        </>
      ) : null}
    </Step2Frame>
  );
}

/**
 * Padding and border add up to the same inset whether rooms are counted or not: 1 + 1 = 0 + 2 at
 * the top, 15 + 1 = 14 + 2 at the sides and 13 + 1 = 12 + 2 at the bottom. Whoever changes one of
 * the two styles must change the other, or the content shifts with the first room.
 */
const styles = StyleSheet.create({
  edit: { alignItems: 'flex-end', justifyContent: 'center', minWidth: 44, minHeight: 44 },
  rooms: {
    padding: 1,
    paddingHorizontal: 15,
    paddingBottom: 13,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: 15,
  },
  // The wider frame takes the padding's place, so that nothing moves.
  counted: { padding: 0, paddingHorizontal: 14, paddingBottom: 12, borderWidth: 2, borderColor: THEME.PRIMARY_COLOR },
  numbers: { marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  photos: { paddingHorizontal: 15, borderWidth: 1, borderColor: THEME.BORDER_COLOR, borderRadius: 15 },
  setUp: { minHeight: 68, paddingBottom: 12 },
  line: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
