/*
 * Runs `fillResponse` on small answers of real endpoints, so the expected values depend on the
 * lines in `RESPONSE_FIELDS` as well as on the parser and the filling.
 */
import { fillResponse } from './fillResponse';

test('adds the empty values of missing fields at every depth, but no keys and nothing optional', () => {
  const [post] = fillResponse(
    [{ _id: 'p1', shareByPostInfo: { _id: 'p2' }, content: 'Hi' }],
    'v5/community-vn',
    'get-posts',
  ) as object[];
  // The same empty user is expected in the post and in the post it shares, though the answer held
  // neither.
  const userInfo = { name: '', avatar: '', isVerifiedProfile: false, isFollowing: false };
  expect(post).toMatchObject({ _id: 'p1', content: 'Hi', numberOfLikes: 0, userInfo, shareByPostInfo: { userInfo } });
  expect(post).not.toHaveProperty('postTheme');
  expect(post).not.toHaveProperty('userInfo._id');
});

test('reaches records that are stored by name', () => {
  // `thai` is a key of the data and not a field name, so only a `*` field can reach the records
  // below it.
  const massage = { workingProcess: { thai: [{}] } };
  const services = fillResponse([{ _id: 's1', detailService: { massage } }], 'v5/api-asker-vn', 'get-services-v2');
  expect(services).toMatchObject([
    { detailService: { massage: { workingProcess: { thai: [{ title: {}, description: {} }] } } } },
  ]);
});

test('leaves out what get-services-v2 left out, so that a known service keeps its values', () => {
  const detailLaundry = { city: [{ name: 'Huế' }] };
  expect(fillResponse([{ _id: 's1', banner: undefined, detailLaundry }], 'v5/api-asker-th', 'get-services-v2')).toEqual(
    [{ _id: 's1', detailLaundry: { city: [{ name: 'Huế', detail: [], emergencyFee: [], emergencyFeePercent: [] }] } }],
  );
});

test.each([
  ['a record that callers can do without', 'get-running-game-campaign', null],
  ['a record that was asked for', 'get-reward-detail', undefined],
  ['a list', 'get-list-chat-v2', null],
  ['a balance, which always exists', 'get-financial-account', { FMainAccount: 0 }],
])('reads null and an empty record as nothing: %s', (_name, endpoint, expected) => {
  // An empty record is read as null first, so both inputs must end alike; the sign of the endpoint
  // then decides between null, undefined and a filled record.
  for (const response of [null, {}]) expect(fillResponse(response, 'v5/api-asker-vn', endpoint)).toEqual(expected);
});
