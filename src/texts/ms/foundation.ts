/*
 * Malay texts for general errors and notices, mostly about deleting an account. When deletion is
 * refused, the text gives the reason and the way forward: finish, cancel, pay, switch off or wait
 * first, or contact customer support.
 */
import type en from '../en/foundation';
import type { Texts } from '../types';

/**
 * A running booking and a coming one have separate texts because the advice differs: the first may
 * be finished or cancelled, the second is to be cancelled before deleting. A subscription has to
 * run out, while a weekly schedule can be switched off by the customer.
 */
export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'Vindaro tidak dapat dihubungi. Semak sambungan anda dan cuba lagi.',
  DIALOG_TITLE_INFORMATION: 'Makluman',
  CLOSE: 'Tutup',
  ERROR_TRY_AGAIN: 'Tidak berjaya. Cuba lagi sebentar lagi.',
  'HOME_SCREEN.NOT_AUTHENTICATED': 'Anda telah dilog keluar. Log masuk semula untuk melihat tempahan anda.',
  DELETE_ACCOUNT_SUCCESS: 'Akaun anda telah dipadam. Terima kasih kerana bersama kami.',
  DELETE_ACCOUNT_FAILED: 'Akaun anda tidak dapat dipadam. Cuba lagi atau hubungi khidmat pelanggan.',
  USER_HAS_ACTIVE_TASK:
    'Anda masih ada tempahan yang berjalan. Akaun boleh dipadam selepas tempahan itu selesai atau dibatalkan.',
  USER_ALREADY_HAVE_TASK: 'Anda ada tempahan akan datang. Batalkan dahulu, kemudian padam akaun anda.',
  USER_HAS_ACTIVE_SUBSCRIPTION: 'Anda ada langganan aktif. Akaun boleh dipadam selepas langganan itu tamat.',
  USER_HAS_ACTIVE_SCHEDULE: 'Anda ada jadual mingguan aktif. Matikan dahulu, kemudian padam akaun anda.',
  USER_HAS_OUTSTANDING_PAYMENT_STATUS_NEW: 'Anda ada bayaran tertunggak. Bayar dahulu, kemudian padam akaun anda.',
  USER_DELETED_TOO_MANY_TIMES:
    'Nombor ini telah terlalu kerap memadam akaun. Hubungi khidmat pelanggan untuk memadamnya.',
  USER_TYPE_IS_NOT_ASKER: 'Ini bukan akaun pelanggan, jadi ia tidak boleh dipadam di sini. Hubungi khidmat pelanggan.',
} satisfies Texts<typeof en>;
