/*
 * Draws a round button with an arrow, sized by the window, and shows a spinner in its place while
 * `Touchable` reports that it is busy.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Spinner } from '@/components/blocks/Spinner';
import { Touchable, type TouchableProps } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/** The round way on of the short forms. */
export function NextButton({ disabled, ...props }: Omit<TouchableProps, 'style' | 'children'>) {
  const { t } = useTranslations();
  // A window 390 wide gives 48.75, rounded to 49; half the side as radius turns the square into a
  // circle.
  const side = Math.round(useWindowDimensions().width / 8);
  const backgroundColor = disabled ? THEME.BORDER_LIGTH_GRAY : THEME.SECONDARY_COLOR;
  // A caller's own `aria-label` replaces the default because the props follow it.
  return (
    <Touchable
      aria-label={t('NEXT')}
      {...props}
      disabled={disabled}
      style={[styles.button, { width: side, height: side, borderRadius: side / 2, backgroundColor }]}
    >
      {({ isBusy }) =>
        isBusy ? (
          <Spinner color={THEME.COLOR.white} />
        ) : (
          <Icon bold name="chevron-right" size={side / 2} color={THEME.COLOR.white} />
        )
      }
    </Touchable>
  );
}

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
