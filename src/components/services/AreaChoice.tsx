import { useState } from 'react';
import { formatMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { ChoiceTile } from '../choices/ChoiceTile';
import { Needed } from '../inputs/needs';
import { BlockView } from '../layout/BlockView';
import { Grid } from '../layout/Grid';
import { TypedArea } from './TypedArea';

interface Size {
  name: string;
  title: string;
  note?: string;
}

interface AreaChoiceProps {
  /** The question that they answer. */
  label: string;
  sizes: readonly Size[];
  /** For few customers: they show once somebody wants more than the others offer. */
  larger?: { from: number; sizes: readonly Size[] };
  /** Name of the chosen size. */
  chosen?: string;
  onChoose: (name: string) => void;
  /** The customer's own: null while a listed size is chosen, 0 until it is typed. */
  area: number | null;
  onType: (area: number) => void;
  /** The smallest that can be typed. */
  least?: number;
  digits?: number;
  testIDs?: { own?: string; field?: string };
}

/** Sizes to choose from. Those that fit none of them type their own, and so does everybody where none are listed. */
export function AreaChoice({
  label,
  sizes,
  larger,
  chosen,
  onChoose,
  area,
  onType,
  least = 0,
  digits,
  testIDs = {},
}: AreaChoiceProps) {
  const { t } = useTranslations();
  const isListed = sizes.length > 0 || Boolean(larger?.sizes.length);
  const isOwn = area !== null || !isListed;
  const [isOpen, open] = useState(isOwn || larger?.sizes.some(({ name }) => name === chosen));
  const isFolded = larger !== undefined && larger.sizes.length > 0 && !isOpen;
  const shown = larger && !isFolded ? [...sizes, ...larger.sizes] : sizes;
  return (
    <BlockView gap={8}>
      {isListed ? (
        <Needed text={!isOwn && !shown.some(({ name }) => name === chosen) && t('CHOICE_IS_REQUIRED')}>
          {/* Three share a row; more of them stand two by two. */}
          <Grid columns={shown.length === 2 ? 3 : 2} role="radiogroup" aria-label={label}>
            {shown.map(({ name, title, note }, index) => (
              <ChoiceTile
                key={name}
                title={title}
                lines={note ? [note] : []}
                isChosen={!isOwn && name === chosen}
                onPress={() => onChoose(name)}
                testID={`area_${index}`}
              />
            ))}
            <ChoiceTile
              title={
                isFolded || least
                  ? t('AREA_OVER', { t: formatMoney(isFolded ? larger.from : least) })
                  : t('INDUSTRIAL.CHOOSE_OTHER_AREA')
              }
              isChosen={isOwn}
              onPress={() => (isFolded ? open(true) : onType(area ?? 0))}
              testID={testIDs.own ?? 'btnDown'}
            />
          </Grid>
        </Needed>
      ) : null}
      {isOwn ? (
        <TypedArea
          isRequired
          autoFocus={area === 0}
          name={label}
          area={area ?? 0}
          onChange={onType}
          least={least}
          digits={digits}
          testID={testIDs.field ?? 'customArea'}
        />
      ) : null}
    </BlockView>
  );
}
