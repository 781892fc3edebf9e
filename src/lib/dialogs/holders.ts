import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { ScreenName } from '@/lib/navigation';
import type { SocialLoginType } from '../constants/account.ts';
import type { User } from '../records/account.ts';

// What lower layers ask of upper ones: notices, the sign-in panel, the store. The upper layer puts its handle
// in when it is there; until then a call does nothing.

/** A place for the one handle of a part that the root shows once. */
export interface Ref<Handle> {
  current: Handle | null;
}
const createRef = <Handle>(): Ref<Handle> => ({ current: null });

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
  routeName?: ScreenName | 'Home';
}

export interface LoginModalHandle {
  open(options?: LoginModalOptions): void;
}

export const modalLoginGlobalRef = createRef<LoginModalHandle>();

export class ModalHelpers {
  static showLogin(options?: LoginModalOptions): void {
    modalLoginGlobalRef.current?.open(options);
  }
}

/** Signs in with an account of another service. */
export const socialSignInRef = createRef<(provider: SocialLoginType, options: LoginModalOptions) => unknown>();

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
