export { deviceLanguages } from './deviceLanguages';

/** Screen readers choose their voice by it, browsers where lines may break. */
export const announceLanguage = (locale: string): void => {
  document.documentElement.lang = locale;
};
