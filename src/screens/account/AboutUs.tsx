/*
 * Shows the ways to learn more about the app and its operator: a row for the app's own data, one
 * for the country's website and a set of icons for social channels. Both the website and the
 * channels depend on the country's code, and each part is left out when it has no address.
 * useChannels does the choosing: it weighs the settings in the store against the links built into
 * CHANNELS and hands back entries that have a link, so the screen itself only draws them.
 */
import './texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { byCountry, getIsoCodeGlobal } from '@/lib/globals';
import { openUrl } from '@/lib/links';
import { go } from '@/lib/navigation';
import { SOCIAL_VINDARO_LINK, WEBSITE_VINDARO_URL } from '@/lib/operator';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { SettingRow } from './SettingRow';

/**
 * `network` is also the key under which `communityGroup` in the settings is read, so a renamed
 * network loses its setting. It serves as React key too and must stay unique in CHANNELS.
 */
interface Channel {
  network: 'facebook' | 'youtube' | 'instagram' | 'line' | 'zalo';
  name: string;
  icon: PictureName;
  /** Some marks bring their own room. */
  width?: number;
  /**
   * Built-in links by country. A country without one simply does not get this channel, unless the
   * settings bring a link.
   */
  own: Partial<Record<IsoCode, string>>;
}

const CHANNELS: readonly Channel[] = [
  { network: 'facebook', name: 'Facebook', icon: 'socialFacebook', own: SOCIAL_VINDARO_LINK.FACEBOOK },
  { network: 'youtube', name: 'YouTube', icon: 'contactYoutube', own: SOCIAL_VINDARO_LINK.YOUTUBE },
  { network: 'instagram', name: 'Instagram', icon: 'contactInstagram', own: SOCIAL_VINDARO_LINK.INSTAGRAM },
  { network: 'line', name: 'LINE', icon: 'icLine', width: 50, own: SOCIAL_VINDARO_LINK.LINE },
  { network: 'zalo', name: 'Zalo', icon: 'icZalo', width: 50, own: SOCIAL_VINDARO_LINK.ZALO },
];

/**
 * A country with false shows no channels, even if its settings hold links. The Record type makes
 * the compiler ask for an entry when a country is added.
 */
const SHOWS_CHANNELS: Record<IsoCode, boolean> = { VN: true, TH: true, ID: false, MY: true };

/** Where else the country's customers find us. A setting wins, also an empty one: then the channel is closed. */
function useChannels(isoCode: IsoCode | '') {
  const settings = useAppSelector(AppSelector.settings)?.settingSystem?.communityGroup;
  // The list is worked out on the first render only. Settings that arrive or change while the
  // screen is open take effect when it is opened anew.
  const [channels] = useState(() =>
    CHANNELS.flatMap(({ own, ...channel }) => {
      // `??` goes on to the built-in link only for null or undefined. With '' as the setting for
      // `line` and a built-in link for TH, the link stays '' and the next line drops the channel;
      // `||` would bring it back.
      const link = settings?.[channel.network] ?? (isoCode && own[isoCode]);
      return link ? [{ ...channel, link }] : [];
    }),
  );
  return byCountry(SHOWS_CHANNELS) ? channels : [];
}

export default function AboutUs() {
  const { t } = useTranslations();
  const isoCode = getIsoCodeGlobal();
  const channels = useChannels(isoCode);
  // Without a country code this is '', and for a country without a website undefined: either way
  // the row is left out.
  const website = isoCode && WEBSITE_VINDARO_URL[isoCode];
  return (
    <Screen title={t('ACCOUNT_MENU.ABOUT')} contentStyle={styles.page} testID="aboutUsScreen">
      <SettingRow
        title={t('APPLICATION_INFO')}
        leftImageUrl="icInformation"
        onPress={() => go('ApplicationInfo')}
        testID="aboutVersion"
      />
      {website ? (
        <SettingRow title={t('WEBSITE')} leftImageUrl="globe" onPress={() => openUrl(website)} testID="aboutWebsite" />
      ) : null}
      {channels.length > 0 ? (
        <>
          <CText bold role="heading" aria-level={2} size={THEME.FONT_SIZE.large} style={styles.heading}>
            {t('CONNECT_VINDARO_WITH_SOCIAL')}
          </CText>
          <BlockView row wrap gap={THEME.MARGIN.small3}>
            {channels.map(({ network, name, icon, width = 32, link }) => (
              <Touchable
                key={network}
                onPress={() => openUrl(link)}
                aria-label={name}
                testID={`icon)_${network}`}
                style={styles.channel}
              >
                <Picture name={icon} width={width} height={width} />
              </Touchable>
            ))}
          </BlockView>
        </>
      ) : null}
    </Screen>
  );
}

/**
 * Marks are drawn square at 32 unless they name a width. Those of 50 just fit: 56 less a border of
 * 1 on both sides leaves 54, so 2 remain around them.
 */
const styles = StyleSheet.create({
  page: { paddingTop: THEME.MARGIN.small2 },
  heading: { marginTop: THEME.MARGIN.large3, marginBottom: THEME.MARGIN.small3 },
  channel: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
