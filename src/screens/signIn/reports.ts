import { codesOf } from '@/lib/reports/redact';
import { build, type ReportChannel, sendToSlack } from '@/lib/reports/reports';

interface Customer {
  phone?: string;
  countryCode?: string;
}

/** Tells the team of an account that was not opened, and whose it is: somebody may call them. */
export const reportFailure = (
  name: string,
  channel: ReportChannel,
  error: unknown,
  { phone: phoneNumber, countryCode }: Customer = {},
): void => sendToSlack(JSON.stringify({ name, ...build(), phoneNumber, countryCode, error: codesOf(error) }), channel);
