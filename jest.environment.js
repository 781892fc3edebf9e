const environment = require('jest-expo/src/preset/nativeEnvironment');

// A worker that ends by itself first takes apart all that it has loaded, for longer than Jest waits for it.
if (process.send) process.once('beforeExit', () => process.exit());

module.exports = environment;
