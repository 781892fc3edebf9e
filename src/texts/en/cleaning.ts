/**
 * Has no English texts to offer, just an empty object.
 */
export default {};
