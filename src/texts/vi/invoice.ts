/*
 * Vietnamese texts for requesting a VAT invoice and entering the company's details.
 */
import type en from '../en/invoice';
import type { Texts } from '../types';

/**
 * The _TH wording also asks for a 13-digit tax code, which the general one does not mention.
 * DESCRIPTION_VAT_4 warns before booking because the date and time cannot be changed afterwards.
 */
export default {
  OPTION_VAT_OFFICE_CLEANING: 'Hóa đơn VAT',
  DEMAND_NOW: 'Yêu cầu hóa đơn',
  TITLE_MODAL_DESCRIPTION_VAT: 'Về hóa đơn VAT',
  DESCRIPTION_VAT_1: 'Giá đã gồm VAT.',
  DESCRIPTION_VAT_2: 'Bạn nhập tên công ty đúng như đăng ký kinh doanh và email nhận hóa đơn nhé.',
  DESCRIPTION_VAT_2_TH: 'Bạn nhập tên công ty đúng như đăng ký, mã số thuế 13 số và email nhận hóa đơn nhé.',
  DESCRIPTION_VAT_4: 'Sau khi đặt, bạn không đổi ngày giờ được nữa. Bạn kiểm tra lại trước nhé.',
  NAME_OF_COMPANY: 'Tên công ty',
  TAX_CODE_LABEL: 'Mã số thuế',
  'INVOICE.KEEP': 'Lưu cho lần sau',
  'INVOICE.ASK': 'Yêu cầu hóa đơn này',
  'INVOICE.NONE': 'Tôi không cần hóa đơn',
  'INVOICE.VAT_INCLUDED': 'Đã gồm VAT: {{t}}',
} satisfies Texts<typeof en>;
