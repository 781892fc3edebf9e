import { useState } from 'react';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { sounds } from '@/lib/built/sounds';
import { THEME } from '@/lib/theme';
import { Scanner } from '@/platform/scanner';
import { useSound } from '@/platform/sound';
import type { GallerySection } from '../section';

function Scanning() {
  const [isActive, setActive] = useState(false);
  const [seen, setSeen] = useState('');
  return (
    <BlockView gap={8}>
      <PrimaryButton
        type="outline"
        testID="scan"
        title={isActive ? 'Stop' : 'Scan'}
        onPress={() => setActive(!isActive)}
      />
      <BlockView height={260} backgroundColor="black">
        {isActive && <Scanner isActive onScan={setSeen} onFail={setSeen} />}
      </BlockView>
      <CText testID="scanned">{seen}</CText>
    </BlockView>
  );
}

const Do = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <CText testID={name} role="button" onPress={onPress} color={THEME.SECONDARY_COLOR}>
    {name}
  </CText>
);

function Playing({ name, source, isLooped }: { name: string; source: number | string; isLooped?: boolean }) {
  const [news, setNews] = useState('');
  const tell = (text: string) => setNews((before) => `${before} ${text}`);
  const sound = useSound(source, {
    isLooped,
    onLoad: () => tell('loaded'),
    onEnd: () => tell('ended'),
    onFail: () => tell('failed'),
  });
  return (
    <BlockView row wrap gap={12}>
      <Do name={`play ${name}`} onPress={() => sound.current?.play()} />
      <Do name={`pause ${name}`} onPress={() => sound.current?.pause()} />
      <Do name={`half ${name}`} onPress={() => sound.current?.seek(sound.current.getDuration() / 2)} />
      <Do name={`mute ${name}`} onPress={() => sound.current?.setMuted(true)} />
      <Do name={`time ${name}`} onPress={() => tell(sound.current?.getPosition().toFixed(1) ?? '')} />
      <CText testID={`news ${name}`}>{news}</CText>
    </BlockView>
  );
}

export const sections: GallerySection[] = [
  { title: 'Scanner', states: { camera: <Scanning /> } },
  {
    title: 'Sound',
    states: {
      short: <Playing name="click" source={sounds.click.source} />,
      music: <Playing name="music" source={sounds.christmas.source} isLooped />,
      missing: <Playing name="nothing" source="/nothing.wav" />,
    },
  },
];
