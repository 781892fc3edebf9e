import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { CheckInSheet } from './CheckInSheet';
import { type Game, GameContext } from './game';
import { isToday } from './useGameCampaign';
import { useSheets } from './useSheets';

jest.mock('@/api/games', () => ({}));

/**
 * Holds only what the sheet and its rows read; checkIn resolves to true, which is what starts the
 * sheet's closing timer.
 */
const game = { look: {}, week: { days: [] }, report: () => {}, checkIn: async () => true } as unknown as Game;

function Sheets() {
  const { shown: name, show, sheet } = useSheets<'checkIn' | 'missions'>();
  return (
    <GameContext value={game}>
      <Text testID="shown">{name}</Text>
      <Text onPress={() => show('checkIn')} testID="openCheckIn" />
      <Text onPress={() => show('missions')} testID="openMissions" />
      <CheckInSheet {...sheet('checkIn')} />
    </GameContext>
  );
}

// What lies behind a sheet is hidden from screen readers.
const behind = { includeHiddenElements: true };
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID, behind)));
const shown = () => screen.getByTestId('shown', behind);
/**
 * Must outlast JOY in CheckInSheet: 1300 ms here against 1200 there. Whoever lengthens that one
 * has to lengthen this too.
 */
const joy = () => act(() => new Promise((resolve) => setTimeout(resolve, 1300)));

test('the sheet leaves by itself after the tick, and never takes another one with it', async () => {
  await renderScreens({ Home: Sheets }, 'Home');
  await press('openCheckIn');
  await press('btnCheckIn');
  expect(shown()).toHaveTextContent('checkIn');
  await joy();
  expect(shown()).toHaveTextContent('');

  // Closed by hand within the waiting time, then another sheet is opened. A timer left running
  // would close the missions at 1200 ms.
  await press('openCheckIn');
  await press('btnCheckIn');
  await press('btnCloseSheet');
  await press('openMissions');
  await joy();
  expect(shown()).toHaveTextContent('missions');
});

test.each([
  ['midnight where the game runs', '2027-01-01T17:00:00Z', '2027-01-02T17:00:00Z'],
  ['midnight in UTC', '2027-01-02T00:00:00Z', '2027-01-03T00:00:00Z'],
  ['noon', '2027-01-02T12:00:00+07:00', '2027-01-03T12:00:00+07:00'],
])('of days written as their %s, today is the one of the calendar from morning to night', (_how, today, tomorrow) => {
  // Both moments are 2 January at +07:00, but the first is still 23:30 on 1 January in UTC, so a
  // comparison by UTC days would fail there.
  for (const now of ['2027-01-02T06:30:00+07:00', '2027-01-02T23:30:00+07:00']) {
    jest.useFakeTimers({ now: Date.parse(now) });
    expect([today, tomorrow].map((date) => isToday({ date, isChecked: false }))).toEqual([true, false]);
  }
  jest.useRealTimers();
});
