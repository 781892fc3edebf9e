import NetInfo from '@react-native-community/netinfo';

// Whether there is a line is all that the app asks. By itself the package would also fetch a page every minute.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const network = {
  isConnected: async (): Promise<boolean> => (await NetInfo.fetch()).isConnected ?? true,
  /** Tells the state at once and then each change; null while the platform does not know. Returns what ends it. */
  subscribe: (listener: (isConnected: boolean | null) => void): (() => void) =>
    NetInfo.addEventListener((state) => listener(state.isConnected)),
  /** The device's own address in its Wi-Fi; null on any other connection. */
  wifiAddress: async (): Promise<string | null> => {
    const state = await NetInfo.fetch('wifi');
    return (state.type === 'wifi' && state.details.ipAddress) || null;
  },
};
