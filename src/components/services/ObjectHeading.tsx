import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { ServiceObject } from './ServiceObject';

interface ObjectHeadingProps {
  title: string;
  /** Address of the service's object. */
  icon?: string;
  /** A small control behind the title. */
  action?: ReactNode;
  testID?: string;
}

/** Over a card that tells of a job; the service's object stands on the card's edge. */
export const ObjectHeading = ({ title, icon, action, testID }: ObjectHeadingProps) => (
  <BlockView row jBetween style={styles.heading}>
    <BlockView flex row wrap horizontal style={styles.title}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large} testID={testID}>
        {title}
      </CText>
      {action}
    </BlockView>
    {icon ? (
      <BlockView style={styles.object}>
        <ServiceObject icon={icon} />
      </BlockView>
    ) : null}
  </BlockView>
);

const styles = StyleSheet.create({
  heading: { alignItems: 'flex-end', paddingRight: THEME.MARGIN.medium2 },
  title: { gap: THEME.MARGIN.tiny3, marginBottom: THEME.MARGIN.small3 },
  object: { marginTop: -THEME.MARGIN.medium, transform: [{ scale: 6 / 7 }], transformOrigin: 'bottom' },
});
