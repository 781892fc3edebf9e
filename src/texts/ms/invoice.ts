/*
 * Malay texts for asking for a tax invoice with a booking, from the explanation to the company
 * details.
 */
import type en from '../en/invoice';
import type { Texts } from '../types';

/**
 * DESCRIPTION_VAT_2_TH differs from DESCRIPTION_VAT_2 by also asking for a tax number of 13
 * digits. DESCRIPTION_VAT_4 warns that day and time can't be changed later.
 */
export default {
  OPTION_VAT_OFFICE_CLEANING: 'Invois cukai',
  DEMAND_NOW: 'Minta invois',
  TITLE_MODAL_DESCRIPTION_VAT: 'Tentang invois cukai',
  DESCRIPTION_VAT_1: 'Harga sudah termasuk cukai.',
  DESCRIPTION_VAT_2: 'Isi nama syarikat seperti didaftarkan, dan e-mel yang menerima invois.',
  DESCRIPTION_VAT_2_TH: 'Isi nama syarikat seperti didaftarkan, nombor cukai 13 digit, dan e-mel yang menerima invois.',
  DESCRIPTION_VAT_4: 'Hari dan masanya tidak boleh ditukar nanti, jadi semak dahulu.',
  NAME_OF_COMPANY: 'Nama syarikat',
  TAX_CODE_LABEL: 'Nombor cukai',
  'INVOICE.KEEP': 'Simpan untuk lain kali',
  'INVOICE.ASK': 'Minta invois ini',
  'INVOICE.NONE': 'Tidak perlu invois',
  'INVOICE.VAT_INCLUDED': 'Termasuk cukai: {{t}}',
} satisfies Texts<typeof en>;
