import { getLocales } from 'expo-localization';

/** What the customer reads on this device, the favourite first: "vi", "en". Only tags name Indonesian alike everywhere. */
export const deviceLanguages = (): string[] => getLocales().map(({ languageTag }) => languageTag.split('-')[0] ?? '');
