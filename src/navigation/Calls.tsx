import { StyleSheet, View } from 'react-native';
import { LazyPart } from '@/components/loaded/LazyPart';
import { buildKey } from '@/platform/keys';
import { useAppSelector } from '@/state/store';

const load = () => import('@/screens/calls/VoiceCallV2');

/** Calls reach the customer on every screen. Their code comes after the start, for those who can be called. */
export function Calls() {
  const isStarting = useAppSelector(({ auth }) => auth.isLoading);
  const user = useAppSelector(({ app }) => app.user);
  const token = user?.voiceCallTokenV2?.token;
  if (isStarting || !user?._id || !token || !buildKey('CALLS_URL')) return null;
  return (
    // In reach whatever panel is open, yet silent: the time goes on each second.
    <View role="status" aria-live="off" pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <LazyPart key={token} load={load} failed={null} user={user} token={token} />
    </View>
  );
}
