/*
 * Leads a customer through deleting the account. The screen lists the consequences; going on runs
 * `leave`, which first gets a reason from askWhy, then asks for a last confirmation and only then
 * dispatches the deletion. Each step waits for the one before, and closing or declining any of
 * them ends the run with the account untouched. OtherReason is the form for a reason in the
 * customer's own words, whose text the screen keeps between openings.
 */
import './texts';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { AreaInput } from '@/components/inputs/AreaInput';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { Grid } from '@/components/layout/Grid';
import { Screen } from '@/components/layout/Screen';
import { choose } from '@/components/panels/choose';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { goBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { deleteAccount } from '@/state/session/auth';
import { useAppDispatch } from '@/state/store';

/**
 * Text keys, kept as literals so that `t` can check them; they also serve as React keys.
 */
const CONSEQUENCES = [
  'DELETE_ACCOUNT_WARNING_CONTENT',
  'DELETE_ACCOUNT_WARNING_CONTENT_1',
  'DELETE_ACCOUNT_WARNING_CONTENT_2',
] as const;

/**
 * Both the text key of the last choice and the name by which askWhy knows that it must ask
 * further.
 */
const OTHER = 'DELETE_ACCOUNT_OTHER_REASON';
/**
 * The test IDs count by position, deleteReason0 to deleteReason3, so a new order also moves them.
 */
const REASONS = (['DELETE_ACCOUNT_REASON_1', 'DELETE_ACCOUNT_REASON_2', 'DELETE_ACCOUNT_REASON_3', OTHER] as const).map(
  (title, index) => ({ name: title, title, testID: `deleteReason${index}` }),
);

/**
 * Counted without spaces at either end, while the upper limit applies to the text as typed, spaces
 * included.
 */
const SHORTEST = 11;
const LONGEST = 200;

/**
 * `first` only fills the field at the start; later changes of it have no effect. `onAnswer`
 * without an argument means that the customer went back.
 */
interface OtherReasonProps {
  first: string;
  onChange: (text: string) => void;
  onAnswer: (answer?: string) => void;
}

function OtherReason({ first, onChange, onAnswer }: OtherReasonProps) {
  const { t } = useTranslations();
  const [text, setText] = useState(first);
  const [isTooShort, setTooShort] = useState(false);
  // How many characters are still needed: " too dear " trims to 8, so 11 - 8 = 3 are missing. At 0
  // or below the text is long enough. It is worked out on each render, so the hint counts down
  // during typing.
  const missing = SHORTEST - text.trim().length;
  // The hint waits for the first try to confirm. From then on `isTooShort` stays true, and the
  // hint goes and comes with `missing` alone. The text is handed on as typed, not trimmed.
  const confirm = () => (missing > 0 ? setTooShort(true) : onAnswer(text));
  return (
    <BlockView gap={THEME.MARGIN.small2}>
      <AreaInput
        autoFocus
        height={80}
        value={text}
        onChangeText={(next) => {
          // The state feeds the field; `onChange` gives the screen a copy that outlives this form.
          setText(next);
          onChange(next);
        }}
        maxLength={LONGEST}
        placeholder={t('INPUT_OTHER_REASON_DELETE_ACCOUNT')}
        submitBehavior="blurAndSubmit"
        testID="textInputOtherReason"
      />
      {isTooShort && missing > 0 ? (
        <CText size={12} color={THEME.COLOR.red} role="alert">
          {t('FEED_BACK_LIMIT_CHARACTER', { count: missing })}
        </CText>
      ) : null}
      <Grid gap={THEME.MARGIN.small3} style={styles.keep}>
        <PrimaryButton
          flex={1}
          type="secondary"
          title={t('CONFIRM')}
          onPress={confirm}
          testID="btnConfirmOtherReason"
        />
        <PrimaryButton flex={1} title={t('BTN_BACK')} onPress={() => onAnswer()} testID="btnCancelOtherReason" />
      </Grid>
    </BlockView>
  );
}

/** The way out: what goes with the account, why, and a last question. */
export default function DeleteAccount() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Keeps the typed reason while the screen is mounted, so a customer who goes back and chooses
  // the other reason again finds the words still there. A ref is enough, since the screen itself
  // draws nothing from it.
  const typed = useRef('');

  // Gives the reason as text, or undefined when the customer backs out at either step.
  const askWhy = async (): Promise<string | undefined> => {
    const reason = await choose('DELETE_ACCOUNT_REASON', REASONS, { closeText: 'CANCEL_DELETE_ACCOUNT' });
    // Covers two cases. Closed without a choice, `reason` is undefined, differs from OTHER and is
    // returned as it is; a ready-made reason is returned as its translated text, so it is passed
    // on in the customer's language.
    if (reason?.name !== OTHER) return reason && t(reason.title);
    return ask<string>('INPUT_OTHER_REASON', (answer) => (
      <OtherReason
        first={typed.current}
        onChange={(text) => {
          typed.current = text;
        }}
        onAnswer={answer}
      />
    ));
  };
  // The order matters: the confirmation quotes the reason, so there has to be one first.
  const leave = async () => {
    const reason = await askWhy();
    // Backing out of the reasons ends it here, before the last question.
    if (!reason) return;
    const answer = await ask(
      ['REASON', 'CONFIRM_DELETE_ACCOUNT_CONTENT'],
      {
        remove: { text: 'ACCOUNT_MENU.DELETE_ACCOUNT', testID: 'btnDeleteForGood' },
        keep: { text: 'CANCEL_DELETE_ACCOUNT', testID: 'btnKeepAccount' },
      },
      { title: 'CONFIRM_DELETE_ACCOUNT', values: { t: reason }, isLocked: true },
    );
    // Only an explicit `remove` deletes. `keep`, or no answer at all, falls through and leaves the
    // customer on this screen.
    if (answer === 'remove') await dispatch(deleteAccount(reason));
  };

  return (
    <Screen
      title={t('ACCOUNT_MENU.DELETE_ACCOUNT')}
      bar={
        <BottomView>
          <Grid gap={THEME.MARGIN.small3}>
            <PrimaryButton flex={1} type="secondary" title={t('CONTINUE')} onPress={leave} testID="nextDeleteAccount" />
            <PrimaryButton flex={1} title={t('BTN_BACK')} onPress={goBack} testID="backDeleteAccount" />
          </Grid>
        </BottomView>
      }
      testID="deleteAccountScreen"
    >
      <BlockView horizontal gap={THEME.MARGIN.medium2}>
        <Picture name="imgDeleteAccount" width={100} height={100} />
        <CText bold center role="heading" aria-level={2} size={THEME.FONT_SIZE.big}>
          {t('DELETE_ACCOUNT_WARNING')}
        </CText>
      </BlockView>
      <BlockView gap={THEME.MARGIN.small3} margin={{ vertical: THEME.MARGIN.large2 }}>
        {CONSEQUENCES.map((key) => (
          <BlockView key={key} row gap={THEME.MARGIN.small2}>
            <CText aria-hidden>•</CText>
            <CText flex>{t(key)}</CText>
          </BlockView>
        ))}
      </BlockView>
      <BlockView style={styles.note}>
        <CText color={THEME.COLOR.black}>{t('DELETE_ACCOUNT_NOTE')}</CText>
      </BlockView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  note: {
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  keep: { marginTop: THEME.MARGIN.small2 },
});
