import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { withContrast } from '@/lib/device/contrast';
import type { SafeAreaInsets } from '@/lib/theme';

// Layout by short properties. Each property writes its own record; later records win.

type Side = keyof SafeAreaInsets;
type Flag = boolean | null;

export type GutterValue = number | Partial<Record<Side | 'vertical' | 'horizontal', number>>;
export type RadiusValue = number | Partial<Record<'topLeft' | 'topRight' | 'bottomLeft' | 'bottomRight', number>>;
export interface BorderLine {
  width?: number;
  color?: string;
}
export type BorderValue = BorderLine | Partial<Record<Side, BorderLine>>;

/** What boxes and texts have in common. */
export interface BaseStyleProps {
  flex?: Flag | number;
  flexGrow?: Flag | number;
  flexShrink?: Flag | number;
  /** Width and height. */
  square?: number;
  /** Diameter. */
  round?: number;
  radius?: RadiusValue;
  borderStyle?: ViewStyle['borderStyle'];
  border?: BorderValue;
  wrap?: Flag;
  alignSelf?: ViewStyle['alignSelf'];
  align?: ViewStyle['alignItems'];
  justify?: ViewStyle['justifyContent'];
  alignContent?: ViewStyle['alignContent'];
  opacity?: number;
}

/** A record of style, or whatever falsy value stands for "nothing to write". */
export type StyleEntry = TextStyle | false | null | undefined | 0 | '';

/** One row for each short property, in the order in which they are written: later rows win. What is not given has no say. */
export type StyleTable<Props> = {
  readonly [Name in keyof Props]-?: (value: Props[Name], props: Props, insets: SafeAreaInsets) => StyleEntry;
};

export const isNumber = (value: unknown): value is number => typeof value === 'number';
export const isString = (value: unknown): value is string => typeof value === 'string';
const capital = (word: string): string => word.charAt(0).toUpperCase() + word.slice(1);

export const handleSquare = (side: number): ViewStyle => ({ width: side, height: side });
export const handleRound = (side: number): ViewStyle => ({ width: side, height: side, borderRadius: side / 2 });

export function handleGutter(kind: 'padding' | 'margin', value: GutterValue): ViewStyle {
  if (isNumber(value)) return { [kind]: value };
  return Object.fromEntries(
    Object.entries(value).flatMap(([side, points]) => (isNumber(points) ? [[kind + capital(side), points]] : [])),
  );
}

export function handleRadius(value: RadiusValue): ViewStyle {
  if (isNumber(value)) return { borderRadius: value };
  return Object.fromEntries(
    Object.entries(value).flatMap(([corner, points]) =>
      isNumber(points) ? [[`border${capital(corner)}Radius`, points]] : [],
    ),
  );
}

export function handleBorder(value: BorderValue): ViewStyle {
  if ('width' in value) return { borderWidth: value.width, borderColor: value.color };
  return Object.fromEntries(
    Object.entries<BorderLine | undefined>(value as Partial<Record<Side, BorderLine>>).flatMap(([side, line]) =>
      line
        ? [
            [`border${capital(side)}Width`, line.width],
            [`border${capital(side)}Color`, line.color],
          ]
        : [],
    ),
  );
}

const ownPadding = (side: Side, padding: GutterValue | undefined): number => {
  if (!padding) return 0;
  if (isNumber(padding)) return padding;
  return padding[side] || padding[side === 'top' || side === 'bottom' ? 'vertical' : 'horizontal'] || 0;
};

/** Padding that keeps the named sides clear of notch and home bar, on top of the box's own. */
export function handleInset(
  { inset }: { inset?: Side | readonly Side[] },
  insets: SafeAreaInsets,
  padding?: GutterValue,
): ViewStyle | undefined {
  if (!inset) return undefined;
  const sides = isString(inset) ? [inset] : inset;
  return Object.fromEntries(sides.map((side) => [`padding${capital(side)}`, insets[side] + ownPadding(side, padding)]));
}

/** Rows for the table: a property that is set writes its value, a fixed record, or counts from 0 on. */
export const writes = (attribute: keyof TextStyle) => (value: unknown) => (value ? { [attribute]: value } : null);
export const writesNumber = (attribute: keyof TextStyle) => (value: unknown) =>
  isNumber(value) ? { [attribute]: value } : null;
export const writesFixed = (style: TextStyle) => (value: unknown) => (value ? style : null);
const writesOrOne = (attribute: keyof TextStyle) => (value: unknown) =>
  value ? { [attribute]: isNumber(value) ? value : 1 } : null;

export const BASE_STYLE: StyleTable<BaseStyleProps> = {
  flex: writesOrOne('flex'),
  flexGrow: writesOrOne('flexGrow'),
  flexShrink: writesOrOne('flexShrink'),
  square: (side) => isNumber(side) && handleSquare(side),
  round: (side) => isNumber(side) && handleRound(side),
  radius: (value) => value && handleRadius(value),
  borderStyle: writes('borderStyle'),
  border: (value) => value && handleBorder(value),
  wrap: writesFixed({ flexWrap: 'wrap' }),
  alignSelf: writes('alignSelf'),
  align: writes('alignItems'),
  justify: writes('justifyContent'),
  alignContent: writes('alignContent'),
  opacity: writesNumber('opacity'),
};

const NO_INSETS: SafeAreaInsets = { top: 0, bottom: 0, left: 0, right: 0 };

function createStyle<Props extends object>(table: StyleTable<Props>, props: Props, insets = NO_INSETS): StyleEntry[] {
  const entries: StyleEntry[] = [];
  for (const name in table) if (props[name] !== undefined) entries.push(table[name](props[name], props, insets));
  return entries;
}

/** Turns short properties into one style, the caller's own `style` last, and hands the others on. */
export function toViewProps<
  StyleProps extends object,
  Style extends ViewStyle,
  Props extends StyleProps & { style?: StyleProp<Style> },
>(props: Props, table: StyleTable<StyleProps>, insets?: SafeAreaInsets) {
  const rest: Record<string, unknown> = {};
  for (const name in props) if (!(name in table)) rest[name] = props[name];
  const style: Style = Object.assign({}, ...createStyle(table, props, insets), StyleSheet.flatten(props.style));
  return { ...(rest as Omit<Props, keyof StyleProps | 'style'>), style: withContrast(style) };
}
