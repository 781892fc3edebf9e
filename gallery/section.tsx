import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';

/** One component in its states: a caption and what it looks like. Content that needs hooks is a component's element. */
export interface GallerySection {
  title: string;
  states: Record<string, ReactNode>;
}

export const anchorOf = (title: string): string => title.toLowerCase().replace(/[^a-z0-9]+/g, '-');

export const Section = ({ title, states }: GallerySection) => (
  <View id={anchorOf(title)} style={{ marginBottom: 40 }}>
    <CText bold size={18} role="heading" aria-level={2} margin={{ bottom: 12 }}>
      {title}
    </CText>
    {Object.entries(states).map(([caption, content]) => (
      <View key={caption} style={{ marginBottom: 16 }}>
        <CText size={12} color={THEME.COLOR.black3} margin={{ bottom: 6 }}>
          {caption}
        </CText>
        {content}
      </View>
    ))}
  </View>
);

/** Keeps what a control reports, as a screen would. */
export function With<Value>({
  first,
  children,
}: {
  first: Value;
  children: (value: Value, set: (value: Value) => void) => ReactNode;
}) {
  const [value, set] = useState(first);
  return children(value, set);
}

const INSETS = { top: 47, bottom: 34, left: 0, right: 0 };

/** A whole screen as on a phone of 390 x 844. */
export const Phone = ({ children }: { children: ReactNode }) => (
  <SafeAreaInsetsContext value={INSETS}>
    <BlockView
      testID="phone"
      width={390}
      height={844}
      overflow="hidden"
      margin={{ left: -16 }}
      style={{ outlineWidth: 1, outlineColor: THEME.BORDER_COLOR, outlineStyle: 'solid' }}
    >
      {children}
    </BlockView>
  </SafeAreaInsetsContext>
);
