/*
 * Sets up the shared unit choice for this booking step, with its own gas refill texts and three
 * blocks below. The parent's onNext passes through useApartmentFee first, where the Thai variant
 * hands it on directly.
 */
import { ServiceGuaranteed } from '@/components/blocks/ServiceGuaranteed';
import { AddonApartmentOptional } from '@/components/booking/AddonApartmentOptional';
import { useApartmentFee } from '@/components/booking/useApartmentFee';
import type { Step2Props } from '@/state/booking/services';
import { AirConditionerProcess } from './AirConditionerProcess';
import { UnitChoice } from './UnitChoice';

/** Which air conditioners are cleaned. */
export default function PostAirConditionerStep2Screen({ onNext }: Step2Props) {
  return (
    <UnitChoice
      isTold
      onNext={useApartmentFee(onNext)}
      refillTexts={{ note: 'AIR_CONDITIONER_NOTE_GAS_REFILL', count: 'AIR_CONDITIONER.QUANTITY_GAS_REFILL' }}
    >
      <AddonApartmentOptional />
      <AirConditionerProcess />
      <ServiceGuaranteed />
    </UnitChoice>
  );
}
