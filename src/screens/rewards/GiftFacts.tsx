/*
 * Shows a gift's description, an office, its contacts and its app stores, each in a Paper that is
 * left out when there is nothing to fill it. contactsOf splits one table of contact kinds into
 * ordinary contacts and stores, and addressOf turns the value behind a tapped link into what
 * openUrl is given. If there is more than one office, a further link leads to the StoreBranches
 * screen.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Paper } from '@/components/rewards/Paper';
import { CText } from '@/components/text/CText';
import { Markdown } from '@/components/text/Markdown';
import { type RewardContact, ZU_REWARD_CONTACTS } from '@/lib/constants/rewards.ts';
import { openUrl } from '@/lib/links';
import { go } from '@/lib/navigation';
import type { Gift } from '@/lib/records/rewards.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/**
 * Spoken labels for links that show nothing but a picture. The Record type makes the compiler
 * demand a name for each kind in RewardContact.
 */
const NAMES: Record<RewardContact, string> = {
  hotline: 'Hotline',
  website: 'Website',
  facebook: 'Facebook',
  tiktok: 'TikTok',
  youtube: 'YouTube',
  instagram: 'Instagram',
  email: 'Email',
  android: 'Google Play',
  ios: 'App Store',
};

const addressOf = (kind: RewardContact, value: string, about: string): string => {
  // Keeps only digits and plus signs, since numbers may be written for reading: '+00 (12) 345-67'
  // becomes 'tel:+001234567'.
  if (kind === 'hotline') return `tel:${value.replace(/[^\d+]/g, '')}`;
  // The subject has to be encoded because a title may hold characters with a meaning in an
  // address. 'A & B' gives '%5BSUPPORT%5D%20A%20%26%20B'; a bare & would end the subject there and
  // begin another field.
  if (kind === 'email') return `mailto:${value}?subject=${encodeURIComponent(`[SUPPORT] ${about}`)}`;
  // The other kinds, app stores among them, are passed on as they are stored, so their values need
  // to be full addresses already.
  return value;
};

/** Those that the partner has, in the order of the table. */
const contactsOf = (social: Gift['social'], isStore: boolean) =>
  Object.values(ZU_REWARD_CONTACTS).filter((contact) => social?.[contact.key] && 'store' in contact === isStore);

/**
 * Only the title is required, as it goes into the subject of a support mail. Any other field may
 * be missing, and its section is then missing too.
 */
type GiftFactsProps = Partial<Pick<Gift, 'content' | 'richContent' | 'social' | 'offices'>> & Pick<Gift, 'title'>;

/** What a gift is worth knowing for: what one gets, where, and from whom. */
export function GiftFacts({ title, content, richContent, social, offices = [] }: GiftFactsProps) {
  const { t, locale } = useTranslations();
  // With || instead of ??, an empty rich text falls back to the plain content just as a missing
  // one does.
  const words = getTextWithLocale(richContent, locale) || getTextWithLocale(content, locale);
  // An entry of the table counts as a store when it has a `store` key. A kind for which social
  // holds no value, or an empty one, turns up in neither group.
  const contacts = contactsOf(social, false);
  const stores = contactsOf(social, true);
  // The first office is shown with name and text, the others are only counted: with four offices
  // the link says 3. The link still passes on the full list, so the next screen gets the one shown
  // here as well.
  const [office, ...others] = offices;
  // Shared by both groups of links. The fallback to an empty string satisfies the types; links are
  // drawn only for kinds that contactsOf found a value for.
  const open = (kind: RewardContact) =>
    openUrl(addressOf(kind, social?.[kind] ?? '', getTextWithLocale(title, locale)));
  return (
    <>
      {words ? (
        <Paper title="REWARD_DETAIL_CONTENT_TITLE">
          <Markdown text={words} />
        </Paper>
      ) : null}
      {office ? (
        <Paper title="LIST_STORE">
          <BlockView row gap={10}>
            <Icon name="map-pin-fill" size={20} color={THEME.PRIMARY_COLOR} />
            <BlockView flex gap={2}>
              <CText bold numberOfLines={2}>
                {office.name}
              </CText>
              <CText color={THEME.COLOR.black3}>{getTextWithLocale(office.text, locale)}</CText>
            </BlockView>
          </BlockView>
          {others.length ? (
            <Touchable
              onPress={() => go('StoreBranches', { storeBranches: offices })}
              style={styles.more}
              testID="btnStoreBranches"
            >
              <CText bold color={THEME.SECONDARY_COLOR}>
                {t('VIEW_MORE_STORE_BRANCH', { count: others.length })}
              </CText>
            </Touchable>
          ) : null}
        </Paper>
      ) : null}
      {contacts.length ? (
        <Paper title="CONTACT">
          <BlockView row wrap gap={12}>
            {contacts.map((contact) => (
              <Touchable
                key={contact.key}
                role="link"
                aria-label={NAMES[contact.key]}
                onPress={() => open(contact.key)}
                style={styles.contact}
                testID={`contact_${contact.key}`}
              >
                {'icon' in contact ? <Picture name={contact.icon} width={35} height={35} /> : null}
              </Touchable>
            ))}
          </BlockView>
        </Paper>
      ) : null}
      {stores.length ? (
        <Paper title="DOWNLOAD_APP">
          <BlockView row gap={12}>
            {stores.map((contact) => (
              <Touchable
                key={contact.key}
                role="link"
                aria-label={NAMES[contact.key]}
                onPress={() => open(contact.key)}
                style={styles.store}
                testID={`store_${contact.key}`}
              >
                {'store' in contact ? <Picture name={contact.store.icon} width={140} /> : null}
              </Touchable>
            ))}
          </BlockView>
        </Paper>
      ) : null}
    </>
  );
}

/**
 * The link for more branches keeps a touch height of 44 but takes up only 33 in its box, because
 * the negative margin takes 11 away.
 */
const styles = StyleSheet.create({
  more: { minHeight: 44, justifyContent: 'center', marginBottom: -11 },
  contact: { width: 44, height: 44, justifyContent: 'center' },
  store: { flex: 1, minHeight: 47 },
});
