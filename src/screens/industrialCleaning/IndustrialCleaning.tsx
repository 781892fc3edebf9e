/*
 * Lets the customer describe the premises in steps that depend on each other: the kind of place,
 * then its state with an option, then its size. Each list is narrowed from the city's offer by the
 * name chosen one step earlier, so a block appears only once the step before it is settled.
 * Choices go to the slice and come back through `chosenPremises`; this component keeps no state of
 * its own. Explanations of the process and the kits close the screen.
 */
import { ProcessButton } from '@/components/booking/ProcessButton';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { AreaChoice } from '@/components/services/AreaChoice';
import { CountedCard } from '@/components/services/CountedCard';
import { KindTiles } from '@/components/services/KindTiles';
import { KitsButton } from '@/components/services/Kits';
import { SwitchRow } from '@/components/services/SwitchRow';
import { TitledBlock } from '@/components/services/TitledBlock';
import { WorkingProcess } from '@/components/services/WorkingProcess';
import { CText } from '@/components/text/CText';
import { tell } from '@/lib/dialogs/dialogs';
import type { LocalizedText } from '@/lib/records/common.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import {
  chooseArea,
  chooseOption,
  choosePremises,
  chooseType,
  chosenPremises,
  offeredIn,
  postTaskIndustrialCleaning,
} from './slice';

/** What is cleaned: an office or a home, in which state, and how large. */
export default function PostIndustrialCleaningStep2Screen({ onNext }: Step2Props) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const postTask = useAppSelector((state) => state.postTask);
  const state = { postTask, postTaskIndustrialCleaning: useAppSelector(postTaskIndustrialCleaning.read) };
  // Undefined where the city has no offer; the lists below then turn out empty instead of failing.
  const city = offeredIn(state);
  // A kind without any state could never be completed, so it gets no tile. If no kind is left, the
  // frame is told that the service is not offered.
  const homes = city?.homeType.filter((home) => home.type.length > 0) ?? [];
  const premises = chosenPremises(state);
  const { type } = premises;
  // Looked up in the offer by name, not taken from the stored choice, so only states that this
  // city has are listed. No match gives an empty list and hides the block.
  const types = homes.find(({ name }) => name === premises.name)?.type ?? [];
  // Sizes belong to a state, so the same kind of place may list different ones after another state
  // is chosen.
  const sizes = types.find(({ name }) => name === type?.name)?.area ?? [];
  // The default covers a service without details as well as details without kits.
  const { kitsAndChemicals = [], workingProcess } = postTask.service?.detailService?.industrialCleaning ?? {};

  // Before a state is chosen the status and the typed area are undefined and the options an empty
  // list. A listed size is told by its text, a typed one by its number.
  const told = {
    serviceType: premises.name,
    status: type?.name,
    optional: type?.optional?.map(({ name }) => name) ?? [],
    area: getTextWithLocale(type?.area.text, locale),
    customArea: type?.area.customArea,
  };
  const step = useServiceStep2<'INDUSTRIAL_CLEANING'>(told, onNext);

  // The title becomes the first line of its block, with asterisks around it for bold. Only the
  // text of the current language is replaced; a block without a title gives its lines as they are.
  const withTitle = ({ title, workToDo }: { title?: LocalizedText; workToDo: readonly LocalizedText[] }) =>
    title ? [{ ...title, [locale]: `**${getTextWithLocale(title, locale)}**` }, ...workToDo] : workToDo;
  // Kinds and their steps are paired by position: the second entry of `typeHouse` goes with the
  // second of `process`. A kind without a counterpart gets no steps. The name is asked for in
  // English whatever language is shown, while `text` keeps all languages.
  const process = workingProcess?.typeHouse.map(({ text }, index) => ({
    name: getTextWithLocale(text, 'en'),
    text,
    workToDo: workingProcess.process[index]?.contents.flatMap(withTitle) ?? [],
  }));
  // A missing state is marked as required, and the block for the size waits until there is one.
  // Switching an option off passes null, since at most one option is kept and there is nothing
  // else to name.
  return (
    <Step2Frame step={step} isOffered={homes.length > 0} testID="btnNextIC">
      <BlockView gap={THEME.MARGIN.medium2}>
        <CText bold role="heading" size={THEME.FONT_SIZE.big}>
          {t('INDUSTRIAL.CHOOSE_TYPE_SERVICE')}
        </CText>
        <KindTiles
          label={t('INDUSTRIAL.CHOOSE_TYPE_SERVICE')}
          kinds={homes}
          pictureOf={({ name }) => (name === 'OFFICE' ? 'imgServicedApartment' : 'imgHouseMoving')}
          chosen={premises.name}
          onChoose={(home) => dispatch(choosePremises(home))}
          testID={({ name }) => `homeTypeIC-${name}`}
        />
      </BlockView>
      {types.length > 0 ? (
        <TitledBlock title={t('INDUSTRIAL.CHOOSE_STATE')}>
          <Needed text={!type && t('CHOICE_IS_REQUIRED')}>
            <BlockView gap={8} role="radiogroup" aria-label={t('INDUSTRIAL.CHOOSE_STATE')}>
              {types.map((one) => (
                <CountedCard
                  key={one.name}
                  isOnly
                  title={getTextWithLocale(one.text, locale)}
                  isChosen={one.name === type?.name}
                  onChoose={() => dispatch(chooseType(one))}
                  testID={`typeIC-${one.name}`}
                >
                  {one.optional.map((option) => (
                    <SwitchRow
                      key={option.name}
                      title={getTextWithLocale(option.text, locale)}
                      isOn={type?.optional?.some(({ name }) => name === option.name) ?? false}
                      onChange={(isOn) => dispatch(chooseOption(isOn ? option : null))}
                      testID={`optionalItemIC-${option.name}`}
                    />
                  ))}
                </CountedCard>
              ))}
            </BlockView>
          </Needed>
        </TitledBlock>
      ) : null}
      {type ? (
        <TitledBlock title={t('INDUSTRIAL.CHOOSE_AREA')}>
          <AreaChoice
            label={t('INDUSTRIAL.CHOOSE_AREA')}
            sizes={sizes.map(({ name, text }) => ({ name, title: getTextWithLocale(text, locale) }))}
            chosen={type.area.name}
            onChoose={(name) => {
              // The choice reports only a name, but `chooseArea` takes either the offered size
              // itself or a typed number, so the size is looked up first.
              const size = sizes.find((one) => one.name === name);
              // A name that is not in the list changes nothing.
              if (size) dispatch(chooseArea(size));
            }}
            area={type.area.customArea === undefined ? null : Number(type.area.customArea)}
            onType={(area) => dispatch(chooseArea(area))}
            testIDs={{ own: 'otherAreaBtn', field: 'textInputOtherArea' }}
          />
        </TitledBlock>
      ) : null}
      <BlockView gap={8}>
        {process?.length ? (
          <ProcessButton
            label={t('INDUSTRIAL.PROCESS')}
            onPress={() =>
              tell('INDUSTRIAL.PROCESS', { content: <WorkingProcess process={{ detail: process }} />, button: 'CLOSE' })
            }
          />
        ) : null}
        <KitsButton
          title="INDUSTRIAL.KITS"
          groups={kitsAndChemicals}
          note={t('INDUSTRIAL.WARNING_KITS_AND_CHEMICALS')}
        />
      </BlockView>
    </Step2Frame>
  );
}
