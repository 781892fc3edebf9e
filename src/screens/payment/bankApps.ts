import type { PictureName } from '@/lib/built/pictures';

export interface BankApp {
  appId: string;
  appName: string;
  appLogo: PictureName;
  deeplink: string;
}

/** Opens the bank's app, or its page in the shop of apps. */
const app = (appId: string, appName: string, appLogo: PictureName): BankApp => ({
  appId,
  appName,
  appLogo,
  deeplink: `https://dl.vietqr.io/pay?app=${appId}`,
});

/** Bank apps that read a VietQR code from the photos, the most used ones first. */
export const listDeepLink: readonly BankApp[] = [
  app('vcb', 'Vietcombank', 'bankVietcombank'),
  app('mb', 'MB Bank', 'bankMB'),
  app('tcb', 'Techcombank', 'bankTechcombank'),
  app('icb', 'VietinBank', 'bankVietinbank'),
  app('bidv', 'BIDV', 'bankBIDV'),
  app('vba', 'Agribank', 'bankAgribank'),
  app('acb', 'ACB', 'bankACB'),
  app('vpb', 'VPBank', 'bankVPBank'),
  app('vib', 'VIB', 'bankVIB'),
  app('hdb', 'HDBank', 'bankHDBank'),
  app('shb', 'SHB', 'bankSHB'),
  app('eib', 'Eximbank', 'bankEximbank'),
];
