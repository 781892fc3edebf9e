/*
 * Lets the customer choose the size of the office and, unless a bought plan is open, extras. Size,
 * extras and hours are derived from the booking and its slice by the slice's own selectors. A size
 * goes out through change together with its click report, while an extra is dispatched directly. A
 * size that is merely proposed is reported once without being stored.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { PillTabs } from '@/components/choices/PillTabs';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { AreaTiles } from '@/components/services/AreaTiles';
import { ExtraTiles } from '@/components/services/ExtraTiles';
import { CText } from '@/components/text/CText';
import { REQUIREMENTS_TYPE } from '@/lib/constants/serviceOptions.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { ServiceRequirement } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { planDraft } from '@/state/booking/planDraft';
import { reportClick } from '@/state/booking/serviceClicks';
import type { PlanChoicesProps } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import {
  changeExtra,
  chosenExtras,
  chosenSize,
  describeOfficeCleaning,
  offeredAreas,
  postTaskOfficeCleaning,
  setDetailOfficeCleaning,
} from './slice';

/** The last row holds for all longer bookings. */
const costFor = ({ costByDuration = [] }: ServiceRequirement, hours: number): number =>
  (costByDuration.find(({ duration }) => duration === hours) ?? costByDuration.at(-1))?.cost ?? 0;

/** Which windows are meant. */
function Windows() {
  const { t } = useTranslations();
  // Takes the margin off both sides: a window of 390 with a margin of 16 would give a picture of
  // 358 by 179.
  const width = useWindowDimensions().width - 2 * THEME.MARGIN.medium2;
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <Picture name="cleaningGlass" width={width} height={width / 2} fit="cover" style={styles.picture} />
      <CText>{t('DESCRIPTION_CLEANING_GLASS_1')}</CText>
      <CText>{t('DESCRIPTION_CLEANING_GLASS_2')}</CText>
    </BlockView>
  );
}
const explainWindows = () => tell('REQUIREMENTS_CLEANING_GLASS', { content: <Windows /> });

/** How large the office is; the team and its hours follow from it. */
export default function OfficeChoices({ change, isFirst }: PlanChoicesProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const currency = getCurrency(useAppSelector(AppSelector.settings), 1);
  const postTask = useAppSelector((state) => state.postTask);
  // The selectors need just these two parts of the state, so they are put together here and the
  // selectors called as plain functions.
  const state = { postTask, postTaskOfficeCleaning: useAppSelector(postTaskOfficeCleaning.read) };
  const areas = offeredAreas(state);
  const size = chosenSize(state);
  const extras = chosenExtras(state);
  // A plan keeps the extras it was bought with.
  const isBought = useAppSelector(planDraft.select(({ stored }) => Boolean(stored)));
  // With no describable job the hours are 0. costFor then normally finds no matching row and falls
  // back to the last one: with rows for 2, 3 and 4 hours, both 0 and 6 hours take the cost for 4.
  // A requirement without rows costs 0.
  const hours = describeOfficeCleaning(state)?.duration ?? 0;
  const [opened, open] = useState('');
  // A pressed tab wins, then the tab holding the chosen size, then the first. The size is matched
  // by reference, so chosenSize has to return an object out of these lists, not a copy. Without
  // areas tab is undefined and no tiles are offered.
  const tab =
    areas.find(({ name }) => name === opened) ??
    areas.find(({ options }) => options.some((option) => option === size)) ??
    areas[0];

  // True while chosenSize yields a size although the customer has stored none.
  const isProposed = size !== undefined && state.postTaskOfficeCleaning.detailOfficeCleaning === null;
  // Passes change the report alone, without setDetailOfficeCleaning, so the proposal stays a
  // proposal. As an effect event it sees the latest size and change without either becoming a
  // dependency.
  const reportProposal = useEffectEvent(() => {
    if (size) change(reportClick('DetailInformation', 'ChooseOfficeCleaningService', size));
  });
  // Runs when isProposed flips, not when the proposed size changes; with size as a dependency,
  // each new proposal would be reported as another choice.
  useEffect(() => {
    if (isProposed) reportProposal();
  }, [isProposed]);

  // Pressing a tab only changes which sizes are shown; the chosen size stays until a tile is
  // pressed. An extra with a duration is labelled with its added time, any other with its cost for
  // the current hours.
  return (
    <>
      <BlockView gap={THEME.MARGIN.medium2}>
        <BlockView>
          <CText bold role="heading" size={isFirst ? THEME.FONT_SIZE.big : THEME.FONT_SIZE.large}>
            {t('CHOOSE_DURATION_TITLE')}
          </CText>
          <CText color={THEME.COLOR.black3}>{t('SV_HC_SCR2_DETAIL_DURATION_TITLE_NOTE')}</CText>
        </BlockView>
        {areas.length > 1 ? (
          <PillTabs
            tabs={areas.map(({ name, text }) => ({ name, title: getTextWithLocale(text, locale) }))}
            chosen={tab?.name ?? ''}
            onChoose={({ name }) => open(name)}
          />
        ) : null}
        <AreaTiles
          label={t('CHOOSE_DURATION_TITLE')}
          sizes={tab?.options ?? []}
          chosen={size}
          onChange={(option) =>
            change(
              reportClick('DetailInformation', 'ChooseOfficeCleaningService', option),
              setDetailOfficeCleaning(option),
            )
          }
        />
      </BlockView>
      {isBought ? null : (
        <ExtraTiles
          offered={postTask.service?.requirements ?? []}
          chosen={extras}
          adds={(extra) =>
            extra.duration
              ? t('DURATION_PER_TASKER', { t: extra.duration })
              : t('MONEY_PER_TASKER', { t: writeMoney(costFor(extra, hours), currency) })
          }
          help={({ type }) => (type === REQUIREMENTS_TYPE.CLEANING_GLASS ? explainWindows : undefined)}
          onChange={(extra) => dispatch(changeExtra(extra))}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ picture: { borderRadius: THEME.BORDER_RADIUS_MS } });
