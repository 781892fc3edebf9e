/*
 * Indonesian texts for booking a cook: guests, dishes, taste, meal time and shopping at the
 * market.
 */
import type en from '../../en/services/homeCooking';
import type { Texts } from '../../types';

/**
 * Entries with one and other are plural pairs. Both forms are the same in Indonesian, so a count
 * of 1 or 3 gives "1 masakan" or "3 masakan". The shopping budget is apart from the fee: the
 * customer pays the helper back by the receipt.
 */
export default {
  'HOME_COOKING.HOW_MANY_EAT': 'Untuk berapa orang?',
  'HOME_COOKING.HOW_MANY_DISHES': 'Berapa macam masakan?',
  'HOME_COOKING.NOT_FOR_SO_MANY': 'Jumlah masakan ini belum tersedia untuk orang sebanyak itu. Ubah salah satunya, ya.',
  'HOME_COOKING.WHICH_TASTE': 'Suka cita rasa apa?',
  'HOME_COOKING.WHEN': 'Kapan mau makan?',
  NUMBER_OF_PEOPLE_EATING: 'Jumlah orang',
  NUMBER_OF_DISH: 'Jumlah masakan',
  NUMBER_OF_DISH_2: { one: '{{t}} masakan', other: '{{t}} masakan' },
  DISH_NAME: 'Menu {{t}}',
  DISH_LIST: 'Daftar menu',
  TASTE: 'Cita rasa',
  DESSERT: 'Pencuci mulut',
  HAVE_FRUIT: 'Buah potong siap santap',
  TASKER_GO_TO_MARKET: 'Belanja ke pasar dulu',
  'HOME_COOKING.ADDS': { one: '+ {{t}} jam', other: '+ {{t}} jam' },
  GO_MARKET_DETAIL: 'Belanja ke pasar',
  MAX_FEE_FOR_MARKET: 'Batas belanja',
  DESCRIPTION_FOR_GO_TO_MARKET: 'Kamu mengganti uang belanja mitra sesuai struk.',
  COST_GO_MARKET: 'Anggaran belanja',
  ERROR_MISS_COST_GO_MARKET: 'Tulis berapa yang boleh dibelanjakan mitra di pasar.',
  SV_COOKING_SCR3_DATE_TIME_NOTE_HOLDER: 'Sedikit garam, tidak pedas, potong kecil untuk anak…',
} satisfies Texts<typeof en>;
