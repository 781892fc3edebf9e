/*
 * Holds the contents of the introductions as data: for each route the service it leads to, its
 * picture and layout, and the blocks of its page in reading order. Three small helpers build the
 * common blocks, so that the table reads like the page. Texts are given as translation keys, not
 * as words, and are resolved elsewhere. Some optional flags change how the page is opened,
 * reported or left; `startService` reads the service and `usesDefaultPlace` from here.
 */
import type { IconName } from '@/lib/built/icons';
import type { PictureName } from '@/lib/built/pictures';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { SERVICES, type ServiceName } from '@/lib/constants/services.ts';
import type { TextKey } from '@/lib/translations';
import type { IntroRoute } from './feature';

/** One part of the page. Texts may hold bold words; a row with a detail, or a second line, has a heading. */
export type Block =
  | { kind: 'text'; text: TextKey }
  | { kind: 'row'; icon: IconName; text: TextKey | Record<IsoCode, TextKey>; detail?: TextKey }
  | { kind: 'note'; picture: PictureName; text: TextKey };

/**
 * One introduction. The optional fields are exceptions from the usual behaviour, so an entry that
 * leaves them all out is an ordinary page.
 */
export interface Intro {
  /**
   * The service that is booked from this page. `startService` marks it as introduced, and checks
   * by this name whether it can be booked.
   */
  service: ServiceName;
  /**
   * A name from the built pictures, so a misspelt one fails the type check.
   */
  picture: PictureName;
  /** `band`: wide, on the colour of the home tab. `picture`: square, in the middle. `wide`: from edge to edge. */
  look: 'band' | 'picture' | 'wide';
  /**
   * Left out where the heading isn't fixed in this table, as for the massage, whose `body` is
   * empty for the same reason.
   */
  title?: TextKey;
  /**
   * Shown in the order of the array. A text block may stand before, between or after the rows:
   * office cleaning has one at each end, deep cleaning closes with one.
   */
  body: readonly Block[];
  /** Offers the booking also to those who only came to read. */
  alwaysStarts?: boolean;
  /** The booking begins at the customer's default address. The next step shows it and lets the customer change it. */
  usesDefaultPlace?: boolean;
  /** `booking`: what opened it did not say from where, the booking knows. */
  entryPoint?: 'booking' | 'parameter';
  /**
   * Set for the cleaning service alone, which has a tracking name of its own; the other entries
   * leave it undefined.
   */
  screenName?: TrackingScreenNames;
}

/**
 * A plain paragraph without an icon.
 */
const text = (key: TextKey): Block => ({ kind: 'text', text: key });
/**
 * A row with an icon and no `detail`. The text is one key for all countries or a record with a key
 * for each of them. Office cleaning uses the record for its fourth row: TH gets
 * 'INTRO_OFFICE_CLEANING_TITLE_4_TH', while VN, ID and MY share the key without the suffix. A new
 * country in `IsoCode` makes such a record incomplete until its key is added.
 */
const row = (icon: IconName, key: TextKey | Record<IsoCode, TextKey>): Block => ({ kind: 'row', icon, text: key });
/**
 * Also a block of the kind 'row', but with a `detail`, which turns its text into a heading. It
 * takes no record by country, unlike `row`. Only the air conditioner and the disinfection are
 * built with it.
 */
const feature = (icon: IconName, title: TextKey, detail: TextKey): Block => ({
  kind: 'row',
  icon,
  text: title,
  detail,
});

/**
 * The record type demands exactly one entry for each `IntroRoute`, so this table and the list of
 * routes can't drift apart. The keys are route names and must keep their spelling, as in
 * `IntroWaterHeader`, which leads to the service WATER_HEATER. Text keys may be shared:
 * 'INTRO_ELDERLY_CARE' appears for both elderly and patient care, so a change of that translation
 * shows on both pages. Elderly care alone sets `usesDefaultPlace`; patient care goes through the
 * choice of an address. The start tests run on these entries, so changing a flag can change what
 * they expect.
 */
export const INTROS: Record<IntroRoute, Intro> = {
  IntroAirConditioner: {
    service: SERVICES.AIR_CONDITIONER,
    picture: 'introACHeader',
    look: 'wide',
    title: 'AC_INTRO_TITLE',
    body: [
      row('wind', 'AC_INTRO_CONTENT'),
      feature('wrench', 'AC_INTRO_PRO_TITLE', 'AC_INTRO_PRO_CONTENT'),
      feature('shield-check', 'AC_INTRO_SAFE_TITLE', 'AC_INTRO_SAFE_CONTENT'),
      feature('calendar-check', 'AC_INTRO_READY_TITLE', 'AC_INTRO_READY_CONTENT'),
      feature('receipt', 'AC_INTRO_PRICE_TITLE', 'AC_INTRO_PRICE_CONTENT'),
    ],
    alwaysStarts: true,
  },
  IntroChildCareService: {
    service: SERVICES.CHILD_CARE,
    picture: 'imgChildCareIntro',
    look: 'picture',
    title: 'CHILD_CARE_SERVICE_TITLE',
    body: [
      text('CHILD_CARE_INTRO_CONTENT_1'),
      row('balloon', 'CHILD_CARE_INTRO_CONTENT_2'),
      row('bowl-food', 'CHILD_CARE_INTRO_CONTENT_3'),
      row('bathtub', 'CHILD_CARE_INTRO_CONTENT_4'),
      row('hand-heart', 'CHILD_CARE_INTRO_CONTENT_5'),
      { kind: 'note', picture: 'imgChildCareIntroNote', text: 'CHILD_CARE_INTRO_NOTE' },
    ],
  },
  IntroCleaningService: {
    service: SERVICES.CLEANING,
    picture: 'bgIntroCleaning',
    look: 'band',
    title: 'INTRO_CLEANING_SERVICE.TITLE',
    body: [
      text('INTRO_CLEANING_SERVICE.INTRO_DESCRIPTION'),
      row('iconIntroOfficeCarpet3', 'INTRO_CLEANING_SERVICE.INTRO_CONTENT_1'),
      row('icIntroMoving3', 'INTRO_CLEANING_SERVICE.INTRO_CONTENT_2'),
      row('icIntroCleaning3', 'INTRO_CLEANING_SERVICE.INTRO_CONTENT_3'),
      row('icIntroCleaning4', 'INTRO_CLEANING_SERVICE.INTRO_CONTENT_4'),
    ],
    entryPoint: 'parameter',
    screenName: 'CleaningService',
  },
  IntroDeepCleaning: {
    service: SERVICES.DEEP_CLEANING,
    picture: 'imgBackgroundIntroDeepCleaning',
    look: 'band',
    title: 'DEEP_CLEANING_SERVICE',
    body: [
      text('INTRO_DEEP_CLEANING_SERVICE_1'),
      row('iconIntroOffice2', 'INTRO_DEEP_CLEANING_SERVICE_2'),
      row('iconIntroOffice3', 'INTRO_DEEP_CLEANING_SERVICE_3'),
      text('INTRO_DEEP_CLEANING_SERVICE_4'),
    ],
    entryPoint: 'parameter',
  },
  IntroDisinfection: {
    service: SERVICES.DISINFECTION_SERVICE,
    picture: 'introDisinfection',
    look: 'picture',
    title: 'DISINFECTION_SERVICE_TITLE_1',
    body: [
      text('INTRO_DISINFECTION_SERVICE'),
      feature('leaf', 'INTRO_DISINFECTION_SERVICE_1', 'INTRO_DISINFECTION_SERVICE_1_1'),
      feature('icSave', 'INTRO_DISINFECTION_SERVICE_2', 'INTRO_DISINFECTION_SERVICE_2_1'),
      feature('shield-check', 'INTRO_DISINFECTION_SERVICE_3', 'INTRO_DISINFECTION_SERVICE_3_1'),
    ],
    alwaysStarts: true,
  },
  IntroElderlyCareService: {
    service: SERVICES.ELDERLY_CARE,
    picture: 'imageElderlyCare',
    look: 'picture',
    title: 'INTRO_ELDERLY_CARE_NAME',
    body: [row('hand-heart', 'INTRO_ELDERLY_CARE'), row('bowl-food', 'INTRO_ELDERLY_CARE_1')],
    usesDefaultPlace: true,
  },
  IntroHomeMovingService: {
    service: SERVICES.HOME_MOVING,
    picture: 'imgIntroMoving',
    look: 'band',
    title: 'MOVING.INTRO_TITLE',
    body: [
      text('MOVING.SUB_INTRO'),
      row('icIntroMoving1', 'MOVING.SUB_INTRO_1'),
      row('icIntroMoving2', 'MOVING.SUB_INTRO_2'),
      row('icIntroMoving3', 'MOVING.SUB_INTRO_3'),
      row('icIntroMoving4', 'MOVING.SUB_INTRO_4'),
      row('icIntroMoving5', 'MOVING.SUB_INTRO_5'),
    ],
  },
  IntroIndustrialCleaning: {
    service: SERVICES.INDUSTRIAL_CLEANING,
    picture: 'imgIntroIndustrialCleaning',
    look: 'band',
    title: 'INDUSTRIAL.TITLE',
    body: [
      text('INDUSTRIAL.INTRO_DESCRIPTION_1'),
      row('iconIntroOfficeCarpet3', 'INDUSTRIAL.INTRO_CONTENT_1'),
      row('iconIntroOfficeCarpet4', 'INDUSTRIAL.INTRO_CONTENT_2'),
      row('icSave', 'INDUSTRIAL.INTRO_CONTENT_3'),
      row('icRelatedService', 'INDUSTRIAL.INTRO_CONTENT_4'),
    ],
    entryPoint: 'parameter',
  },
  IntroIroningService: {
    service: SERVICES.IRONING,
    picture: 'imgIntroIroning',
    look: 'band',
    title: 'IRONING_SERVICE.TITLE',
    body: [
      text('IRONING_SERVICE.DESCRIPTION_INTRO'),
      row('iconIntroOfficeCarpet3', 'IRONING_SERVICE.SUB_DESCRIPTION_INTRO_1'),
      row('icIntroIronPeople', 'IRONING_SERVICE.SUB_DESCRIPTION_INTRO_2'),
      row('icIntroIroningMoney', 'IRONING_SERVICE.SUB_DESCRIPTION_INTRO_3'),
    ],
    entryPoint: 'parameter',
  },
  // Its texts come with the service.
  IntroMassageService: { service: SERVICES.MASSAGE, picture: 'bgIntroMassage', look: 'band', body: [] },
  IntroOfficeCarpetCleaning: {
    service: SERVICES.OFFICE_CARPET_CLEANING,
    picture: 'backgroundIntroOfficeCarpet',
    look: 'band',
    title: 'OFFICE_CARPET_CLEANING.INTRO_TITLE',
    body: [
      text('OFFICE_CARPET_CLEANING.INTRO_TITLE_1'),
      text('OFFICE_CARPET_CLEANING.INTRO_TITLE_2'),
      row('iconIntroOfficeCarpet1', 'OFFICE_CARPET_CLEANING.INTRO_CONTENT_1'),
      row('iconIntroOfficeCarpet2', 'OFFICE_CARPET_CLEANING.INTRO_CONTENT_2'),
      row('iconIntroOfficeCarpet3', 'OFFICE_CARPET_CLEANING.INTRO_CONTENT_3'),
      row('iconIntroOfficeCarpet4', 'OFFICE_CARPET_CLEANING.INTRO_CONTENT_4'),
    ],
  },
  IntroOfficeCleaning: {
    service: SERVICES.OFFICE_CLEANING,
    picture: 'backgroundIntroOffice',
    look: 'band',
    title: 'INTRO_OFFICE_CLEANING_NAME',
    body: [
      text('INTRO_OFFICE_CLEANING_HEADER_CONTEXT'),
      row('iconIntroOffice1', 'INTRO_OFFICE_CLEANING_TITLE_1'),
      row('iconIntroOffice2', 'INTRO_OFFICE_CLEANING_TITLE_2'),
      row('iconIntroOffice3', 'INTRO_OFFICE_CLEANING_TITLE_3'),
      row('iconIntroOffice4', {
        VN: 'INTRO_OFFICE_CLEANING_TITLE_4',
        TH: 'INTRO_OFFICE_CLEANING_TITLE_4_TH',
        ID: 'INTRO_OFFICE_CLEANING_TITLE_4',
        MY: 'INTRO_OFFICE_CLEANING_TITLE_4',
      }),
      text('INTRO_OFFICE_CLEANING_FOOTER_CONTEXT'),
    ],
  },
  IntroPatientCareService: {
    service: SERVICES.PATIENT_CARE,
    picture: 'imagePatientCare',
    look: 'picture',
    title: 'INTRO_PATIENT_CARE_NAME',
    body: [
      row('hand-heart', 'INTRO_ELDERLY_CARE'),
      row('bed', 'INTRO_PATIENT_CARE_1'),
      row('bathtub', 'INTRO_PATIENT_CARE_2'),
    ],
  },
  IntroWashingMachine: {
    service: SERVICES.WASHING_MACHINE,
    picture: 'backgroundIntroWM',
    look: 'band',
    title: 'INTRO_WASHING_MACHINE_TITLE',
    body: [
      text('INTRO_WASHING_MACHINE_HEADER_1'),
      text('INTRO_WASHING_MACHINE_HEADER_2'),
      row('iconIntroClothes', 'INTRO_WASHING_MACHINE_CONTEXT_1'),
      row('iconIntroWM', 'INTRO_WASHING_MACHINE_CONTEXT_2'),
    ],
  },
  IntroWaterHeader: {
    service: SERVICES.WATER_HEATER,
    picture: 'bgWaterHeater',
    look: 'band',
    title: 'WATER_HEATER.TITLE_INTRO',
    body: [
      text('WATER_HEATER.INTRO_WATER_HEATER_1'),
      row('icIntroWaterHeater1', 'WATER_HEATER.INTRO_WATER_HEATER_2'),
      row('icIntroWaterHeater2', 'WATER_HEATER.INTRO_WATER_HEATER_3'),
      row('icIntroWaterHeater3', 'WATER_HEATER.INTRO_WATER_HEATER_4'),
      row('icIntroWaterHeater4', 'WATER_HEATER.INTRO_WATER_HEATER_5'),
      text('WATER_HEATER.INTRO_WATER_HEATER_6'),
    ],
  },
};
