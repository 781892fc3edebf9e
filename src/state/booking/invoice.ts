import type { BookingRequest } from '@/lib/records/booking.ts';
import type { VatInfo } from '@/lib/records/common.ts';
import type { RootState } from '@/state/slice';
import { serviceRow } from './services';

/** Whether a company can have an invoice for the booking in the making. */
export function canHaveInvoice({ postTask: { service, price } }: RootState): boolean {
  const { hasVat } = serviceRow(service?.name)?.step4 ?? {};
  return hasVat === 'priced' ? Boolean(price?.vat) : Boolean(hasVat);
}

/** Only what the customer sees on the last step. */
export function invoiceOf(state: RootState): Pick<BookingRequest, 'requestVatInfo' | 'isUpdateVatInfoToUser'> {
  const { vatInfo, isUpdateVatInfoToUser } = state.postTask;
  if (!vatInfo.companyName || !canHaveInvoice(state)) return {};
  // Kept for the next time, or no longer kept.
  const isChange = isUpdateVatInfoToUser || Boolean(state.app.user?.vatInfo);
  return { requestVatInfo: vatInfo as VatInfo, ...(isChange && { isUpdateVatInfoToUser }) };
}
