/*
 * Lays out one message as a page: a picture across the top, then title, date and the content given
 * as children. The caller supplies everything but the screen's own title, which is the same for
 * each message.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { FastImage } from '@/components/images/FastImage';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { type DateInput, DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

interface MessagePageProps {
  /**
   * The heading within the page, not the title of the screen.
   */
  title: string;
  /**
   * Without a date its line is left out altogether.
   */
  date?: DateInput;
  /**
   * The address of a picture; if it is missing or empty, a built-in one takes its place.
   */
  image?: string;
  /**
   * Handed to `Screen`, so it stands outside the padded content.
   */
  footer?: ReactNode;
  children: ReactNode;
}

/** A whole message: its picture, and what it says. */
export function MessagePage({ title, date, image, footer, children }: MessagePageProps) {
  const { t } = useTranslations();
  return (
    <Screen title={t('TAB_NOTIFICATION')} contentStyle={styles.page} footer={footer}>
      {image ? (
        <FastImage source={{ uri: image }} resizeMode="cover" style={styles.image} />
      ) : (
        <Picture name="backgroundAlertSub" fit="cover" style={styles.band} />
      )}
      <BlockView gap={THEME.MARGIN.medium} padding={THEME.MARGIN.medium2}>
        <BlockView>
          <CText bold size={THEME.FONT_SIZE.big} role="heading" testID="txtTitleDetailIncentive">
            {title}
          </CText>
          {date ? (
            <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.grey}>
              {DateTimeHelpers.formatToString({ date, typeFormat: TypeFormatDate.DateTimeShort })}
            </CText>
          ) : null}
        </BlockView>
        {children}
      </BlockView>
    </Screen>
  );
}

/**
 * The page gives up its own padding so that the picture reaches the edges; the text gets its
 * padding from the block around it. A ratio of 2 makes a picture 360 wide 180 high.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 0, paddingHorizontal: 0 },
  image: { width: '100%', aspectRatio: 2 },
  band: { width: '100%' },
});
