/*
 * Draws a phone call as a bubble in the chat, with its direction and its length. The caller is
 * looked up first, and from that follow whether the call is the customer's own, whether it was
 * missed and whether it can be returned. Only a call that can be returned is wrapped in a
 * touchable; the others show the same content without one.
 */
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { StatusPhoneCall } from '@/lib/constants/chat.ts';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { trackingCleverTapButtonClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { VoiceCallHelpers } from '@/state/app/voiceCalls';
import { useAppSelector } from '@/state/store';
import { Bubble } from './Bubble';
import { useChat } from './context';
import { getSender, type Line } from './lines';

/** A call of either side. One that the customer has missed can be returned. */
export function PhoneCallMessage({ line }: { line: Line }) {
  const { t } = useTranslations();
  const { conversation, isPast } = useChat();
  const customer = useAppSelector((state) => state.app.user);
  const { callData } = line.message;
  const caller = getSender(line.message, conversation);
  // Either sign is enough: the line is marked as the customer's, or the caller found for it has
  // the customer's id.
  const isMine = line.isMine || caller._id === customer?._id;
  const isMissed = !isMine && callData?.status === StatusPhoneCall.Missed;
  // From the other side only missed and successful calls are shown; another status, or no call
  // data, draws nothing. The customer's own calls are drawn whatever their status.
  if (!isMine && !isMissed && callData?.status !== StatusPhoneCall.Success) return null;

  const canCall = isMissed && !isPast;
  // An empty duration text gives way to the words for an unanswered call.
  const length = DateTimeHelpers.formatDuration({ seconds: callData?.duration }) || t('CHAT_FAV.NOT_ANSWERED');
  const callBack = () => {
    // The press is tracked only in a chat that has no task.
    if (!conversation.task) {
      const params = { buttonId: 'btn_CallTaskerFav', taskerId: conversation.taskerInfo._id } as const;
      trackingCleverTapButtonClick({ user: customer ?? undefined, params });
    }
    return VoiceCallHelpers.call({ aliasTo: caller, chatId: conversation._id });
  };
  const content = (
    <BlockView row horizontal gap={10}>
      <BlockView center round={36} backgroundColor={line.isMine ? THEME.COLOR.white : THEME.COLOR.grey2}>
        <Icon bold name="phone" size={18} color={isMissed ? THEME.COLOR.red : THEME.COLOR.black} />
      </BlockView>
      <BlockView>
        <CText bold>
          {t(isMine ? 'CHAT_FAV.OUTGOING_CALL' : isMissed ? 'CHAT_FAV.MISSED_CALL' : 'CHAT_FAV.INCOME_CALL')}
        </CText>
        {!isMissed || canCall ? (
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
            {isMissed ? t('CHAT_FAV.CALL_AGAIN') : length}
          </CText>
        ) : null}
      </BlockView>
    </BlockView>
  );
  return (
    <Bubble line={line}>
      {canCall ? (
        <Touchable onPress={callBack} testID="btnCallBack">
          {content}
        </Touchable>
      ) : (
        content
      )}
    </Bubble>
  );
}
