import type { Step2Props } from '@/state/booking/services';
import { UnitChoice } from './UnitChoice';

/** In Thailand an apartment costs what a house does. */
export default function PostAirConditionerThailandStep2Screen({ onNext }: Step2Props) {
  return (
    <UnitChoice
      onNext={onNext}
      refillTexts={{
        note: 'AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_1',
        count: 'AIR_CONDITIONER_NOTE_GAS_REFILL_THAI_LAN_2',
      }}
    />
  );
}
