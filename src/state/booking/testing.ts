import type { ServiceName } from '@/lib/constants/services.ts';
import { loadService, type Order, registerServices, type ServiceRow, USUAL_WAY } from './services';

/** What has nothing to do with a test may be left out of its rows. */
type TestRow = Partial<Omit<ServiceRow, 'order'>> & { order?: Omit<Order, 'record'> & Partial<Order> };

const whole = ({ order, ...row }: TestRow): ServiceRow => ({
  complaint: {},
  change: null,
  ...row,
  ...(order && { order: { record: [], ...order } }),
});

/** For tests: the app knows these services only, and their code is there. */
export async function putServices(rows: { [Name in ServiceName]?: TestRow }): Promise<void> {
  const entries = Object.entries(rows) as [ServiceName, TestRow][];
  registerServices(
    entries.map(([name, row]) => ({
      name,
      kind: 'more',
      way: USUAL_WAY,
      load: async () => ({ default: whole(row) }),
    })),
  );
  await Promise.all(entries.map(([name]) => loadService(name)));
}
