/*
 * Gives a test a signed-in customer in Vietnam with short ways to book, to look at a task and to
 * read the wallet. All of them go through one `ask`, which carries the customer's token, so a test
 * can mix them with requests of its own.
 */
import type { Json, TestServer } from './testServer.ts';

export const MORNING = '2025-03-03T09:00:00+07:00';
/**
 * It lies 29 hours after `MORNING`, so a clock set to that has the booking ahead.
 */
export const TOMORROW = '2025-03-04T14:00:00+07:00';

/** Somebody in Saigon, and what she asks the backend. */
export async function enterSaigon(server: TestServer, fields: Json = {}, phone = '0900000001') {
  const { user, token } = await server.signIn('VN', phone, fields);
  const ask = async (path: string, body: Json = {}) => {
    // A refusal comes back as its bare error, so a test reads `code` from it directly and sees no
    // status.
    const answer = await server.ask(`v5/${path}`, body, { token });
    return answer.status === 200 ? answer.body : answer.body.error;
  };
  // `more` replaces whole fields: another `payment` drops the cash one, and nothing is merged
  // inside.
  const request = (more: Json = {}) => ({
    askerId: user._id,
    serviceId: 'vn-cleaning',
    isoCode: 'VN',
    address: '212 Võ Văn Tần, Quận 3',
    phone: user.phone,
    countryCode: '+84',
    lat: 10.7757,
    lng: 106.6889,
    description: '212',
    taskPlace: { country: 'VN', city: 'Hồ Chí Minh', district: 'Quận 3' },
    date: TOMORROW,
    duration: 3,
    payment: { method: 'CASH' },
    ...more,
  });
  const book = (more: Json = {}, operation = 'home-cleaning') => ask(`booking/${operation}`, request(more));
  const task = (taskId: string) => ask('api-asker-vn/get-task-detail', { taskId });
  const balance = async () => (await ask('api-asker-vn/get-financial-account')).FMainAccount;
  return { user, token, ask, request, book, task, balance };
}
