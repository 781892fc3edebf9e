/*
 * Covers how a person is shown: the picture, the tier with its color, and the rating. The tiers
 * have made-up colors such as `#GOLD`, which tell a color from the settings from the built-in
 * bronze.
 */
import { getAvatar, getAvgRating, getColorRank, getRankUser } from './people';

const text = { en: 'Member', vi: '', th: '', id: '', ko: '' };
const rankSetting = ['BRONZE', 'GOLD'].map((rankName) => ({
  rankName,
  point: 9,
  text,
  color: `#${rankName}`,
  privilege: [],
}));

it('shows a person’s own picture, over a safe connection', () => {
  expect(getAvatar('http://x.io/a.png')).toEqual({ uri: 'https://x.io/a.png' });
  expect([getAvatar('/avatars/avatarDefault.png'), getAvatar('')]).toEqual(['imgAvatarDefault', 'imgAvatarDefault']);
});

it('finds the tier in the settings, begins with the first, keeps an unknown one', () => {
  const own = (rankName: string) => ({ rankInfo: { rankName, point: 5, text } });
  // A customer without a tier gets the first one with 0 points, not the 9 that the settings ask
  // for.
  expect(getRankUser({}, { rankSetting })).toEqual({ rankName: 'BRONZE', point: 0, text });
  expect(getRankUser(own('GOLD'), { rankSetting })).toBe(rankSetting[1]);
  expect(getRankUser(own('NEW'), { rankSetting })).toEqual(own('NEW').rankInfo);
  expect([getRankUser(own('GOLD'), {}), getRankUser(null, { rankSetting: [] })]).toEqual([null, null]);
  expect([getColorRank('GOLD', { rankSetting }), getColorRank('NEW', { rankSetting })]).toEqual(['#GOLD', '#cd7f32']);
});

// The threshold itself still counts as too few: 20 tasks show 5.0, 21 show the real average. A
// `taskDone` of 0 gives way to `numberOfTaskDone`.
it.each([
  [{ taskDone: 20, avgRating: 3.2 }, undefined, '5.0'],
  [{ numberOfTaskDone: 21, avgRating: 3.2 }, undefined, '3.2'],
  [{ taskDone: 6, avgRating: 4 }, 5, '4.0'],
  [{ taskDone: 0, numberOfTaskDone: 40, avgRating: 4.66 }, 20, '4.7'],
  [null, undefined, '5.0'],
])('%p with the threshold %p shows %s', (tasker, threshold, rating) =>
  expect(getAvgRating(tasker, threshold)).toBe(rating),
);
