/*
 * The form for one complaint about a task. The type of complaint and the service's row decide
 * which fields are asked and which policy is shown. Answers and photos live in a draft in the
 * store: FieldInput reports changes, the page merges them into the draft, and submit sends the
 * draft and gives it up only after success.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Chip, Chips } from '@/components/choices/Chip';
import { AreaInput } from '@/components/inputs/AreaInput';
import { CTextInput } from '@/components/inputs/CTextInput';
import { NumberInput } from '@/components/inputs/NumberInput';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { RichText } from '@/components/panels/RichText';
import { CText } from '@/components/text/CText';
import { REASON_REPORT } from '@/lib/constants/feedback.ts';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { goBack, type ScreenProps } from '@/lib/navigation';
import type { ComplaintReport, Task } from '@/lib/records/task.ts';
import { getTaskStart } from '@/lib/rules/taskStart';
import { currencyOf, zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { formatMoney, unFormatMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { type ComplaintRow, useTaskRow } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { ComplaintPage } from './ComplaintPage';
import { askedOf, type Field, isMissing, type Moment, policyOf } from './forms';
import { ImagePickerComplaint } from './Photos';
import { sendComplaint } from './sendComplaint';
import { type ComplaintDraft, changeDraft, complaint, NOTHING } from './slice';
import { WhenField } from './WhenField';

/** The moments between which things can have happened; "now" stays what it was when the form opened. */
function momentsOf(task: Task): Record<Moment, Date> {
  // A task without a date counts from its creation, or from now if that is missing too. Without a
  // duration it ends when it begins.
  const { date = task.createdAt ?? new Date().toISOString(), duration = 0 } = task;
  const end = PostTaskHelpers.addHours(zoneOf(task), date, duration);
  return {
    start: new Date(getTaskStart(task) ?? date),
    end: DateTimeHelpers.toDateTz({ date: end }).toDate(),
    now: new Date(),
  };
}

interface FieldInputProps {
  field: Field;
  task: Task;
  row: ComplaintRow;
  /**
   * The whole report and not one value, because a time can depend on the answer to another field.
   */
  answers: ComplaintReport;
  /** What to say as long as it isn't answered. */
  problem: string | false;
  /**
   * Takes just the answers that change; the page keeps the others.
   */
  onAnswer: (changes: ComplaintReport) => void;
}

function FieldInput({ field, task, row, answers, problem, onAnswer }: FieldInputProps) {
  const { t } = useTranslations();
  // Worked out once per field, so the limits don't move while the customer is choosing.
  const [moments] = useState(() => momentsOf(task));
  const { name } = field;
  // The first id is for the form; the second is used by the page that shows the filed complaint.
  const [testID] = field.testIDs;
  const label = field.label && t(field.label);
  if (field.kind === 'time') {
    const { from, to, after, label: title = 'COUNTDOWN_DAY' } = field;
    // The time this one has to follow. While it is unanswered, the field is disabled.
    const earlier = after && answers[after];
    // Taskers may come and be done sooner than planned.
    const maxDate = new Date(Math.min(Number(moments[to]), Number(moments.now)));
    // Takes the planned moment, or the start of the task if that moment lies after the latest
    // choice. For a task from 14:00 to 16:00 and a form opened at 15:00, a field from "end" up to
    // "now" ends at 15:00; 16:00 is too late, so it begins at 14:00. If the start is too late as
    // well, there is no such limit.
    const begin = from && [moments[from], moments.start].find((date) => date <= maxDate);
    const limits = [begin, earlier && new Date(earlier)].filter((date) => date instanceof Date);
    // The later limit wins: with 14:00 and an earlier answer of 14:30, it is 14:30. Without limits
    // Math.max would give -Infinity, which is no date, so undefined is passed instead.
    const minDate = limits.length ? new Date(Math.max(...limits.map(Number))) : undefined;
    // A new timeMissItem also clears timeToReport in the same change, since the old answer could
    // now lie before it.
    return (
      <Needed text={problem}>
        <WhenField
          // What came after a time that has changed is asked anew.
          key={earlier}
          title={title}
          value={answers[field.name]}
          onChange={(date) => onAnswer({ [name]: date, ...(name === 'timeMissItem' && { timeToReport: undefined }) })}
          disabled={Boolean(after) && !earlier}
          timezone={zoneOf(task)}
          minDate={minDate}
          maxDate={maxDate}
          testID={testID}
        />
      </Needed>
    );
  }
  if (field.kind === 'chips') {
    const chosen = answers[field.name] ?? [];
    // Stores the translated text and not its key, so the complaint carries words that can be read
    // as they are. New choices go to the end, in the order of pressing.
    const toggle = (text: string) =>
      onAnswer({ [name]: chosen.includes(text) ? chosen.filter((other) => other !== text) : [...chosen, text] });
    return (
      <Needed isCentered text={problem}>
        <Chips isCentered>
          {field.options(row).map((option, index) => (
            <Chip
              key={option}
              title={t(option)}
              isChosen={chosen.includes(t(option))}
              onPress={() => toggle(t(option))}
              testID={`${testID}_${index}`}
            />
          ))}
        </Chips>
      </Needed>
    );
  }
  // The draft holds formatted text while the input works with a number, so the value is converted
  // both ways. An empty or zero amount is stored as an empty string.
  if (field.kind === 'amount') {
    return (
      <NumberInput
        unit="money"
        country={task.isoCode}
        maxDigits={10}
        isRequired={field.isRequired}
        problem={problem}
        label={currencyOf(task).sign}
        name={label}
        value={unFormatMoney(answers.valueOfItem || undefined)}
        onChange={(value) => onAnswer({ valueOfItem: value ? formatMoney(value) : '' })}
        testID={testID}
      />
    );
  }
  // Shared by the two text inputs below, which differ in their component and size. The text is
  // kept as typed, without trimming.
  const input = {
    'aria-label': label,
    isRequired: field.isRequired,
    problem,
    value: answers[field.name] ?? '',
    onChangeText: (text: string) => onAnswer({ [name]: text }),
    placeholder: field.placeholder && t(field.placeholder),
    maxLength: field.longest,
    testID,
  };
  if (field.kind === 'story') return <AreaInput {...input} height={150} />;
  return <CTextInput {...input} containerStyle={styles.input} />;
}

/** One complaint about a finished booking. */
export default function UserComplainScreen({ route: { params } }: ScreenProps<'UserComplain'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { task, reason: type } = params;
  // One draft for each task and type, so a complaint begun for another reason keeps its own
  // answers.
  const key = `${task._id}/${type}`;
  const { answers, photos } = useAppSelector(complaint.read).drafts[key] ?? NOTHING;
  // The change is a function of the draft, so it builds on what the store holds at that moment and
  // not on the answers of this render.
  const change = (changes: (draft: ComplaintDraft) => Partial<ComplaintDraft> | null) =>
    dispatch(changeDraft(key, changes));
  const row = useTaskRow(task)?.complaint ?? {};
  const fields = askedOf(type, row);
  // A type that isn't in the list gets the last reason, so there is a title and a text to send in
  // any case.
  const reason = REASON_REPORT.find(({ title }) => title === type)?.text ?? REASON_REPORT.at(-1)!.text;
  const title = getTextWithLocale(reason, locale);

  const submit = async () => {
    // The reason goes along with its texts in the various languages; the title above is just the
    // one for the present locale.
    const whole = { taskId: task._id, type, reason, reportData: answers };
    // If sending fails, the page stays open with the draft untouched, ready for another try.
    if (!(await dispatch(sendComplaint(whole, photos)))) return;
    // Leaves before the draft is given up, as the form on the screen is drawn from it.
    goBack();
    change(() => null);
  };
  return (
    <ComplaintPage service={task.service} title={title}>
      <CText bold role="heading" aria-level={1} size={THEME.FONT_SIZE.big}>
        {title}
      </CText>
      <BlockView style={styles.policy}>
        <RichText text={policyOf(type, row)} testID="txtPolicyComplain" />
      </BlockView>
      {fields.map((field) => (
        <BlockView key={field.name} gap={THEME.MARGIN.small3}>
          {field.label ? (
            <CText bold aria-hidden>
              {t(field.label)}
              {field.isRequired ? (
                <CText bold color={THEME.COLOR.red}>
                  {' *'}
                </CText>
              ) : null}
            </CText>
          ) : null}
          <FieldInput
            field={field}
            task={task}
            row={row}
            answers={answers}
            problem={
              isMissing(field, fields, answers) &&
              t(field.kind === 'chips' || field.kind === 'time' ? 'CHOICE_IS_REQUIRED' : 'THIS_FIELD_IS_REQUIRED')
            }
            onAnswer={(changes) => change((draft) => ({ answers: { ...draft.answers, ...changes } }))}
          />
          {'hint' in field && field.hint ? (
            <CText italic size={12} color={THEME.COLOR.black3}>
              {t(field.hint)}
            </CText>
          ) : null}
        </BlockView>
      ))}
      <ImagePickerComplaint photos={photos} onChange={(files) => change(() => ({ photos: files }))} />
      <PrimaryButton title={t('SUBMIT')} isSubmit onPress={submit} testID="btnSendComplaint" />
    </ComplaintPage>
  );
}

/**
 * The negative margin takes back part of the card's gap and brings the policy closer to the
 * heading.
 */
const styles = StyleSheet.create({
  policy: {
    marginTop: -THEME.MARGIN.small2,
    paddingVertical: 11,
    paddingHorizontal: THEME.MARGIN.medium,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  input: { paddingHorizontal: 0, paddingVertical: 0 },
});
