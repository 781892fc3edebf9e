/*
 * Lets a signed-in customer vote for one favourite tasker and shows the vote once it is given.
 * Ballot loads a single answer that holds both the favourites and the tasker voted for, and picks
 * one of three pages from it. A tap on a row runs vote(), which asks, sends the vote and then
 * rewrites that loaded answer, so the page changes by itself. Guests see a request to log in
 * instead.
 */
import '@/components/taskers/texts';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { getTaskerForVote, type Vote, voteTasker } from '@/api/taskers';
import { NotLoggedIn } from '@/components/blocks/NotLoggedIn';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { SunFace, TaskerName, TaskerRating, TaskerRow } from '@/components/taskers/face';
import { CText } from '@/components/text/CText';
import { Markdown } from '@/components/text/Markdown';
import { changeLoaded } from '@/lib/backend/answers';
import { useLoaded } from '@/lib/backend/loaded';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { byCountry } from '@/lib/globals';
import { go } from '@/lib/navigation';
import type { Tasker } from '@/lib/records/task.ts';
import { trackingCleverTapVoteFavTasker } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import type { PlainKey } from '@/texts/types';

const Heart = ({ isFilled }: { isFilled: boolean }) => (
  <Icon name={isFilled ? 'iconHeartFill' : 'iconHeart'} size={28} color={THEME.PRIMARY_COLOR} />
);

/**
 * Goes from the question through the call to the thanks, and stops early if the customer backs out
 * or the call fails. In both cases the ballot stays open for another try.
 */
async function vote(tasker: Tasker): Promise<void> {
  const answer = await ask(
    'VOTE_FAV_TASKER.TITLE_CONFIRMED',
    { back: 'BTN_BACK', vote: 'VOTE_FAV_TASKER.CONFIRMED' },
    {
      content: (
        <TaskerRow isOwn tasker={tasker} style={styles.confirmed}>
          <Heart isFilled />
        </TaskerRow>
      ),
    },
  );
  if (answer !== 'vote') return;
  const result = await withLoading(() => voteTasker(tasker._id));
  if (!result.isSuccess) return handleError(result.error);
  // No call is passed, so this changes just what is held locally. The new answer has taskerVoted
  // and no list, which is enough for Ballot to switch to the page of the given vote. It comes
  // before the thanks, so that page already lies beneath the dialog.
  changeLoaded(getTaskerForVote, [], (): Vote => ({ taskerVoted: tasker }));
  await tell('VOTE_FAV_TASKER.TITLE_ALERT_REWARD', {
    picture: 'reward',
    content: <Reward reward={result.data.reward} />,
  });
}

/**
 * Drawn inside the dialog of thanks. Without a reward, or without a text for it, nothing is drawn
 * and the dialog keeps its title and picture.
 */
function Reward({ reward }: { reward?: Parameters<typeof getTextWithLocale>[0] }) {
  const { t, locale } = useTranslations();
  const text = getTextWithLocale(reward, locale);
  if (!text) return null;
  return (
    <BlockView horizontal>
      <CText size={16}>{t('VOTE_FAV_TASKER.DESCRIPTION_ALERT_REWARD')}</CText>
      <CText bold center size={THEME.FONT_SIZE.big} testID="txtVoteReward">
        {text}
      </CText>
    </BlockView>
  );
}

/**
 * The Record type demands an entry for each country, so a new one can't be forgotten. Three of
 * them share a text; TH has its own.
 */
const THANKS: Record<IsoCode, PlainKey> = {
  VN: 'VOTE_FAV_TASKER.DESCRIPTION_VOTED_3_VN',
  TH: 'VOTE_FAV_TASKER.DESCRIPTION_VOTED_3_TH',
  ID: 'VOTE_FAV_TASKER.DESCRIPTION_VOTED_3_VN',
  MY: 'VOTE_FAV_TASKER.DESCRIPTION_VOTED_3_VN',
};

/** The customer's vote is given. */
function VotedTasker({ tasker }: { tasker: Tasker }) {
  const { t } = useTranslations();
  return (
    <BlockView style={[styles.card, styles.voted]}>
      <SunFace tasker={tasker} size={96} />
      <TaskerName center tasker={tasker} size={THEME.FONT_SIZE.large} testID={`taskerVoted_${tasker.name}`} />
      <TaskerRating isOwn tasker={tasker} />
      <CText center>{t('VOTE_FAV_TASKER.DESCRIPTION_VOTED_1')}</CText>
      <CText center testID="txtDesVoted">
        {t('VOTE_FAV_TASKER.DESCRIPTION_VOTED_2')}
      </CText>
      <Markdown text={t(byCountry(THANKS))} textStyle={styles.thanks} />
    </BlockView>
  );
}

/**
 * The common frame of the three pages of the ballot. The description is left out once the vote is
 * given, as it belongs to the voting.
 */
function Page({ title, description, children }: { title: string; description?: string; children: ReactNode }) {
  // The banner is as wide as the window, and the negative side margins in its style let it reach
  // past the padding of the page. Reading the width through the hook keeps it right when the
  // window is resized or turned.
  const { width } = useWindowDimensions();
  return (
    <>
      <Picture name="campaign/banner_app_eng.jpg" width={width} fit="cover" style={styles.banner} />
      <CText bold center role="heading" aria-level={1} size={THEME.FONT_SIZE.big} testID="txtTitle">
        {title}
      </CText>
      {description ? (
        <CText center testID="txtDescription">
          {description}
        </CText>
      ) : null}
      {children}
    </>
  );
}

function Ballot() {
  const { t } = useTranslations();
  // Serves just to fill a heart; the vote itself gets its tasker from the row that was tapped. It
  // lives here and not in the function below, which is a render callback and may not use hooks.
  const [selectedId, select] = useState<string>();
  return (
    <LoadedPage {...useLoaded(getTaskerForVote)} skeleton={<Skeleton shape="taskers" />}>
      {({ listFavTasker, taskerVoted }) => {
        // Has to be checked before the list: after a vote the answer holds no list, and the page
        // would otherwise claim that there are no favourites.
        if (taskerVoted) {
          return (
            <Page title={t('VOTE_FAV_TASKER.TITLE_VOTED')}>
              <VotedTasker tasker={taskerVoted} />
            </Page>
          );
        }
        // Covers a missing list as well as an empty one. Since a vote needs a favourite, the
        // button leads to booking.
        if (!listFavTasker?.length) {
          return (
            <Page title={t('VOTE_FAV_TASKER.TITLE_VOTE')} description={t('VOTE_FAV_TASKER.DESCRIPTION_VOTE')}>
              <EmptyState
                picture="campaign/empty.png"
                message={t('VOTE_FAV_TASKER.EMPTY')}
                button={{ title: t('CONVERSATION.BOOK_NOW'), onPress: () => go('ExploreVindaro') }}
              />
            </Page>
          );
        }
        return (
          <Page title={t('VOTE_FAV_TASKER.TITLE_VOTE')} description={t('VOTE_FAV_TASKER.DESCRIPTION_VOTE')}>
            {listFavTasker.map((tasker) => (
              <TaskerRow
                key={tasker._id}
                isOwn
                tasker={tasker}
                onPress={() => {
                  // The heart fills at the tap, before the question is answered. It stays filled
                  // if the customer goes back, until another row is tapped.
                  select(tasker._id);
                  return vote(tasker);
                }}
                style={styles.card}
                testID={`tasker_${tasker.name}`}
              >
                <Heart isFilled={tasker._id === selectedId} />
              </TaskerRow>
            ))}
          </Page>
        );
      }}
    </LoadedPage>
  );
}

/** A campaign: one vote for one of the customer's favourites. */
export default function VoteFavTaskerScreen() {
  const isGuest = !useAppSelector(AppSelector.isLoggedIn);
  // The void makes the effect return undefined, as React would take another value for a cleanup
  // function. It runs once per mount, for guests too, since it stands above their return.
  useEffect(() => void trackingCleverTapVoteFavTasker(), []);
  // Ballot is not mounted for guests, so the favourites are not asked for. The hooks have to stay
  // above this return to run in the same order on each render.
  if (isGuest) {
    return (
      <Screen scroll={false}>
        <NotLoggedIn title="NEW_LOGIN_FAVORITE_TASKER" />
      </Screen>
    );
  }
  return (
    <Screen backgroundColor={THEME.COLOR.lightOrange8} contentStyle={styles.page}>
      <Ballot />
    </Screen>
  );
}

/**
 * The page has no padding at the top, so that the banner begins right at the upper edge of the
 * content.
 */
const styles = StyleSheet.create({
  page: { gap: THEME.MARGIN.medium2, paddingTop: 0 },
  banner: { marginHorizontal: -THEME.MARGIN.medium2 },
  card: { ...cardStyle, padding: THEME.MARGIN.medium2 },
  voted: { alignItems: 'center', gap: THEME.MARGIN.small2 },
  thanks: { textAlign: 'center' },
  confirmed: {
    padding: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS_MEDIUM,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
});
