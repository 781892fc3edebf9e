// Browsers neither tell nor bar them.
export const onScreenshot =
  (_listener: () => void): (() => void) =>
  () => {};
export const barScreenshots = (): (() => void) => () => {};
