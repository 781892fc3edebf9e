import type { ComponentType, ReactNode } from 'react';
import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { PictureName } from '@/lib/built/pictures';
import type { Translate } from '@/lib/translations';
import type { SocialLoginType } from '../constants/account.ts';
import type { Locale } from '../constants/countries.ts';
import type { RouteName } from '../constants/routes.ts';
import type { User } from '../records/account.ts';

// What lower layers ask of upper ones: dialogs, notices, the sign-in panel, the store. The upper layer puts its handle
// in when it is there; until then a call does nothing.

/** A place for the one handle of a part that the root shows once. */
export interface Ref<Handle> {
  current: Handle | null;
}
const createRef = <Handle>(): Ref<Handle> => ({ current: null });

// --- The global alert -------------------------------------------------------------------------------------------

/** A text to translate with its values, or a finished one. */
export interface KeyRecord {
  text: string;
  params?: Record<string, unknown>;
  notUsedI18n?: boolean;
}

export interface CAlertAction {
  text: string;
  onPress?: () => void;
  style?: 'cancel';
  titleStyle?: StyleProp<TextStyle>;
  testID?: string;
}

export interface CAlertConfig {
  /** A record without a title is never shown. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  message?: ReactNode | KeyRecord | (string | KeyRecord)[];
  image?: PictureName | ImageSourcePropType;
  actions?: CAlertAction[];
  isColumnButton?: boolean;
  isDisabledBackdropPress?: boolean;
  onClose?: () => void;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

export interface CAlertHandle {
  /** With `translate` the texts are keys. */
  open(config: CAlertConfig, translate?: boolean): void;
  close(): void;
}

export class AlertHolder {
  static alert: CAlertHandle | null = null;
  static setAlert(handle: CAlertHandle | null): void {
    AlertHolder.alert = handle;
  }
  static getAlert(): CAlertHandle | null {
    return AlertHolder.alert;
  }
}

// --- The alerts on a sheet, first and second look ---------------------------------------------------------------

/** A text, or what makes one when the sheet is drawn. */
export type SheetText = string | ((t: Translate, locale: Locale) => string);

export interface AlertAction {
  text: SheetText;
  onPress?: () => void;
  style?: 'cancel' | 'primary';
  testID?: string;
  disable?: boolean;
  /** Further properties of the button; first look only. */
  props?: object;
}

/** How a bottom sheet itself looks and behaves. */
export interface SheetSettings {
  backgroundStyle?: StyleProp<ViewStyle>;
  /** Drawn behind the content, as large as the sheet. */
  backgroundComponent?: ComponentType<{ style?: StyleProp<ViewStyle> }>;
  handleIndicatorStyle?: StyleProp<ViewStyle>;
  /** A fixed height in place of the content's. */
  contentHeight?: number;
  onBackdropPress?: () => void;
}

export interface AlertConfig {
  title?: SheetText;
  subTitle?: SheetText;
  /** A record without a message is never shown. */
  message?: ReactNode | ((t: Translate, locale: Locale) => ReactNode);
  actions?: AlertAction[];
  testIDs?: { title?: string; subTitle?: string; message?: string };
  textStyle?: StyleProp<TextStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  isColumnButton?: boolean;
  isDisabledBackdropPress?: boolean;
  backgroundContainer?: string;
  onClose?: () => void;
  onBackdropPress?: () => void;
  bottomSheetProps?: SheetSettings;
}

export interface AlertHandle {
  open(config: AlertConfig): void;
  close(): void;
}

export const alertRef = createRef<AlertHandle>();
export const alertV2Ref = createRef<AlertHandle>();

const forwardTo = (ref: Ref<AlertHandle>): AlertHandle => ({
  open: (config) => ref.current?.open(config),
  close: () => ref.current?.close(),
});

export class Alert {
  static readonly alert = forwardTo(alertRef);
}
export class AlertV2 {
  static readonly alert = forwardTo(alertV2Ref);
}

// --- Notices ----------------------------------------------------------------------------------------------------

export type ToastLook = 'plain' | 'warning' | 'success' | 'error';

export interface ToastOptions {
  message?: string;
  position?: 'top' | 'bottom';
  icon?: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
  messageStyle?: StyleProp<TextStyle>;
  isManualClose?: boolean;
}

export interface ToastHandle {
  show(options: ToastOptions, look?: ToastLook): void;
}

export const cToastRef = createRef<ToastHandle>();

export class ToastHelpers {
  static show(options: ToastOptions): void {
    cToastRef.current?.show({ ...options });
  }
  static showWarning({ message }: { message: string }): void {
    cToastRef.current?.show({ message }, 'warning');
  }
  static showSuccess(options: Pick<ToastOptions, 'message' | 'position'>): void {
    cToastRef.current?.show(options, 'success');
  }
  static showError(options: Pick<ToastOptions, 'message' | 'position'>): void {
    cToastRef.current?.show(options, 'error');
  }
}

export interface BannerPayload {
  onTap?: () => void;
  taskId?: string;
  type?: number;
}

export interface DropDownHandle {
  alertWithType(type: 'success', title: string, message: string, payload?: BannerPayload): void;
}

export class DropDownHolder {
  static dropDown: DropDownHandle | null = null;
  static setDropDown(handle: DropDownHandle | null): void {
    DropDownHolder.dropDown = handle;
  }
  static getDropDown(): DropDownHandle | null {
    return DropDownHolder.dropDown;
  }
}

// --- Panels -----------------------------------------------------------------------------------------------------

export interface LoginModalOptions {
  /** Runs when the sign-in or sign-up is complete. */
  callBackLoggedIn?: (user: User) => void;
  /** Where the caller means to go on. */
  routeName?: RouteName;
}

export interface LoginModalHandle {
  open(options?: LoginModalOptions): void;
  close(): void;
}

export const modalLoginGlobalRef = createRef<LoginModalHandle>();

export class ModalHelpers {
  static showLogin(options?: LoginModalOptions): void {
    modalLoginGlobalRef.current?.open(options);
  }
  static hideLogin(): void {
    modalLoginGlobalRef.current?.close();
  }
}

export interface SocialButtonProps extends LoginModalOptions {
  closeModal: () => void;
}

/** The buttons that sign in with another service. The panel offers those that are here and that the country allows. */
export const socialButtons: Partial<Record<SocialLoginType, ComponentType<SocialButtonProps>>> = {};

export interface GalleryOptions {
  /** No limit when left out or 0. */
  maxFiles?: number;
  /** 0 to 1 */
  compressImageQuality?: number;
}

export interface GalleryFile {
  name: string;
  type: 'image/png' | 'video/mp4';
  uri: string;
  size: number;
  width: number;
  height: number;
  /** Seconds; 0 for photos. */
  duration: number;
}

export interface GalleryHandle {
  open(options?: GalleryOptions): Promise<GalleryFile[]>;
}

export const galleryModalRef = createRef<GalleryHandle>();

/** The sheet with every service of the country; the home tab shows it. */
export const moreServiceRef = createRef<{ open(): void; close(): void }>();

// --- The store --------------------------------------------------------------------------------------------------

/** What code below the store may read of it or ask of it. */
export interface StoreHandle {
  getState(): unknown;
  dispatch(action: unknown): unknown;
}

export const storeRef = createRef<StoreHandle>();
