/*
 * Malay texts for booking air conditioner cleaning: the type and capacity of the units, how many
 * there are, a gas refill and the steps of the work. The steps are numbered in working order; the
 * power is switched off before the filters come out, so they should not be reordered.
 */
import type en from '../../en/services/airConditioner';
import type { Texts } from '../../types';

/**
 * Capacity is worded as below, between or from a value up: with the unit HP, "Bawah 1 HP", "1 – 2
 * HP" and "2 HP ke atas". No-break spaces hold number and unit together. The refill price is for
 * each unit, so currency = RM and cost = 50 read "RM 50 seunit".
 */
export default {
  POST_TASK_AC_CHOOSE_TYPE: 'Aircond mana yang perlu dicuci?',
  CAPACITY_LESS_THAN: 'Bawah {{t1}}\u00a0{{t2}}',
  CAPACITY_GREATER_THAN: '{{t1}}\u00a0{{t2}} ke atas',
  'POST_TASK_STEP_2.AIR_CONDITION_TITLE': '{{from}} – {{to}}\u00a0{{unit}}',
  SV_AC_SCR1_DETAIL_ITEM_AMOUNT: 'Berapa unit?',
  'AIR_CONDITIONER.GAS_REFILL': 'Tambah gas',
  AIR_CONDITIONER_NOTE_GAS_REFILL: 'Juruteknik mengukur gas dan menambah yang kurang.',
  AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_1: 'Aircond yang kurang gas tidak cukup sejuk. Juruteknik akan menambahnya.',
  'AIR_CONDITIONER.QUANTITY_GAS_REFILL': 'Unit yang ditambah',
  AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_2: 'Tambah untuk',
  'AIR_CONDITIONER.PRICE_REFILL': '{{currency}}\u00a0{{cost}} seunit',
  SV_AC_SCR2_POPUP_MAXIUM_GAS_TITLE: 'Jumlah gas yang ditambah',
  SV_AC_SCR2_POPUP_MAXIUM_GAS_REFILL: 'Harga ini termasuk tambahan gas hingga {{maxPSI}} PSI.',
  AC_NOTE_BUILD_IN: 'Pastikan panel di bawah unit boleh dibuka.',
  AC_PROCESS_ITEM: 'Cara aircond anda dicuci',
  AC_PROCESS_TITLE: 'Apa yang juruteknik buat',
  AC_PROCESS_CONTENT: 'Setiap unit mengambil masa kira-kira 45 minit.',
  AC_PROCESS_STEP_1: 'Uji unit dan periksa kerosakan',
  AC_PROCESS_STEP_2: 'Tutup bekalan elektrik dan lindungi barang di bawahnya',
  AC_PROCESS_STEP_3: 'Tanggalkan dan cuci penapis',
  AC_PROCESS_STEP_4: 'Cuci kipas dan sirip penyejuk',
  AC_PROCESS_STEP_5: 'Bilas unit luar dan saluran air',
  AC_PROCESS_STEP_6: 'Pasang semula dan uji bersama anda',
  SELECTED_DEVICE: 'Unit yang dipilih',
} satisfies Texts<typeof en>;
