/*
 * Lets the customer tick members that have no group and adds them to one in a single request. add
 * first gets the level's id from findLevel, which either confirms the group from the route or lets
 * one be chosen, and then sends the ticked ids through change. Only after that has succeeded are
 * the ticks cleared and the success message shown.
 */
import '@/components/business/texts';
import { useState } from 'react';
import { addMemberToLevel } from '@/api/business';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { ListPage } from '@/components/loaded/ListPage';
import { ask } from '@/lib/dialogs/dialogs';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { go, goBack, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { change, groupsOf, own, useGroups, withoutGroup } from './company';
import { chooseGroup } from './GroupChoice';
import { MemberBusinessItem, SelectAllButton } from './parts';

/**
 * The first route brings the group's id and name as params, the second brings none. The code tells
 * them apart by that alone.
 */
type Props = ScreenProps<'ListMemberSelect'> | ScreenProps<'SelectBusinessMembers'>;

/** Puts members without a group into one: the one that the screen was opened for, else one that is chosen then. */
export default function ListMemberSelect({ route: { params } }: Props) {
  const { t } = useTranslations();
  const groups = useGroups();
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const members = withoutGroup(groups.data);
  // Picks between two empty texts: members exist but all have a group, or there are no members
  // yet.
  const hasMembers = groups.data?.levels.some(({ totalMember }) => totalMember);
  const ids = members.map(({ _id }) => _id);
  // Drops ticks of members that are no longer in the list, for instance after a reload: with a and
  // b chosen and only b and c listed, b is left. Use this and not chosen for what is sent or
  // shown.
  const selected = chosen.filter((id) => ids.includes(id));
  // Also true for an empty list, 0 being equal to 0, but the select-all and add buttons are not
  // drawn then.
  const isAll = selected.length === ids.length;

  // Undefined means that no group was settled on, and add then stops without a message.
  const findLevel = async (): Promise<string | undefined> => {
    if (!params) return (await chooseGroup(groupsOf(groups.data)))?.detail._id;
    const answer = await ask(
      'LIST_MEMBER_SELECT.CONFIRM_MESSAGE',
      { close: 'CLOSE', add: { text: 'CONFIRM', testID: 'btnConfirmAdd' } },
      { values: { name_group: params.nameLevel } },
    );
    return answer === 'add' ? params.levelId : undefined;
  };
  const add = async () => {
    const levelId = await findLevel();
    // The id is tested first, so no request goes out without a group. Backing out or failing
    // leaves the ticks in place for another try.
    if (!levelId || !(await change(() => addMemberToLevel({ ...own(), levelId, memberIds: selected })))) return;
    setChosen([]);
    // isAll still has its value from the render that add was created in, so clearing the ticks
    // just above does not affect it. Without params and with 3 of 5 ticked, the screen stays open
    // for the other two.
    if (params || isAll) goBack();
    ToastHelpers.showSuccess({ message: t('BUSINESS_ACCOUNT.ADD_MEMBER_SUCCESS') });
  };
  return (
    <Screen
      scroll={false}
      title={params?.nameLevel ?? t('BUSINESS_ACCOUNT.NO_GROUP_YET')}
      backgroundColor={THEME.BG_COLOR}
      footer={
        members.length ? (
          <PrimaryButton
            isSubmit
            title={t(params ? 'LIST_MEMBER_SELECT.TITLE' : 'MEMBER_DETAIL_BUSINESS_ACCOUNT.CHOOSE_GROUP')}
            onPress={add}
            testID="btnAddToLevel"
          />
        ) : groups.data ? (
          <PrimaryButton
            title={t('LIST_GROUP_BUSINESS_ACCOUNT.ADD_MEMBER')}
            onPress={() => go('AddMemberBusinessAccount')}
            testID="btnAddMember"
          />
        ) : null
      }
    >
      <ListPage
        {...groups}
        data={groups.data && members}
        header={
          members.length ? (
            <BlockView margin={{ bottom: THEME.MARGIN.small3 }}>
              <Needed text={!selected.length && t('CHOICE_IS_REQUIRED')}>
                <SelectAllButton isSelectAll={isAll} onPress={() => setChosen(isAll ? [] : ids)} />
              </Needed>
            </BlockView>
          ) : null
        }
        skeleton={<Skeleton shape="taskers" />}
        empty={
          <EmptyState
            picture="emptySearchPhone"
            message={t(hasMembers ? 'LIST_MEMBER_SELECT.EMPTY' : 'BUSINESS_ACCOUNT.EMPTY_MEMBER')}
          />
        }
        renderItem={({ item }) => {
          // The press builds the new choice from selected, so outdated ids also leave the state
          // with the next tap.
          const isSelected = selected.includes(item._id);
          return (
            <MemberBusinessItem
              item={item}
              isSelected={isSelected}
              onPress={() => setChosen(isSelected ? selected.filter((id) => id !== item._id) : [...selected, item._id])}
            />
          );
        }}
        testID="listMembers"
      />
    </Screen>
  );
}
