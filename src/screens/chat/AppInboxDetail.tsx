/*
 * Shows one inbox message from the route's data, with its picture, a code to copy, the text and
 * the terms, each left out when it is missing. `wayOfLetter` decides whether there is a button and
 * where it leads. `opensPage` tells plain page links from offers, and only offers can run out or
 * be reported as used.
 */
import './texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { Markdown } from '@/components/text/Markdown';
import { ToastHelpers } from '@/lib/dialogs/holders';
import type { ScreenProps } from '@/lib/navigation';
import { trackingCleverTapUsedAppInbox } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { copyText } from '@/platform/sharing';
import { useAppSelector } from '@/state/store';
import { opensPage, wayOfLetter } from './letters';
import { MessagePage } from './MessagePage';

/** A message of the engagement service, with a code to use and a way to go. */
export default function AppInboxDetailScreen({ route: { params } }: ScreenProps<'AppInboxDetail'>) {
  const { t } = useTranslations();
  const taskDone = useAppSelector((state) => state.app.user?.taskDone);
  const { data } = params;
  const { title = '', message, note, image, createdAt, expired, promotionCode, action } = data;
  // Without a way there is nothing to follow, and the footer stays empty.
  const way = wayOfLetter(data);
  const isOffer = !opensPage(data);
  // Worked out once on mounting, so the button does not change while the message is being read. An
  // offer without an end never runs out. A date that can't be parsed gives NaN, which compares as
  // false, and the button stays usable as well. The code can still be copied when the offer is
  // over.
  const [isOver] = useState(() => isOffer && expired !== undefined && Date.parse(expired) <= Date.now());
  // The toast waits for the copying and appears only if that reports success.
  const copy = async () => {
    if (promotionCode && (await copyText(promotionCode))) ToastHelpers.show({ message: t('LABEL_COPY') });
  };
  // The use is reported before the way is taken, as that may leave this screen. What the way
  // returns is handed on to the button.
  const follow = () => {
    if (isOffer) trackingCleverTapUsedAppInbox(taskDone, data);
    return way?.();
  };
  return (
    <MessagePage
      title={title}
      date={createdAt}
      image={image}
      footer={
        way ? <PrimaryButton title={action ?? ''} disabled={isOver} onPress={follow} testID="btnUsedGift" /> : null
      }
    >
      {promotionCode ? (
        <Touchable onPress={copy} style={styles.code} testID="btnCopyCode">
          <CText bold size={18} color={THEME.PRIMARY_COLOR} testID="txtPromotionCodeDetailIncentive">
            {promotionCode}
          </CText>
          <Icon name="copy" size={20} color={THEME.PRIMARY_COLOR} />
        </Touchable>
      ) : null}
      {message ? <Markdown text={message} testID="rewardContent" /> : null}
      {note ? (
        <BlockView gap={4}>
          <CText bold size={THEME.FONT_SIZE.medium2}>
            {t('TERM_OF_USE_REWARDS')}
          </CText>
          <Markdown text={note} testID="rewardNote" />
        </BlockView>
      ) : null}
    </MessagePage>
  );
}

const styles = StyleSheet.create({
  code: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.BG_COLOR2,
  },
});
