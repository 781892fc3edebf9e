/*
 * Lets the customer pick one group from a radio list in a dialog and gives the pick back as a
 * promise. chooseGroup opens the dialog with ask and passes its answer callback down as onChoose,
 * so the component itself knows nothing of dialogs. A tap on a row changes local state alone; the
 * group goes out when the confirm button is pressed. With no groups there is just a message and a
 * close button, which answers with undefined.
 */
import { useState } from 'react';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { SheetList } from '@/components/panels/SheetList';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { Group } from './company';
import { LevelItem } from './parts';

interface GroupChoiceProps {
  groups: readonly Group[];
  currentLevelId?: string;
  onChoose: (group?: Group) => void;
}

function GroupChoice({ groups, currentLevelId, onChoose }: GroupChoiceProps) {
  const { t } = useTranslations();
  // Starts on the current level's id, so that group is marked when the list opens. A later change
  // of the prop is not followed, as useState reads its argument at the first render only.
  const [id, choose] = useState(currentLevelId);
  // An id that none of the groups has leaves this undefined, and the text about the required
  // choice is shown.
  const chosen = groups.find(({ detail }) => detail._id === id);
  if (!groups.length) {
    return (
      <BlockView gap={THEME.MARGIN.large}>
        <CText>{t('BUSINESS_ACCOUNT.EMPTY_LEVEL_CREATE')}</CText>
        <PrimaryButton type="secondary" title={t('CLOSE')} onPress={() => onChoose()} />
      </BlockView>
    );
  }
  return (
    <BlockView gap={THEME.MARGIN.small2}>
      <CText color={THEME.COLOR.black3}>{t('BUSINESS_ACCOUNT.DES_SELECT_LEVEL_MEMBER')}</CText>
      <Needed text={!chosen && t('CHOICE_IS_REQUIRED')}>
        <SheetList frame={236}>
          <BlockView role="radiogroup" gap={THEME.MARGIN.small2}>
            {groups.map((group) => (
              <LevelItem
                key={group.detail._id}
                mark="radio"
                item={group}
                isSelected={group === chosen}
                onPress={() => choose(group.detail._id)}
              />
            ))}
          </BlockView>
        </SheetList>
      </Needed>
      <PrimaryButton
        title={t('CONFIRM')}
        isSubmit
        onPress={() => onChoose(chosen)}
        style={{ marginTop: THEME.MARGIN.small2 }}
        testID="btnConfirmGroup"
      />
    </BlockView>
  );
}

/** One of the company's groups; nothing when the customer leaves it as it is. */
export const chooseGroup = (groups: readonly Group[], currentLevelId?: string): Promise<Group | undefined> =>
  ask<Group | undefined>('BUSINESS_ACCOUNT.SELECT_LEVEL_MEMBER', (answer) => (
    <GroupChoice groups={groups} currentLevelId={currentLevelId} onChoose={answer} />
  ));
