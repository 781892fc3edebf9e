/*
 * Asks a web service for a short link that opens the app, or a store page where the app is
 * missing. The exported function fills in empty texts, and `requestShortLink` builds the request
 * from the build's keys, sends it and returns the link or throws.
 */
import { buildKey } from '@/platform/keys';
import { within } from '@/platform/network/within';
import { LINK_UPDATE_APP } from './operator';

/**
 * In milliseconds.
 */
const SHORT_LINK_PATIENCE = 15_000;

interface Preview {
  title: string;
  description: string;
  image?: string;
}

/**
 * `params` enters the link as it is, so it must already be an encoded query string such as
 * `giftId=g1`.
 */
async function requestShortLink(params: string, { title, description, image }: Preview): Promise<string> {
  const headers = { Accept: 'application/json', 'Content-Type': 'application/json' };
  const domain = `https://${buildKey('DEEPLINK_PREFIX')}`;
  const bundleId = buildKey('BUNDLE_ID');
  const body = JSON.stringify({
    dynamicLinkInfo: {
      domainUriPrefix: domain,
      link: `${domain}/${buildKey('DEEPLINK_LINK')}?${params}`,
      androidInfo: { androidPackageName: bundleId, androidFallbackLink: LINK_UPDATE_APP.android },
      iosInfo: {
        iosBundleId: bundleId,
        iosAppStoreId: buildKey('APP_STORE_ID'),
        iosFallbackLink: LINK_UPDATE_APP.ios,
      },
      socialMetaTagInfo: {
        socialTitle: title,
        socialDescription: description,
        socialImageLink: image || buildKey('SHARE_IMAGE_URL'),
      },
      navigationInfo: { enableForcedRedirect: '1' },
    },
  });
  const key = encodeURIComponent(buildKey('API_KEY_FIREBASE'));
  const address = `${buildKey('SHORT_LINKS_URL')}/v1/shortLinks?key=${key}`;
  // The body is read inside as well, so the time limit covers the whole exchange.
  const answer = await within(SHORT_LINK_PATIENCE, async (signal) => {
    return (await (await fetch(address, { method: 'POST', headers, body, signal })).json()) as {
      shortLink?: string;
    } | null;
  });
  // Judged by the body, not the HTTP status. The answer travels with the error so that a caller
  // can see the reason.
  if (!answer?.shortLink) throw Object.assign(new Error('No short link'), { error: answer });
  return answer.shortLink;
}

/** A short link into the app, with what shows where it is shared. Rejects without one. */
export const getShortLinkFirebaseShareGift = ({
  params,
  title = '',
  image,
  description = '',
}: Partial<Preview> & { params: string }): Promise<string> => requestShortLink(params, { title, description, image });
