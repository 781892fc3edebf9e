/*
 * Signs in through a window at the identity address, which gets a fresh `state` and must repeat it
 * in its message. That message or the closing of the window settles the promise, and either way
 * the listener, the timer and the window go. Without an identity address no provider is offered.
 */
import { buildKey } from '../keys';
import { randomId } from '../random/id';
import type { SocialIdentity, SocialProvider, SocialSignIn } from './types';

/**
 * `error` wins over `identity`; with neither, the sign-in ends as null.
 */
interface Answer {
  state?: string;
  identity?: SocialIdentity;
  error?: string;
}

const CLOSED = 300;

/** The provider's page, in a window of its own, answers this one. */
const askPage = (provider: SocialProvider, client = ''): Promise<SocialIdentity | null> => {
  const state = randomId();
  const address = new URL(`${buildKey('IDENTITY_URL')}/${provider}`);
  address.search = String(new URLSearchParams({ state, client, origin: window.location.origin }));
  const page = window.open(address, '', 'popup,width=430,height=720');
  if (!page) return Promise.reject(new Error('The browser opens no window'));

  return new Promise((resolve, reject) => {
    const end = () => {
      window.removeEventListener('message', hear);
      clearInterval(timer);
      page.close();
    };
    const hear = ({ source, origin, data }: MessageEvent<Answer | null>) => {
      // Other windows and frames post messages here too. One that fails any of the three checks is
      // passed over, and the wait goes on.
      if (source !== page || origin !== address.origin || data?.state !== state) return;
      end();
      if (data.error) reject(new Error(data.error));
      else resolve(data.identity ?? null);
    };
    // The closing of the other window is found by asking, every 300 ms, and counts as a change of
    // mind, not as a failure.
    const timer = setInterval(() => {
      if (!page.closed) return;
      end();
      resolve(null);
    }, CLOSED);
    window.addEventListener('message', hear);
  });
};

export const socialSignIn: SocialSignIn = buildKey('IDENTITY_URL')
  ? {
      google: ({ webClientId }) => askPage('google', webClientId),
      facebook: ({ webClientId }) => askPage('facebook', webClientId),
      apple: ({ webClientId }) => askPage('apple', webClientId),
    }
  : {};
