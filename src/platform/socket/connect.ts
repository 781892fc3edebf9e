type PhoneSocket = new (
  address: string,
  protocols: undefined,
  options: { headers: Record<string, string> },
) => WebSocket;

/** Opens a line that says who asks, as every other call does. */
export const connect = (address: string, headers: Record<string, string>): WebSocket =>
  new (WebSocket as unknown as PhoneSocket)(address, undefined, { headers });
