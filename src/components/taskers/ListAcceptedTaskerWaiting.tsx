/*
 * Shows what is known while a task still waits: the people who have applied, in pages to swipe
 * through, or a line saying that somebody is being looked for. An empty or missing list of
 * accepted taskers decides between the two. Applicants are sorted and cut into pages on every
 * render, while the state holds just the measured width and the page scrolled to. Pressing an
 * applicant passes that tasker to the caller's handler.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import type { Task, Tasker } from '@/lib/records/task.ts';
import { getTextWaitingTaskerAccept, isChoiceDue } from '@/lib/rules/serviceRules';
import { byLeader } from '@/lib/rules/team';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Avatar } from '../blocks/Avatar';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { cardStyle } from '../layout/boxes';
import { CText } from '../text/CText';
import { TaskerName, TaskerPicture, TaskerRating } from './face';

/**
 * Goes together with the width of 33.33% in the applicant style: change one and the other has to
 * follow, or a page overflows or keeps a gap.
 */
const ON_A_PAGE = 3;
const EDGE = THEME.MARGIN.large;

interface ListProps {
  dataTask: Task;
  onPress?: (tasker: Tasker) => void;
}

/** A task that nobody does yet: who would, or that somebody is being looked for. */
export const ListAcceptedTaskerWaiting = ({ dataTask, onPress }: ListProps) => (
  <BlockView style={styles.box}>
    {dataTask.acceptedTasker?.length ? (
      <Applicants people={dataTask.acceptedTasker} isToChoose={isChoiceDue(dataTask)} onPress={onPress} />
    ) : (
      <Waiting task={dataTask} />
    )}
  </BlockView>
);

/**
 * A task may be meant for one tasker. Text and picture both depend on that tasker's name, so they
 * agree: without a name, the general waiting text and picture are used.
 */
function Waiting({ task: { forceTasker, service } }: { task: Task }) {
  const { t } = useTranslations();
  const text = forceTasker?.name
    ? t('FAV_TASKER.WAITING_TASKER_ACCEPT', { tasker: forceTasker.name })
    : t(getTextWaitingTaskerAccept({ serviceName: service?.name }));
  return (
    <BlockView row horizontal style={styles.waiting}>
      {forceTasker?.name ? (
        <Avatar avatar={forceTasker.avatar} containerStyle={styles.asked} />
      ) : (
        <Picture name="imgWaiting" height={64} />
      )}
      <CText flex color={THEME.COLOR.black3} size={16} testID="titleAccepted">
        {text}
      </CText>
    </BlockView>
  );
}

interface ApplicantsProps {
  people: readonly Tasker[];
  /**
   * Adds a line under the heading when the customer has to pick somebody.
   */
  isToChoose: boolean;
  onPress?: (tasker: Tasker) => void;
}

/**
 * Draws the pages side by side in a horizontal ScrollView, with one dot for each page when there
 * are several.
 */
function Applicants({ people, isToChoose, onPress }: ApplicantsProps) {
  const { t } = useTranslations();
  const window = useWindowDimensions();
  // A first guess from the window, used until onLayout reports the real width. Pages need the
  // exact width of the list, otherwise each swipe would stop a little further off its page.
  const [width, setWidth] = useState(window.width - 2 * (THEME.MARGIN.medium2 + 1));
  // Index of the page scrolled to, counted from 0. It isn't reset when the people change.
  const [current, setCurrent] = useState(0);
  // Sorted before the pages are cut; sorting within each page would leave the leader on whichever
  // page they happened to be.
  const sorted = byLeader(people);
  // Seven people give Math.ceil(7 / 3) = 3 pages, holding places 0 to 2, 3 to 5, and 6 alone.
  // slice stops at the end of the list, so a short last page needs no special case.
  const pages = Array.from({ length: Math.ceil(sorted.length / ON_A_PAGE) }, (_page, index) =>
    sorted.slice(index * ON_A_PAGE, (index + 1) * ON_A_PAGE),
  );
  // Somebody who withdraws may take the last page along.
  const shown = Math.min(current, pages.length - 1);
  // The dot changes halfway between two pages: at a width of 300, an offset of 140 rounds to page
  // 0 and 160 to page 1. A width of 0 is replaced by 1, so the division can't give NaN or
  // Infinity. If the third page disappears while current is 2, shown becomes 1 and the last dot is
  // lit.
  return (
    <BlockView onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <BlockView row horizontal style={styles.title}>
        <Picture name="imgWaiting" height={48} />
        <BlockView flex>
          <CText bold size={16} role="heading" testID="titleAccepted">
            {t('TASKERS_ACCEPTED_TASK')}
          </CText>
          {isToChoose ? <CText color={THEME.COLOR.black3}>{t('ACCEPTED_TASKERS_3')}</CText> : null}
        </BlockView>
      </BlockView>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / (width || 1)))}
      >
        {pages.map((page) => (
          <BlockView key={page[0]?.taskerId} row style={[styles.page, { width }]}>
            {page.map((tasker, place) => (
              <Applicant
                key={tasker.taskerId}
                tasker={tasker}
                onPress={onPress && (() => onPress(tasker))}
                testID={`tasker_${place}`}
              />
            ))}
          </BlockView>
        ))}
      </ScrollView>
      {pages.length > 1 ? (
        <BlockView row center gap={THEME.MARGIN.tiny3} aria-hidden>
          {pages.map((page, index) => (
            <BlockView key={page[0]?.taskerId} style={[styles.dot, index === shown ? styles.currentDot : null]} />
          ))}
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/**
 * The testID counts places within a page, so it starts again at tasker_0 on the next one. Without
 * a handler, the line that invites to the profile is left out.
 */
function Applicant({ tasker, onPress, testID }: { tasker: Tasker; onPress?: () => void; testID: string }) {
  const { t } = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.applicant} testID={testID}>
      <BlockView>
        <TaskerPicture tasker={tasker} part={5} />
        {tasker.isLeader ? <Icon name="crown" size={20} style={styles.crown} /> : null}
      </BlockView>
      <TaskerName center tasker={tasker} />
      <TaskerRating tasker={tasker} />
      {tasker.isLeader ? (
        <CText center size={12} color={THEME.COLOR.black3}>
          {t('PAY_FOR_TASKER_LEADER')}
        </CText>
      ) : null}
      {onPress ? (
        <CText bold center color={THEME.SECONDARY_COLOR} style={styles.more}>
          {t('SEE_PROFILE_ACCOUNT')}
        </CText>
      ) : null}
    </Touchable>
  );
}

/**
 * In the list of dot styles, currentDot comes second and overrides just the colour. The crown lies
 * over the corner of the picture and takes no room from it.
 */
const styles = StyleSheet.create({
  box: { ...cardStyle, paddingVertical: EDGE },
  waiting: { gap: THEME.MARGIN.medium2, paddingHorizontal: EDGE },
  asked: { minHeight: 80 },
  title: { gap: THEME.MARGIN.small3, paddingHorizontal: EDGE },
  page: { paddingHorizontal: THEME.MARGIN.small2, paddingVertical: THEME.MARGIN.small3 },
  applicant: { width: '33.33%', alignItems: 'center', paddingHorizontal: THEME.MARGIN.tiny2 },
  // On one line under names of one line and of two.
  more: { marginTop: 'auto', paddingTop: THEME.MARGIN.tiny3 },
  crown: { position: 'absolute', top: 0, left: 0 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: THEME.COLOR.lightGrey5 },
  currentDot: { backgroundColor: THEME.PRIMARY_COLOR },
});
