export interface Shared {
  title?: string;
  /** Of a mail, where the customer shares by mail. */
  subject?: string;
  message: string;
  url?: string;
}
