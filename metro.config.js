const fs = require('node:fs');
const path = require('node:path');
const config = require('expo/metro-config').getDefaultConfig(__dirname);
const { absent } = require('./kits');

// The map's worker is fetched by address in the browser: serve the copy of the installed version.
const vendor = path.join(__dirname, 'public/vendor');
fs.mkdirSync(vendor, { recursive: true });
for (const file of [
  'maplibre-gl/dist/maplibre-gl-worker.mjs',
  'maplibre-gl/dist/maplibre-gl-shared.mjs',
  'zxing-wasm/dist/reader/zxing_reader.wasm',
]) {
  fs.copyFileSync(path.join(__dirname, 'node_modules', file), path.join(vendor, path.basename(file)));
}

// zod brings its messages in 50 languages; the app shows its own.
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === '../locales/index.js' && context.originModulePath.includes('/node_modules/zod/'))
    return { type: 'empty' };
  // In the browser, every animation would bring the animated lists and pictures along, which the app does not use.
  if (/^\.\/components\/Animated(FlatList|SectionList|Image)$/.test(name) && platform === 'web')
    return { type: 'empty' };
  // Packages for the browser bring a slow way to copy objects, for those that can't do it themselves.
  if (name === '@babel/runtime/helpers/objectSpread2')
    return context.resolveRequest(context, 'object-assign', platform);
  if (absent.includes(name)) return { type: 'empty' };
  // The gallery of components and the empty page of the measurements take the place of the app's root, and only there
  // are they part of a bundle.
  const target = process.env.ROOT && name === '@/navigation/Root' ? process.env.ROOT : name;
  return context.resolveRequest(context, target, platform);
};

// Packages and components evaluate a module when something of it is first used: a closed panel needs nothing. The others are
// evaluated as they are imported, and state always is: a screen counts on what was saved being there before it shows.
const sources = path.join(__dirname, 'src');
const files = ['../index.ts', ...fs.readdirSync(sources, { recursive: true })];
const atOnce = files.filter((file) => !file.startsWith('components/')).map((file) => [path.join(sources, file), true]);
const state = files.filter((file) => file.startsWith('state/')).map((file) => `@/${file.replace(/\.tsx?$/, '')}`);
config.transformer.getTransformOptions = async () => ({
  transform: {
    experimentalImportSupport: true,
    inlineRequires: { blockList: Object.fromEntries(atOnce) },
    nonInlinedRequires: ['react', 'react/jsx-runtime', 'react/jsx-dev-runtime', ...state],
  },
});

module.exports = config;
