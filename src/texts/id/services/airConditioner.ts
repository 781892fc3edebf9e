/*
 * Indonesian texts for booking an air conditioner wash: choosing the type and capacity, the number
 * of units, the gas refill, and the steps of the work.
 */
import type en from '../../en/services/airConditioner';
import type { Texts } from '../../types';

export default {
  POST_TASK_AC_CHOOSE_TYPE: 'AC mana yang mau dicuci?',
  CAPACITY_LESS_THAN: 'Di bawah {{t1}}\u00a0{{t2}}',
  CAPACITY_GREATER_THAN: '{{t1}}\u00a0{{t2}} ke atas',
  'POST_TASK_STEP_2.AIR_CONDITION_TITLE': '{{from}} – {{to}}\u00a0{{unit}}',
  SV_AC_SCR1_DETAIL_ITEM_AMOUNT: 'Berapa unit?',
  'AIR_CONDITIONER.GAS_REFILL': 'Isi freon',
  AIR_CONDITIONER_NOTE_GAS_REFILL: 'Teknisi mengukur freon, lalu menambah yang kurang.',
  AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_1: 'AC yang kurang freon tidak dingin. Teknisi menambahnya.',
  'AIR_CONDITIONER.QUANTITY_GAS_REFILL': 'Unit yang diisi',
  AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_2: 'Diisi untuk',
  'AIR_CONDITIONER.PRICE_REFILL': '{{currency}}\u00a0{{cost}} per unit',
  SV_AC_SCR2_POPUP_MAXIUM_GAS_TITLE: 'Banyaknya freon yang diisi',
  SV_AC_SCR2_POPUP_MAXIUM_GAS_REFILL: 'Harga ini untuk pengisian sampai {{maxPSI}} PSI.',
  AC_NOTE_BUILD_IN: 'Pastikan panel di bawah unit bisa dibuka, ya.',
  AC_PROCESS_ITEM: 'Cara AC kamu dicuci',
  AC_PROCESS_TITLE: 'Yang dikerjakan teknisi',
  AC_PROCESS_CONTENT: 'Setiap unit butuh sekitar 45 menit.',
  AC_PROCESS_STEP_1: 'Tes unit dan cek kerusakan',
  AC_PROCESS_STEP_2: 'Matikan listrik dan tutupi barang di bawahnya',
  AC_PROCESS_STEP_3: 'Lepas dan cuci filternya',
  AC_PROCESS_STEP_4: 'Bersihkan kipas dan evaporator',
  AC_PROCESS_STEP_5: 'Bilas unit luar dan saluran airnya',
  AC_PROCESS_STEP_6: 'Pasang kembali dan tes bersamamu',
  SELECTED_DEVICE: 'Unit yang dipilih',
} satisfies Texts<typeof en>;
