/*
 * Tells which of the served customers the choices on a screen belong to, and lets the first one
 * share them. The number of customers and the isSame flag come from the store. The switch writes
 * through the slice of the current beauty kind, so a screen passes in nothing but the person and
 * whether sharing fits there.
 */
import { StyleSheet } from 'react-native';
import { CSwitch } from '@/components/buttons/CSwitch';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { Colors } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { type Customer, countOf } from './choices';
import { chosenIn, kindOf } from './slice';

interface ForWhomProps {
  customer: Customer;
  /** The last choice of this person: the other may get the same. */
  canShare: boolean;
}

/** Whose choices these are, where two are served. */
export function ForWhom({ customer, canShare }: ForWhomProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const isSame = useAppSelector((state) => chosenIn(state).isSame);
  // The action is taken from the slice that kindOf selects, so the flag is set for the kind being
  // booked.
  const { setSame } = useAppSelector(kindOf).slice.actions;
  // With one customer there is nobody to tell apart. The return stands after the other hooks, so
  // their order stays the same when the count changes.
  if (useAppSelector(countOf) === 1) return null;
  return (
    <BlockView row horizontal jBetween gap={12} style={styles.row}>
      <BlockView row horizontal gap={8} style={styles.customer}>
        <Icon name="icUserFill" size={18} color={THEME.PRIMARY_COLOR} />
        <CText flexShrink bold color={Colors.primary800}>
          {t('BEAUTY_SERVICE.NUMBER_CUSTOMER', { count: customer })}
        </CText>
      </BlockView>
      {canShare && customer === 1 ? (
        <BlockView row horizontal gap={10} style={styles.share}>
          <CText right style={styles.share}>
            {t('BEAUTY_SERVICE.SAME_FOR_BOTH')}
          </CText>
          <CSwitch
            value={isSame}
            onValueChange={(isOn) => dispatch(setSame(isOn))}
            aria-label={t('BEAUTY_SERVICE.SAME_FOR_BOTH')}
            testID="switchSameForBoth"
          />
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/**
 * The share style sits on both the row and its text, so that a long label wraps instead of pushing
 * the switch out.
 */
const styles = StyleSheet.create({
  row: { minHeight: 36 },
  customer: {
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  share: { flexShrink: 1 },
});
