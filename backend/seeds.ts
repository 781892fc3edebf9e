import type { IsoCode } from '../src/lib/records/common.ts';
import type { Settings } from '../src/lib/records/foundation.ts';
import type { State } from './model.ts';

const byCountry = <Value>(make: (country: IsoCode) => Value): Record<IsoCode, Value> => ({
  VN: make('VN'),
  TH: make('TH'),
  ID: make('ID'),
  MY: make('MY'),
});

export const firstState = (): State => ({
  settings: byCountry(() => ({ services: [] }) as unknown as Settings),
  cities: byCountry(() => []),
  versions: byCountry(() => ({ isShow: false, isForce: false, link: '' })),
  preBookings: {},
  customers: [],
  taskers: byCountry(() => []),
  tasks: [],
  payments: new Map(),
  campaigns: byCountry(() => []),
  games: {},
  incentives: byCountry(() => []),
  flashSales: {},
  referrals: byCountry(() => ({ gifts: [] })),
  stories: [],
  feedback: [],
  remoteConfig: {},
  codes: new Map(),
  codesSent: new Map(),
  activations: new Map(),
  links: new Map(),
  photos: new Map(),
  waiting: {},
});
