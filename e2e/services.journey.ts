import assert from 'node:assert/strict';
import { describe } from 'node:test';
import type { Locator } from 'playwright-core';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import type { IsoCode, ServiceName } from '../src/lib/records/common.ts';
import type { Task } from '../src/lib/records/task.ts';
import { journey, type Walk } from './harness.ts';
import { enter, home, signIn, until } from './steps.ts';

const PASSWORD = 'Minh1234';
const NOTE = 'Sleeps after lunch, likes stories.';
const SERVICES = ['DEEP_CLEANING', 'AIR_CONDITIONER_SERVICE', 'HOME_COOKING', 'LAUNDRY'];

const saigon = { ...home, homeType: 'APARTMENT' };
const bangkok = {
  ...saigon,
  isoCode: 'TH',
  address: '88 Sukhumvit 24, Khlong Toei, Bangkok',
  shortAddress: '88 Sukhumvit 24',
  lat: 13.7289,
  lng: 100.566,
  country: 'TH',
  city: 'Bangkok',
  district: 'Khlong Toei',
};

/** A customer with one home, who has these services among the first on the home tab. */
async function begin(walk: Walk, phone: string, home: typeof saigon, wallet = 0): Promise<void> {
  const { isoCode } = home;
  const customer = {
    isoCode,
    phone,
    password: PASSWORD,
    locations: [home],
    hospitalLocations: [{ ...home, _id: 'ward' }],
    favouriteServices: SERVICES,
    wallet,
  };
  await walk.control.send('world', { live: false });
  await walk.control.send('customers', customer);
  await walk.control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
  await enter(walk, isoCode);
  await signIn(walk, phone, PASSWORD);
}

interface Booked {
  request: BookingRequest;
  /** What the customer read of the job before booking it, line by line. */
  facts: string[];
}

/** From the date to the booked task: by one request, at the price that the customer read. */
async function book({ page, tap, control, screen }: Walk, service: string, day: string, path: string): Promise<Booked> {
  await tap(day);
  await tap('btnNextStep3');
  const note = page.getByTestId('btnNextNoteStep3');
  const button = page.getByTestId('btnSubmitPostTask');
  await note.or(button).first().waitFor();
  if (await note.isVisible()) await note.click();
  await button.waitFor();
  const facts = await page.getByRole('group', { name: service }).innerText();
  const price = await page.getByTestId('price').innerText();
  await button.click();
  await page.getByText('It’s booked').waitFor();
  const [call, ...more] = await control.calls(path);
  assert.ok(call && more.length === 0);
  const { params } = await screen();
  const { costDetail } = await control.send<Task>('tasks', { _id: params?.taskId, status: 'POSTED' });
  assert.equal(price.split(/\s/)[0], costDetail?.finalCost.toLocaleString('en'));
  return {
    request: call.body as unknown as BookingRequest,
    facts: facts.replaceAll('\u00a0', ' ').split('\n').filter(Boolean),
  };
}

/** Two machines on the wall, one of them without gas. */
async function chooseMachines({ page, tap }: Walk, capacity: string): Promise<void> {
  await tap('homeServiceAIR_CONDITIONER_SERVICE');
  await page.getByRole('button', { name: 'Start now' }).click();
  await tap('address1');
  await page.getByRole('checkbox', { name: capacity }).click();
  await tap('btnPlus');
  await tap('switchAC_WALL_REFILL_GAS');
  await tap('btnActionAlert0');
  await page.getByTestId('txtTotalAC').filter({ hasText: '2' }).waitFor();
  await tap('btnNextStep2');
}

const machines = ({ detailAirConditioner = [] }: BookingRequest) =>
  detailAirConditioner.map(({ type, hp, quantity, options }) => ({
    type: type.name,
    hp,
    quantity,
    extras: options?.map(({ name, quantity: count }) => [name, count]),
  }));

journey('deep cleaning and air conditioners', async (walk) => {
  const { tap } = walk;
  await begin(walk, '0987000666', saigon);

  await tap('homeServiceDEEP_CLEANING');
  await tap('address1');
  await tap('area80');
  await tap('btnNextStep2');
  const cleaning = await book(walk, 'Deep cleaning', 'weekdays_1', 'booking/deep-cleaning');
  assert.deepEqual(cleaning.facts, ['Home size', '80 m²', 'Taskers', '2']);
  assert.deepEqual(cleaning.request.detailDeepCleaning, { areaDeepCleaning: 80, numberOfTaskersDeepCleaning: 2 });
  assert.equal(cleaning.request.duration, 4);

  // The fee for apartments comes by itself.
  await tap('postTaskSuccessHomeBtn');
  await chooseMachines(walk, 'Below 2 HP');
  const { request, facts } = await book(walk, 'AC cleaning', 'weekdays_2', 'booking/air-conditioner');
  assert.deepEqual(facts, ['Wall-mounted', 'Below 2 HP', 'Quantity', '2', 'Gas refill', '1']);
  const extras = [['REFILL_GAS', 1]];
  assert.deepEqual(machines(request), [{ type: 'WALL', hp: { from: null, to: 2 }, quantity: 2, extras }]);
  assert.deepEqual([request.duration, request.addons?.map(({ name }) => name)], [2, ['APARTMENT']]);
});

journey('air conditioners and a dinner in Thailand', async (walk) => {
  const { page, tap, fill } = walk;
  await begin(walk, '0887000666', bangkok);
  await chooseMachines(walk, '0 – 18,000 BTU');
  const { request, facts } = await book(walk, 'AC cleaning', 'weekdays_1', 'booking-th/air-conditioner');
  assert.deepEqual(facts, ['Wall-mounted', '0 – 18,000 BTU', 'Quantity', '2', 'Gas refill', '1']);
  const extras = [['REFILL_GAS', 1]];
  assert.deepEqual(machines(request), [{ type: 'WALL', hp: { from: null, to: 18_000 }, quantity: 2, extras }]);
  assert.deepEqual([request.duration, request.addons], [2, undefined]);

  // The tasker shops and cooks before the meal, so that is when the booking begins.
  await tap('postTaskSuccessHomeBtn');
  await tap('homeServiceHOME_COOKING');
  await tap('address1');
  await tap('raDish_0');
  await fill('dishDetail1', 'Tom yam');
  await tap('btnNextStep2');
  await page.keyboard.type('Pad thai');
  await page.getByText(/^Name each dish/).waitFor();
  await tap('btnGoMarket');
  await page.keyboard.type('1x500');
  await tap('btnNextStep2');
  const dinner = await book(walk, 'Home cooking', 'weekdays_2', 'booking-th/home-cooking');
  const told = 'Ready by|06:00 PM|People eating|4|Dishes|2|Menu|- Tom yam|- Pad thai|Taste|Central Thai|Add-ons';
  assert.deepEqual(dinner.facts, [...told.split('|'), 'Shopping at the market', 'Market budget', '1,500 THB']);
  const { date, duration, cookingDetail } = dinner.request;
  assert.deepEqual([duration, cookingDetail?.budgetGoMarket], [3, 1500]);
  assert.match(`${date} ${cookingDetail?.eatingTime}`, /T08:00:00Z .*T11:00:00Z$/);
  await tap('postTaskSuccessBtn');
  await page.getByText('3 h, 03:00 PM – 06:00 PM').waitFor();
});

journey('laundry', async (walk) => {
  const { page, control, tap, fill } = walk;
  await begin(walk, '0987000888', saigon);
  await tap('homeServiceLAUNDRY');
  await tap('address1');
  await tap('switchWashing');
  await tap('btnPlus_Everyday clothes');
  await tap('switchOther');
  await fill('inputOther', 'One silk scarf');
  await tap('btnNextStep2');
  const { request, facts } = await book(walk, 'Laundry', 'weekdays_3', 'booking/laundry');
  assert.deepEqual(facts, ['Wash and fold', 'Everyday clothes', '3 kg', 'Other', 'One silk scarf']);
  assert.equal(Date.parse(request.date) - Date.parse(request.collectionDate ?? ''), 86_400_000);
  assert.equal(request.detailLaundry?.others?.data?.text, 'One silk scarf');
  const priced = await control.calls('pricing-vn/laundry');
  assert.ok(priced.length > 0 && priced.every(({ body }) => !JSON.stringify(body).includes('scarf')));

  // What goes with it begins at the same place; the card tells both dates.
  await page.getByTestId('moreServiceCLEANING').waitFor();
  await tap('postTaskSuccessBtn');
  await page.getByText(/^Pickup: /).waitFor();
  await page.getByText(/^Return: /).click();
  await page.getByText('One silk scarf').waitFor();
});

/** Where guests stay, at the first address, from the list of such places and back. */
async function addPlace({ tap, fill }: Walk, name: string, contact?: string): Promise<void> {
  await tap('btnAddHousekeepingPlace');
  await tap('address1');
  await fill('txtLocationName', name);
  if (contact) await fill('txtContactName', contact);
  await tap('btnSaveLocation');
}

journey('guest rooms', async (walk) => {
  const { page, tap, fill } = walk;
  await begin(walk, '0987000777', saigon);
  await tap('homeAllServices');
  await tap('modalChooseServiceHOUSE_KEEPING');
  await tap('hkIntroBtnSkip');
  await tap('hkIntroBtnCreateHostel');
  await addPlace(walk, 'Sunflower');
  await addPlace(walk, 'Lotus', 'Lan');
  await tap('btnEditLocation_Sunflower');
  await tap('editLocationHousekeeping');
  await fill('txtLocationName', 'Marigold');
  await tap('btnSaveLocation');
  await page.getByTestId('btnBookHousekeeping_Marigold').waitFor();
  assert.equal(await page.getByTestId(/^btnBookHousekeeping_/).count(), 2);

  await tap('btnBookHousekeeping_Lotus');
  await tap('btnHostelType_APARTMENT');
  await tap('btnIncrement_studio');
  // Photos show how rooms are set up.
  await tap('btnIncrement_');
  await page.getByRole('button', { name: 'Add photos: Studio' }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Choose photos' }).click();
  const stored = page.waitForResponse(/\/storage/);
  await (await chooser).setFiles('assets/app/favicon.png');
  await stored;
  await page.getByRole('img', { name: 'Studio, photo 1' }).waitFor();
  await tap('btnNextStep2');
  await page.getByRole('switch', { name: 'Repeat every week' }).click();
  await tap('btnActionAlert1');
  for (const name of ['Tuesday', 'Friday']) await page.getByRole('checkbox', { name }).click();
  const { request } = await book(walk, 'Housekeeping', 'weekdays_2', 'booking/housekeeping-v2');
  const { contactName, weekday, detailHousekeeping } = request;
  const [studio, ...others] = detailHousekeeping?.roomTypes ?? [];
  assert.deepEqual([contactName, weekday, studio?.quantity, others], ['Lan', [2, 5], 1, []]);
  const [photo = ''] = studio?.setupImages ?? [];
  assert.equal((await fetch(photo)).headers.get('content-type'), 'image/jpeg');
});

// Every service in every country that offers it: what the customer read is what was sent, and what its card and page tell.

interface Visit {
  /** All when left out. */
  in?: readonly IsoCode[];
  /** The end of the path that books it. */
  path: string;
  /** From the tile to the second step; an introduction and the first place when left out. */
  begin?: (walk: Walk) => Promise<void>;
  /** To the end of the second step. */
  choose: (walk: Walk, isoCode: IsoCode) => Promise<void>;
  /** A start that is not too soon; tomorrow when left out. */
  day?: string;
  /** Values that are read before the booking, and again on its page. */
  facts?: readonly string[];
  /** What the customer has to agree to. */
  terms?: string;
  /** Of these, what its page shows last. */
  late?: string;
  /** A company that gets an invoice. */
  invoice?: Record<'companyName' | 'companyAddress' | 'companyEmail', string>;
  /** On its card. */
  card: readonly string[];
  /** Some of the request. */
  sent: object;
}

/** From the second step, once the price stands in the button. */
const goOn = ({ page }: Walk, testID = 'btnNextStep2') =>
  page
    .getByTestId(new RegExp(`^${testID}`))
    .filter({ hasText: /\d/, visible: true })
    .click();

const company = {
  companyName: 'Zu Ltd',
  companyAddress: '1 Main St',
  companyEmail: 'tax@zu.vn',
};

/** As companies paste them, and as they are sent. */
const taxNumbers: Record<IsoCode, [pasted: string, sent: string]> = {
  VN: ['0101234567-001', '0101234567001'],
  TH: ['0-1055-36000-12-3', '0105536000123'],
  ID: ['01.234.567.8-901.000', '012345678901000'],
  MY: ['C 2584563202', 'C2584563202'],
};

/** A neighbour of the picture in the middle takes its place, and is chosen there. */
async function pick({ page }: Walk, name: string) {
  const card = page.getByTestId(name).filter({ visible: true });
  await card.click();
  const isInTheMiddle = `Math.abs(document.querySelector('[data-testid="${name}"]').getBoundingClientRect().x - 78) < 2`;
  await page.waitForFunction(isInTheMiddle);
  await card.click();
}

/** The choices come first, then the place. */
const beauty = (
  name: string,
  people: 1 | 2,
  choose: (walk: Walk) => Promise<void>,
): Pick<Visit, 'begin' | 'choose'> => ({
  async begin({ tap }) {
    await tap(name);
    await tap(`${people}-people`);
  },
  async choose(walk) {
    await choose(walk);
    await walk.tap('address1');
  },
});

/** Several where the countries' offers differ, or one tile leads to several. */
const VISITS: { [Name in ServiceName]?: Visit | readonly Visit[] } = {
  DISINFECTION_SERVICE: {
    path: 'disinfection',
    async choose(walk, isoCode) {
      await walk.tap('btnDown');
      // Where halls are disinfected, too, they come before what nobody has listed.
      if (isoCode === 'TH') await walk.tap('btnDown');
      await walk.fill('customArea', '4500');
      await walk.tap('space_SCHOOL');
      await goOn(walk);
    },
    facts: ['School', '4,500 m²'],
    card: ['02:00 PM', '4,500 m²'],
    sent: { disinfectionDetail: { customArea: 4500, space: 'SCHOOL' } },
  },
  HOUSE_KEEPING: {
    in: ['VN', 'ID', 'MY'],
    path: 'housekeeping-v2',
    async begin(walk) {
      await walk.tap('hkIntroBtnSkip');
      await walk.tap('hkIntroBtnCreateHostel');
      await addPlace(walk, 'Sunflower');
      await walk.tap('btnBookHousekeeping_Sunflower');
    },
    async choose(walk) {
      for (const one of ['btnHostelType_HOTEL', 'btnIncrement_doubleRoom', 'btnIncrement_doubleRoom'])
        await walk.tap(one);
      await walk.tap('switchCleaningLobby');
      await goOn(walk);
    },
    facts: ['Hotel', 'Double room', '× 2', 'Clean the lobby'],
    card: ['02:00 PM'],
    sent: {
      detailHousekeeping: {
        name: 'HOTEL',
        roomTypes: [{ name: 'doubleRoom', quantity: 2 }],
        options: [{ name: 'CLEANING_LOBBY' }],
      },
    },
  },
  GO_MARKET: {
    in: ['VN', 'TH', 'ID'],
    path: 'grocery-assistant',
    async choose(walk) {
      const { page, tap, fill } = walk;
      await tap('groceryAssistantOld');
      await fill('inputAddProduct', 'Two kilos of apples');
      await tap('btnAddProduct');
      await page.keyboard.type('Milk');
      await page.keyboard.press('Enter');
      // No tasker is sent with so little, nor with so much.
      await fill('inputEstPriceOther', '1x0');
      await page.getByTestId('btnNextStep2').waitFor({ state: 'detached' });
      await fill('inputEstPriceOther', '999999999');
      await page.getByTestId('btnNextStep2').waitFor({ state: 'detached' });
      await page.getByRole('radio').first().click();
      await goOn(walk);
    },
    facts: ['Two kilos of apples', 'Milk'],
    late: 'Milk',
    card: ['1 h, 02:00 PM – 03:00 PM', 'Products: 2'],
    sent: { duration: 1, goMarketDetail: { listBuy: 'Two kilos of apples\nMilk' } },
  },
  IRONING: {
    in: ['VN', 'TH', 'ID'],
    path: 'ironing',
    async choose(walk) {
      await walk.tap('chooseDuration-2');
      await goOn(walk);
    },
    card: ['2 h, 02:00 PM – 04:00 PM'],
    sent: { duration: 2 },
  },
  MASSAGE: {
    in: ['TH', 'ID', 'MY'],
    path: 'massage',
    async begin(walk) {
      await beginHere(walk);
      await walk.tap('btnCouple');
    },
    async choose(walk) {
      const { tap } = walk;
      for (const one of ['itemPackage_thai', 'option_60', 'btn_female']) await tap(one);
      await goOn(walk);
      for (const one of ['itemPackage_oil', 'option_90', 'btn_male', 'btn_female']) await tap(one);
      await goOn(walk);
    },
    facts: ['Thai massage', '60 minutes', 'A woman', 'Oil massage', '90 minutes', '2.5 h, 02:00 PM – 04:30 PM'],
    card: ['Thai massage - 60 minutes - A woman', 'Oil massage - 90 minutes - A woman'],
    sent: {
      detailMassage: {
        type: 'SEQUENCE',
        packages: [
          { name: 'thai', option: { name: '60' }, taskerGender: 'FEMALE' },
          { name: 'oil', option: { name: '90' }, taskerGender: 'FEMALE' },
        ],
      },
    },
  },
  INDUSTRIAL_CLEANING: {
    in: ['VN', 'TH', 'ID'],
    path: 'industrial-cleaning',
    async choose({ tap, fill }) {
      await tap('homeTypeIC-OFFICE');
      await tap('typeIC-newHouse');
      await tap('optionalItemIC-furnished');
      await tap('optionalItemIC-emptied');
      await tap('area_1');
      await tap('btnNextIC');
      await tap('serviceAddOnItem-glassesCleaning');
      await fill('textInputArea-glassesCleaning', '30');
      await tap('serviceAddOnItem-sofaCleaning');
      await tap('btnPlus_twoSeats');
      await tap('btnNextIC');
    },
    day: 'weekdays_2',
    terms: 'checkboxPolicyPostTaskIC',
    facts: ['Newly built, Furniture is out', 'Up to 200 m²', '30 m²', 'Two seats'],
    card: ['09:00 AM', 'Newly built - Up to 200 m²'],
    sent: {
      detailIndustrialCleaning: {
        homeType: {
          name: 'OFFICE',
          type: { name: 'newHouse', optional: [{ name: 'emptied' }], area: { name: '200' } },
        },
        services: [
          { name: 'glassesCleaning', customArea: 30 },
          { name: 'sofaCleaning', sofaType: [{ name: 'sofa', options: [{ name: 'twoSeats', quantity: 1 }] }] },
        ],
      },
    },
  },
  BEAUTY_CARE: [
    {
      ...beauty('MAKEUP', 1, async (walk) => {
        await pick(walk, 'party');
        // There is a price only for a look.
        await walk.page.getByRole('button', { name: 'Next', exact: true }).click();
        await walk.tap('natural');
        // All pictures can be seen without a mouse.
        await walk.page.getByTestId('btnSeeMoreImages').press('Enter');
        await walk.page.getByTestId('btnNextPhoto').press('Enter');
        await walk.page.getByRole('img', { name: '2/4' }).waitFor();
        await walk.page.keyboard.press('Escape');
        await walk.tap('option_lashes');
        await goOn(walk);
      }),
      path: 'makeup',
      facts: ['Party\nNatural', 'False lashes'],
      terms: 'checkConditions',
      card: ['1 h, 02:00 PM – 03:00 PM'],
      sent: {
        detailMakeup: { packages: [{ mainServices: [{ name: 'party', style: { options: [{ name: 'lashes' }] } }] }] },
      },
    },
    {
      ...beauty('HAIR_STYLING', 1, async (walk) => {
        const { page, tap } = walk;
        await tap('styling');
        // The card beside it comes to whoever has no mouse, past the way to take the first one back.
        await page.getByTestId('remove_styling').focus();
        await page.keyboard.press('Tab');
        await page.keyboard.press('Space');
        await page.getByTestId('remove_cut').waitFor();
        await pick(walk, 'rootTouchup');
        await tap('remove_cut');
        await goOn(walk);
        await page.getByText('Choose a color for the root touch-up.').waitFor();
        await tap('btnActionAlert0');
        await tap('btnChooseColor');
        await tap('color_2');
        await tap('btnChooseHairColor');
        await page.getByRole('dialog').waitFor({ state: 'detached' });
        await goOn(walk);
      }),
      path: 'hair-styling',
      facts: ['Blow-dry and styling', 'Root touch-up\nCopper'],
      terms: 'checkConditions',
      card: ['2 h, 02:00 PM – 04:00 PM'],
      sent: {
        detailHairStyling: { packages: [{ mainServices: [{ name: 'styling' }, { color: { color: '#8C4816' } }] }] },
      },
    },
    {
      ...beauty('NAIL', 2, async (walk) => {
        const { page, tap } = walk;
        for (const style of ['french', 'plain']) {
          for (const one of ['manicure', 'gel', 'btnChooseNailType', style, 'btnChooseNailStyle']) await tap(one);
          await page.getByRole('dialog').waitFor({ state: 'detached' });
          await goOn(walk);
        }
      }),
      path: 'nail',
      facts: ['Person 1', 'Gel polish - French', 'Person 2', 'Gel polish - One color'],
      terms: 'checkConditions',
      card: ['2 h, 02:00 PM – 04:00 PM'],
      sent: { detailNail: { type: 'SEQUENCE', packages: [{ mainServices: [{ name: 'manicure' }] }, {}] } },
    },
  ],
  OFFICE_CLEANING: {
    path: 'office-cleaning',
    begin: beginOnce,
    async choose({ tap }) {
      await tap('LARGE');
      await tap('area300');
      await tap('chooseServies-0');
      await tap('chooseServies-1');
      await tap('btnNextStep2');
    },
    invoice: company,
    late: company.companyEmail,
    facts: ['300 m²', '5 h, 02:00 PM – 07:00 PM', 'Windows, Vacuum carpets', 'Zu Ltd', 'tax@zu.vn'],
    card: ['5 h, 02:00 PM – 07:00 PM', '300 m², taskers: 4'],
    sent: {
      duration: 5,
      detailOfficeCleaning: { area: 300, numberOfTaskers: 4 },
      requestVatInfo: company,
      requirements: [{ type: 6 }, { type: 7 }],
    },
  },
  OFFICE_CARPET_CLEANING: {
    path: 'carpet-cleaning',
    async choose({ page, tap, fill }) {
      await tap('btnDown');
      // Too little until the last digit.
      await fill('customArea', '25');
      await page.getByTestId('btnNextStep2').waitFor({ state: 'detached' });
      await fill('customArea', '250');
      await tap('btnNextStep2');
    },
    facts: ['250 m²'],
    card: ['02:00 PM', '250 m²'],
    sent: { detailCarpet: { customArea: 250 } },
  },
  WASHING_MACHINE: {
    path: 'washing-machine',
    async choose(walk) {
      const { page, tap } = walk;
      await tap('btnConfirmCreateWM-TOP_LOADING');
      await tap('btnConfirmCreateWM-TOP_LOADING');
      await page.getByRole('radio', { name: 'Front loading' }).click();
      await page.getByRole('radio', { name: '9 kg and more' }).click();
      await tap('btnConfirmCreateWM-FRONT_LOADING');
      await page.getByRole('button', { name: 'Remove machine 3' }).click();
      await goOn(walk);
    },
    facts: ['Front loading', '9 kg and more', 'Top loading', 'Below 9 kg', 'Take out the tub'],
    card: ['Front loading × 1', 'Top loading × 1', '3 h, 02:00 PM – 05:00 PM'],
    sent: {
      duration: 3,
      detailWashingMachine: [
        { name: 'FRONT_LOADING', type: { name: 'FROM_9KG', options: [{ name: 'REMOVE_TUB' }] } },
        { name: 'TOP_LOADING', type: { name: 'UNDER_9KG' } },
      ],
    },
  },
  WATER_HEATER: {
    path: 'water-heater',
    async choose(walk) {
      for (const one of ['btnChooseTypeWH_WITH_TANK', 'btnPlus', 'btnChooseOptionWH']) await walk.tap(one);
      await goOn(walk);
    },
    facts: ['With tank\n× 2', 'Replace the rust guard\n× 1', 'Cleaning only\n× 1'],
    card: ['Water heaters × 2', '2 h, 02:00 PM – 04:00 PM'],
    sent: {
      duration: 2,
      addons: [{ name: 'APARTMENT' }],
      detailWaterHeater: [{ name: 'WITH_TANK', quantity: 2, options: [{ name: 'REPLACE_ROD', quantity: 1 }] }],
    },
  },
  SofaCleaning: [
    {
      in: ['VN', 'ID', 'MY'],
      path: 'sofa',
      async choose(walk) {
        const { page, tap, fill } = walk;
        await tap('fabricSofa');
        await tap('check_box_threeSeats_sofa');
        await tap('check_box_normal_sofa');
        await tap('btnPlus_normal');
        await tap('btnBack');
        await tap('Tab_Bed');
        await tap('check_box_doubleMattress_mattress');
        await fill('input_note_doubleMattress_mattress', 'A coffee stain');
        await tap('Tab_Curtain');
        await tap('check_box_3_washing');
        // Too few, until the field is left.
        await fill('inputQtyWashingAmount', '1x5');
        await page.getByTestId('btnNextStep2').waitFor({ state: 'detached' });
        await page.keyboard.press('Tab');
        await goOn(walk);
      },
      facts: ['Fabric sofa', 'Three seats', 'Stool', '× 2', 'Double', 'A coffee stain', 'By the piece', '× 16'],
      card: ['02:00 PM'],
      sent: {
        duration: 1,
        detailSofa: {
          sofa: [
            {
              name: 'fabricSofa',
              typeSofa: [{ name: 'threeSeats', quantity: 1 }],
              stool: [{ name: 'normal', quantity: 2 }],
            },
          ],
          mattress: [{ type: 'doubleMattress', quantity: 1, note: 'A coffee stain' }],
          curtain: { washing: [{ type: 3, quantity: 16 }] },
        },
      },
    },
    {
      in: ['TH'],
      path: 'sofa',
      async choose(walk) {
        const { page, tap, fill } = walk;
        await tap('type_34seats');
        await tap('btnPlus_34seats');
        await tap('btnCloseModal');
        await page.getByRole('dialog').waitFor({ state: 'detached' });
        await tap('btnPlus_moreSeats');
        await tap('Tab_Carpet');
        await tap('type_floorCarpet');
        await fill('inputCustomArea', '1x2');
        await tap('btnPlus_customArea');
        await tap('btnCloseModal');
        await page.getByRole('dialog').waitFor({ state: 'detached' });
        await tap('Tab_Curtain');
        await tap('type_window');
        await tap('btnPlus_sheer');
        await tap('takeAway');
        await goOn(walk, 'btnNextStep2InModal');
      },
      facts: ['Dust mites', '3 – 4 seats', 'Extra seats', 'Window', 'At our laundry', 'Fitted carpet', '12 m²', '× 2'],
      card: ['02:00 PM'],
      sent: {
        duration: 1,
        detailSofaTH: {
          sofa: [{ name: 'dustMites', type: [{ name: '34seats', quantity: 1 }], additionalSeat: 1 }],
          curtain: [{ name: 'window', serviceOption: 'takeAway', type: [{ name: 'sheer', quantity: 1 }] }],
          carpet: [{ name: 'floorCarpet', customArea: 12, quantityCustomArea: 2 }],
        },
      },
    },
  ],
  CHILD_CARE: {
    path: 'child-care',
    begin: beginOnce,
    async choose(walk) {
      for (const one of ['choose2Child', 'numType2_ageType2', 'duration8', 'numType1_ageType1']) await walk.tap(one);
      await goOn(walk);
    },
    facts: ['2 children\nUnder 6 years\n6 years and older', NOTE],
    terms: 'checkConditions',
    card: ['08:00 AM', '2 children'],
    sent: { duration: 8, taskNote: NOTE, detailChildCare: { numberOfChildren: 2 } },
  },
  ELDERLY_CARE: {
    path: 'elderly-care',
    begin: beginOnce,
    async choose(walk) {
      await walk.tap('chooseDuration-4');
      await goOn(walk);
    },
    facts: ['Company and help at home', NOTE],
    card: ['4 h, 08:00 AM – 12:00 PM'],
    sent: { duration: 4, taskNote: NOTE },
  },
  PATIENT_CARE: {
    path: 'patient-care',
    begin: beginOnce,
    async choose(walk) {
      await walk.tap('chooseDuration-8');
      await goOn(walk);
    },
    facts: ['Help at the bedside', NOTE],
    card: ['8 h, 08:00 AM – 04:00 PM'],
    sent: { duration: 8, taskNote: NOTE },
  },
};

const homes: Record<IsoCode, typeof saigon> = {
  VN: saigon,
  TH: bangkok,
  ID: {
    ...saigon,
    isoCode: 'ID',
    address: 'Jl. Kemang Raya 12, Jakarta Selatan',
    shortAddress: 'Jl. Kemang Raya 12',
    lat: -6.2607,
    lng: 106.8137,
    country: 'ID',
    city: 'Jakarta',
    district: 'Jakarta Selatan',
  },
  MY: {
    ...saigon,
    isoCode: 'MY',
    address: '15 Jalan Telawi, Bangsar, Kuala Lumpur',
    shortAddress: '15 Jalan Telawi',
    lat: 3.1316,
    lng: 101.6711,
    country: 'MY',
    city: 'Kuala Lumpur',
    district: 'Bangsar',
  },
};

const phones: Record<IsoCode, string> = { VN: '0987000999', TH: '0887000999', ID: '081387000999', MY: '0187000999' };

const zones: Record<IsoCode, string> = {
  VN: 'Asia/Ho_Chi_Minh',
  TH: 'Asia/Bangkok',
  ID: 'Asia/Jakarta',
  MY: 'Asia/Kuala_Lumpur',
};

/** Text as it stands there, without the blanks that only keep words together. */
const read = async (place: Locator): Promise<string> => (await place.innerText()).replaceAll('\u00a0', ' ');

/** What can also be had every month is booked for one day. */
async function beginOnce(walk: Walk): Promise<void> {
  const { page, tap } = walk;
  await beginHere(walk);
  const told = page.getByRole('button', { name: 'Got it' });
  const once = page.getByTestId('btnChooseDay');
  // Malaysia has no plans for offices.
  await once.or(page.getByTestId('LARGE')).first().waitFor();
  if (await told.isVisible()) await told.click();
  if (await once.isVisible()) await tap('btnChooseDay');
}

async function beginHere({ page, tap }: Walk): Promise<void> {
  const start = page.getByRole('button', { name: 'Start now' });
  await start
    .or(page.getByTestId(/^(address1|NAIL)$/))
    .first()
    .waitFor();
  if (await start.isVisible()) await start.click();
  await tap('address1');
}

async function visit(walk: Walk, isoCode: IsoCode, name: string, row: Visit) {
  const { page, tap, fill, control, screen } = walk;
  const { path, begin: beginIt = beginHere, choose, day = 'weekdays_1', facts = [], late, card, sent } = row;
  const { terms, invoice } = row;
  await tap('homeAllServices');
  await tap(`modalChooseService${name}`);
  const readConfirmed = () => read(page.getByTestId('scrollViewStep4'));
  await beginIt(walk);
  await choose(walk, isoCode);
  await tap(day);
  await goOn(walk, 'btnNextStep3');
  // Two people can be served one after the other.
  const inTurns = page.getByTestId('btnChooseOther');
  const note = page.getByTestId(/^btnNextNote/);
  await note.or(inTurns).or(page.getByTestId('price')).first().waitFor();
  if ((await screen()).name === 'Note') await fill('taskNote', NOTE);
  for (const one of [inTurns, note]) if (await one.isVisible()) await one.click();
  await page.getByTestId('price').waitFor();
  if (terms) await tap(terms);
  if (invoice) {
    await tap('btnChangeCompanyEmailAddress');
    for (const [field, text] of Object.entries(invoice)) await fill(field, text);
    await fill('taxCode', taxNumbers[isoCode][0]);
    await tap('btnSaveVatInfo');
    await page.getByText(invoice.companyEmail).waitFor();
  }
  // What a service alone draws there comes a moment later.
  for (const text of facts) await until(async () => (await readConfirmed()).includes(text)).catch(() => {});
  const confirmed = await readConfirmed();
  const price = await read(page.getByTestId('price'));
  await tap('btnSubmitPostTask');
  // Some countries ask once more, of most services.
  const agree = page.getByRole('button', { name: /^(Book now|Agree and book)$/ });
  const view = page.getByRole('button', { name: 'View booking' });
  await agree.or(view).first().waitFor();
  if (await agree.isVisible()) await agree.click();
  await view.click();

  const onCard = await read(page.getByTestId('task0'));
  await page
    .getByTestId(/^taskStatus/)
    .first()
    .click();
  await page.getByTestId('valueTaskDate').waitFor();
  if (late) await page.getByRole('main').last().getByText(late).waitFor();
  const onPage = await read(page.getByRole('main').last());
  const [call, ...more] = (await control.calls(`/${path}`)).filter((one) => /v5\/booking/.test(one.path));
  assert.ok(call && more.length === 0, `${name} was booked by ${more.length + 1} requests`);
  assert.partialDeepStrictEqual(call.body, sent);
  const { requestVatInfo } = call.body as { requestVatInfo?: { taxCode: string } };
  if (invoice) assert.equal(requestVatInfo?.taxCode, taxNumbers[isoCode][1]);
  const clock = { timeZone: zones[isoCode], hour: '2-digit', minute: '2-digit' } as const;
  const hour = new Date(String(call.body.date)).toLocaleTimeString('en', clock);
  assert.ok(onPage.includes(hour), `${name} begins at ${hour}, not as on the page ${onPage}`);
  for (const text of facts) {
    assert.ok(confirmed.includes(text), `${name}: "${text}" is not confirmed in ${confirmed}`);
    assert.ok(onPage.includes(text), `${name}: "${text}" is not on the page ${onPage}`);
  }
  for (const text of card) assert.ok(onCard.includes(text), `${name}: "${text}" is not on the card ${onCard}`);

  const { params } = await screen();
  const { costDetail, goMarketDetail } = await control.send<Task>('tasks', { _id: params?.taskId, status: 'CANCELED' });
  // With what is bought, which is paid beside the service.
  const cost = (costDetail?.finalCost ?? 0) + (goMarketDetail?.estimatedAmount ?? 0);
  // In some countries the currency stands first.
  assert.equal(/\d\S*/.exec(price)?.[0], cost.toLocaleString('en'));
}

// Side by side, since they are the longest roads of all.
describe('services', { concurrency: 2 }, () => {
  for (const isoCode of ['VN', 'TH', 'ID', 'MY'] as const) {
    const visits = Object.entries(VISITS).flatMap(([name, rows]) =>
      [rows].flat().flatMap((row) => ((row.in?.includes(isoCode) ?? true) ? [[name, row] as const] : [])),
    );
    const road = async (walk: Walk) => {
      // Offices don't pay in cash.
      await begin(walk, phones[isoCode], homes[isoCode], 1_000_000_000);
      for (const [name, row] of visits) {
        await visit(walk, isoCode, name, row);
        await walk.tap('btnBack');
        await walk.tap('Tab_Home');
      }
    };
    // The phone is far away: what counts is the clock at the customer's home.
    journey(`services in ${isoCode}`, road, { timezoneId: 'America/New_York' });
  }
});
