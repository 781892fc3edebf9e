const setting = globalThis.matchMedia?.('(prefers-contrast: more)');

/** Whether the customer has asked the device for more contrast. What is drawn from then on has it. */
export const wantsContrast = (): boolean => setting?.matches ?? false;
