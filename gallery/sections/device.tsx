import { useState } from 'react';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { Scanner } from '@/platform/scanner';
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

export const sections: GallerySection[] = [{ title: 'Scanner', states: { camera: <Scanning /> } }];
