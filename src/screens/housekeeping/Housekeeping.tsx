/*
 * Shows an introduction until the service is marked as introduced, and the choice of places from
 * then on. The switch rests on the store, not on navigation: the last button of the introduction
 * dispatches the mark, the selector changes and the same screen renders the places. Choosing one
 * of them moves the booking on from its second step.
 */
import { PictureStory, type StoryPlace } from '@/components/blocks/PictureStory';
import { StoryControls } from '@/components/blocks/StoryControls';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BottomView } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { SERVICES } from '@/lib/constants/services.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { isIntroduced, markIntroduced } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { goOn } from '@/state/booking/way';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Places } from './Places';

/**
 * Shown in this order. Controls takes the last index from the length, so adding a page needs no
 * change to the buttons.
 */
const PAGES = [
  { picture: 'imgIntroHouseKeeping1', title: 'TITLE_INTRO_HOSTEL_1', text: 'DES_INTRO_HOSTEL_1' },
  { picture: 'imgIntroHouseKeeping2', title: 'TITLE_INTRO_HOSTEL_2', text: 'DES_INTRO_HOSTEL_2' },
  { picture: 'imgIntroHouseKeeping3', title: 'TITLE_INTRO_HOSTEL_3', text: 'DES_INTRO_HOSTEL_3' },
] as const;

/**
 * The story's goOn is renamed to turn because the module also imports a goOn that moves the
 * booking on. Skipping turns to the last page, index 2 of three, instead of ending the story, so
 * the introduction is left through the button there.
 */
function Controls({ isLast, goOn: turn }: StoryPlace) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // No navigation is needed here: once the mark is in the store, the screen replaces the
  // introduction by itself.
  const end = () => dispatch(markIntroduced(SERVICES.HOUSE_KEEPING));
  return (
    <BottomView border={undefined}>
      {isLast ? (
        <PrimaryButton title={t('CREATE_HOSTEL')} onPress={end} testID="hkIntroBtnCreateHostel" />
      ) : (
        <StoryControls
          onSkip={() => turn(PAGES.length - 1)}
          onNext={() => turn()}
          testIDs={{ skip: 'hkIntroBtnSkip', next: 'hkIntroBtnNext' }}
        />
      )}
    </BottomView>
  );
}

/** What the service does for whoever has guests, seen once. */
function IntroHouseKeeping() {
  const { locale } = useTranslations();
  const { text } = useAppSelector(PostTaskSelector.service);
  return (
    <Screen title={getTextWithLocale(text, locale)} scroll={false}>
      <PictureStory pages={PAGES} Footer={Controls} />
    </Screen>
  );
}

/** Where the guests stay whose rooms are cleaned. */
export default function PostHousekeepingStep2Screen() {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(isIntroduced(SERVICES.HOUSE_KEEPING));
  return isKnown ? <Places onChoose={() => dispatch(goOn('PostTaskStep2'))} /> : <IntroHouseKeeping />;
}
