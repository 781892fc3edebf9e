export interface VnpayOptions {
  scheme: string;
  isSandbox: boolean;
  paymentUrl: string;
  tmn_code: string;
  backAlert: string;
  title: string;
  /** Six hexadecimal digits, as all colours here. */
  titleColor: string;
  beginColor: string;
  endColor: string;
  iconBackName: string;
}

/** A payment provider's own part of the app. */
export interface Provider<Order> {
  /** False where the app was built without it; the provider's page serves then. */
  isThere: boolean;
  pay(order: Order): void;
  /** Hears with which code the customer comes back. Returns what ends it. */
  listen(onResult: (code: unknown) => void): () => void;
}
