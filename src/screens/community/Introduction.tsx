/*
 * Leads a customer through two pages before the community opens: a welcome, then a choice of
 * favourite tags with the terms to accept. The tags and terms are loaded on mount, the chosen tags
 * live in the store, and the tick and the current page are local state. One button below the pager
 * first turns the page and then runs end, which joins the community if needed, marks the
 * introduction as seen and closes the screen. Leaving earlier takes the other way out, through
 * useWayBack, and reports the introduction as unfinished.
 */
import '@/components/community/texts';
import { useEffect, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { CommunityAPI } from '@/api/community';
import { Pager, type PagerHandle } from '@/components/blocks/Pager';
import { NextPage, PagerPill } from '@/components/blocks/PagerFoot';
import { FailedState } from '@/components/blocks/StatePage';
import { Checkbox } from '@/components/choices/Checkbox';
import { Chip, Chips } from '@/components/choices/Chip';
import { Picture } from '@/components/images/Picture';
import { Needed } from '@/components/inputs/needs';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { ScreenHeader } from '@/components/layout/ScreenHeader';
import { CText } from '@/components/text/CText';
import { CustomMarkDown } from '@/components/text/CustomMarkDown';
import { Markdown } from '@/components/text/Markdown';
import { useLoaded } from '@/lib/backend/loaded';
import { TAG_POSITION } from '@/lib/constants/community.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { closeScreens, go, type ScreenProps, useWayBack } from '@/lib/navigation';
import type { Hashtag } from '@/lib/records/campaigns.ts';
import type { LocalizedText } from '@/lib/records/common.ts';
import { trackingCommunityClick, trackingCommunityView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector, markIntroduced, withLoading } from '@/state/app/app';
import { community, joinCommunity } from '@/state/app/communityMember';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { useMember } from './people';

/**
 * Both loaders stand outside the component, so each render passes the same function to useLoaded.
 */
const getTags = () => CommunityAPI.getAllTagsAPI({ displayPosition: TAG_POSITION.INTRODUCTION });
const getTerms = () => CommunityAPI.getTermConditionsAPI();

const showTerms = (terms: readonly LocalizedText[]) =>
  tell('COMMUNITY.TERMS_OF_COMMUNITY', { content: <Terms terms={terms} />, button: 'COMMUNITY.CLOSE' });

/**
 * A component of its own because it is drawn inside the dialog and takes the locale from a hook
 * there. The English text serves as the key, so it has to differ from term to term.
 */
function Terms({ terms }: { terms: readonly LocalizedText[] }) {
  const { locale } = useTranslations();
  return (
    <BlockView gap={12}>
      {terms.map((term) => (
        <Markdown key={term.en} text={getTextWithLocale(term, locale)} />
      ))}
    </BlockView>
  );
}

/** What the community is, what the customer likes to read there, and the terms: once, before the first look. */
export default function Introduction({ route: { params } }: ScreenProps<'CommunityIntroScreen'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { width, height } = useWindowDimensions();
  const { bottom } = useInsets();
  const me = useMember();
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  const chosen = useAppSelector(community.select(({ favouriteTags }) => favouriteTags));
  const tags = useLoaded(getTags);
  // The empty default stands for terms not loaded as well as for none existing; in both cases the
  // box with the tick is left out.
  const { data: terms = [], hasFailed: hasNoTerms, load: loadTerms } = useLoaded(getTerms);
  const [isAccepted, accept] = useState(false);
  const pager = useRef<PagerHandle>(null);
  // The initializer function runs only on the first render, so one Animated.Value lasts as long as
  // the screen. The pager and the pill below it share it.
  const [position] = useState(() => new Animated.Value(0));
  const [current, setCurrent] = useState(0);
  const isDone = useRef(false);

  useEffect(() => trackingCommunityView({ screenName: 'WelcomeIntro', entryPoint: 'Home' }), []);
  // Rebuilt on each render, so both the report on going back and the one on finishing carry the
  // tags chosen at that time.
  const told = { additionalInfo: { postTag: chosen.map(({ text }) => text.en) } };
  useWayBack(() => {
    // After a completed introduction there is nothing to report as broken off, and onEndProgress
    // must not be called with false after it was called with true.
    if (isDone.current) return;
    const screenName = current ? 'ChooseContentIntro' : 'WelcomeIntro';
    trackingCommunityClick(screenName, 'Back', { destination: 'Home', ...told });
    params?.onEndProgress?.(false);
  });
  const goOn = () => {
    trackingCommunityView({ screenName: 'ChooseContentIntro', entryPoint: 'WelcomeIntro' });
    // The current page is not set here. It follows from the pager, which is given setCurrent as
    // onTurn.
    pager.current?.turnTo(1);
  };

  const toggle = (tag: Hashtag) => {
    const others = chosen.filter(({ _id }) => _id !== tag._id);
    // Taking the tag out and comparing lengths tells whether it was there. With a and b chosen,
    // pressing b leaves one of two, so b is removed; pressing c leaves both, so c is new and goes
    // to the end. Only an addition is tracked.
    const isNew = others.length === chosen.length;
    if (isNew) {
      const additionalInfo = { postTag: tag.text.en };
      trackingCommunityClick('ChooseContentIntro', 'ChoosePostTag', { additionalInfo });
    }
    dispatch(community.actions.setFavouriteTags(isNew ? [...others, tag] : others));
  };
  // Finishes the introduction. That a tag and the tick are needed is expressed by the Needed
  // blocks on the second page, not tested here.
  const end = async () => {
    trackingCommunityClick('ChooseContentIntro', 'Next', { destination: 'NewsFeeds', ...told });
    // Somebody logged in without a member record has to join first, while a guest goes on without
    // joining. If joining fails, the return leaves the introduction unmarked and the screen open,
    // so the button can be pressed again.
    if (isLoggedIn && !me) {
      const joined = await withLoading(joinCommunity);
      if (!joined.isSuccess) return handleError(joined.error);
    }
    dispatch(markIntroduced('COMMUNITY'));
    // Has to come before closeScreens, as the way back callback checks it. A ref shows the new
    // value at once, whereas state would reach that callback only after another render.
    isDone.current = true;
    closeScreens('CommunityIntroScreen');
    // A caller that passed onEndProgress decides for itself what comes next; without one, the
    // community tab is opened from here.
    if (params?.onEndProgress) params.onEndProgress(true);
    else go('TabCommunity', { entryPoint: 'ChooseContentIntro' });
  };

  // The button of the first page stays usable whatever the loads do. On the second it is off as
  // long as there are no tags, and also when the terms have failed to load.
  const isLast = current === 1;
  // What has to be accepted must be there to read.
  const isOff = isLast && (!tags.data || hasNoTerms);
  // The smaller of two shares keeps the square picture from crowding out the text. A window of 400
  // by 800 gives min(240, 280) = 240; turned on its side it gives min(480, 140) = 140.
  const side = Math.min(0.6 * width, 0.35 * height);
  // The page in sight names the screen.
  const title = (page: 0 | 1) => (
    <CText bold center size={20} color={THEME.PRIMARY_COLOR} role="heading" aria-level={page === current ? 1 : 2}>
      {t(page ? 'COMMUNITY.TITLE_INTRO_2' : 'COMMUNITY.TITLE_INTRO_1')}
    </CText>
  );
  return (
    <BlockView flex role="main" inset="top" backgroundColor={THEME.COLOR.white} testID="communityIntro">
      <ScreenHeader backTestID="header-back" />
      <Pager
        ref={pager}
        current={current}
        onTurn={setCurrent}
        position={position}
        pages={[
          <ScrollView key="welcome" contentContainerStyle={styles.welcome}>
            <Picture name="imgCommunityIntro" width={side} height={side} />
            <BlockView height={28} />
            {title(0)}
            <CText center size={16} margin={{ top: 6 }}>
              {t('COMMUNITY.CONTENT_INTRO_1')}
            </CText>
          </ScrollView>,
          <ScrollView key="choice" contentContainerStyle={styles.choice}>
            {title(1)}
            <CText center size={16}>
              {t('COMMUNITY.CONTENT_INTRO_2')}
            </CText>
            {!tags.data && (tags.hasFailed || hasNoTerms) ? (
              <FailedState onRetry={() => Promise.all([tags.load(), loadTerms()])} />
            ) : (
              <>
                <Needed isCentered text={!chosen.length && t('COMMUNITY.CONTENT_INTRO_2')}>
                  <Chips isCentered>
                    {tags.data?.map((tag) => (
                      <Chip
                        key={tag._id}
                        title={getTextWithLocale(tag.text, locale).replace(/^#/, '')}
                        frame={tag.frame}
                        isChosen={chosen.some(({ _id }) => _id === tag._id)}
                        onPress={() => toggle(tag)}
                        testID={`tag_${tag._id}`}
                      />
                    ))}
                  </Chips>
                </Needed>
                <CText center size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
                  {t('COMMUNITY.NOTE_INTRO_1')}
                </CText>
                {terms.length > 0 ? (
                  <Needed text={!isAccepted && t('TICK_IS_REQUIRED')} style={styles.terms}>
                    <BlockView row horizontal gap={12}>
                      <Checkbox
                        checked={isAccepted}
                        aria-label={t('COMMUNITY.UNDERSTAND_TERMS', { t1: t('COMMUNITY.TERMS_IN_SENTENCE') })}
                        onChecked={(value) => {
                          accept(value);
                          // Ticking also opens the terms, while taking the tick away does not. The
                          // tick is already set by then and does not depend on how the dialog is
                          // closed.
                          if (value) void showTerms(terms);
                        }}
                        testID="checkTerms"
                      />
                      <BlockView flex>
                        <CustomMarkDown
                          text={t('COMMUNITY.UNDERSTAND_TERMS')}
                          params={[
                            {
                              key: 't1',
                              value: t('COMMUNITY.TERMS_IN_SENTENCE'),
                              style: styles.link,
                              onPress: () => void showTerms(terms),
                            },
                          ]}
                        />
                      </BlockView>
                    </BlockView>
                  </Needed>
                ) : null}
              </>
            )}
          </ScrollView>,
        ]}
      />
      <PagerPill count={2} position={position} />
      <BlockView center margin={{ bottom: Math.max(bottom, THEME.MARGIN.medium2) }}>
        <NextPage disabled={isOff} isSubmit={isLast} onPress={isLast ? end : goOn} testID="btnNextIntro" />
      </BlockView>
    </BlockView>
  );
}

/**
 * With flexGrow the content of both pages fills at least the height of its scroll view, so short
 * content is centred and longer content can still scroll.
 */
const styles = StyleSheet.create({
  welcome: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: THEME.MARGIN.large2,
  },
  choice: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: THEME.MARGIN.medium2,
    padding: THEME.MARGIN.medium2,
  },
  terms: {
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  link: { fontWeight: '600', color: THEME.SECONDARY_COLOR, textDecorationLine: 'underline' },
});
