import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { CSwitch } from '../buttons/CSwitch';
import { WhatIs } from '../buttons/WhatIs';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Detail } from '../text/Detail';

interface SwitchRowProps {
  title: string;
  note?: string;
  isOn?: boolean;
  onChange: (isOn: boolean) => void;
  /** It is part of the work in any case, or can't be had. */
  disabled?: boolean;
  /** Stands on the page by itself, not in a card. */
  isFramed?: boolean;
  /** Tells what it means. */
  onExplain?: () => void;
  testID?: string;
}

/** Something that is done besides, or not. */
export function SwitchRow({ title, note, isOn, onChange, disabled, isFramed, onExplain, testID }: SwitchRowProps) {
  return (
    <BlockView row horizontal gap={12} style={[styles.row, isFramed && styles.frame]}>
      <BlockView flex>
        <CText bold={isFramed} size={isFramed ? THEME.FONT_SIZE.medium2 : undefined}>
          {title}
        </CText>
        <Detail>{note}</Detail>
      </BlockView>
      {onExplain ? <WhatIs name={title} onPress={onExplain} /> : null}
      <CSwitch value={isOn} onValueChange={onChange} disabled={disabled} aria-label={title} testID={testID} />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56 },
  frame: {
    paddingHorizontal: 15,
    paddingVertical: THEME.MARGIN.small,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
