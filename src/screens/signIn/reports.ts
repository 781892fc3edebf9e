import { Platform } from 'react-native';
import { getVersionAppCode, getVersionAppName } from '@/lib/device/build';
import { redact } from '@/lib/reports/redact';
import { type ReportChannel, sendToSlack } from '@/lib/reports/reports';

/** Tells the team of an account that was not opened; never with a password or a token. */
export function reportFailure(name: string, channel: ReportChannel, about: object, error: unknown): void {
  const build = { platform: Platform.OS, versionName: getVersionAppName(), versionCode: getVersionAppCode() };
  sendToSlack(JSON.stringify({ name, ...build, ...(redact(about) as object), error: redact(error) }), channel);
}
