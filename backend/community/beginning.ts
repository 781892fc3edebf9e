/*
 * Works out the first state of a country's community: members, 2000 posts, a pinned welcome with a
 * long talk, and the notifications of one member. Choices come from arithmetic on an index, not
 * from chance, and times are counted back from the world's clock. beginCommunity looks up the
 * country's talk, has firstMembers build the people, then makes the posts with write, photosOf and
 * remarksOf. The notifications come last, because notice reads the members and the posts.
 */
import type { IsoCode } from '../../src/lib/records/common.ts';
import type { PostImage } from '../../src/lib/records/community.ts';
import { ORIGIN } from '../address.ts';
import { writeTime } from '../localTime.ts';
import type { World } from '../model.ts';
import { face } from '../world/taskers.ts';
import { notice } from './notices.ts';
import type { Community, Member, Post, Remark } from './state.ts';
import { BEFORE_AND_AFTER, MEDALS, type News, PHOTOS } from './tables.ts';
import { id } from './talk/id.ts';
import { th } from './talk/th.ts';
import type { Phrases, Talk, Topic } from './talk/types.ts';
import { vi } from './talk/vi.ts';

const talks: Partial<Record<IsoCode, Talk>> = { VN: vi, TH: th, ID: id };

const MINUTE = 60_000;
const POSTS = 2000;
const TOPICS: Topic[] = ['homes', 'tips', 'questions', 'thanks'];

/** One of them, the same in every run. */
const pick = <Entry>(entries: readonly Entry[], number: number): Entry => entries[number % entries.length] as Entry;

/** Portraits that suit the names; some people show none. */
const FACES = [5, 2, 7, 1, 6, 3, 4, 7, 8, 5, 1, 2];

export const newMember = (_id: string, name: string, more: Partial<Member> = {}): Member => ({
  _id,
  name,
  avatar: '',
  bio: '',
  medals: [],
  favouriteTags: [],
  follows: new Set(),
  blocked: new Set(),
  hidden: new Set(),
  ...more,
});

export const officialId = (country: IsoCode) => `${country.toLowerCase()}-vindaro`;

function firstMembers(world: World, country: IsoCode, talk: Talk): Member[] {
  const { families, names, isGivenFirst, bios } = talk;
  const part = country.toLowerCase();
  const strangers = Array.from({ length: names.length * families.length }, (_, index) => {
    const given = pick(names, index);
    // Moves on by one more family after each round of names, so that pairs do not repeat early:
    // with 3 names and 3 families, index 0 pairs name 0 with family 0, index 3 pairs name 0 with
    // family 1. All pairs differ as long as names.length + 1 and families.length have no common
    // factor.
    const family = pick(families, index + Math.floor(index / names.length));
    return newMember(`${part}-member-${index + 1}`, isGivenFirst ? `${given} ${family}` : `${family} ${given}`, {
      avatar: index % 7 === 4 ? '' : face(`neighbour-${pick(FACES, index)}`),
      bio: pick(bios, index),
    });
  });
  // The last customer is inactive and so writes nothing. Customers stand before the strangers,
  // which makes the first active one the member whose notifications beginCommunity fills.
  const customers = world.customers
    .filter(({ user }) => new RegExp(`^${part}-(customer|neighbour)-`).test(user._id))
    .map(({ user }, index, { length }) =>
      newMember(user._id, user.name, {
        avatar: user.avatar ?? '',
        bio: pick(bios, index),
        isInactive: index === length - 1,
        ...(index === 0 && { medals: MEDALS.map(({ _id }) => _id), medalInUse: MEDALS[0]?._id }),
      }),
    );
  const official = newMember(officialId(country), 'Vindaro', {
    avatar: `${ORIGIN}/pictures/brand-vindaro.svg`,
    isVerified: true,
  });
  const all = [official, ...customers, ...strangers];
  all.forEach((member, index) => {
    if (member === official) return;
    member.follows.add(official._id);
    // Between 5 and 11 tries; the set swallows repeats and members do not follow themselves, so
    // fewer may remain.
    for (let step = 1; step <= 5 + (index % 7); step += 1) {
      // The first ones are known to more people.
      const other = pick(all, Math.floor(((index * 31 + step * 17) % all.length) / (1 + (step % 3))));
      if (other !== member) member.follows.add(other._id);
    }
  });
  return all;
}

/** Each beginning with each thing said and each end: as many posts, and neighbours in the list have little in common. */
function write({ begin, say, end }: Phrases, number: number): string {
  // One number read as three positions. With 4 beginnings, 5 sayings and 3 ends there are 60
  // places: number 1 gives 77 % 60 = 17, so saying 17 % 5 = 2, beginning floor(17 / 5) = 3 and end
  // floor(17 / 20) = 0. Every place has its turn before one repeats only while the product is
  // divisible by neither 7 nor 11.
  const place = (number * 77) % (begin.length * say.length * end.length);
  const words = [
    pick(begin, Math.floor(place / say.length)),
    pick(say, place),
    pick(end, Math.floor(place / say.length / begin.length)),
  ];
  return words.filter(Boolean).join(words[1]?.includes('\n') ? '\n' : ' ');
}

const PHOTO_COUNTS: Record<Topic, number[]> = {
  homes: [1, 3, 4, 1, 3, 8, 0],
  tips: [0, 0, 1, 0, 1],
  questions: [0, 1, 0, 0],
  thanks: [2, 0, 1, 0, 0, 1],
};

function photosOf(topic: Topic, number: number): PostImage[] {
  const length = pick(PHOTO_COUNTS[topic], number);
  // Photos run on from the post's number and wrap: homes post 5 has 8 of them, at positions 5 to 9
  // and then 0 to 2. No count is above the length of its list, so a post shows no photo twice.
  const names =
    topic === 'thanks' && length === 2
      ? BEFORE_AND_AFTER
      : Array.from({ length }, (_, index) => pick(PHOTOS[topic], number + index));
  return names.map((name) => {
    const address = `${ORIGIN}/pictures/${name}.svg`;
    return { imageUrl: address, thumbnailUrl: address };
  });
}

type Kind = 'themed' | 'help' | 'share' | 'orphan' | 'news';

/** What is not simply a post. All kinds stand on the first pages, later ones come now and then. */
const RARE: Record<number, Kind> = { 2: 'themed', 4: 'help', 6: 'share', 8: 'orphan', 11: 'news' };
/**
 * Taken in turn at index 13, 38, 63 and so on: index 88 is round 3 and gives 'themed', 188 is
 * round 7 and gives 'help'. Orphans and news come from RARE alone.
 */
const LATER: Kind[] = ['share', 'share', 'share', 'themed', 'share', 'share', 'share', 'help'];
const kindOf = (index: number): Kind | undefined =>
  RARE[index] ?? (index % 25 === 13 ? pick(LATER, Math.floor(index / 25)) : undefined);

/** What has been written so far. */
export function beginCommunity(world: World, country: IsoCode): Community | undefined {
  const talk = talks[country];
  if (!talk) return undefined;
  const now = Number(world.clock.now());
  const members = firstMembers(world, country, talk);
  const writers = members.filter(({ isInactive, isVerified }) => !isInactive && !isVerified);
  const [own] = writers;
  const official = officialId(country);
  const part = country.toLowerCase();
  const idOf = (index: number) => `${part}-post-${POSTS - index}`;

  const remark = (_id: string, by: number, content: string, time: number): Remark => ({
    _id,
    authorId: pick(writers, by)._id,
    content,
    createdAt: writeTime(time),
    likes: new Set(),
    crowd: by % 4,
    mentionIds: [],
    replies: [],
  });

  const remarksOf = (_id: string, { answers }: Phrases, index: number, time: number, count: number): Remark[] =>
    Array.from({ length: count }, (_, place) => {
      // Spreads the remarks between the post and now, the latest first. With 4 remarks on a post
      // 600 minutes old, place 0 would fall at minute 480, but the limit below, 4 * 97, brings it
      // to 388.
      const at = time + ((now - time) * (count - place)) / (count + 1);
      // Talk dies down after a day or two.
      const early = Math.min(at, time + (count - place) * 97 * MINUTE);
      return remark(`${_id}-${count - place}`, index * 7 + place * 5 + 3, pick(answers, index + place), early);
    });

  let written = 0;
  const posts = Array.from({ length: POSTS }, (_, index): Post => {
    const _id = idOf(index);
    // Gaps grow with the index: post 0 is 3 minutes old, post 4 is 59 minutes, post 100 nearly
    // five days.
    const time = now - (3 + 7 * index ** 1.5) * MINUTE;
    const kind = kindOf(index);
    const topic = pick(TOPICS, written);
    const number = Math.floor(written / TOPICS.length);
    // Only plain posts move the count on, so topics take turns without gaps: index 2 is themed,
    // and index 3 still gets the third topic, questions.
    if (!kind) written += 1;
    const isOwn = index === 3 || index === 16 || index === 41;
    const post: Post = {
      _id,
      authorId: (isOwn && own ? own : pick(writers, index * 37 + 5))._id,
      content: kind ? '' : write(talk[topic], number),
      createdAt: writeTime(time),
      images: kind ? [] : photosOf(topic, number),
      tagIds: kind ? [] : [topic],
      likes: new Set(index % 3 ? [pick(writers, index * 11)._id] : []),
      crowd: (index * 53) % (index < 10 ? 12 : 180),
      shares: index % 9 === 0 ? index % 7 : 0,
      comments: remarksOf(
        _id,
        talk[kind ? 'homes' : topic],
        index,
        time,
        kind && kind !== 'themed' ? 0 : (index * 7) % 6,
      ),
    };
    // Stands before the special kinds get their words: their content is still empty here, so only
    // plain posts can get this tag.
    if (/mèo|chó|kucing|anjing|แมว|หมา/i.test(post.content)) post.tagIds.push('pets');
    if (kind === 'themed') {
      post.content = pick(talk.themed, index);
      post.themeId = pick(world.settings[country].communitySetting?.postThemes ?? [], index)?._id;
    }
    if (kind === 'help') {
      post.content = pick(talk.help, index);
      post.isHelpRequest = true;
      post.comments = [{ ...remark(`${_id}-1`, 0, talk.helpAnswer, (time + now) / 2), authorId: official }];
    }
    // Shares an older post, three places further down: 6 shares 9, 13 shares 16. Those places hold
    // plain posts, so no share leads to another share.
    if (kind === 'share') Object.assign(post, { content: pick(talk.shares, index), sharedId: idOf(index + 3) });
    if (kind === 'orphan') Object.assign(post, { content: pick(talk.shares, index), sharedId: `${part}-post-gone` });
    if (kind === 'news') Object.assign(post, { authorId: official, content: pick(talk.news, index), tagIds: ['news'] });
    return post;
  });

  // What everybody reads first, with a long talk below.
  const pinnedAt = now - 200 * 24 * 60 * MINUTE;
  const pinned = `${part}-post-welcome`;
  const comments = remarksOf(
    pinned,
    { ...talk.homes, answers: [...talk.homes.answers, ...talk.tips.answers] },
    0,
    pinnedAt,
    25,
  );
  const [first] = comments;
  if (first) {
    first.replies = talk.replies.map((content, place) => ({
      ...remark(`${first._id}-${place + 1}`, place + 9, content, Date.parse(first.createdAt) + (9 - place) * MINUTE),
      mentionIds: place === 1 ? [first.authorId] : [],
    }));
  }
  posts.push({
    _id: pinned,
    authorId: official,
    content: talk.pinned,
    createdAt: writeTime(pinnedAt),
    images: [],
    tagIds: ['news'],
    likes: new Set(writers.slice(0, 20).map(({ _id }) => _id)),
    crowd: 412,
    shares: 31,
    isPinned: true,
    comments,
  });
  // Moves the welcome, 200 days old, to its place among the others. This compares texts, so what
  // writeTime gives must sort as text in the order of time.
  posts.sort((a, b) => (a.createdAt < b.createdAt ? 1 : -1));

  const community: Community = {
    members: new Map(members.map((member) => [member._id, member])),
    posts,
    notifications: [],
    reports: [],
  };
  const kinds: News[] = ['like', 'comment', 'follow', 'medal', 'reply', 'share', 'gift'];
  const about = posts.find(({ authorId }) => authorId === own?._id);
  // Counts down because notice puts each entry in front: number 1 comes last, is 40 minutes old
  // and ends on top, while number 25 is some 17 days old.
  for (let number = 25; own && number > 0; number -= 1) {
    const by = pick(writers, number * 5 + 1);
    const entry = notice(world, community, own._id, pick(kinds, number), by, about);
    // Nothing comes back when the writer picked is the member. Otherwise this is the very entry in
    // the list, so the new time shows there too.
    if (entry) Object.assign(entry, { createdAt: writeTime(now - number ** 2 * 40 * MINUTE), isRead: number > 4 });
  }
  return community;
}
