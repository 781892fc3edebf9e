/*
 * Draws the last booking step after the step4 row that serviceRow holds for the chosen service.
 * The row decides which parts appear and which of them are loaded on demand, while the booking
 * itself is read from the store. The button in the bar calls what useBookTask returns. Beside
 * that, the step reports its view when it opens, and 'Back' when it is left without a booking.
 */
import { useEffect } from 'react';
import { BookTaskButton } from '@/components/booking/confirm/BookTaskButton';
import { JobFacts } from '@/components/booking/confirm/JobFacts';
import { PaymentDetail } from '@/components/booking/confirm/PaymentDetail';
import { PaymentMethodStep4 } from '@/components/booking/confirm/PaymentMethodStep4';
import { JobTerms } from '@/components/booking/confirm/PolicyBox';
import { TetToNormal } from '@/components/booking/confirm/TetToNormal';
import { reportConfirm, useBookTask } from '@/components/booking/confirm/useBookTask';
import { StepScreen } from '@/components/booking/StepScreen';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { LazyPart } from '@/components/loaded/LazyPart';
import { LocationPostTask } from '@/components/locations/LocationPostTask';
import type { TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { type ScreenProps, useWayBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { dataTracking } from '@/state/booking/dataTracking';
import { canHaveInvoice } from '@/state/booking/invoice';
import { reportView } from '@/state/booking/serviceClicks';
import { type Step4Row, serviceRow } from '@/state/booking/services';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';

/** The booking itself leaves the step as well, before anything is drawn anew. */
const reportLeaving = (): AppThunk => (dispatch, getState) => {
  // The flag is read at the moment of leaving, not when the step was drawn, so a booking made just
  // before counts as such and not as 'Back'. PostTaskSuccess lowers the flag again when it closes.
  if (!dataTracking.read(getState()).isBookedTask) dispatch(reportConfirm('Back'));
};

/** Tells that the customer came, and whether without booking. */
function useReports(entryPoint: TrackingScreenNames = 'ChooseWorkingTime') {
  const dispatch = useAppDispatch();
  // The draft may hold no service, for instance once it has ended; the empty object keeps the
  // destructuring from throwing, and the effect then reports nothing.
  const { name: serviceName, isTet } = useAppSelector((state) => state.postTask.service) ?? {};

  // A Tet booking that becomes an ordinary one is another view.
  useEffect(() => {
    if (serviceName) dispatch(reportView('ConfirmPayment', entryPoint));
  }, [dispatch, serviceName, isTet, entryPoint]);

  useWayBack(() => dispatch(reportLeaving()));
}

/**
 * Stands outside the component, so that LazyPart gets the same function at each render.
 */
const loadInvoice = () => import('@/components/invoice/InvoicePanel');

/**
 * Kept apart from the screen, so that the booking hook runs only where there is a row to book by.
 */
function Confirm({ row }: { row: Step4Row }) {
  const { t } = useTranslations();
  const book = useBookTask();
  const hasInvoice = useAppSelector(canHaveInvoice);
  return (
    <StepScreen title={t('STEP_4.TITLE')} progress={4} bar={<BookTaskButton onPress={book} />} testID="scrollViewStep4">
      <BlockView gap={THEME.MARGIN.large2}>
        <BlockView>{row.place ? <LazyPart load={row.place} /> : <LocationPostTask />}</BlockView>
        <JobFacts {...row} />
        {hasInvoice ? <LazyPart load={loadInvoice} /> : null}
        <PaymentDetail isFull={row.hasPriceDetail} />
        {row.extra ? <LazyPart load={row.extra} /> : null}
        <PaymentMethodStep4 hasOffers={!row.book} />
        {row.leavesTet ? <TetToNormal rule={row.leavesTet} /> : null}
        <JobTerms {...row} />
      </BlockView>
    </StepScreen>
  );
}

/** The last step of a booking: read it, pay, book. */
export default function PostTaskStep4({
  route: { params },
}: ScreenProps<'PostTaskStep4' | 'PostTaskStep4Subscription'>) {
  const { t } = useTranslations();
  const serviceName = useAppSelector((state) => state.postTask.service?.name);
  const row = serviceRow(serviceName)?.step4;
  // Comes before the choice below, because hooks have to run in the same order at every render,
  // with or without a row.
  useReports(params?.entryPoint);
  return row ? <Confirm row={row} /> : <Screen title={t('STEP_4.TITLE')} />;
}
