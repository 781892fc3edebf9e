/*
 * Draws a round button that opens the support chat of the customer's country, with a small cross
 * beside it that puts it away. The address comes from the settings in the store where they name
 * one, and for three of the four countries a built-in link stands behind it. Without an address
 * nothing is drawn. That the button was closed is held in component state alone, so it counts
 * until the component is mounted anew.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { type IsoCode, SUPPLIER_BY_COUNTRY } from '@/lib/constants/countries.ts';
import { ConfigHelpers } from '@/lib/device/build';
import { openUrl } from '@/lib/links';
import { SOCIAL_VINDARO_LINK } from '@/lib/operator';
import type { Settings } from '@/lib/records/foundation.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { DISC, Swinging } from './Swinging';

/**
 * Both levels can be missing in the settings. The type strips that, and the component passes an
 * empty object in their place.
 */
type Supports = NonNullable<NonNullable<Settings['askerSetting']>['supports']>;

/** Indonesia has no address but that of its settings. */
const LINKS: Record<IsoCode, (supports: Supports) => string | undefined> = {
  // With `||` an empty string in the settings falls back to the built-in link too, which `??`
  // would let through.
  VN: ({ zalo }) => zalo || SOCIAL_VINDARO_LINK.ZALO.VN,
  TH: ({ line }) => line || SOCIAL_VINDARO_LINK.LINE.TH,
  ID: ({ whatsapp }) => whatsapp,
  MY: ({ whatsapp }) => whatsapp || SOCIAL_VINDARO_LINK.WHATSAPP.MY,
};

/** From then on a customer knows the way. */
const KNOWS_THE_WAY = 5;

/** Offers new customers the chat that their country uses. */
export function SupportChatButton() {
  const { t } = useTranslations();
  const user = useAppSelector(AppSelector.user);
  const isoCode = useAppSelector(AppSelector.isoCode);
  const settings = useAppSelector(AppSelector.settings);
  const [isClosed, setClosed] = useState(false);
  // Stays falsy until both the country and the settings are there, so the table is not asked
  // without a country.
  const link = isoCode && settings && LINKS[isoCode](settings.askerSetting?.supports ?? {});
  // At 5 tasks done the button still shows, at 6 it is gone, and a missing user counts as 0. A
  // link implies a country, which the lookup of the icon below relies on. The return stands after
  // the hooks, whose order must be the same in each render.
  if (!link || isClosed || (user?.taskDone ?? 0) > KNOWS_THE_WAY || ConfigHelpers.isE2ETesting) return null;
  return (
    <BlockView>
      <Swinging pause={10_000}>
        <Touchable
          onPress={() => openUrl(link)}
          aria-label={t('HOME_SUPPORT_CHAT')}
          testID="homeSupportChat"
          style={styles.ground}
        >
          <Picture name={SUPPLIER_BY_COUNTRY[isoCode].icon} width={DISC * 0.62} />
        </Touchable>
      </Swinging>
      <Touchable
        onPress={() => setClosed(true)}
        aria-label={`${t('CLOSE')}: ${t('HOME_SUPPORT_CHAT')}`}
        hitSlop={12}
        style={styles.close}
      >
        <Icon bold name="icClose" size={10} color={THEME.COLOR.black3} />
      </Touchable>
    </BlockView>
  );
}

const WHITE = {
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderColor: THEME.BORDER_COLOR,
  backgroundColor: THEME.COLOR.white,
} as const;

/**
 * Each radius is half the side, 22 of 44 and 10 of 20, which makes circles. The cross hangs 6 over
 * the corner and, lying outside `Swinging`, keeps still. Its hitSlop of 12 on each side widens 20
 * to 44 for the finger.
 */
const styles = StyleSheet.create({
  ground: {
    ...WHITE,
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    shadowColor: THEME.COLOR.black,
    shadowOpacity: 0.12,
    shadowRadius: 8,
    shadowOffset: { width: 0, height: 3 },
    elevation: 3,
  },
  close: { ...WHITE, position: 'absolute', top: -6, right: -6, width: 20, height: 20, borderRadius: 10 },
});
