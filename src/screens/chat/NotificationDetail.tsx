/*
 * Shows one notification taken from the route's params: its texts as Markdown and, where it leads
 * somewhere, a button. The way is worked out from the notification's type and url on each render,
 * and both the button's presence and its press depend on it. A notification that asks for a
 * restart doesn't wait for the button: it is removed and acted on once the screen has mounted.
 */
import './texts';
import { useEffect, useEffectEvent } from 'react';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Markdown } from '@/components/text/Markdown';
import { MESSAGES } from '@/lib/constants/messages.ts';
import { getTitleNotificationByType } from '@/lib/inbox';
import { openUrl } from '@/lib/links';
import { go, type ScreenProps } from '@/lib/navigation';
import type { MarketingCampaign } from '@/lib/records/campaigns.ts';
import type { InboxNotification } from '@/lib/records/shell.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { restart } from '@/state/app/restart';
import { wayOfCampaign } from '@/state/outside/ways';
import { removeNotification } from './inbox';
import { MessagePage } from './MessagePage';

/** A word from the backend that the app has to begin anew. */
const isRestart = ({ type, url }: InboxNotification): boolean =>
  type === MESSAGES.PREPAYMENT.type && Boolean(url?.includes('restart'));

/** Where its button leads; without one there is no button. */
function wayOf(notification: InboxNotification): (() => unknown) | undefined {
  // The order of the checks matters: a restart wins over whatever else the url would match, and a
  // web address opens as a link before the url is taken for the name of a screen. An empty or
  // missing url gives undefined.
  const { url = '' } = notification;
  if (isRestart(notification)) return restart;
  if (/^https?:\/\//i.test(url)) return () => openUrl(url);
  // The notification itself describes the campaign.
  const payload = notification as unknown as MarketingCampaign;
  if (url === 'MarketingCampaignDetail') return () => go('MarketingCampaignDetail', { payload });
  return url ? wayOfCampaign({ navigateTo: url }, 'Notification') : undefined;
}

export default function NotificationDetailScreen({ route: { params } }: ScreenProps<'NotificationDetail'>) {
  const { t, locale } = useTranslations();
  const { data } = params;
  const { type, title, description, content, image, createdAt } = data;
  const way = wayOf(data);
  // Either text may be absent; dropping the empty ones leaves no blank block.
  const words = [description, getTextWithLocale(content, locale)].filter(Boolean);

  const begin = useEffectEvent(async () => {
    if (!isRestart(data)) return;
    // Otherwise it would be there again after the start.
    await removeNotification(data);
    setTimeout(restart, 300);
  });
  // Runs on mount only; `void` keeps the promise from being taken for a cleanup function.
  useEffect(() => void begin(), []);

  const follow = async () => {
    // A tasker's proposal can be opened again until it is booked or declined.
    if (type !== MESSAGES.SUBSCRIPTION.type) void removeNotification(data);
    await way?.();
  };
  return (
    <MessagePage
      title={title || t(getTitleNotificationByType(type))}
      date={createdAt}
      image={image}
      footer={
        way ? <PrimaryButton title={t('NOTIFICATION_DETAIL_BTN_VIEW')} onPress={follow} testID="btnOpen" /> : null
      }
    >
      {words.map((text) => (
        <Markdown key={text} text={text ?? ''} />
      ))}
    </MessagePage>
  );
}
