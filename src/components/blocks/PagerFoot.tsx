import { Animated, StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { IconButton, type IconButtonProps } from '../buttons/IconButton';
import { BlockView } from '../layout/BlockView';

const PILL = 52;

/** Which of a `Pager`'s pages is shown: moves with the finger. */
export function PagerPill({ count, position }: { count: number; position: Animated.Value }) {
  const last = count - 1;
  const shift = position.interpolate({ inputRange: [0, last], outputRange: [0, last * PILL], extrapolate: 'clamp' });
  return (
    <BlockView row style={[styles.pills, { width: count * PILL }]} aria-hidden>
      <Animated.View style={[styles.pill, { transform: [{ translateX: shift }] }]} />
    </BlockView>
  );
}

/** To the next page. */
export function NextPage(props: Pick<IconButtonProps, 'onPress' | 'disabled' | 'isSubmit' | 'testID'>) {
  const { t } = useTranslations();
  return (
    <IconButton
      {...props}
      bold
      name="iconLandingNext"
      size={28}
      color={THEME.COLOR.white}
      label={t('NEXT')}
      style={[styles.next, props.disabled && styles.off]}
    />
  );
}

const styles = StyleSheet.create({
  pills: {
    alignSelf: 'center',
    height: 6,
    marginVertical: THEME.MARGIN.large2,
    borderRadius: 3,
    backgroundColor: THEME.COLOR.lightOrange5,
  },
  pill: { width: PILL, height: 6, borderRadius: 3, backgroundColor: THEME.PRIMARY_COLOR },
  next: { width: 56, height: 56, borderRadius: 28, backgroundColor: THEME.SECONDARY_COLOR },
  off: { backgroundColor: THEME.BORDER_LIGTH_GRAY },
});
