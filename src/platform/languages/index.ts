export { deviceLanguages } from './deviceLanguages';

/** A phone's screen reader reads in the language of the phone. */
export const announceLanguage = (_locale: string): void => {};
