/*
 * Shows the booking step where the customer picks one of the city's area bands or types an area.
 * Bands and choice come from the store, and both ways of choosing write back to the same slice,
 * from which chosenBand works out what to highlight. useServiceStep2 ties onNext to the frame
 * around the content. Below the choice stand the working process, if the service has one, and the
 * kits.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { AreaChoice } from '@/components/services/AreaChoice';
import { chosenBand, smallestOwn, writeArea } from '@/components/services/areas';
import { KitsButton } from '@/components/services/Kits';
import { WorkingProcess } from '@/components/services/WorkingProcess';
import { CText } from '@/components/text/CText';
import { tell } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import {
  offeredBands,
  postTaskOfficeCarpetCleaning,
  setAreaOfficeCarpetCleaning,
  setCustomAreaOfficeCarpetCleaning,
} from './slice';

const DIGITS = 8;

/** How large the carpets are. */
export default function PostOfficeCarpetCleaningStep2Screen({ onNext }: Step2Props) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const currency = getCurrency(useAppSelector(AppSelector.settings), 1);
  // The defaults let the screen render before a service with carpet details is in the state: both
  // lists are then empty and the process button is left out.
  const { workingProcess = [], kitsAndChemicals = [] } =
    useAppSelector(({ postTask }) => postTask.service?.detailService?.carpetCleaning) ?? {};
  const choice = useAppSelector(postTaskOfficeCarpetCleaning.read);
  // offeredBands filters into a new array on each call. Compared by reference, it would count as
  // changed after every store update and render the screen again, so isSameText is given as the
  // comparison.
  const bands = useAppSelector(offeredBands, isSameText);
  const step = useServiceStep2(null, onNext);

  // Picking a band also clears the typed area, so the two don't stand side by side. Typing clears
  // nothing: the band stays in the slice beside the typed area, and chosenBand is given both. A
  // name that matches no band stores null.
  const choose = (name: string) => {
    dispatch(setAreaOfficeCarpetCleaning(bands.find((band) => band.name === name) ?? null));
    dispatch(setCustomAreaOfficeCarpetCleaning(null));
  };
  // Reshapes the service's steps for WorkingProcess: the single workToDo is wrapped in a list, and
  // the English text serves as the name whatever language is shown, while text keeps all
  // translations.
  const process = {
    detail: workingProcess.map(({ content, workToDo }) => ({
      name: getTextWithLocale(content, 'en'),
      text: content,
      workToDo: [workToDo],
    })),
  };
  return (
    <Step2Frame step={step}>
      <BlockView style={styles.picture}>
        <Picture name="backgroundIntroOfficeCarpet" width={width} height={width / 2} fit="cover" />
      </BlockView>
      <BlockView gap={THEME.MARGIN.medium2}>
        <CText bold role="heading" size={THEME.FONT_SIZE.big}>
          {t('OFFICE_CARPET_CLEANING.STEP_2_TITLE')}
        </CText>
        <AreaChoice
          label={t('OFFICE_CARPET_CLEANING.STEP_2_TITLE')}
          sizes={bands.map((band) => ({
            name: band.name,
            title: writeArea({ area: band }),
            note: writeMoney(band.price, currency),
          }))}
          chosen={chosenBand(choice, bands)?.name}
          onChoose={choose}
          area={choice.customArea}
          onType={(area) => dispatch(setCustomAreaOfficeCarpetCleaning(area))}
          least={smallestOwn(bands)}
          digits={DIGITS}
        />
      </BlockView>
      <BlockView gap={8}>
        {process.detail.length > 0 ? (
          <ProcessButton
            label={t('OFFICE_CARPET_CLEANING.SERVICE_QA')}
            onPress={() =>
              tell('OFFICE_CARPET_CLEANING.SERVICE_QA', {
                content: <WorkingProcess process={process} />,
                button: 'CLOSE',
              })
            }
          />
        ) : null}
        <KitsButton title="OFFICE_CARPET_CLEANING.SERVICE_QA_1" groups={kitsAndChemicals} />
      </BlockView>
    </Step2Frame>
  );
}

/**
 * The picture is as wide as the window, so negative margins pull it out over the sides and top of
 * the column it stands in. A change to that column's spacing needs the same change here.
 */
const styles = StyleSheet.create({
  picture: { marginTop: -THEME.MARGIN.large2, marginHorizontal: -THEME.MARGIN.medium2 },
});
