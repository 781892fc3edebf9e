/*
 * Asks for one home of the move, the old or the new one, as told by which. HomeStep picks the view
 * from the store: a guest gets a notice, a customer without a home for this step gets the list of
 * places, and one with a home gets its details. Choosing a place dispatches chooseHome, and the
 * edit button by the address leads to leaveHome, so the views swap through the store and not by
 * navigation. HomeDetail then asks for the kind, the size and the ways in.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { Note } from '@/components/blocks/CustomWarning';
import { Question } from '@/components/booking/Question';
import { PillButton } from '@/components/buttons/PillButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Counter } from '@/components/choices/Counter';
import { Icon } from '@/components/images/Icon';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { LocationEmpty } from '@/components/locations/LocationEmpty';
import { LocationItem } from '@/components/locations/LocationItem';
import { NotSupportCityPage } from '@/components/locations/NotSupportCityPage';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { HOME_MOVING_CONFIG } from '@/lib/constants/serviceOptions.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import { writeBelowStreet, writePlace, writeStreet } from '@/lib/places/place';
import type { MovingOption } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { placesToChoose } from '@/state/booking/bookingPlace';
import { reportClick } from '@/state/booking/serviceClicks';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { Answer } from './Answer';
import { KindCards } from './KindCards';
import { OptionBox } from './OptionBox';
import {
  canStayInBuilding,
  changeWay,
  chooseArea,
  chooseHome,
  chooseKind,
  homeOf,
  leaveHome,
  offeredKinds,
  postTaskHomeMoving,
  stayInBuilding,
  type Which,
} from './slice';
import { SCREENS, TITLES } from './steps';

/**
 * Where each home stands in TITLES and SCREENS, which are indexed by step.
 */
const STEP = { old: 1, new: 2 } as const;

/**
 * The new address comes back through a callback: opening the page changes nothing in the store,
 * and chooseHome runs only once AddNewLocation calls back with a place.
 */
export const addHome =
  (which: Which, title: string): AppThunk =>
  (dispatch) =>
    go('AddNewLocation', { title, onAddAddressSuccess: (place) => void dispatch(chooseHome(which, place)) });

/**
 * Waits for the dialog, then acts on 'go' alone; any other outcome changes nothing.
 */
const askForBuilding = (): AppThunk<Promise<void>> => async (dispatch) => {
  const answer = await ask(
    'MOVING.TRANSPORTATION_IN_THE_SAME_BUILDING_DES_1',
    { back: 'BTN_BACK', go: { text: 'CONTINUE', testID: 'confirmAddInBuildingButton' } },
    {
      title: 'MOVING.TRANSPORTATION_IN_THE_SAME_BUILDING',
      picture: 'imgInBuilding',
      testID: 'confirmAddInBuildingView',
    },
  );
  if (answer === 'go') dispatch(stayInBuilding());
};

/** How long the list stands there before whoever has no place yet is led on. */
const PAUSE = 500;

/** The places of the customer, without the other home. */
function HomeList({ which }: { which: Which }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // The other home's address is taken out of this list, so the same place cannot be picked from it
  // for both homes. Addresses are compared as written text, so two entries that read the same
  // count as one place.
  const other = useAppSelector((state) => homeOf(state, which === 'old' ? 'new' : 'old').detail?.addressDetail);
  const places = useAppSelector((state) => placesToChoose(state.app.user, state.postTask), isSameText).filter(
    (place) => !other || writePlace(place) !== writePlace(other),
  );
  // Staying in the building is offered in the new home's step alone, and only if canStayInBuilding
  // agrees.
  const hasBuilding = useAppSelector((state) => which === 'new' && canStayInBuilding(state));
  // Counted after the filter: a customer whose single place is already the old home has an empty
  // list in the second step.
  const isEmpty = places.length === 0;

  // An effect event sees the current which and t without being a dependency, so a change of
  // language does not restart the timer.
  const lead = useEffectEvent(() => dispatch(addHome(which, t(TITLES[STEP[which]]))));
  useEffect(() => {
    // With the building button on show the customer still has something to choose here, so nobody
    // is led on.
    if (!isEmpty || hasBuilding) return undefined;
    const timer = setTimeout(() => lead(), PAUSE);
    // If a place turns up or the list goes away within the 500 ms, the timer is dropped, so the
    // address page does not open over a list that has places by then.
    return () => clearTimeout(timer);
  }, [isEmpty, hasBuilding]);

  return (
    <Question isFirst title={t(which === 'old' ? 'MOVING.WHERE_FROM' : 'MOVING.WHERE_TO')}>
      {hasBuilding ? (
        <Touchable onPress={() => dispatch(askForBuilding())} style={styles.building} testID="addIsInBuildingButton">
          <Icon name="map-marker-alt" size={20} color={THEME.SECONDARY_COLOR} />
          <CText bold flexShrink color={THEME.SECONDARY_COLOR}>
            {t('MOVING.TRANSPORTATION_IN_THE_SAME_BUILDING')}
          </CText>
        </Touchable>
      ) : null}
      {isEmpty ? <LocationEmpty /> : null}
      {places.map((place, index) => (
        <LocationItem
          key={place._id ?? `${place.lat}-${place.lng}`}
          shortAddress={place.shortAddress}
          address={writeBelowStreet(place)}
          onPress={() => dispatch(chooseHome(which, place))}
          isShowUpdate={Boolean(place._id)}
          onPressUpdate={() => go('EditLocation', { location: place })}
          testIDs={{ item: `address${index + 1}` }}
        />
      ))}
    </Question>
  );
}

/**
 * Keyed by the option's name; a name not listed gets the fallback icon in WayIn.
 */
const ICONS: Partial<Record<string, IconName>> = {
  stairsTransport: 'optionStairs',
  garage: 'optionGarage',
  byroad: 'optionByroad',
  elevatorTransport: 'optionElevator',
};

/**
 * Bounds and step for the width of a byroad; min is also the width it begins with.
 */
const { min, max, step: WIDTH_STEP } = HOME_MOVING_CONFIG.widthByroad;

/** One way in: by a switch, or with what has to be known about it. */
function WayIn({ which, way, startsOpen }: { which: Which; way: MovingOption; startsOpen: boolean }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { name, text, options = [] } = way;
  // Undefined means this way is not chosen; the switch, the value shown and the width all follow
  // from this one entry.
  const chosen = useAppSelector(
    (state) => homeOf(state, which).detail?.options?.find((option) => option.name === name),
    isSameText,
  );
  const change = (next: Parameters<typeof changeWay>[2]) => dispatch(changeWay(which, name, next));
  const isLane = name === 'byroad';
  const width = chosen?.width ?? min;
  const label = getTextWithLocale(text, locale);
  const isOn = Boolean(chosen);
  const common = { icon: ICONS[name] ?? 'icSettingWaterHeater', label, isOn, testID: `movingOption_${name}` } as const;
  // A way without options is a plain yes or no, so one switch sets the entry or takes it back with
  // null.
  if (options.length === 0) {
    return <OptionBox {...common} onSwitch={() => change(chosen ? null : { name, text })} />;
  }
  return (
    <OptionBox
      {...common}
      value={chosen?.option && getTextWithLocale(chosen.option.text, locale)}
      startsOpen={startsOpen}
    >
      {(close) => (
        <>
          <Grid columns={2}>
            {options.map((option) => {
              const isChosen = chosen?.option?.name === option.name;
              return (
                <Answer
                  key={option.name}
                  isOptional
                  title={getTextWithLocale(option.text, locale)}
                  isChosen={isChosen}
                  onPress={() => {
                    // Tapping the chosen option takes back the whole way, width included. For a
                    // byroad the width is saved with the option at once: min at first, while a
                    // width already set is kept when the customer moves to another option.
                    change(isChosen ? null : { name, text, option, ...(isLane && { width }) });
                    // The width is asked next.
                    if (!isLane || isChosen) close();
                  }}
                  testID={`movingOption_${name}_${option.name}`}
                />
              );
            })}
          </Grid>
          {isLane && chosen ? (
            <BlockView gap={8}>
              <CText>{t('MOVING.CHOOSE_WIDTH_BYROAD')}</CText>
              <Counter
                isWide
                name={t('MOVING.CHOOSE_WIDTH_BYROAD')}
                quantity={width}
                from={min}
                most={max}
                step={WIDTH_STEP}
                onChange={(next) => change({ ...chosen, width: next })}
                testIDs={{ minus: 'minusWidthByroad', plus: 'plusWidthByroad', count: 'widthByroad' }}
              />
            </BlockView>
          ) : null}
        </>
      )}
    </OptionBox>
  );
}

const askToLeave =
  (which: Which): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Before a kind is chosen nothing is asked, and the answer is simply true. Otherwise the
    // dialog opens, and the answer is what the customer chose in it.
    const answer =
      !homeOf(getState(), which).kind ||
      (await ask(
        which === 'old' ? 'MOVING.CONFIRM_CHANGE_DES' : 'MOVING.CONFIRM_CHANGE_NEW_DES',
        { keep: 'ANSWER.KEEP', change: { text: 'CONTINUE', testID: 'confirmChangeHomeTypeButton' } },
        { title: 'MOVING.CONFIRM_CHANGE', picture: 'imgChangeLocation', testID: 'confirmChangeHomeTypeView' },
      ));
    // Two values mean yes: true for not asked and 'change' for confirmed. Anything else leaves the
    // home as it is.
    if (answer === true || answer === 'change') dispatch(leaveHome(which));
  };

/** What kind of home it is, how large, and how one gets in with a sofa. */
function HomeDetail({ which }: { which: Which }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Without an offer, the page for an unsupported city stands in for the kind question. The key of
  // each way includes the kind's name, so after a change of kind the boxes start afresh instead of
  // keeping their open state.
  const { detail, offer, kind, ways } = useAppSelector((state) => homeOf(state, which), isSameText);
  const kinds = useAppSelector((state) => offeredKinds(state, which), isSameText);
  // In the same building the kind question is left out and the ways with options start open.
  const isInBuilding = useAppSelector((state) => which === 'new' && postTaskHomeMoving.read(state).isInBuilding);
  // The first kind that is not the chosen one; the button under the sizes switches straight to it.
  const other = kinds.find(({ name }) => name !== kind?.name);
  const choose = (next: (typeof kinds)[number]) => {
    // A tap on the kind already chosen stops here, so it is neither reported nor chosen anew.
    if (next.name === kind?.name) return;
    const info = { newHomeType: next.name, oldHomeType: kind?.name ?? '' };
    // Only a switch is reported; a first choice has no kind to come from.
    if (kind) dispatch(reportClick(SCREENS[STEP[which]], 'ChangeHouseType', info));
    dispatch(chooseKind(which, next));
  };
  // The size question below is for the old home alone; the new home's size is asked in Cleanings,
  // once a cleaning is wanted there.
  return (
    <>
      <BlockView row horizontal gap={8} style={styles.address}>
        <Icon name="icLocationFill" size={20} color={THEME.PRIMARY_COLOR} />
        <CText bold flex numberOfLines={2} testID="movingAddress">
          {writeStreet(detail?.addressDetail ?? {})}
        </CText>
        <PillButton title={t('EDIT')} onPress={() => dispatch(askToLeave(which))} testID="changeMovingAddress" />
      </BlockView>
      {offer ? null : <NotSupportCityPage />}
      {isInBuilding ? <Note content={t('MOVING.TRANSPORTATION_IN_THE_SAME_BUILDING_DES_3')} /> : null}
      {offer && !isInBuilding ? (
        <Question isFirst title={t('MOVING.CHOOSE_HOME_TYPE')}>
          <Needed text={!kind && t('CHOICE_IS_REQUIRED')}>
            <KindCards label={t('MOVING.CHOOSE_HOME_TYPE')} kinds={kinds} chosen={kind?.name} onChoose={choose} />
          </Needed>
        </Question>
      ) : null}
      {which === 'old' && kind && kind.type.length > 0 ? (
        <Question title={t('MOVING.AREA_QUESTION')}>
          <Needed text={!detail?.homeType?.type && t('CHOICE_IS_REQUIRED')}>
            <Grid columns={2} role="radiogroup" aria-label={t('MOVING.AREA_QUESTION')}>
              {kind.type.map((area) => (
                <Answer
                  key={area.name}
                  title={getTextWithLocale(area.text, locale)}
                  note={area.description && getTextWithLocale(area.description, locale)}
                  isChosen={area.name === detail?.homeType?.type?.name}
                  onPress={() => dispatch(chooseArea(which, area))}
                  testID={`movingArea_${area.name}`}
                />
              ))}
            </Grid>
          </Needed>
          {other ? (
            <Touchable onPress={() => choose(other)} style={styles.other} testID="changeHomeTypeMovingBtn">
              <CText bold center size={THEME.FONT_SIZE.medium2} color={THEME.SECONDARY_COLOR}>
                {t('MOVING.CHANGE_HOME_TYPE')}
              </CText>
            </Touchable>
          ) : null}
        </Question>
      ) : null}
      {which === 'old' && kind?.name === 'HOME' ? (
        <Note look="warning" content={t('MOVING.WARNING_HOME_TYPE_HOUSE')} testID="warningHomeTypeHouseTxt" />
      ) : null}
      {ways.length > 0 ? (
        <Question title={t('MOVING.OPTION')}>
          {ways.map((way) => (
            <WayIn key={`${kind?.name}_${way.name}`} which={which} way={way} startsOpen={isInBuilding} />
          ))}
        </Question>
      ) : null}
    </>
  );
}

/** The first two steps: a home from the customer's places, then what the movers find there. */
export function HomeStep({ which }: { which: Which }) {
  const { t } = useTranslations();
  const isGuest = useAppSelector(({ app }) => !app.user);
  // Reduced to a boolean, so HomeStep itself redraws when a home is chosen or left, not for each
  // change within it.
  const hasAddress = useAppSelector((state) => Boolean(homeOf(state, which).detail));
  if (isGuest) {
    return (
      <LocationEmpty
        testID="notLoginHomeMovingTxt"
        label={`${t('MOVING.LOCATION_EMPTY')}\n\n${t('WELCOME_BACK_DES')}`}
      />
    );
  }
  return hasAddress ? <HomeDetail which={which} /> : <HomeList which={which} />;
}

/**
 * The address row is at least 44 high but gives back 8 above and below, so at that height it takes
 * up 28 in the column.
 */
const styles = StyleSheet.create({
  address: { minHeight: 44, marginVertical: -8 },
  other: { justifyContent: 'center', minHeight: 44 },
  building: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 52,
    padding: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: THEME.SECONDARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
