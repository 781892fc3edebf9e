/*
 * Lets the customer put together a shelf of favourite services and save it. Until the first change
 * the stored names are shown; after that a local copy takes over, and both the shelf and the
 * cupboards below are derived from it on each render. The store is updated only once the server
 * has accepted the list. Leaving with a list that differs from the stored one asks first whether
 * to save or discard it.
 */
import './texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { addFavoriteServiceAPI } from '@/api/settings';
import { Note } from '@/components/blocks/CustomWarning';
import { HalfSun } from '@/components/blocks/HalfSun';
import { Appear } from '@/components/booking/Appear';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BandScreen } from '@/components/layout/BandScreen';
import { BlockView } from '@/components/layout/BlockView';
import { Cupboard } from '@/components/services/Cupboard';
import type { ShelfThing } from '@/components/services/Shelf';
import { useServiceThing } from '@/components/services/useServiceThing';
import { CText } from '@/components/text/CText';
import { HOME_SERVICES } from '@/lib/constants/services.ts';
import { AnimationHelpers } from '@/lib/device/device';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { type ScreenProps, useWayOut } from '@/lib/navigation';
import type { Service } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector, updateFavoriteService } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { MOST_FAVORITES, servicesNamed, useFavorites } from './favorites';
import { sortByKind } from './kinds';

const Mark = ({ sign }: { sign: 'plus' | 'minus' }) => (
  <Appear duration={100}>
    <BlockView center style={[styles.mark, sign === 'plus' && styles.plus]}>
      <Icon bold name={sign} size={12} color={sign === 'plus' ? THEME.SECONDARY_COLOR : THEME.COLOR.black3} />
    </BlockView>
  </Appear>
);

/**
 * Dropping the empty part before joining avoids a stray space when a service has no second label.
 * The result names the service in the hints for adding and taking away.
 */
const nameOf = ({ label, subLabel }: ShelfThing): string => [label, subLabel].filter(Boolean).join(' ');

/**
 * Shaped as the mapper of Array.from, which passes an undefined value and the index. The index
 * counts free places only, so the first is free0 however many services stand before it.
 */
const freePlace = (_: unknown, index: number): ShelfThing => ({
  key: `free${index}`,
  label: '',
  object: <BlockView style={styles.free} />,
});

/** The customer puts services on a shelf of their own, and takes them away. */
export default function FavoriteServices({ navigation }: ScreenProps<'FavoriteServices'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const toThing = useServiceThing();
  const offered = useAppSelector(AppSelector.services);
  const before = useFavorites().map(({ name }) => name);
  const [changed, setNames] = useState<typeof before>();
  // Undefined means nothing was changed yet. An empty array is a real choice, which ?? keeps, so a
  // shelf that was cleared does not fill up again from the store.
  const names = changed ?? before;
  const chosen = servicesNamed(names, offered);

  const change = (next: Service[]) => {
    // Has to come before the state changes, as React Native animates the layout that follows the
    // call.
    AnimationHelpers.runLayoutAnimation();
    setNames(next.map(({ name }) => name));
  };
  const add = (service: Service) => {
    // A full shelf leaves the list as it is and says so; nothing is pushed out to make room.
    if (chosen.length < MOST_FAVORITES) change([...chosen, service]);
    else ToastHelpers.showWarning({ message: t('EXPLORE.MAX_FAVORITE_MESSAGE', { max: MOST_FAVORITES }) });
  };
  // Takes the way out as an argument because it has two callers: the button passes the guarded
  // one, the dialog the one that leaves at once.
  const save = async (leave: () => void) => {
    // Read from chosen rather than names, so only names that were matched to a service are sent.
    const services = chosen.map(({ name }) => name);
    const result = await addFavoriteServiceAPI({ services });
    // Returns before the store is touched or the screen is left, so after a failure the customer
    // still has the changed list in front of them.
    if (!result.isSuccess) return handleError(result.error);
    dispatch(updateFavoriteService(services));
    leave();
  };
  const leave = useWayOut(navigation, async (discard) => {
    // Order counts: with A,B stored, taking A away and adding it again gives B,A, which is asked
    // about as a change.
    if (names.join() === before.join()) return discard();
    const answer = await ask('EXPLORE.SAVE_FAVORITES', { discard: 'EXPLORE.NOT_SAVE', save: 'SAVE' });
    // An answer other than these two does nothing, and the customer stays on the screen.
    if (answer === 'discard') discard();
    if (answer === 'save') await save(discard);
  });

  // Only the minus mark takes the service away. The filter compares by reference, which works
  // because service is itself an element of chosen.
  const onShelf = (service: Service): ShelfThing => {
    const thing = toThing(service);
    return {
      ...thing,
      badges: (
        <Touchable
          aria-label={t('EXPLORE.TAKE_AWAY', { service: nameOf(thing) })}
          onPress={() => change(chosen.filter((other) => other !== service))}
          style={styles.target}
          testID={`minus-${service.name}`}
        >
          <Mark sign="minus" />
        </Touchable>
      ),
    };
  };
  // Here the whole thing is pressed to add it, so the plus mark is a plain view and the spoken
  // hint sits on the thing itself.
  const below = (service: Service): ShelfThing => {
    const thing = toThing(service);
    return {
      ...thing,
      hint: t('EXPLORE.ADD', { service: nameOf(thing) }),
      badges: (
        <BlockView style={styles.target} testID={`plus-${service.name}`}>
          <Mark sign="plus" />
        </BlockView>
      ),
      onPress: () => add(service),
      testID: `postTaskService${service.name}`,
    };
  };
  // Also compares by reference: chosen has to hold the very objects of offered, or a service would
  // appear on the shelf and below it at once.
  const others = offered.filter((service) => !chosen.includes(service));
  return (
    <BandScreen
      title={t('DISCOVER_VINDARO')}
      question={t('EXPLORE.PICK', { max: MOST_FAVORITES })}
      scene={<HalfSun />}
      footer={<PrimaryButton title={t('SAVE')} onPress={() => save(leave)} testID="btnSaveFavorites" />}
      testID="favoriteServices"
    >
      <BlockView gap={THEME.MARGIN.medium2}>
        <Cupboard
          title={t('MY_FAVORITES')}
          action={
            <CText bold color={THEME.COLOR.black3} aria-live="polite">
              {t('EXPLORE.CHOSEN', { chosen: chosen.length, max: MOST_FAVORITES })}
            </CText>
          }
          note={<Note content={t('EXPLORE.HOW_TO', { shown: HOME_SERVICES })} style={styles.note} />}
          things={[...chosen.map(onShelf), ...Array.from({ length: MOST_FAVORITES - chosen.length }, freePlace)]}
        />
        {sortByKind(others).map(({ title, services }) => (
          <Cupboard key={title} title={t(title)} things={services.map(below)} />
        ))}
      </BlockView>
    </BandScreen>
  );
}

/**
 * The target is 26 larger than the mark of 18, so a margin of -13 on each side takes the
 * difference back and the layout does not grow. The top and right values depart from it to place
 * the mark. When the size of either changes, the margins have to change too.
 */
const styles = StyleSheet.create({
  mark: {
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    backgroundColor: THEME.COLOR.white,
  },
  plus: { borderColor: THEME.SECONDARY_COLOR },
  // As large as a finger, around the mark at the object's upper right.
  target: {
    width: 44,
    height: 44,
    margin: -13,
    marginTop: -17,
    marginRight: -5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  free: {
    width: 53,
    height: 53,
    marginBottom: 3,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: THEME.COLOR.lightOrange6,
    borderRadius: 13,
  },
  note: { marginHorizontal: THEME.MARGIN.medium2 },
});
