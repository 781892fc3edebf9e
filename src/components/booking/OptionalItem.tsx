import { StyleSheet } from 'react-native';
import { OPTIONAL_BOOKING_TASK } from '@/lib/constants/services.ts';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { CSwitch } from '../buttons/CSwitch';
import { WhatIs } from '../buttons/WhatIs';
import type { AppImageSource } from '../images/CachedImage';
import { IconImage } from '../images/FastImage';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface OptionalItemProps {
  optionalName: string;
  value: boolean;
  onValueChange: (isOn: boolean) => void;
  showDescription: () => void;
}

/** A wish to switch on, and what it means. */
export function OptionalItem({ optionalName, value, onValueChange, showDescription }: OptionalItemProps) {
  const { t } = useTranslations();
  const option = OPTIONAL_BOOKING_TASK.find((row) => row.optionalName === optionalName);
  if (!option) return null;
  const label = t(option.label as TextKey);
  return (
    <BlockView row horizontal style={styles.row}>
      <IconImage source={(option.image ?? option.icon) as AppImageSource} size={24} color={THEME.PRIMARY_COLOR} />
      <BlockView flex row horizontal margin={{ left: THEME.MARGIN.small3 }}>
        <CText style={styles.label} testID={`txt${optionalName}`}>
          {label}
        </CText>
        <WhatIs name={label} onPress={showDescription} testID={`whatIs${optionalName}`} />
      </BlockView>
      <CSwitch value={value} onValueChange={onValueChange} aria-label={label} testID={optionalName} />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56 },
  label: { flexShrink: 1 },
});
