/*
 * Draws a framed card with an icon, a name above an address and an optional element at the end of
 * the row. Name and address form a component of their own, so that another screen can set the same
 * two texts inside its own touchable. Both get what they show through props and read nothing from
 * the store.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { THEME } from '@/lib/theme';

interface Named {
  name?: string;
  address?: string;
}

/**
 * Either text is cut after two lines, so a long address can't stretch the card without limit.
 */
export const NameAndAddress = ({ name, address }: Named) => (
  <BlockView flex>
    <CText bold size={THEME.FONT_SIZE.medium2} numberOfLines={2}>
      {name}
    </CText>
    <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={2}>
      {address}
    </CText>
  </BlockView>
);

interface PlaceHeaderProps extends Named {
  icon: IconName;
  /** At the right. */
  action?: ReactNode;
}

/** The place that all below is about. */
export const PlaceHeader = ({ icon, name, address, action }: PlaceHeaderProps) => (
  <BlockView row horizontal gap={12} style={styles.card}>
    <Icon name={icon} size={24} color={THEME.PRIMARY_COLOR} />
    <NameAndAddress name={name} address={address} />
    {action}
  </BlockView>
);

const styles = StyleSheet.create({
  card: {
    minHeight: 68,
    paddingHorizontal: 15,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
