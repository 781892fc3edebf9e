/*
 * Shows the image components side by side, and then whole tables of animations, icons and
 * pictures. The full lists are read from the tables themselves, so a new entry appears here
 * without a change to this code. The single samples cover special cases, such as a missing source,
 * an address that fails and a viewer that opens over a phone screen.
 */
import { useState } from 'react';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Animation } from '@/components/images/Animation';
import { type AnimationName, animations } from '@/components/images/animations';
import { BlurHashImage, CImageV2, FastImageV2 } from '@/components/images/CImageV2';
import { FastImage, IconImage, Image } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { ImageZoomView } from '@/components/images/ImageZoomView';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { type IconName, icons } from '@/lib/built/icons';
import { type PictureName, pictures } from '@/lib/built/pictures';
import { type GallerySection, Phone } from '../section';

/**
 * Object.keys is typed as plain strings, so the cast restores the names the table was declared
 * with. It holds as long as the table has no keys beyond its declared type.
 */
const names = <Name extends string>(table: Record<Name, unknown>) => Object.keys(table) as Name[];

const SMALL = { width: 80, height: 80 };
/**
 * Built once at load from the origin of the page, as an absolute address. The optional access only
 * prevents an error where there is no location, in which case the text begins with the word
 * undefined.
 */
const PHOTO = { uri: `${globalThis.location?.origin}/photo.jpg` };

/**
 * The viewer does not close itself here: it is visible as long as the state says so, and its
 * request to close has to reset that state.
 */
function Zoom() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <PrimaryButton type="outline" title="Open the pictures" onPress={() => setOpen(true)} />
      <ImageZoomView
        visible={isOpen}
        images={['imgFeedback', 'imgGuarantee', 'imgTaskEnd']}
        imageIndex={1}
        onRequestClose={() => setOpen(false)}
      />
    </>
  );
}

/**
 * An icon whose colour is white gets a grey ground, as it would vanish on a white page. The
 * comparison is with the exact text #FFFFFF, so a lower-case spelling in the table would not
 * match. Pictures keep their own width up to 104, which fits the column of 110: one of 300 is
 * drawn at 104, one of 48 stays at 48. The table name serves as key, as caption for pictures and
 * animations, and as label for icons and pictures.
 */
export const sections: GallerySection[] = [
  {
    title: 'Images',
    states: {
      IconImage: <IconImage source="icClose" color="#1BB55C" />,
      'FastImage: no address, a picture of the app': (
        <BlockView row gap={12}>
          <FastImage style={SMALL} />
          <FastImage source="img404notFound" style={SMALL} />
        </BlockView>
      ),
      'Image, FastImageV2: a picture of the app': (
        <BlockView row gap={12}>
          <Image source="imgTaskEnd" style={SMALL} />
          <FastImageV2 source="imgTaskEnd" style={SMALL} />
        </BlockView>
      ),
      'BlurHashImage: on its way': (
        <BlurHashImage blurhash="LEHV6nWB2yk8pyo0adR*.7kCMdnj" source={{ uri: '' }} style={SMALL} />
      ),
      'CImageV2: an address that fails': <CImageV2 source={PHOTO} style={SMALL} />,
      ImageZoomView: (
        <Phone>
          <Zoom />
        </Phone>
      ),
    },
  },
  {
    title: 'Animation',
    states: {
      all: (
        <BlockView row wrap gap={10}>
          {names<AnimationName>(animations).map((name) => (
            <BlockView key={name} width={110} center>
              <Animation name={name} width={96} height={96} />
              <CText size={10}>{name}</CText>
            </BlockView>
          ))}
        </BlockView>
      ),
    },
  },
  {
    title: 'Icon',
    states: {
      'outline, filled, bold': (
        <BlockView row gap={12}>
          <Icon name="icHome" />
          <Icon name="icHome" filled />
          <Icon name="icBackAndroid" size={22} />
          <Icon name="icBackAndroid" size={22} bold />
        </BlockView>
      ),
      all: (
        <BlockView row wrap gap={10}>
          {names<IconName>(icons).map((name) => (
            <BlockView key={name} padding={2} backgroundColor={icons[name].color === '#FFFFFF' ? '#878787' : undefined}>
              <Icon name={name} size={24} label={name} />
            </BlockView>
          ))}
        </BlockView>
      ),
    },
  },
  {
    title: 'Picture',
    states: {
      all: (
        <BlockView row wrap gap={10}>
          {names<PictureName>(pictures).map((name) => (
            <BlockView key={name} width={110} center>
              <Picture name={name} width={Math.min(pictures[name].width, 104)} label={name} />
              <CText size={10} center numberOfLines={1}>
                {name}
              </CText>
            </BlockView>
          ))}
        </BlockView>
      ),
    },
  },
];
