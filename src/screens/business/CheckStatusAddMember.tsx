/*
 * Shows what the backend said of each checked number and adds those who can join. The `users` come
 * ready from the route; `LOOKS` turns a status into a badge and decides whether that person can
 * join. A group chosen for a registered person is kept in `levels` by phone number, and `add`
 * brings the two together in one request after a confirmation. Success then takes this screen's
 * place and the form with the numbers is closed.
 */
import '@/components/business/texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { addMemberToBusiness } from '@/api/business';
import { Note } from '@/components/blocks/CustomWarning';
import { useMoney } from '@/components/business/useMoney';
import { OpenRow } from '@/components/buttons/OpenRow';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { Colors } from '@/lib/constants/theme.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { closeScreens, goBack, replaceWith, type ScreenProps } from '@/lib/navigation';
import type { BusinessLevelDetail, VerifiedMember } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { change, groupsOf, own, useGroups } from './company';
import { chooseGroup } from './GroupChoice';
import { Face } from './parts';

/**
 * A look without `canJoin` counts as one that cannot join.
 */
interface Look {
  text: PlainKey;
  color: string;
  ground: string;
  canJoin?: boolean;
}

const unregistered: Look = {
  text: 'CHECK_ADD_BUSINESS_ACCOUNT.NOT_REGISTERED',
  color: Colors.primary800,
  ground: THEME.COLOR.yellow1,
  canJoin: true,
};
const here: Look = { text: 'CHECK_ADD_BUSINESS_ACCOUNT.IS_MEMBER', color: THEME.COLOR.blue, ground: '#EBF4FF' };
const elsewhere: Look = {
  text: 'CHECK_ADD_BUSINESS_ACCOUNT.IS_OTHER_MEMBER',
  color: THEME.COLOR.red,
  ground: THEME.COLOR.red2,
};
/**
 * The two types work together. `satisfies` makes the compiler ask for an entry for each known
 * status, while `Partial<Record<string, Look>>` makes a lookup possibly undefined, so callers must
 * handle a status that is not listed.
 */
const LOOKS: Partial<Record<string, Look>> = {
  // Where the backend says nothing.
  '': { ...unregistered, canJoin: false },
  NOT_REGISTERED: unregistered,
  REGISTERED: {
    text: 'CHECK_ADD_BUSINESS_ACCOUNT.REGISTERED',
    color: THEME.COLOR.green,
    ground: THEME.COLOR.lightGreen1,
    canJoin: true,
  },
  IS_MEMBER: here,
  IS_BUSINESS: here,
  IS_OTHER_MEMBER: elsewhere,
  IS_OTHER_BUSINESS: elsewhere,
} satisfies Record<VerifiedMember['status'] | '', Look>;

interface ItemStatusProps {
  item: VerifiedMember;
  /**
   * Absent until a group has been chosen; the row then shows an invitation to choose.
   */
  level?: BusinessLevelDetail;
  onChooseGroup: () => unknown;
}

/**
 * Only a `REGISTERED` person gets a face, a name and a choice of group. An unregistered number can
 * join too, but without a group.
 */
function ItemStatus({ item: { phone, status, name, avatar }, level, onChooseGroup }: ItemStatusProps) {
  const { t } = useTranslations();
  const money = useMoney();
  // A newer backend may know other states.
  const look = LOOKS[status];
  // With no look the card still shows the phone number, just without a badge.
  return (
    <BlockView style={styles.card} testID={`status_${phone}`}>
      <BlockView row horizontal jBetween gap={THEME.MARGIN.small3}>
        <CText bold size={16}>
          {phone}
        </CText>
        {look ? (
          <BlockView flexShrink style={[styles.badge, { backgroundColor: look.ground }]}>
            <CText bold center size={12} color={look.color} numberOfLines={2}>
              {t(look.text)}
            </CText>
          </BlockView>
        ) : null}
      </BlockView>
      {status === 'REGISTERED' ? (
        <>
          <BlockView row horizontal gap={THEME.MARGIN.small3}>
            <Face avatar={avatar} />
            <CText bold flex numberOfLines={2}>
              {name}
            </CText>
          </BlockView>
          <OpenRow
            left={<Icon name="icBusinessMember" size={20} color={THEME.COLOR.black3} />}
            title={
              level ? `${level.name} - ${money(level.amount)}` : t('CHECK_ADD_BUSINESS_ACCOUNT.CONTENT_CHOOSE_OPTION')
            }
            isEmpty={!level}
            onPress={onChooseGroup}
            testID={`chooseGroup_${phone}`}
          />
        </>
      ) : null}
    </BlockView>
  );
}

/** What each number is to the company, before those who can join do. */
export default function CheckStatusAddMember({ route }: ScreenProps<'CheckStatusAddMember'>) {
  const { t } = useTranslations();
  const { users } = route.params;
  const groups = groupsOf(useGroups().data);
  // Keyed by phone because a user may have no `_id`. The whole detail is kept, as the row shows
  // the name and amount and `add` needs the id.
  const [levels, setLevels] = useState<Readonly<Record<string, BusinessLevelDetail>>>({});
  // An unknown status gives undefined here and is left out. Of `REGISTERED`, `IS_MEMBER` and
  // `NOT_REGISTERED`, the first and third stay, so the confirmation counts 2.
  const joining = users.filter(({ status }) => LOOKS[status]?.canJoin);

  const choose = async (phone: string) => {
    // The present choice is passed along by its id, or undefined where there is none yet.
    const group = await chooseGroup(groups, levels[phone]?._id);
    // Closing the choice without a group keeps the earlier one. The update starts from the latest
    // levels, since the wait may have outlived the render that this function belongs to.
    if (group) setLevels((before) => ({ ...before, [phone]: group.detail }));
  };
  // Used for going back only while somebody could still join; with nobody to lose, the screen
  // closes without asking.
  const leave = async () => {
    const answer = await ask('CHECK_ADD_BUSINESS_ACCOUNT.TITLE_MODAL_CANCEL', {
      leave: 'CHECK_ADD_BUSINESS_ACCOUNT.CANCEL',
      stay: 'CHECK_ADD_BUSINESS_ACCOUNT.CONFIRM',
    });
    // Any answer but `leave` stays here, including none at all.
    if (answer === 'leave') goBack();
  };
  const add = async () => {
    const answer = await ask(
      'CHECK_ADD_BUSINESS_ACCOUNT.TITLE_MODAL_CONFIRM',
      { close: 'CLOSE', add: { text: 'CONFIRM', testID: 'btnConfirmAdd' } },
      { values: { count: joining.length } },
    );
    if (answer !== 'add') return;
    // Everybody in `joining` is sent, with or without a group. An unregistered number without an
    // id goes as an empty `userId`, an empty `levelId` and its phone, so the phone is what
    // identifies it.
    const memberInfos = joining.map(({ _id = '', phone }) => ({
      userId: _id,
      levelId: levels[phone]?._id ?? '',
      phone,
    }));
    // When the change does not succeed, the screen stays as it is, with the chosen groups kept for
    // another try.
    if (!(await change(() => addMemberToBusiness({ ...own(), memberInfos })))) return;
    replaceWith('Success', { title: t('ADD_MEMBER_SUCCESS.TITLE'), subTitle: t('ADD_MEMBER_SUCCESS.DESCRIPTION') });
    // The form still lies below `Success`. Closing it means that going back from there does not
    // return to numbers already added.
    closeScreens('AddMemberBusinessAccount');
  };
  return (
    <Screen
      title={t('LIST_GROUP_BUSINESS_ACCOUNT.ADD_MEMBER')}
      onBack={joining.length ? leave : goBack}
      footer={
        <PrimaryButton
          title={t('CHECK_ADD_BUSINESS_ACCOUNT.CONTINUE')}
          disabled={!joining.length}
          onPress={add}
          testID="btnAddMembers"
        />
      }
    >
      <CText bold size={THEME.FONT_SIZE.big} role="heading">
        {t('CHECK_ADD_BUSINESS_ACCOUNT.TITLE')}
      </CText>
      <CText color={THEME.COLOR.black3} margin={{ top: THEME.MARGIN.tiny3, bottom: THEME.MARGIN.large2 }}>
        {t('CHECK_ADD_BUSINESS_ACCOUNT.DESCRIPTION')}
      </CText>
      <BlockView gap={THEME.MARGIN.medium2}>
        {users.map((user) => (
          <ItemStatus
            key={user.phone}
            item={user}
            level={levels[user.phone]}
            onChooseGroup={() => choose(user.phone)}
          />
        ))}
        {users.some(({ status }) => status === 'NOT_REGISTERED') ? (
          <Note content={t('CHECK_ADD_BUSINESS_ACCOUNT.DESCRIPTION2')} />
        ) : null}
      </BlockView>
    </Screen>
  );
}

/**
 * The badge may shrink and wrap to two lines, so a long status does not push the phone number out
 * of the row.
 */
const styles = StyleSheet.create({
  card: {
    gap: THEME.MARGIN.small3,
    padding: 15,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: 20,
  },
  badge: { paddingHorizontal: THEME.MARGIN.small3, paddingVertical: 4, borderRadius: THEME.BORDER_RADIUS_XXL },
});
