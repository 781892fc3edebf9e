/*
 * Gives up waiting for a favourite and offers the task to others, by way of up to two dialogs.
 * Options that still lie ahead are shown as radios first, and the chosen one is then repeated with
 * its price in a confirmation. Where no option is left, the first dialog is skipped and the
 * confirmation comes without a time. Only the answer 'send' dispatches the request, and the
 * promise is true only when that request has succeeded.
 */
import '@/state/tasks/texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask, tell } from '@/lib/dialogs/dialogs';
import type { DateOption, Task } from '@/lib/records/task.ts';
import { currencyOf, zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { getFinalCost, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import type { AppThunk } from '@/state/store';
import { askOtherTaskers } from '@/state/tasks/changeTimes';
import { FactLine, factValue } from '../booking/confirm/FactLine';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Touchable } from '../buttons/Touchable';
import { DateWithGMT, HoursWithGMT } from '../choices/ZonedTexts';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { PriceDifference } from './confirmChange';

interface OptionProps {
  task: Task;
  option: DateOption;
}

/** Day, hours and price, all on the clock of the task's city. */
function OptionFacts({ task, option }: OptionProps) {
  const { t } = useTranslations();
  const zoned = { ...factValue, date: option.date, timezone: zoneOf(task) };
  const currency = currencyOf(task).sign;
  // Without a price of its own, or with one of zero, the option shows only day and hours.
  const cost = getFinalCost(option);
  return (
    <>
      <FactLine label={t('WOKING_DAY')}>
        <DateWithGMT {...zoned} typeFormat={TypeFormatDate.DateFullWithDay} />
      </FactLine>
      <FactLine label={t('TIME_TO_WORK')}>
        <HoursWithGMT {...zoned} duration={task.duration} />
      </FactLine>
      {cost ? <FactLine label={t('PRICE_SERVICE')} value={writeMoney(cost, currency)} /> : null}
    </>
  );
}

interface DateOptionsProps {
  task: Task;
  /**
   * The type demands at least one option, so that the first can be preselected and onChoose gets a
   * real option even if no radio was touched.
   */
  options: readonly [DateOption, ...DateOption[]];
  onChoose: (option: DateOption) => void;
}

/** Which of the times that the favourite was offered is kept. */
function DateOptions({ task, options, onChoose }: DateOptionsProps) {
  const { t } = useTranslations();
  // Holds the option object itself, and the radios compare by identity. That works because the
  // list is built once per question and its objects stay the same while the dialog is open.
  const [chosen, choose] = useState(options[0]);
  return (
    <BlockView gap={THEME.MARGIN.small3} role="radiogroup">
      {options.map((option, index) => (
        <Touchable
          key={option._id}
          role="radio"
          aria-checked={option === chosen}
          onPress={() => choose(option)}
          style={[styles.option, option === chosen && styles.chosen]}
          testID={`dateOption_${index}`}
        >
          <CText bold color={option === chosen ? THEME.PRIMARY_COLOR : undefined}>
            {t('FAV_TASKER.OPTION_TIME', { stt: (task.dateOptions ?? []).indexOf(option) + 1 })}
          </CText>
          <OptionFacts task={task} option={option} />
        </Touchable>
      ))}
      <PrimaryButton title={t('FAV_TASKER.USE_TIME')} onPress={() => onChoose(chosen)} testID="btnUseDateOption" />
    </BlockView>
  );
}

/** A favourite who was asked alone does not answer: others are asked, once the customer has chosen a time and is sure. */
export const askToSendToOthers =
  (task: Task): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // The favourite may have been thinking for long.
    const [first, ...others] = (task.dateOptions ?? []).filter(({ date }) => Date.parse(date) > Date.now());
    // Stays undefined in two cases that must be told apart: no time was left to ask about, or the
    // dialog was closed without a choice. The next check uses first to do so.
    const option =
      first &&
      (await ask<DateOption>('FAV_TASKER.DESCRIPTION_SEND_TO_OTHER_TASKER', (choose) => (
        <DateOptions task={task} options={[first, ...others]} onChoose={choose} />
      )));
    // There were times to choose from and none was taken, so the customer has left and nothing is
    // sent. Without any time left the flow goes on, and askOtherTaskers gets no option id.
    if (first && !option) return false;
    const isSure = await ask(
      'FAV_TASKER.CONTENT_CONFIRMED_FIND_OTHER_TASKER',
      { back: 'BTN_BACK', send: { text: 'FAV_TASKER.SEND_TO_OTHER_TASKER', testID: 'btnConfirmSend' } },
      {
        title: 'FAV_TASKER.FIND_OTHER_TASKER',
        isLocked: true,
        content: option && (
          <BlockView gap={THEME.MARGIN.small3}>
            <BlockView style={styles.option}>
              <OptionFacts task={task} option={option} />
            </BlockView>
            <PriceDifference task={task} cost={getFinalCost(option) || getFinalCost(task)} />
          </BlockView>
        ),
      },
    );
    // The order matters: the request is dispatched only once the answer is 'send'. A falsy result
    // of it ends here too, so the success message is never shown for a request that did not go
    // through.
    if (isSure !== 'send' || !(await dispatch(askOtherTaskers(task, option?._id)))) return false;
    await tell('UPDATE_SUCCESS');
    return true;
  };

const styles = StyleSheet.create({
  option: {
    gap: THEME.MARGIN.tiny2,
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.COLOR.lightOrange2 },
});
