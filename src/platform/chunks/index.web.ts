type Load = (path: string | readonly string[]) => Promise<void>;

declare global {
  var __loadBundleAsync: Load | undefined;
}

// What several screens share lies in one file, which the bundler would load before the first of them is there. The
// release build leaves its address in the page instead, and whichever screen is opened first fetches it.
const address = document.querySelector('link[rel="shared-code"]')?.getAttribute('href');
const load = globalThis.__loadBundleAsync;
let shared: Promise<void> | undefined;

/** Fetches what the screens share, so that the first of them opens at once. */
export const loadSharedChunk = (): Promise<void> => {
  if (!address || !load) return Promise.resolve();
  shared ??= load(address).catch((failure) => {
    shared = undefined;
    throw failure;
  });
  return shared;
};

if (address && load) {
  globalThis.__loadBundleAsync = Object.assign(async (path: string | readonly string[]) => {
    await loadSharedChunk();
    return load(path);
  }, load);
}
