/*
 * Lets somebody choose between a single visit and a monthly plan, for three kinds of care that
 * share this screen. The route name decides everything that differs: it is the step given to
 * PlanChoice, it picks the two pictures, and it switches on the extras for children. Those extras
 * are a dialog when the screen opens and a link to stories below the choice. PlanChoice hands each
 * tile the function that makes its choice.
 */
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { WorkTimeItem } from '@/components/blocks/WorkTimeItem';
import { PlanChoice } from '@/components/booking/PlanChoice';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Picture } from '@/components/images/Picture';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import { ConfigHelpers } from '@/lib/device/build';
import { isTextLarge } from '@/lib/device/device';
import { tell } from '@/lib/dialogs/dialogs';
import { go, type ScreenProps } from '@/lib/navigation';
import { trackingServiceClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { singleOf } from '@/state/booking/plans';
import { useAppSelector } from '@/state/store';

/** What the service wants to show beside the choice. */
function Banner() {
  const { width } = useWindowDimensions();
  const banner = useAppSelector(singleOf)?.banner;
  // Keeps the proportion of 199 to 112 across the width left between the two side margins. With
  // 398 left the banner is 224 high.
  const height = ((width - 2 * THEME.MARGIN.medium2) * 112) / 199;
  return banner ? (
    <FastImage source={{ uri: banner }} resizeMode="contain" style={[styles.banner, { height }]} />
  ) : null;
}

/** Something for the evening with the children. */
function Stories() {
  const { t } = useTranslations();
  const width = useWindowDimensions().width - 2 * THEME.MARGIN.medium2;
  // The picture is 6.3 times as wide as it is high, so 378 of width gives 60. The button takes
  // this as its minimum height and can grow with its text. With large text the picture is left
  // out, and the words get the full width instead of 45 per cent of it.
  const height = Math.round(width / 6.3);
  return (
    <Touchable
      onPress={() => go('StoryTellingList')}
      testID="btnStories"
      style={[styles.stories, { minHeight: height }]}
    >
      {isTextLarge() ? null : (
        <Picture name="imgStoryCampaign" width={width} height={height} fit="cover" style={StyleSheet.absoluteFill} />
      )}
      <CText bold color={THEME.COLOR.white} style={isTextLarge() ? null : [styles.tell, { maxWidth: 0.45 * width }]}>
        {t('CHILD_CARE.STORIES')}
      </CText>
    </Touchable>
  );
}

/**
 * The routes that may open this screen. A name added here has to get its pictures below as well,
 * since the record must have an entry for each route and doesn't compile without it.
 */
type CareRoute = 'ChildCareChooseWorkingTime' | 'SelectServiceTypeElderlyCare' | 'SelectServiceTypePatientCare';

const PICTURES: Record<CareRoute, { once: PictureName; monthly: PictureName }> = {
  ChildCareChooseWorkingTime: { once: 'childCareOnce', monthly: 'childCareMonthly' },
  SelectServiceTypeElderlyCare: { once: 'elderlyCareOnce', monthly: 'elderlyCareMonthly' },
  SelectServiceTypePatientCare: { once: 'patientCareOnce', monthly: 'patientCareMonthly' },
};

export default function CareChooseWorkingTime({ route: { name } }: ScreenProps<CareRoute>) {
  const { t } = useTranslations();
  // Compared once and used twice, for the dialog and for the stories.
  const isForChildren = name === 'ChildCareChooseWorkingTime';
  // Runs after the first render, and again only if the kind of care changes, so choosing a tile
  // doesn't bring the dialog back. End-to-end tests skip it, as it would lie over the tiles they
  // press. Nothing waits for the dialog to be closed.
  useEffect(() => {
    if (!isForChildren || ConfigHelpers.isE2ETesting) return;
    void tell(
      ['CHILD_CARE_INFO_SUPPORT1', 'CHILD_CARE_INFO_SUPPORT2', 'CHILD_CARE_INFO_SUPPORT3', 'CHILD_CARE_INFO_SUPPORT4'],
      { picture: 'careInfo' },
    );
  }, [isForChildren]);
  // The same report serves both tiles: its third argument tells a plan from a single visit, and
  // the second isn't needed here.
  return (
    <PlanChoice
      step={name}
      below={isForChildren ? <Stories /> : null}
      screenName="ChooseService"
      report={(job, _, isPlan) =>
        trackingServiceClick(job, 'ChooseService', isPlan ? 'ServiceByMonth' : 'ServiceByDay')
      }
      single={(choose) => (
        <WorkTimeItem
          title={t('CHILD_CARE_CHOOSE_DAY_TITLE')}
          content={t('CHILD_CARE_CHOOSE_DAY_CONTENT')}
          image={PICTURES[name].once}
          onPress={choose}
          testID="btnChooseDay"
        />
      )}
      plan={(choose) => (
        <WorkTimeItem
          title={t('CHILD_CARE_CHOOSE_SUB_TITLE')}
          content={t('CHILD_CARE_CHOOSE_SUB_CONTENT')}
          image={PICTURES[name].monthly}
          onPress={choose}
          testID="chooseSubscription"
        />
      )}
    >
      <Banner />
    </PlanChoice>
  );
}

/**
 * The hidden overflow cuts the story picture, which fills its button absolutely, to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  stories: {
    justifyContent: 'center',
    paddingHorizontal: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS_MS,
    overflow: 'hidden',
    backgroundColor: THEME.THIRD_COLOR_1,
  },
  // Above the shelf that the picture shows.
  tell: { lineHeight: 18, marginBottom: 8 },
  banner: { borderRadius: THEME.BORDER_RADIUS_MS, overflow: 'hidden', backgroundColor: THEME.COLOR.lightOrange2 },
});
