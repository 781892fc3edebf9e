import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { FastImage } from '../../images/FastImage';
import { BlockView } from '../../layout/BlockView';
import { CText } from '../../text/CText';

interface FactLineProps {
  label: string;
  value?: string;
  /** What the customer wrote, not what was chosen. */
  isQuoted?: boolean;
  isTitle?: boolean;
  /** The address of one that stands beside a title. */
  picture?: string;
  testID?: string;
  /** A value that writes itself, with the properties of `factValue`. */
  children?: ReactNode;
}

/** How a value looks. */
export const factValue = isTextLarge() ? { bold: true } : ({ bold: true, right: true, style: { flex: 1 } } as const);

/** What a label may take of its line, in percent. A letter of the value needs some three. */
const roomBeside = (value = ''): number => Math.max(45, 92 - 3 * value.length);

/** One fact: what it is about at the left, what holds at the right, or below where large words need the room. */
export function FactLine({ label, value, picture, testID, children, ...props }: FactLineProps) {
  const { isQuoted = false, isTitle = false } = props;
  if (picture) {
    return (
      <BlockView row horizontal gap={THEME.MARGIN.small3}>
        <FastImage source={{ uri: picture }} resizeMode="contain" style={styles.picture} />
        <CText bold style={{ flex: 1 }}>
          {label}
        </CText>
      </BlockView>
    );
  }
  return (
    <BlockView row jBetween columnGap={THEME.MARGIN.medium2}>
      <CText
        bold={isTitle}
        color={isTitle ? THEME.COLOR.black : THEME.COLOR.black3}
        style={isTextLarge() ? null : { flexShrink: 0, maxWidth: `${children ? 45 : roomBeside(value)}%` }}
      >
        {label}
      </CText>
      {children ?? (
        <CText {...factValue} bold={!isQuoted} testID={testID}>
          {value}
        </CText>
      )}
    </BlockView>
  );
}

export const FactDivider = () => (
  <BlockView height={1} margin={{ vertical: THEME.MARGIN.tiny3 }} backgroundColor={THEME.BORDER_COLOR} />
);

const styles = StyleSheet.create({ picture: { width: 40, height: 40 } });
