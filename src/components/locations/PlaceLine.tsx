import type { ReactNode } from 'react';
import type { IconName } from '@/lib/icons';
import { THEME } from '@/lib/theme';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface PlaceLineProps {
  icon: IconName;
  title?: string;
  text?: string;
  testIDs?: { title?: string; text?: string };
  /** A small action at the right. */
  children?: ReactNode;
}

/** One line on the card of a job's address: the place itself, how to find it, or who is there. */
export const PlaceLine = ({ icon, title, text, testIDs, children }: PlaceLineProps) => (
  <BlockView row horizontal gap={THEME.MARGIN.small3}>
    <BlockView center width={24}>
      <Icon name={icon} />
    </BlockView>
    <BlockView flex>
      {title ? (
        <CText bold numberOfLines={2} testID={testIDs?.title}>
          {title}
        </CText>
      ) : null}
      {text ? (
        <CText
          size={THEME.FONT_SIZE.small}
          color={THEME.COLOR.black3}
          numberOfLines={title ? 5 : undefined}
          testID={testIDs?.text}
        >
          {text}
        </CText>
      ) : null}
    </BlockView>
    {children}
  </BlockView>
);
