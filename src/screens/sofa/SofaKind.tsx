/*
 * Lets the customer choose the sofas, stools and further items of one cover, which the route
 * names. Offer and choice are looked up by that name, and each change goes to the store at once
 * through setCleaningData, so nothing is left to save on leaving. In place of a further booking
 * step, useServiceStep2 gets a callback that dispatches leaveDetails. './texts' is imported only
 * for its effect.
 */
import './texts';
import { leaveDetails } from '@/components/booking/leaveDetails';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { CountedRow } from '@/components/services/CountedRow';
import { put } from '@/components/services/counted';
import { QuestionBanner } from '@/components/services/QuestionBanner';
import { SOFA_TYPE } from '@/lib/constants/serviceOptions.ts';
import type { ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Options } from './Options';
import { chosenPieces, describeSofa, goesWithSofa, keyOf, offeredIn, type Sofas, setCleaningData } from './slice';
import { Block } from './Tabs';

/** Sofas of one cover: how large they are, and what goes with them. */
export default function ChooseInfoSofaScreen({ route: { params } }: ScreenProps<'ChooseInfoSofa'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { name } = params;
  // Undefined when the city of the address does not offer this cover; the frame then gets
  // isOffered as false. The entry is the one held in the store, so it needs no comparison of its
  // own, unlike the choice below, which is built anew on each call.
  const offer = useAppSelector((state) => offeredIn(state)?.sofa.find((kind) => kind.name === name));
  const chosen = useAppSelector((state) => chosenPieces(state).sofa.find((sofas) => sofas.name === name), isSameText);
  // Judged by the whole booking, not by this cover: a mattress chosen on another tab is enough to
  // clear the message.
  const hasPieces = useAppSelector((state) => describeSofa(state) !== null);
  const step = useServiceStep2(null, () => dispatch(leaveDetails()));

  const { typeSofa = [], stool = [], others = [] } = chosen ?? {};
  // Replaces only the lists it is given. When the last sofa goes, { typeSofa: [] } leaves the
  // stools stored as they are, and chosenPieces then holds back the stool that needs a sofa.
  const set = (change: Partial<Sofas>) => dispatch(setCleaningData({ name, ...change }));
  // whyOff gives a reason only for a stool that goes with a sofa while no sofa is chosen; for the
  // others it returns undefined. Further items are stored through `put` with keyOf, so they are
  // told apart by name or, without one, by type.
  return (
    <Step2Frame step={step} title={getTextWithLocale(offer?.text, locale)} isOffered={Boolean(offer)}>
      <Needed text={!hasPieces && t('CHOICE_IS_REQUIRED')}>
        <BlockView style={styles.banner}>
          <QuestionBanner
            question={t('SOFA_TYPE_OF_SOFA')}
            picture={name === SOFA_TYPE.FABRIC_SOFA ? 'imgFeltBanner' : 'imgLeatherBanner'}
          />
        </BlockView>
      </Needed>
      <Block>
        <Options
          from="sofa"
          offered={offer?.typeSofa}
          chosen={typeSofa}
          onChange={(pieces) => set({ typeSofa: pieces })}
        />
        <Options
          from="sofa"
          offered={offer?.stool}
          chosen={stool}
          onChange={(pieces) => set({ stool: pieces })}
          whyOff={(one) => (goesWithSofa(one) && typeSofa.length === 0 ? t('SOFA.WITH_A_SOFA') : undefined)}
        />
      </Block>
      {offer?.others.length ? (
        <BlockView gap={12}>
          {offer.others.map((item) => (
            <CountedRow
              key={item.name}
              name={getTextWithLocale(item.text, locale)}
              quantity={others.find((one) => one.name === item.name)?.quantity ?? 0}
              onChange={(quantity) => set({ others: put(others, keyOf, { ...item, quantity }) })}
              testIDs={{ minus: `btnMinus_${item.name}`, plus: `btnPlus_${item.name}` }}
            />
          ))}
        </BlockView>
      ) : null}
    </Step2Frame>
  );
}

/**
 * Negative margins let the banner reach beyond the box around it, above and to the sides.
 */
const styles = {
  banner: { marginTop: -THEME.MARGIN.large2, marginHorizontal: -THEME.MARGIN.medium2, marginBottom: -4 },
};
