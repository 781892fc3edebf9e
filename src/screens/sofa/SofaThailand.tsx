/*
 * Draws the Thai variant of the second step: tabs for sofas, mattresses, curtains and carpets, and
 * one panel that the cards share. The choice and the tab indexes live in the store, while local
 * state only says which kind the panel shows and whether it is visible. Sofas and mattresses are
 * shown one kind at a time, curtains and carpets as a list of kinds. A card opens the panel for
 * its kind; further seats and mattresses are counted on the page itself.
 */
import { useState } from 'react';
import { SofaHeaderChooseType } from '@/components/blocks/SofaHeaderChooseType';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { CountedRow } from '@/components/services/CountedRow';
import { byName, count, put } from '@/components/services/counted';
import type { NamedText } from '@/lib/records/common.ts';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { About } from './About';
import { KindPanel, type OpenKind } from './KindPanel';
import { OpenCard } from './OpenCard';
import {
  changeKind,
  chosenPieces,
  countOf,
  isChosen,
  type Kind,
  offeredIn,
  postTaskSofaThaiLand,
  setMattressData,
  setMattressTabIndex,
  setSofaCleaningTabIndex,
} from './sliceThailand';
import { Block, Tabs } from './Tabs';

/**
 * Only name and quantity are passed on; texts and whatever else a piece carries stay behind.
 */
const told = (pieces: readonly (NamedText & { quantity: number })[]) =>
  pieces.map(({ name, quantity }) => ({ name, quantity }));
/**
 * The starting 0 matters for a city without such kinds: reduce throws on an empty array when it
 * has no initial value.
 */
const sum = (kinds: readonly Kind[]): number => kinds.reduce((total, kind) => total + countOf(kind), 0);

/** Thailand's offer: sofas by their seats, carpets and curtains by kind and size. */
export default function PostSofaThailandStep2Screen({ onNext }: Step2Props) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Kept apart from isOpen, so closing only hides the panel, and `open` goes on naming the last
  // kind.
  const [open, setOpen] = useState<OpenKind>({ list: 'sofa', name: '' });
  const [isOpen, show] = useState(false);
  const { sofaTabIndex, mattressTabIndex } = useAppSelector(postTaskSofaThaiLand.read);
  const offer = useAppSelector(offeredIn);
  const { sofa, bed, carpet, curtain } = useAppSelector(chosenPieces, isSameText);
  // A stored index can point past the end of the list after a move to another city: with index 2
  // and two kinds, sofa[2] is undefined and the first kind is shown. Where there are no kinds at
  // all, the result is undefined, and so is the content of the page. `sofas` comes from the choice
  // but `mattress` from the offer, which is why its quantity is looked up in `bed` by name.
  const [sofas, mattress] = [sofa[sofaTabIndex] ?? sofa[0], offer?.bed[mattressTabIndex] ?? offer?.bed[0]];

  // Kinds without a choice are left out. A carpet is told as one number for its kind, while sofas
  // and curtains list their types, curtains with the place of washing as well.
  const step = useServiceStep2<'SOFA_THAILAND'>(
    {
      sofa: sofa.filter(isChosen).map(({ name, type }) => ({ name, type: told(type) })),
      bed: told(bed),
      carpet: carpet.filter(isChosen).map((kind) => ({ name: kind.name, quantity: countOf(kind) })),
      curtain: curtain
        .filter(isChosen)
        .map(({ name, serviceOption, type }) => ({ name, serviceOption, type: told(type) })),
    },
    onNext,
  );
  // React batches both updates of a press into one render, so the panel does not appear with the
  // kind opened before.
  const openKind = (kind: OpenKind) => {
    setOpen(kind);
    show(true);
  };
  // Hides the panel first: isOpen would otherwise still be true for as long as this screen stays
  // mounted.
  const next = () => {
    show(false);
    // Only the button at the bottom of the screen is reported.
    onNext();
  };
  // Cards for kinds that open as a whole. `list` goes along because the panel is shared and has to
  // know where to look up the name; sofa cards add a `size`, these do not.
  const kinds = (list: 'carpet' | 'curtain', chosen: readonly Kind[]) => (
    <Block>
      {chosen.map((kind) => (
        <OpenCard
          key={kind.name}
          title={getTextWithLocale(kind.text, locale)}
          count={countOf(kind)}
          onPress={() => openKind({ list, name: kind.name })}
          testID={`type_${kind.name}`}
        />
      ))}
    </Block>
  );
  // Sofa sizes are drawn from the offer and their quantities from the choice, so a size without an
  // entry shows 0. Further seats need a sofa: `most` is 0 while sofas.type is empty and undefined,
  // thus no limit, once it holds an entry. The count on the sofa tab covers all kinds, though the
  // page shows only the selected one. Setting a mattress quantity spreads the offered mattress, so
  // its name and text are stored with the number.
  return (
    <>
      <Tabs
        step={step}
        isOffered={Boolean(offer)}
        pages={[
          {
            name: 'Tab_Sofa',
            count: sum(sofa),
            question: 'SOFA.HOW_TO_CLEAN',
            content: sofas && (
              <>
                <SofaHeaderChooseType
                  typeList={sofa}
                  typeSelected={sofas}
                  onChangeValue={(index) => dispatch(setSofaCleaningTabIndex(index))}
                  testID="sofa"
                />
                <Block title={t('SOFA_TYPE_OF_SOFA')}>
                  {offer?.sofa
                    .find(({ name }) => name === sofas.name)
                    ?.type.map(({ name, text }) => (
                      <OpenCard
                        key={name}
                        title={getTextWithLocale(text, locale)}
                        count={sofas.type.find((one) => one.name === name)?.quantity ?? 0}
                        onPress={() => openKind({ list: 'sofa', name: sofas.name, size: name })}
                        testID={`type_${name}`}
                      />
                    ))}
                  <CountedRow
                    name={t('SOFA_CLEANING_TYPE_MORE')}
                    note={t('SOFA.WITH_A_SOFA')}
                    quantity={sofas.additionalSeat ?? 0}
                    most={sofas.type.length > 0 ? undefined : 0}
                    onChange={(additionalSeat) => dispatch(changeKind('sofa', sofas.name, { additionalSeat }))}
                    testIDs={{ minus: 'btnMinus_moreSeats', plus: 'btnPlus_moreSeats', count: 'moreSeats' }}
                  />
                </Block>
                <About list="sofa" kind={sofas.name} />
              </>
            ),
          },
          {
            name: 'Tab_Bed',
            count: count(bed),
            question: 'SOFA.HOW_TO_CLEAN',
            content: mattress && (
              <>
                <SofaHeaderChooseType
                  typeList={offer?.bed}
                  typeSelected={mattress}
                  onChangeValue={(index) => dispatch(setMattressTabIndex(index))}
                  testID="bed"
                />
                <CountedRow
                  name={t('SOFA.MATTRESSES')}
                  quantity={bed.find(({ name }) => name === mattress.name)?.quantity ?? 0}
                  onChange={(quantity) => dispatch(setMattressData(put(bed, byName, { ...mattress, quantity })))}
                  testIDs={{ minus: `btnMinus_${mattress.name}`, plus: `btnPlus_${mattress.name}` }}
                />
                <About list="bed" kind={mattress.name} />
              </>
            ),
          },
          {
            name: 'Tab_Curtain',
            count: sum(curtain),
            content: offer?.curtain && (
              <>
                {kinds('curtain', curtain)}
                <About list="curtain" />
              </>
            ),
          },
          {
            name: 'Tab_Carpet',
            count: sum(carpet),
            content: offer?.carpet && (
              <>
                {kinds('carpet', carpet)}
                <About list="carpet" />
              </>
            ),
          },
        ]}
      />
      <KindPanel open={open} isVisible={isOpen} onClose={() => show(false)} onNext={next} />
    </>
  );
}
