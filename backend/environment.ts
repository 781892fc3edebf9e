import { existsSync, readFileSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { parseEnv } from 'node:util';
import type { IsoCode } from '../src/lib/records/common.ts';

const file = (name: string): NodeJS.Dict<string> => {
  const url = new URL(`../${name}`, import.meta.url);
  return existsSync(url) ? parseEnv(readFileSync(url, 'utf8')) : {};
};

const given = (values: NodeJS.Dict<string>) => Object.entries(values).filter(([, value]) => value !== '');

const values: NodeJS.Dict<string> = Object.fromEntries(
  [file('.env.example'), file('.env'), process.env].flatMap(given),
);

/** Empty where nobody has set it. */
export const setting = (name: string): string => values[name] ?? '';

/** A value of the shell, else of `.env`, else of `.env.example`. */
export function environment(name: string): string {
  const value = values[name];
  if (value === undefined) throw new Error(`${name} is missing in the environment and in .env.example`);
  return value;
}

/** This computer's, as phones in the same network reach it; none where there is no network. */
export const networkAddress = (): string | undefined =>
  Object.values(networkInterfaces())
    .flatMap((entries) => entries ?? [])
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;

const byCountry = (name: string): Record<IsoCode, string> => ({
  VN: environment(`${name}_VN`),
  TH: environment(`${name}_TH`),
  ID: environment(`${name}_ID`),
  MY: environment(`${name}_MY`),
});

export const keys = {
  decrypt: environment('DECRYPT_KEY'),
  /** For the key configuration, known before anything else. */
  env: byCountry('ACCESS_KEY_ENV'),
  /** For every other call and the sockets. */
  access: byCountry('ACCESS_KEY'),
  secret: environment('SECRET_KEY'),
  storage: { accessKey: environment('STORAGE_ACCESS_KEY'), secretKey: environment('STORAGE_SECRET_KEY') },
  card: environment('CARD_KEY'),
  session: environment('SESSION_KEY'),
};
