/*
 * Shows which cleaning tools the tasker brings: a row in the booking opens a dialog with a grid of
 * them. The same two premium flags go through the row to the grid. One decides whether premium
 * tools are listed at all, the other whether they are marked as not yet included. Neither
 * component holds state or changes the booking.
 */
import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { CLEANING_TOOLS } from '@/lib/constants/serviceOptions.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { countryRow } from '@/state/booking/countries';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface ToolsProps {
  /**
   * Premium is chosen now, whereas the next flag says whether it could be.
   */
  isPremiumSelected: boolean;
  /** The booking can be a premium one at all. */
  isSupportPremium: boolean;
}

/** What the tasker brings; what comes only with premium is marked until that is chosen. */
export function ModalListTools({ isPremiumSelected, isSupportPremium }: ToolsProps) {
  const { t } = useTranslations();
  // A quarter of the window leaves at most three tools in a line once gaps are added. In a window
  // 400 wide each square is 100 and its picture 60; a fourth square would need the full 400 and
  // three gaps, so it wraps.
  const side = useWindowDimensions().width / 4;
  // Where premium isn't on offer, its tools are left out instead of being marked, so nobody sees a
  // badge for something they can't choose.
  const tools = CLEANING_TOOLS.filter(({ isPremium }) => isSupportPremium || !isPremium);
  return (
    <BlockView row wrap gap={THEME.MARGIN.small3} padding={{ top: THEME.MARGIN.medium }} style={styles.tools}>
      {tools.map(({ name, label, image, isPremium }) => {
        // Follows the filter above, so it is true only where premium is on offer but not chosen.
        // It sets the border, the badge and the test id together.
        const isMissing = isPremium && !isPremiumSelected;
        return (
          <BlockView key={name} width={side} gap={THEME.MARGIN.tiny2}>
            <BlockView
              center
              square={side}
              radius={THEME.BORDER_RADIUS}
              border={{ width: 1, color: isMissing ? THEME.PRIMARY_COLOR : THEME.BORDER_COLOR }}
              testID={`${isMissing ? 'disabled' : 'enabled'}_tool_premium_${name}`}
            >
              <Picture name={image} width={side * 0.6} height={side * 0.6} />
              {isMissing ? (
                <BlockView row horizontal style={styles.badge}>
                  <Icon name="iconPremiumOptional" size={12} color={THEME.PRIMARY_COLOR} />
                  <CText flexShrink bold size={THEME.FONT_SIZE.tiny} color={THEME.COLOR.black}>
                    {t('POST_TASK_STEP_2.PREMIUM')}
                  </CText>
                </BlockView>
              ) : null}
            </BlockView>
            <CText center size={THEME.FONT_SIZE.small}>
              {t(label)}
            </CText>
          </BlockView>
        );
      })}
    </BlockView>
  );
}

/** A row that opens the list of tools, where taskers bring a set of their own. */
export function CleaningTools({ containerStyle, ...props }: ToolsProps & { containerStyle?: StyleProp<ViewStyle> }) {
  // The container style is split off so that the remaining props are just what the list takes.
  const { t } = useTranslations();
  // Countries without a set of tools get no row at all, whatever the premium flags say.
  if (!countryRow().hasTools) return null;
  // The list gets the flags as they stand when the row is pressed.
  const open = () => tell('POST_TASK_STEP_2.TITLE_MODAL_LIST_TOOLS', { content: <ModalListTools {...props} /> });
  return (
    <Touchable
      onPress={open}
      testID="btnShowCleaningTools"
      style={[styles.row, props.isSupportPremium && styles.spaced, containerStyle]}
    >
      <Icon name="icCheckPlus" size={24} color={THEME.PRIMARY_COLOR} />
      <CText flex>
        {t(
          props.isPremiumSelected
            ? 'POST_TASK_STEP_2.LIST_TOOL_TASK_PREMIUM'
            : 'POST_TASK_STEP_2.LIST_TOOL_TASK_NORMAL',
        )}
      </CText>
      <Icon bold name="iconArrowDown" size={16} color={THEME.COLOR.black3} />
    </Touchable>
  );
}

/**
 * The badge lies over the corner of the square, outside the flow, so the picture stays centred.
 * Its top left corner has the same radius as the square, so that the two edges meet.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small3, minHeight: 44 },
  spaced: { marginVertical: THEME.MARGIN.tiny2 },
  tools: { justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: 0,
    left: 0,
    gap: 2,
    paddingHorizontal: 4,
    borderTopLeftRadius: THEME.BORDER_RADIUS,
    borderBottomRightRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
});
