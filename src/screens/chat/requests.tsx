/*
 * Shows what a tasker asks to change in a booking, as cards on which the customer can answer.
 * Requests for more hours and for other work are each read into prices and a verdict, clear or
 * not, and handed to one common card. That card puts the wish on top, the details below it, and
 * the answers as long as the request waits and the chat isn't past; once it is settled, the
 * outcome stands beside the hour. The task comes from the chat's context, not from the message,
 * and decides the currency. A question about new times goes to RequestedTimes instead.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Avatar } from '@/components/blocks/Avatar';
import { useMoney } from '@/components/business/useMoney';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { Becomes } from '@/components/tasks/OldAndNew';
import { RequestedTimes } from '@/components/tasks/RequestedTimes';
import { CText } from '@/components/text/CText';
import { CRenderHtml } from '@/components/text/Markdown';
import { StatusRequestData, TypeCustomMessage } from '@/lib/constants/chat.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { isTextLarge } from '@/lib/device/device';
import { go } from '@/lib/navigation';
import type { ChatChangeRequest } from '@/lib/records/changeRequests.ts';
import type { ChatMessage } from '@/lib/records/chat.ts';
import type { Task } from '@/lib/records/task.ts';
import { currencyOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, translate, useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';
import { type AskedChange, approveChange, rejectChange } from './answerRequest';
import { Bubble, Hour } from './Bubble';
import { useChat } from './context';
import type { Line } from './lines';

/**
 * Gives back a function that writes an amount with the currency sign of the task. A cost left
 * undefined is written as 0, and a missing task is passed on as an empty one, so callers need no
 * checks of their own. It calls a hook, so it has to stand before any early return.
 */
function useMoneyOf(task: Partial<Task> = {}) {
  const money = useMoney();
  return (cost = 0) => money(cost, currencyOf(task).sign);
}

// The answers

const STATES = {
  [StatusRequestData.Approved]: {
    text: 'CHAT_ACTION.APPROVED',
    icon: 'check-circle-fill',
    color: THEME.SECONDARY_COLOR,
  },
  [StatusRequestData.Rejected]: { text: 'CHAT_ACTION.REJECTED', icon: 'x-circle-fill', color: THEME.COLOR.black3 },
  [StatusRequestData.Expired]: { text: 'CHAT_ACTION.EXPIRED', icon: 'clock', color: THEME.COLOR.black3 },
} as const;

/** Hours before and after. Of a massage one package gets longer. */
function hoursOf({ packageInfo, duration }: ChatChangeRequest = {}) {
  // The duration of the package goes before that of the booking. If neither is there, both sides
  // are 0, which the callers then read as no change.
  const { old: before = 0, new: after = 0 } = packageInfo?.duration ?? duration ?? {};
  return { before, after };
}

/**
 * From 2 hours to 3 gives 1, a shorter time gives less than 0. The result is 0 both when nothing
 * changes and when the hours are missing, so 0 means that there is no change to show.
 */
function moreHoursIn(request?: ChatChangeRequest): number {
  const { before, after } = hoursOf(request);
  return after - before;
}

/** What a tasker wishes to change; nothing in other messages. */
export function wishIn({ type, requestData }: ChatMessage): string | undefined {
  // The message may come without requestData; the hours are then 0 and the general title is used.
  const { packageInfo } = requestData ?? {};
  const more = moreHoursIn(requestData);
  const isOfHours = type === TypeCustomMessage.IncreaseDuration;
  if (type !== TypeCustomMessage.UpdateDetail && !isOfHours) return undefined;
  // A request for hours that doesn't tell how many gets the same general title as one for other
  // work, so that the card never says 0 hours.
  if (!isOfHours || !more) return translate('CHAT_ACTION.TASKER_REQUEST_UPDATE_TASK_DETAIL');
  // Hours are counted in minutes for a package: half an hour more becomes 60 * 0.5 = 30 minutes.
  // Without a package the difference goes in as hours.
  return packageInfo
    ? translate('CHAT_ACTION.ADD_MINUTES', { t: 60 * more })
    : translate('CHAT_ACTION.TASKER_REQUEST_INCREASE_DURATION', { count: more });
}

interface AskedCardProps {
  line: Line;
  /**
   * Decides the second answer: approval if true, the way to support if false.
   */
  kind: AskedChange['kind'];
  /** It says what would change. */
  isClear: boolean;
  children?: ReactNode;
}

/**
 * Shaped like approveChange and rejectChange, a function that gives back a thunk, so that the card
 * can dispatch all its answers in the same way. The request handed to it is ignored.
 */
const askSupport = () => async () => go('HelpCenter');

/** What the tasker asks for, with the two answers as long as it waits for one. Nobody agrees to what isn't said. */
function AskedCard({ line, kind, isClear, children }: AskedCardProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { conversation, isPast } = useChat();
  const { _id: messageId, requestData } = line.message;
  const { _id: chatId, task } = conversation;
  const status = requestData?.status;
  const asked = { kind, task, chatId, messageId };
  // Waiting has no entry in STATES, so it is left out before the lookup. A message without a
  // status gets no outcome and no answers either.
  const state = status && status !== StatusRequestData.Waiting ? STATES[status] : undefined;
  // A request that still waits in a past chat shows neither answers nor an outcome, only its
  // title, its details and the hour.
  const isWaiting = status === StatusRequestData.Waiting && !isPast;
  // Rejecting is possible in either case. Only the second place changes with isClear, so there are
  // two columns both ways. The names also go into the test ids, as in approveIncreaseDurationBtn.
  const answers = [
    {
      name: 'reject',
      text: 'CHAT_ACTION.REJECT',
      act: rejectChange,
      ground: THEME.BORDER_COLOR,
      ink: THEME.SECONDARY_COLOR,
    },
    {
      ...(isClear
        ? ({ name: 'approve', text: 'CHAT_ACTION.APPROVE', act: approveChange } as const)
        : ({ name: 'support', text: 'ACCOUNT_SUPPORT_ACTION', act: askSupport } as const)),
      ground: THEME.SECONDARY_COLOR,
      ink: THEME.COLOR.white,
    },
  ] as const;
  // The foot is null because the card writes the hour itself, in its last row next to the outcome.
  return (
    <Bubble line={line} style={styles.request} foot={null}>
      <CText bold center size={16} testID="txtRequestTitle">
        {wishIn(line.message)}
      </CText>
      {children}
      {isWaiting && !isClear ? (
        <CText center testID="unclearRequest">
          {t('CHAT_ACTION.UNCLEAR')}
        </CText>
      ) : null}
      {isWaiting ? (
        <Grid columns={answers.length}>
          {answers.map(({ name, text, act, ground, ink }) => (
            <Touchable
              key={name}
              onPress={() => dispatch(act(asked))}
              style={[styles.answer, { backgroundColor: ground }]}
              testID={`${name}${kind === 'duration' ? 'IncreaseDuration' : 'UpdateDetail'}Btn`}
            >
              <CText bold size={16} color={ink}>
                {t(text)}
              </CText>
            </Touchable>
          ))}
        </Grid>
      ) : null}
      <BlockView row horizontal jBetween>
        <Hour {...line} />
        {state ? (
          <BlockView row horizontal gap={6} testID={`request_${status}`}>
            <Icon name={state.icon} size={18} color={state.color} />
            <CText flexShrink bold color={state.color}>
              {t(state.text)}
            </CText>
          </BlockView>
        ) : null}
      </BlockView>
    </Bubble>
  );
}

// More hours

const Side = ({ label, cost, isNew = false }: { label: string; cost: string; isNew?: boolean }) => {
  const color = isNew ? THEME.PRIMARY_COLOR : THEME.COLOR.black3;
  return (
    <BlockView style={[styles.side, isNew && styles.newSide]} testID={isNew ? 'requestNew' : 'requestOld'}>
      <CText bold center size={18} color={color} numberOfLines={1} adjustsFontSizeToFit>
        {label}
      </CText>
      <BlockView height={1} backgroundColor={isNew ? THEME.COLOR.orange4 : THEME.COLOR.lightGrey4} />
      <CText bold center color={color} numberOfLines={1} adjustsFontSizeToFit>
        {cost}
      </CText>
    </BlockView>
  );
};

/**
 * Compares hours and costs before and after. The hooks come first, as the early return for a
 * request without a difference in hours must not change how many of them run.
 */
export function IncreaseDurationMessage({ line }: { line: Line }) {
  const { t, locale } = useTranslations();
  const { task } = useChat().conversation;
  const write = useMoneyOf(task);
  const { costDetail, packageInfo, acceptedTasker = [] } = line.message.requestData ?? {};
  const hours = hoursOf(line.message.requestData);
  // The costs of the package win. Otherwise, also when a package comes without costs, the final
  // costs of the booking are taken, and whatever is missing counts as 0.
  const { old: before = 0, new: after = 0 } = packageInfo?.costDetail ?? {
    old: costDetail?.old?.finalCost,
    new: costDetail?.new?.finalCost,
  };
  // Lengths are held in hours but written in minutes for a package: 1.5 becomes 90.
  const label = (length: number) =>
    packageInfo ? t('INCREASE_DURATION.MINUTE', { t: 60 * length }) : t('NUMBER_OF_HOURS', { t: length });
  // With costs of 200 before and 260 after this is 60, shown with a plus in front. Below 0 no plus
  // is added, and the sign is left to the money format.
  const extra = after - before;
  // Without a difference in hours, two equal sides would tell the customer nothing, so the unclear
  // card is shown, which can't be approved.
  if (!moreHoursIn(line.message.requestData)) return <AskedCard line={line} kind="duration" isClear={false} />;
  return (
    <AskedCard isClear line={line} kind="duration">
      {packageInfo ? <CText center>{getTextWithLocale(packageInfo.title, locale)}</CText> : null}
      <BlockView sideBySide gap={8}>
        <Side label={label(hours.before)} cost={write(before)} />
        <BlockView center width={isTextLarge() ? '100%' : 84}>
          <CText bold numberOfLines={1} adjustsFontSizeToFit testID="requestExtra">
            {`${extra < 0 ? '' : '+'}${write(extra)}`}
          </CText>
          <Becomes />
        </BlockView>
        <Side isNew label={label(hours.after)} cost={write(after)} />
      </BlockView>
      {acceptedTasker.length > 0 ? (
        <BlockView gap={6} style={styles.team}>
          <CText center size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
            {t('CHAT_ACTION.LIST_TASKER_INCREASE_DURATION')}
          </CText>
          {acceptedTasker.map(({ taskerId, avatar, name: who }) => (
            <BlockView key={taskerId} row horizontal gap={8}>
              <Avatar avatar={avatar} size={28} containerStyle={styles.member} />
              <CText bold numberOfLines={1} testID={`messageTaskerName-${who}`}>
                {who}
              </CText>
            </BlockView>
          ))}
        </BlockView>
      ) : null}
    </AskedCard>
  );
}

// Something else to be done

const MoneyRow = ({ label, value, isExtra }: { label: string; value: string; isExtra?: boolean }) => (
  <BlockView row horizontal gap={8}>
    <CText flex size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
      {label}
    </CText>
    <CText
      bold
      color={isExtra ? THEME.SECONDARY_COLOR : THEME.PRIMARY_COLOR}
      testID={isExtra ? 'extraMoneyTxt' : 'totalAmountTxt'}
    >
      {value}
    </CText>
  </BlockView>
);

/** Several persons can be served in one booking, each at a price of their own. */
const PRICED_BY_PERSON: readonly (string | undefined)[] = [SERVICES.MAKEUP, SERVICES.HAIR_STYLING, SERVICES.NAIL];

/**
 * Reads the first of the three details that is there. A task with none of them gives false, and a
 * booking priced by person then shows no common total.
 */
const hasOneTasker = ({ detailMakeup, detailHairStyling, detailNail }: Partial<Task>): boolean =>
  (detailMakeup ?? detailHairStyling ?? detailNail)?.numberOfTaskers === 1;

/** Tags alone say nothing. */
const hasWords = (html: string): boolean => /\S/.test(html.replace(/<[^>]*>|&nbsp;/g, ''));

/**
 * Shows other work to be done, with its extra cost and the total. One tasker, or a service not
 * priced by person, gives one total at the end; otherwise each person has a total of their own.
 */
export function UpdateDetailMessage({ line }: { line: Line }) {
  const { t } = useTranslations();
  const { task } = useChat().conversation;
  const write = useMoneyOf(task);
  const {
    extraMoney = 0,
    extraMoneyV2: persons = [],
    costDetail,
    updateDetailHTML = '',
  } = line.message.requestData ?? {};
  // A description such as <p>&nbsp;</p> has nothing left once tags and spaces are taken out, so it
  // counts as missing and no empty box is drawn.
  const isDescribed = hasWords(updateDetailHTML);
  const isByPerson = PRICED_BY_PERSON.includes(task?.service?.name);
  // While the task is unknown its service isn't in the list, so the request is treated as one with
  // a single total.
  const hasTotal = !isByPerson || hasOneTasker(task ?? {});
  // What is to be done may have been talked over; what the booking costs then has to stand here.
  const isClear = isDescribed || Boolean((hasTotal && costDetail?.new?.finalCost) || (isByPerson && persons.length));
  // A surcharge of 0 or below is written as plain 0, without a plus.
  const more = (money: number) => (money > 0 ? `+ ${write(money)}` : write(0));
  return (
    <AskedCard line={line} kind="detail" isClear={isClear}>
      {isDescribed ? (
        <BlockView style={styles.description}>
          <CRenderHtml source={{ html: updateDetailHTML }} contentWidth={260} />
        </BlockView>
      ) : null}
      {isByPerson ? (
        persons.map(({ packageId, extraMoney: money, amount }, index) => {
          // Persons are counted from 1 in the labels. If there is just one, the number is left
          // out.
          const number = index + 1;
          const isOne = persons.length === 1;
          const extra = isOne ? t('CHAT_ACTION.SURCHARGE_FEE') : t('CHAT_ACTION.SURCHARGE_FEE_FOR_PACKAGE', { number });
          const own = isOne ? t('CHAT_ACTION.TOTAL_AMOUNT') : t('CHAT_ACTION.TOTAL_AMOUNT_FOR_PACKAGE', { number });
          return (
            <BlockView key={packageId} gap={4}>
              <MoneyRow isExtra label={extra} value={more(money)} />
              {hasTotal ? null : <MoneyRow label={own} value={write(amount)} />}
            </BlockView>
          );
        })
      ) : (
        <MoneyRow isExtra label={t('CHAT_ACTION.SURCHARGE_FEE')} value={more(extraMoney)} />
      )}
      {hasTotal ? <MoneyRow label={t('CHAT_ACTION.TOTAL_AMOUNT')} value={write(costDetail?.new?.finalCost)} /> : null}
    </AskedCard>
  );
}

/** The customer's own question, as the task's page shows it. */
export function UpdateDateTimeMessage({ line }: { line: Line }) {
  // Without the task or the request there is nothing to compare, so no bubble is drawn at all.
  const { task } = useChat().conversation;
  const { requestData } = line.message;
  if (!task || !requestData) return null;
  return (
    <BlockView style={styles.own}>
      <RequestedTimes task={task} request={requestData} />
    </BlockView>
  );
}

/**
 * The width of the sides is settled once, when the module loads, while the block between them asks
 * isTextLarge on each render. With large text that block takes a full row and the sides no longer
 * share one by flex.
 */
const styles = StyleSheet.create({
  request: {
    width: 326,
    maxWidth: '100%',
    flexDirection: 'column',
    flexWrap: 'nowrap',
    alignItems: 'stretch',
    gap: 8,
    paddingTop: 10,
  },
  answer: { flex: 1, minHeight: 44, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  side: {
    ...(isTextLarge() ? null : { flex: 1 }),
    gap: 3,
    padding: 6,
    borderRadius: 8,
    backgroundColor: THEME.BORDER_COLOR,
  },
  newSide: { backgroundColor: THEME.COLOR.lightOrange4 },
  team: { paddingTop: 8, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  member: { minHeight: 28 },
  description: { padding: 10, borderRadius: 8, backgroundColor: THEME.COLOR.grey3 },
  own: { width: 326, maxWidth: '100%', alignSelf: 'flex-end' },
});
