/** A browser fetches the newest script with the page. */
export const followScriptUpdates =
  (_beforeInstall: () => Promise<void>): (() => void) =>
  () => {};
