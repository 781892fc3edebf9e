import { StyleSheet } from 'react-native';
import { BlockView } from '@/components/layout/BlockView';
import { LiveEvents } from '@/components/live/LiveEvents';
import { SupportChatButton } from './SupportChatButton';

/** What lies over the tab's content, seen or unseen. */
export default function HomeOverlays() {
  return (
    <>
      <BlockView style={styles.corner}>
        <SupportChatButton />
      </BlockView>
      <LiveEvents />
    </>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 10, bottom: 15, alignItems: 'center', pointerEvents: 'box-none' },
});
