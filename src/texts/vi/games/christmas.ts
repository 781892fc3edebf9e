/*
 * Vietnamese texts for a Christmas lucky draw: the spins a player holds, the state of a draw and
 * the countdown units.
 */
import type en from '../../en/games/christmas';
import type { Texts } from '../../types';

/**
 * The one and other forms are alike because Vietnamese nouns do not change with number. Both stay
 * so that the entry keeps its plural shape.
 */
export default {
  LUCKY_CHRISTMAS_TITLE: 'Rút thăm may mắn Giáng sinh',
  LUCKY_CHRISTMAS_CONTENT: 'Ba kỳ rút thăm trước khi hết năm, lượt quay nào cũng có thể trúng.',
  LUCKY_CHRISTMAS_HAD_SPINS: 'Bạn đang có',
  LUCKY_CHRISTMAS_NUM_SPINS: { one: '{{t}} lượt quay', other: '{{t}} lượt quay' },
  LUCKY_CHRISTMAS_TIME_UP: 'Kỳ {{t1}}: {{t2}}',
  GAME_LUCKY_DRAWS_STATING: 'Đang rút thăm',
  GAME_LUCKY_DRAWS_END: 'Đã rút thăm xong',
  LUCKY_CHRISTMAS_NOTE_MORE: 'Thể lệ và giải thưởng',
  LUCKY_CHRISTMAS_WEB_TITLE: 'Thể lệ rút thăm',
  LUCKY_CHRISTMAS_SUBMIT: 'Đến vòng quay',
  'LUCKY_CHRISTMAS.TO_REWARDS': 'Xem ưu đãi của tôi',
  'LUCKY_CHRISTMAS.DAYS': 'Ngày',
  'LUCKY_CHRISTMAS.HOURS': 'Giờ',
  COUNTDOWN_MINUTE: 'Phút',
  COUNTDOWN_SECOND: 'Giây',
} satisfies Texts<typeof en>;
