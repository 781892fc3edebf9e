/*
 * Shows a card that invites feedback and opens a sheet with topics to tick and a text to write.
 * The card owns the chosen topics and the text, and the form inside the sheet only displays them
 * and reports changes. The submit button and the keyboard's send key both end in the same send
 * function, which checks readiness itself. After a success the sheet closes, the fields are
 * emptied and a thank-you message follows; after a failure everything stays for another try.
 */
import './texts';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { sendFeedback } from '@/api/settings';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { ExtraTile } from '@/components/choices/ChoiceTile';
import { Picture } from '@/components/images/Picture';
import { AreaInput } from '@/components/inputs/AreaInput';
import { Needed } from '@/components/inputs/needs';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { CModal, type ModalHandle } from '@/components/panels/CModal';
import { CText } from '@/components/text/CText';
import { isTextLarge } from '@/lib/device/device';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import type { User } from '@/lib/records/account.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';

/**
 * The order here is the order of the tiles. `label` is a translation key, while `name` is what
 * gets sent and also serves as React key and test id, so names have to stay unique.
 */
const FEEDBACK_TOPICS = [
  { label: 'FEED_BACK_SERVICES', name: 'SERVICES', icon: 'imgFeedbackService' },
  { label: 'FEED_BACK_APP', name: 'APP', icon: 'imgFeedbackApp' },
  { label: 'FEED_BACK_CUSTOMER_SUPPORT', name: 'CUSTOMER_SUPPORT', icon: 'imgFeedbackCS' },
  { label: 'FEED_BACK_PAYMENT_METHOD', name: 'PAYMENT_METHOD', icon: 'imgFeedbackPayment' },
  { label: 'FEED_BACK_ISSUE_OTHER', name: 'OTHER', icon: 'imgFeedbackOther' },
] as const;
/**
 * One of the entries above. Choosing works by object identity, so a chosen topic must be the very
 * object from FEEDBACK_TOPICS and not a copy.
 */
type Topic = (typeof FEEDBACK_TOPICS)[number];

/**
 * Compared with the raw length of the text, so spaces and line breaks count towards it.
 */
const SHORTEST = 20;
const LONGEST = 200;

/**
 * The form holds no state: both values come from the card, and each change goes back as a complete
 * new value.
 */
interface FeedbackFormProps {
  topics: readonly Topic[];
  onTopics: (topics: readonly Topic[]) => void;
  text: string;
  onText: (text: string) => void;
  onFeedback: () => void;
}

function FeedbackForm({ topics, onTopics, text, onText, onFeedback }: FeedbackFormProps) {
  const { t } = useTranslations();
  // Characters still to be written: 5 typed leave 15. From 20 on it is zero or negative, and both
  // the problem and the counter text disappear.
  const missing = SHORTEST - text.length;
  // Tapping a chosen topic takes it out, and tapping another one appends it. The list therefore
  // keeps the order of tapping, which is also the order in which topics are sent. A new array is
  // made each time so that React sees the change.
  const toggle = (topic: Topic) =>
    onTopics(topics.includes(topic) ? topics.filter((other) => other !== topic) : [...topics, topic]);
  return (
    <BlockView gap={THEME.MARGIN.medium2} style={styles.form}>
      <CText bold>{t('WHAT_REVIEW_VINDARO_TITLE')}</CText>
      <Needed text={!topics.length && t('CHOICE_IS_REQUIRED')}>
        <BlockView row wrap rowGap={THEME.MARGIN.medium2}>
          {FEEDBACK_TOPICS.map((topic) => (
            <ExtraTile
              key={topic.name}
              hasOwnColors
              title={t(topic.label)}
              icon={topic.icon}
              isChosen={topics.includes(topic)}
              onPress={() => toggle(topic)}
              style={styles.topic}
              testID={topic.name}
            />
          ))}
        </BlockView>
      </Needed>
      <BlockView>
        <AreaInput
          problem={missing > 0 && t('THIS_FIELD_IS_REQUIRED')}
          value={text}
          onChangeText={onText}
          maxLength={LONGEST}
          placeholder={t('FEED_BACK_PLACE_HOLDER')}
          returnKeyType="send"
          submitBehavior="submit"
          onSubmitEditing={onFeedback}
          testID="textInputFeedback"
        />
        <CText size={12} color={THEME.COLOR.black3} style={styles.missing}>
          {missing > 0 ? t('FEED_BACK_LIMIT_CHARACTER', { count: missing }) : ''}
        </CText>
      </BlockView>
    </BlockView>
  );
}

/** Asks the customer how we are doing. What is written stays until it has been sent. */
export function FeedbackCard({ user, ref }: { user: User; ref?: Ref<ModalHandle> }) {
  const { t, locale } = useTranslations();
  const { height } = useWindowDimensions();
  const sheet = useRef<ModalHandle>(null);
  // Kept in the card rather than in the form, so that it does not depend on whether the sheet
  // keeps its content mounted while closed.
  const [topics, setTopics] = useState<readonly Topic[]>([]);
  const [text, setText] = useState('');
  const isReady = text.length >= SHORTEST && topics.length > 0;
  // Hands a parent the sheet's own open and close. `sheet.current` is looked up at the moment of
  // the call, so calling before the sheet has mounted does nothing.
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.open(), close: () => sheet.current?.close() }));

  const send = async () => {
    // The keyboard's send key calls this whatever has been filled in, so the check has to be here.
    // Exactly 20 characters with one topic is enough.
    if (!isReady) return;
    // Each topic goes out with its stable name and the label as the customer read it, under their
    // locale. For the app topic with locale "en" that is name "APP" and a text with the single key
    // "en".
    const services = topics.map(({ name, label }) => ({ name, text: { [locale]: t(label) } }));
    const result = await withLoading(() =>
      sendFeedback({ name: user.name, phoneNumber: user.phone, services, feedback: text }),
    );
    if (!result.isSuccess) return handleError(result.error);
    // Reached only after a success. The sheet is closed before the message is shown, and the
    // fields are emptied so that the next opening starts blank.
    sheet.current?.close();
    setTopics([]);
    setText('');
    await tell('FEEDBACK_TOPUP_FEEDBACK_SUCCESS_CONTENT', { title: 'FEEDBACK_TOPUP_FEEDBACK_SUCCESS_TITLE' });
  };

  return (
    <BlockView row horizontal jBetween gap={THEME.MARGIN.small3} style={styles.card}>
      <BlockView flex gap={6} style={MOST_OF_ROW}>
        <CText bold size={THEME.FONT_SIZE.large}>
          {t('MENU_FEEDBACK')}
        </CText>
        <CText color={THEME.COLOR.black3}>{t('FEEBACK_DESCRIPTION')}</CText>
        <PrimaryButton
          type="outline"
          title={t('FEEBACK_SEND')}
          onPress={() => sheet.current?.open()}
          titleProps={{ size: THEME.FONT_SIZE.medium }}
          style={styles.button}
          testID="btnFeedback"
        />
      </BlockView>
      <Picture name="imgFeedback" width={92} />
      <CModal
        ref={sheet}
        avoidKeyboard
        title={t('MENU_FEEDBACK')}
        contentContainerStyle={{ maxHeight: 0.6 * height }}
        actions={[
          {
            text: t('SUBMIT'),
            isSubmit: true,
            notAutoClose: true,
            // Closing is left to `send`, which does it only when the feedback has gone through; an
            // early close would hide the form after a failure.
            onPress: () => void send(),
            testID: 'btnSubmitFeedback',
          },
        ]}
      >
        <FeedbackForm
          topics={topics}
          onTopics={setTopics}
          text={text}
          onText={setText}
          onFeedback={() => void send()}
        />
      </CModal>
    </BlockView>
  );
}

/**
 * Tiles take a third of the row, or half of it with large text, so the five topics stand as 3 and
 * 2, or as 2, 2 and 1. That is decided once, when the module loads. The minimum height of
 * `missing` keeps the layout from jumping when the counter text goes away.
 */
const styles = StyleSheet.create({
  card: {
    margin: THEME.MARGIN.medium2,
    marginTop: THEME.MARGIN.large2,
    padding: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS_MEDIUM,
    backgroundColor: THEME.COLOR.lightOrange,
  },
  button: { alignSelf: 'flex-start', minHeight: 44, marginTop: THEME.MARGIN.small2, paddingVertical: 0 },
  form: { paddingTop: THEME.MARGIN.small2 },
  topic: { flexGrow: 0, flexShrink: 0, flexBasis: isTextLarge() ? '50%' : '33.3%', paddingHorizontal: 4 },
  missing: { minHeight: 18 },
});
