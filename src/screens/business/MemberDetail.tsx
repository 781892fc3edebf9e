/*
 * Draws one member of a business account and lets the user change or end that member's place in
 * it. The member comes in with the route, but an entry with the same id in the loaded groups takes
 * precedence, so the page follows the groups once they arrive. The actions that change something
 * put a choice or question to the user first, then run their request through `change`, and show a
 * toast only when that gives a truthy result. Loaded groups that don't hold the member turn the
 * whole page into `Gone`.
 */
import '@/components/business/texts';
import { StyleSheet } from 'react-native';
import { removeMemberFromGroup, updateGroupName } from '@/api/business';
import { useMoney } from '@/components/business/useMoney';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { go, goBack, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { InfoRow } from './CompanyFacts';
import { change, groupsOf, leaveCompany, levelOf, moneyLeft, own, useGroups } from './company';
import { chooseGroup } from './GroupChoice';
import { Face, Gone, useLevelName } from './parts';

interface ActionProps {
  icon: IconName;
  title: string;
  /**
   * Typed `unknown` so that plain and async handlers both fit; the button hands it to `Touchable`
   * as it is.
   */
  callback: () => unknown;
  /** It takes something away. */
  isGrave?: boolean;
  testID: string;
}

const MemberDetailActionButton = ({ icon, title, callback, isGrave, testID }: ActionProps) => (
  <Touchable onPress={callback} style={styles.action} testID={testID}>
    <Icon name={icon} size={24} color={isGrave ? THEME.COLOR.red : THEME.COLOR.black3} />
    <CText flex color={isGrave ? THEME.COLOR.red : THEME.COLOR.black}>
      {title}
    </CText>
  </Touchable>
);

/** One member: what is in the wallet from the company, the group, and ways to change that. */
export default function MemberDetailBusinessAccount({ route }: ScreenProps<'MemberDetailBusinessAccount'>) {
  const { t } = useTranslations();
  const money = useMoney();
  const levelName = useLevelName();
  const { data } = useGroups();
  const { _id: memberId } = route.params.item;
  // Undefined in two cases: the groups aren't loaded yet, or they are and none holds this id. The
  // check of `data` before the render tells the two apart.
  const level = levelOf(data, memberId);
  // The route's copy lets the page draw at once, before the groups arrive, and may be older than
  // what they say.
  const member = level?.members.find(({ _id }) => _id === memberId) ?? route.params.item;
  const { name } = member;
  // Without a detail the member counts as having no group: the page then offers to choose one
  // instead of changing it, and the button for leaving a group isn't drawn.
  const detail = level?.detail;

  const say = (message: string) => ToastHelpers.showSuccess({ message });
  const sayGroup = () => say(t('MEMBER_DETAIL_BUSINESS_ACCOUNT.SUCCESS_UPDATE_GROUP'));
  // The present group's id goes along to the choice. Closing the choice, or picking the group the
  // member is already in, ends here without a request.
  const choose = async () => {
    const group = await chooseGroup(groupsOf(data), detail?._id);
    if (!group || group.detail._id === detail?._id) return;
    // `levelId` is the group to move into here, while in `leaveGroup` it is the one to leave.
    if (await change(() => updateGroupName({ ...own(), memberId, levelId: group.detail._id }))) sayGroup();
  };
  const leaveGroup = async () => {
    const answers = { keep: 'CLOSE', leave: { text: 'CONFIRM', testID: 'btnConfirmLeave' } } as const;
    const answer = await ask('MEMBER_DETAIL_BUSINESS_ACCOUNT.Q_LEAVE_GROUP', answers, { values: { name } });
    // The button exists only with a detail, but the check is still needed for the type, as the
    // request below reads `detail._id`.
    if (answer !== 'leave' || !detail) return;
    if (await change(() => removeMemberFromGroup({ ...own(), levelId: detail._id, memberIds: [memberId] }))) sayGroup();
  };
  const leaveBusiness = async () => {
    // The amount has to be known before the question, because the question names it. If it can't
    // be fetched, the error is shown and nothing is asked, so no one confirms without seeing what
    // is left in the wallet.
    const left = await withLoading(() => moneyLeft(memberId));
    if (!left.isSuccess) return handleError(left.error);
    const answers = { keep: 'CLOSE', leave: { text: 'CONFIRM', testID: 'btnConfirmLeave' } } as const;
    const values = { name, amount: money(left.data) };
    const answer = await ask('MEMBER_DETAIL_BUSINESS_ACCOUNT.Q_LEAVE_BUSINESS', answers, { values });
    // `goBack` is handed to `change` instead of being called here, so leaving the page is part of
    // the change. Closing the question or a falsy result ends without the toast.
    if (answer !== 'leave' || !(await change(() => leaveCompany(memberId), goBack))) return;
    say(t('MEMBER_DETAIL_BUSINESS_ACCOUNT.GONE', { name }));
  };
  // Waiting for `data` matters: without it the page would show `Gone` during the first load,
  // although the route's copy can already be drawn.
  if (data && !level) return <Gone title={t('MEMBER_DETAIL_BUSINESS_ACCOUNT.TITLE')} />;
  return (
    <Screen title={t('MEMBER_DETAIL_BUSINESS_ACCOUNT.TITLE')}>
      <BlockView center gap={THEME.MARGIN.small3} margin={{ bottom: THEME.MARGIN.large2 }}>
        <Face avatar={member.avatar} size={96} />
        <CText bold center size={THEME.FONT_SIZE.large2} role="heading">
          {name}
        </CText>
      </BlockView>
      <BlockView gap={THEME.MARGIN.medium2} margin={{ bottom: THEME.MARGIN.large2 }}>
        <InfoRow title={t('PHONE_NUMBER')} value={member.phone} />
        <InfoRow title={t('LIST_GROUP_BUSINESS_ACCOUNT.ZUPAY')} value={money(member.zuPay)} />
        <InfoRow title={t('EDIT_GROUP.GROUP')} value={levelName(level)} />
      </BlockView>
      <MemberDetailActionButton
        icon="icVat"
        title={t('MEMBER_DETAIL_BUSINESS_ACCOUNT.HISTORY')}
        callback={() => go('HistoryTransaction', { _id: memberId, title: name })}
        testID="btnMemberHistory"
      />
      <MemberDetailActionButton
        icon="icBusinessMember"
        title={t(
          detail ? 'MEMBER_DETAIL_BUSINESS_ACCOUNT.CHANGE_GROUP' : 'MEMBER_DETAIL_BUSINESS_ACCOUNT.CHOOSE_GROUP',
        )}
        callback={choose}
        testID="btnChooseGroup"
      />
      {detail ? (
        <MemberDetailActionButton
          icon="icClose"
          title={t('MEMBER_DETAIL_BUSINESS_ACCOUNT.LEAVE_GROUP')}
          callback={leaveGroup}
          testID="btnLeaveGroup"
        />
      ) : null}
      <MemberDetailActionButton
        isGrave
        icon="imgIconDelete"
        title={t('MEMBER_DETAIL_BUSINESS_ACCOUNT.LEAVE_BUSINESS')}
        callback={leaveBusiness}
        testID="btnLeaveBusiness"
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  action: { flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small3, minHeight: 56 },
});
