/*
 * Supplies Vietnamese texts for sign-in, photos, permissions and a page that is not found. Each
 * permission text says what the app cannot do yet and sends the user to the phone's settings,
 * which PERMISSION.OPEN_SETTING labels.
 */
import type en from '../en/components';
import type { Texts } from '../types';

/**
 * Keys with a dot or a leading digit, such as 404_NOT_FOUND.LABEL, need their quotes to be valid
 * property names. The texts avoid blaming the user: they say the app cannot do something yet and
 * then ask politely.
 */
export default {
  SIGN_IN_OR_SIGN_UP: 'Đăng nhập hoặc đăng ký',
  LOGIN: 'Đăng nhập',
  SIGN_UP: 'Đăng ký',
  OR_CONNECT_USING: 'Hoặc tiếp tục với',
  LOADING: 'Đang tải',
  ALBUM: 'Chọn ảnh',
  TAKE_A_PHOTO: 'Chụp ảnh',
  'MOVING.TAKE_OR_DOWNLOAD_PHOTOS_FROM_GALLERY': 'Thêm ảnh',
  LABEL_IMAGES: 'Ảnh',
  LABEL_VIDEO: 'Video',
  GALLERY_EMPTY: 'Chưa có gì ở đây. Ảnh và video trong điện thoại sẽ hiện tại đây.',
  SUBMIT: 'Gửi',
  'PERMISSION.OPEN_SETTING': 'Mở cài đặt',
  'PERMISSION.OPEN_SETTING_CAMERA_DES': 'Vindaro chưa dùng được máy ảnh. Bạn cho phép trong cài đặt điện thoại nhé.',
  'PERMISSION.OPEN_SETTING_LIBRARY_DES':
    'Vindaro chưa xem được ảnh của bạn. Bạn cho phép trong cài đặt điện thoại nhé.',
  'PERMISSION.WRITE_EXTERNAL_STORAGE_TITLE': 'Cho phép lưu ảnh',
  'PERMISSION.WRITE_EXTERNAL_STORAGE_CONTENT':
    'Vindaro chưa lưu được ảnh vào điện thoại. Bạn cho phép trong cài đặt nhé.',
  'PERMISSION.MICROPHONE_CONTENT': 'Vindaro chưa dùng được micro. Bạn cho phép trong cài đặt điện thoại nhé.',
  SERVICE_REQUEST_GPS: 'Vindaro chưa biết bạn đang ở đâu. Bạn cho phép dùng vị trí trong cài đặt điện thoại nhé.',
  SAVE_IMAGE_SUCCESS: 'Ảnh đã được lưu vào điện thoại.',
  BTN_BACK: 'Quay lại',
  '404_NOT_FOUND.LABEL': 'Không tìm thấy',
  '404_NOT_FOUND.CONTENT': 'Nội dung này không còn ở đây. Có thể đã được chuyển đi hoặc gỡ bỏ.',
} satisfies Texts<typeof en>;
