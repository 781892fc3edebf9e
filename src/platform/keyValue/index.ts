/*
 * Passes each call straight on to AsyncStorage, so a read or write that fails rejects for the
 * caller.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

/** Small texts that outlive the run: saved slices, device tokens, flags. */
export const keyValue = {
  // Null where nothing was written under the name.
  read: (name: string): Promise<string | null> => AsyncStorage.getItem(name),
  readMany: (names: readonly string[]): Promise<readonly (readonly [string, string | null])[]> =>
    AsyncStorage.multiGet([...names]),
  names: (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  write: (name: string, value: string): Promise<void> => AsyncStorage.setItem(name, value),
  remove: (name: string): Promise<void> => AsyncStorage.removeItem(name),
};
