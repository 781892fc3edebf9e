/*
 * Draws an icon button whose touch area is larger than the room it takes in the layout, named by
 * the translated `CLOSE` whatever icon is given.
 */
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon, type IconProps } from '../images/Icon';

/**
 * The margin takes back what this adds: at size 16 it is (16 - 44) / 2 = -14 on each side, and 44
 * - 28 = 16 remain.
 */
const TARGET = 44;

interface CloseButtonProps extends Pick<IconProps, 'color'> {
  icon?: IconProps['name'];
  size: number;
  onPress?: () => void;
  testID?: string;
}

/** A cross that takes the room of its icon, but is easy to hit. */
export function CloseButton({ icon = 'icClose', size, color, onPress, testID }: CloseButtonProps) {
  const { t } = useTranslations();
  return (
    <Touchable
      testID={testID}
      aria-label={t('CLOSE')}
      onPress={onPress}
      style={{
        width: TARGET,
        height: TARGET,
        margin: (size - TARGET) / 2,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Icon name={icon} size={size} color={color} />
    </Touchable>
  );
}
