/*
 * Thai wording for parts not tied to one service: signing in, picking or taking photos, missing
 * permissions, and content that is gone.
 */
import type en from '../en/components';
import type { Texts } from '../types';

/**
 * The permission texts say what does not work yet and then point to the phone's settings, because
 * a system that was refused once may not ask again. Looking at photos and saving one to the phone
 * are separate permissions, so they have separate texts.
 */
export default {
  SIGN_IN_OR_SIGN_UP: 'เข้าสู่ระบบหรือสมัคร',
  LOGIN: 'เข้าสู่ระบบ',
  SIGN_UP: 'สมัคร',
  OR_CONNECT_USING: 'หรือใช้บัญชี',
  LOADING: 'กำลังโหลด',
  ALBUM: 'เลือกรูป',
  TAKE_A_PHOTO: 'ถ่ายรูป',
  'MOVING.TAKE_OR_DOWNLOAD_PHOTOS_FROM_GALLERY': 'เพิ่มรูป',
  LABEL_IMAGES: 'รูปภาพ',
  LABEL_VIDEO: 'วิดีโอ',
  GALLERY_EMPTY: 'ยังไม่มีอะไรที่นี่ รูปและวิดีโอในโทรศัพท์จะแสดงที่นี่',
  SUBMIT: 'ส่ง',
  'PERMISSION.OPEN_SETTING': 'เปิดการตั้งค่า',
  'PERMISSION.OPEN_SETTING_CAMERA_DES': 'ยังใช้กล้องไม่ได้ อนุญาตได้ในการตั้งค่าโทรศัพท์',
  'PERMISSION.OPEN_SETTING_LIBRARY_DES': 'ยังดูรูปไม่ได้ อนุญาตได้ในการตั้งค่าโทรศัพท์',
  'PERMISSION.WRITE_EXTERNAL_STORAGE_TITLE': 'อนุญาตให้บันทึกรูป',
  'PERMISSION.WRITE_EXTERNAL_STORAGE_CONTENT': 'ยังบันทึกรูปลงโทรศัพท์ไม่ได้ อนุญาตได้ในการตั้งค่า',
  'PERMISSION.MICROPHONE_CONTENT': 'ยังใช้ไมโครโฟนไม่ได้ อนุญาตได้ในการตั้งค่าโทรศัพท์',
  SERVICE_REQUEST_GPS: 'ยังไม่ทราบตำแหน่ง อนุญาตได้ในการตั้งค่าโทรศัพท์',
  SAVE_IMAGE_SUCCESS: 'บันทึกรูปแล้ว',
  BTN_BACK: 'กลับ',
  '404_NOT_FOUND.LABEL': 'ไม่พบข้อมูล',
  '404_NOT_FOUND.CONTENT': 'ข้อมูลนี้ไม่อยู่แล้ว อาจถูกย้ายหรือลบไปแล้ว',
} satisfies Texts<typeof en>;
