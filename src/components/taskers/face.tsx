import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import type { Tasker } from '@/lib/records/task.ts';
import { getAvatar, getAvgRating } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { writeName } from '@/lib/tools/textHelpers';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { Avatar } from '../blocks/Avatar';
import { Touchable } from '../buttons/Touchable';
import { FastImage } from '../images/FastImage';
import { Icon } from '../images/Icon';
import { BlockView, MOST_OF_ROW } from '../layout/BlockView';
import { CText, type CTextProps } from '../text/CText';

// What every view of a tasker is put together from.

type Person = Partial<Tasker>;

interface TaskerPictureProps {
  tasker: Person;
  /** As wide as this part of the window. */
  part: number;
  /** Without the room that others beside it need for their frames. */
  isAlone?: boolean;
}

export function TaskerPicture({ tasker, part, isAlone }: TaskerPictureProps) {
  const { width } = useWindowDimensions();
  const frames = useAppSelector(AppSelector.settings)?.taskerSettings?.avatarFrame;
  const size = Math.round(width / part);
  const { avatar, isFavouriteTasker, isPremiumTasker } = tasker;
  const hasFrame = Boolean(isPremiumTasker || frames?.default);
  return (
    <Avatar
      {...{ avatar, size, isFavouriteTasker, isPremiumTasker }}
      avatarFrameSettings={frames}
      containerStyle={isAlone && !hasFrame ? { height: size } : null}
    />
  );
}

export const TaskerName = ({ tasker, ...props }: { tasker: Person } & CTextProps) => (
  <CText bold numberOfLines={2} testID={`tasker-${tasker.name}`} {...props}>
    {writeName(tasker.name ?? '')}
  </CText>
);

interface TaskerRatingProps {
  tasker: Person;
  size?: number;
  /** One of the customer's own: newcomers among them have their real average, too. */
  isOwn?: boolean;
}

export function TaskerRating({ tasker, size = 16, isOwn = false }: TaskerRatingProps) {
  const threshold = useAppSelector(AppSelector.settings)?.settingSystem?.numberOfTaskCanSeeRatingTasker;
  const { t } = useTranslations();
  if (isOwn && !tasker.avgRating) return null;
  const rating = isOwn ? tasker.avgRating?.toFixed(1) : getAvgRating(tasker, threshold);
  return (
    <BlockView row horizontal gap={THEME.MARGIN.tiny3} role="img" aria-label={t('RATING.STARS', { t: rating })}>
      <Icon name="star" size={size} />
      <CText color={THEME.COLOR.black3}>{rating}</CText>
    </BlockView>
  );
}

/** Widths of the white ring around a face, and of the sun behind it. */
type Rings = readonly [white: number, sun: number];

interface RoundFaceProps {
  tasker: Person;
  size?: number;
  rings?: Rings;
}

/** Premium taskers wear their crown in place of any ring. */
export function RoundFace({ tasker, size = 56, rings: [white, sun] = [0, 0] }: RoundFaceProps) {
  const frames = useAppSelector(AppSelector.settings)?.taskerSettings?.avatarFrame;
  const outer = size + 2 * (white + sun);
  if (tasker.isPremiumTasker) {
    return (
      <BlockView center square={outer}>
        <Avatar isPremiumTasker avatar={tasker.avatar} size={size} avatarFrameSettings={frames} />
      </BlockView>
    );
  }
  return (
    <BlockView center round={outer} backgroundColor={THEME.COLOR.yellow}>
      <BlockView center round={size + 2 * white} backgroundColor={THEME.COLOR.white}>
        <FastImage
          source={getAvatar(tasker.avatar)}
          resizeMode="cover"
          style={{ width: size, height: size, borderRadius: size / 2 }}
        />
      </BlockView>
    </BlockView>
  );
}

/** Somebody of the customer's own: the whole sun stands behind the face. */
export const SunFace = ({ size = 56, ...props }: Omit<RoundFaceProps, 'rings'>) => (
  <RoundFace {...props} size={size} rings={size < 50 ? [2, 4] : [2, 5]} />
);

interface TaskerRowProps {
  tasker: Person;
  /** One of the customer's own. */
  isOwn?: boolean;
  hasRating?: boolean;
  /** What can be done with the tasker, at the right. */
  children?: ReactNode;
  onPress?: () => unknown;
  /** The whole row is ticked or not. */
  isChecked?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  nameTestID?: string;
}

/** A tasker in a list: face, name, stars. */
export function TaskerRow({
  tasker,
  isOwn,
  hasRating = true,
  children,
  onPress,
  isChecked,
  style,
  testID,
  nameTestID,
}: TaskerRowProps) {
  const Face = isOwn ? SunFace : RoundFace;
  const content = (
    <>
      <Face tasker={tasker} />
      <BlockView flex gap={THEME.MARGIN.tiny2} style={MOST_OF_ROW}>
        <TaskerName tasker={tasker} size={THEME.FONT_SIZE.large} {...(nameTestID && { testID: nameTestID })} />
        {hasRating ? <TaskerRating tasker={tasker} isOwn={isOwn} /> : null}
      </BlockView>
      {children}
    </>
  );
  if (!onPress) return <BlockView style={[styles.row, style]}>{content}</BlockView>;
  const check = isChecked === undefined ? null : ({ role: 'checkbox', 'aria-checked': isChecked } as const);
  return (
    <Touchable {...check} onPress={onPress} style={[styles.row, style]} testID={testID}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: isTextLarge() ? 'wrap' : 'nowrap', alignItems: 'center', gap: 14 },
});
