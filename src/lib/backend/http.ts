/*
 * Sends a request to the backend and turns whatever comes of it into a success or a failure.
 * `fetchAPI` chooses server, key and headers, `send` makes the request within a time limit and
 * parses the answer, and `errorOf` and `failed` bring errors into one shape with a `kind`. A
 * request that fails is also reported, by field names and codes. Two listeners hear of an ended
 * session and of a gateway answering for the backend; each has a single slot, so a later
 * registration replaces the earlier one.
 */
import { ConfigHelpers, isDevMode } from '@/lib/device/build';
import { getIsoCodeGlobal, getLocaleGlobal } from '@/lib/globals';
import { Log } from '@/lib/reports/log';
import { codesOf, fieldsOf } from '@/lib/reports/redact';
import { sendToSlack } from '@/lib/reports/reports';
import { translate } from '@/lib/translations';
import { buildKey } from '@/platform/keys';
import { within } from '@/platform/network/within';
import { API_ERROR_CODE, API_RESULT_STATUS } from '../constants/api.ts';
import { LOCALE_CODES } from '../constants/countries.ts';
import type { ApiError } from '../records/foundation.ts';
import { clean } from './clean';
import { kindOf } from './kinds';
import { getRemoteConfigSetting } from './secureConfig';

export interface ApiSuccess<T> {
  status: typeof API_RESULT_STATUS.SUCCESS;
  isSuccess: true;
  data: T;
  /**
   * Declared so that `error` can be read on either result without checking `isSuccess` first.
   */
  error?: undefined;
}
export interface ApiFailure {
  status: typeof API_RESULT_STATUS.ERROR;
  isSuccess: false;
  data?: undefined;
  /**
   * Null when the backend sent `error: null`, so a failure doesn't always come with a code.
   */
  error: ApiError | null;
  details?: unknown;
}
/** What every backend call resolves to. Nobody reads `data` before `isSuccess`. */
export type ApiResult<T = unknown> = ApiSuccess<T> | ApiFailure;

export type Params = Record<string, unknown>;

export const answered = <T>(data: T): ApiSuccess<T> => ({ status: API_RESULT_STATUS.SUCCESS, isSuccess: true, data });

/**
 * Copies the error before adding `kind`, which leaves shared constants such as `PAGE_NOT_FOUND`
 * unchanged. The status is passed on because the code alone may not tell the kind: a 404 with
 * `NO_TASK` is `gone`.
 */
export const failed = (error: ApiError | null, details?: unknown, status?: number): ApiFailure => ({
  status: API_RESULT_STATUS.ERROR,
  isSuccess: false,
  error: error && { ...error, kind: kindOf(error, status) },
  ...(details !== undefined && { details }),
});

const TIMEOUT = ConfigHelpers.isE2ETesting ? 90_000 : 20_000;

const isHttp = (address: string): boolean => /^https?:\/\//.test(address);

/** The key of a country's bootstrap call differs from the one of all others; either serves where the other is missing. */
export async function getAccessKeyByCountry(path: string): Promise<string> {
  const { ACCESS_KEY, ACCESS_KEY_ENV } = await getRemoteConfigSetting();
  const isoCode = getIsoCodeGlobal();
  const envKey = isoCode ? ACCESS_KEY_ENV?.[isoCode] : undefined;
  // `v5/env-vn/get-asker-env` takes the country's key first, `v5/booking/book` the general one.
  // With `||` an empty key counts as missing too.
  return (/^v\d\/env-/.test(path) ? envKey || ACCESS_KEY : ACCESS_KEY || envKey) || '';
}

interface Answer {
  status: number;
  /** The parsed body, or its text when it is no JSON. */
  body: unknown;
  isJson: boolean;
}

async function send(address: string, method: string, headers: Record<string, string>, params: Params): Promise<Answer> {
  const isGet = method.toLowerCase() === 'get';
  const query = isGet ? new URLSearchParams(Object.entries(params).map(([name, value]) => [name, String(value)])) : '';
  // The body is read inside the limit as well, so an answer that stalls halfway is also given up.
  return within(TIMEOUT, async (signal) => {
    const response = await fetch(`${address}${query ? `?${query}` : ''}`, {
      method: method.toUpperCase(),
      headers,
      body: isGet ? undefined : JSON.stringify(params),
      signal,
    });
    // Read as text first, so that a body that isn't JSON can still be returned as it came.
    const text = await response.text();
    try {
      // An empty body counts as an empty record, and a body that cleans to nothing becomes null,
      // so `body` is never undefined.
      return { status: response.status, body: text ? (clean(JSON.parse(text)) ?? null) : {}, isJson: true };
    } catch {
      return { status: response.status, body: text, isJson: false };
    }
  });
}

const networkError = (): ApiError => {
  // Translated at each failure, so it follows the language of the moment; the one text then stands
  // under every locale code.
  const text = translate('ERROR.NETWORK_REQUEST_FAILED');
  return {
    code: 'NETWORK_REQUEST_FAILED',
    errorCode: 'NETWORK_REQUEST_FAILED',
    message: 'Network request failed',
    data: 'Network request failed',
    errorText: Object.fromEntries(LOCALE_CODES.map((locale) => [locale, text])) as ApiError['errorText'],
  };
};

const PAGE_NOT_FOUND: ApiError = {
  code: '404',
  errorCode: '404',
  message: '404 page not found',
  data: '404 page not found',
};

function errorOf({ status, body, isJson }: Answer): ApiError | null {
  // Without JSON a 404 means that the path is unknown. With JSON it is the backend speaking of a
  // missing record, which is read below.
  if (status === 404 && !isJson) return PAGE_NOT_FOUND;
  // Text and null are read as an empty record. A 502 with `<html>` thus gets code 502 and an empty
  // `errorCode`, which `isOutcomeUnknown` relies on.
  const record = (typeof body === 'object' && body !== null ? body : {}) as Partial<ApiError> & {
    error?: ApiError | string;
  };
  // Some codes come bare, in place of a record.
  if (typeof record.error === 'string') return { code: record.error, message: record.error };
  // Asks for the key, not its value: `error: null` is an answer of its own and must not become an
  // error made from the status.
  if ('error' in record) return record.error ?? null;
  // The status becomes `code` and the backend's own code moves to `errorCode`: a 401 with
  // `EXPIRED` gives 401 and `EXPIRED`.
  return {
    code: status,
    errorCode: String(record.code ?? ''),
    message: record.message ?? '',
    data: '',
    errorText: record.errorText,
  };
}

/**
 * Without `answer` the request got none that could be used. Values that were sent stay out:
 * `fieldsOf` gives names, `codesOf` what explains the failure.
 */
function report(address: string, params: Params, answer?: Answer): void {
  const isGatewayError = answer?.status === 502;
  const lines = [
    isGatewayError ? '[Deder Client] API error 502: ' : '[Deder Client] API error: ',
    `- Url: ${address} `,
    `- Fields: ${fieldsOf(params)}`,
    ` - Response: ${answer ? `${answer.status} ${JSON.stringify(codesOf(answer.body))}` : ''}`,
  ];
  sendToSlack(lines.join('\n'), isGatewayError ? 'api-error-502' : 'api-error-v3');
}

const UNKNOWN: readonly unknown[] = [
  API_ERROR_CODE.NETWORK_REQUEST_FAILED,
  API_ERROR_CODE.OUTCOME_UNKNOWN,
  API_ERROR_CODE.LEFT_OPEN,
];

/** No answer, or one that says nothing: what was sent may have been done all the same. */
export const isOutcomeUnknown = (error: ApiError | null | undefined): boolean =>
  !error?.code ||
  UNKNOWN.includes(error.code) ||
  (typeof error.code === 'number' && error.code >= 500 && !error.errorCode);

const bearer = (token: string): string => `Bearer ${token}`;

let endSession = (): unknown => undefined;
/** Whoever knows what to do when the backend no longer knows the session. */
export const onSessionEnded = (listener: () => unknown): void => {
  endSession = listener;
};

let tellOfRest = (): unknown => undefined;
/** Whoever wants to know when something before the backend answers in its place. */
export const onBackendResting = (listener: () => unknown): void => {
  tellOfRest = listener;
};

/** The one way to the backend. Always resolves, never rejects. */
export async function fetchAPI<T = unknown>(
  path = '',
  params?: Params | null,
  method = 'post',
  ownHeaders?: Record<string, string>,
): Promise<ApiResult<T>> {
  const { API_SERVER_URL, token } = await getRemoteConfigSetting();
  // These two steer the call and are taken out of what is sent; a key given here goes into the
  // header and comes before the country's.
  const { baseUrl, accessKey: ownKey, ...rest } = params ?? {};
  const data: Params = { ...rest, ...(ownKey === '' && { accessKey: ownKey }) };
  // A failed lookup only leaves the header out. Without the catch it would reject, and callers
  // don't expect that.
  const accessKey = String(ownKey || (await getAccessKeyByCountry(path).catch(() => '')));

  // In dev mode the build's own server wins even over `baseUrl`. Slashes at the end are cut
  // because `/api/` follows.
  const server = isDevMode()
    ? `${buildKey('SERVER_API_IP')}:${buildKey('SERVER_API_PORT')}`
    : String(baseUrl || API_SERVER_URL || '').replace(/\/+$/, '');
  const address = `${server}/api/${path}`;
  // Returns before anything is sent or reported. A missing address ends here too, as only `/api/`
  // and the path are left of it.
  if (!isHttp(address)) return failed({ code: 'INVALID_URL', message: 'Invalid URL' });

  const options = { [method.toLowerCase() === 'get' ? 'params' : 'data']: data };
  // The caller's headers come last and so replace those above them.
  const headers: Record<string, string> = {
    'content-type': 'application/json',
    'accept-language': getLocaleGlobal(),
    ...(token && { Authorization: bearer(token) }),
    ...(accessKey && { accessKey }),
    ...ownHeaders,
  };

  let answer: Answer;
  try {
    answer = await send(address, method, headers, data);
    // A garbled answer says as little about the outcome as none.
    if (answer.status === 200 && !answer.isJson) throw new Error('Malformed answer');
  } catch {
    report(address, data);
    const result = failed(networkError(), {});
    Log.errorRestApi({ url: address, headers, newOptions: options, error: result });
    return result;
  }

  // Only 200 is a success; other statuses in the 200s go on as failures.
  if (answer.status === 200) {
    Log.responseRestApi({ url: address, headers, newOptions: options, response: answer.body });
    return answered(answer.body as T);
  }

  report(address, data, answer);
  if ([502, 503, 504].includes(answer.status)) tellOfRest();
  // For these the body itself is the error, with no status for `kindOf`: a 201 with `MADE` gives
  // the code `MADE`.
  const isDelivered = answer.status >= 200 && answer.status < 300;
  const details = (answer.body as { details?: unknown } | null)?.details ?? {};
  const result = isDelivered ? failed(answer.body as ApiError) : failed(errorOf(answer), details, answer.status);
  Log.errorRestApi({ url: address, headers, newOptions: options, error: result });
  if (result.error?.kind === 'signedOut') {
    // A late answer may be about a session that another one has replaced.
    const { token: now } = await getRemoteConfigSetting();
    // Sent with token A while B is stored now, a 401 leaves B's session alone. Without a token
    // then and now, both sides are undefined and the listener is called.
    if (headers.Authorization === (now ? bearer(now) : undefined)) endSession();
  }
  return result;
}
