/*
 * Runs the menus of a post and of a person and what follows from them. A menu yields a wish, which
 * leads to an editor, a deletion, a report or hiding; a dialog that is left yields none of the
 * awaited names, and the work stops there. Hiding one post and deleting change loaded answers
 * through `changeAt`, while hiding a person changes the member's `blockUserIds` in the store. A
 * report can lead on to either kind of hiding.
 */
import { useState } from 'react';
import { CommunityAPI } from '@/api/community';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { AreaInput } from '@/components/inputs/AreaInput';
import { BlockView } from '@/components/layout/BlockView';
import { choose } from '@/components/panels/choose';
import { markStale } from '@/lib/backend/answers';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { REPORT_REASON } from '@/lib/constants/community.ts';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { closeThose, go } from '@/lib/navigation';
import type { CommunityReport, CommunityUser, NewsFeedPost } from '@/lib/records/community.ts';
import { THEME } from '@/lib/theme';
import { type PlainKey, translate, useTranslations } from '@/lib/translations';
import { asMember, community, readCommunity } from '@/state/app/communityMember';
import { store } from '@/state/store';
import {
  afterDeletion,
  changeAt,
  getProfile,
  inAnswers,
  inPost,
  newlyHidden,
  POST_LISTS,
  refreshFeeds,
  refreshMember,
} from './lists';

// What can be done about a post or a person besides liking it: change, delete, put out of sight, report.

// --- Out of sight -----------------------------------------------------------------------------------------------

const setHidden = (post: NewsFeedPost, isHidden: boolean) =>
  asMember(async () => {
    const send = () => CommunityAPI.hideAndUnHidePostAPI({ postId: post._id, isHidden });
    const result = await changeAt(
      inPost(post._id, (shown) => ({ ...shown, isHidden })),
      send,
    );
    if (!result.isSuccess) return handleError(result.error);
    // Noted only after the backend has agreed, so a failed attempt leaves no trace in the set.
    // Showing the post again takes the note away.
    if (isHidden) newlyHidden.add(post._id);
    else newlyHidden.delete(post._id);
  });
export const showPostAgain = (post: NewsFeedPost) => setHidden(post, false);

/** Everything that somebody writes. */
export const setBlocked = ({ _id: targetUserId, name }: Pick<CommunityUser, '_id' | 'name'>, isBlocked: boolean) =>
  asMember(async () => {
    // Only hiding is asked about; showing somebody again goes ahead at once.
    if (isBlocked) {
      const answer = await ask(
        ['COMMUNITY.HIDE_ALL_QUESTION', 'COMMUNITY.DES_HIDDEN_ALL_POST'],
        { back: 'BTN_BACK', hide: 'COMMUNITY.HIDE' },
        { values: { name } },
      );
      if (answer !== 'hide') return;
    }
    // Reads the member anew on each call, so the way back after a failure does not overwrite what
    // else changed during the request. The id is taken out before it is added, which keeps it from
    // standing there twice: hiding a when the list is a, b gives b, a.
    const set = (blocked: boolean) => {
      const { userCommunity: me } = readCommunity();
      const others = (me?.blockUserIds ?? []).filter((id) => id !== targetUserId);
      const blockUserIds = blocked ? [...others, targetUserId] : others;
      if (me) store.dispatch(community.actions.setUserCommunity({ ...me, blockUserIds }));
    };
    // Set before the request, so the choice counts at once; a failure below sets the opposite.
    set(isBlocked);
    const result = await CommunityAPI.blockAndUnBlockUserAPI({ targetUserId, isBlocked });
    if (result.isSuccess) {
      const message = translate(isBlocked ? 'COMMUNITY.PERSON_HIDDEN' : 'COMMUNITY.PERSON_SHOWN', { name });
      ToastHelpers.showSuccess({ message });
      return refreshFeeds();
    }
    set(!isBlocked);
    await handleError(result.error);
  });

// --- Reports ----------------------------------------------------------------------------------------------------

const REASONS = Object.keys(REPORT_REASON).map((name) => ({
  name: name as keyof typeof REPORT_REASON,
  title: `COMMUNITY.REPORT_${name as keyof typeof REPORT_REASON}` as const,
}));

/**
 * Holds the text while it is written and hands it over once, without the spaces around it. The
 * text is gone when the dialog closes.
 */
function OtherReason({ onSubmit }: { onSubmit: (text: string) => void }) {
  const { t } = useTranslations();
  const [text, setText] = useState('');
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <AreaInput
        height={100}
        value={text}
        onChangeText={setText}
        maxLength={1000}
        placeholder={t('COMMUNITY.PLACE_HOLDER_REASON')}
        testID="inputReason"
      />
      <PrimaryButton
        title={t('COMMUNITY.SEND')}
        isSubmit
        onPress={() => onSubmit(text.trim())}
        testID="btnSendReason"
      />
    </BlockView>
  );
}

/** True once it is sent. */
async function report(title: PlainKey, target: Omit<CommunityReport, 'reason'>): Promise<boolean> {
  // Up to three questions come before anything is sent: the reason, the words for `OTHER`, and a
  // confirmation. Leaving one of them gives false without a request.
  const chosen = await choose(title, REASONS);
  if (!chosen) return false;
  const { name } = chosen;
  // Three results are possible: the written words, an empty string for reasons that need none, and
  // `undefined` when the dialog was left. So the check below compares with `undefined`; testing
  // for an empty value would stop all reports with a ready reason.
  const content =
    name === 'OTHER'
      ? await ask<string>('COMMUNITY.LABEL_REPORT_USER_OTHER_REASON', (answer) => <OtherReason onSubmit={answer} />)
      : '';
  if (content === undefined) return false;
  const answer = await ask('COMMUNITY.TITLE_CONFIRM_REPORT', { back: 'BTN_BACK', send: 'COMMUNITY.LABEL_REPORT' });
  if (answer !== 'send') return false;
  // `content` goes along for `OTHER` only. For other names the spread of `false` adds no key, so
  // the reason is just its name.
  const result = await CommunityAPI.reportUserAPI({
    ...target,
    reason: { name, ...(name === 'OTHER' && { content }) },
  });
  // The failure is shown here, so callers only have to stop on false.
  if (!result.isSuccess) await handleError(result.error);
  return result.isSuccess;
}

/** A report hides nothing by itself. Where posts can be put out of sight, that is offered next. */
export const reportPost = (post: NewsFeedPost, canHide = false) =>
  asMember(async () => {
    if (!(await report('COMMUNITY.LABEL_REPORT', { postId: post._id }))) return;
    const { userInfo } = post;
    const thanks = { title: 'COMMUNITY.THANKS_REPORT_POST', picture: 'imgReport' } as const;
    // A verified author cannot be hidden, neither here nor in the two menus below, so the thanks
    // are all that is left to show.
    if (!canHide || userInfo.isVerifiedProfile) return tell('COMMUNITY.DES_THANKS_REPORT_POST', thanks);
    const next = await choose('COMMUNITY.THANKS_REPORT_POST', [
      ...(post.isHidden ? [] : [{ name: 'hide', title: 'COMMUNITY.LABEL_HIDE_POST', icon: 'eye-slash' } as const]),
      { name: 'hideAll', title: 'COMMUNITY.HIDDEN_ALL_POST', icon: 'eye-slash' },
    ]);
    // Closing the panel leaves `next` empty and hides nothing; the report has been sent by then
    // and stands.
    if (next?.name === 'hide') {
      await setHidden(post, true);
    } else if (next?.name === 'hideAll') {
      // `setBlocked` asks its own question first, so this choice is confirmed once more before
      // anything changes.
      await setBlocked(userInfo, true);
    }
  });

const reportPerson = ({ _id: profileId }: CommunityUser) =>
  asMember(async () => {
    // Unlike after the report of a post, nothing is offered next; hiding a person has its own
    // entry in the menu.
    if (await report('COMMUNITY.LABEL_REPORT_USER', { profileId })) {
      await tell('COMMUNITY.DES_THANKS_REPORT_POST', { title: 'COMMUNITY.THANKS_REPORT_POST', picture: 'imgReport' });
    }
  });

// --- The menus --------------------------------------------------------------------------------------------------

async function deletePost({ _id, userInfo }: NewsFeedPost): Promise<void> {
  const answer = await ask(
    'COMMUNITY.CONFIRM_DELETE_POST',
    { keep: 'ANSWER.KEEP', remove: { text: 'DELETE', testID: 'btnDeletePost' } },
    { picture: 'imgDeletePost' },
  );
  if (answer !== 'remove') return;
  const without = (posts: readonly NewsFeedPost[]) => posts.filter((post) => post._id !== _id);
  // The same filter goes to each list in `POST_LISTS`, so the post leaves them together. A list
  // without it keeps its posts.
  const places = POST_LISTS.map((list) => inAnswers(list, [], without));
  const result = await changeAt(places, () => CommunityAPI.deletePostAPI({ postId: _id }));
  if (!result.isSuccess) return handleError(result.error);
  // Its page may also lie below a profile.
  closeThose(({ name, params }) => {
    return name === 'NewsFeedDetail' && (params as { newsFeedId?: string }).newsFeedId === _id;
  });
  afterDeletion(_id);
  // The profile carries a number of posts, which has to be loaded again after one of them is gone.
  markStale(getProfile, userInfo._id);
  refreshMember();
}

/**
 * The author gets other choices than everybody else: edit and delete for one's own post, report
 * and perhaps hide for a stranger's. `canHide` tells whether hiding makes sense where the menu was
 * opened.
 */
export async function askAboutPost(
  post: NewsFeedPost,
  entryPoint: TrackingScreenNames,
  canHide = false,
): Promise<void> {
  if (post.isOwner) {
    const wish = await choose('COMMUNITY.OPTIONS', [
      { name: 'edit', title: 'COMMUNITY.EDIT_POST', icon: 'pencil-simple' },
      { name: 'delete', title: 'COMMUNITY.DELETE_POST', icon: 'trash' },
    ]);
    if (wish?.name === 'edit') {
      // Either field marks a share. `sharedByPostId` alone is enough, so a share that came without
      // its original still opens in the editor for shares.
      go(post.shareByPostInfo || post.sharedByPostId ? 'EditSharePostCommunity' : 'EditPostCommunity', {
        data: post,
        entryPoint,
      });
    } else if (wish?.name === 'delete') {
      await deletePost(post);
    }
    return;
  }
  const wish = await choose('COMMUNITY.OPTIONS', [
    ...(canHide && !post.userInfo.isVerifiedProfile
      ? [{ name: 'hide', title: 'COMMUNITY.LABEL_HIDE_POST', icon: 'eye-slash' } as const]
      : []),
    { name: 'report', title: 'COMMUNITY.LABEL_REPORT', icon: 'iconFlag' },
  ]);
  // `canHide` is passed on, so hiding is offered after the report under the same condition as in
  // this menu.
  if (wish?.name === 'report') return reportPost(post, canHide);
  if (wish?.name === 'hide') await setHidden(post, true);
}

export async function askAboutPerson(person: CommunityUser): Promise<void> {
  // Read from the member's own record, as the person does not carry it. Without a member or a
  // list, the person counts as shown, and the menu offers to hide.
  const isBlocked = readCommunity().userCommunity?.blockUserIds?.includes(person._id) ?? false;
  const wish = await choose('COMMUNITY.OPTIONS', [
    ...(person.isVerifiedProfile
      ? []
      : [
          isBlocked
            ? ({ name: 'show', title: 'COMMUNITY.UN_HIDDEN_ALL_POST', icon: 'eye' } as const)
            : ({ name: 'hide', title: 'COMMUNITY.HIDDEN_ALL_POST', icon: 'eye-slash' } as const),
        ]),
    { name: 'report', title: 'COMMUNITY.LABEL_REPORT_USER', icon: 'iconFlag' },
  ]);
  if (wish?.name === 'report') await reportPerson(person);
  else if (wish) await setBlocked(person, wish.name === 'hide');
}
