/*
 * Shows which month a list is about and lets the user pick another in a dialog. The caller owns
 * the value: `MonthRow` draws it, opens the wheels with it as the starting point and reports a new
 * one through `onChange`. Until the button is pressed the choice lives in the dialog alone. Months
 * count from 1 to 12 throughout, so they are shifted by one wherever a `Date` is read or built.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Column, Wheel } from '@/components/choices/Column';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { capitalizeFirst } from '@/lib/dates/dates';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { isTextLarge } from '@/lib/device/device';
import { ask } from '@/lib/dialogs/dialogs';
import type { Month } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/** Nobody had a business account before. */
const FIRST_YEAR = 2024;
/**
 * 1 to 12, the same counting as in `Month`, so a picked option needs no conversion.
 */
const MONTHS = Array.from({ length: 12 }, (_, index) => index + 1);

/**
 * Uses the device's own time zone. `getMonth()` counts from 0, so a day in January 2025 gives
 * month 1 and year 2025.
 */
export function thisMonth(): Month {
  const now = new Date();
  return { month: now.getMonth() + 1, year: now.getFullYear() };
}

/**
 * Only the month shows up in the format, so the year and day are fillers; the 1st exists in every
 * month, which keeps the date from rolling over. Month 2 becomes `new Date(2024, 1, 1)`, which is
 * in February. Large text gets the short form of the name.
 */
const nameOf = (month: number): string =>
  capitalizeFirst(
    DateTimeHelpers.formatToString({
      date: new Date(2024, month - 1, 1),
      typeFormat: isTextLarge() ? 'MMM' : 'MMMM',
      keepTypeFormat: true,
    }),
  );

/** The year is named where it is another than this one. */
export const writeMonth = ({ month, year }: Month): string =>
  year === thisMonth().year ? nameOf(month) : `${nameOf(month)} ${year}`;

/**
 * Holds a draft of the month until it is confirmed. The years run from `FIRST_YEAR` up to the
 * current one: in 2026 the length is 2026 - 2024 + 1 = 3, which gives 2024, 2025 and 2026.
 */
function MonthChoice({ first, onChoose }: { first: Month; onChoose: (month?: Month) => void }) {
  const { t } = useTranslations();
  // `first` only sets the start. Each wheel then replaces its own half and keeps the other.
  const [chosen, choose] = useState(first);
  const years = Array.from({ length: thisMonth().year - FIRST_YEAR + 1 }, (_, index) => FIRST_YEAR + index);
  return (
    <BlockView gap={THEME.MARGIN.large}>
      <Wheel>
        <Column
          label={t('HISTORY_TRANSACTION.CHOOSE_MONTH')}
          options={MONTHS}
          selected={chosen.month}
          write={nameOf}
          onSelect={(month) => choose({ ...chosen, month })}
        />
        <Column
          label={t('HISTORY_TRANSACTION.YEAR')}
          options={years}
          selected={chosen.year}
          write={String}
          onSelect={(year) => choose({ ...chosen, year })}
        />
      </Wheel>
      <PrimaryButton title={t('CONFIRM')} onPress={() => onChoose(chosen)} testID="btnConfirmMonth" />
    </BlockView>
  );
}

/** Which month a list shows, and the way to another. */
export function MonthRow({ value, onChange }: { value: Month; onChange: (month: Month) => void }) {
  const { t } = useTranslations();
  const open = async () => {
    const month = await ask<Month | undefined>('HISTORY_TRANSACTION.CHOOSE_MONTH', (answer) => (
      <MonthChoice first={value} onChoose={answer} />
    ));
    // No month means the dialog was closed without confirming, and the list stays as it is.
    if (month) onChange(month);
  };
  return (
    <BlockView row horizontal jBetween style={styles.row}>
      <CText flexShrink bold size={16}>
        {t('HISTORY_TRANSACTION.CHOOSE_MONTH')}
      </CText>
      <Touchable onPress={open} style={styles.chip} testID="btnChooseMonth">
        <CText bold>{writeMonth(value)}</CText>
        <Icon bold name="caret-down" size={14} color={THEME.COLOR.black3} />
      </Touchable>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  row: { marginVertical: THEME.MARGIN.medium2 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small2,
    minHeight: 44,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.grey2,
  },
});
