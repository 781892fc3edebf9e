/*
 * Draws people wherever the community shows them: picture, medal, name, verified mark and the two
 * forms of follow button. Both buttons take their look from `isFollowing` on the person they are
 * given and send presses through one shared guard, so they keep no state of their own. Whether a
 * button belongs beside somebody is for the caller to decide, with `useCanFollow`, before
 * `PersonLine` is told to show one.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { Icon } from '@/components/images/Icon';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { Detail } from '@/components/text/Detail';
import { isTextLarge } from '@/lib/device/device';
import type { CommunityUser, Medal } from '@/lib/records/community.ts';
import { getAvatar } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { sleep } from '@/lib/tools/textHelpers';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { community } from '@/state/app/communityMember';
import { useAppSelector } from '@/state/store';
import { follow } from './actions';

/**
 * The signed-in customer's own community record. It can be missing, so read it with `?.`.
 */
export const useMember = () => useAppSelector(community.select(({ userCommunity }) => userCommunity));

interface FaceProps {
  avatar?: string;
  /**
   * The medal scales with it: at 44 it is about 21 wide and sticks out some 3.5 to the right.
   */
  size?: number;
  medal?: Medal;
}

/** A round picture, with the medal that its owner wears. */
export const Face = ({ avatar, size = 44, medal }: FaceProps) => (
  <BlockView width={size} height={size}>
    <CachedImage
      source={getAvatar(avatar)}
      resizeMode="cover"
      style={{ width: size, height: size, borderRadius: size / 2 }}
    />
    {medal ? (
      <CachedImage
        source={{ uri: medal.icon }}
        style={{ position: 'absolute', right: -0.08 * size, bottom: 0, width: 0.48 * size, height: 0.48 * size }}
      />
    ) : null}
  </BlockView>
);

export function Verified({ size = 16 }: { size?: number }) {
  const { t } = useTranslations();
  return <Icon name="icCheckPlus" size={size} color={THEME.SECONDARY_COLOR} label={t('COMMUNITY.VERIFIED')} />;
}

/**
 * Just what a follow button needs, so that the short author record inside a post fits as well as a
 * whole profile.
 */
type Person = Pick<CommunityUser, '_id' | 'name' | 'isFollowing'>;

/** Nobody follows themselves. */
export function useCanFollow(id: string): boolean {
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  const me = useMember();
  // An empty id, as before a profile has loaded, gives false.
  return isLoggedIn && Boolean(id) && me?._id !== id;
}

/**
 * The shortest time between two presses that count, however fast the backend answers.
 */
const PRESSED_AGAIN_MS = 500;

/**
 * Ids, not a single flag, so that one person's pending press doesn't hold up another's. It lives
 * outside the components because the same person can have buttons in several rows and screens at
 * once.
 */
const pressed = new Set<string>();

/** Ignores further presses for a moment, on any button of that person: a double tap would follow and unfollow. */
async function pressFollow(person: Person): Promise<void> {
  // No await may come between this check and the add, or a second tap could slip through.
  if (pressed.has(person._id)) return;
  pressed.add(person._id);
  // Waits for the slower of the two: an answer after 200 ms still blocks until 500, one after 1200
  // ms blocks until 1200. If `follow` rejects, the id is released at once, and without `finally`
  // that person's buttons would stay dead until the app restarts.
  await Promise.all([follow(person), sleep(PRESSED_AGAIN_MS)]).finally(() => pressed.delete(person._id));
}

/** Two words beside a name. */
export function FollowLink({ person }: { person: Person }) {
  const { t } = useTranslations();
  const { isFollowing } = person;
  // Names the present state, not what a press will do. The label adds the person's name, because
  // in a list each button would otherwise read the same.
  const title = t(isFollowing ? 'COMMUNITY.FOLLOWING' : 'COMMUNITY.FOLLOW');
  return (
    <Touchable
      hitSlop={{ top: 12, bottom: 12, left: 4, right: 10 }}
      onPress={() => pressFollow(person)}
      aria-label={`${title}: ${person.name}`}
      style={styles.link}
      testID="btnFollow"
    >
      <BlockView round={5} backgroundColor={THEME.COLOR.lightGrey5} />
      <CText bold numberOfLines={1} color={isFollowing ? THEME.PRIMARY_COLOR : THEME.SECONDARY_COLOR}>
        {title}
      </CText>
    </Touchable>
  );
}

/** The same on a profile and in lists of people. */
export function FollowButton({ person }: { person: Person }) {
  const { t } = useTranslations();
  const { isFollowing } = person;
  // Border, icon and title share this colour, so the state shows in all three.
  const color = isFollowing ? THEME.PRIMARY_COLOR : THEME.SECONDARY_COLOR;
  const title = t(isFollowing ? 'COMMUNITY.FOLLOWING' : 'COMMUNITY.FOLLOW');
  return (
    <Touchable
      hitSlop={4}
      onPress={() => pressFollow(person)}
      aria-label={`${title}: ${person.name}`}
      style={[styles.button, { borderColor: color }]}
      testID="btnFollow"
    >
      <Icon name={isFollowing ? 'icFollowingUser' : 'icFollowUser'} size={20} color={color} />
      <CText bold color={color}>
        {title}
      </CText>
    </Touchable>
  );
}

interface PersonLineProps {
  person: Person & Pick<CommunityUser, 'avatar' | 'isVerifiedProfile'>;
  size?: number;
  /**
   * With a detail the name keeps to one line; without it, the name may take two.
   */
  detail?: string;
  /**
   * Not checked here against the customer's own id or login.
   */
  canFollow?: boolean;
  /**
   * Makes both picture and name pressable. The picture then carries the name as its label and the
   * text is hidden from screen readers, so the name isn't read twice; without it, the text is what
   * they read.
   */
  onPress?: () => void;
  /**
   * Stands at the end of the row, after the name and detail.
   */
  children?: ReactNode;
}

/** Who it is, and one line about them. */
export const PersonLine = ({ person, size = 44, detail, canFollow, onPress, children }: PersonLineProps) => (
  <BlockView flex row horizontal gap={12}>
    <Touchable {...(onPress ? { onPress, 'aria-label': person.name } : { role: 'none' })} testID="btnProfile">
      <Face avatar={person.avatar} size={size} />
    </Touchable>
    <BlockView flex row horizontal jBetween columnGap={12} rowGap={6}>
      <BlockView flex style={MOST_OF_ROW}>
        <BlockView row horizontal wrap={isTextLarge()} columnGap={6}>
          {/* The face says it, where it can be pressed. */}
          <CText
            bold
            size={16}
            numberOfLines={detail ? 1 : 2}
            onPress={onPress}
            aria-hidden={Boolean(onPress)}
            style={styles.name}
          >
            {person.name}
          </CText>
          {person.isVerifiedProfile ? <Verified /> : null}
          {canFollow ? <FollowLink person={person} /> : null}
        </BlockView>
        <Detail>{detail}</Detail>
      </BlockView>
      {children}
    </BlockView>
  </BlockView>
);

/**
 * In `name`, shrinking lets a long name give way, while `link` refuses to shrink and so keeps its
 * words whole beside it.
 */
const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 0 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderRadius: THEME.BORDER_RADIUS_XXL,
  },
});
