import type { CallPerson, PhoneCall } from '@/lib/records/calls';

export type CallState =
  /** This phone, or that of the other person. */
  | 'ringing'
  /** On its way there, or just answered. */
  | 'joining'
  | 'joined'
  /** The sound has gone; a new way is looked for. */
  | 'reconnecting'
  /** None was found. The call is over. */
  | 'reconnectionFailed'
  | 'left';

/** As it stands; a change makes a new record. */
export interface Call {
  id: string;
  state: CallState;
  isCreatedByMe: boolean;
  createdBy: CallPerson;
  /** Who was called. */
  to: CallPerson;
  startedAt?: Date;
  endedAt?: Date;
  /** The id of who refused or hung up; absent when nobody answered. */
  endedBy?: string;
}

/** Sound files of the app. Phones have tones of their own for these, in the ear. */
export interface CallTones {
  /** The other phone rings. */
  ringback: number;
  /** The call is over. */
  busy: number;
}

export interface CallOptions {
  user: CallPerson;
  /** Of `update-voice-call-token-v2`. */
  token: string;
  tones: CallTones;
  /** The token is not good. The client has closed. */
  onDenied?: () => void;
}

export interface CallClient {
  /** The newest first. Those that are over stay until the next one. */
  getCalls(): readonly Call[];
  subscribe(listener: () => void): () => void;
  /** Rings somebody, and answers with the id of the call. */
  start(to: CallPerson): string;
  /** Answers it. Ask for the microphone first. */
  join(id: string): void;
  /** Hangs up, or refuses it. */
  end(id: string): void;
  /** Silences this phone alone and lets the customer's others ring; a call that is on ends. */
  leave(id: string): void;
  setMuted(id: string, isMuted: boolean): void;
  /** How a call of an earlier run has ended; one that is still on ends now. Null when the service has forgotten it. */
  recall(id: string): Promise<PhoneCall | null>;
  /** No phone of the customer rings by push any more, until one opens calls again. Never fails. */
  forgetPushes(): Promise<void>;
  /** Ends what is on and hears of no further call. */
  close(): void;
}

export interface CallSound {
  /** An incoming call rings: the app's own tone, or that of the phone when there is none. The answer ends it. */
  ring(file?: number): () => void;
  /**
   * Lets a call that is on keep microphone and line while the customer is in another app, until the answer is called. Android
   * shows `title` meanwhile.
   */
  stayOn(title: string): () => void;
  /** Speaker or earpiece. */
  setLoud(isLoud: boolean): void;
  /** The rest is the client's: what a call sounds like from its start to its end. */
  ringBack(file: number): void;
  talk(): void;
  play(voice: MediaStream): void;
  end(file: number): void;
}
