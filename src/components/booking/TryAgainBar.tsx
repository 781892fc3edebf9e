/*
 * Fills the bottom of a screen with one outlined button that calls onPress; it keeps no state, so
 * asking again and bringing the usual bar back are up to the caller.
 */
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Icon } from '../images/Icon';
import { BottomView } from '../layout/boxes';

/** In place of a bar whose price could not be had. */
export function TryAgainBar({ onPress }: { onPress: () => unknown }) {
  const { t } = useTranslations();
  return (
    <BottomView>
      <PrimaryButton
        type="outline"
        title={t('STATE.TRY_AGAIN')}
        left={<Icon bold name="arrow-clockwise" size={20} color={THEME.SECONDARY_COLOR} />}
        onPress={onPress}
      />
    </BottomView>
  );
}
