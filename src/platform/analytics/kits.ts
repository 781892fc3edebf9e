/*
 * Wraps the services' own modules in the interfaces the app knows, for those kits that the build
 * has. Each module is imported at its first use and after a common delay. Calls without an answer
 * go through `call`, which swallows failures; those with an answer await `kit` and pass failures
 * on to whoever asked.
 */
import { hasKit } from '../kits';
import type { Analytics, AppMetrica, CrashReports, Engagement, Kits } from './types';

/** The first screen comes before any of these. */
const START = 2_000;
/**
 * Shared by all kits and set by the first call to any of them. If one is called at 0 ms and
 * another at 1,500, both load at 2,000; a kit first called later loads without a further wait.
 */
let started: Promise<unknown> | undefined;

/** A kit that its first call loads. Calls keep their order, and what fails there concerns nobody. */
function kitOf<Kit>(load: () => Promise<Kit>) {
  // Kept after the first call, so a module is loaded once. A load that fails is kept too, and
  // later calls end in the same failure.
  let loading: Promise<Kit> | undefined;
  const kit = (): Promise<Kit> => {
    started ??= new Promise((resolve) => setTimeout(resolve, START));
    loading ??= started.then(load);
    return loading;
  };
  // The actions hang on one promise, which runs them in the order they were added. The catch
  // covers the load, the action and a promise that the action returns.
  const call = (action: (loaded: Kit) => unknown): void =>
    void kit()
      .then(action)
      .catch(() => {});
  return { kit, call };
}

/**
 * Two separate kits, so that one module failing to load does not silence the other.
 */
function firebase(): { crashReports: CrashReports; analytics: Analytics } {
  const crashes = kitOf(() => import('@react-native-firebase/crashlytics'));
  const events = kitOf(() => import('@react-native-firebase/analytics'));
  return {
    crashReports: {
      log: (text) => crashes.call(({ getCrashlytics, log }) => log(getCrashlytics(), text)),
      record: (failure) => crashes.call(({ getCrashlytics, recordError }) => recordError(getCrashlytics(), failure)),
    },
    analytics: {
      logEvent: (name, parameters) =>
        events.call(({ getAnalytics, logEvent }) => logEvent(getAnalytics(), name, parameters)),
    },
  };
}

function metrica(): AppMetrica {
  const { call } = kitOf(() => import('@appmetrica/react-native-analytics'));
  return {
    // It would also report every link that opens the app, with the codes in them.
    activate: (apiKey) => call((kit) => kit.default.activate({ apiKey, appOpenTrackingEnabled: false })),
    reportEvent: (name, parameters) => call((kit) => kit.default.reportEvent(name, parameters)),
    reportUserProfile: ({ userName, ...texts }) =>
      call(({ default: service, Attributes, UserProfile }) => {
        const profile = new UserProfile().apply(Attributes.userName().withValue(String(userName)));
        // Whatever is left beside the name becomes a custom text under its own key; empty values
        // are left out.
        for (const [name, text] of Object.entries(texts)) {
          if (text) profile.apply(Attributes.customString(name).withValue(String(text)));
        }
        service.reportUserProfile(profile);
      }),
    clearUserProfileId: () => call((kit) => kit.default.setUserProfileID(undefined)),
  };
}

function cleverTap(): Engagement {
  const { kit, call } = kitOf(() => import('clevertap-react-native'));
  // One promise for all readers: the inbox is initialised once, and whoever asks after it has
  // opened goes straight on.
  let inbox: Promise<void> | undefined;
  const openInbox = async (): Promise<void> => {
    const service = await kit();
    inbox ??= new Promise((resolve) => {
      // Listens before it initialises, or the event could pass unheard and the promise would stay
      // open.
      service.addListener(service.CleverTapInboxDidInitialize, () => resolve());
      service.initializeInbox();
    });
    return inbox;
  };
  return {
    recordEvent: (name, properties) => call((service) => service.recordEvent(name, { ...properties })),
    enablePersonalization: () => call((service) => service.enablePersonalization()),
    enableDeviceNetworkInfoReporting: (isOn) => call((service) => service.enableDeviceNetworkInfoReporting(isOn)),
    setDebugLevel: (level) => call((service) => service.setDebugLevel(level)),
    registerForPush: () => call((service) => service.registerForPush()),
    setPushToken: (token) => call((service) => service.setFCMPushToken(token)),
    async getAllInboxMessages() {
      await openInbox();
      const service = await kit();
      // Turns the callback into a promise. Anything but a list counts as no messages, while a
      // failure rejects.
      return new Promise((resolve, reject) =>
        service.getAllInboxMessages((failure: object | null, messages) =>
          failure ? reject(failure) : resolve(Array.isArray(messages) ? messages : []),
        ),
      );
    },
    markReadInboxMessageForId: (id) => call((service) => service.markReadInboxMessageForId(id)),
    async getIdentity() {
      const service = await kit();
      // `null` stands for a profile without an identity, which the caller can tell from one that
      // belongs to another customer.
      return new Promise((resolve, reject) =>
        service.profileGetProperty('Identity', (failure: object | null, identity: unknown) =>
          failure ? reject(failure) : resolve(typeof identity === 'string' ? identity : null),
        ),
      );
    },
    updateProfile: (profile) => call((service) => service.profileSet(profile)),
    login: (profile) => call((service) => service.onUserLogin(profile)),
  };
}

export const kits: Kits = {
  ...(hasKit('FIREBASE') && firebase()),
  ...(hasKit('APPMETRICA') && { appMetrica: metrica() }),
  ...(hasKit('CLEVERTAP') && { engagement: cleverTap() }),
};
