/*
 * Shows the Christmas page: a banner, the number of spins the customer holds, the three draws with
 * a clock, and a button to the wheel or to the rewards. The campaign and the user record supply
 * the spins, while the calendar from christmas.ts is read on the device's clock when the page
 * mounts. Draws works out the stage and hands its remaining seconds to Clock, which only lays out
 * the digits. The texts are imported first for their effect, since the labels are looked up by
 * key.
 */
import './christmasTexts';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { getGameCampaign } from '@/api/games';
import { Submit } from '@/components/blocks/Submit';
import { useCountdown } from '@/components/blocks/useCountdown';
import { OpenRow } from '@/components/buttons/OpenRow';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { Colors } from '@/lib/constants/theme.ts';
import { formatDate } from '@/lib/dates/dates';
import { go, goBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { clockOf, DRAWS, nextDraw, RULES, stageOf } from './christmas';

/** What the customer can win at Christmas, and when. The wheel is where they play. */
export default function LuckyChristmas() {
  const { t, locale } = useTranslations();
  const { width } = useWindowDimensions();
  const { top } = useInsets();
  // Until it is known that no wheel turns, the way there stands open.
  const { data: game } = useLoaded(getGameCampaign, locale);
  // While the campaign is undefined the wheel button is shown. Once the answer is null, or holds
  // no luckyDraw, the button goes.
  const hasWheel = game === undefined || Boolean(game?.config.luckyDraw);
  // Stands in until the campaign arrives, and stays in use if that has no wheel. Without a user it
  // is 0.
  const known = useAppSelector(AppSelector.user)?.numberOfLuckyDraws ?? 0;
  // As many as the wheel offers, once it has come.
  const spins = game?.config.luckyDraw ? game.giftCountToOpen : known;
  // Read once on mount, so a page left open over New Year doesn't change under the customer's
  // hands.
  const [isPast] = useState(() => stageOf(new Date()) === 'over');
  // Spins that are left outlast the draws: with 2 spins in January the count and the way to the
  // wheel remain, while with 0 the button leads to the rewards instead.
  const isOver = isPast && !spins;
  // The wording has two forms only: 1 spin takes count 1, and 0 or 5 spins both take count 2.
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white} testID="luckyChristmasScreen">
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Picture
          name={locale === 'vi' ? 'bannerLuckyChristmas' : 'bannerLuckyChristmasEn'}
          width={width}
          height={width / 2}
          fit="cover"
        />
        <BlockView gap={16} style={styles.card}>
          <CText bold role="heading" aria-level={1} size={24}>
            {t('LUCKY_CHRISTMAS_TITLE')}
          </CText>
          <CText>{t('LUCKY_CHRISTMAS_CONTENT')}</CText>
          {isOver ? null : (
            <BlockView row horizontal gap={8}>
              <CText flexShrink>{t('LUCKY_CHRISTMAS_HAD_SPINS')}</CText>
              <BlockView style={styles.pill}>
                <CText bold color={Colors.primary800} testID="christmasSpins">
                  {t('LUCKY_CHRISTMAS_NUM_SPINS', { t: spins, count: spins === 1 ? 1 : 2 })}
                </CText>
              </BlockView>
            </BlockView>
          )}
          <Draws />
          <OpenRow
            left={<Picture name="iconReward" height={24} />}
            title={t('LUCKY_CHRISTMAS_NOTE_MORE')}
            onPress={() => go('WebviewDetail', { localizationUrl: RULES, title: 'LUCKY_CHRISTMAS_WEB_TITLE' })}
            testID="btnChristmasRules"
          />
        </BlockView>
      </ScrollView>
      <Touchable
        aria-label={t('BTN_BACK')}
        onPress={goBack}
        style={[styles.back, { top: top + 6 }]}
        testID="btnBackChristmas"
      >
        <Picture name="iconBackCircle" width={40} />
      </Touchable>
      {isOver ? (
        <Submit title={t('LUCKY_CHRISTMAS.TO_REWARDS')} onPress={() => go('MyRewards')} testID="btnChristmasRewards" />
      ) : hasWheel ? (
        <Submit title={t('LUCKY_CHRISTMAS_SUBMIT')} onPress={() => go('LuckyDraw')} testID="btnChristmasWheel" />
      ) : null}
    </BlockView>
  );
}

/**
 * Names the draw the page is about, then its clock or its state, then the draws after it. Once all
 * is over, next is the third draw, so the filter leaves no later ones and only the closing words
 * remain.
 */
function Draws() {
  const { t, locale } = useTranslations();
  // Both are fixed together on mount, so the date counted down to stays the same for this page. On
  // 20 December 2021 that gives draw 2, on the 24th, and 'counting'.
  const [{ next, atFirst }] = useState(() => ({ next: nextDraw(new Date()), atFirst: stageOf(new Date()) }));
  // A countdown that has no value counts as one that has run out.
  const left = useCountdown(next.at.getTime()) ?? 0;
  // Reaching zero turns 'counting' into 'on' without reading the calendar again. 'on' and 'over'
  // ignore the countdown.
  const stage = atFirst === 'counting' && left === 0 ? 'on' : atFirst;
  const nameOf = ({ number, at }: (typeof DRAWS)[number]) =>
    t('LUCKY_CHRISTMAS_TIME_UP', { t1: number, t2: formatDate(locale, at, 'date') });
  return (
    <BlockView gap={12} testID="christmasDraws">
      {stage === 'over' ? null : <CText bold>{nameOf(next)}</CText>}
      {stage === 'counting' ? (
        <Clock seconds={left} />
      ) : (
        <CText bold size={18} color={THEME.PRIMARY_COLOR} style={styles.stage} testID="christmasStage">
          {t(stage === 'on' ? 'GAME_LUCKY_DRAWS_STATING' : 'GAME_LUCKY_DRAWS_END')}
        </CText>
      )}
      {DRAWS.filter(({ number }) => number > next.number).map((draw) => (
        <CText key={draw.number} color={THEME.COLOR.black3}>
          {nameOf(draw)}
        </CText>
      ))}
    </BlockView>
  );
}

/**
 * clockOf yields three pairs of digits, each set in its own boxes, with a colon before the second
 * and third. 90,061 seconds show as 01 day, 01 hour, 01 minute; 3,725 seconds, being under a day,
 * as 01 hour, 02 minutes, 05 seconds.
 */
function Clock({ seconds }: { seconds: number }) {
  const { t } = useTranslations();
  return (
    <BlockView row gap={8} role="timer" testID="christmasClock">
      {clockOf(seconds).map(({ label, digits }, index) => (
        <BlockView key={label} row gap={8}>
          {index > 0 ? (
            <CText bold size={24} color={Colors.primary800} style={styles.colon}>
              :
            </CText>
          ) : null}
          <BlockView horizontal gap={4}>
            <BlockView row gap={4}>
              {[...digits].map((digit, place) => (
                <BlockView key={place} center style={styles.digit}>
                  <CText bold size={24} color={Colors.primary800}>
                    {digit}
                  </CText>
                </BlockView>
              ))}
            </BlockView>
            <CText size={12} color={THEME.COLOR.black3}>
              {t(label)}
            </CText>
          </BlockView>
        </BlockView>
      ))}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: THEME.MARGIN.large2 },
  card: { ...cardStyle, margin: THEME.MARGIN.medium2, padding: THEME.MARGIN.medium2 },
  pill: {
    paddingHorizontal: THEME.MARGIN.small3,
    paddingVertical: 4,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  back: { position: 'absolute', left: THEME.MARGIN.medium2 },
  stage: { textTransform: 'uppercase' },
  digit: { width: 32, height: 44, borderRadius: THEME.BORDER_RADIUS, backgroundColor: THEME.COLOR.lightOrange2 },
  colon: { marginTop: 5 },
});
