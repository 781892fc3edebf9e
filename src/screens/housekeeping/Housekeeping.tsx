import { StyleSheet } from 'react-native';
import { PictureStory, type StoryPlace } from '@/components/blocks/PictureStory';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { SERVICES } from '@/lib/constants/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { isIntroduced, markIntroduced } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { goOn } from '@/state/booking/way';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Places } from './Places';

const PAGES = [
  { picture: 'imgIntroHouseKeeping1', title: 'TITLE_INTRO_HOSTEL_1', text: 'DES_INTRO_HOSTEL_1' },
  { picture: 'imgIntroHouseKeeping2', title: 'TITLE_INTRO_HOSTEL_2', text: 'DES_INTRO_HOSTEL_2' },
  { picture: 'imgIntroHouseKeeping3', title: 'TITLE_INTRO_HOSTEL_3', text: 'DES_INTRO_HOSTEL_3' },
] as const;

function Controls({ isLast, goOn: turn }: StoryPlace) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const end = () => dispatch(markIntroduced(SERVICES.HOUSE_KEEPING));
  return (
    <BottomView border={undefined}>
      {isLast ? (
        <PrimaryButton title={t('CREATE_HOSTEL')} onPress={end} testID="hkIntroBtnCreateHostel" />
      ) : (
        <BlockView row jBetween>
          <Touchable onPress={() => turn(PAGES.length - 1)} testID="hkIntroBtnSkip" style={styles.control}>
            <CText size={16} color={THEME.COLOR.black3}>
              {t('CAMPAIGN_SKIP_BUTTON')}
            </CText>
          </Touchable>
          <Touchable onPress={() => turn()} style={styles.control}>
            <CText bold size={16}>
              {t('NEXT')}
            </CText>
          </Touchable>
        </BlockView>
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

const styles = StyleSheet.create({ control: { justifyContent: 'center', minWidth: 44, height: 56 } });
