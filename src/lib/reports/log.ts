/*
 * Prints an exchange with the backend to the console as four titled blocks: address, headers,
 * options and outcome, the last three redacted. The topic methods of `Log` all end in
 * `consoleLog`, whose body is empty.
 */
import { redact } from './redact';

interface Exchange {
  url?: string;
  headers?: Record<string, string>;
  newOptions?: unknown;
}

/**
 * The closing line is as wide as the heading: 12 + 12 signs, two spaces and the title. 'FETCH API
 * HEADER' has 16 characters, hence 42; the address block's 45 counts each mark as two columns.
 */
const print = (title: string, value: unknown, closing: number): void => {
  console.log(`${'='.repeat(12)} ${title} ${'='.repeat(12)}`);
  console.log(value);
  console.log('='.repeat(closing));
};

const printExchange = (mark: string, last: string, exchange: Exchange, outcome: unknown, closing: number): void => {
  print(`${mark} FETCH API URL ${mark}`, exchange.url, 45);
  print('FETCH API HEADER', redact(exchange.headers), 42);
  print('FETCH API OPTIONS', redact(exchange.newOptions), 43);
  print(last, redact(outcome), closing);
};

/** One entry a topic. Silent, but for backend traffic while the debugging switch is on. */
export class Log {
  /**
   * Read at each call, so a change holds from the next exchange on.
   */
  static isDebuggingInChrome = false;

  static consoleLog(_label?: string, _value?: unknown): void {}
  static remoteConfig(_label?: string, _value?: unknown): void {}

  static stringee(name?: string, data: unknown = ''): void {
    Log.consoleLog(`🔔 stringee 🔔 ${name ?? ''} =>`, data);
  }
  static screen(name = ''): void {
    Log.consoleLog(`🖥️ ${name}`);
  }
  static address(value?: unknown): void {
    Log.consoleLog('Address', value);
  }
  static addressFromGoogle(value?: unknown): void {
    Log.consoleLog('Address from google', value);
  }
  static responseRestApi(exchange: Exchange & { response?: unknown }): void {
    if (Log.isDebuggingInChrome) printExchange('✅', 'FETCH API RESPOND', exchange, exchange.response, 43);
  }
  static errorRestApi(exchange: Exchange & { error?: unknown }): void {
    if (Log.isDebuggingInChrome) printExchange('❌', 'FETCH API ERROR', exchange, exchange.error, 41);
  }
}
