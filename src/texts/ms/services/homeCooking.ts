/*
 * Malay texts for booking a cook: how many eat, how many dishes, the taste, the meal time and
 * shopping at the market beforehand.
 */
import type en from '../../en/services/homeCooking';
import type { Texts } from '../../types';

/**
 * Dish number and dish count differ in word order: for t = 2, DISH_NAME gives "Lauk 2", the second
 * dish, and NUMBER_OF_DISH_2 gives "2 lauk", two dishes. The market budget is a spending limit;
 * the goods are repaid to the tasker by receipt.
 */
export default {
  'HOME_COOKING.HOW_MANY_EAT': 'Berapa orang akan makan?',
  'HOME_COOKING.HOW_MANY_DISHES': 'Berapa jenis lauk?',
  'HOME_COOKING.NOT_FOR_SO_MANY':
    'Bilangan lauk ini belum ditawarkan untuk orang seramai itu. Sila ubah salah satunya.',
  'HOME_COOKING.WHICH_TASTE': 'Cita rasa yang mana?',
  'HOME_COOKING.WHEN': 'Bila anda mahu makan?',
  NUMBER_OF_PEOPLE_EATING: 'Bilangan orang',
  NUMBER_OF_DISH: 'Bilangan lauk',
  NUMBER_OF_DISH_2: { one: '{{t}} lauk', other: '{{t}} lauk' },
  DISH_NAME: 'Lauk {{t}}',
  DISH_LIST: 'Menu',
  TASTE: 'Cita rasa',
  DESSERT: 'Pencuci mulut',
  HAVE_FRUIT: 'Buah potong sedia dimakan',
  TASKER_GO_TO_MARKET: 'Beli barang di pasar dahulu',
  'HOME_COOKING.ADDS': { one: '+ {{t}} jam', other: '+ {{t}} jam' },
  GO_MARKET_DETAIL: 'Membeli barang di pasar',
  MAX_FEE_FOR_MARKET: 'Had belanja',
  DESCRIPTION_FOR_GO_TO_MARKET: 'Anda bayar balik harga barang kepada petugas mengikut resit.',
  COST_GO_MARKET: 'Bajet pasar',
  ERROR_MISS_COST_GO_MARKET: 'Nyatakan berapa yang boleh dibelanjakan petugas di pasar.',
  SV_COOKING_SCR3_DATE_TIME_NOTE_HOLDER: 'Kurang garam, tidak pedas, potong kecil untuk anak…',
} satisfies Texts<typeof en>;
