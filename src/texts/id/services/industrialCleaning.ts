/*
 * Indonesian texts for booking a general cleaning: place, condition and area, then extra jobs,
 * tools and the terms of use. The questions have short counterparts, such as INDUSTRIAL.AREA, that
 * serve as labels.
 */
import type en from '../../en/services/industrialCleaning';
import type { Texts } from '../../types';

/**
 * INDUSTRIAL.TOTAL_SHORT says "sekitar", about, so its {{t}} is an estimate. INDUSTRIAL.HOW_MUCH
 * covers an extra that was ticked without an amount: fill it in or untick it. The terms are
 * numbered in reading order, and the sixth ties the price to the area entered, so a wrong area
 * means a wrong price.
 */
export default {
  'INDUSTRIAL.CHOOSE_TYPE_SERVICE': 'Apa yang perlu dibersihkan?',
  'INDUSTRIAL.CHOOSE_STATE': 'Bagaimana kondisinya?',
  'INDUSTRIAL.CHOOSE_AREA': 'Seberapa luas?',
  'INDUSTRIAL.PLACE': 'Tempat',
  'INDUSTRIAL.STATE': 'Kondisi',
  'INDUSTRIAL.AREA': 'Luas',
  'INDUSTRIAL.PROCESS': 'Cara kami bekerja',
  'INDUSTRIAL.KITS': 'Alat dan cairan pembersih',
  'INDUSTRIAL.WARNING_KITS_AND_CHEMICALS': 'Tim membawa yang diperlukan di tempatmu, jadi tidak semuanya dibawa.',
  'INDUSTRIAL.MORE_OPTION': 'Ada lagi yang perlu dikerjakan?',
  'INDUSTRIAL.ENTER_AREA_GLASSES_CLEANING': 'Berapa luas kacanya?',
  'INDUSTRIAL.ENTER_AREA_FLOOR_CLEANING': 'Berapa luas lantainya?',
  'INDUSTRIAL.TOTAL_SHORT': 'Tambah sekitar {{t}}',
  'INDUSTRIAL.MORE_SERVICE_DES':
    'Ada alat elektronik yang perlu dicuci juga? Tandai saja, nanti muncul lagi setelah memesan.',
  'INDUSTRIAL.CONDITIONS_FOR_USING': 'Ketentuan general cleaning',
  'INDUSTRIAL.POLICY_CONTENT_1': 'Ada orang yang bisa memutuskan saat tim datang dan saat selesai.',
  'INDUSTRIAL.POLICY_CONTENT_2': 'Air dan listrik tersedia.',
  'INDUSTRIAL.POLICY_CONTENT_3': 'Barang berharga dan mudah pecah sudah disimpan.',
  'INDUSTRIAL.POLICY_CONTENT_4': 'Tim hanya memindahkan perabot ringan.',
  'INDUSTRIAL.POLICY_CONTENT_5': 'Marmer, kayu mentah, dan permukaan sensitif disebut di catatan.',
  'INDUSTRIAL.POLICY_CONTENT_6': 'Luas yang kamu isi sesuai kenyataan, karena harganya mengikuti luas.',
  'INDUSTRIAL.POLICY_CONTENT_7': 'Hasilnya dicek bersama sebelum tim pulang.',
  'INDUSTRIAL.HOW_MUCH': 'Isi dulu jumlahnya, atau batalkan pilihannya.',
} satisfies Texts<typeof en>;
