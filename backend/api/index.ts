import type { Family } from '../operations.ts';
import { activation } from './activation.ts';
import { campaigns } from './campaigns.ts';
import { device } from './device.ts';
import { keyConfiguration } from './keyConfiguration.ts';
import { locations } from './locations.ts';
import { login } from './login.ts';
import { prepayment } from './prepayment.ts';
import { pricing } from './pricing.ts';
import { rewards } from './rewards.ts';
import { settings } from './settings.ts';
import { signUp, signUpOffers } from './signUp.ts';
import { stories } from './stories.ts';
import { taskers } from './taskers.ts';
import { tasks } from './tasks.ts';
import { user } from './user.ts';
import { cards, wallet } from './wallet.ts';

export const families: readonly Family[] = [
  activation,
  login,
  signUp,
  user,
  campaigns,
  cards,
  device,
  keyConfiguration,
  locations,
  prepayment,
  pricing,
  rewards,
  settings,
  signUpOffers,
  stories,
  taskers,
  tasks,
  wallet,
];
