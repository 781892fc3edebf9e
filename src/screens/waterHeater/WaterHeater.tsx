/*
 * Lets the customer choose which water heaters are cleaned and how many. The offer of the
 * address's city gives the kinds and the working process, and chosenHeaters gives what is chosen
 * within that offer. Each card is handed its kind and the matching entry, if there is one, and
 * dispatches its changes itself; the screen only reads the store again and tells useServiceStep2
 * the devices.
 */
import { Note } from '@/components/blocks/CustomWarning';
import { ServiceGuaranteed } from '@/components/blocks/ServiceGuaranteed';
import { AddonApartmentOptional } from '@/components/booking/AddonApartmentOptional';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { read } from '@/components/booking/reading';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useApartmentFee } from '@/components/booking/useApartmentFee';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { DetailWaterHeater } from '@/lib/records/details.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { reportClick } from '@/state/booking/serviceClicks';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { HeaterCard } from './HeaterCard';
import { chosenHeaters, offerIn, postTaskWaterHeater } from './slice';

/**
 * Keeps names, English texts and quantities. Options stay undefined when a heater has none.
 */
const told = ({ name, text, quantity, options }: DetailWaterHeater) => ({
  name,
  text: text.en,
  quantity,
  options: options?.map((option) => ({ name: option.name, quantity: option.quantity })),
});

/** Which water heaters are cleaned. */
export default function PostWaterHeaterStep2Screen({ onNext }: Step2Props) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const postTask = useAppSelector((state) => state.postTask);
  const chosen = useAppSelector(postTaskWaterHeater.read);
  // Filtered by the present city, so a heater stored for another address neither shows as chosen
  // nor is told as a device.
  const heaters = chosenHeaters({ postTask, postTaskWaterHeater: chosen });
  // A city without an offer gives no kinds, and the frame then gets isOffered as false; the
  // process is missing as well.
  const { type: kinds = [], workingProcess } = offerIn({ postTask }) ?? {};
  // The step gets what useApartmentFee returns for onNext, not onNext itself, so the apartment fee
  // has its part before the flow moves on.
  const step = useServiceStep2<'WATER_HEATER'>({ devices: heaters.map(told) }, useApartmentFee(onNext));

  const readProcess = () => {
    dispatch(reportClick('DetailInformation', 'ViewWorkingProcess'));
    // The button is drawn only when there is work to list, but the type still allows the process
    // to be missing here.
    if (!workingProcess) return;
    void read({ title: 'WATER_HEATER.PROCESS_CLEAN_WT', texts: workingProcess.workToDo, isList: true });
  };
  // The title carries the notice that a choice is required for as long as no heater is chosen.
  // Kinds and chosen heaters are matched by name, and a kind without a match gets an undefined
  // heater.
  return (
    <Step2Frame step={step} isOffered={kinds.length > 0} testID="btnNextStep2WH">
      <BlockView gap={8}>
        <Needed text={!heaters.length && t('CHOICE_IS_REQUIRED')}>
          <CText bold role="heading" size={THEME.FONT_SIZE.big} margin={{ bottom: 8 }} testID="txtTitleStep2WH">
            {t('WATER_HEATER.TITLE_CHOOSE_WATER_HEATER')}
          </CText>
        </Needed>
        {kinds.map((kind) => (
          <HeaterCard key={kind.name} kind={kind} heater={heaters.find(({ name }) => name === kind.name)} />
        ))}
      </BlockView>
      <AddonApartmentOptional />
      <BlockView gap={THEME.MARGIN.small3}>
        {workingProcess?.workToDo.length ? (
          <ProcessButton label={t('WATER_HEATER.PROCESS_CLEAN_WT')} onPress={readProcess} />
        ) : null}
        <Note content={t('WATER_HEATER.WARNING_SUPPORT_CAPACITY')} />
        <ServiceGuaranteed />
      </BlockView>
    </Step2Frame>
  );
}
