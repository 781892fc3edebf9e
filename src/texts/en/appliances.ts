/**
 * Adds no English texts, as its object has no keys.
 */
export default {};
