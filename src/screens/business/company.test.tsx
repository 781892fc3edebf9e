import { screen } from '@testing-library/react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { answered, fetchAPI } from '@/lib/backend/http';
import { saveUserInfoToGlobal, setCountryCodeToGlobal } from '@/lib/globals';
import ListGroupBusinessAccount from './ListGroup';

jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

const office = { detail: { _id: 'office', name: 'Office', amount: 0 }, nameText: {}, totalMember: 0 };

test.each([
  ['a company without groups', {}, 'btnNewGroup'],
  ['a group without members', { levels: [office] }, 'group_office'],
])('%s shows', async (_what, data, testID) => {
  setCountryCodeToGlobal('VN');
  saveUserInfoToGlobal({ userId: testID });
  jest.mocked(fetchAPI).mockImplementation(async () => answered({ balance: 0, ...data }) as never);
  const { unmount } = await renderScreens({ ListGroupBusinessAccount }, 'ListGroupBusinessAccount');
  expect(await screen.findByTestId(testID)).toBeOnTheScreen();
  await unmount();
});
