/*
 * Loads a survey, lets the customer answer it and opens the thanks once it is sent. `SurveyScreen`
 * chooses between the page for a survey sent earlier, the questions, and a page for loading,
 * signing in or an empty survey. `Questions` holds the answers by their place in the survey and
 * reports success through `onSent`. The code it passes on is also the sign that the survey was
 * sent in this visit: as long as it is undefined, the thanks stay closed.
 */
import '@/components/campaigns/texts';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { askerSendSurveyAPI, getSurveyDetailAPI } from '@/api/surveys';
import { HalfSun } from '@/components/blocks/HalfSun';
import { SignedIn } from '@/components/blocks/SignedIn';
import { Skeleton } from '@/components/blocks/skeletons';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { WayBack } from '@/components/buttons/WayBack';
import { Picture } from '@/components/images/Picture';
import { KeyboardAware } from '@/components/inputs/KeyboardAware';
import { Needed } from '@/components/inputs/needs';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { BottomView, cardStyle } from '@/components/layout/boxes';
import { Grid } from '@/components/layout/Grid';
import { Screen } from '@/components/layout/Screen';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { handleError } from '@/lib/dialogs/errors';
import { goBack, replaceWith, type ScreenProps } from '@/lib/navigation';
import type { Survey, SurveyAnswer } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { KINDS } from './questions';
import { SurveyThanks } from './SurveyThanks';

/** Sent before: there is nothing more to ask. */
function ContentSentSurvey() {
  const { t } = useTranslations();
  // The scrolled content grows to the full height, so a short text stands in the middle while a
  // long one can still scroll.
  return (
    <BlockView flex role="main" inset="top" backgroundColor={THEME.COLOR.white}>
      <ScrollView contentContainerStyle={styles.sent}>
        <Picture name="imgSentSurvey" height={220} />
        <CText bold center size={24} role="heading" aria-level={1} margin={{ top: 28 }}>
          {t('SURVEY.SENT_SURVEY')}
        </CText>
        <CText center size={16}>
          {t('SURVEY.DES_SENT_SURVEY')}
        </CText>
      </ScrollView>
      <BottomView>
        <Grid>
          <PrimaryButton flex={1} type="outline" title={t('SURVEY.BACK')} onPress={goBack} />
          <PrimaryButton flex={1} title={t('SURVEY.VIEW_PROMOTION')} onPress={() => replaceWith('MyRewards')} />
        </Grid>
      </BottomView>
    </BlockView>
  );
}

/**
 * Where the cards begin, measured from below the top inset. The band itself reaches 108 + 50 =
 * 158, and the cards are pulled up by those 50.
 */
const EDGE = 108;

/** How far the customer has come. */
function Head({ done, all }: { done: number; all: number }) {
  const { t } = useTranslations();
  // `Questions` leaves the top inset free for the band's colour, so each offset here has to add
  // it.
  const { top } = useInsets();
  // The bar is filled in percent: 1 of 4 answered gives 25%. Scene and progress are placed upwards
  // from the edge where the cards begin, 76 and 46 above it, so they move along if `EDGE` changes.
  return (
    <BlockView style={[styles.band, { height: top + EDGE + OVERLAP }]}>
      <BlockView style={[styles.scene, { top: top + EDGE - 76 }]}>
        <HalfSun sun={46} halo={76} />
        <Picture name="surveyObjects" height={60} style={styles.objects} />
      </BlockView>
      <WayBack size={20} style={[styles.back, { top: top + 4 }]} />
      <BlockView style={[styles.progress, { top: top + EDGE - 46 }]}>
        <CText bold size={12} color={THEME.COLOR.black3}>
          {t('SURVEY.ANSWERED', { done, all })}
        </CText>
        <BlockView
          role="progressbar"
          aria-valuemin={0}
          aria-valuemax={all}
          aria-valuenow={done}
          aria-label={t('SURVEY.ANSWERED', { done, all })}
          style={styles.track}
        >
          <BlockView style={[styles.done, { width: `${(100 * done) / all}%` }]} />
        </BlockView>
      </BlockView>
    </BlockView>
  );
}

/**
 * The answers live in this component's state alone and are lost when it unmounts. That is why the
 * screen keeps it mounted after sending.
 */
function Questions({ survey, onSent }: { survey: Survey; onSent: (code: string) => void }) {
  const { t, locale } = useTranslations();
  const { _id, questions } = survey;
  // An answer stands at the index of its question. The list starts empty, so a missing entry has
  // to be read as `{}`.
  const [answers, setAnswers] = useState<readonly SurveyAnswer[]>([]);
  // Questions of an unknown type are left out, yet the others keep their `place` in the survey. If
  // the second of three is unknown, places 0 and 2 remain; they are shown as questions 1 and 2,
  // but their answers still go to 0 and 2.
  const asked = questions.flatMap((question, place) => {
    const kind = KINDS[question.type];
    return kind ? [{ question, place, kind, answer: answers[place] ?? {} }] : [];
  });
  // Counts among the asked questions, so one that is left out cannot keep the progress from
  // reaching its end.
  const done = asked.filter(({ kind, answer }) => kind.isAnswered(answer)).length;
  // Builds a list of full length from the latest state: with three questions, a first answer at
  // place 2 gives `[{}, {}, answer]`. So there are no holes, and answers at other places are kept.
  const change = (place: number, answer: SurveyAnswer) =>
    setAnswers((before) => questions.map((_, index) => (index === place ? answer : (before[index] ?? {}))));

  const send = async () => {
    // One entry for each question, also for those not asked or not answered. The entries name no
    // question here, so their order has to match that of the survey.
    const surveyAnswers = questions.map((_, index) => answers[index] ?? {});
    const result = await askerSendSurveyAPI({ surveyId: _id, surveyAnswers });
    // A survey may bring no code. The fallback is still a string, as undefined would leave the
    // thanks closed. After a failure the answers stay, and the customer can send again.
    if (result.isSuccess) onSent(result.data?.promotionCode ?? '');
    else await handleError(result.error);
  };

  // `place` is both the key and the address of an answer, while `index` serves for the visible
  // number alone. A written question gives `Needed` no text, since its field shows the problem
  // itself and it would be told twice.
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.lightOrange8}>
      <KeyboardAware style={styles.fill} contentContainerStyle={styles.content}>
        <Head done={done} all={asked.length} />
        <BlockView gap={16} style={styles.cards}>
          {asked.map(({ question, place, kind, answer }, index) => (
            <Needed
              isCentered
              key={place}
              text={!kind.isWritten && !kind.isAnswered(answer) && t('CHOICE_IS_REQUIRED')}
              style={styles.card}
            >
              <BlockView margin={{ bottom: 16 }}>
                <CText bold center color={THEME.PRIMARY_COLOR}>
                  {t('SURVEY.QUESTION', { number: index + 1 })}
                </CText>
                <CText bold center size={18} role="heading" aria-level={2}>
                  {getTextWithLocale(question.question, locale)}
                </CText>
                {kind.hint ? (
                  <CText center color={THEME.COLOR.black3}>
                    {t(kind.hint)}
                  </CText>
                ) : null}
              </BlockView>
              <kind.Answers question={question} answer={answer} onChange={(next) => change(place, next)} />
            </Needed>
          ))}
        </BlockView>
      </KeyboardAware>
      <BottomView>
        <PrimaryButton title={t('SURVEY.SEND')} isSubmit onPress={send} testID="btnSendSurvey" />
      </BottomView>
    </BlockView>
  );
}

/** A few questions, and a gift for the answers. */
export default function SurveyScreen({ route: { params } }: ScreenProps<'SurveyDetail'>) {
  const { t } = useTranslations();
  const survey = useLoaded(getSurveyDetailAPI, params.surveyId);
  // What was answered just now stays on the screen behind the thanks.
  const [code, setCode] = useState<string>();
  const { data } = survey;
  // A survey without questions passes here just if it was sent; otherwise it falls through to the
  // page below.
  if (data && (data.questions.length > 0 || data.isSent)) {
    // `isSent` alone is not enough: if the data is loaded anew after sending, it may be true as
    // well. The check of `code` then keeps the questions in place.
    return (
      <>
        {data.isSent && code === undefined ? <ContentSentSurvey /> : <Questions survey={data} onSent={setCode} />}
        <SurveyThanks reward={data.reward} code={code} />
      </>
    );
  }
  // Reached without data or with an unsent survey that has no questions. `data && null` stays
  // undefined in the first case and becomes null in the second, so `LoadedPage` can tell "not
  // there yet" from "nothing in it".
  return (
    <Screen title={t('SURVEY.TITLE')} scroll={false}>
      <SignedIn title="SURVEY.SIGN_IN">
        <LoadedPage {...survey} data={data && null} skeleton={<Skeleton shape="cards" />}>
          {() => null}
        </LoadedPage>
      </SignedIn>
    </Screen>
  );
}

/** The first card lies over the band. */
const OVERLAP = 50;

/**
 * `cards` and the height in `Head` use the same `OVERLAP` and so stay in step. `progress` ends 184
 * before the right edge and leaves that side to the scene.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingBottom: THEME.MARGIN.large2 },
  sent: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 6, padding: THEME.MARGIN.medium2 },
  band: { backgroundColor: THEME.COLOR.lightOrange },
  scene: { position: 'absolute', right: 16 },
  objects: { position: 'absolute', bottom: 0, alignSelf: 'center' },
  back: { position: 'absolute', left: 16, marginLeft: 0, borderRadius: 22, backgroundColor: THEME.COLOR.white },
  progress: { position: 'absolute', left: 16, right: 184, gap: 8 },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: THEME.COLOR.white },
  done: { height: 6, borderRadius: 3, backgroundColor: THEME.PRIMARY_COLOR },
  cards: { marginTop: -OVERLAP, paddingHorizontal: THEME.MARGIN.medium2 },
  card: { ...cardStyle, padding: 16, paddingTop: 20 },
});
