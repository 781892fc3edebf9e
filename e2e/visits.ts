/*
 * Holds a table that tells, for each service in it, how to book it in the browser and what should
 * then be read on the pages and in the request. begin leads to the second step and choose carries
 * on from there to its end, both driving the same walk. Small builders such as choosing and beauty
 * make these functions for services that differ in little more than their test ids. The expected
 * texts and the request describe the result of exactly these taps, so a changed tap needs changed
 * expectations too.
 */
import type { IsoCode, ServiceName } from '../src/lib/records/common.ts';
import type { Walk } from './harness.ts';
import { addPlace } from './serviceSteps.ts';
import { passIntroduction, taps } from './steps.ts';

// How each service is booked, and what the customer reads of that.

export const NOTE = 'Sleeps after lunch, likes stories.';

/**
 * path, choose, card and sent are required; the rest has a default or is left unchecked. facts and
 * card hold text as the customer reads it, in English and with formatted numbers, while sent holds
 * raw values: '4,500 m²' in one is 4500 in the other.
 */
export interface Visit {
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
export const goOn = ({ page }: Walk, testID = 'btnNextStep2') =>
  page
    .getByTestId(new RegExp(`^${testID}`))
    .filter({ hasText: /\d/, visible: true })
    .click();

/** All that is chosen is a tap each. */
const choosing =
  (...ids: string[]): Visit['choose'] =>
  async (walk) => {
    // Taps in the order given, which counts where a later choice replaces an earlier one or where
    // an element appears after the tap before it. The country is not used.
    await taps(...ids)(walk);
    // goOn waits for a visible button with a digit in its text, so the click does not come before
    // there is a price for what was chosen.
    await goOn(walk);
  };

/** Too little or too much is chosen: the way on leads back to it. */
async function isHeldBack({ page }: Walk): Promise<void> {
  // Clicks without goOn, which would wait for a price that a refused choice may not have. The
  // visible alert proves that the customer was stopped.
  await page.getByTestId('btnNextStep2').click();
  await page.getByRole('alert').filter({ visible: true }).first().waitFor();
}

/**
 * One object serves as the invoice details and as the expected request, so the two cannot drift
 * apart. The texts in facts repeat the name and the address for mail and have to be changed by
 * hand.
 */
const company = {
  companyName: 'Zu Ltd',
  companyAddress: '1 Main St',
  companyEmail: 'tax@zu.vn',
};

/** A neighbour of the picture in the middle takes its place, and is chosen there. */
async function pick({ page }: Walk, name: string) {
  // The first click moves the card to the middle and the second chooses it. Hidden cards with the
  // same id are left out.
  const card = page.getByTestId(name).filter({ visible: true });
  await card.click();
  // Runs in the page as a string. The left edge has to be less than 2 pixels from 78: at 76.5 the
  // card counts as arrived, at 80 it does not. The figure holds for one width of the screen and of
  // the card.
  const isInTheMiddle = `Math.abs(document.querySelector('[data-testid="${name}"]').getBoundingClientRect().x - 78) < 2`;
  // A click during the move could miss the card or be taken for another move.
  await page.waitForFunction(isInTheMiddle);
  await card.click();
}

/** The choices come first, then the place. */
const beauty = (
  name: string,
  people: 1 | 2,
  choose: (walk: Walk) => Promise<void>,
): Pick<Visit, 'begin' | 'choose'> => ({
  // No address is tapped here, unlike in beginHere. The number of people becomes part of the test
  // id, as in '2-people'.
  async begin({ tap }) {
    await tap(name);
    await tap(`${people}-people`);
  },
  // The choices passed in have to end with the step that leads to the places, since address1 is
  // tapped right after them.
  async choose(walk) {
    await choose(walk);
    await walk.tap('address1');
  },
});

/** Several where the countries' offers differ, or one tile leads to several. */
export const VISITS: { [Name in ServiceName]?: Visit | readonly Visit[] } = {
  DISINFECTION_SERVICE: {
    path: 'disinfection',
    async choose(walk, isoCode) {
      await walk.tap('btnDown');
      // Where halls are disinfected, too, they come before what nobody has listed.
      if (isoCode === 'TH') await walk.tap('btnDown');
      // The field for a free size shows up after the list has been opened as far as it goes. 4500
      // is typed, read back as '4,500 m²' and sent as a number.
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
      // Makes a place of its own instead of using the saved address. The name given here is part
      // of the test id of the button below, so both have to change together.
      await addPlace(walk, 'Sunflower');
      await walk.tap('btnBookHousekeeping_Sunflower');
    },
    choose: choosing(
      'btnHostelType_HOTEL',
      'btnIncrement_doubleRoom',
      'btnIncrement_doubleRoom',
      'switchCleaningLobby',
    ),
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
      // Typed on the keyboard and not into a named field: after the first product the focus has to
      // stand in the field for the next one. The two products are sent as one text with a line
      // break between them.
      await page.keyboard.type('Milk');
      await page.keyboard.press('Enter');
      // No tasker is sent with so little, nor with so much.
      await fill('inputEstPriceOther', '10');
      // 10 is too little and 999999999 too much. Each has to raise its own refusal before the
      // amount is changed.
      await isHeldBack(walk);
      await fill('inputEstPriceOther', '999999999');
      await isHeldBack(walk);
      // A ready-made amount takes the place of the refused one, so that a price appears and goOn
      // can click.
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
    choose: choosing('chooseDuration-2'),
    card: ['2 h, 02:00 PM – 04:00 PM'],
    sent: { duration: 2 },
  },
  MASSAGE: {
    in: ['TH', 'ID', 'MY'],
    path: 'massage',
    // The couple is chosen after the address, and so choose has to go through the packages twice,
    // once for each person.
    async begin(walk) {
      await beginHere(walk);
      await walk.tap('btnCouple');
    },
    async choose(walk, isoCode) {
      // Each call of choosing ends with goOn: the first leads to the second person and the next
      // one out of the step. 60 and 90 minutes, one after the other, make the 2.5 hours from 02:00
      // PM to 04:30 PM.
      await choosing('itemPackage_thai', 'option_60', 'btn_female')(walk, isoCode);
      // A woman is tapped after a man and replaces him, so the request has FEMALE for this package
      // as well.
      await choosing('itemPackage_oil', 'option_90', 'btn_male', 'btn_female')(walk, isoCode);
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
    // The step has two parts, and btnNextIC closes each: first the building, then the extra
    // services. Plain taps are used, so there is no wait for a price here.
    async choose({ tap, fill }) {
      await tap('homeTypeIC-OFFICE');
      await tap('typeIC-newHouse');
      await tap('optionalItemIC-furnished');
      // Takes the place of furnished, tapped just before. The request holds emptied alone, and the
      // page says that the furniture is out.
      await tap('optionalItemIC-emptied');
      // The second area in the list, counted from 0; it stands for up to 200 m² and is sent as
      // '200'.
      await tap('area_1');
      await tap('btnNextIC');
      await tap('serviceAddOnItem-glassesCleaning');
      await fill('textInputArea-glassesCleaning', '30');
      await tap('serviceAddOnItem-sofaCleaning');
      // Choosing the sofa is not enough; the plus sets how many, here one with two seats.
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
        // The look has to be in the middle before it can be chosen, which pick takes care of.
        await pick(walk, 'party');
        // There is a price only for a look.
        await walk.page.getByRole('button', { name: 'Next', exact: true }).click();
        // The style comes after the look, and the lashes chosen further down are sent as an option
        // inside that style.
        await walk.tap('natural');
        // All pictures can be seen without a mouse.
        await walk.page.getByTestId('btnSeeMoreImages').press('Enter');
        await walk.page.getByTestId('btnNextPhoto').press('Enter');
        // The name of the picture, '2/4', proves that the key moved the gallery on to the second
        // of four.
        await walk.page.getByRole('img', { name: '2/4' }).waitFor();
        // Closes the gallery, which would otherwise lie over the option that is tapped next.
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
        // From the button that removes styling, Tab has to reach the card for cut, and Space
        // chooses it. Another focusable element in between would break this.
        await page.keyboard.press('Tab');
        await page.keyboard.press('Space');
        // The button to remove cut exists once cut is chosen, so waiting for it checks that the
        // keys worked.
        await page.getByTestId('remove_cut').waitFor();
        await pick(walk, 'rootTouchup');
        // Cut was chosen just to try the keyboard. With it gone, styling and the root touch-up
        // remain, the two services in the request.
        await tap('remove_cut');
        // There is a price already, so goOn can click, but the color is missing and the alert has
        // to say so. isHeldBack would accept any visible alert; here the text itself is checked.
        await goOn(walk);
        await page.getByRole('alert').getByText('Choose a color for the root touch-up.').waitFor();
        await tap('btnChooseColor');
        // Counted from 0, the third color. It reads Copper on the page and is sent as '#8C4816'.
        await tap('color_2');
        await tap('btnChooseHairColor');
        await page.getByRole('dialog').waitFor({ state: 'detached' });
        // The same button again, this time with a color, so it leads on to the places.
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
        const { page } = walk;
        // One round for each of the two people: French for the first, one color for the second.
        // goOn at the end of the first round leads to the second person, and after the second
        // round to the places.
        for (const style of ['french', 'plain']) {
          await taps('manicure', 'gel', 'btnChooseNailType', style, 'btnChooseNailStyle')(walk);
          // The sheet for the style has to be gone before the price button below it is clicked.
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
    // Starts at LARGE, which beginOnce has reached in countries with plans and without. The two
    // services tapped, 0 and 1, come back in the request as requirements of type 6 and 7.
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
    async choose(walk) {
      const { tap, fill } = walk;
      await tap('btnDown');
      // Too little until the last digit.
      await fill('customArea', '25');
      // 25 m² is refused. fill replaces the whole text, so the next one leaves 250 in the field
      // and not 25250.
      await isHeldBack(walk);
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
      // A second tap on the same button adds another machine of the same kind instead of changing
      // the first.
      await tap('btnConfirmCreateWM-TOP_LOADING');
      await page.getByRole('radio', { name: 'Front loading' }).click();
      // Kind and weight are set before the machine is added, and the test id of the button changes
      // with the kind.
      await page.getByRole('radio', { name: '9 kg and more' }).click();
      await tap('btnConfirmCreateWM-FRONT_LOADING');
      // Two top loading machines and one front loading are in the list. Without number 3 one of
      // each is left, so the front loading one, though added last, does not stand third but first,
      // as in the request.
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
    choose: choosing('btnChooseTypeWH_WITH_TANK', 'btnPlus', 'btnChooseOptionWH'),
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
        // The check box sets one stool and the plus makes it two, which is the quantity in the
        // request.
        await tap('btnPlus_normal');
        // Leads from the details of the fabric sofa back to the tabs, not out of the booking.
        await tap('btnBack');
        await tap('Tab_Bed');
        await tap('check_box_doubleMattress_mattress');
        await fill('input_note_doubleMattress_mattress', 'A coffee stain');
        await tap('Tab_Curtain');
        await tap('check_box_3_washing');
        // Too few, until the field is left.
        await fill('inputQtyWashingAmount', '15');
        // At 15 pieces there is no price. Its absence is awaited first, or goOn could click on the
        // strength of the old price.
        await page.getByTestId('lbPrice').waitFor({ state: 'detached' });
        // Leaving the field raises 15 to the least allowed, 16, and the price returns. Hence '×
        // 16' on the page and 16 in the request.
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
      // Sofas, carpets and curtains each open a sheet in Thailand. The first two are closed and
      // have to be gone before the next tap; the third is left through its own button.
      async choose(walk) {
        const { page, tap, fill } = walk;
        await tap('type_34seats');
        await tap('btnPlus_34seats');
        await tap('btnCloseModal');
        await page.getByRole('dialog').waitFor({ state: 'detached' });
        // Stands outside the sheet that was just closed and adds one extra seat to the sofa.
        await tap('btnPlus_moreSeats');
        await tap('Tab_Carpet');
        await tap('type_floorCarpet');
        // The unit is typed along on purpose of the check: the field has to read '12 m²' as the
        // number 12.
        await fill('inputCustomArea', '12 m²');
        // One more of the same size, so two carpets of 12 m² are sent and the page shows '× 2'.
        await tap('btnPlus_customArea');
        await tap('btnCloseModal');
        await page.getByRole('dialog').waitFor({ state: 'detached' });
        await tap('Tab_Curtain');
        await tap('type_window');
        await tap('btnPlus_sheer');
        await tap('takeAway');
        // The curtain's sheet is still open, so the button inside it is meant. goOn matches the
        // beginning of an id, and the shorter default would fit a button beneath the sheet as
        // well.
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
    choose: choosing('choose2Child', 'numType2_ageType2', 'duration8', 'numType1_ageType1'),
    facts: ['2 children\nUnder 6 years\n6 years and older', NOTE],
    terms: 'checkConditions',
    card: ['08:00 AM', '2 children'],
    sent: { duration: 8, taskNote: NOTE, detailChildCare: { numberOfChildren: 2 } },
  },
  ELDERLY_CARE: {
    path: 'elderly-care',
    // Its introduction leads on at the default address.
    begin: (walk) => beginOnce(walk, passIntroduction),
    choose: choosing('chooseDuration-4'),
    facts: ['Company and help at home', NOTE],
    card: ['4 h, 08:00 AM – 12:00 PM'],
    sent: { duration: 4, taskNote: NOTE },
  },
  PATIENT_CARE: {
    path: 'patient-care',
    begin: beginOnce,
    choose: choosing('chooseDuration-8'),
    facts: ['Help at the bedside', NOTE],
    card: ['8 h, 08:00 AM – 04:00 PM'],
    sent: { duration: 8, taskNote: NOTE },
  },
};

/** What can also be had every month is booked for one day. */
async function beginOnce(walk: Walk, begin: (walk: Walk) => Promise<void> = beginHere): Promise<void> {
  // VISITS names this function above the place where it is declared. That works because function
  // declarations are hoisted; a const would fail while the module loads.
  const { page, tap } = walk;
  // The way in can be replaced: care for the elderly passes passIntroduction alone, since its
  // introduction already leads on with an address, and a tap on address1 would wait in vain.
  await begin(walk);
  const told = page.getByRole('button', { name: 'Got it' });
  // Either this button or LARGE shows that the page is there. Both may be found at once, and
  // first() keeps the wait from failing on two matches.
  const once = page.getByTestId('btnChooseDay');
  // Malaysia has no plans for offices.
  await once.or(page.getByTestId('LARGE')).first().waitFor();
  // isVisible answers at once without waiting, so it makes sense only after the wait above. The
  // message goes first, as it may lie over the choice of a day.
  if (await told.isVisible()) await told.click();
  // Skipped where no plans are offered; the walk is then already at the choices.
  if (await once.isVisible()) await tap('btnChooseDay');
}

/**
 * The usual way to the second step, and the default in beginOnce. The customer needs at least one
 * saved place, or address1 never appears.
 */
export async function beginHere(walk: Walk): Promise<void> {
  await passIntroduction(walk);
  await walk.tap('address1');
}
