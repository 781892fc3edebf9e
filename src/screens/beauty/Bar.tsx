import { PriceButton } from '@/components/booking/PriceButton';
import { AskAgain } from '@/components/booking/Step2Frame';

/** What it costs so far and the way on; that alone where the price waits for the next choice. */
export const Bar = ({ onNext }: { onNext: () => void }) => (
  <>
    <PriceButton isUseAnimation isPricedLater onPress={onNext} testID="btnNextStep2" />
    <AskAgain />
  </>
);
