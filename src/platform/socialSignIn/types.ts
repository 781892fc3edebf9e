export type SocialProvider = 'google' | 'facebook' | 'apple';

/** Whom a provider has recognised. Only `token` proves it, and only to the backend. */
export interface SocialIdentity {
  id: string;
  token: string;
  /** Milliseconds; of a token that also opens the provider's own records. */
  expirationTime?: number;
  /** What the token was asked for with. */
  nonce?: string;
  /** Apple's, good once and for five minutes: the backend gets what it needs to end the sign-in there for good. */
  authorizationCode?: string;
  name?: string | null;
  email?: string | null;
  avatar?: string | null;
}

export interface SocialSettings {
  /** For whom Google makes out its token; the pages of the browser's providers ask for it too. */
  webClientId?: string;
}

/** Lets the customer sign in there; null when they think better of it. Rejects when the provider refuses. */
export type AskProvider = (settings: SocialSettings) => Promise<SocialIdentity | null>;

/** The providers that this build can ask. */
export type SocialSignIn = Readonly<Partial<Record<SocialProvider, AskProvider>>>;
