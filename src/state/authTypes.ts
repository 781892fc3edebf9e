// Other slices answer these too.
export const AUTH_LOADING = 'AUTH/LOADING';
export const AUTH_SIGN_IN = 'AUTH/SIGN_IN';
export const AUTH_LOGOUT = 'AUTH/LOGOUT';
