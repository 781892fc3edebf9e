/** What a message carries beside its words; as it came, unchecked. */
export type PushData = unknown;

export interface PushWords {
  title?: string | null;
  body?: string | null;
}

export interface PushListeners {
  /**
   * A message has arrived while the app runs. What follows in the background is waited for. The system shows none of its
   * words while the app is in front.
   */
  onMessage: (data: PushData, isInForeground: boolean, words?: PushWords) => unknown;
  /** The customer has opened a notification; also the one that started the app, which is told once. */
  onOpened: (data: PushData) => void;
}

/** The words of the system's question, where it lets the app explain itself first. */
export interface PermissionWords {
  title: string;
  message: string;
  buttonNeutral: string;
  buttonNegative: string;
  buttonPositive: string;
}

export interface PushTokens {
  /** Of the messaging service that reaches every platform; null where the build has none. */
  fcm: string | null;
  /** Apple's own; null elsewhere. */
  apn: string | null;
}

export interface PushDevice {
  uuid: string;
  platform: string;
  version: string;
  model: string;
  manufacturer: string;
}

export interface Push {
  askPermission(words: PermissionWords): Promise<void>;
  /** Whether the customer lets the app show notifications. */
  isAllowed(): Promise<boolean>;
  getTokens(): Promise<PushTokens>;
  describeDevice(): Promise<PushDevice>;
  /** From now on the device also gets what is sent to everybody who follows the topic. */
  subscribeToTopic(topic: string): Promise<void>;
  /** What the system shows for the app sounds like what it is about. */
  createChannels(): Promise<void>;
  setBadgeCount(change: (count: number) => number): Promise<void>;
  /** For the whole run. */
  listen(listeners: PushListeners): Promise<void>;
}
