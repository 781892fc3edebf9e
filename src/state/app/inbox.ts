export interface VoiceCall {
  endedAt?: Date;
  end(): Promise<void>;
}

export interface VoiceCallClient {
  /** The call that rings under this id; from then on it shows in the app. */
  registerRingingCall(callId: string): Promise<VoiceCall>;
}

export interface CallRequest {
  aliasTo: { _id: string; name: string; avatar: string };
  chatId?: string;
  taskId?: string;
}

export const VoiceCallHelpers = {
  /** There once a customer with a call token is connected. */
  client: null as VoiceCallClient | null,
  /** Rings at a tasker, once there is a client. */
  call: async (_request: CallRequest): Promise<void> => {},
  /** Ends the calls that ring on this device. */
  onPushLogout: async (_userId: string): Promise<void> => {},
};
