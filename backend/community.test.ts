/*
 * Tests the community's endpoints through a running test server, as its members and guests would
 * use them. Most tests begin with enter, which signs somebody in and returns functions bound to
 * that person's token, so that two people can act in turn. The server is shared by all tests, and
 * its world is reset before each one, so they do not depend on their order.
 */
import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { type Json, startServer } from './testServer.ts';

const server = await startServer();
// Without this, posts and members of one test would remain for the next, and exact counts such as
// the 2001 below would fail.
beforeEach(() => server.control('reset'));

async function enter(phone: string, isMember = true) {
  const { user, token } = await server.signIn('VN', phone);
  const ask = async (path: string, body: Json = {}) => {
    const answer = await server.ask(`v5/community-vn/${path}`, body, { token });
    // A refusal is returned, not thrown, so a test can read its code; after a 200 the same call
    // gives the body itself.
    return answer.status === 200 ? answer.body : answer.body.error;
  };
  if (isMember) await ask('insert-user', { favouriteTagIds: ['tips', ''] });
  // Gives each notification as a pair of its English message and whether it was read, in the order
  // of the server.
  const news = async () =>
    (await ask('get-notifications', { page: 1, limit: 20 })).map(({ message, isRead }: Json) => [message.en, isRead]);
  return { id: user._id, name: user.name, ask, news };
}
const ids = (list: Json[]) => list.map(({ _id }) => _id);

test('a newcomer joins once, and nobody writes before', async () => {
  const { id, ask } = await enter('0900000001', false);
  assert.equal((await ask('get-user')).code, 'COMMUNITY_USER_NOT_FOUND');
  assert.equal((await ask('create-post', { content: 'Hello', tagIds: [] })).code, 'COMMUNITY_USER_NOT_FOUND');
  assert.equal((await ask('insert-user', { favouriteTagIds: [] }))._id, id);
  await ask('update-user-profile', { name: 'Mai', bio: 'Hi' });
  // Joining again must not start over: the changed name is still there.
  assert.equal((await ask('insert-user', { favouriteTagIds: [] })).name, 'Mai');
  await server.control('community/member', { customerId: id, isInactive: true });
  assert.equal((await ask('get-user')).status, 'INACTIVE');
  // An inactive member still exists and can be read, so the refusal has another code than that for
  // somebody who never joined.
  assert.equal((await ask('create-post', { content: 'Hello', tagIds: [] })).code, 'USER_PERMISSION_DENIED');
});

test('a post is read, liked, discussed and shared; its author hears of it', async () => {
  const [mai, lan] = [await enter('0900000001'), await enter('0900000002')];
  const photo = { imageUrl: 'https://photos.example/1.jpg', thumbnailUrl: 'https://photos.example/1.jpg' };
  const { postId } = await mai.ask('create-post', { content: 'Nhà mới', tagIds: ['homes'], images: [photo] });
  for (const body of [{}, { tagId: 'homes' }]) {
    // Only what is pinned may stand above it.
    const posts = (await lan.ask('get-posts', body)).filter(({ isPinned }: Json) => !isPinned);
    assert.equal(posts[0]._id, postId);
  }

  await lan.ask('like-and-unlike-post', { postId, isLiked: true });
  // Sent twice on purpose: isLiked sets a state and does not toggle it, so one like is counted
  // below and one notification arrives.
  await lan.ask('like-and-unlike-post', { postId, isLiked: true });
  const { _id: commentId } = await lan.ask('comment-post', { postId, content: 'Đẹp quá!' });
  await mai.ask('reply-comment', { postId, commentId, content: 'Cảm ơn', mentionIds: [lan.id] });
  const share = await lan.ask('share-post', { postId, content: '' });
  const post = await lan.ask('get-post-detail', { postId });
  // The two comments are Lan's and the reply to it, so replies count towards the post as well.
  assert.deepEqual(
    [post.isLiked, post.isOwner, post.numberOfLikes, post.numberOfComments, post.numberOfShares],
    [true, false, 1, 2, 1],
  );
  assert.equal(post.comments[0].totalReply, 1);
  const [reply] = await lan.ask('get-comments', { postId, commentId });
  assert.deepEqual(reply.mentions, [{ _id: lan.id, name: lan.name }]);
  // The newest comes first: share, comment, like, the reverse of the order in which Lan did them.
  assert.deepEqual(
    (await mai.news()).map(([message]: string[]) => message),
    ['shared your post.', 'commented on your post.', 'likes your post.'].map((deed) => `**${lan.name}** ${deed}`),
  );
  // Lan is both answered and mentioned in the reply, yet hears of it once.
  assert.deepEqual(await lan.news(), [[`**${mai.name}** replied to your comment.`, false]]);

  assert.equal((await lan.ask('edit-post', { _id: postId, content: 'x', tagIds: [] })).code, 'USER_PERMISSION_DENIED');
  const edited = await mai.ask('edit-post', { _id: postId, content: 'Nhà cũ', tagIds: ['tips'] });
  // The edit names no images, and the photo and the like stay.
  assert.deepEqual([edited.content, edited.images, edited.numberOfLikes], ['Nhà cũ', [photo], 1]);
  await mai.ask('delete-post', { postId });
  const [shared] = await lan.ask('get-user-shared-posts', { profileId: lan.id });
  // The share outlives the deleted post: it keeps the id of its source, but no longer any details
  // of it.
  assert.deepEqual([shared._id, shared.sharedByPostId, shared.shareByPostInfo], [share.postId, postId, undefined]);
});

test('two thousand posts come in pages, in the order and about the tag that was asked for', async () => {
  const { ask } = await enter('0900000001');
  const seen = new Set<string>();
  // A page shorter than ten ends the loop: with 2001 posts, the one at skip 2000 holds a single
  // post. The set counts a post once, so pages that overlapped and left others out would fall
  // short.
  for (let skip = 0; ; skip += 10) {
    const posts = await ask('get-posts', { skip });
    for (const id of ids(posts)) seen.add(id);
    if (posts.length < 10) break;
  }
  assert.equal(seen.size, 2001);
  // The first post is kept apart because it need not have the tag; its likes still have to fit the
  // order.
  const [pinned, ...liked] = await ask('get-posts', { sortKey: 'MOST_LIKED', tagId: 'thanks' });
  const likes = [pinned, ...liked].map(({ numberOfLikes }: Json) => numberOfLikes);
  assert.deepEqual(
    likes,
    likes.toSorted((a: number, b: number) => b - a),
  );
  assert.ok(liked.every(({ tagInfos }: Json) => tagInfos.some(({ _id }: Json) => _id === 'thanks')));
});

test('a search forgives marks, and its next page goes on after the last result', async () => {
  const { ask } = await enter('0900000001');
  // Each order goes on from another value of the last result: the score for relevance, the time of
  // writing for the most recent.
  for (const [sortKey, cursor] of [
    ['MOST_RELEVANT', (last: Json) => ({ lastScore: last.score })],
    ['MOST_RECENT', (last: Json) => ({ fromDate: last.createdAt })],
  ] as const) {
    const first = await ask('search-post', { searchText: 'MAY giat', sortKey });
    const second = await ask('search-post', { searchText: 'MAY giat', sortKey, ...cursor(first.at(-1)) });
    // Twenty different ids mean that the second page repeats nothing of the first.
    assert.equal(new Set(ids([...first, ...second])).size, 20);
    assert.ok([...first, ...second].every(({ content }) => /giặt/i.test(content)));
  }
  const people = await ask('search-user', { searchText: 'nguyen' });
  const more = await ask('search-user', { searchText: 'nguyen', skip: 10 });
  assert.ok(people.length === 10 && more.length >= 2 && !ids(people).includes(more[0]._id));
  // Blank text finds nobody, instead of everybody.
  assert.deepEqual(await ask('search-user', { searchText: ' ' }), []);
});

test('who is followed, hidden or blocked shows at once', async () => {
  const { id, ask } = await enter('0900000001');
  const [, post, other] = await ask('get-posts');
  const author = post.userInfo._id;
  const followers = async () => (await ask('get-list-followers', { targetUserId: author })).numberOfFollowers;
  const before = await followers();
  await ask('follow-user', { targetUserId: author });
  // Following twice counts once, as the next line shows.
  await ask('follow-user', { targetUserId: author });
  assert.equal(await followers(), before + 1);
  assert.equal((await ask('get-post-detail', { postId: post._id })).userInfo.isFollowing, true);
  const { listFollowing } = await ask('get-list-following', { targetUserId: id });
  assert.ok(ids(listFollowing).includes(author));

  // One post is hidden and the author of another is blocked, so each way out of the feed is tested
  // on its own post.
  await ask('hide-and-unhide-post', { postId: other._id, isHidden: true });
  await ask('block-and-unblock-user', { targetUserId: author, isBlocked: true });
  const feed = await ask('get-posts');
  assert.ok(!ids(feed).includes(other._id) && !feed.some(({ userInfo }: Json) => userInfo._id === author));
  assert.deepEqual((await ask('get-user')).blockUserIds, [author]);
  await ask('hide-and-unhide-post', { postId: other._id, isHidden: false });
  await ask('block-and-unblock-user', { targetUserId: author, isBlocked: false });
  // Once both are undone, the two posts are back in their old places, right after the first.
  assert.deepEqual(ids(await ask('get-posts')).slice(1, 3), [post._id, other._id]);
});

test('guests read, Malaysia has no community', async () => {
  const posts = await server.ask('v5/community-th/get-posts', {}, { country: 'TH' });
  assert.equal(posts.body.length, 10);
  // A guest is turned away with 401 for the missing sign-in, while a country without a community
  // has no such path at all and gives 404.
  assert.equal((await server.ask('v5/community-th/create-post', {}, { country: 'TH' })).status, 401);
  assert.equal((await server.ask('v5/community-my/get-posts', {}, { country: 'MY' })).status, 404);
});
