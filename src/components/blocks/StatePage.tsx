/*
 * Draws a centred picture with an optional heading, message and button where content would be.
 * `StatePage` does the drawing and stays private; the exported components pick a `look`, fill in
 * translated texts where they need them and hand the rest of their props on. Nothing here loads
 * data: trying again and going back are callbacks of the caller.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { PictureName } from '@/lib/built/pictures';
import { DeviceHelper } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { type ButtonType, PrimaryButton } from '../buttons/PrimaryButton';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { Middle } from '../layout/Middle';
import { CText, type CTextProps } from '../text/CText';

// What stands in place of a screen's content: nothing there yet, not loaded, not found. One page, its looks in a table.

interface PageLook {
  title?: Partial<CTextProps>;
  message: Partial<CTextProps>;
  buttonWidth: ViewStyle['width'];
}

/**
 * Read once as the module loads, so a later change of the window's size does not reach the widths
 * below.
 */
const { WIDTH } = DeviceHelper.WINDOW;

/**
 * `satisfies` checks each row against `PageLook` and still keeps the exact keys, from which the
 * type of `look` is made. `caption` can have a button width of 0 because `EmptyScreenDefault`
 * passes no button.
 */
const LOOKS = {
  empty: { message: { size: 16 }, buttonWidth: 220 },
  failed: { title: { size: 18 }, message: { color: THEME.COLOR.black3 }, buttonWidth: 220 },
  missing: {
    title: { size: THEME.FONT_SIZE.large, margin: { bottom: 12 } },
    message: { color: THEME.COLOR.grey },
    buttonWidth: WIDTH / 2,
  },
  caption: { message: { color: THEME.COLOR.grey }, buttonWidth: 0 },
} satisfies Record<string, PageLook>;

interface StatePageProps {
  look: keyof typeof LOOKS;
  picture: PictureName;
  /**
   * Both width and height of the picture.
   */
  side?: number;
  title?: string;
  message?: string;
  button?: { title: string; onPress: () => unknown; type?: ButtonType; left?: ReactNode; testID?: string };
  style?: StyleProp<ViewStyle>;
  testID?: string;
  messageTestID?: string;
}

/**
 * The look is spread after the defaults and so wins over them: the `margin` of the `missing` title
 * replaces whatever `CText` has by default. The message stands 6 below a title, and 0 from the top
 * when there is none. An empty text counts as none.
 */
function StatePage({ look: name, picture, side, title, message, button, style, ...ids }: StatePageProps) {
  // Typed as `PageLook` so that `title` can be read from each row, also from those that leave it
  // out.
  const look: PageLook = LOOKS[name];
  return (
    <Middle testID={ids.testID} style={[styles.page, style]}>
      <Picture name={picture} width={side} height={side} />
      <BlockView center margin={{ top: 28 }}>
        {title ? (
          <CText bold center role="heading" {...look.title}>
            {title}
          </CText>
        ) : null}
        {message ? (
          <CText center margin={{ top: title ? 6 : 0 }} {...look.message} testID={ids.messageTestID}>
            {message}
          </CText>
        ) : null}
      </BlockView>
      {button ? (
        <PrimaryButton {...button} style={{ width: look.buttonWidth, marginTop: THEME.MARGIN.large2 }} />
      ) : null}
    </Middle>
  );
}

export interface EmptyStateProps {
  picture: PictureName;
  /** One sentence that invites. */
  message: string;
  /** Quiet where the next step stands in the bar below. */
  button?: { title: string; onPress: () => unknown; type?: ButtonType };
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Nothing there yet. */
export const EmptyState = (props: EmptyStateProps) => <StatePage look="empty" {...props} />;

export interface FailedStateProps {
  /**
   * Return the promise of the load: the button can stay locked only for as long as it has a
   * pending promise to wait for.
   */
  onRetry: () => unknown;
  /** What happened and what helps, when it is not the connection. */
  title?: string;
  message?: string;
  /**
   * Spread over the defaults: a key left out keeps the usual text, but one passed as `undefined`
   * would wipe it out.
   */
  button?: { title?: string; testID?: string };
  style?: StyleProp<ViewStyle>;
  testID?: string;
  messageTestID?: string;
}

/** Could not be loaded; the button stays locked until the next try has ended. */
export function FailedState({ onRetry, title, message, button, ...props }: FailedStateProps) {
  const { t } = useTranslations();
  return (
    <StatePage
      look="failed"
      picture="imgCallApiError"
      title={title ?? t('STATE.FAILED_TITLE')}
      message={message ?? t('STATE.FAILED_MESSAGE')}
      button={{
        title: t('STATE.TRY_AGAIN'),
        onPress: onRetry,
        left: <Icon bold name="arrow-clockwise" size={20} color={THEME.COLOR.white} />,
        ...button,
      }}
      {...props}
    />
  );
}

/** The small form for lists. */
export function EmptyScreenDefault({ image, title }: { image: PictureName; title: TextKey }) {
  const { t } = useTranslations();
  // A quarter of the window: 100 where the window is 400 wide.
  return <StatePage look="caption" picture={image} side={WIDTH / 4} message={t(title)} />;
}

/** What the screen was opened for does not exist; `title` says in its own words why. */
export function DataNotFound({
  title,
  containerStyle,
  onGoBack,
}: {
  /**
   * Takes the place of the message, not of the heading: when it is given, the standard heading is
   * dropped and this sentence stands alone.
   */
  title?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Without it the page has no button.
   */
  onGoBack?: () => void;
}) {
  const { t } = useTranslations();
  return (
    <StatePage
      look="missing"
      picture="img404notFound"
      side={120}
      title={title ? undefined : t('404_NOT_FOUND.LABEL')}
      message={title ?? t('404_NOT_FOUND.CONTENT')}
      button={onGoBack && { title: t('BTN_BACK'), onPress: onGoBack }}
      style={[styles.white, containerStyle]}
    />
  );
}

/**
 * `white` comes before `containerStyle` in the list, so a caller can still choose another
 * background.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: THEME.MARGIN.medium2, paddingVertical: THEME.MARGIN.large2 },
  white: { backgroundColor: THEME.COLOR.white },
});
