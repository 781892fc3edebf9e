/*
 * Holds general Indonesian messages, such as a failed connection or a lost login, and the outcomes
 * of deleting an account. Most of the latter explain what stands in the way and how to clear it.
 */
import type en from '../en/foundation';
import type { Texts } from '../types';

/**
 * The reasons look alike but need different steps: a running booking must finish or be cancelled,
 * a subscription must end, a weekly schedule must be turned off and a bill must be paid. Swapping
 * two texts would send the customer to the wrong place.
 */
export default {
  'ERROR.NETWORK_REQUEST_FAILED': 'Vindaro belum bisa dihubungi. Cek koneksimu, lalu coba lagi.',
  DIALOG_TITLE_INFORMATION: 'Info',
  CLOSE: 'Tutup',
  ERROR_TRY_AGAIN: 'Belum berhasil. Coba lagi sebentar lagi.',
  'HOME_SCREEN.NOT_AUTHENTICATED': 'Kamu sudah keluar dari akun. Masuk lagi untuk melihat pesananmu.',
  DELETE_ACCOUNT_SUCCESS: 'Akunmu sudah dihapus. Terima kasih sudah bersama kami.',
  DELETE_ACCOUNT_FAILED: 'Akunmu belum bisa dihapus. Coba lagi atau hubungi layanan pelanggan.',
  USER_HAS_ACTIVE_TASK:
    'Masih ada pesanan yang berjalan. Akun bisa dihapus setelah pesanan itu selesai atau dibatalkan.',
  USER_ALREADY_HAVE_TASK: 'Kamu punya pesanan mendatang. Batalkan dulu, lalu hapus akunmu.',
  USER_HAS_ACTIVE_SUBSCRIPTION: 'Kamu punya langganan aktif. Akun bisa dihapus setelah langganan berakhir.',
  USER_HAS_ACTIVE_SCHEDULE: 'Kamu punya jadwal mingguan aktif. Matikan dulu, lalu hapus akunmu.',
  USER_HAS_OUTSTANDING_PAYMENT_STATUS_NEW: 'Ada tagihan yang belum dibayar. Bayar dulu, lalu hapus akunmu.',
  USER_DELETED_TOO_MANY_TIMES:
    'Nomor ini sudah terlalu sering menghapus akun. Hubungi layanan pelanggan untuk menghapusnya.',
  USER_TYPE_IS_NOT_ASKER: 'Ini bukan akun pelanggan, jadi tidak bisa dihapus di sini. Hubungi layanan pelanggan.',
} satisfies Texts<typeof en>;
