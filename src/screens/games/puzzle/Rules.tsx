/*
 * Shows the campaign's introduction as Markdown on a card in a Room, and reports the screen view
 * again if the campaign's name changes.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Markdown } from '@/components/text/Markdown';
import { trackingScreenView } from '@/lib/reports/trackers';
import { usePuzzle } from './puzzle';
import { Card, Room } from './Room';

/** How the puzzle is played. */
export default function Rules() {
  const { game, config, read } = usePuzzle();
  const campaignName = game?.name;
  useEffect(
    () => trackingScreenView({ campaignName, screenName: 'BirthdayRules', entryPoint: 'Birthday' }),
    [campaignName],
  );
  // Without a config all three are undefined, and Room then falls back to the game's own
  // background.
  const { background, title, text } = config?.introduction ?? {};
  return (
    <Room background={background} title={read(title)} testID="puzzleRules">
      <Card piece={4}>
        <Markdown text={read(text)} textStyle={styles.text} />
      </Card>
    </Room>
  );
}

const styles = StyleSheet.create({ text: { fontSize: 16, lineHeight: 24 } });
