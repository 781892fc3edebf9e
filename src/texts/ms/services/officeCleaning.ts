/*
 * Malay wording for booking an office cleaning: the size question, the hours and price per tasker,
 * and the choice between a single day and a monthly plan.
 */
import type en from '../../en/services/officeCleaning';
import type { Texts } from '../../types';

/**
 * {{t}} is a number of hours in DURATION_PER_TASKER, where 4 gives "4 jam", but an amount of money
 * in MONEY_PER_TASKER. The glass texts promise only what can be reached from the floor, without a
 * ladder.
 */
export default {
  'OFFICE_CLEANING.AREA': 'Keluasan pejabat',
  CHOOSE_DURATION_TITLE: 'Berapa luas pejabat anda?',
  SV_HC_SCR2_DETAIL_DURATION_TITLE_NOTE: 'Bilangan petugas dan jam mengikut keluasan.',
  DURATION_PER_TASKER: '{{t}} jam',
  MONEY_PER_TASKER: '{{t}} setiap petugas',
  DESCRIPTION_CLEANING_GLASS_1: 'Tingkap, pintu kaca dan dinding kaca, bahagian dalam dan luar.',
  DESCRIPTION_CLEANING_GLASS_2: 'Hanya yang dapat dicapai dari lantai, tanpa tangga.',
  TITLE_SERVICE_TASK_DAY: 'Satu hari',
  CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY1: 'Pasukan datang pada hari pilihan anda.',
  CONTENT_CHOOSE_TASK_OFFICE_CLEANING_DAY2: 'Sesuai untuk majlis, atau untuk mencuba dahulu.',
  TITLE_SERVICE_SUBSCRIPTION: 'Setiap bulan',
  CONTENT_CHOOSE_SUBSCRIPTION1: 'Hari yang sama setiap minggu, tempah sekali sahaja.',
  CONTENT_CHOOSE_SUBSCRIPTION2: 'Lebih murah daripada tempahan satu per satu.',
} satisfies Texts<typeof en>;
