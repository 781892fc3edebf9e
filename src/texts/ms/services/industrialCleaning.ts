/*
 * Malay texts for professional cleaning: what is to be cleaned, its state and area, the equipment,
 * further work and the conditions of use. The conditions depend on the customer for access, water,
 * power and a true area, because the price is worked out from the area entered.
 */
import type en from '../../en/services/industrialCleaning';
import type { Texts } from '../../types';

/**
 * INDUSTRIAL.HOW_MUCH is for an option that is ticked without an amount: fill it in or untick it.
 * INDUSTRIAL.TOTAL_SHORT says "kira-kira", so its value is an estimate: t = RM80 gives "Tambah
 * kira-kira RM80".
 */
export default {
  'INDUSTRIAL.CHOOSE_TYPE_SERVICE': 'Apa yang perlu dicuci?',
  'INDUSTRIAL.CHOOSE_STATE': 'Bagaimana keadaannya sekarang?',
  'INDUSTRIAL.CHOOSE_AREA': 'Berapa luas?',
  'INDUSTRIAL.PLACE': 'Tempat',
  'INDUSTRIAL.STATE': 'Keadaan',
  'INDUSTRIAL.AREA': 'Keluasan',
  'INDUSTRIAL.PROCESS': 'Cara kami bekerja',
  'INDUSTRIAL.KITS': 'Peralatan dan bahan pencuci',
  'INDUSTRIAL.WARNING_KITS_AND_CHEMICALS': 'Pasukan membawa apa yang diperlukan sahaja, bukan semuanya.',
  'INDUSTRIAL.MORE_OPTION': 'Ada kerja lain?',
  'INDUSTRIAL.ENTER_AREA_GLASSES_CLEANING': 'Berapa luas kaca?',
  'INDUSTRIAL.ENTER_AREA_FLOOR_CLEANING': 'Berapa luas lantai?',
  'INDUSTRIAL.TOTAL_SHORT': 'Tambah kira-kira {{t}}',
  'INDUSTRIAL.MORE_SERVICE_DES':
    'Ada peralatan elektrik untuk dicuci juga? Tandakan, dan ia dipaparkan selepas tempahan.',
  'INDUSTRIAL.CONDITIONS_FOR_USING': 'Syarat cuci profesional',
  'INDUSTRIAL.POLICY_CONTENT_1': 'Orang yang boleh membuat keputusan ada semasa pasukan tiba dan selesai.',
  'INDUSTRIAL.POLICY_CONTENT_2': 'Air dan elektrik ada.',
  'INDUSTRIAL.POLICY_CONTENT_3': 'Barang berharga dan mudah pecah disimpan dahulu.',
  'INDUSTRIAL.POLICY_CONTENT_4': 'Pasukan hanya mengalihkan perabot ringan.',
  'INDUSTRIAL.POLICY_CONTENT_5': 'Marmar, kayu mentah dan permukaan sensitif dinyatakan dalam nota.',
  'INDUSTRIAL.POLICY_CONTENT_6': 'Keluasan yang anda isi adalah yang sebenar, kerana harga bergantung padanya.',
  'INDUSTRIAL.POLICY_CONTENT_7': 'Hasil kerja disemak bersama sebelum pasukan pulang.',
  'INDUSTRIAL.HOW_MUCH': 'Isi dahulu jumlahnya, atau nyahpilih.',
} satisfies Texts<typeof en>;
