/**
 * Exports an empty table that contributes no texts of its own.
 */
export default {};
