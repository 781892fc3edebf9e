import * as SecureStore from 'expo-secure-store';

// The platform's credential store. Reads and writes reject when it is out of reach.
export const readSecret = (name: string): Promise<string | null> => SecureStore.getItemAsync(name);
export const writeSecret = (name: string, value: string): Promise<void> => SecureStore.setItemAsync(name, value);
export const deleteSecret = (name: string): Promise<void> => SecureStore.deleteItemAsync(name);
