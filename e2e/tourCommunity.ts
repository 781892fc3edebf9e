/*
 * Visits the community first as a guest, up to the feed, and then as a signed-in customer who
 * sorts, reports, writes a post, reads the answer to it and looks at profiles. The comment from
 * another account is sent through control only after the post is up, which gives the notifications
 * something to show. Sheets are closed with leave and screens with back, so that each section ends
 * on the feed.
 */
import { enterIn, guide, type Tour } from './guide.ts';
import { signIn } from './steps.ts';

/**
 * The comment below is sent to this id, while the sign-in uses a phone number. Both have to mean
 * the same customer, or the notification goes to somebody else.
 */
const customerId = 'vn-customer-1';

/** Opens every screen of the community, and shows each. */
export const tourCommunity: Tour = async (walk, language, show) => {
  const { page, control, tap, fill } = walk;
  const { back, screen, leave } = guide(walk, show);
  /** Of these there are few; the other posts have no end for the Tab key. */
  const showNews = async () => {
    // Needs the row of tags on the screen, so it is called once the welcome is passed or the feed
    // is open.
    await tap('tag_news');
    await tap('Tab_Home');
    await tap('TabCommunity');
  };
  await control.send('world', { live: false });
  await enterIn(walk, language);

  await tap('TabCommunity');
  await screen('welcome', 'btnNextIntro');
  await tap('btnNextIntro');
  await tap('tag_tips');
  await screen('what to read', 'checkTerms');
  await tap('checkTerms');
  await screen('rules', 'btnActionAlert0');
  await tap('btnActionAlert0');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await tap('btnNextIntro');
  await showNews();
  await screen('feed of a guest', 'btnLike');
  await tap('Tab_Home');
  await signIn(walk, '0912345678', 'Vindaro123');

  await tap('TabCommunity');
  await showNews();
  await screen('feed', 'btnWritePost');
  await tap('tag_DEFAULT_TAG');
  await tap('btnSort');
  await screen('order', 'sort_MOST_LIKED');
  await leave();
  await tap('btnOptions');
  await screen('options of a post', 'option_report');
  await tap('option_report');
  await screen('reasons', 'option_OTHER');
  await tap('option_OTHER');
  await screen('another reason', 'btnSendReason');
  await leave();

  await tap('btnWritePost');
  await fill('inputPost', 'Every jar has a name now.');
  await tap('btnAddHashtag');
  await screen('hashtags', 'btnConfirmHashtags');
  await tap('pick_homes');
  await tap('btnConfirmHashtags');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await screen('new post', 'btnSendPost');
  await tap('btnTheme');
  await screen('new post with a theme', 'theme-morning');
  await tap('btnSendPost');
  // The tour runs in more than one language; this matches the message in English and in
  // Vietnamese.
  const arrival = page.getByText(/^(Your post is up|Đã đăng bài viết)/);
  await arrival.waitFor();
  // Waits for the message to come and then to go. Waiting just for its absence would succeed at
  // once, before it had appeared.
  await arrival.waitFor({ state: 'detached' });
  await control.send('community/deeds', { customerId, by: 'vn-vindaro', comment: 'Wonderful!' });
  await tap('btnNotifications');
  await screen('notifications', 'listCommunityNotifications');
  await page.getByRole('button', { name: 'Vindaro' }).first().click();
  await screen('post', 'btnReply');
  await tap('btnReply');
  await page.waitForTimeout(500);
  await show('replies');
  await leave();
  await back();
  await back();

  await tap('btnMyProfile');
  await screen('profile', 'btnEditProfile');
  await tap('btnEditProfile');
  await screen('profile being changed', 'btnSaveProfile');
  await tap('btnChangeMedal');
  await screen('medals', 'btnUseMedal');
  await leave();
  await back();
  await tap('COMMUNITY.FOLLOWER');
  await screen('followers', 'btnFollow');
  await back();
  await back();

  await tap('btnSearchCommunity');
  await screen('search', 'txtRecentSearches');
};
