/*
 * Shows the building blocks of pages in their states: loading, empty, failed and done, then notes,
 * scores, toolbars, folding texts and options. Most states are plain elements with fixed props and
 * handlers that do nothing. Two need a component of their own: Folding, because it calls a hook,
 * and ThaiTerms, because it has to set the country before its content renders. Blocks that fill
 * their parent are put in a Phone or in a box of fixed height.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';
import { Avatar, AvatarProfile } from '@/components/blocks/Avatar';
import { BoxDropDow } from '@/components/blocks/BoxDropDow';
import CircularProgress from '@/components/blocks/CircularProgress';
import { Collapsible, SeeMore } from '@/components/blocks/Clipped';
import { CustomWarning, Note } from '@/components/blocks/CustomWarning';
import { DoneScene } from '@/components/blocks/DoneScene';
import ErrorFallback from '@/components/blocks/ErrorFallback';
import HelpCenterItem from '@/components/blocks/HelpCenterItem';
import IncentiveCard from '@/components/blocks/IncentiveCard';
import { MarqueeText } from '@/components/blocks/MarqueeText';
import { Rating } from '@/components/blocks/Rating';
import { ServiceGuaranteed } from '@/components/blocks/ServiceGuaranteed';
import { SettingsError } from '@/components/blocks/SettingsError';
import { Shimmer } from '@/components/blocks/Shimmer';
import { SofaHeaderChooseType } from '@/components/blocks/SofaHeaderChooseType';
import { Spinner } from '@/components/blocks/Spinner';
import { DataNotFound, EmptyScreenDefault, EmptyState, FailedState } from '@/components/blocks/StatePage';
import { Submit } from '@/components/blocks/Submit';
import { Skeleton, SkeletonListFriend, SkeletonListReward } from '@/components/blocks/skeletons';
import { TaskStatus } from '@/components/blocks/TaskStatus';
import { TimeGiftChat } from '@/components/blocks/TimeGiftChat';
import { TermsAndConditions, TermsOfUseServices } from '@/components/blocks/terms';
import {
  AnimFlatList,
  AnimScrollView,
  BackButton,
  BackButtonV2,
  Toolbar,
  useToolbar,
} from '@/components/blocks/toolbars';
import { WorkTimeItem } from '@/components/blocks/WorkTimeItem';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { ServiceIntroPage } from '@/components/services/ServiceIntroPage';
import { CText } from '@/components/text/CText';
import { TASK_STATUS } from '@/lib/constants/services';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { store } from '@/state/store';
import { type GallerySection, Phone } from '../section';

/**
 * Stands in for work that takes time: each call gives a new promise that resolves after 2000 ms
 * and never rejects. As the handler of FailedState, SettingsError and Submit it leaves two seconds
 * in which to see how they look while they wait. A handler that returns nothing would give them no
 * promise to wait for.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 2000));
/**
 * Several sentences, so that the text runs over many lines on a narrow screen. The folding page
 * and the texts that open share it; a much shorter one could leave them with little to fold or
 * clip.
 */
const LONG =
  'Our taskers bring what they need, work through your home room by room, and leave it the way you like it. Tell them what matters most to you, and they begin there. If something is not right, tell us on the same day and we put it right.';
/**
 * Builds a text by locale from one wording: text('Sofa') gives "Sofa" under en, vi, th, ko and id.
 * Changing between these languages in the gallery therefore leaves such names as they are, while
 * texts that come from translations change.
 */
const text = (en: string) => ({ en, vi: en, th: en, ko: en, id: en });

/**
 * The height and the scroll handler come from the same useToolbar call and go to the same scroll
 * view, so what the hook hears about is the very content it made room for. Taking them from two
 * calls would split that state. It is a component because a hook cannot run while the list of
 * sections is being built.
 */
function Folding() {
  const { toolbarHeight, onScrollWithToolbar } = useToolbar();
  // The outer block takes the height of its parent, which is a box of 240 in the section. Without
  // such a bound the scroll view would grow with its content and there would be nothing to scroll.
  // The back button stands outside the scroll view, so it does not move with the text.
  return (
    <BlockView flex>
      <BackButtonV2 onPress={() => {}} />
      <AnimScrollView toolbarHeight={toolbarHeight} onScroll={onScrollWithToolbar}>
        <BlockView padding={16}>
          <CText>{LONG}</CText>
        </BlockView>
      </AnimScrollView>
    </BlockView>
  );
}

/** Only there are they shown. */
function ThaiTerms() {
  // The initial function of useState is used for its effect and its result is dropped. It runs
  // during the first render, before the terms below render, so they already find TH; useEffect
  // would run only after they had rendered once. Later renders do not call it again. The country
  // is global, so it reaches the whole gallery and not just these two.
  useState(() => setCountryCodeToGlobal('TH'));
  // The only state in this group with a store around it. Another block that starts to read from
  // the store needs its own Provider, or react-redux throws when it renders.
  return (
    <Provider store={store}>
      <TermsAndConditions serviceName="AIR_CONDITIONER_SERVICE" style={{ marginBottom: 16 }} />
      <TermsOfUseServices />
    </Provider>
  );
}

/**
 * Values are picked for their edges: ratings of 4.5, 4.3 and 0, a ring at 0, one with its
 * defaults, and one at 75 that starts at 90 degrees and runs counterclockwise. TaskStatus goes
 * through all of TASK_STATUS, so a new status shows up by itself. Where a choice is fixed, as with
 * typeSelected on the sofa, a press changes nothing, because onChangeValue drops what it is told.
 */
export const sections: GallerySection[] = [
  {
    title: 'Four states',
    states: {
      loading: <Skeleton shape="cards" rows={2} />,
      empty: (
        <Phone>
          <EmptyState
            picture="schedule-empty"
            message={'Nothing planned yet.\nWhat can we take off your hands?'}
            button={{ title: 'Book a task', onPress: () => {} }}
          />
        </Phone>
      ),
      failed: (
        <Phone>
          <FailedState onRetry={wait} />
        </Phone>
      ),
      done: (
        <Phone>
          <DoneScene />
          <BlockView padding={16}>
            <CText bold center size={28} margin={{ top: 8 }}>
              It’s booked
            </CText>
            <PrimaryButton title="Follow the task" onPress={() => {}} style={{ marginTop: 24 }} />
          </BlockView>
        </Phone>
      ),
    },
  },
  {
    title: 'Pages in place of content',
    states: {
      EmptyScreenDefault: (
        <BlockView height={220}>
          <EmptyScreenDefault image="schedule-empty" title="GALLERY_EMPTY" />
        </BlockView>
      ),
      DataNotFound: (
        <BlockView height={400}>
          <DataNotFound onGoBack={() => {}} />
        </BlockView>
      ),
      SettingsError: (
        <BlockView height={480}>
          <SettingsError refreshData={wait} buttonTestID="reload" />
        </BlockView>
      ),
      ErrorFallback: <ErrorFallback />,
    },
  },
  {
    title: 'On its way',
    states: {
      Spinner: <Spinner />,
      Shimmer: <Shimmer width={160} />,
      friends: <SkeletonListFriend />,
      rewards: <SkeletonListReward />,
    },
  },
  {
    title: 'Notes',
    states: {
      Note: <Note content="Choose an address in the city where the job is done." />,
      CustomWarning: <CustomWarning content="We are waiting for your payment." />,
    },
  },
  {
    title: 'People and scores',
    states: {
      Avatar: (
        <BlockView row gap={16}>
          <Avatar />
          <Avatar isPremiumTasker />
          <Avatar isPremiumTasker isFavouriteTasker />
          <AvatarProfile settingSystem={{ rankSetting: [] }} />
        </BlockView>
      ),
      Rating: (
        <>
          <Rating numberRating={4.5} />
          <Rating numberRating={4.3} />
          <Rating numberRating={0} />
        </>
      ),
      CircularProgress: (
        <BlockView row gap={16}>
          <CircularProgress percent={0} />
          <CircularProgress />
          <CircularProgress percent={75} startDegrees={90} clockwise={false} bgRingWidth={6} />
        </BlockView>
      ),
      TaskStatus: (
        <BlockView row wrap gap={8}>
          {Object.values(TASK_STATUS).map((status) => (
            <TaskStatus key={status} status={status} />
          ))}
        </BlockView>
      ),
    },
  },
  {
    title: 'Toolbars',
    states: {
      Toolbar: <Toolbar title="Rewards" onGoBack={() => {}} />,
      BackButton: <BackButton onPress={() => {}} />,
      AnimFlatList: (
        <BlockView height={160}>
          <AnimFlatList
            toolbarHeight={40}
            data={['One', 'Two', 'Three']}
            renderItem={({ item }) => <CText>{item}</CText>}
          />
        </BlockView>
      ),
      folding: (
        <BlockView height={240}>
          <Folding />
        </BlockView>
      ),
    },
  },
  {
    title: 'Texts that open',
    states: {
      BoxDropDow: (
        <>
          <BoxDropDow isDefaultOpen title="What is included?" content={LONG} />
          <BoxDropDow title="What is not?" content={LONG} />
        </>
      ),
      Collapsible: <Collapsible header="How it works" content={LONG} />,
      SeeMore: <SeeMore title="Good to know" content={LONG} />,
      'Thai terms': <ThaiTerms />,
      MarqueeText: <MarqueeText text="Air conditioner cleaning" containerWidth={90} style={{ fontSize: 12 }} />,
    },
  },
  {
    title: 'Options',
    states: {
      WorkTimeItem: (
        <WorkTimeItem
          title="One day"
          content="For a one-time clean-up of your office"
          image="tileOfficeCleaning"
          onPress={() => {}}
        />
      ),
      IncentiveCard: (
        <BlockView width={220}>
          <IncentiveCard data={{ title: text('Two coffees at the corner'), point: 120 }} />
        </BlockView>
      ),
      ServiceGuaranteed: <ServiceGuaranteed />,
      TimeGiftChat: <TimeGiftChat currentMessage={{ createdAt: '2026-03-10T07:00:00Z' }} />,
      Submit: <Submit title="Send" onPress={wait} />,
      SofaHeaderChooseType: (
        <SofaHeaderChooseType
          typeList={[
            { name: 'sofa', text: text('Sofa') },
            { name: 'mattress', text: text('Mattress') },
            { name: 'carpet', text: text('Carpet') },
          ]}
          testID="kind"
          typeSelected={{ name: 'sofa' }}
          onChangeValue={() => {}}
        />
      ),
      ServiceIntroPage: (
        <BlockView height={600}>
          <ServiceIntroPage serviceName="Home cleaning" content="A tasker comes to you." onPress={() => {}} />
        </BlockView>
      ),
      HelpCenterItem: (
        <>
          <HelpCenterItem index={0} dataItem={{ title: 'Language', content: 'English' }} />
          <HelpCenterItem index={1} dataItem={{ title: 'Rate the app' }} />
        </>
      ),
    },
  },
];
