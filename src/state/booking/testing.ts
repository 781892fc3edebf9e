import type { ServiceName } from '@/lib/constants/services.ts';
import { loadService, registerServices, type ServiceRow, USUAL_WAY } from './services';

/** For tests: the app knows these services only, and their code is there. */
export async function putServices(rows: { [Name in ServiceName]?: ServiceRow }): Promise<void> {
  const entries = Object.entries(rows) as [ServiceName, ServiceRow][];
  registerServices(entries.map(([name, row]) => ({ name, way: USUAL_WAY, load: async () => ({ default: row }) })));
  await Promise.all(entries.map(([name]) => loadService(name)));
}
