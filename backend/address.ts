/**
 * Stands for this server in the records: a phone reaches it under another address than this machine's browser. Every
 * answer and frame carries the address that its own request came to.
 */
export const ORIGIN = 'http://this.backend';

export const write = (data: unknown, address: string): string =>
  (JSON.stringify(data) ?? '{}').replaceAll(ORIGIN, address);
