/*
 * Leads the customer through a move in five steps that share one screen. The current step is kept
 * in the store, not in the navigation: the button in the bar runs next, the header arrow runs
 * back, and both change it through openStep. The step read from the store then picks title,
 * content and bar together. After step 5 the flow leaves for the review, and a start that is no
 * longer valid is renewed once, when the screen opens.
 */
import './texts';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { Appear } from '@/components/booking/Appear';
import { refuseStart } from '@/components/booking/confirm/checkStart';
import { PriceButton } from '@/components/booking/PriceButton';
import { PriceFrame } from '@/components/booking/PriceFrame';
import { AskAgain } from '@/components/booking/Step2Frame';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { KeyboardAware } from '@/components/inputs/KeyboardAware';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { HeaderIcon } from '@/components/layout/ScreenHeader';
import type { HomeMovingStep } from '@/lib/constants/serviceOptions.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { proposeStart } from '@/state/booking/draft';
import { reportView } from '@/state/booking/serviceClicks';
import { leadTimeOf } from '@/state/booking/visit';
import { goOn } from '@/state/booking/way';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { Furniture } from './Furniture';
import { addHome, HomeStep } from './HomeStep';
import { Overview } from './Overview';
import { StepBar } from './StepBar';
import { homeOf, openStep, postTaskHomeMoving } from './slice';
import { reportStep, SCREENS, TITLES } from './steps';
import { When } from './When';

/**
 * Reads the step from the store at the moment of the press, not from the last render. Step 3, for
 * example, opens step 4 with no look at the date, while step 5 leaves this screen for TaskReview.
 */
const next = (): AppThunk => (dispatch, getState) => {
  const { currentStep: step } = postTaskHomeMoving.read(getState());
  // The date is checked from step 4 on, and once more at step 5. A refusal ends the thunk here, so
  // nothing is reported and the step stays.
  if (step >= 4 && dispatch(refuseStart(getState().postTask.date))) return;
  // Has to come before the step changes, so that the report is made while the store still holds
  // the step being left.
  dispatch(reportStep('Next'));
  // In the other branch the step is 1 to 4, so the sum is 2 to 5 and the cast holds.
  if (step === 5) void dispatch(goOn('PostTaskHomeMoving', 'TaskReview'));
  else dispatch(openStep((step + 1) as HomeMovingStep));
};

const back = (): AppThunk => (dispatch, getState) => {
  const { currentStep: step } = postTaskHomeMoving.read(getState());
  // A second quick tap on the arrow.
  if (step === 1) return;
  // Step 1 has returned above, so this is 1 to 4 and the cast holds.
  const before = (step - 1) as HomeMovingStep;
  dispatch(reportStep('Back'));
  // The screen being opened comes first, then the one being left: from step 3 that is SCREENS[2],
  // SCREENS[3].
  dispatch(reportView(SCREENS[before], SCREENS[step]));
  dispatch(openStep(before));
};

/** A move that was begun some days ago may have lost its start. */
const renewStart = (): AppThunk => (dispatch, getState) => {
  const { detail, timezone } = homeOf(getState(), 'old');
  const { date } = getState().postTask;
  // Without an old home there is nothing to check the date against, so it is left alone. A start
  // that still holds is kept too, as a new proposal would replace what the customer chose.
  if (detail && !PostTaskHelpers.validateDateTime(timezone, date, leadTimeOf(getState()))) dispatch(proposeStart());
};

/** The way on: a home first, its answers next, then at the price of all. */
function Bar({ step }: { step: HomeMovingStep }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const isGuest = useAppSelector(({ app }) => !app.user);
  // Steps 3 to 5 get 'old' as well, but the two values read with it matter in steps 1 and 2 alone.
  const which = step === 2 ? 'new' : 'old';
  // Both selectors stand above the first return, because hooks must run in the same order on each
  // render.
  const hasHome = useAppSelector((state) => Boolean(homeOf(state, which).detail));
  const isServed = useAppSelector((state) => Boolean(homeOf(state, which).offer));
  // Comes before the test for a home, so a guest is asked to log in and not to add an address.
  if (step <= 2 && isGuest) {
    return (
      <BottomView>
        <PrimaryButton
          title={t('SIGN_UP_NOW')}
          onPress={() => ModalHelpers.showLogin()}
          testID="loginNowBtnHomeMoving"
        />
      </BottomView>
    );
  }
  if (step <= 2 && !hasHome) {
    return (
      <BottomView>
        <PrimaryButton
          type="outline"
          title={t('ADD_ADDRESS')}
          left={<Icon bold name="plus" size={20} color={THEME.SECONDARY_COLOR} />}
          onPress={() => dispatch(addHome(which, t(TITLES[step])))}
          testID="addNewAddressBtnHomeMoving"
        />
      </BottomView>
    );
  }
  // The first step has its own button without a price, disabled until the old home has an offer.
  // Steps 2 to 5 fall through to the button with the price.
  if (step === 1) {
    return (
      <PriceFrame isDisabled={!isServed} isGreyWhenDisabled onPress={() => dispatch(next())} testID="btnNextMoving" />
    );
  }
  return (
    <>
      <PriceButton testID="btnNextMoving" isUseAnimation onPress={() => dispatch(next())} />
      <AskAgain />
    </>
  );
}

/**
 * These elements are made once, when the module loads, so the screen can't pass them props; the
 * steps have to read their state themselves. The satisfies clause makes the compiler ask for an
 * entry for each step.
 */
const CONTENT = {
  1: <HomeStep which="old" />,
  2: <HomeStep which="new" />,
  3: <Furniture />,
  4: <When />,
  5: <Overview />,
} satisfies Record<HomeMovingStep, React.ReactNode>;

/** A move from one home to another, in five steps on one screen. */
export default function PostTaskHomeMovingScreen() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const step = useAppSelector((state) => postTaskHomeMoving.read(state).currentStep);

  // As an effect event it can stay out of the dependency list, so the effect below runs when the
  // screen mounts and not at each change of step.
  const open = useEffectEvent(() => {
    dispatch(renewStart());
    dispatch(reportView('CurrentLocation'));
  });
  useEffect(() => open(), []);

  // The step is the key of KeyboardAware, so a new step mounts a new tree: scrolling starts at the
  // top, Appear plays again, and the two HomeStep elements of steps 1 and 2 don't share local
  // state.
  return (
    <Screen
      title={t(TITLES[step])}
      // From the first step, the way back leaves the booking.
      onBack={step > 1 ? () => dispatch(back()) : undefined}
      backTestID="header-back"
      action={
        <HeaderIcon
          name="icInformation"
          label={t('STEP_2.ABOUT_SERVICE')}
          onPress={() => go('IntroHomeMovingService', { isHideButton: true, entryPoint: SCREENS[step] })}
        />
      }
      scroll={false}
      bar={<Bar step={step} />}
    >
      <StepBar current={step} />
      <KeyboardAware key={step} style={styles.fill} contentContainerStyle={styles.content}>
        <Appear duration={250}>
          <BlockView gap={THEME.MARGIN.large3}>{CONTENT[step]}</BlockView>
        </Appear>
      </KeyboardAware>
    </Screen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: {
    flexGrow: 1,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingTop: THEME.MARGIN.medium2,
    paddingBottom: THEME.MARGIN.large2,
  },
});
