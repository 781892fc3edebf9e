/*
 * Vietnamese texts for booking water heater cleaning: the kind, the number of units and priced
 * options.
 */
import type en from '../../en/services/waterHeater';
import type { Texts } from '../../types';

/**
 * The no-break space after × keeps the sign and its number together, so 2 reads "× 2" on one line.
 */
export default {
  'WATER_HEATER.TITLE_CHOOSE_WATER_HEATER': 'Bạn cần vệ sinh máy nước nóng nào?',
  'WATER_HEATER.AMOUNT': 'Có mấy máy?',
  'WATER_HEATER.QUANTITY_OPTION_DETAIL': 'Cho mấy máy?',
  'WATER_HEATER.PRICE_OPTION': '{{price}} mỗi máy',
  'WATER_HEATER.PROCESS_CLEAN_WT': 'Máy được vệ sinh thế nào',
  'WATER_HEATER.WARNING_SUPPORT_CAPACITY': 'Dịch vụ dành cho máy dùng trong nhà. Bình lớn cần thợ chuyên về loại đó.',
  'WATER_HEATER.NORMAL_POSITION': 'Chỉ vệ sinh',
  'WATER_HEATER.QUANTITY_OPTION': '×\u00a0{{t}}',
  'WATER_HEATER.SERVICE_NAME': 'Máy nước nóng',
} satisfies Texts<typeof en>;
