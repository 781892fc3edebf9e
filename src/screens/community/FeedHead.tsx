/*
 * Draws the block above a list of posts: a prompt to write one, a general banner and a banner for
 * the puzzle game. Each part returns null when it has nothing to show, so FeedHead stacks them
 * without conditions of its own. The prompt and the general banner read the member and the
 * community settings through hooks, while the game banner depends on the game and tag passed in.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { openUrl } from '@/lib/links';
import { go, wayFromOutside } from '@/lib/navigation';
import type { GameCampaignInfo } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { openProfile } from './actions';
import { MOST_WIDE } from './PostContent';
import { Face, useMember } from './people';

/** Invites to write, and shows who would. */
function WritePrompt() {
  const { t } = useTranslations();
  const me = useMember();
  const isClosed = useAppSelector(AppSelector.settings)?.communitySetting?.isDisablePostNews;
  // Someone without a member record, or a community closed to new posts, gets no prompt. The
  // return stands below the hooks because React needs them called in the same order on each
  // render.
  if (!me || isClosed) return null;
  return (
    <BlockView padding={{ horizontal: THEME.MARGIN.medium2, bottom: 12 }} style={styles.edge}>
      <BlockView row horizontal style={styles.prompt}>
        <Touchable
          onPress={() => openProfile(me._id, 'NewsFeeds')}
          aria-label={t('AVATAR_PROFILE')}
          testID="btnMyProfile"
        >
          <Face avatar={me.avatar} size={40} />
        </Touchable>
        <Touchable onPress={() => go('CreateNewPostCommunity')} style={styles.write} testID="btnWritePost">
          <CText flex size={16} color={THEME.COLOR.black3}>
            {t('COMMUNITY.SHARE_YOUR_THOUGHTS')}
          </CText>
          <Icon name="iconImage" size={24} color={THEME.COLOR.black} />
        </Touchable>
      </BlockView>
    </BlockView>
  );
}

function Banner() {
  const { t } = useTranslations();
  const banner = useAppSelector(AppSelector.settings)?.communitySetting?.banner;
  if (!banner?.imageUrl) return null;
  const { navigateTo, url } = banner;
  // The target in navigateTo wins; url is used only when wayFromOutside gives nothing for it. With
  // neither, way stays undefined and the picture is still drawn, but a press has nothing to call.
  const way = wayFromOutside(navigateTo, {}) ?? (url ? () => openUrl(url) : undefined);
  return (
    <Touchable onPress={way} aria-label={t('COMMUNITY.TITLE_COMMUNITY')} style={styles.banner}>
      <CachedImage source={{ uri: banner.imageUrl }} resizeMode="cover" style={StyleSheet.absoluteFill} />
    </Touchable>
  );
}

interface GameBannerProps {
  game: GameCampaignInfo | null | undefined;
  tagId: string;
}

/** Leads from the posts of the puzzle to the puzzle. */
function GameBanner({ game, tagId }: GameBannerProps) {
  const { locale } = useTranslations();
  const banner = getTextWithLocale(game?.config.general.bannerByLocale, locale);
  // Shown only where the list's tag is the game's own hashtag. Without a game the left side is
  // undefined, which differs from the string tagId, so that case ends here too.
  if (!banner || game?.config.puzzleGame?.communityPost.hashTag._id !== tagId) return null;
  return (
    <Touchable
      onPress={() => go('PuzzleGame')}
      aria-label={getTextWithLocale(game.text, locale)}
      style={styles.banner}
      testID="btnGameBanner"
    >
      <CachedImage source={{ uri: banner }} resizeMode="cover" style={StyleSheet.absoluteFill} />
    </Touchable>
  );
}

/** Above the posts. */
export const FeedHead = ({ game, tagId }: GameBannerProps) => (
  <>
    <WritePrompt />
    <Banner />
    <GameBanner game={game} tagId={tagId} />
  </>
);

/**
 * The banner's picture is positioned absolutely and gives its box no height, so aspectRatio has
 * to: a box 300 wide becomes 100 high.
 */
const styles = StyleSheet.create({
  edge: { borderBottomWidth: 8, borderBottomColor: THEME.COLOR.lightOrange4 },
  prompt: { padding: 4, borderRadius: 60, backgroundColor: THEME.COLOR.lightOrange2 },
  write: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 40,
    paddingLeft: 12,
    paddingRight: THEME.MARGIN.medium2,
  },
  banner: { width: '100%', maxWidth: MOST_WIDE, aspectRatio: 3 },
});
