/*
 * Asks for how many people the massage is and offers the packages to choose from. The answers live
 * in the booking state: the cards read the number through `isForTwo` and change it through
 * `step.change`, which gets the click report together with the action. `Packages` deals with the
 * first person here. The frame around it all learns from `isOffered` whether there is any package
 * to show.
 */
import { StyleSheet } from 'react-native';
import { Optional } from '@/components/booking/Optional';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CountedCard } from '@/components/services/CountedCard';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { setFavoriteTasker } from '@/state/booking/booking';
import { reportClick } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Packages } from './Packages';
import { chooseNumber, isForTwo, packagesIn } from './slice';
import { useMassageStep } from './useMassageStep';

/**
 * The order matters: it gives the cards their test ids, `btnTabBarMassage1` for one person and
 * `btnTabBarMassage2` for two. The length also sets the number of columns, so a further entry
 * would widen the grid.
 */
const NUMBERS = [
  { number: 'SINGLE', title: 'MASSAGE.SINGLE' },
  { number: 'COUPLE', title: 'MASSAGE.COUPLE' },
] as const;

/** One person or two, and which massage the customer gets. */
export default function PostMassageStep2Screen() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // A booking tied to a certain tasker has an `_id` in `forceTasker`. The favourite tasker option
  // is then left out, as there is nobody else to prefer.
  const { forceTasker, isFavouriteTasker } = useAppSelector((state) => state.postTask);
  // Compared with `number === 'COUPLE'` on each card, so exactly one is chosen: for one person
  // SINGLE gives `false === false`, which is true, and COUPLE gives `false === true`, which is
  // false.
  const isCouple = useAppSelector(isForTwo);
  const isOffered = useAppSelector(packagesIn).length > 0;
  const step = useMassageStep('first', true);
  return (
    <Step2Frame step={step} isOffered={isOffered}>
      <BlockView gap={THEME.MARGIN.small3}>
        <CText bold role="heading" size={THEME.FONT_SIZE.big} testID="txtNumberOfCustomer">
          {t('MASSAGE.NUMBER_OF_CUSTOMER')}
        </CText>
        <Grid columns={NUMBERS.length} role="radiogroup" aria-label={t('MASSAGE.NUMBER_OF_CUSTOMER')}>
          {NUMBERS.map(({ number, title }, index) => (
            <BlockView key={number} style={styles.half}>
              <CountedCard
                isOnly
                isBeside
                title={t(title)}
                isChosen={isCouple === (number === 'COUPLE')}
                onChoose={() =>
                  step.change(
                    reportClick('DetailInformation', 'ChooseServiceType', { serviceType: number }),
                    chooseNumber(number),
                  )
                }
                testID={`btnTabBarMassage${index + 1}`}
              />
            </BlockView>
          ))}
        </Grid>
      </BlockView>
      <Packages
        isSecondQuestion
        person="first"
        title="MASSAGE.CHOOSE_SERVICE"
        text="MASSAGE.CHOOSE_SERVICE_DESCRIPTION"
      />
      {forceTasker._id ? null : (
        <Optional
          isFavouriteTasker={isFavouriteTasker}
          onChangeFavoriteTasker={(isOn) => dispatch(setFavoriteTasker(isOn))}
        />
      )}
    </Step2Frame>
  );
}

/**
 * Lets both cards take an equal share of the row, however long their titles are.
 */
const styles = StyleSheet.create({ half: { flex: 1 } });
