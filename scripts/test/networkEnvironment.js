const TestEnvironment = require('./environment.js');

/** For tests that talk to the local backend: there the app's own `fetch` has no native part to work with. */
module.exports = class extends TestEnvironment {
  async setup() {
    await super.setup();
    this.global.nodeFetch = fetch;
    this.global.NodeAbortController = AbortController;
  }
};
