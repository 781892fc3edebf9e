import { prepareZXingModule } from 'barcode-detector/ponyfill';

// Otherwise the engine would come from a stranger's server.
prepareZXingModule({ overrides: { locateFile: (file: string) => `/vendor/${file}` } });
