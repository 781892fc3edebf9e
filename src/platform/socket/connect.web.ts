/** Browsers send no headers of the page's own along. */
export const connect = (address: string, _headers: Record<string, string>): WebSocket => new WebSocket(address);
