import type { MarketingCampaign } from '../src/lib/records/campaigns.ts';
import type { IsoCode } from '../src/lib/records/common.ts';
import type { FeedbackRequest, SpecialPreBooking, SupportCity, VersionAnswer } from '../src/lib/records/foundation.ts';
import type { PaymentMethodPromotion } from '../src/lib/records/money.ts';
import type { Service } from '../src/lib/records/services.ts';
import type { TellingStory } from '../src/lib/records/shell.ts';
import { pastBusinesses } from './business/past.ts';
import type { BusinessState } from './business/state.ts';
import type { Phone, PhoneCallState } from './calls/state.ts';
import { type Calls, createCalls } from './calls.ts';
import type { CardCheck } from './cards.ts';
import type { ChatState } from './chat/chats.ts';
import { pastTalk } from './chat/past.ts';
import { type Clock, createClock } from './clock.ts';
import type { CommunityState } from './community/state.ts';
import type { Customer, OneTimeCode } from './customers.ts';
import type { GamesState } from './games/state.ts';
import type { Payment } from './payments.ts';
import { pastPlans } from './plans/past.ts';
import type { PlansState } from './plans/plans.ts';
import type { Task, Tasker } from './records.ts';
import { pastRewards } from './rewards/past.ts';
import type { RewardsState } from './rewards/state.ts';
import type { Schedule } from './schedules.ts';
import { firstState } from './seeds.ts';
import type { ShopState } from './shop/state.ts';
import { createSockets, type Sockets } from './sockets.ts';
import { pastMoney, pastTasks } from './world/past.ts';
import type { PromotionRule } from './world/promotions.ts';
import type { WholeSettings } from './world/settings.ts';

export interface Activation {
  userId: string;
  phone: string;
  until: number;
}

export interface PushMessage {
  title: string;
  body: string;
  data: Record<string, string>;
}

/** Everything that can change. A new kind of record gets its field here and its seeds in `world/`. */
export interface State
  extends BusinessState,
    ChatState,
    CommunityState,
    GamesState,
    PhoneCallState,
    PlansState,
    RewardsState,
    ShopState {
  settings: Record<IsoCode, WholeSettings>;
  /** Every service, also those that nobody can start from. */
  catalogue: Record<IsoCode, Service[]>;
  cities: Record<IsoCode, SupportCity[]>;
  versions: Record<IsoCode, VersionAnswer>;
  /** The booking event before the Lunar New Year, where there is one. */
  preBookings: Partial<Record<IsoCode, SpecialPreBooking>>;
  customers: Customer[];
  taskers: Record<IsoCode, Tasker[]>;
  tasks: Task[];
  schedules: Schedule[];
  /** For whom each customer has voted. */
  votes: Map<string, string>;
  /** Open and ended ones, by the id that the app got; a task's own needs no entry. */
  payments: Map<string, Payment>;
  /** By the id that the card gets once it is accepted. */
  cardChecks: Map<string, CardCheck>;
  promotions: Record<IsoCode, PromotionRule[]>;
  methodPromotions: Record<IsoCode, PaymentMethodPromotion[]>;
  campaigns: Record<IsoCode, MarketingCampaign[]>;
  stories: TellingStory[];
  feedback: FeedbackRequest[];
  remoteConfig: Record<string, unknown>;

  /** By phone with its dial digits. */
  codes: Map<string, OneTimeCode>;
  codesSent: Map<string, number[]>;
  /** What an accepted code allows once, by its token. */
  activations: Map<string, Activation>;

  links: Map<string, string>;
  photos: Map<string, { type: string; bytes: Buffer }>;
  /** What the next start of an app begins with. */
  waiting: { link?: string; push?: { customerId: string; message: PushMessage } };
}

export interface World extends State {
  clock: Clock;
  calls: Calls;
  sockets: Sockets;
  /** Those that listen to the call service. */
  phones: Set<Phone>;
  /** A readable id, the same in every run: "task-1". */
  id: (kind: string) => string;
  reset: () => void;
}

export function createWorld(): World {
  const clock = createClock();
  const calls = createCalls();
  const counts = new Map<string, number>();
  /** Ids of what is there at the start never meet later ones. */
  let prefix = '';

  const world: World = {
    ...firstState(),
    clock,
    calls,
    sockets: createSockets(calls),
    phones: new Set(),
    id(kind) {
      const number = (counts.get(kind) ?? 0) + 1;
      counts.set(kind, number);
      return `${prefix}${kind}-${number}`;
    },
    reset() {
      clock.reset();
      calls.reset();
      Object.assign(world, firstState());
      begin();
    },
  };
  function begin() {
    prefix = 'first-';
    world.tasks = pastTasks(world);
    pastMoney(world);
    pastTalk(world);
    pastPlans(world);
    prefix = '';
    counts.clear();
    pastRewards(world);
    pastBusinesses(world);
  }
  begin();
  return world;
}
