/*
 * Shows the points of the user in the store and dispatches getUserInfo to renew them. The number
 * is read from the store alone, so the one already known stays visible until the store changes.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { formatMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { getUserInfo } from '@/state/session/appData';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/** In a header: what the customer has to spend, asked for whenever it comes into view. Nothing for a guest. */
export function PointsBadge() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const user = useAppSelector(AppSelector.user);
  useEffect(() => {
    // The effect runs at mount and whenever focus changes, also when it is lost; the condition
    // lets only the arrival ask. Nothing waits for the answer here.
    if (isFocused) void dispatch(getUserInfo());
  }, [dispatch, isFocused]);
  // Stays below the hooks, since they must run in the same order whether or not there is a user.
  if (!user) return null;
  return (
    <BlockView row horizontal gap={6} style={styles.badge}>
      <Icon name="zupoint" size={18} label={t('ZUPOINT')} />
      <CText bold color={Colors.primary800} testID="txtPointsBadge">
        {formatMoney(user.point)}
      </CText>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
});
