import type { Page } from 'playwright-core';
import type { Walk } from './harness.ts';

/** From the very first start to the home tab of a country. */
export async function enter({ tap }: Walk, isoCode = 'VN'): Promise<void> {
  await tap(`landingPageCountryBtn-${isoCode}`);
  await tap('landingPageNextBtn');
  await tap('introPageBtn');
}

/** From the home tab; ends there with the customer's wallet in sight. */
export async function signIn({ page, tap, fill }: Walk, phone: string, password: string): Promise<void> {
  await tap('homeHeaderBtnLogin');
  await tap('modalBtnLogin');
  await fill('signInPhone', phone);
  await fill('signInPassword', password);
  await tap('signInBtnLogin');
  await page.getByTestId('FMainAccount').waitFor();
}

/** From the tabs; ends as a guest on the home tab. */
export async function logOut({ page, tap }: Walk): Promise<void> {
  await tap('Tab_Account');
  await tap('menuSetting');
  await tap('btnLogout');
  await tap('btnActionAlert1');
  await page.getByTestId('homeHeaderBtnLogin').waitFor();
}

/** From the panel of the ways in: opens a provider's window and does something there, which closes it. */
export async function askProvider(
  { page, tap }: Walk,
  provider: string,
  act: (window: Page) => Promise<unknown>,
): Promise<void> {
  const [window] = await Promise.all([page.waitForEvent('popup'), tap(`modalBtnSocial-${provider}`)]);
  const isClosed = window.waitForEvent('close');
  await act(window);
  await isClosed;
}

export const choose = (name: string) => (window: Page) => window.getByRole('button', { name }).click();

/** As somebody whom the backend does not know yet. */
export const joinWith = (name: string) => async (window: Page) => {
  await window.getByLabel('Name').fill(name);
  await window.getByLabel('Email').fill(`${name.replace(' ', '.')}@vindaro.example`);
  await choose('Continue')(window);
};

/** Past the introduction of a service, which comes once, to what stands behind it: the saved places, as a rule. */
export async function passIntroduction({ page }: Walk, next: string | RegExp = 'address1'): Promise<void> {
  const start = page.getByRole('button', { name: 'Start now' });
  await start.or(page.getByTestId(next)).first().waitFor();
  if (await start.isVisible()) await start.click();
}

/** From the home tab to the details of a home cleaning at the first saved place. */
export async function beginCleaning(walk: Walk): Promise<void> {
  await walk.tap('homeServiceCLEANING');
  await passIntroduction(walk);
  await walk.tap('address1');
}

/** Taps one after the other. */
export const taps =
  (...ids: string[]) =>
  async ({ tap }: Walk) => {
    for (const id of ids) await tap(id);
  };

/** The offer to pay in another way stands before the last step, where there is one. */
export async function declineOffer({ page, tap }: Walk): Promise<void> {
  await page.getByTestId('paymentPromotion').waitFor();
  await tap('iconCloseModal');
  await page.getByTestId('paymentPromotion').waitFor({ state: 'hidden' });
}

/** With a code for home cleaning, from the address to the booking that uses it. */
export async function bookWithCode({ page, tap }: Walk, day = 1): Promise<void> {
  await tap('address1');
  await tap('chooseServies-0');
  await tap('btnNextStep2');
  await tap(`weekdays_${day}`);
  await tap('btnNextStep3');
  await page.getByTestId('txtPromotionCode').filter({ visible: true }).waitFor();
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();
}

/** From a gift for home cleaning to the booking that uses it. */
export async function bookWithGift(walk: Walk): Promise<void> {
  await walk.tap('btnUseGift');
  await walk.page.getByRole('button', { name: 'Start now' }).click();
  await bookWithCode(walk);
}

/** Opens a booked task as a tap on a message about it does. */
export async function openTask({ page, control }: Walk, customerId: string, taskId: string): Promise<void> {
  const data = { type: '1', taskId };
  await control.send('push', { customerId, title: 'Your booking', body: 'Open it', data, opened: true });
  await page.waitForFunction(
    (id) =>
      (globalThis as unknown as { __navigation: { params?: { taskId?: string } } }).__navigation.params?.taskId === id,
    taskId,
  );
}

/** A saved place in a city that has every service. */
export const home = {
  _id: 'home',
  isoCode: 'VN',
  isDefault: true,
  address: '27 Trần Quang Diệu, Phường 14, Quận 3, Thành phố Hồ Chí Minh',
  shortAddress: '27 Trần Quang Diệu',
  description: '27',
  homeType: 'HOME',
  lat: 10.7865,
  lng: 106.6789,
  country: 'VN',
  city: 'Hồ Chí Minh',
  district: 'Quận 3',
};

/** A second saved place, in another district. */
export const secondHome = {
  ...home,
  _id: 'second',
  isDefault: false,
  address: '12 Võ Văn Ngân, Phường Linh Chiểu, Thủ Đức, Thành phố Hồ Chí Minh',
  shortAddress: '12 Võ Văn Ngân',
  description: '12',
  lat: 10.8506,
  lng: 106.7719,
  district: 'Thủ Đức',
};

/** A newcomer says what they like to read, and accepts the rules. */
export async function joinCommunity({ page, tap }: Walk): Promise<void> {
  await tap('btnNextIntro');
  await tap('tag_homes');
  await tap('checkTerms');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await tap('btnNextIntro');
}

/** Finds the place of a first booking on the map. */
export async function findPlace({ page, tap, fill }: Walk): Promise<void> {
  await fill('txtInputAddress', 'ky dong');
  await page.getByTestId('addressResult_0').filter({ hasText: 'Kỳ Đồng' }).click();
  await page.getByTestId('btnAddress').filter({ hasText: 'Kỳ Đồng' }).waitFor();
  await tap('btnSelectLocation');
  await fill('txtDescriptionMap', '38');
  await tap('btnSubmitHomeTypeModal');
}

/** The names of all events that analysts have got so far. */
export const reported = async ({ control }: Walk): Promise<string[]> =>
  (await control.calls('engagement')).flatMap(({ body }) => (typeof body.name === 'string' ? [body.name] : []));

export async function until(isSo: () => Promise<unknown>): Promise<void> {
  for (const end = Date.now() + 15_000; Date.now() < end; ) {
    if (await isSo()) return;
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
  throw new Error('It did not come about');
}
