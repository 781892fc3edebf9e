import { getLocales } from 'expo-localization';

/** What the customer reads on this device, the favourite first: "vi", "en". */
export const deviceLanguages = (): string[] => getLocales().map(({ languageCode }) => languageCode ?? '');
