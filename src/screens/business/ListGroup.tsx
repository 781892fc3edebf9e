/*
 * Shows a company's balance and groups, and is the starting point for adding members, making
 * groups and moving money. A single useGroups result feeds the whole page. While the phone field
 * is empty there are two buttons and a card for each group; once something is typed, ResultSearch
 * takes their place and filters the members already loaded, without a request. A level without
 * detail holds the members that have no group, and so its card leads elsewhere than that of a real
 * group.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { useMoney } from '@/components/business/useMoney';
import { PillButton } from '@/components/buttons/PillButton';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { CTextInput } from '@/components/inputs/CTextInput';
import { BlockView, MOST_OF_ROW, useInsets } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { Grid } from '@/components/layout/Grid';
import { Screen } from '@/components/layout/Screen';
import { HeaderIcon } from '@/components/layout/ScreenHeader';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { CText } from '@/components/text/CText';
import { go } from '@/lib/navigation';
import type { BusinessLevelsData, BusinessMember } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { type BusinessLevel, useGroups, useOwn } from './company';
import { BoxBalanceTop, Face, LevelFacts, useLevelName } from './parts';

/**
 * Shared by the row of faces and by moreThanShown. If the two used different numbers, the faces
 * and the count next to them would no longer add up to the members of the level.
 */
const SHOWN = 5;

/** How many more there are than faces. */
export function moreThanShown(members: number): string | null {
  // For 8 members this is 3 and the text is '+3'. For 5 or fewer it is 0 or less, and null tells
  // the card to draw no count. 1005 members still give '+1000', and from 1006 on the text is
  // '999+'.
  const more = members - SHOWN;
  return more <= 0 ? null : more > 1000 ? '999+' : `+${more}`;
}

/**
 * isGroupEmpty tells the next screen that the member has no group, not that a group has no
 * members. It is also true when no level is passed.
 */
const openMember = (item: BusinessMember, level?: BusinessLevel) =>
  go('MemberDetailBusinessAccount', { item, isGroupEmpty: !level?.detail });

function GroupCard({ level }: { level: BusinessLevel }) {
  // useLevelName returns a function, which is called right away here. ResultSearch keeps the
  // function instead, since it has a level to name for each row.
  const name = useLevelName()(level);
  // A level that comes without a members list is treated as having an empty one, so its card is
  // just the heading. The count beside the faces comes from the length of this list, while
  // totalMember is only passed on to the edit screen.
  const { detail, totalMember, members = [] } = level;
  // A real group opens for editing. The level without detail has nothing to edit, so it opens the
  // screen where its members are put into a group. The heading and the count beside the faces both
  // use this.
  const open = () =>
    detail ? go('EditGroup', { title: name, item: { detail, totalMember } }) : go('SelectBusinessMembers');
  const more = moreThanShown(members.length);
  return (
    <BlockView style={styles.card}>
      <Touchable onPress={open} style={styles.heading} testID={`group_${detail?._id ?? 'none'}`}>
        <BlockView flex>
          <CText bold size={16} numberOfLines={2}>
            {name}
          </CText>
          <LevelFacts item={level} />
        </BlockView>
        <Icon bold name="chevron-right" size={16} color={THEME.COLOR.black3} />
      </Touchable>
      {members.length ? (
        <BlockView row style={styles.faces}>
          {members.slice(0, SHOWN).map((member) => (
            <Touchable
              key={member._id}
              onPress={() => openMember(member, level)}
              aria-label={member.name}
              style={styles.face}
              testID={`face_${member._id}`}
            >
              <Face avatar={member.avatar} size={52} />
            </Touchable>
          ))}
          {more ? (
            <Touchable onPress={open} aria-label={more} style={[styles.face, styles.more]}>
              <CText bold>{more}</CText>
            </Touchable>
          ) : null}
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/** The first digit fits everybody. */
const FOUND = 30;

/** Members whose number holds what is typed. */
function ResultSearch({ phone, data }: { phone: string; data: BusinessLevelsData }) {
  const { t } = useTranslations();
  const money = useMoney();
  const name = useLevelName();
  // How many rows are drawn. Each press adds 30: with 70 found, the list shows 30, then 60, then
  // all 70, and the button goes away because 70 is not more than 90. Typing further does not set
  // it back; it starts afresh only once the field has been emptied, as that unmounts this
  // component.
  const [room, setRoom] = useState(FOUND);
  // Each hit keeps its level, which the row needs for the group name and openMember for the route.
  // The text may stand anywhere in the number, so '12' finds both 0912 and 1234. Results follow
  // the order of the levels, and of the members within them.
  const found = data.levels.flatMap((level) =>
    level.members.filter((member) => member.phone.includes(phone)).map((member) => ({ member, level })),
  );
  // Stays below the hooks, which React needs in the same order at each render.
  if (!found.length) return <EmptyState picture="emptySearchPhone" message={t('LIST_GROUP_BUSINESS_ACCOUNT.EMPTY')} />;
  // Cut before the rows are built: the ScrollView around them renders all of its children, on
  // screen or not, so a short search text could otherwise draw the whole company.
  const rows = found.slice(0, room).map(({ member, level }) => (
    <Touchable
      key={member._id}
      onPress={() => openMember(member, level)}
      style={[styles.card, styles.found]}
      testID={`found_${member._id}`}
    >
      <Face avatar={member.avatar} />
      <BlockView flex row horizontal jBetween columnGap={THEME.MARGIN.small3}>
        <BlockView flex style={MOST_OF_ROW}>
          <CText bold size={16} numberOfLines={1}>
            {member.name}
          </CText>
          <CText size={12} color={THEME.COLOR.black3}>
            {member.phone}
          </CText>
          <CText size={12} color={THEME.COLOR.black3} numberOfLines={1}>
            {name(level)}
          </CText>
        </BlockView>
        <CText bold>{money(member.zuPay)}</CText>
      </BlockView>
    </Touchable>
  ));
  return (
    <>
      {rows}
      {found.length > room ? (
        <PillButton
          title={t('SEE_MORE')}
          onPress={() => setRoom(room + FOUND)}
          style={{ alignSelf: 'center' }}
          testID="btnMoreFound"
        />
      ) : null}
    </>
  );
}

/**
 * Titles for the services that have their own; for another service the screen takes the general
 * title. The check with in comes before the cast, so the lookup never misses.
 */
const TITLES = {
  zuBenefit: 'BUSINESS_PROFILE.ZUBENEFIT_TITLE',
  zuFlexible: 'BUSINESS_PROFILE.ZUFLEXIBLE_TITLE',
} as const;

/** A company's groups with their members, and all that can be done for them. */
export default function ListGroupBusinessAccount() {
  const { t } = useTranslations();
  // The Screen is told not to scroll, as the page has its own ScrollView. That one adds this inset
  // to its bottom padding, which keeps the last card clear of the edge of the display.
  const { bottom } = useInsets();
  // A real group gets a card even with no members, while the level without detail gets one only if
  // totalMember is not 0. When no level passes that test, the empty state is shown instead. The
  // card without detail has the key 'none', so the list may hold just one such level.
  const groups = useGroups();
  const [, service] = useOwn();
  // Undefined without a business in the store, which counts as false and gives the button its
  // wider title.
  const isTopUpOnly = useAppSelector(AppSelector.business)?.isDisableRevoke;
  // Kept in the screen and not inside the loaded part, so the typed text outlasts a reload of the
  // groups.
  const [phone, setPhone] = useState('');
  // keyboardShouldPersistTaps lets a tap on a found member work while the keyboard is open; by
  // default the first tap would only close the keyboard.
  return (
    <Screen
      scroll={false}
      title={t(service in TITLES ? TITLES[service as keyof typeof TITLES] : 'BUSINESS_PROFILE.TITLE')}
      backgroundColor={THEME.BG_COLOR}
      action={
        <HeaderIcon
          name="icVat"
          color={THEME.COLOR.black}
          label={t('BUSINESS_ACCOUNT.TITLE_BUSINESS_TRANSACTION')}
          onPress={() => go('TransactionBusiness')}
          testID="btnStatement"
        />
      }
    >
      <LoadedPage
        {...groups}
        skeleton={
          <BlockView padding={16}>
            <Skeleton shape="taskers" />
          </BlockView>
        }
      >
        {(data) => (
          <ScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[styles.page, { paddingBottom: THEME.MARGIN.large2 + bottom }]}
          >
            <BoxBalanceTop
              balance={data.balance}
              button={{
                title: t(isTopUpOnly ? 'BUSINESS_ACCOUNT.TOP_UP' : 'LIST_GROUP_BUSINESS_ACCOUNT.TRANSACTION'),
                // The destination is the same for both titles; isTopUpOnly changes nothing but the
                // text.
                onPress: () => go('TransactionsBusinessAccount'),
                testID: 'btnTransfer',
              }}
            />
            <CTextInput
              value={phone}
              onChangeText={setPhone}
              placeholder={t('LIST_GROUP_BUSINESS_ACCOUNT.SEARCH')}
              aria-label={t('LIST_GROUP_BUSINESS_ACCOUNT.SEARCH')}
              validType="phone"
              skipValidation
              keyboardType="phone-pad"
              maxLength={15}
              leftIcon={<Icon name="iconSearch" size={20} color={THEME.COLOR.black3} style={styles.lens} />}
              containerStyle={styles.search}
              inputContainerStyle={styles.field}
              testID="searchMember"
            />
            {phone ? (
              <ResultSearch phone={phone} data={data} />
            ) : (
              <>
                <Grid gap={THEME.MARGIN.small2}>
                  <PrimaryButton
                    flex={1}
                    type="outline"
                    title={t('LIST_GROUP_BUSINESS_ACCOUNT.ADD_MEMBER')}
                    titleProps={{ size: 14 }}
                    left={<Icon name="icFollowUser" size={20} />}
                    onPress={() => go('AddMemberBusinessAccount')}
                    style={styles.action}
                    testID="btnAddMember"
                  />
                  <PrimaryButton
                    flex={1}
                    type="outline"
                    title={t('LIST_GROUP_BUSINESS_ACCOUNT.NEW_GROUP')}
                    titleProps={{ size: 14 }}
                    left={<Icon name="iconPlus" size={20} />}
                    onPress={() => go('CreateGroup')}
                    style={styles.action}
                    testID="btnNewGroup"
                  />
                </Grid>
                {data.levels.some(({ detail, totalMember }) => detail || totalMember) ? (
                  data.levels.map((level) =>
                    level.detail || level.totalMember ? (
                      <GroupCard key={level.detail?._id ?? 'none'} level={level} />
                    ) : null,
                  )
                ) : (
                  <EmptyState picture="imgRegisterBusiness" message={t('LIST_GROUP_BUSINESS_ACCOUNT.FIRST')} />
                )}
              </>
            )}
          </ScrollView>
        )}
      </LoadedPage>
    </Screen>
  );
}

/**
 * A face of 52 with 2 of padding on each side is 56 wide, and the margin of -8 makes the next one
 * start 48 further on. The radius of 28 is half of 56, and the count has the same width so that it
 * fits the row. The 2 taken off paddingLeft makes up for the ring, which lines the first picture
 * up with the heading. A change to the face size has to be carried through all of these.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: THEME.MARGIN.medium2, padding: THEME.MARGIN.medium2 },
  search: { paddingHorizontal: 0, paddingVertical: 0 },
  field: { backgroundColor: THEME.COLOR.white },
  lens: { marginLeft: 15 },
  action: { paddingHorizontal: THEME.MARGIN.small2, paddingVertical: 13 },
  card: { ...cardStyle },
  heading: { flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small3, padding: THEME.MARGIN.medium2 },
  faces: { paddingLeft: THEME.MARGIN.medium2 - 2, paddingBottom: THEME.MARGIN.medium2 },
  // A white ring parts those that overlap.
  face: { marginRight: -8, padding: 2, borderRadius: 28, backgroundColor: THEME.COLOR.white },
  more: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    borderWidth: 2,
    borderColor: THEME.COLOR.white,
    backgroundColor: THEME.COLOR.lightGrey3,
  },
  found: { flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small3, padding: THEME.MARGIN.medium2 },
});
