/*
 * Lets the customer pick machines, one tab per type and one UnitCard per capacity. The choice
 * lives in the store and is read through chosenUnits, so what the current city lacks drops out
 * here; local state holds just the place in the tabs and whether the recap is open. A tap in the
 * recap runs goTo, which closes it and sets the place, and an effect then scrolls the page. With
 * isTold, the opening of the recap and the chosen devices are reported too.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { PillTabs } from '@/components/choices/PillTabs';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { SERVICE_AC_TYPES, TYPE_AC_SERVICE } from '@/lib/constants/serviceOptions.ts';
import { Colors } from '@/lib/constants/theme.ts';
import { ConfigHelpers } from '@/lib/device/build';
import { AnimationHelpers } from '@/lib/device/device';
import { getTypeServiceAC } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { reportClick } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import type { RefillTexts } from './GasRefillBlock';
import { Recap } from './Recap';
import {
  type AirConditionerUnit,
  capacitiesOf,
  chosenUnits,
  keyOf,
  offeredTypes,
  postTaskAirConditioner,
} from './slice';
import { UnitCard } from './UnitCard';

/**
 * Milliseconds between a change of place and the scroll, which leaves the cards of the new tab
 * time to be laid out.
 */
const AFTER_TAB = 300;

interface UnitChoiceProps {
  onNext: () => void;
  /** What the customer does here is counted. */
  isTold?: boolean;
  refillTexts: RefillTexts;
  /** Below the machines. */
  children?: ReactNode;
}

/** The machines that the city's technicians clean, a tab for each type. */
export function UnitChoice({ onNext, isTold = false, refillTexts, children }: UnitChoiceProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const page = useRef<React.ComponentRef<typeof ScrollView>>(null);
  // Both values sit in one object on purpose: each call of go brings a new object, so the scroll
  // effect runs again even when the same tab and the same end are asked for twice.
  const [place, go] = useState({ index: 0, isAtEnd: false });
  const [isRecapOpen, setRecapOpen] = useState(false);

  const postTask = useAppSelector((state) => state.postTask);
  const chosen = useAppSelector(postTaskAirConditioner.read);
  const units = chosenUnits({ postTask, postTaskAirConditioner: chosen });
  const tabs = getTypeServiceAC(offeredTypes({ postTask }), locale);
  // A change of address can shorten the list. With index 2 and two tabs left, the first tab is
  // shown; with no tabs at all, tab is undefined and the page stays empty.
  const tab = tabs[place.index] ?? tabs[0];

  // The layout animation is set up before the state changes, because it applies to the layout that
  // follows.
  const showRecap = (isOpen: boolean) => {
    if (isTold) {
      dispatch(reportClick('DetailInformationProcessIntro', isOpen ? 'Open' : 'Close'));
    }
    AnimationHelpers.runLayoutAnimation();
    setRecapOpen(isOpen);
  };
  // A reduced copy for the report: names and numbers, without the translated texts or the tab
  // index.
  const devices = units.map(({ hp, quantity, type, options }) => ({
    hp,
    quantity,
    type: type.name,
    options: options?.map((option) => ({ name: option.name, quantity: option.quantity })),
  }));
  // Without isTold the hook gets null in place of the devices. An open recap is closed before the
  // customer moves on, so that it is not still open on the way back.
  const step = useServiceStep2<'AIR_CONDITIONER'>(isTold ? { devices } : null, () => {
    if (isRecapOpen) showRecap(false);
    onNext();
  });

  // Runs on the first render and after each go. The cleanup cancels a waiting scroll, so of two
  // quick changes just the last one moves the page, and none fires after the screen is gone.
  // End-to-end tests jump without animation.
  useEffect(() => {
    const timer = setTimeout(() => {
      const animated = !ConfigHelpers.isE2ETesting;
      if (place.isAtEnd) page.current?.scrollToEnd({ animated });
      else page.current?.scrollTo({ y: 0, animated });
    }, AFTER_TAB);
    return () => clearTimeout(timer);
  }, [place]);

  /** Where the customer chose these machines; the strong ones stand last. */
  const goTo = ({ index, hp }: AirConditionerUnit) => {
    showRecap(false);
    // The index is the tab stored with the machines. A lower bound decides the end of the page: {
    // from: 2, to: null } scrolls down, { from: null, to: 2 } scrolls to the top.
    go({ index, isAtEnd: Boolean(hp.from) });
  };
  const picture = TYPE_AC_SERVICE.find(({ type }) => type === tab?.name)?.imageBackground;
  // The key on the ScrollView gives each tab a fresh one, so no scroll position carries over from
  // the last type. Units and offers are matched by keyOf rather than by identity, since
  // capacitiesOf builds new objects on every render.
  return (
    <Step2Frame
      step={step}
      isOffered={tabs.length > 0}
      scroll={false}
      HeaderComponent={
        <Recap units={units} isOpen={isRecapOpen} onToggle={() => showRecap(!isRecapOpen)} onChoose={goTo} />
      }
    >
      <BlockView gap={THEME.MARGIN.medium2} style={styles.top}>
        <Needed text={!units.length && t('CHOICE_IS_REQUIRED')}>
          <CText bold role="heading" size={THEME.FONT_SIZE.big}>
            {t('POST_TASK_AC_CHOOSE_TYPE')}
          </CText>
        </Needed>
        {tab && tabs.length > 1 ? (
          <PillTabs tabs={tabs} chosen={tab.name} onChoose={({ key }) => go({ index: key, isAtEnd: false })} />
        ) : null}
      </BlockView>
      {tab ? (
        <ScrollView
          key={tab.name}
          ref={page}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.page}
          testID={`${tab.name}_scrollPostTaskStep2AC`}
        >
          {picture ? <Picture name={picture} width={width} style={styles.picture} /> : null}
          {capacitiesOf(tab).map((offer) => (
            <UnitCard
              key={keyOf(offer)}
              offer={offer}
              unit={units.find((unit) => keyOf(unit) === keyOf(offer))}
              index={tab.key}
              refillTexts={refillTexts}
            />
          ))}
          {isTold && tab.name === SERVICE_AC_TYPES.BUILT_IN ? (
            <BlockView
              row
              gap={12}
              padding={15}
              radius={THEME.BORDER_RADIUS}
              backgroundColor={THEME.COLOR.lightOrange2}
            >
              <Icon name="iconNoteAc" />
              <CText bold flex color={Colors.primary800}>
                {t('AC_NOTE_BUILD_IN')}
              </CText>
            </BlockView>
          ) : null}
          {children}
        </ScrollView>
      ) : null}
    </Step2Frame>
  );
}

const styles = StyleSheet.create({
  top: { paddingHorizontal: THEME.MARGIN.medium2, paddingVertical: THEME.MARGIN.medium2 },
  page: { gap: THEME.MARGIN.medium2, paddingHorizontal: THEME.MARGIN.medium2, paddingBottom: THEME.MARGIN.large3 },
  picture: { marginHorizontal: -THEME.MARGIN.medium2 },
});
