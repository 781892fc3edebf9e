/** A server of its own for a test, and the few things that a test does with it. */
import { createHash } from 'node:crypto';
import { after, beforeEach } from 'node:test';
import type { Session } from '../src/lib/records/account.ts';
import type { IsoCode } from '../src/lib/records/common.ts';
import type { Call } from './calls.ts';
import { keys } from './environment.ts';
import type { User } from './records.ts';
import { createServer } from './server.ts';

/** As loose as a test reads it. */
export type Json = ReturnType<typeof JSON.parse>;

export interface Asking {
  country?: IsoCode;
  token?: string;
  accessKey?: string;
}

export const PASSWORD = 'Secret123';
export const digest = (password = PASSWORD) => createHash('sha256').update(password).digest('hex');

/** For the tests of one file. Each of them begins in a new world, where a moment is given. */
export async function startServer(now?: string) {
  const server = await createServer({ port: 0 });
  const { address } = server;
  after(() => server.close());

  async function post(path: string, body: unknown = {}, headers: Record<string, string> = {}) {
    const response = await fetch(`${address}/${path}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', ...headers },
      body: JSON.stringify(body),
    });
    const text = await response.text();
    const isJson = response.headers.get('content-type')?.startsWith('application/json');
    return { status: response.status, body: (isJson ? JSON.parse(text) : text) as Json };
  }

  const control = async (what: string, body?: unknown) => {
    const answer = await post(`control/${what}`, body);
    if (answer.status !== 200) throw new Error(JSON.stringify(answer.body));
    return answer.body;
  };
  const setTime = (moment: string, live?: boolean) => control('world', { now: moment, live });
  if (now) {
    beforeEach(async () => {
      await control('reset');
      await setTime(now);
    });
  }

  return {
    ...server,
    post,
    control,
    setTime,
    /** A call as the app makes it; the path without "api/". */
    ask: (path: string, body?: unknown, { country = 'VN', token, accessKey = keys.access[country] }: Asking = {}) =>
      post(`api/${path}`, body, { accesskey: accessKey, ...(token && { authorization: `Bearer ${token}` }) }),
    calls: async (path: string) => (await (await fetch(`${address}/control/calls?path=${path}`)).json()) as Call[],
    /** A customer of that country who is signed in. */
    async signIn(isoCode: IsoCode, phone: string, fields: Json = {}): Promise<Session & { user: User }> {
      const user = (await this.control('customers', { isoCode, phone, password: PASSWORD, ...fields })) as User;
      const username = user.countryCode.slice(1) + phone.slice(1);
      const part = { VN: 'vn', TH: 'th', ID: 'indo', MY: 'my' }[isoCode];
      const request = { username, password: digest(), type: 'ASKER' };
      const answer = await this.ask(`v5/user-asker-${part}/login`, request, { country: isoCode });
      return { ...(answer.body as Session), user };
    },
  };
}

export type TestServer = Awaited<ReturnType<typeof startServer>>;
