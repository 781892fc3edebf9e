/*
 * Asks in a dialog whether one or two people want a massage and stores the answer. The thunk waits
 * for the dialog, whose two buttons pass their number to the callback that settles it. The result
 * tells the caller whether an answer was given; service.ts hangs this question on the address
 * step.
 */
import { StyleSheet } from 'react-native';
import { CustomWarning } from '@/components/blocks/CustomWarning';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { reportClick } from '@/state/booking/serviceClicks';
import type { AppThunk } from '@/state/store';
import { chooseNumber, type MassageState } from './slice';

/**
 * Within this module the name hides the global Number type.
 */
type Number = MassageState['typeNumberOfCustomer'];

/**
 * The const assertion keeps 'SINGLE' and 'COUPLE' as literal types, so a misspelt answer would not
 * fit onChoose.
 */
const ANSWERS = [
  { number: 'SINGLE', testID: 'btnSingle', title: 'MASSAGE.SINGLE', picture: 'imgModalChooseServiceMassage1' },
  { number: 'COUPLE', testID: 'btnCouple', title: 'MASSAGE.COUPLE', picture: 'imgModalChooseServiceMassage2' },
] as const;

function Answers({ onChoose }: { onChoose: (number: Number) => void }) {
  const { t } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <CText>{t('MASSAGE.CHOOSE_SERVICE_TEXT')}</CText>
      <Grid columns={ANSWERS.length}>
        {ANSWERS.map(({ number, title, picture, testID }) => (
          <Touchable key={number} onPress={() => onChoose(number)} testID={testID} style={styles.answer}>
            <Picture name={picture} height={48} />
            <CText bold center>
              {t(title)}
            </CText>
          </Touchable>
        ))}
      </Grid>
      <CustomWarning content={t('MASSAGE.CHOOSE_SERVICE_WARNING')} />
    </BlockView>
  );
}

/** One person or two? False when the customer turns back. */
export const askHowMany = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  // The dialog's answer callback is handed over as onChoose, so one tap on a button both answers
  // and ends the wait.
  const number = await ask<Number>('MASSAGE.CHOOSE_SERVICE', (answer) => <Answers onChoose={answer} />);
  // Turning back leaves the store as it was, with an earlier number and its packages intact.
  if (!number) return false;
  dispatch(reportClick('ListOfPlaces', 'ChooseServiceType', { serviceType: number }));
  // Just the number changes. Packages chosen for a partner before stay stored and count again
  // after a return to COUPLE.
  dispatch(chooseNumber(number));
  return true;
};

const styles = StyleSheet.create({
  answer: {
    flex: 1,
    alignItems: 'center',
    gap: THEME.MARGIN.small2,
    paddingVertical: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
