// What the bookings of makeup, hair and nails have in common.

/** Two customers are served one after the other, or at once. */
export const NumberOfTaskerType = { SEQUENCE: 'SEQUENCE', SIMULTANEOUSLY: 'SIMULTANEOUSLY' } as const;
export type NumberOfTaskerType = keyof typeof NumberOfTaskerType;

/** Whose package a screen changes. The names can be looked up from the numbers. */
export const CurrentCustomer = { one: 1, two: 2, 1: 'one', 2: 'two' } as const;
export type CurrentCustomer = 1 | 2;

/** This one needs a color. */
export const IServiceOfHairStyling = { rootTouchup: 'rootTouchup' } as const;
