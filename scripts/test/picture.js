// Exports a bare number, as Metro does for a required picture.
module.exports = 1;
