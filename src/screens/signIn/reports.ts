import { codesOf } from '@/lib/reports/redact';
import { build, type ReportChannel, sendToSlack } from '@/lib/reports/reports';

/** Tells the team of an account that was not opened. */
export const reportFailure = (name: string, channel: ReportChannel, error: unknown): void =>
  sendToSlack(JSON.stringify({ name, ...build(), error: codesOf(error) }), channel);
