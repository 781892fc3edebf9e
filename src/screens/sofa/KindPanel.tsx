/*
 * Lets the customer set the pieces of one kind of sofa, carpet or curtain in a panel from the
 * bottom. What is offered and what is chosen both come from the store by list and name, and the
 * sizes on offer are laid over the chosen counts. Every control sends a partial change through one
 * function to the store, and the new state comes back as fresh counts and prices. Floor carpets
 * add an area of their own, and curtains add the place of washing.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Note } from '@/components/blocks/CustomWarning';
import { PriceButton } from '@/components/booking/PriceButton';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { BottomPanel } from '@/components/panels/BottomPanel';
import { SheetHead } from '@/components/panels/SheetHead';
import { CountedCard } from '@/components/services/CountedCard';
import { CountedRow } from '@/components/services/CountedRow';
import { byName, put } from '@/components/services/counted';
import { TypedArea } from '@/components/services/TypedArea';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import { SERVICE_SOFA_OPTION } from '@/lib/constants/serviceOptions.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import {
  changeKind,
  chosenPieces,
  describeSofaThailand,
  type Kind,
  type KindList,
  type OfferedKind,
  offeredIn,
  priceOf,
} from './sliceThailand';

/** By the name of the size or the kind. */
const PICTURES: Record<string, PictureName> = {
  '12seats': 'sofaHeader12Seat',
  '34seats': 'sofaHeader34Seat',
  '56seats': 'sofaHeader56Seat',
  floorCarpet: 'headerCapetNomal',
  decorateCarpet: 'headerCapetDecor',
  doorFullLengthWindow: 'curtainDoorFullLength',
  window: 'curtainWindow',
  doubleFloor: 'curtainDoubleFloor',
  louisStyle: 'curtainLouisStyle',
};

/** On lower phones the choices need it. */
const ROOM_FOR_PICTURE = 700;

/**
 * Test IDs of the footer button, one for each list.
 */
const NEXT = { sofa: 'btnNextStep2', carpet: 'btnNextStep2ModalCarpet', curtain: 'btnNextStep2InModal' };

interface ExtrasProps {
  kind: Kind;
  /**
   * Takes only the fields that change; the panel adds the list and the name of the kind.
   */
  onChange: (change: Partial<Kind>) => void;
}

/** Carpets that no listed size fits: all of one area. */
function OwnSize({ kind: { customArea = 0, quantityCustomArea = 1 }, onChange }: ExtrasProps) {
  const { t } = useTranslations();
  // The count is sent along with the area, so the first area typed is stored with a count of 1
  // even if the counter is never touched. An area of 0 is stored as undefined, which hides the
  // counter.
  const title = t('SOFA_CARPET_CUSTOM_AREA_TYPE');
  return (
    <BlockView gap={8} style={styles.block}>
      <CText bold role="heading" size={THEME.FONT_SIZE.medium2}>
        {title}
      </CText>
      <TypedArea
        name={title}
        area={customArea}
        onChange={(area) => onChange({ customArea: area || undefined, quantityCustomArea })}
        testID="inputCustomArea"
      />
      {customArea ? (
        <CountedRow
          name={t('QUANTITY')}
          quantity={quantityCustomArea}
          from={1}
          onChange={(quantity) => onChange({ quantityCustomArea: quantity })}
          testIDs={{ minus: 'btnMinus_customArea', plus: 'btnPlus_customArea', count: 'quantityCustomArea' }}
        />
      ) : null}
    </BlockView>
  );
}

/** Where curtains are washed, which decides what they cost. */
function WashingPlace({ kind, onChange, least }: ExtrasProps & { least: number }) {
  const { t } = useTranslations();
  const currency = getCurrency(useAppSelector(AppSelector.settings), 1);
  // For example, two pieces at 300 and one at 500 make 1,100. With a least price of 1,500 the note
  // appears; at 1,500 or more, or with nothing chosen, it doesn't. A kind without a base price
  // comes with a least price of 0 and so never shows it.
  const cost = kind.type.reduce((sum, piece) => sum + priceOf(piece, kind) * piece.quantity, 0);
  return (
    <>
      <Note
        content={cost > 0 && cost < least ? t('CURTAIN_BASE_PRICE', { t: writeMoney(least, currency) }) : undefined}
      />
      {kind.name === 'louisStyle' ? (
        <BlockView row horizontal gap={12}>
          <Icon name="icMaximize" />
          <CText bold flex>
            {t('CURTAIN_CHOOSE_SERVICE_TEXT_NOTE')}
          </CText>
        </BlockView>
      ) : null}
      <BlockView gap={8} role="radiogroup" aria-label={t('CURTAIN_CHOOSE_SERVICE')} style={styles.block}>
        <CText bold size={THEME.FONT_SIZE.medium2}>
          {t('CURTAIN_CHOOSE_SERVICE')}
        </CText>
        {SERVICE_SOFA_OPTION.map(({ serviceOption, title, icon, contentDetail }) => (
          <CountedCard
            key={serviceOption}
            isOnly
            title={t(title)}
            picture={<Icon name={icon} />}
            isChosen={serviceOption === kind.serviceOption}
            onChoose={() => onChange({ serviceOption })}
            testID={serviceOption}
          >
            {contentDetail.map((line) => (
              <CText key={line} color={THEME.COLOR.black3}>
                {t(line)}
              </CText>
            ))}
          </CountedCard>
        ))}
      </BlockView>
    </>
  );
}

export interface OpenKind {
  list: KindList;
  /**
   * Must match the kind's `name` in both the offer and the chosen pieces, or the panel renders
   * nothing.
   */
  name: string;
  /** One size of it alone. */
  size?: string;
}

interface KindPanelProps {
  open: OpenKind;
  isVisible: boolean;
  onClose: () => void;
  onNext: () => void;
}

/** How many pieces of one kind, with their price and the way on. */
export function KindPanel({ open: { list, name, size }, isVisible, onClose, onNext }: KindPanelProps) {
  const { t, locale } = useTranslations();
  // Follows the window: at a height of 699 the picture is left out, at 700 it is shown across the
  // full width.
  const { width, height } = useWindowDimensions();
  const dispatch = useAppDispatch();
  const currency = getCurrency(useAppSelector(AppSelector.settings), 1);
  // Undefined while nothing is offered or when the list has no kind of this name.
  const offer = useAppSelector((state): OfferedKind | undefined =>
    offeredIn(state)?.[list].find((one) => one.name === name),
  );
  // Asked of the state as a whole, without list or name, so the warning about a missing choice
  // doesn't depend on this kind alone.
  const hasPieces = useAppSelector((state) => describeSofaThailand(state) !== null);
  // Compared with `isSameText` instead of by reference, so a new object that it finds equal causes
  // no render.
  const kind = useAppSelector((state) => chosenPieces(state)[list].find((one) => one.name === name), isSameText);
  // Stands after all the hooks, which must run in the same order on every render.
  if (!offer || !kind) return null;

  const title = getTextWithLocale(kind.text, locale);
  // A given size decides alone: `12seats` finds its own picture, and a size that isn't in the
  // table gets none, without falling back to the kind's name.
  const picture = PICTURES[size ?? name];
  // The one way by which this panel and its extra blocks write to the store.
  const change = (fields: Partial<Kind>) => dispatch(changeKind(list, name, fields));
  // Narrows only the rows that are shown. Changes are still put into the full `kind.type`, so the
  // counts of the other sizes are carried along.
  const sizes = size ? offer.type.filter((one) => one.name === size) : offer.type;
  return (
    <BottomPanel
      isFlush
      isVisible={isVisible}
      label={title}
      onLeave={onClose}
      header={
        <>
          {picture && height >= ROOM_FOR_PICTURE ? <Picture name={picture} width={width} fit="cover" /> : null}
          <SheetHead title={title} onClose={onClose} testID="btnCloseModal" />
        </>
      }
      footer={<PriceButton testID={NEXT[list]} onPress={onNext} />}
    >
      <BlockView gap={12} style={styles.content}>
        <Needed text={!hasPieces && t('CHOICE_IS_REQUIRED')} style={styles.sizes}>
          {sizes.map((piece) => {
            // Priced with the chosen kind and not the piece alone, so that a change to the kind
            // can show in every row. A price of 0 leaves the row without a note.
            const cost = priceOf(piece, kind);
            return (
              <CountedRow
                key={piece.name}
                name={getTextWithLocale(piece.text, locale)}
                note={cost ? writeMoney(cost, currency) : undefined}
                quantity={kind.type.find((one) => one.name === piece.name)?.quantity ?? 0}
                onChange={(quantity) => change({ type: put(kind.type, byName, { ...piece, quantity }) })}
                testIDs={{ minus: `btnMinus_${piece.name}`, plus: `btnPlus_${piece.name}` }}
              />
            );
          })}
        </Needed>
        {name === 'floorCarpet' ? <OwnSize kind={kind} onChange={change} /> : null}
        {list === 'curtain' ? <WashingPlace kind={kind} onChange={change} least={offer.basePrice ?? 0} /> : null}
      </BlockView>
    </BottomPanel>
  );
}

const styles = StyleSheet.create({
  sizes: { gap: 12 },
  content: { paddingHorizontal: THEME.MARGIN.medium2, paddingBottom: THEME.MARGIN.large },
  block: { marginTop: THEME.MARGIN.small3 },
});
