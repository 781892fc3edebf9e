/*
 * Checks what `wayOfMainButton` makes of a campaign, mostly by calling the function it returns.
 * Booking, tracking, opening a link and the way to a screen are mocked, so the tests look at the
 * arguments these receive. Who is signed in comes from global user info, which is set anew before
 * each test.
 */
import { trackingMarketingCampaignAPI } from '@/api/campaigns';
import { modalLoginGlobalRef } from '@/lib/dialogs/holders';
import { saveUserInfoToGlobal } from '@/lib/globals';
import { openUrl } from '@/lib/links';
import { wayOfCampaign } from '@/state/outside/ways';
import { bookWithGift } from '../rewards/bookWithGift';
import { type Campaign, wayOfMainButton } from './buttons';

jest.mock('@/api/campaigns');
jest.mock('@/state/outside/ways', () => ({ wayOfCampaign: jest.fn() }));
jest.mock('../rewards/bookWithGift', () => ({ bookWithGift: jest.fn(() => ({ type: 'booked' })) }));
// The rest of the links module stays real; only the opening is replaced.
jest.mock('@/lib/links', () => ({ ...jest.requireActual('@/lib/links'), openUrl: jest.fn() }));

const showLogin = jest.fn();
beforeEach(() => {
  // Clears the recorded calls but not the implementations, so `bookWithGift` keeps returning its
  // action.
  jest.clearAllMocks();
  saveUserInfoToGlobal({ userId: 'mai' });
  modalLoginGlobalRef.current = { open: showLogin };
});

/**
 * The given fields are spread last, so a test can replace the type; the cast allows leaving out
 * the rest.
 */
const campaign = (fields: object) => ({ _id: 'fresh', type: 'PROMOTION', ...fields }) as Campaign;
const action = (fields: object) => ({ primaryButtonConfig: { text: { en: 'Go' }, action: fields } });
/**
 * The undefined entries match absent ones too, as `toHaveBeenCalledWith` doesn't tell them apart.
 */
const booked = { promotionCode: 'FRESH', serviceId: undefined, paymentMethods: undefined };

it.each([
  ['a code for one service', { promotion: { code: 'FRESH', serviceId: 's1' } }, { ...booked, serviceId: 's1' }],
  ['a code for all services', { promotion: { code: 'FRESH' }, isApplyForAllService: true }, booked],
  ['a code that the customer holds', { type: 'MARKETING_CAMPAIGN', promotionCode: 'FRESH' }, booked],
])('%s begins a booking with it', (_, fields, gift) => {
  wayOfMainButton(campaign(fields))?.();
  expect(bookWithGift).toHaveBeenCalledWith(gift);
  expect(trackingMarketingCampaignAPI).toHaveBeenCalledWith({ campaignId: 'fresh', campaignAction: 'book' });
});

it('asks a guest to sign in before a code is used', () => {
  saveUserInfoToGlobal({ userId: null });
  wayOfMainButton(campaign({ promotion: { code: 'FRESH' }, isApplyForAllService: true }))?.();
  expect(bookWithGift).not.toHaveBeenCalled();
  // Plays a finished sign-in by calling what the login dialog was handed; the booking then goes on
  // with the same code.
  showLogin.mock.calls[0][0].callBackLoggedIn();
  expect(bookWithGift).toHaveBeenCalledWith(booked);
});

// Only a subscription with a service id is turned into the first booking step, keeping its query;
// without one the name stays as it is.
it.each([
  ['CleaningSubscription?serviceId=s1', 'PostTaskStep1?serviceId=s1'],
  ['CleaningSubscription', 'CleaningSubscription'],
  ['UserRewards', 'UserRewards'],
])('%s leads to %s', (navigateTo, named) => {
  // Nothing is pressed here: the way is already looked up when the button is asked for.
  wayOfMainButton(campaign({ type: 'INFO', ...action({ navigateTo }) }));
  expect(wayOfCampaign).toHaveBeenCalledWith({ navigateTo: named }, 'HomePopUp');
});

it('opens a page, and has no button for a screen that is not there', () => {
  wayOfMainButton(campaign({ type: 'LINK', ...action({ url: 'https://vindaro.example' }) }))?.();
  expect(openUrl).toHaveBeenCalledWith('https://vindaro.example');
  expect(wayOfMainButton(campaign({ type: 'INFO', ...action({ navigateTo: 'Nowhere' }) }))).toBeUndefined();
});
