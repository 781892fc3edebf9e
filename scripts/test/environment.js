const { TestEnvironment } = require('jest-expo/src/preset/nativeEnvironment.js');

/** Of all tests. What an app would still do after the last one, in a second or two, keeps no worker. */
module.exports = class extends TestEnvironment {
  constructor(config, context) {
    super(config, context);
    const { setTimeout } = this.global;
    this.global.setTimeout = (...args) => setTimeout(...args).unref();
  }
};
