// Browsers tell nobody.
export const onScreenshot =
  (_listener: () => void): (() => void) =>
  () => {};

/** Keeps what is on the screen out of the list of recent apps, until the returned function is called. */
export const hideFromRecentApps = (): (() => void) => () => {};
