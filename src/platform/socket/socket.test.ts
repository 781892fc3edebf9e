/*
 * Checks that the return of the network opens a line at once, although the next retry is still far
 * off.
 */
import { network } from '../network';
import { openSocket } from '.';
import { connect } from './connect';

jest.mock('./connect', () => ({ connect: jest.fn() }));
jest.mock('../network', () => ({ network: { subscribe: jest.fn(() => () => {}) } }));

it('is there as soon as the network is, however long that was away', async () => {
  jest.useFakeTimers();
  const lines: WebSocket[] = [];
  jest.mocked(connect).mockImplementation(() => {
    const line = { close() {} } as WebSocket;
    lines.push(line);
    return line;
  });
  const { close } = openSocket({ address: async () => 'ws://calls', onMessage() {} });
  const networkIs = jest.mocked(network.subscribe).mock.calls[0]![0];
  // The first report is only noted; a line is opened only when true follows false.
  networkIs(true);
  networkIs(false);
  for (let time = 0; time < 120; time++) {
    await jest.advanceTimersByTimeAsync(1_000);
    // Each close raises `failures` and sets the retry anew, in the end 15 to 30 seconds ahead.
    lines.at(-1)?.onclose?.({} as CloseEvent);
  }
  const before = lines.length;
  networkIs(true);
  // Lets the awaited address arrive without reaching the retry.
  await jest.advanceTimersByTimeAsync(0);
  expect(lines).toHaveLength(before + 1);
  close();
  jest.useRealTimers();
});
