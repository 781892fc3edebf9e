/*
 * Draws the pieces that the screens of a company's account have in common: the balance, faces,
 * names of groups, and cards to choose a group or a member from. The pieces keep no selection of
 * their own; they show what they are given and report a press, so the screen around them owns what
 * is chosen. Both kinds of card are built on one marked card, which gives them the same look and
 * the same role for screen readers. The import without a name is there for what it does when it
 * loads, so it must not be dropped as unused.
 */
import '@/components/business/texts';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { DataNotFound } from '@/components/blocks/StatePage';
import { useMoney } from '@/components/business/useMoney';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { FakeCheckbox, FakeRadio } from '@/components/choices/marks';
import { CachedImage } from '@/components/images/CachedImage';
import { IconImage } from '@/components/images/FastImage';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { goBack } from '@/lib/navigation';
import type { BusinessMember } from '@/lib/records/business.ts';
import { getAvatar } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, type PlainKey, useTranslations } from '@/lib/translations';
import type { BusinessLevel, Group } from './company';

/**
 * The button is handed on whole to PrimaryButton, so its fields have to keep the names that
 * PrimaryButton takes.
 */
interface BoxBalanceTopProps {
  balance?: number;
  /** Left out where there is nothing to do with it. */
  button?: { title: string; onPress: () => unknown; testID: string };
}

/** What is in a wallet of the company, and what can be done with it. */
export function BoxBalanceTop({ balance, button }: BoxBalanceTopProps) {
  const { t } = useTranslations();
  const money = useMoney();
  // On small phones the amount needs the room beside the button.
  const hasIcon = useWindowDimensions().width >= 375 || !button;
  // At a width of 360 the icon gives way to a button but stays where there is none; from 375 on
  // both fit. The amount keeps to one line and shrinks its font when it is long, instead of
  // wrapping or being cut at once.
  return (
    <BlockView row horizontal jBetween style={styles.balance}>
      {hasIcon ? <IconImage source="icZupay" size={48} /> : null}
      <BlockView flex style={MOST_OF_ROW}>
        <CText color={THEME.COLOR.black3}>{t('BUSINESS_ACCOUNT.BALANCE')}</CText>
        <CText
          bold
          size={THEME.FONT_SIZE.large2}
          color={THEME.PRIMARY_COLOR}
          numberOfLines={1}
          adjustsFontSizeToFit
          testID="businessBalance"
        >
          {money(balance)}
        </CText>
      </BlockView>
      {button ? <PrimaryButton {...button} style={styles.small} /> : null}
    </BlockView>
  );
}

/**
 * Half the size as radius makes the square a circle, 24 for a size of 48, and cover fills it
 * without distorting the picture. A missing avatar goes to getAvatar as undefined.
 */
export const Face = ({ avatar, size = 56 }: { avatar?: string; size?: number }) => (
  <CachedImage
    source={getAvatar(avatar)}
    resizeMode="cover"
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
);

/** In place of a group or a member that somebody else has removed. */
export const Gone = ({ title }: { title: string }) => (
  <Screen title={title}>
    <DataNotFound onGoBack={goBack} />
  </Screen>
);

/**
 * Gives back a function, so that a list can name many levels with one hook call. The text in the
 * customer's language comes first, then the plain name; || makes an empty text fall through as
 * well. A level without detail, or none at all, reads as having no group yet.
 */
export const useLevelName = () => {
  const { t, locale } = useTranslations();
  return (level?: BusinessLevel): string =>
    level?.detail ? getTextWithLocale(level.nameText, locale) || level.detail.name : t('BUSINESS_ACCOUNT.NO_GROUP_YET');
};

interface MarkedProps {
  /**
   * Radio where one choice replaces the other, checkbox where several can stand together. This
   * changes only the look and the role; the screen has to enforce it in onPress.
   */
  mark?: 'radio' | 'checkbox';
  isSelected: boolean;
  onPress: () => void;
  testID?: string;
}

/**
 * The whole card is one control. Role and checked state sit on the touchable, while the mark
 * inside only draws the state and gets no handler. They are set after the spread props, so a
 * caller cannot override them by accident.
 */
function MarkedCard({ mark = 'checkbox', isSelected, children, ...props }: MarkedProps & { children: ReactNode }) {
  const Mark = mark === 'radio' ? FakeRadio : FakeCheckbox;
  return (
    <Touchable {...props} role={mark} aria-checked={isSelected} style={[styles.card, isSelected && styles.chosen]}>
      <BlockView flex>{children}</BlockView>
      <Mark checked={isSelected} size={24} />
    </Touchable>
  );
}

/**
 * The item has to be a real group, as its detail gives the testID. The total has the shape that
 * ofGroup of an Operation returns.
 */
interface LevelItemProps extends MarkedProps {
  item: Group;
  total?: { label: PlainKey; amount: number };
}

/** A group to choose. */
export function LevelItem({ item, total, ...props }: LevelItemProps) {
  // The name comes from useLevelName, so a group is called the same here as elsewhere. The row
  // with the total depends on the object and not on its amount, so a total of 0 still shows. The
  // testID is set after the spread and wins over one from the caller.
  const { t } = useTranslations();
  const money = useMoney();
  const name = useLevelName();
  return (
    <MarkedCard {...props} testID={`level_${item.detail._id}`}>
      <CText bold size={16} numberOfLines={2}>
        {name(item)}
      </CText>
      <LevelFacts item={item} />
      {total ? (
        <BlockView row jBetween gap={THEME.MARGIN.small3} margin={{ top: THEME.MARGIN.tiny3 }}>
          <CText flexShrink color={THEME.COLOR.black3}>
            {t(total.label)}
          </CText>
          <CText bold>{money(total.amount)}</CText>
        </BlockView>
      ) : null}
    </MarkedCard>
  );
}

/** How many they are, and what each of them gets. */
export function LevelFacts({ item: { totalMember, detail } }: { item: BusinessLevel }) {
  // Takes any level, also the entry without detail. The amount is added only if it is there and
  // not 0, so that nobody reads that each gets nothing; without it the line is just the number of
  // members.
  const { t } = useTranslations();
  const money = useMoney();
  // Zero has a text of its own instead of going through the counted one.
  const members = totalMember
    ? t('BUSINESS_ACCOUNT.MEMBER', { count: totalMember })
    : t('BUSINESS_ACCOUNT.EMPTY_MEMBER');
  return (
    <CText color={THEME.COLOR.black3}>
      {detail?.amount
        ? `${members} · ${t('LIST_GROUP_BUSINESS_ACCOUNT.EACH', { amount: money(detail.amount) })}`
        : members}
    </CText>
  );
}

/** A member to choose. */
export function MemberBusinessItem({ item, ...props }: MarkedProps & { item: BusinessMember }) {
  // As with groups, the testID is made from the id and replaces one that is passed in. Name and
  // phone come straight from the record, and a long name is cut after one line so that the cards
  // stay even.
  return (
    <MarkedCard {...props} testID={`member_${item._id}`}>
      <BlockView row horizontal gap={THEME.MARGIN.small3}>
        <Face avatar={item.avatar} size={48} />
        <BlockView flex>
          <CText bold size={16} numberOfLines={1}>
            {item.name}
          </CText>
          <CText size={12} color={THEME.COLOR.black3}>
            {item.phone}
          </CText>
        </BlockView>
      </BlockView>
    </MarkedCard>
  );
}

/**
 * The label says what the next press does and not how things are: with everything selected it
 * offers to undo that. What counts as all is for the screen to work out.
 */
export function SelectAllButton({ isSelectAll, onPress }: { isSelectAll: boolean; onPress: () => void }) {
  const { t } = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.all} testID="btnSelectAll">
      <CText bold color={THEME.SECONDARY_COLOR}>
        {t(isSelectAll ? 'BUSINESS_ACCOUNT.UN_SELECT_ALL' : 'BUSINESS_ACCOUNT.SELECT_ALL')}
      </CText>
    </Touchable>
  );
}

/**
 * chosen follows card in the style list and changes only colours. The border is equally wide in
 * both states, so a card does not shift its content when it is selected.
 */
const styles = StyleSheet.create({
  balance: {
    gap: THEME.MARGIN.small3,
    minHeight: 80,
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  small: { paddingVertical: 11 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 68,
    padding: 15,
    borderWidth: 2,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.COLOR.lightOrange2 },
  all: { alignSelf: 'flex-end', justifyContent: 'center', minHeight: 44 },
});
