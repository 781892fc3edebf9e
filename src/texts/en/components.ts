/**
 * Contributes no texts in English: the object is empty.
 */
export default {};
