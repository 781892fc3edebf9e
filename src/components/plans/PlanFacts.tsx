import type { SubscriptionPackage } from '@/lib/records/plans.ts';
import { THEME } from '@/lib/theme';
import { writeAddress } from '@/lib/tools/textHelpers';
import { Icon } from '../images/Icon';
import InvoiceFacts from '../invoice/InvoiceFacts';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/** Plans for several flats of a house differ in nothing else. A house number often stands in the address already. */
export const placeOfPlan = ({ description, address }: Pick<SubscriptionPackage, 'description' | 'address'>): string => {
  const place = writeAddress(address);
  return description && !place.startsWith(`${description} `) ? `${description}, ${place}` : place;
};

/** Where its visits are, and the invoice that was asked for. */
export function PlanFacts({ plan }: { plan: SubscriptionPackage }) {
  return (
    <BlockView gap={THEME.MARGIN.large2}>
      <BlockView row gap={THEME.MARGIN.small3}>
        <Icon name="icLocationFill" size={24} />
        <CText flex testID="planPlace">
          {placeOfPlan(plan)}
        </CText>
      </BlockView>
      {plan.requestVatInfo ? <InvoiceFacts invoice={plan.requestVatInfo} /> : null}
    </BlockView>
  );
}
