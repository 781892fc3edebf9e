/*
 * Celebrates the post that solved the first piece, with the finished piece between rays and
 * fireworks. `NewPost` puts this screen in its own place, so the way back does not lead to the
 * post again. From here the customer goes back, on to the gifts in the puzzle, or to the
 * community. The campaign and its challenge are looked up by the id in the params, and without
 * them only `NoPuzzle` is shown.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Animation } from '@/components/images/Animation';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import { Markdown } from '@/components/text/Markdown';
import { go, goBack, goBackTo, type ScreenProps } from '@/lib/navigation';
import { trackingButtonClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { PuzzleButton, usePuzzleWidth } from './PuzzleButton';
import { usePuzzle } from './puzzle';
import { NoPuzzle, Room } from './Room';

/** The words stand clear of the sun on the sideboard. */
const ABOVE_SUN = 100;

/** The post is in the community, and the first piece is solved. */
export default function FirstChallengeComplete({ route: { params } }: ScreenProps<'FirstChallengeComplete'>) {
  const width = usePuzzleWidth();
  const { height } = useWindowDimensions();
  const { game, config, read } = usePuzzle();
  const challenge = game?.challenges.find(({ _id }) => _id === params.challengeId);
  // Stands below the hooks, since they must run in the same order on every render, also when there
  // is nothing to show.
  if (!game || !config || !challenge) return <NoPuzzle />;

  const { background, title, text } = config.communityPost.firstChallengeComplete;
  // The smaller measure wins: a window of 390 by 844 gives 234 from the width, and one of 844 by
  // 390 gives 156 from the height.
  const side = Math.min(0.6 * width, 0.4 * height);
  const back = () => {
    trackingButtonClick({ campaignName: game.name })('Game1', 'Back');
    goBack();
  };
  const seeGift = () => {
    trackingButtonClick({ campaignName: game.name })('Game1', 'ViewDetail');
    // Hands the puzzle a param that asks for its gifts, where `goBack` would tell it nothing.
    goBackTo('PuzzleGame', { show: 'gifts' });
  };
  const seePost = () => {
    trackingButtonClick({ campaignName: game.name })('Game1', 'ViewDetail');
    // Without data of the post the tag is undefined, and the community is opened all the same.
    go('TabCommunity', { defaultTagId: challenge.postData?.tagId });
  };
  // Picture and fireworks are parts of `side` (0.7 and 0.3), so the group keeps its proportions on
  // any window. The picture is chosen by the order of the challenge, not by its place in the list.
  return (
    <Room
      background={background}
      onBack={back}
      footer={
        <>
          <PuzzleButton title={read(config.objectText.seeGift)} onPress={seeGift} testID="btnSeeGift" />
          <PuzzleButton title={read(config.objectText.seePost)} onPress={seePost} testID="btnSeePost" />
        </>
      }
      testID="firstChallengeComplete"
    >
      <BlockView flex center gap={12} padding={{ horizontal: THEME.MARGIN.medium2, bottom: ABOVE_SUN }}>
        <BlockView center width={side} height={side}>
          <Animation name="animLightRays" width={side} height={side} style={StyleSheet.absoluteFill} />
          <CachedImage
            source={{ uri: config.completePuzzleImage[challenge.order] }}
            style={{ width: 0.7 * side, height: 0.7 * side }}
          />
          {[styles.right, styles.left].map((place, index) => (
            <Animation key={index} name="animFireworks" width={0.3 * side} height={0.3 * side} style={place} />
          ))}
        </BlockView>
        <BlockView gap={8} style={styles.words}>
          <CText bold center role="heading" aria-level={1} size={28}>
            {read(title)}
          </CText>
          <Markdown text={read(text)} paragraphStyle={{ textAlign: 'center' }} />
        </BlockView>
      </BlockView>
    </Room>
  );
}

/**
 * `cardStyle` is spread first, so that the alignment and padding given here win over its own.
 */
const styles = StyleSheet.create({
  words: { ...cardStyle, alignSelf: 'stretch', padding: THEME.MARGIN.large },
  right: { position: 'absolute', top: 0, right: 0 },
  left: { position: 'absolute', bottom: 0, left: 0 },
});
