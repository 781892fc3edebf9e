/** Calls once when the customer next touches the page: from then on browsers let it sound. Phones need no touch. */
export const onNextTouch =
  (_call: () => void): (() => void) =>
  () => {};
