/*
 * Lists the ways to reach support: past bookings, email, phone and a chat that depends on the
 * country. Contact details come from the loaded settings first and fall back to built-in ones by
 * country. The page also works for somebody who is not signed in, just without the bookings row.
 * An email to support starts out with a block of facts about the customer, the app and the device,
 * so nobody has to type them.
 */
import './texts';
import dayjs from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { Platform, StyleSheet } from 'react-native';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { Markdown } from '@/components/text/Markdown';
import { type IsoCode, SUPPLIER_BY_COUNTRY } from '@/lib/constants/countries.ts';
import { callSupport, sendEmail } from '@/lib/contact';
import { getVersionAppCode, getVersionAppName } from '@/lib/device/build';
import { byCountry } from '@/lib/globals';
import { openUrl } from '@/lib/links';
import { go } from '@/lib/navigation';
import {
  CUSTOMER_SUPPORT_EMAIL,
  CUSTOMER_SUPPORT_LINE,
  CUSTOMER_SUPPORT_PHONE,
  SOCIAL_VINDARO_LINK,
} from '@/lib/operator';
import type { User } from '@/lib/records/account.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { device } from '@/platform/device';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import type { PlainKey } from '@/texts/types';
import { SettingRow } from './SettingRow';

// The "LLLL" format in describeDevice needs this plugin; without it dayjs would print those
// letters as they are.
dayjs.extend(localizedFormat);

/**
 * The settings and the parts inside them are optional; this strips that away, leaving the type of
 * the contact details themselves.
 */
type Supports = NonNullable<NonNullable<Settings['askerSetting']>['supports']>;

/**
 * `chat` gives the link to open. Where it gives undefined or an empty string, the chat row is left
 * out, as for a country without a built-in link whose settings name none.
 */
interface Help {
  /** In the app in which the country's customers write to us. */
  chat: (supports: Supports) => string | undefined;
  /** Where else they can complain. */
  authority?: PlainKey;
}

/** Indonesia and Malaysia have the chats that their settings name. */
const HELP: Record<IsoCode, Help> = {
  VN: { chat: ({ zalo }) => zalo || SOCIAL_VINDARO_LINK.ZALO.VN },
  TH: { chat: ({ line }) => line || CUSTOMER_SUPPORT_LINE.TH },
  ID: { chat: ({ whatsapp }) => whatsapp, authority: 'DESCRIPTION_HELP_CENTER_INDONESIA' },
  MY: { chat: ({ whatsapp }) => whatsapp },
};

/** What support asks for first. */
export function describeDevice(user: User | null): string {
  // Without a user the name and phone lines remain with nothing after the colon, so the block has
  // the same shape for everybody.
  const facts = [
    '-------- INFO --------',
    `Name: ${user?.name ?? ''}`,
    `Phone: ${user?.phone ?? ''}`,
    'App Name: Vindaro',
    `Version: ${getVersionAppName()}`,
    `Build: ${getVersionAppCode()}`,
    `OS: ${Platform.OS}`,
    `Version: ${device.systemVersion}`,
    `Manufacturer: ${device.brand}`,
    `Time: ${dayjs().format('LLLL')}`,
  ];
  const indent = '    ';
  // Starts with a line break and ends with a bare indent. Two facts A and B would become an empty
  // line, then "    A", then "    B", then four spaces, so text typed at the end starts on a line
  // of its own.
  return `\n${facts.map((fact) => `${indent}${fact}\n`).join('')}${indent}`;
}

export default function HelpCenter() {
  const { t } = useTranslations();
  const user = useAppSelector(AppSelector.user);
  // Falls back to an empty object while there are no settings, so the lookups below need no
  // further checks.
  const supports: Supports = useAppSelector(AppSelector.settings)?.askerSetting?.supports ?? {};
  // Uses || and not ??, so an address left empty in the settings also gives way to the built-in
  // one. The hotline follows the same rule.
  const email = supports.email || byCountry(CUSTOMER_SUPPORT_EMAIL);
  const hotline = supports.hotline || byCountry(CUSTOMER_SUPPORT_PHONE);
  // HELP has an entry for every IsoCode, so a new country does not compile until its chat has been
  // decided.
  const { chat, authority } = byCountry(HELP);
  const link = chat(supports);
  return (
    <Screen title={t('ACCOUNT_MENU.HELP')} testID="helpCenterScreen">
      <CText bold role="heading" aria-level={2} size={THEME.FONT_SIZE.big} style={styles.question}>
        {t('HELP_CENTER.QUESTION')}
      </CText>
      {user ? (
        <SettingRow
          title={t('HELP_CENTER.BOOKING')}
          detail={t('HELP_CENTER.BOOKING_DES')}
          leftImageUrl="calendar-blank"
          onPress={() => go('TaskHistory')}
          testID="helpBooking"
        />
      ) : null}
      <SettingRow
        title={t('MENU_SEND_EMAIL_TITLE')}
        value={email}
        leftImageUrl="envelope-simple"
        onPress={() => sendEmail(email, t('SUBJECT_EMAIL'), describeDevice(user))}
        testID="helpEmail"
      />
      <SettingRow
        title={t('HELP_CENTER.CALL')}
        detail={t('DESCRIPTION_SUPPORT_HOTLINE')}
        value={hotline}
        leftImageUrl="phone"
        onPress={() => callSupport(hotline)}
        testID="helpCall"
      />
      {link ? (
        <SettingRow
          title={t('HELP_CENTER.CHAT')}
          detail={t('DESCRIPTION_SUPPORT_ONLINE')}
          rightImageWidth={44}
          rightImageUrl={byCountry(SUPPLIER_BY_COUNTRY).icon}
          leftImageUrl="chat-circle-dots"
          onPress={() => openUrl(link)}
          testID="helpChat"
        />
      ) : null}
      {authority ? (
        <BlockView style={styles.authority}>
          <Markdown text={t(authority)} testID="helpAuthority" />
        </BlockView>
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  question: { marginBottom: THEME.MARGIN.small3 },
  authority: {
    marginTop: THEME.MARGIN.large2,
    padding: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
});
