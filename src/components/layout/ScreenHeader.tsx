import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import { goBack, useOnBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { IconButton, type IconButtonProps } from '../buttons/IconButton';
import { Touchable } from '../buttons/Touchable';
import { WayBack } from '../buttons/WayBack';
import { Icon } from '../images/Icon';
import { CText } from '../text/CText';
import { BlockView } from './BlockView';

export interface ScreenHeaderProps {
  title?: string;
  /** Small, over a title that names a place. */
  lead?: string;
  /** For a title that can be changed here, as the address of a booking. */
  onTitlePress?: () => void;
  /** One screen back when left out; null for screens without a button for it. The back key does the same. */
  onBack?: (() => void) | null;
  backTestID?: string;
  /** One at most: a `HeaderIcon`, a tag, a word. */
  action?: ReactNode;
  /** Quarters of a booking that are reached: address, details, time, confirm. */
  progress?: 1 | 2 | 3 | 4;
}

/** The one action of a header, when it is an icon. */
export const HeaderIcon = (props: IconButtonProps) => <IconButton size={24} {...props} style={styles.action} />;

export function ScreenHeader({
  title,
  lead,
  onTitlePress,
  onBack = goBack,
  backTestID = 'btnBack',
  action,
  progress,
}: ScreenHeaderProps) {
  useOnBack(onBack === goBack ? null : onBack);
  const heading = (
    <CText
      bold
      size={16}
      role="heading"
      aria-level={1}
      // The tag beside it can take half the width.
      numberOfLines={action && !onTitlePress && !lead ? 2 : 1}
      style={styles.title}
      testID="headerTitle"
    >
      {title}
    </CText>
  );
  return (
    <>
      <BlockView row horizontal padding={{ right: THEME.MARGIN.medium2 }} style={styles.bar}>
        {onBack ? <WayBack onPress={onBack} testID={backTestID} /> : <BlockView width={THEME.MARGIN.medium2} />}
        <BlockView flex row horizontal jBetween>
          <BlockView flex row horizontal style={TITLE_ROOM}>
            {title && onTitlePress ? (
              <Touchable onPress={onTitlePress} style={styles.titleButton}>
                {heading}
                <Icon name="iconArrowDown" size={14} color={THEME.COLOR.black3} bold />
              </Touchable>
            ) : lead ? (
              <BlockView flex>
                <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
                  {lead}
                </CText>
                <BlockView row horizontal gap={4}>
                  <Icon name="map-pin-fill" size={16} color={THEME.PRIMARY_COLOR} />
                  {heading}
                </BlockView>
              </BlockView>
            ) : (
              title && heading
            )}
          </BlockView>
          {action}
        </BlockView>
      </BlockView>
      {progress && (
        <BlockView
          height={3}
          backgroundColor={THEME.COLOR.lightGrey3}
          role="progressbar"
          aria-label={title}
          aria-valuemin={0}
          aria-valuemax={4}
          aria-valuenow={progress}
        >
          <BlockView height={3} width={`${progress * 25}%`} backgroundColor={THEME.PRIMARY_COLOR} />
        </BlockView>
      )}
    </>
  );
}

/** A large title leaves room for an icon beside it; a tag goes below. */
const TITLE_ROOM = isTextLarge() && ({ minWidth: '70%' } as const);

const styles = StyleSheet.create({
  bar: { minHeight: 52 },
  // Its ink, not its target, stands on the screen's edge.
  action: { marginRight: -11 },
  title: { flexShrink: 1 },
  titleButton: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44, flexShrink: 1 },
});
