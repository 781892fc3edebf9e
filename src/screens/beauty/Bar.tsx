import { PriceButton } from '@/components/booking/PriceButton';
import { AskAgain } from '@/components/booking/Step2Frame';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BottomView } from '@/components/layout/boxes';
import { useTranslations } from '@/lib/translations';
import { useFollowedPrice } from '@/state/booking/price';

interface BarProps {
  /** Something is chosen that leads on. */
  isReady: boolean;
  onNext: () => void;
}

/** What it costs so far and the way on; that alone where the price waits for the next choice. */
export function Bar({ isReady, onNext }: BarProps) {
  const { t } = useTranslations();
  const { price, isLoading, hasFailed } = useFollowedPrice();
  return (
    <>
      <PriceButton isUseAnimation onPress={onNext} testID="btnNextStep2" />
      <AskAgain />
      {isReady && !price && !isLoading && !hasFailed ? (
        <BottomView>
          <PrimaryButton title={t('NEXT')} onPress={onNext} testID="btnNextStep2" />
        </BottomView>
      ) : null}
    </>
  );
}
