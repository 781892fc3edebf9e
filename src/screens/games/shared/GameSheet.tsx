/*
 * Dresses the common bottom panel for a game: the campaign's picture as ground, a heading as
 * picture or text, a close button and an optional footer. The look is read from the game's context
 * where the sheet is used, and the same context is then provided again around content and footer.
 * Visibility, height and onGone pass through to the panel untouched, while leaving goes through
 * the sheet's own leave.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { BottomPanel, type BottomPanelProps } from '@/components/panels/BottomPanel';
import { CText } from '@/components/text/CText';
import { isTextLarge } from '@/lib/device/device';
import type { PartialLocalizedText } from '@/lib/records/common.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { GameContext, textColorOn, useGame } from './game';

/** What each sheet of the frame is given. */
export interface SheetProps {
  isVisible: boolean;
  /** Closes it; `then` follows once it has left. */
  leave: (then?: () => void) => void;
  onGone: () => void;
}

/**
 * Height goes to the panel as it is; the footer is wrapped first, to give it the game's context
 * and the margins.
 */
interface GameSheetProps extends SheetProps, Pick<BottomPanelProps, 'height' | 'footer'> {
  title: string;
  /** The title as a picture, by language. It does not grow with the text of the phone. */
  titleImage?: PartialLocalizedText;
  /** A picture behind the title. */
  plate?: string;
  /** Another picture than that of the game's sheets. */
  background?: string;
  testID?: string;
  children: ReactNode;
}

/** Rises over a game, in the campaign's dress. */
export function GameSheet({
  title,
  titleImage,
  plate,
  background,
  leave,
  footer,
  testID,
  children,
  ...panel
}: GameSheetProps) {
  const { t, locale } = useTranslations();
  // Kept whole, not only its look: the providers below hand it on, so that a GameButton in the
  // footer or a GameRow in the content can call useGame.
  const game = useGame();
  const { sheet, iconClose } = game.look;
  // Also decides the colour of a plain title further down, so the text suits the picture that is
  // really behind it.
  const picture = background || sheet;
  // The picture for the current language. Without one, or with large text on the phone, the
  // written title is shown. The picture then carries the title as its label, so both ways give
  // screen readers the same heading.
  const words = getTextWithLocale(titleImage, locale);
  // Both ways of closing wrap leave in a function without arguments. Passed on directly, it would
  // take the press event for its `then`. The panel's other props are spread first, so the ones
  // named here win over them.
  return (
    <BottomPanel
      {...panel}
      isSheet
      label={title}
      onLeave={() => leave()}
      style={styles.panel}
      handleStyle={styles.handle}
      background={
        <View style={styles.ground}>
          <CachedImage source={{ uri: picture }} resizeMode="cover" style={StyleSheet.absoluteFill} />
        </View>
      }
      header={
        <BlockView center style={styles.header}>
          {words && !isTextLarge() ? (
            <View accessible role="heading" aria-level={1} aria-label={title}>
              <CachedImage source={{ uri: words }} style={styles.title} />
            </View>
          ) : (
            <View style={plate ? styles.plate : null}>
              {plate ? (
                <CachedImage source={{ uri: plate }} resizeMode="stretch" style={StyleSheet.absoluteFill} />
              ) : null}
              <CText
                bold
                center
                role="heading"
                aria-level={1}
                size={20}
                color={plate ? THEME.COLOR.white : textColorOn(picture, game.look)}
              >
                {title}
              </CText>
            </View>
          )}
          <Touchable aria-label={t('CLOSE')} onPress={() => leave()} testID="btnCloseSheet" style={styles.close}>
            {iconClose ? (
              <CachedImage source={{ uri: iconClose }} style={styles.cross} />
            ) : (
              <BlockView center backgroundColor={THEME.COLOR.white} style={[styles.cross, styles.round]}>
                <Icon name="icClose" size={16} />
              </BlockView>
            )}
          </Touchable>
        </BlockView>
      }
      footer={
        footer ? (
          <GameContext value={game}>
            <View style={styles.footer}>{footer}</View>
          </GameContext>
        ) : undefined
      }
    >
      {/* The panel is drawn at the root, outside the game. */}
      <GameContext value={game}>
        <View testID={testID} style={styles.content}>
          {children}
        </View>
      </GameContext>
    </BottomPanel>
  );
}

/**
 * Height of the strip at the top that the ground leaves free. The panel is transparent, so the
 * handle there stands on the veil.
 */
const HANDLE = 24;

/**
 * The header's measures follow the close button: 10 from the right and 44 wide makes 54, within
 * the side padding of 64, so a long title does not run under it. Likewise 10 above, 44 and 10
 * below give the least height of 64. Changing the button means changing these too.
 */
const styles = StyleSheet.create({
  panel: { backgroundColor: 'transparent' },
  // Above the sheet, on the veil.
  handle: { backgroundColor: THEME.COLOR.white },
  ground: {
    position: 'absolute',
    top: HANDLE,
    right: 0,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: THEME.COLOR.lightOrange5,
  },
  header: { minHeight: 64, paddingHorizontal: 64 },
  title: { width: 220, height: 48 },
  plate: { minWidth: 180, minHeight: 48, paddingHorizontal: 24, justifyContent: 'center' },
  close: {
    position: 'absolute',
    right: 10,
    top: 10,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: { width: 32, height: 32 },
  round: { borderRadius: 16 },
  content: { gap: 8, paddingHorizontal: THEME.MARGIN.medium2, paddingBottom: THEME.MARGIN.medium2 },
  footer: { paddingTop: 8, paddingHorizontal: THEME.MARGIN.medium2, paddingBottom: THEME.MARGIN.medium2 },
});
