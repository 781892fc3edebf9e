/*
 * Runs the rebooking screen against the real store, with only the backend call replaced. Each case
 * starts with `open`, which sets up one service, leaves another draft of it unfinished and then
 * opens the screen with an earlier job. The cases cover which draft survives leaving, how a longer
 * job moves its start, and the terms that must be ticked.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { answered, failed, fetchAPI } from '@/lib/backend/http';
import { saveSupportCityToGlobal } from '@/lib/dates/dateTimeHelpers';
import { answerDialog } from '@/lib/dialogs/testing';
import { setCountryCodeToGlobal } from '@/lib/globals';
import { go, goBack, goHome } from '@/lib/navigation';
import type { Settings, SupportCity } from '@/lib/records/foundation.ts';
import type { Task } from '@/lib/records/task.ts';
import { setSetting } from '@/state/app/app';
import { setDuration, setNote } from '@/state/booking/booking';
import { beginDraft } from '@/state/booking/draft';
import type { LengthsProps } from '@/state/booking/services';
import { putServices } from '@/state/booking/testing';
import { store } from '@/state/store';
import QuickPostTask from './QuickPostTask';

// The rest of the module stays real, since `answered` and `failed` build the replies below.
jest.mock('@/lib/backend/http', () => ({ ...jest.requireActual('@/lib/backend/http'), fetchAPI: jest.fn() }));

/**
 * Plays the part of a service's length chooser; pressing the text answers 4.
 */
const FourHours = ({ onChange }: LengthsProps) => <Text onPress={() => onChange(4)}>Four hours</Text>;

async function open() {
  // Paths with `pricing` in them get a cost of 300; other calls fail, as does a call without a
  // path.
  jest.mocked(fetchAPI).mockImplementation(async (path) => {
    return (path?.includes('pricing') ? answered({ cost: 300, finalCost: 300 }) : failed(null)) as never;
  });
  // The city's name has to equal the one in `taskPlace`, as it leads to the time zone: 12:00 UTC
  // is 19:00 there.
  setCountryCodeToGlobal('VN');
  saveSupportCityToGlobal([{ name: 'Huế', timezone: 'Asia/Ho_Chi_Minh' } as SupportCity]);
  await putServices({
    CLEANING: {
      order: { describeJob: () => ({}), price: 'home-cleaning', booking: null, again: () => () => {} },
      step4: {
        reportLabel: 'cleaning',
        policy: { terms: () => ({ title: 'TERMS_AND_POlICY_1', texts: [] }), testID: 'terms' },
      },
      rebooking: { lengths: async () => ({ default: FourHours }) },
    },
  });
  // The closing limit of 21:00 is just met by 2 hours from 19:00 and would be passed by 4.
  const service = { _id: 's', name: 'CLEANING', postingLimits: { from: '07:00:00', to: '21:00:00' } };
  store.dispatch(setSetting({ services: [service], settingSystem: { paymentMethods: {} } } as unknown as Settings));
  const taskPlace = { country: 'VN', city: 'Huế', district: 'Huế' };
  const payload = {
    service,
    taskPlace,
    date: '2026-12-30T12:00:00Z',
    duration: 2,
    taskNote: 'Key under the mat',
  } as unknown as Task;

  // The empty screens are there only as places to go to.
  await renderScreens({ Home: () => null, PostTaskStep2: () => null, QuickPostTask });
  // Another one is in the making.
  store.dispatch(beginDraft(service as never, { entryPoint: 'Home' }));
  // Length and note both differ from the payload's, so that the checks can tell the two drafts
  // apart.
  store.dispatch(setDuration(3));
  store.dispatch(setNote('Only the kitchen'));
  await act(async () => go('QuickPostTask', { payload }));
}

// The last column is what the draft should hold after leaving: the unfinished one after going back
// or home, the earlier job after going on.
it.each<[string, () => unknown, object]>([
  ['back', goBack, { duration: 3, note: 'Only the kitchen' }],
  ['home', goHome, { duration: 3, note: 'Only the kitchen' }],
  [
    'on, to change more of it',
    () => fireEvent.press(screen.getByTestId('changeAdvance')),
    { duration: 2, note: 'Key under the mat' },
  ],
])('a job of before takes the place of what the tile leads to once it is meant: %s', async (_way, leave, left) => {
  await open();
  // Waits until the earlier job fills the draft; leaving sooner would prove nothing.
  expect(await screen.findByTestId('taskNote')).toHaveTextContent(/Key under the mat/);
  await act(async () => void (await leave()));
  // Begins the same service from `Home` again, which brings back whatever draft was kept for it.
  await act(() => store.dispatch(beginDraft({ _id: 's', name: 'CLEANING' } as never, { entryPoint: 'Home' })));
  expect(store.getState().postTask).toMatchObject(left);
});

it('the last job, made longer, still ends before the taskers go home', async () => {
  await open();
  expect(await screen.findByTestId('duration')).toHaveTextContent(/07:00 PM – 09:00 PM/);
  await fireEvent.press(screen.getByTestId('changeDuration'));
  await fireEvent.press(await screen.findByText('Four hours'));
  // 21:00 less 4 hours gives 17:00.
  expect(await screen.findByText(/now starts at 05:00 PM/)).toBeTruthy();
  await act(() => answerDialog('Got it'));
  expect(await screen.findByTestId('duration')).toHaveTextContent(/05:00 PM – 09:00 PM/);
});

it('a job with terms of its own is booked again once they are agreed to', async () => {
  await open();
  // A function, so that the button is looked up afresh at the time of the press.
  const button = () => screen.getByTestId('btnSubmitPostTask');
  // Pressing has to wait for the price, which arrives asynchronously.
  await waitFor(() => expect(screen.getByTestId('price')).toHaveTextContent(/300/));
  await fireEvent.press(button());
  expect(screen.getByText(/check this box/)).toBeTruthy();
  await fireEvent.press(screen.getByTestId('terms'));
  // `queryByText` gives null where `getByText` would throw.
  expect(screen.queryByText(/check this box/)).toBeNull();
});
