import './texts';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { FastImage } from '@/components/images/FastImage';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { Markdown } from '@/components/text/Markdown';
import { formatDate } from '@/lib/dates/dates';
import { getTitleNotificationByType } from '@/lib/inbox';
import { openUrl } from '@/lib/links';
import type { ScreenProps } from '@/lib/navigation';
import type { InboxNotification } from '@/lib/records/shell.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { restart } from '@/state/app/restart';
import { wayOfCampaign } from '@/state/outside/ways';
import { removeNotification } from './inbox';

/** A word from the backend that the app has to begin anew. */
const RESTART = 25;
const isRestart = ({ type, url }: InboxNotification): boolean => type === RESTART && Boolean(url?.includes('restart'));

/** Where its button leads; without one there is no button. */
function wayOf(notification: InboxNotification): (() => unknown) | undefined {
  const { url = '' } = notification;
  if (isRestart(notification)) return restart;
  if (/^https?:\/\//i.test(url)) return () => openUrl(url);
  return url ? wayOfCampaign({ navigateTo: url }, 'Notification') : undefined;
}

export default function NotificationDetailScreen({ route: { params } }: ScreenProps<'NotificationDetail'>) {
  const { t, locale } = useTranslations();
  const { data } = params;
  const { type, title, description, content, image, createdAt } = data;
  const way = wayOf(data);
  const words = [description, getTextWithLocale(content, locale)].filter(Boolean);

  const begin = useEffectEvent(async () => {
    if (!isRestart(data)) return;
    // Otherwise it would be there again after the start.
    await removeNotification(data);
    setTimeout(restart, 300);
  });
  useEffect(() => void begin(), []);

  const follow = async () => {
    void removeNotification(data);
    await way?.();
  };
  return (
    <Screen
      title={t('TAB_NOTIFICATION')}
      contentStyle={styles.page}
      footer={
        way ? <PrimaryButton title={t('NOTIFICATION_DETAIL_BTN_VIEW')} onPress={follow} testID="btnOpen" /> : null
      }
    >
      {image ? (
        <FastImage source={{ uri: image }} resizeMode="cover" style={styles.image} />
      ) : (
        <Picture name="backgroundAlertSub" fit="cover" style={styles.band} />
      )}
      <BlockView gap={THEME.MARGIN.medium} style={styles.words}>
        <BlockView>
          <CText bold size={THEME.FONT_SIZE.big} role="heading" testID="txtTitleDetailIncentive">
            {title || t(getTitleNotificationByType(type))}
          </CText>
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.grey}>
            {formatDate(locale, createdAt, 'dateTime')}
          </CText>
        </BlockView>
        {words.map((text) => (
          <Markdown key={text} text={text ?? ''} />
        ))}
      </BlockView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 0, paddingHorizontal: 0 },
  image: { width: '100%', aspectRatio: 2 },
  band: { width: '100%' },
  words: { padding: THEME.MARGIN.medium2 },
});
