/*
 * Loads the campaign and chooses between the wheel, a placeholder, an error with a reload button,
 * and a notice that there is no game. In the game itself, useSpin supplies the state: its ref
 * reaches the disc through WheelPanel, its stage locks the buttons, and a won reward opens
 * WinnerModal. The layout is worked out from the window's size, sinking and shrinking the wheel
 * where height is short. Header and Sky are shared with the placeholder, so the page keeps its
 * shape when the campaign arrives.
 */
import './texts';
import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { getGameCampaign } from '@/api/games';
import { Shimmer } from '@/components/blocks/Shimmer';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Animation } from '@/components/images/Animation';
import { CachedImage } from '@/components/images/CachedImage';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { NO_PRIZE } from '@/lib/constants/games.ts';
import { getDimensionsForGame } from '@/lib/games';
import { go, goBack } from '@/lib/navigation';
import type { GameCampaignInfo, WheelConfig } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { NoGame } from '../shared/NoGame';
import { PictureButton } from '../shared/PictureButton';
import { useTooOld } from '../shared/useTooOld';
import { useSpin } from './useSpin';
import { useWheelButtonSize, WheelButton } from './WheelButton';
import { SpinCounter, WheelPanel } from './WheelPanel';
import { WheelRewardList } from './WheelRewardList';
import { WinnerModal } from './WinnerModal';

/**
 * In the measure of the room's picture: its width, and how far down the board begins. Sky scales
 * this to the window. With a window and wheel of 390 and 29 sunk, the picture's top lies at 390 -
 * 29 - 460 = -99, which puts both board edges on one line.
 */
const ROOM = { width: 390, boardTop: 460 };
/**
 * The least that a full-sized wheel sinks, and what the placeholder uses.
 */
const SUNK = 29;
const BOARD = '#FFAB6F';
const BUTTONS_EDGE = 10;

/** The wheel of fortune: a sun that sinks behind the board, with what it may bring beneath. */
export default function WheelOfFortune() {
  const { locale } = useTranslations();
  const { data: game, hasFailed, load } = useLoaded(getGameCampaign, locale);
  const config = game?.config.luckyDraw;
  // A campaign without a wheel passes undefined here, so it ends at NoGame and nobody is asked to
  // update for it. The hook must run before the returns below, as hooks need the same order on
  // each render.
  useTooOld(config && game);
  if (game && config) return <Game game={game} config={config} />;
  // Undefined means that no campaign has come yet, because of waiting or of failure. Null, or a
  // campaign without luckyDraw, is an answer and falls through to NoGame.
  if (game === undefined) return hasFailed ? <WheelErrorView reload={load} /> : <WheelOnItsWay />;
  return <NoGame />;
}

function Header({ config, title }: { config?: WheelConfig; title?: string }) {
  const { t, locale } = useTranslations();
  const { top } = useInsets();
  // Without a link in the config the button gives way to an empty block 40 wide, which keeps the
  // title from shifting to the right.
  const rules = getTextWithLocale(config?.introduction.link, locale);
  return (
    <BlockView row jBetween horizontal padding={{ horizontal: 16 }} margin={{ top: top + 6 }} style={styles.header}>
      <PictureButton
        source={config ? { uri: config.iconBack } : 'iconBackCircle'}
        aria-label={t('BTN_BACK')}
        onPress={goBack}
        testID="btnBackGame"
      />
      <CText
        bold
        center
        flex
        role="heading"
        aria-level={1}
        size={24}
        adjustsFontSizeToFit
        numberOfLines={1}
        margin={{ horizontal: 8 }}
      >
        {title}
      </CText>
      {config && rules ? (
        <PictureButton
          source={{ uri: config.introduction.icon }}
          aria-label={t('GAME_LUCKY_DRAW.INSTRUCTION')}
          onPress={() => go('WebviewDetail', { url: rules, title: 'GAME_LUCKY_DRAW.INSTRUCTION' })}
          testID="btnIntroduction"
        />
      ) : (
        <BlockView width={40} />
      )}
    </BlockView>
  );
}

/** A picture as wide as the window, such as the campaign's name; nothing where the campaign has none. */
function Banner({ setting = {} }: { setting?: WheelConfig['header'] }) {
  const { locale } = useTranslations();
  const size = getDimensionsForGame(setting);
  // Only the first entry of the setting is drawn. An empty setting gives no picture and ends in
  // null.
  const [picture] = Object.values(setting);
  if (!picture || !size.height) return null;
  return (
    <CachedImage
      source={{ uri: getTextWithLocale(picture, locale) }}
      resizeMode="stretch"
      style={[size, styles.banner]}
    />
  );
}

interface SkyProps {
  /** Of the window. */
  width: number;
  /** Of the wheel. */
  side: number;
  /** How much of the wheel is behind the board. */
  sunk: number;
  /**
   * The wheel, or the shimmer that holds its place; drawn after the room's picture and so over it.
   */
  children: ReactNode;
}

/** The light behind the wheel. It reaches up to the window's upper edge. */
const Sky = ({ width, side, sunk, children }: SkyProps) => (
  <BlockView center height={side} margin={{ top: 6, bottom: -sunk }}>
    <Picture
      name="wheelRoom"
      width={width}
      style={[styles.room, { top: side - sunk - (ROOM.boardTop / ROOM.width) * width }]}
    />
    {children}
  </BlockView>
);

function Game({ game, config }: { game: GameCampaignInfo; config: WheelConfig }) {
  const { t, locale } = useTranslations();
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useInsets();
  // The ref ties useSpin to the disc, so WheelPanel has to be mounted for a spin to turn anything.
  const { wheel, spin, stage, won, close } = useSpin(game);
  // Holds the delayed spin of playOn, so that leaving the screen can cancel it.
  const next = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(next.current), []);

  // The banner takes the place of the written title, so only one of them is shown.
  const hasBanner = getDimensionsForGame(config.header).height > 0;
  // The height of the bar below: button, upper padding, and the inset or 10, whichever is more. At
  // 390 wide with an inset of 34 that is 60 + 10 + 34 = 104. It must follow the paddings of the
  // button row.
  const footer = useWheelButtonSize().height + BUTTONS_EDGE + Math.max(bottom, BUTTONS_EDGE);
  // The lower the window, the deeper the sun has sunk.
  const missing = top + 52 + width + (2 / 3) * width + footer - height;
  // The 52 in the sum is the header's 40 and two margins of 6; two thirds of the width is the
  // least height of the reward list. A 375 by 667 window with insets 20 and 0 misses 20 + 52 + 375
  // + 250 + 77.5 - 667 = 107.5, more than 75, and so is low.
  const isLow = missing > 0.2 * width;
  // Otherwise the number of turns would cover a prize.
  const side = isLow ? 0.9 * width : width;
  // On a window that isn't low, the wheel sinks by what is missing, but at least 29: 9 missing
  // gives 29, and 60 gives 60. A low window has the smaller wheel and a fixed share, the rest
  // being reached by scrolling.
  const sunk = isLow ? 0.07 * width : Math.max(SUNK, missing);

  // Closes the result first and spins 300 ms later. WinnerModal gets this only while
  // giftCountToOpen is above 0.
  const playOn = () => {
    close();
    next.current = setTimeout(spin, 300);
  };
  // Segments without a prize are left out of the reward list only; the config that the wheel gets
  // is unchanged. Both buttons wait for 'resting', so a second spin can't be started from here
  // during the first.
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.lightOrange5} testID="wheelScreen">
      <ScrollView
        alwaysBounceVertical={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <Header config={config} title={hasBanner ? '' : getTextWithLocale(game.text, locale)} />
        <Banner setting={config.header} />
        <Sky width={width} side={side} sunk={sunk}>
          <WheelPanel ref={wheel} config={config} side={side} />
        </Sky>
        <BlockView style={styles.counter}>
          <SpinCounter numberOfSpins={game.giftCountToOpen} />
        </BlockView>
        <WheelRewardList
          config={config}
          rewards={config.rewards.filter(({ name }) => name !== NO_PRIZE)}
          width={width}
        />
        <Banner setting={config.footer} />
      </ScrollView>
      <BlockView row center gap={BUTTONS_EDGE} padding={{ bottom: Math.max(bottom, BUTTONS_EDGE), top: BUTTONS_EDGE }}>
        <WheelButton
          isSecondary
          config={config}
          title={t('MY_REWARD_MINI_GAME')}
          icon={config.iconReward}
          disabled={stage !== 'resting'}
          onPress={() => go('MyRewards')}
          testID="btnMyRewards"
        />
        <WheelButton
          config={config}
          title={t('MINI_GAME_BUTTON_SPIN')}
          icon={config.iconSpin}
          disabled={stage !== 'resting'}
          busy={stage === 'asking'}
          onPress={spin}
          testID="btnSpin"
        />
      </BlockView>
      {won ? (
        <WinnerModal
          config={config}
          reward={won}
          onPlay={game.giftCountToOpen > 0 ? playOn : undefined}
          onClose={close}
        />
      ) : null}
    </BlockView>
  );
}

/**
 * Takes the full width and the usual depth, which is where the wheel will stand unless the window
 * is short. The shimmer's radius is half its side, making it a circle.
 */
function WheelOnItsWay() {
  const { width } = useWindowDimensions();
  return (
    <BlockView flex backgroundColor={THEME.COLOR.lightOrange5} testID="wheelOnItsWay">
      <Header />
      <Sky width={width} side={width} sunk={SUNK}>
        <Shimmer width={0.8 * width} height={0.8 * width} radius={0.4 * width} style={styles.onItsWay} />
      </Sky>
      <BlockView height={10} backgroundColor={BOARD} />
    </BlockView>
  );
}

/**
 * Header gets no config here and so uses the built-in back picture, which leaves a way out when
 * nothing could be loaded.
 */
function WheelErrorView({ reload }: { reload: () => Promise<unknown> }) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  return (
    <BlockView flex backgroundColor={THEME.COLOR.white}>
      <Header />
      <BlockView flex center padding={{ horizontal: 15 }} gap={24}>
        <Animation name="animWheelError" />
        <CText center>{t('GAME_LUCKY_DRAW.ERROR')}</CText>
        <PrimaryButton
          title={t('GAME_LUCKY_DRAW.RELOAD')}
          color={THEME.PRIMARY_COLOR}
          left={<Icon bold name="reload" size={20} color={THEME.COLOR.white} />}
          onPress={reload}
          style={{ width: width - 30, minHeight: 46 }}
          testID="btnReloadWheel"
        />
      </BlockView>
    </BlockView>
  );
}

/**
 * The room is positioned absolutely and reaches up behind the header and banner, hence their
 * zIndex. The counter's margins of -20 cancel its 40 of height, so it straddles the board's edge
 * without pushing the list down, and it lets touches through.
 */
const styles = StyleSheet.create({
  // The room behind the wheel is taller than what stands before it.
  content: { overflow: 'hidden' },
  header: { zIndex: 1, height: 40 },
  banner: { zIndex: 1 },
  onItsWay: { backgroundColor: THEME.COLOR.lightOrange5 },
  room: { position: 'absolute' },
  // On the edge of the board.
  counter: { zIndex: 1, marginVertical: -20, alignItems: 'center', pointerEvents: 'none' },
});
