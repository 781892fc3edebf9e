// Browsers tell nobody.
export const onScreenshot =
  (_listener: () => void): (() => void) =>
  () => {};
