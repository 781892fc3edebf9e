/*
 * Shows one group with its members and lets a manager rename it, change its amount, delete it or
 * go on to add members. The route says which group, but the loaded list of groups has the current
 * values; the route's copy serves only until that list is there. Edits are kept apart in `typed`
 * and laid over the loaded values, and whether the two differ decides if the footer offers to save
 * or to add members. Saving and deleting both ask first and then run through `change`.
 */
import '@/components/business/texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { removeBusinessLevel } from '@/api/business';
import { Skeleton } from '@/components/blocks/skeletons';
import { FactLine } from '@/components/booking/confirm/FactLine';
import { useMoney } from '@/components/business/useMoney';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { ListPage } from '@/components/loaded/ListPage';
import { CText } from '@/components/text/CText';
import { ask } from '@/lib/dialogs/dialogs';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { go, goBack, type ScreenProps } from '@/lib/navigation';
import type { BusinessLevelDetail, LevelFields } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { change, groupsOf, own, updateGroup, useGroups } from './company';
import { GroupFields } from './GroupFields';
import { Face, Gone } from './parts';

/** What changes, and only that. */
function GroupChangeSummary({
  before,
  after,
}: {
  before: BusinessLevelDetail;
  /**
   * The id is left out because the edited fields have none; only name and amount are compared.
   */
  after: Omit<BusinessLevelDetail, '_id'>;
}) {
  const { t } = useTranslations();
  const money = useMoney();
  return (
    <Card style={styles.summary}>
      {before.name === after.name ? null : <FactLine label={t('EDIT_GROUP.GROUP_NAME')} value={after.name} />}
      {before.amount === after.amount ? null : (
        <FactLine label={t('EDIT_GROUP.ZUPAY_COMFIRM')} value={money(after.amount)} />
      )}
    </Card>
  );
}

/** One group: its name, its amount, its members. */
export default function EditGroup({ route }: ScreenProps<'EditGroup'>) {
  const { t } = useTranslations();
  const money = useMoney();
  const { data, hasFailed, load } = useGroups();
  // Taken from the route and not from the loaded group, as it is needed to find that group.
  const { _id: levelId } = route.params.item.detail;
  const group = groupsOf(data).find(({ detail }) => detail._id === levelId);
  const detail = group?.detail ?? route.params.item.detail;
  // Holds only the fields that were touched. An untouched field therefore follows the loaded group
  // when that is refreshed.
  const [typed, setTyped] = useState<Partial<LevelFields>>({});
  // Later spreads win: a group 'Sales' of 300 with `typed` as `{ amount: 500 }` gives 'Sales' and
  // 500.
  const form = { name: detail.name, amount: detail.amount, ...typed };
  // `form` keeps the spaces for the input, while `fields` is what gets compared, shown in the
  // summary and saved.
  const fields = { ...form, name: form.name.trim() };
  // Compares values, not whether something was typed: 'Sales ' trims back to 'Sales' and counts as
  // no change, and so does retyping the old amount.
  const hasChanged = fields.name !== detail.name || fields.amount !== detail.amount;

  const save = async () => {
    const answer = await ask(
      'EDIT_GROUP.Q_SAVE',
      { close: 'CLOSE', save: { text: 'CONFIRM', testID: 'btnConfirmChange' } },
      { content: <GroupChangeSummary before={detail} after={fields} /> },
    );
    // `change` runs only after a yes, since `||` stops at the first true test. If it does not
    // succeed, `typed` is kept and the save button stays.
    if (answer !== 'save' || !(await change(() => updateGroup(detail, fields)))) return;
    // Drops the edits, so that the inputs show the loaded group again and the footer returns to
    // adding members.
    setTyped({});
    ToastHelpers.showSuccess({ message: t('MEMBER_DETAIL_BUSINESS_ACCOUNT.SUCCESS_UPDATE_GROUP') });
  };
  const remove = async () => {
    const answer = await ask(
      'EDIT_GROUP.TITLE_MODAL_REMOVE_GROUP',
      { keep: 'CLOSE', remove: { text: 'DELETE', testID: 'btnConfirmDelete' } },
      { values: { nameLevels: detail.name } },
    );
    // `goBack` is handed to `change` and not called here, so this function does not leave the page
    // by itself when the removal was refused or has failed.
    if (answer === 'remove') await change(() => removeBusinessLevel({ ...own(), levelId }), goBack);
  };
  // Once the list has loaded without this group, for instance after its deletion elsewhere, there
  // is nothing to edit. While `data` is still missing the page goes on with the route's copy. This
  // return must stay below all the hooks.
  if (data && !group) return <Gone title={detail.name} />;
  // Built once and given to the list both as its footer and within its empty state, so a group
  // without members can be deleted too.
  const removal = (
    <Touchable onPress={remove} style={styles.remove} testID="btnDeleteGroup">
      <Icon name="imgIconDelete" size={20} color={THEME.COLOR.red} />
      <CText bold color={THEME.COLOR.red}>
        {t('EDIT_GROUP.DELETE')}
      </CText>
    </Touchable>
  );
  // The screen's own scrolling is off because `ListPage` holds the fields, the members and the
  // delete button as one list. A member opened from here is passed `isGroupEmpty: false`, as the
  // group has at least that one.
  return (
    <Screen
      scroll={false}
      title={detail.name}
      footer={
        hasChanged ? (
          <PrimaryButton title={t('EDIT_GROUP.SAVE')} isSubmit onPress={save} testID="btnSaveGroup" />
        ) : (
          <PrimaryButton
            title={t('LIST_GROUP_BUSINESS_ACCOUNT.ADD_MEMBER')}
            onPress={() => go('ListMemberSelect', { levelId, nameLevel: detail.name })}
            testID="btnAddToGroup"
          />
        )
      }
    >
      <ListPage
        isPlain
        data={group?.members ?? []}
        hasFailed={hasFailed}
        load={load}
        header={
          <>
            <GroupFields form={form} onChange={(fields) => setTyped({ ...typed, ...fields })} />
            <CText bold size={THEME.FONT_SIZE.large} role="heading" style={styles.heading}>
              {t('BUSINESS_ACCOUNT.QUANTITY')}
            </CText>
          </>
        }
        skeleton={<Skeleton shape="taskers" />}
        empty={
          <BlockView padding={{ horizontal: THEME.MARGIN.medium2 }}>
            <CText color={THEME.COLOR.black3}>{t('BUSINESS_ACCOUNT.EMPTY_MEMBER')}</CText>
            {removal}
          </BlockView>
        }
        renderItem={({ item: member }) => (
          <Touchable
            onPress={() => go('MemberDetailBusinessAccount', { item: member, isGroupEmpty: false })}
            style={styles.member}
            testID={`member_${member._id}`}
          >
            <Face avatar={member.avatar} size={44} />
            <BlockView flex>
              <CText bold numberOfLines={1}>
                {member.name}
              </CText>
              <CText size={12} color={THEME.COLOR.black3}>
                {money(member.zuPay)}
              </CText>
            </BlockView>
            <Icon bold name="chevron-right" size={16} color={THEME.COLOR.grey} />
          </Touchable>
        )}
        footer={removal}
        testID="groupMembers"
      />
    </Screen>
  );
}

/**
 * Member rows have a least height only, so they can grow with large text.
 */
const styles = StyleSheet.create({
  summary: { gap: THEME.MARGIN.small3 },
  heading: { marginTop: THEME.MARGIN.large3, marginBottom: THEME.MARGIN.small2 },
  member: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 68,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  remove: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: THEME.MARGIN.small2,
    minHeight: 44,
    marginTop: THEME.MARGIN.large2,
  },
});
