import type { StyleProp, ViewStyle } from 'react-native';
import { type IconName, icons } from '@/lib/built/icons';
import { strong } from '@/lib/device/contrast';
import { Glyph } from './Glyph';
import { useShape } from './shapes';

export interface IconProps {
  name: IconName;
  /** The icon's own size and colour when left out. */
  size?: number;
  color?: string;
  /** The filled sister of an outline, where it has one: the chosen tab, a heart that is given. */
  filled?: boolean;
  /** Stronger lines, for sizes up to 18 and beside bold text. */
  bold?: boolean;
  /** What it tells; without a label screen readers pass over it. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const filledName = (name: IconName): IconName => {
  const sister = [`${name}Active`, `${name}Fill`].find((other) => other in icons);
  return (sister as IconName | undefined) ?? name;
};

// Half as much again of the lines' own width of 16.
const BOLD = 8;

export function Icon({ name, size, color, filled, bold, label, style, testID }: IconProps) {
  const icon = icons[filled ? filledName(name) : name];
  const path = useShape(icon);
  return (
    <Glyph
      path={path}
      side={size ?? icon.size}
      ink={strong(color ?? icon.color)}
      lineWidth={bold ? BOLD : 0}
      label={label}
      style={style}
      testID={testID}
    />
  );
}
