const TestEnvironment = require('./environment.js');

/**
 * For tests that play phones in several time zones: `setDeviceZone('Asia/Tokyo')`. Inside a test `process.env` is a
 * copy, and changing that one moves no clock.
 */
module.exports = class extends TestEnvironment {
  zone = process.env.TZ;

  async setup() {
    await super.setup();
    this.global.setDeviceZone = (zone) => {
      process.env.TZ = zone;
    };
  }

  async teardown() {
    if (this.zone === undefined) delete process.env.TZ;
    else process.env.TZ = this.zone;
    await super.teardown();
  }
};
