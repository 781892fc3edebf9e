/*
 * Shows a box that offers to turn notifications on. Whether it appears depends on a stored refusal
 * and on the system's permission, which are looked up on mounting and again each time the app
 * becomes active. One button stores the refusal and hides the box. The other opens the settings
 * and changes nothing here: the next look finds out what came of it.
 */
import { useEffect, useState } from 'react';
import { AppState, StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { keyValue } from '@/platform/keyValue';
import { openSettingsPage } from '@/platform/permissions';
import { push } from '@/platform/push';

/**
 * Refusals are stored under this key, so another value would bring the box back for those who have
 * declined.
 */
export const KEY_ASYNC_STORAGE_IS_SHOW_PERMISSION = 'IS_SHOW_PERMISSION_NOTIFICATION';

/**
 * Only the stored word 'false' is a refusal; with nothing stored the offer still stands. The
 * refusal is read first, and once it is found the permission is not asked about.
 */
const isWanted = async (): Promise<boolean> =>
  (await keyValue.read(KEY_ASYNC_STORAGE_IS_SHOW_PERMISSION)) !== 'false' && !(await push.isAllowed());

/** Offers to turn notifications on, until that is done or the customer has declined. */
export function AlertPermission() {
  const { t } = useTranslations();
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    // A failed look leaves the box as it was, and the empty handler keeps the failure from
    // surfacing as an unhandled rejection.
    const look = () => void isWanted().then(setShown, () => {});
    look();
    // The customer may come back from the settings.
    const { remove } = AppState.addEventListener('change', (phase) => phase === 'active' && look());
    // Without this the listener would outlive the box and go on looking after it has gone.
    return remove;
  }, []);
  // Hidden until the first look has answered, so the box does not flash up for those who don't
  // need it.
  if (!isShown) return null;

  // Stored first and hidden afterwards: if writing fails, the box stays and can be pressed again.
  const skip = async () => {
    await keyValue.write(KEY_ASYNC_STORAGE_IS_SHOW_PERMISSION, 'false');
    setShown(false);
  };
  return (
    <BlockView style={styles.box}>
      <BlockView row gap={THEME.MARGIN.medium}>
        <Icon name="notify" size={24} color={THEME.PRIMARY_COLOR} />
        <CText flex>{t('CONTENT_ALERT_PEMISSION_NOTIFICATION')}</CText>
      </BlockView>
      <BlockView row gap={8} style={styles.answers}>
        <Touchable onPress={skip} hitSlop={5} style={styles.pill} testID="btnSkipNotifications">
          <CText bold size={THEME.FONT_SIZE.small} color={THEME.SECONDARY_COLOR}>
            {t('ANSWER.NOT_NOW')}
          </CText>
        </Touchable>
        <Touchable
          onPress={openSettingsPage}
          hitSlop={5}
          style={[styles.pill, styles.main]}
          testID="btnTurnOnNotifications"
        >
          <CText bold size={THEME.FONT_SIZE.small} color={THEME.COLOR.white}>
            {t('TURN_ON_NOTIFICATION')}
          </CText>
        </Touchable>
      </BlockView>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: THEME.MARGIN.medium,
    padding: 15,
    marginBottom: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  answers: { justifyContent: 'flex-end' },
  pill: {
    minHeight: 34,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.BORDER_COLOR,
  },
  main: { backgroundColor: THEME.SECONDARY_COLOR },
});
