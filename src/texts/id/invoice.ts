/*
 * Holds the Indonesian texts for asking for a tax invoice; the English table is imported as a type
 * only, so it adds nothing at run time.
 */
import type en from '../en/invoice';
import type { Texts } from '../types';

/**
 * The _TH variant also asks for a 13-digit tax number. VAT is already inside the price, so {{t}}
 * in INVOICE.VAT_INCLUDED is a share of it, not an extra.
 */
export default {
  OPTION_VAT_OFFICE_CLEANING: 'Faktur pajak',
  DEMAND_NOW: 'Minta faktur',
  TITLE_MODAL_DESCRIPTION_VAT: 'Tentang faktur pajak',
  DESCRIPTION_VAT_1: 'Harga sudah termasuk PPN.',
  DESCRIPTION_VAT_2: 'Isi nama perusahaan sesuai akta, dan email yang menerima faktur.',
  DESCRIPTION_VAT_2_TH: 'Isi nama perusahaan sesuai akta, nomor pajak 13 digit, dan email yang menerima faktur.',
  DESCRIPTION_VAT_4: 'Hari dan jamnya tidak bisa diubah lagi, jadi cek dulu ya.',
  NAME_OF_COMPANY: 'Nama perusahaan',
  TAX_CODE_LABEL: 'NPWP',
  'INVOICE.KEEP': 'Simpan untuk lain kali',
  'INVOICE.ASK': 'Minta faktur ini',
  'INVOICE.NONE': 'Tidak perlu faktur',
  'INVOICE.VAT_INCLUDED': 'Termasuk PPN: {{t}}',
} satisfies Texts<typeof en>;
