/*
 * Draws the tabs on which sofas, mattresses, carpets and curtains are chosen. What the city offers
 * and what is chosen both come from the store, and no choice is held here: a change is dispatched
 * and returns through the selectors. Sofas take a detour, as their cards only open ChooseInfoSofa,
 * which writes to the same slice. The choice is also boiled down to names, types, English texts
 * and quantities and handed to useServiceStep2 together with onNext.
 */
import { AddonApartmentOptional } from '@/components/booking/AddonApartmentOptional';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { count } from '@/components/services/counted';
import { WorkingProcess } from '@/components/services/WorkingProcess';
import { go } from '@/lib/navigation';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { CurtainWashing } from './CurtainWashing';
import { OpenCard } from './OpenCard';
import { Options } from './Options';
import {
  BY_THE_PIECE,
  chosenPieces,
  offeredIn,
  type Piece,
  piecesOf,
  setCarpetData,
  setCurtainDryData,
  setMattressData,
} from './slice';
import { Block, type TabPage, Tabs } from './Tabs';

/**
 * The text is the English one whatever language the customer reads. The rest of a piece, its note
 * included, is dropped.
 */
const told = (pieces: readonly Piece[]) =>
  pieces.map(({ name, type, text, quantity }) => ({ name, type, text: text.en, quantity }));

/** Sofas, mattresses, carpets and curtains: what is cleaned, and how. */
export default function PostSofaStep2Screen({ onNext }: Step2Props) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { workingProcessV2 } = useAppSelector(PostTaskSelector.service);
  const offer = useAppSelector(offeredIn);
  // chosenPieces builds new objects on each call, so a comparison by reference would redraw the
  // screen after unrelated changes of the store, too. Hence the second argument.
  const chosen = useAppSelector(chosenPieces, isSameText);
  const { sofa, mattress, carpet, curtainDryClean, curtainWashing, curtainWashingQty } = chosen;
  // curtainWashingQty holds a number, 16 at first, even when another washing or none is chosen. It
  // therefore only counts together with this check.
  const isByThePiece = curtainWashing?.type === BY_THE_PIECE;

  // chosenPieces returns an entry for each cover on offer, chosen or not, so covers without pieces
  // are filtered out here. With one large fabric sofa and nothing in leather, only the fabric
  // entry is passed on.
  const step = useServiceStep2<'SOFA'>(
    {
      sofa: sofa
        .filter((sofas) => piecesOf(sofas).length > 0)
        .map(({ name, text, typeSofa }) => ({ name, text: text.en, typeSofa: told(typeSofa) })),
      mattress: told(mattress),
      carpet: told(carpet),
      curtainDryClean: told(curtainDryClean),
      curtainWashing: curtainWashing !== null && {
        type: curtainWashing.type,
        text: curtainWashing.text.en,
        quantity: isByThePiece ? curtainWashingQty : undefined,
      },
    },
    onNext,
  );
  // Picks the steps of the service's working process by name. Without such a process the list is
  // empty, not undefined.
  const process = (...names: string[]) => (
    <WorkingProcess
      isBlock
      title="SOFA_CLEANING_PROCESS_CLEANING"
      process={{ detail: workingProcessV2?.detail.filter(({ name }) => names.includes(name)) ?? [] }}
    />
  );
  // Builds the page for mattresses or carpets, which differ only in their list and action. `from`
  // and `set` have to belong together: the types would also accept 'mattress' with setCarpetData,
  // and mattresses would then be stored as carpets. Where the offer lacks the list, `content` is
  // undefined and Tabs shows its page for an unsupported city.
  const pageOf = (
    name: TabPage['name'],
    from: 'mattress' | 'carpet',
    set: typeof setMattressData | typeof setCarpetData,
  ) => ({
    name,
    count: count(chosen[from]),
    content: offer?.[from] && (
      <>
        <Block>
          <Options
            from={from}
            offered={offer[from]}
            chosen={chosen[from]}
            onChange={(pieces) => dispatch(set(pieces))}
          />
        </Block>
        <AddonApartmentOptional />
        {process(from)}
      </>
    ),
  });
  // Empty lists stand in for a missing curtain offer, so that the length checks below need no
  // further guard.
  const { dryclean = [], washing = [] } = offer?.curtain ?? {};
  // A chosen washing adds 1 to the count of the curtain tab, however many pieces are typed: 16
  // curtains by the piece still count as one choice.
  return (
    <Tabs
      step={step}
      isOffered={Boolean(offer)}
      pages={[
        {
          name: 'Tab_Sofa',
          count: count(sofa.flatMap(piecesOf)),
          content: offer?.sofa && (
            <>
              <Block>
                {sofa.map((sofas) => (
                  <OpenCard
                    key={sofas.name}
                    title={getTextWithLocale(sofas.text, locale)}
                    count={count(piecesOf(sofas))}
                    onPress={() => go('ChooseInfoSofa', { name: sofas.name })}
                    testID={sofas.name}
                  />
                ))}
              </Block>
              {process('feltFabricSofa', 'leatherSofa')}
              <AddonApartmentOptional />
            </>
          ),
        },
        pageOf('Tab_Bed', 'mattress', setMattressData),
        pageOf('Tab_Carpet', 'carpet', setCarpetData),
        {
          name: 'Tab_Curtain',
          count: count(curtainDryClean) + (curtainWashing ? 1 : 0),
          content: offer?.curtain && (
            <>
              {dryclean.length > 0 ? (
                <Block title={t('CURTAIN_DRY_CLEAN')}>
                  <Options
                    from="curtain"
                    offered={dryclean}
                    chosen={curtainDryClean}
                    onChange={(pieces) => dispatch(setCurtainDryData(pieces))}
                  />
                </Block>
              ) : null}
              {washing.length > 0 ? (
                <Block title={t('CURTAIN_WASHING')}>
                  <CurtainWashing offered={washing} chosen={curtainWashing} count={curtainWashingQty} />
                </Block>
              ) : null}
              <AddonApartmentOptional />
              {process('curtain')}
            </>
          ),
        },
      ]}
    />
  );
}
