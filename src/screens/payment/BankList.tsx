/*
 * Lists the banks of the country in use as one radio group and hands the pressed one to the
 * callback from the route. Each country has a function that makes the rows, from a fixed list or
 * from the settings. The screen keeps no choice of its own: the mark follows the bank that came
 * with the route.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { EmptyState } from '@/components/blocks/StatePage';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { byCountry } from '@/lib/globals';
import type { ScreenProps } from '@/lib/navigation';
import type { Settings } from '@/lib/records/foundation.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { BANKS_VIETNAM, logoOf } from './banks';
import type { BankInfo } from './feature';
import { ChosenMark } from './MethodRow';

/**
 * The bank is what the callback receives. Label and logo only serve the drawing, and a row without
 * a logo keeps the empty square so that the names stay aligned.
 */
interface BankRow {
  bank: BankInfo;
  label?: string;
  logo?: PictureName;
}

/**
 * A function and not a list, because the settings may still be null and are only known while
 * rendering.
 */
type Banks = (settings: Settings | null) => readonly BankRow[];

const vietnamese: Banks = () =>
  BANKS_VIETNAM.map((bank) => ({ bank, label: bank.name, logo: bank.icon as PictureName }));

/**
 * Gives no rows when the settings are missing, when bank transfer is not among the ways to top up,
 * or when it has no banks. The screen then shows its empty state.
 */
const ofSettings: Banks = (settings) => {
  const topUp = settings?.settingSystem?.paymentMethods.topUp;
  const banks = topUp?.find(({ name }) => name === PAYMENT_METHOD.bankTransfer)?.banks ?? [];
  // The names shift here: the name in the settings becomes the value and finds the logo, while the
  // text becomes the name that is shown and compared.
  return banks.map(({ name, icon, text }) => ({
    bank: { name: text, icon, value: name },
    label: text,
    logo: logoOf(name),
  }));
};

/** Thailand pays through Vietnamese banks, Malaysia through none. */
const BANKS: Record<IsoCode, Banks> = { VN: vietnamese, TH: vietnamese, ID: ofSettings, MY: () => [] };

/** Which bank a transfer comes from. The opener closes the list. */
export default function BankList({ route }: ScreenProps<'BankList'>) {
  const { t } = useTranslations();
  // An eighth of the width in whole points: 390 gives 48.
  const side = Math.floor(useWindowDimensions().width / 8);
  // Without params no bank is marked and a press does nothing.
  const { bankInfo, callback } = route.params ?? {};
  const banks = byCountry(BANKS)(useAppSelector(AppSelector.settings));
  return (
    <Screen title={t('BANK_LIST_TITLE')} contentStyle={styles.list} testID="bankList">
      {banks.length ? null : <EmptyState picture="imgCardEmpty" message={t('BANK_LIST_EMPTY')} />}
      <BlockView role="radiogroup" aria-label={t('BANK_LIST_TITLE')}>
        {banks.map(({ bank, label, logo }) => {
          // Compared by name, which is also the key of the row, so names must be unique within a
          // list.
          const isChosen = bankInfo?.name === bank.name;
          return (
            <Touchable
              key={bank.name}
              role="radio"
              aria-checked={isChosen}
              onPress={() => callback?.(bank)}
              style={styles.row}
              testID={`bank_${bank.value}`}
            >
              <BlockView width={side} height={side} center>
                {logo ? <Picture name={logo} width={side} height={side} /> : null}
              </BlockView>
              <CText flex bold={isChosen} numberOfLines={1}>
                {label}
              </CText>
              {isChosen ? <ChosenMark /> : null}
            </Touchable>
          );
        })}
      </BlockView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: THEME.MARGIN.small2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    minHeight: 68,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
});
