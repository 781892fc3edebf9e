/*
 * Thai wording for the page that groups services by kind and lets customers keep favorites, which
 * come first on the home page. It covers choosing and saving them, an introduction in three
 * pictures, and questions and answers about favorite taskers, who are people and not services.
 */
import type en from '../en/explore';
import type { Texts } from '../types';

/**
 * {{max}} is how many favorites may be chosen, {{shown}} how many of the first ones reach the home
 * page; with 8 and 3 the hint speaks of 8 choices and the first 3. The introduction has its 8
 * written into the sentence, so it does not follow {{max}} and has to be changed by hand.
 */
export default {
  'EXPLORE.QUESTION': 'วันนี้ต้องการอะไร',
  'EXPLORE.FAVORITES_HINT': 'บริการที่จองบ่อย เลือกได้ {{max}} อย่าง โดย {{shown}} อย่างแรกจะขึ้นในหน้าแรก',
  // Choosing the favorites
  'EXPLORE.PICK': 'เลือกได้ {{max}} อย่าง',
  'EXPLORE.CHOSEN': '{{chosen}}/{{max}}',
  'EXPLORE.HOW_TO': 'แตะ + ด้านล่างเพื่อเพิ่มบริการโปรด โดย {{shown}} อย่างแรกจะขึ้นในหน้าแรก',
  'EXPLORE.SAVE_FAVORITES': 'บันทึกบริการโปรดไหม',
  'EXPLORE.NOT_SAVE': 'ไม่บันทึก',
  'EXPLORE.MAX_FAVORITE_MESSAGE': 'เลือกได้ไม่เกิน {{max}} บริการ นำออกก่อนหนึ่งบริการ',
  'EXPLORE.ADD': 'เพิ่ม{{service}}',
  'EXPLORE.TAKE_AWAY': 'นำ{{service}}ออก',
  // Kinds of services
  'EXPLORE.CLEAN_HOME': 'บ้านสะอาด',
  'EXPLORE.EVERY_DAY': 'งานประจำวัน',
  'EXPLORE.CARE': 'ดูแล',
  'EXPLORE.MORE': 'ออฟฟิศและอื่นๆ',
  // The page in three pictures
  'INTRO_EXPLORE_VINDARO.TITLE_1': 'ทุกบริการในหน้าเดียว',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_1': 'จัดตามสิ่งที่ต้องการ ทั้งงานบ้านและการดูแล',
  'INTRO_EXPLORE_VINDARO.TITLE_2': 'บริการโปรด',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_2': 'เก็บบริการที่ชอบไว้ได้ไม่เกิน **8 บริการ**',
  'INTRO_EXPLORE_VINDARO.TITLE_3': 'ขึ้นก่อนในหน้าแรก',
  'INTRO_EXPLORE_VINDARO.SUB_TITLE_3': 'บริการที่จองบ่อย แตะครั้งเดียวก็ถึง',
  // Favorite taskers
  WHAT_IS_FAV_TASKERS: 'ผู้ให้บริการคนโปรดคืออะไร',
  WHAT_IS_FAV_TASKERS_ANSWER: 'คนที่เคยมาทำงานให้ และอยากให้มาอีก',
  WHY_DO_NEED_FAV_TASKERS: 'มีแล้วดีอย่างไร',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_1: 'รู้จักบ้านของคุณอยู่แล้ว',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_2: 'เวลาจอง ให้ถามคนโปรดก่อนได้',
  WHY_DO_NEED_FAV_TASKERS_ANSWER_3: 'เสนอได้หลายเวลา แล้วให้เลือกเวลาที่สะดวก',
  HOW_TO_HAVE_FAV_TASKER: 'เพิ่มอย่างไร',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_1: 'จองบริการแล้วให้ผู้ให้บริการมาหา',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_2: 'งานเสร็จแล้วให้คะแนน',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_3: 'ให้ 5 ดาวแล้วเก็บเป็นคนโปรดได้',
  HOW_TO_HAVE_FAV_TASKER_ANSWER_4: 'หรือเพิ่มทีหลังในรายชื่อคนโปรด',
  HOW_TO_REMOVE_FAV_TASKER: 'นำออกอย่างไร',
  HOW_TO_REMOVE_FAV_TASKER_ANSWER: 'ในรายชื่อคนโปรด แตะนำออกบนการ์ด',
} satisfies Texts<typeof en>;
