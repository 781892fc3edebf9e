/*
 * Runs a campaign's game in a web page and keeps up a conversation with it. Once the page has
 * loaded, it is sent the customer's token, language and insets; in return it reports that it is
 * there, asks to go back or hands over a result to share. Its music follows the app between
 * foreground and background. Where there is no usable address, or the page fails, an error screen
 * takes its place.
 */
import './texts';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Spinner } from '@/components/blocks/Spinner';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { UnseenText } from '@/components/text/UnseenText';
import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import { IGameType } from '@/lib/constants/games.ts';
import { getVersionAppName } from '@/lib/device/build';
import { useIsForeground } from '@/lib/device/foreground';
import { getUserIdGlobal } from '@/lib/globals';
import { openUrl } from '@/lib/links';
import { closeScreens, currentScreen, goBack, useOnBack } from '@/lib/navigation';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { TalkingPage, type TalkingPageHandle } from '@/platform/webPage/talking';
import { knownGame } from '@/state/app/games';
import { type GameResult, shareResult } from './sharing';

/** The page gets the customer's key to the backend: its line must be as safe as the backend's own. */
async function isSafe(address: string): Promise<boolean> {
  const { API_SERVER_URL } = await getRemoteConfigSetting();
  // A page on plain http passes only if the backend itself is reached that way; without a backend
  // address it doesn't.
  return address.startsWith('https:') || Boolean(API_SERVER_URL?.startsWith('http:'));
}

/**
 * Everything is optional, as the page can send whatever it likes; fields are checked before use.
 */
type Message = { type?: string } & Partial<GameResult>;

/**
 * Never throws: broken JSON, `null` or a bare number all become an empty message, which has no
 * type and so is ignored.
 */
function read(text: string): Message {
  try {
    const message: unknown = JSON.parse(text);
    return typeof message === 'object' && message ? message : {};
  } catch {
    return {};
  }
}

const isAddress = (text: string): boolean => /^https?:\/\/[^/]/i.test(text);

/**
 * The level isn't asked for here, because a missing or odd one becomes 0 later.
 */
const isResult = ({ gameCampaignId, content, image }: Message): boolean =>
  [gameCampaignId, content, image].every((field) => typeof field === 'string') && isAddress(String(image));

/** Time for a page that has just arrived to listen. */
const PAGE_LISTENS = 300;

/** The running game, where that lives on a page of its own. */
export default function GameWebView() {
  // Kept from the first render, so a later change of the known game doesn't swap the page in the
  // middle of play.
  const [game] = useState(knownGame);
  const [hasFailed, setFailed] = useState(false);
  // Other types of game get no address and end on the error screen, as does a failed page: the
  // failure is never reset while this screen lives.
  const address = game?.gameType === IGameType.GAME_SUMMER ? game.webviewLink : undefined;
  if (!game || !address || !isAddress(address) || hasFailed) return <GameWebViewError />;
  return <Page game={game} address={address} onFail={() => setFailed(true)} />;
}

interface PageProps {
  game: GameCampaignInfo;
  address: string;
  onFail: () => void;
}

function Page({ game, address, onFail }: PageProps) {
  const { t, locale } = useTranslations();
  const { height } = useWindowDimensions();
  const insets = useInsets();
  // Sent as whole percents of the window's height, which the page can use whatever its own pixels
  // are: an inset of 47 in a window of 844 becomes 6.
  const [top, bottom] = [insets.top, insets.bottom].map((inset) => Math.round((100 * inset) / height));
  const page = useRef<TalkingPageHandle>(null);
  const [isLoaded, setLoaded] = useState(false);
  /** The game has said that it is there: from now on its own buttons lead out. */
  const [isHere, setHere] = useState(false);

  // Runs again when the page loads anew or when the language or insets change, so the page may get
  // this message more than once. A change within the delay cancels the pending one.
  useEffect(() => {
    if (!isLoaded) return undefined;
    const start = async () => {
      const { token } = await getRemoteConfigSetting();
      // Without this nothing at all is posted, not even the language, since the token travels in
      // the same message.
      if (!(await isSafe(address))) return;
      const versionAppName = getVersionAppName();
      const userId = getUserIdGlobal() || null;
      page.current?.post(JSON.stringify({ token, locale, versionAppName, userId, top, bottom }));
    };
    const timer = setTimeout(start, PAGE_LISTENS);
    return () => clearTimeout(timer);
  }, [address, isLoaded, locale, top, bottom]);

  const isForeground = useIsForeground();
  // Reads the latest `isLoaded` without making it a reason to run: music resumes on a return to
  // the app, not because a page has finished loading.
  const follow = useEffectEvent(() => {
    if (!isForeground) page.current?.call('pauseBackgroundMusic');
    else if (isLoaded) page.current?.call('resumeBackgroundMusic');
  });
  useEffect(() => follow(), [isForeground]);

  useOnBack(isHere ? () => {} : null);

  // A ref, since a second message can come before the next render; while one result is being
  // shared, others are dropped.
  const isSharing = useRef(false);
  const hear = async (text: string) => {
    const message = read(text);
    if (message.type === 'APP_LOADED') {
      setHere(true);
      page.current?.call('startBackgroundMusic');
    } else if (message.type === 'GO_BACK') {
      // Asked anew: a second tap in the page may come before this screen is drawn again.
      if (currentScreen()?.name === 'GameWebView') goBack();
    } else if (message.type === 'SHARE_COMMUNITY' && isResult(message) && !isSharing.current) {
      isSharing.current = true;
      // The empty defaults are there for the types, as `isResult` has already asked for three of
      // these fields. A level of "7" becomes 7, and one that is no number becomes 0.
      const { gameCampaignId = '', levelNumber = 0, content = '', image = '' } = message;
      await shareResult({ gameCampaignId, levelNumber: Number(levelNumber) || 0, content, image }, game);
      isSharing.current = false;
    }
  };

  const title = getTextWithLocale(game.text, locale);
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white} testID="gameWebView">
      <UnseenText role="heading" aria-level={1}>
        {title}
      </UnseenText>
      <TalkingPage
        ref={page}
        url={address}
        title={title}
        onMessage={hear}
        onLoading={(isLoading) => {
          // A page that loads anew has to report again; until it does, the way back is no longer
          // held by the empty handler.
          setLoaded(!isLoading);
          if (isLoading) setHere(false);
        }}
        onFail={onFail}
        onOtherLink={openUrl}
      />
      {isLoaded ? null : (
        <BlockView center aria-label={t('GAME_WEB_VIEW.LOADING')} style={styles.veil}>
          <Spinner />
        </BlockView>
      )}
    </BlockView>
  );
}

/**
 * Leaves by closing the game's screen by name, as there is no page whose buttons could lead out.
 */
function GameWebViewError() {
  const { t } = useTranslations();
  return (
    <BlockView flex center role="main" backgroundColor={THEME.COLOR.white} padding={24} testID="gameWebViewError">
      <Picture name="imgGameWebViewError" />
      <CText bold center role="heading" aria-level={1} size={THEME.FONT_SIZE.large} margin={{ top: 28, bottom: 6 }}>
        {t('GAME_WEB_VIEW.ERROR_TITLE')}
      </CText>
      <CText center color={THEME.COLOR.black3}>
        {t('GAME_WEB_VIEW.ERROR_SUB_TITLE')}
      </CText>
      <PrimaryButton
        title={t('GAME_WEB_VIEW.ERROR_BUTTON_TITLE')}
        onPress={() => closeScreens('GameWebView')}
        style={{ width: 220, marginTop: THEME.MARGIN.large2 }}
        testID="btnLeaveGame"
      />
    </BlockView>
  );
}

/**
 * Touches pass through the veil to the page beneath, even while the spinner shows.
 */
const styles = {
  veil: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
} as const;
