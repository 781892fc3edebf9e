/*
 * Lets the customer list the washing machines to be cleaned. The kind being described is local
 * state, while the list lives in the postTaskWM slice and is read through chosenMachines, which
 * keeps what the city of the address offers. NewMachine hands over a finished machine and a row
 * asks for its own removal; both end in change, which writes the whole list back. The next render
 * then feeds the new list to the rows, the counts on the tiles and the devices told to
 * useServiceStep2.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ServiceGuaranteed } from '@/components/blocks/ServiceGuaranteed';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { IconButton } from '@/components/buttons/IconButton';
import { BlockView } from '@/components/layout/BlockView';
import { KindTiles } from '@/components/services/KindTiles';
import { WorkingProcess } from '@/components/services/WorkingProcess';
import { CText } from '@/components/text/CText';
import { Detail } from '@/components/text/Detail';
import { AnimationHelpers } from '@/lib/device/device';
import { tell } from '@/lib/dialogs/dialogs';
import type { DetailWashingMachine } from '@/lib/records/details.ts';
import type { WashingMachineType } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { reportClick } from '@/state/booking/serviceClicks';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { writeExtras } from './machines';
import { NewMachine } from './NewMachine';
import { chosenMachines, offeredMachines, postTaskWM, updateWMTasks } from './slice';

interface MachineRowProps {
  machine: DetailWashingMachine;
  /**
   * Counts from 1 and is the place in the list, not an identity: the same machine gets another
   * number when one above it is added or removed.
   */
  number: number;
  onRemove: () => void;
}

function MachineRow({ machine, number, onRemove }: MachineRowProps) {
  const { t, locale } = useTranslations();
  // Joins the kind and its weight, as in "top · small".
  const kind = [machine.text, machine.type.text].map((text) => getTextWithLocale(text, locale)).join(' · ');
  const extras = writeExtras(machine);
  // The first row has no line above it, since the border of the whole list is already there; rows
  // from number 2 on do.
  return (
    <BlockView row horizontal gap={12} style={[styles.machine, number > 1 && styles.line]}>
      <BlockView flex>
        <CText bold color={THEME.PRIMARY_COLOR}>
          {t('MACHINE', { number })}
        </CText>
        <CText>{kind}</CText>
        <Detail>{extras}</Detail>
      </BlockView>
      <IconButton
        name="trash"
        size={20}
        label={t('WASHING_MACHINE.REMOVE', { number })}
        onPress={onRemove}
        testID="btnRemoveItemWM"
      />
    </BlockView>
  );
}

/**
 * Reduces a machine to names and English texts, so that what is told does not vary with the
 * customer's language. Missing options become an empty list.
 */
const told = ({ name, text, type }: DetailWashingMachine) => ({
  name,
  text: text.en,
  type: {
    name: type.name,
    text: type.text.en,
    options: (type.options ?? []).map((option) => ({ name: option.name })),
  },
});

/** Which washing machines are cleaned: each is described, then joins the list. */
export default function PostWashingMachineStep2Screen({ onNext }: Step2Props) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const postTask = useAppSelector((state) => state.postTask);
  const chosen = useAppSelector(postTaskWM.read);
  const kinds = offeredMachines({ postTask });
  // Filtered by the present city, unlike the stored list in chosen. The rows, the counts and the
  // devices all use this one, so they agree with each other.
  const machines = chosenMachines({ postTask, postTaskWM: chosen });
  const [kindName, chooseKind] = useState(kinds[0]?.name);
  // The kind is found again by name in each render. If the offer changes and no longer has that
  // name, the first kind takes its place, and with no kinds at all there is no form.
  const kind = kinds.find(({ name }) => name === kindName) ?? kinds[0];
  const step = useServiceStep2<'WASHING_MACHINE'>({ devices: machines.map(told) }, onNext);

  // Takes the full new list, not a difference. As callers build it from machines, a stored machine
  // that this city does not offer is dropped for good at the first change. The animation is set up
  // before the dispatch, because it applies to the layout that follows.
  const change = (changed: readonly DetailWashingMachine[]) => {
    AnimationHelpers.runLayoutAnimation();
    dispatch(updateWMTasks(changed));
  };
  const readProcess = ({ text, workingProcess }: WashingMachineType) => {
    dispatch(reportClick('DetailInformation', 'ViewWorkingProcess'));
    // The English title serves as a steady name, while the translated record is kept as the text
    // to show.
    const detail = workingProcess.map(({ title, workToDo }) => ({ name: title.en, text: title, workToDo }));
    void tell('WASHING_MACHINE_PROCESS', {
      values: { type: getTextWithLocale(text, locale).toLocaleLowerCase(locale) },
      content: <WorkingProcess process={{ detail }} />,
    });
  };
  // New machines go in front: with A in the list, adding B gives B as number 1 and A as number 2.
  // Removal goes by place and not by name, since two machines may be alike and only one of them
  // should go.
  return (
    <Step2Frame step={step} isOffered={kinds.length > 0} testID="btnNextStep2WM">
      <BlockView gap={THEME.MARGIN.medium2}>
        <CText bold role="heading" size={THEME.FONT_SIZE.big}>
          {t('CHOOSE_WASHING_MACHINE')}
        </CText>
        <KindTiles
          label={t('CHOOSE_WASHING_MACHINE')}
          kinds={kinds}
          pictureOf={({ image }) => image}
          chosen={kind?.name}
          onChoose={({ name }) => chooseKind(name)}
          countOf={({ name }) => machines.filter((machine) => machine.name === name).length}
          testID={() => 'btnTabBarWM'}
        />
        {kind ? (
          <NewMachine
            key={kind.name}
            kind={kind}
            isNeeded={!machines.length}
            onAdd={(machine) => change([machine, ...machines])}
          />
        ) : null}
      </BlockView>
      {machines.length > 0 ? (
        <BlockView>
          <CText bold role="heading" size={THEME.FONT_SIZE.large} margin={{ bottom: 12 }}>
            {t('LIST_WASHING_MACHINE')}
          </CText>
          <BlockView style={styles.machines}>
            {machines.map((machine, index) => (
              <MachineRow
                // Two machines may be alike, and numbers move up.
                key={index}
                machine={machine}
                number={index + 1}
                onRemove={() => change(machines.filter((_, place) => place !== index))}
              />
            ))}
          </BlockView>
        </BlockView>
      ) : null}
      <BlockView gap={THEME.MARGIN.small3}>
        {kind?.workingProcess.length ? <ProcessButton onPress={() => readProcess(kind)} /> : null}
        <ServiceGuaranteed />
      </BlockView>
    </Step2Frame>
  );
}

const styles = StyleSheet.create({
  machines: { paddingHorizontal: 14, borderWidth: 2, borderColor: THEME.PRIMARY_COLOR, borderRadius: 15 },
  machine: { minHeight: 68, paddingVertical: 12 },
  line: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
