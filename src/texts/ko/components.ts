/*
 * Korean texts shared by many screens: signing in, picking photos, asking for access to the
 * phone's functions, and a page that is gone.
 */
import type en from '../en/components';
import type { Texts } from '../types';

/**
 * The permission texts say that access is not there yet and send the user to the phone's settings,
 * so they suit a refused permission rather than a first request. Keys with a dot or a leading
 * digit need their quotes.
 */
export default {
  SIGN_IN_OR_SIGN_UP: '로그인 또는 회원가입',
  LOGIN: '로그인',
  SIGN_UP: '회원가입',
  OR_CONNECT_USING: '다른 계정으로 계속하기',
  LOADING: '불러오는 중',
  ALBUM: '사진 고르기',
  TAKE_A_PHOTO: '사진 찍기',
  'MOVING.TAKE_OR_DOWNLOAD_PHOTOS_FROM_GALLERY': '사진 추가',
  LABEL_IMAGES: '사진',
  LABEL_VIDEO: '동영상',
  GALLERY_EMPTY: '아직 아무것도 없어요. 휴대폰의 사진과 동영상이 여기에 표시돼요.',
  SUBMIT: '보내기',
  'PERMISSION.OPEN_SETTING': '설정 열기',
  'PERMISSION.OPEN_SETTING_CAMERA_DES': '아직 카메라를 쓸 수 없어요. 휴대폰 설정에서 허용해 주세요.',
  'PERMISSION.OPEN_SETTING_LIBRARY_DES': '아직 사진을 볼 수 없어요. 휴대폰 설정에서 허용해 주세요.',
  'PERMISSION.WRITE_EXTERNAL_STORAGE_TITLE': '사진 저장 허용',
  'PERMISSION.WRITE_EXTERNAL_STORAGE_CONTENT': '아직 휴대폰에 사진을 저장할 수 없어요. 설정에서 허용해 주세요.',
  'PERMISSION.MICROPHONE_CONTENT': '아직 마이크를 쓸 수 없어요. 휴대폰 설정에서 허용해 주세요.',
  SERVICE_REQUEST_GPS: '아직 현재 위치를 알 수 없어요. 휴대폰 설정에서 위치를 허용해 주세요.',
  SAVE_IMAGE_SUCCESS: '사진을 저장했어요.',
  BTN_BACK: '뒤로',
  '404_NOT_FOUND.LABEL': '찾을 수 없어요',
  '404_NOT_FOUND.CONTENT': '이 내용은 더 이상 없어요. 옮겨졌거나 삭제되었을 수 있어요.',
} satisfies Texts<typeof en>;
