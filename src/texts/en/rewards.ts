/**
 * Words the spending of points on rewards, the codes and points used while booking, and lucky
 * money for favorite taskers. In GET_GIFT_NOT_ENOUGH, t2 is the balance and t1 the shortfall, not
 * the price: with 80 points and a reward at 120, t2 is 80 and t1 is 40. PRICE_CHANGED takes the
 * new price instead. Lucky money needs a favorite tasker, so the empty list asks for one first.
 */
export default {
  // Cards
  REDEEM: 'Redeem',
  DISCOUNT_REWARD: 'Save',
  'REWARDS.DAYS': '{{t}} d',
  // Turning points into a gift
  CONFIRED_GET_GIFT_TITLE: 'Redeem this reward',
  CONFIRED_GET_GIFT: 'It costs {{t}} zuPoint.',
  GET_GIFT_NOT_ENOUGH: 'You have {{t2}} zuPoint and need {{t1}} more. Every booking earns some.',
  'REWARDS.PRICE_CHANGED': 'The price has changed. This reward now costs {{t}} zuPoint.',
  // While booking
  AVAILABLE: 'Codes',
  REDEEM_REWARD: 'With points',
  'PROMOTION.CHOSEN': 'Applied',
  'REWARDS.NONE_FOR_BOOKING': 'Your points can’t buy anything for this booking yet.',
  // Lucky money for taskers
  'LI_XI_TET.TITLE': 'Happy New Year',
  'LI_XI_TET.DESCRIPTION': 'Give your tasker lucky money.',
  'LI_XI_TET.SEND': 'Give',
  'LI_XI_TET.MORE': 'Get more with points',
  'LI_XI_TET.GIVE': 'Give to a tasker',
  'LI_XI_TET.CONFIRMED': 'Choose lucky money',
  'LI_XI_TET.COMPLETED': 'It’s on its way',
  'LI_XI_TET.THANKS': 'Thank you for the lucky money!',
  'LI_XI_TET.ENVELOPE': 'In the envelope: {{t}}',
  'LI_XI_TET.TITLE_REDEEM': 'Lucky money',
  'LI_XI_TET.GIFT_GONE': 'This lucky money has been given already.',
  'LI_XI_TET.CONTENT_CONFIRM': 'Who gets it?',
  'LI_XI_TET.CONTENT_EMPTY': 'Lucky money goes to your favorite taskers. Add one first.',
  'LI_XI_TET.ADD_TASKER': 'Add a favorite',
  'LI_XI_TET.CONTENT_BANNER': 'Wish a happy New Year with lucky money',
  'LI_XI_TET.LI_XI_NOW': 'Give now',
} as const;
