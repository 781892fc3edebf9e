/*
 * Shows a picture with a line of text below it, centred. The text is the caller's `label`, or a
 * translated default where none is given.
 */
import { useWindowDimensions } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/** In place of a list of places that has none. */
export function LocationEmpty({ testID, label }: { testID?: string; label?: string }) {
  const { t } = useTranslations();
  // Follows the window, also when it is turned or resized: 400 wide gives a square of 140.
  const side = useWindowDimensions().width * 0.35;
  return (
    <BlockView center gap={THEME.MARGIN.medium2} padding={{ vertical: THEME.MARGIN.large2 }}>
      <Picture name="imgLocationEmpty" width={side} height={side} />
      <CText center color={THEME.COLOR.grey} testID={testID}>
        {label ?? t('MOVING.LOCATION_EMPTY')}
      </CText>
    </BlockView>
  );
}
