/*
 * Formats the creation time of a chat message as hour and minute and draws it in tiny letters.
 * `position` picks the colour, the text style and the container style together, which is why both
 * style props are tables by side and not plain styles. Without a message it draws nothing.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { THEME } from '@/lib/theme';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

type Side = 'left' | 'right';

export interface TimeGiftChatProps {
  currentMessage?: { createdAt: DateInput };
  /** Right are the customer's own messages. */
  position?: Side;
  /**
   * A side left out adds no style: with only `right` given, a time on the left keeps its plain
   * look.
   */
  timeTextStyle?: Partial<Record<Side, StyleProp<TextStyle>>>;
  containerStyle?: Partial<Record<Side, StyleProp<ViewStyle>>>;
}

const COLORS: Record<Side, string> = { left: THEME.COLOR.black, right: THEME.COLOR.grey };

/** The hour under a chat message. */
export const TimeGiftChat = ({
  currentMessage,
  position = 'left',
  timeTextStyle,
  containerStyle,
}: TimeGiftChatProps) =>
  currentMessage ? (
    <BlockView padding={{ horizontal: 10, bottom: 5 }} style={containerStyle?.[position]}>
      <CText size={THEME.FONT_SIZE.tiny} color={COLORS[position]} style={timeTextStyle?.[position]}>
        {DateTimeHelpers.formatToString({
          date: currentMessage.createdAt,
          typeFormat: TypeFormatDate.TimeHourMinute,
        })}
      </CText>
    </BlockView>
  ) : null;
