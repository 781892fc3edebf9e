/*
 * Holds the Indonesian texts for the page of all services, where customers fill a shelf of
 * favorites, and for the questions about favorite taskers. The two kinds of favorites are
 * separate: services are put on the shelf by hand, while taskers qualify by having worked for the
 * customer.
 */
import type en from '../en/explore';
import type { Texts } from '../types';

/**
 * {{max}} is the shelf's limit and {{shown}} how many of its first services reach the home tab.
 * With 8 and 4, the hint says up to 8 services, of which home shows the first 4, so the order on
 * the shelf matters. A full shelf asks for one to be taken out first. SUB_TITLE_2 has its 8
 * written into the sentence, so it must be edited by hand if the limit moves. The answers ending
 * in numbers read as steps: book, rate, then save after 5 stars or add later from the list.
 */
export default {
  'EXPLORE.QUESTION': 'Butuh apa hari ini?',
  'EXPLORE.FAVORITES_HINT':
    'Sampai {{max}} layanan yang sering kamu pesan. Beranda menampilkan {{shown}} yang pertama.',
  // Choosing the favorites
  'EXPLORE.PICK': 'Pilih sampai {{max}}',
  'EXPLORE.CHOSEN': '{{chosen}} dari {{max}}',
  'EXPLORE.HOW_TO': 'Ketuk + di bawah untuk menaruh layanan di rak ini. {{shown}} yang pertama tampil di beranda.',
  'EXPLORE.SAVE_FAVORITES': 'Simpan layanan favoritmu?',
  'EXPLORE.NOT_SAVE': 'Jangan simpan',
  'EXPLORE.MAX_FAVORITE_MESSAGE': 'Rak ini muat {{max}}. Keluarkan satu dulu, ya.',
  'EXPLORE.ADD': 'Tambah {{service}}',
  'EXPLORE.TAKE_AWAY': 'Hapus {{service}}',
  // Kinds of services
  'EXPLORE.CLEAN_HOME': 'Rumah bersih',
  'EXPLORE.EVERY_DAY': 'Sehari-hari',
  'EXPLORE.CARE': 'Perawatan',
  'EXPLORE.MORE': 'Kantor dan lainnya',
  // The page in three pictures
  'INTRO_EXPLORE_VINDARO.TITLE_1': 'Semua layanan di satu halaman',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_1': 'Dikelompokkan menurut kebutuhanmu: rumah bersih, sehari-hari, perawatan.',
  'INTRO_EXPLORE_VINDARO.TITLE_2': 'Favoritmu',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_2': 'Taruh sampai **8 layanan** di rakmu sendiri.',
  'INTRO_EXPLORE_VINDARO.TITLE_3': 'Paling depan di beranda',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_3': 'Yang sering kamu pesan tinggal sekali ketuk.',
  // Favorite taskers
  WHAT_IS_FAV_TASKERS: 'Apa itu mitra favorit?',
  WHAT_IS_FAV_TASKERS_ANSWER: 'Orang yang pernah bekerja untukmu dan ingin kamu panggil lagi.',
  WHY_DO_NEED_FAV_TASKERS: 'Kenapa perlu punya?',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_1: 'Mereka sudah kenal rumahmu.',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_2: 'Saat memesan, mereka bisa ditanya duluan.',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_3: 'Kamu bisa menawarkan beberapa waktu, mereka pilih yang cocok.',
  HOW_TO_HAVE_FAV_TASKER: 'Cara menambahkannya?',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_1: 'Pesan layanan, lalu mitra datang ke rumahmu.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_2: 'Setelah selesai, beri nilai.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_3: 'Dengan 5 bintang, mitra bisa disimpan sebagai favorit.',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_4: 'Atau tambahkan nanti di daftar favoritmu.',
  HOW_TO_REMOVE_FAV_TASKER: 'Cara menghapusnya?',
  HOW_TO_REMOVE_FAV_TASKER_ANSWER: 'Di daftar favorit, ketuk Hapus di kartunya.',
} satisfies Texts<typeof en>;
