import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderScreens } from '@/components/testing/renderScreens';
import { CheckInSheet } from './CheckInSheet';
import { type Game, GameContext } from './game';
import { useSheets } from './useSheets';

jest.mock('@/api/games', () => ({}));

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
const joy = () => act(() => new Promise((resolve) => setTimeout(resolve, 1300)));

test('the sheet leaves by itself after the tick, and never takes another one with it', async () => {
  await renderScreens({ Home: Sheets }, 'Home');
  await press('openCheckIn');
  await press('btnCheckIn');
  expect(shown()).toHaveTextContent('checkIn');
  await joy();
  expect(shown()).toHaveTextContent('');

  await press('openCheckIn');
  await press('btnCheckIn');
  await press('btnCloseSheet');
  await press('openMissions');
  await joy();
  expect(shown()).toHaveTextContent('missions');
});
