/*
 * Malay texts for the page that lists the services and for the shelf of favorites a customer fills
 * from it. They cover choosing and saving favorites, the headings for kinds of services, a short
 * introduction in three pictures, and questions and answers about favorite taskers. Favorite
 * services and favorite taskers are separate things here, so their wording should not be mixed.
 */
import type en from '../en/explore';
import type { Texts } from '../types';

/**
 * {{max}} is the size of the shelf and {{shown}} how many of its first places appear on the home
 * tab. With max = 8, shown = 4 and chosen = 3, the hint speaks of up to 8 services with the first
 * 4 shown, and the counter reads "3 daripada 8". The introduction has the 8 written into its
 * sentence, so a new limit has to be entered there by hand. Numbered answers are steps in order,
 * except the fourth way to add a tasker, which is an alternative.
 */
export default {
  'EXPLORE.QUESTION': 'Apa yang anda perlukan?',
  'EXPLORE.FAVORITES_HINT':
    'Hingga {{max}} perkhidmatan yang kerap anda tempah. Tab Utama memaparkan {{shown}} yang pertama.',
  // Choosing the favorites
  'EXPLORE.PICK': 'Pilih hingga {{max}}',
  'EXPLORE.CHOSEN': '{{chosen}} daripada {{max}}',
  'EXPLORE.HOW_TO':
    'Ketik + di bawah untuk letak perkhidmatan di rak ini. {{shown}} yang pertama dipaparkan di tab Utama.',
  'EXPLORE.SAVE_FAVORITES': 'Simpan perkhidmatan kegemaran anda?',
  'EXPLORE.NOT_SAVE': 'Jangan simpan',
  'EXPLORE.MAX_FAVORITE_MESSAGE': 'Rak ini muat {{max}}. Keluarkan satu dahulu.',
  'EXPLORE.ADD': 'Tambah {{service}}',
  'EXPLORE.TAKE_AWAY': 'Keluarkan {{service}}',
  // Kinds of services
  'EXPLORE.CLEAN_HOME': 'Rumah bersih',
  'EXPLORE.EVERY_DAY': 'Harian',
  'EXPLORE.CARE': 'Penjagaan',
  'EXPLORE.MORE': 'Pejabat dan lain-lain',
  // The page in three pictures
  'INTRO_EXPLORE_VINDARO.TITLE_1': 'Semua perkhidmatan di satu halaman',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_1': 'Disusun ikut keperluan anda: rumah bersih, harian, penjagaan.',
  'INTRO_EXPLORE_VINDARO.TITLE_2': 'Kegemaran anda',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_2': 'Letak hingga **8 perkhidmatan** di rak anda sendiri.',
  'INTRO_EXPLORE_VINDARO.TITLE_3': 'Paling depan di tab Utama',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_3': 'Yang kerap anda tempah hanya satu ketikan.',
  // Favorite taskers
  WHAT_IS_FAV_TASKERS: 'Apa itu petugas kegemaran?',
  WHAT_IS_FAV_TASKERS_ANSWER: 'Orang yang pernah bekerja untuk anda dan anda mahu dia datang lagi.',
  WHY_DO_NEED_FAV_TASKERS: 'Kenapa perlu ada?',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_1: 'Mereka sudah kenal rumah anda.',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_2: 'Semasa menempah, mereka boleh ditanya dahulu.',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_3: 'Anda boleh tawarkan beberapa masa, mereka pilih yang sesuai.',
  HOW_TO_HAVE_FAV_TASKER: 'Bagaimana menambahnya?',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_1: 'Tempah perkhidmatan, kemudian petugas datang kepada anda.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_2: 'Selepas selesai, beri penilaian.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_3: 'Dengan 5 bintang, petugas boleh disimpan sebagai kegemaran.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_4: 'Atau tambah kemudian dalam senarai kegemaran anda.',
  HOW_TO_REMOVE_FAV_TASKER: 'Bagaimana mengeluarkannya?',
  HOW_TO_REMOVE_FAV_TASKER_ANSWER: 'Dalam senarai kegemaran, ketik Keluarkan pada kadnya.',
} satisfies Texts<typeof en>;
