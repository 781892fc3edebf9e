import './texts';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { goOnWith } from './goOnWith';
import { Packages } from './Packages';
import { told } from './slice';

/** Which massage the partner gets. */
export default function PartnerPackages() {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  const service = useAppSelector((state) => state.postTask.service);
  const step = useServiceStep2(useAppSelector(told, isSameText), () => dispatch(goOnWith('second')));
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
