/*
 * Shows the massage cards with the person fixed to the partner, under the service's own name.
 * goOnWith leads here from the customer's massage when two people come and do not get the same.
 */
import './texts';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';
import { Packages } from './Packages';
import { useMassageStep } from './useMassageStep';

/** Which massage the partner gets. */
export default function PartnerPackages() {
  const { locale } = useTranslations();
  const service = useAppSelector((state) => state.postTask.service);
  const step = useMassageStep('second', true);
  return (
    <Step2Frame step={step} title={getTextWithLocale(service?.text, locale)}>
      <Packages
        person="second"
        title="MASSAGE.CHOOSE_FOR_YOUR_PARTNER"
        text="MASSAGE.CHOOSE_SERVICE_FOR_PARTNER_DESCRIPTION"
      />
    </Step2Frame>
  );
}
