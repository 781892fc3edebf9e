export type Fields = Readonly<Record<string, unknown>>;

export interface CrashReports {
  /** What happened before the next failure. */
  log(text: string): void;
  record(failure: Error): void;
}

export interface Analytics {
  logEvent(name: string, parameters: Fields): void;
}

/** The second analytics service. It needs its key from the key configuration first. */
export interface AppMetrica {
  activate(key: string): void;
  reportEvent(name: string, parameters: Fields): void;
  /** `userName` is the customer's name, all others are texts of our own. */
  reportUserProfile(profile: Fields): void;
  clearUserProfileId(): void;
}

export interface Engagement {
  recordEvent(name: string, properties: Fields): void;
  enablePersonalization(): void;
  enableDeviceNetworkInfoReporting(isOn: boolean): void;
  setDebugLevel(level: number): void;
  /** Lets the service send its own push messages, to the device of this token. */
  registerForPush(): void;
  setPushToken(token: string): void;
  /** What it keeps for this customer to read, as records of its own. */
  getAllInboxMessages(customerId: string | null): Promise<readonly unknown[]>;
  markReadInboxMessageForId(id: string): void;
  /** Whose profile the service has open on this device. */
  getIdentity(): Promise<string | null>;
  updateProfile(profile: Fields): void;
  /** Opens that customer's profile, a new one where there is none. */
  login(profile: Fields & { Identity: string }): void;
}

/** Only what the build has. */
export interface Kits {
  crashReports?: CrashReports;
  analytics?: Analytics;
  appMetrica?: AppMetrica;
  engagement?: Engagement;
}
