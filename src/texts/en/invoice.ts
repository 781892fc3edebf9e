/**
 * Words the offer of a VAT invoice and the form for the company's details. The _TH description
 * differs from the general one by asking for a 13-digit tax ID. VAT is already in the price, so
 * 'VAT included: {{t}}' names a share of it, not an extra.
 */
export default {
  OPTION_VAT_OFFICE_CLEANING: 'VAT invoice',
  DEMAND_NOW: 'Ask for an invoice',
  TITLE_MODAL_DESCRIPTION_VAT: 'About the invoice',
  DESCRIPTION_VAT_1: 'The price already includes VAT.',
  DESCRIPTION_VAT_2: 'Enter the company as it’s registered, and the email that gets the invoice.',
  DESCRIPTION_VAT_2_TH:
    'Enter the company as it’s registered, with its 13-digit tax ID, and the email that gets the invoice.',
  DESCRIPTION_VAT_4: 'Its day and time can’t be changed later, so check them first.',
  NAME_OF_COMPANY: 'Company',
  TAX_CODE_LABEL: 'Tax ID',
  'INVOICE.KEEP': 'Keep this for next time',
  'INVOICE.ASK': 'Ask for this invoice',
  'INVOICE.NONE': 'I don’t need an invoice',
  'INVOICE.VAT_INCLUDED': 'VAT included: {{t}}',
} as const;
