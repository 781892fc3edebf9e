import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { type IconName, icons } from '@/lib/icons';
import { type PictureName, pictures } from '@/lib/pictures';
import type { GallerySection } from '../section';

const names = <Name extends string>(table: Record<Name, unknown>) => Object.keys(table) as Name[];

export const sections: GallerySection[] = [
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
