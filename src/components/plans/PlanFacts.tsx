/*
 * Shows the address of a plan beside a location icon and, below it, the details of its invoice.
 */
import { writePlace } from '@/lib/places/place';
import type { SubscriptionPackage } from '@/lib/records/plans.ts';
import { THEME } from '@/lib/theme';
import { Icon } from '../images/Icon';
import InvoiceFacts from '../invoice/InvoiceFacts';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/** Where its visits are, and the invoice that was asked for. */
export function PlanFacts({ plan }: { plan: SubscriptionPackage }) {
  // `requestVatInfo` is checked before `InvoiceFacts` is rendered, so that part can count on an
  // invoice; without one the address stands alone.
  return (
    <BlockView gap={THEME.MARGIN.large2}>
      <BlockView row gap={THEME.MARGIN.small3}>
        <Icon name="icLocationFill" size={24} />
        <CText flex testID="planPlace">
          {writePlace(plan)}
        </CText>
      </BlockView>
      {plan.requestVatInfo ? <InvoiceFacts invoice={plan.requestVatInfo} /> : null}
    </BlockView>
  );
}
