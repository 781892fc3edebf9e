/**
 * Gives the English titles for choosing a language and a country.
 */
export default {
  CHOOSE_LANGUAGE: 'Choose a language',
  CHOOSE_COUNTRY_CODE: 'Choose a country',
};
