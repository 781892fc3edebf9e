import { useWindowDimensions } from 'react-native';
import type { Tasker } from '@/lib/records/task.ts';
import { getAvgRating } from '@/lib/rules/people';
import { THEME } from '@/lib/theme';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { Avatar } from '../blocks/Avatar';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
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
    {tasker.name}
  </CText>
);

export function TaskerRating({ tasker, size = 16 }: { tasker: Person; size?: number }) {
  const threshold = useAppSelector(AppSelector.settings)?.settingSystem?.numberOfTaskCanSeeRatingTasker;
  return (
    <BlockView row horizontal gap={THEME.MARGIN.tiny3}>
      <Icon name="star" size={size} />
      <CText color={THEME.COLOR.black3}>{getAvgRating(tasker, threshold)}</CText>
    </BlockView>
  );
}
