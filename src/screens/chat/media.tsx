/*
 * Draws the chat bubbles for a picture, a video and a place, each from one line of the chat. The
 * three share a foot, which shows what footOf gives or else the hour, and stays away unless the
 * line ends a run or is outgoing. A press opens the picture in a zoom view, the video in full
 * screen through its ref, or the place through openPlace. The picture keeps whether it is open,
 * and the video whether it is full and whether it has failed.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { ImageZoomView } from '@/components/images/ImageZoomView';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { formatDuration } from '@/lib/dates/dates';
import { openPlace } from '@/lib/links';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { MapView } from '@/platform/mapView';
import { Video, type VideoHandle } from '@/platform/video';
import { Bubble, Hour } from './Bubble';
import type { Line } from './lines';
import { footOf } from './Words';

/** The hour of a picture stands below it. */
const Foot = ({ line }: { line: Line }) =>
  line.isLastOfRun || line.outgoing ? (
    <BlockView width="100%" right={line.isMine} style={styles.foot}>
      {footOf(line) ?? <Hour {...line} />}
    </BlockView>
  ) : null;

export function MessageImage({ line }: { line: Line }) {
  const { t } = useTranslations();
  const [isOpen, setOpen] = useState(false);
  // The small picture and the zoom view get the same source; a message without an image gives it
  // an empty address.
  const source = { uri: line.message.image ?? '' };
  return (
    <Bubble line={line} style={styles.media} foot={<Foot line={line} />}>
      <Touchable onPress={() => setOpen(true)} aria-label={t('CHAT.SEE_PHOTO')} testID="messageImage">
        <FastImage source={source} resizeMode="cover" style={styles.box} />
      </Touchable>
      <ImageZoomView visible={isOpen} images={[source]} onRequestClose={() => setOpen(false)} />
    </Bubble>
  );
}

export function MessageVideo({ line }: { line: Line }) {
  const { t } = useTranslations();
  const player = useRef<VideoHandle>(null);
  const { video = '', videoSummary } = line.message;
  const [isFull, setFull] = useState(false);
  // tries is the key of the video: raising it from 0 to 1 makes React drop the old player and
  // mount a new one with the same link. A failure leaves tries alone and just sets hasFailed.
  const [{ tries, hasFailed }, setOutcome] = useState({ tries: 0, hasFailed: false });
  const play = () => {
    // After a failure this press only mounts a new player. Playing takes another press, as the ref
    // still holds the old player here.
    if (hasFailed) return setOutcome({ tries: tries + 1, hasFailed: false });
    setFull(true);
    player.current?.openFullScreen();
    player.current?.replay();
  };
  return (
    <Bubble line={line} style={styles.media} foot={<Foot line={line} />}>
      <Touchable
        onPress={play}
        aria-label={t(hasFailed ? 'STATE.TRY_AGAIN' : 'CHAT.PLAY_VIDEO')}
        style={styles.box}
        testID="messageVideo"
      >
        <BlockView style={StyleSheet.absoluteFill} pointerEvents="none">
          <Video
            key={tries}
            ref={player}
            url={videoSummary?.link || video}
            label={t('LABEL_VIDEO')}
            fit={isFull ? 'contain' : 'cover'}
            hasControls={false}
            onFail={() => setOutcome({ tries, hasFailed: true })}
            onFullScreenClose={() => {
              // Back in the bubble the video fills its box again and has to stop, for it has no
              // controls there to stop it with.
              setFull(false);
              player.current?.pause();
            }}
          />
        </BlockView>
        <BlockView center gap={6} style={StyleSheet.absoluteFill}>
          <BlockView center round={44} style={styles.play}>
            <Icon name={hasFailed ? 'arrow-clockwise' : 'asterisk'} size={28} color={THEME.COLOR.white} />
          </BlockView>
          {hasFailed ? <CText size={THEME.FONT_SIZE.small}>{t('STATE.FAILED_TITLE')}</CText> : null}
        </BlockView>
        {videoSummary?.duration ? (
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.white} style={styles.length}>
            {formatDuration(videoSummary.duration)}
          </CText>
        ) : null}
      </Touchable>
    </Bubble>
  );
}

/**
 * Nothing here depends on where the map comes to rest. Being outside the component, it stays the
 * same function on each render.
 */
const stay = () => {};

export function LocationMessage({ line }: { line: Line }) {
  const { t } = useTranslations();
  const { location } = line.message;
  // Number.isFinite turns down undefined, null and NaN but lets 0 through, so a place on the
  // equator still gets its map. The last test only tells TypeScript that location is there.
  if (!Number.isFinite(location?.latitude) || !Number.isFinite(location?.longitude) || !location) return null;
  return (
    <Bubble line={line} style={styles.place} foot={<Foot line={line} />}>
      <Touchable onPress={() => openPlace(location)} aria-label={t('CHAT.SEE_ON_MAP')} testID="messageLocation">
        <BlockView style={styles.map} pointerEvents="none">
          <MapView isCovered isStill start={location} label={t('CHAT.SEE_ON_MAP')} onRest={stay} />
          <Icon name="map-marker-alt" size={28} style={styles.pin} />
        </BlockView>
      </Touchable>
    </Bubble>
  );
}

/**
 * The box of 240 by 135 is 16 to 9. The pin is 28 high and starts at 33, so it ends at 61, about
 * the middle of the map's 120.
 */
const styles = StyleSheet.create({
  media: { width: 240, paddingHorizontal: 0, paddingVertical: 0, overflow: 'hidden' },
  box: { width: 240, maxWidth: '100%', height: 135, backgroundColor: THEME.COLOR.grey2 },
  foot: { paddingHorizontal: 12, paddingVertical: 3 },
  play: { backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  length: {
    position: 'absolute',
    right: 8,
    bottom: 6,
    paddingHorizontal: 6,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  place: { width: 206, paddingHorizontal: 3, paddingVertical: 3, borderRadius: 16 },
  map: {
    width: 198,
    height: 120,
    alignItems: 'center',
    borderRadius: 13,
    overflow: 'hidden',
    backgroundColor: THEME.COLOR.grey2,
  },
  // Its tip, not its middle, stands on the place.
  pin: { position: 'absolute', top: 33 },
});
