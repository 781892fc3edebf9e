export interface Shared {
  title?: string;
  /** Of a mail, where the customer shares by mail. */
  subject?: string;
  message: string;
  url?: string;
}

export interface SharedPicture {
  /** A PNG on the device, as `viewPicture` and `downloadPhoto` give it. */
  file: string;
  message?: string;
}
