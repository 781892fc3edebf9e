/*
 * Words the Thai booking of a home-cooked meal: people, dishes, taste, extras and an optional trip
 * to the market with its budget.
 */
import type en from '../../en/services/homeCooking';
import type { Texts } from '../../types';

/**
 * Both plural forms are alike, since Thai does not inflect for number, but Texts demands the pair
 * wherever the English text is plural. With t at 2, HOME_COOKING.ADDS gives "+ 2 hours".
 */
export default {
  'HOME_COOKING.HOW_MANY_EAT': 'ทานกันกี่คน',
  'HOME_COOKING.HOW_MANY_DISHES': 'อยากได้กี่อย่าง',
  'HOME_COOKING.NOT_FOR_SO_MANY': 'ยังไม่มีบริการสำหรับจำนวนคนและจำนวนอาหารนี้ ลองเปลี่ยนอย่างใดอย่างหนึ่ง',
  'HOME_COOKING.WHICH_TASTE': 'ชอบรสชาติแบบไหน',
  'HOME_COOKING.WHEN': 'อยากทานเมื่อไร',
  NUMBER_OF_PEOPLE_EATING: 'จำนวนคนทาน',
  NUMBER_OF_DISH: 'จำนวนเมนู',
  NUMBER_OF_DISH_2: { one: '{{t}} อย่าง', other: '{{t}} อย่าง' },
  DISH_NAME: 'เมนูที่ {{t}}',
  DISH_LIST: 'รายการอาหาร',
  TASTE: 'รสชาติ',
  DESSERT: 'ของหวาน',
  HAVE_FRUIT: 'ผลไม้หั่นพร้อมทาน',
  TASKER_GO_TO_MARKET: 'ไปตลาดก่อนทำอาหาร',
  'HOME_COOKING.ADDS': { one: '+ {{t}} ชั่วโมง', other: '+ {{t}} ชั่วโมง' },
  GO_MARKET_DETAIL: 'ไปซื้อของที่ตลาด',
  MAX_FEE_FOR_MARKET: 'งบไม่เกิน',
  DESCRIPTION_FOR_GO_TO_MARKET: 'จ่ายค่าวัตถุดิบให้ผู้ให้บริการตามใบเสร็จ',
  COST_GO_MARKET: 'งบซื้อของ',
  ERROR_MISS_COST_GO_MARKET: 'ใส่งบสำหรับซื้อของที่ตลาด',
  SV_COOKING_SCR3_DATE_TIME_NOTE_HOLDER: 'ลดเค็ม ไม่เผ็ด หั่นชิ้นเล็กให้เด็ก…',
} satisfies Texts<typeof en>;
