/*
 * Shows the add-ons that the chosen city offers for an industrial cleaning, with other services to
 * suggest afterwards below them. The offer and the choice stay apart: texts and prices come from
 * the city, amounts from the state, and the two are matched by name on each render. Ticking a card
 * opens either a counter for furniture or a field for an area, and both dispatch their changes to
 * the slice instead of keeping them here. The step goes on only when no ticked add-on is left
 * unfinished.
 */
import { useEffect } from 'react';
import { leaveDetails } from '@/components/booking/leaveDetails';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { ExtraTile } from '@/components/choices/ChoiceTile';
import { FastImage } from '@/components/images/FastImage';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { Grid } from '@/components/layout/Grid';
import { CountedCard } from '@/components/services/CountedCard';
import { CountedRow } from '@/components/services/CountedRow';
import { TypedArea } from '@/components/services/TypedArea';
import { WorkingProcess } from '@/components/services/WorkingProcess';
import { CText } from '@/components/text/CText';
import { MORE_SERVICES_DEFAULT_IC } from '@/lib/constants/serviceOptions.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { IndustrialService } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { reportClick, reportView } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import {
  type AddOn,
  chosenAddOns,
  leastOf,
  offeredIn,
  piecesOf,
  postTaskIndustrialCleaning,
  setAddOn,
  setAddOnArea,
  setMoreServices,
  setPieces,
  unfinishedAddOn,
} from './slice';

/**
 * Limits the count of one item and not of all the furniture together, since each row gets it
 * separately.
 */
const MOST_PIECES = 100;

/**
 * Pieces and Area take the same props, so the screen can pick either for an offer and render it in
 * one place.
 */
interface AddOnProps {
  offered: IndustrialService;
  chosen: AddOn;
  currency: string;
}

/** Furniture, piece by piece. */
function Pieces({ offered, chosen, currency }: AddOnProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // The process belongs to the whole service and not to this add-on. Without steps in its `detail`
  // the button under the furniture is left out.
  const process = useAppSelector(PostTaskSelector.service).workingProcessV2;
  // Rows follow the offer and not the choice, so an item that nobody has counted yet still has a
  // row, with 0. The first kind has no margin above it and its first row no line.
  const kinds = offered.sofaType.map((kind, place) => (
    <BlockView key={kind.name} margin={{ top: place > 0 ? THEME.MARGIN.medium2 : 0 }}>
      <CText bold role="heading" aria-level={3} color={THEME.COLOR.black3}>
        {getTextWithLocale(kind.text, locale)}
      </CText>
      {kind.options.map((item, index) => {
        // The kind is found first and the item within it, because two kinds may have items of the
        // same name. While nothing of this kind is recorded the result is undefined, and its rows
        // fall back to 0.
        const pieces = chosen.sofaType?.find(({ name }) => name === kind.name)?.options;
        // The note is the price, with the description on a second line; filtering drops a missing
        // description, so no blank line remains. A change passes on the add-on, the kind and the
        // item, as the name of the item alone would not tell where it belongs.
        return (
          <CountedRow
            key={item.name}
            name={getTextWithLocale(item.text, locale)}
            note={[writeMoney(item.price, currency), item.description && getTextWithLocale(item.description, locale)]
              .filter(Boolean)
              .join('\n')}
            quantity={pieces?.find(({ name }) => name === item.name)?.quantity ?? 0}
            most={MOST_PIECES}
            onChange={(quantity) => dispatch(setPieces(offered, kind, item, quantity))}
            hasLine={index > 0}
            testIDs={{ minus: `btnMinus_${item.name}`, plus: `btnPlus_${item.name}`, count: `quantity_${item.name}` }}
          />
        );
      })}
    </BlockView>
  ));
  return (
    <>
      {kinds}
      {process?.detail.length ? (
        <BlockView margin={{ top: THEME.MARGIN.large2, bottom: 14 }}>
          <ProcessButton
            label={t('INDUSTRIAL.PROCESS')}
            onPress={() =>
              tell('INDUSTRIAL.PROCESS', { content: <WorkingProcess process={process} />, button: 'CLOSE' })
            }
          />
        </BlockView>
      ) : null}
    </>
  );
}

/** How much glass or floor, and about what that adds. */
function Area({ offered, chosen, currency }: AddOnProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // A missing area and a typed zero both become 0 here. Leaving the field therefore looks at
  // `chosen.customArea` itself, where the two must be told apart.
  const area = Number(chosen.customArea ?? 0);
  // An area of 20 at 5 per square gives 100. Without a price per square the cost is 0, and the
  // line that shows it is left out.
  const cost = area * (offered.pricePerSquare ?? 0);
  // Any measured add-on other than the cleaning of glass is asked for its floor area, so a new one
  // of another sort needs a question of its own.
  const question = t(
    offered.name === 'glassesCleaning'
      ? 'INDUSTRIAL.ENTER_AREA_GLASSES_CLEANING'
      : 'INDUSTRIAL.ENTER_AREA_FLOOR_CLEANING',
  );
  // Focus is asked for only while the area is 0, as right after ticking; with 20 already stored
  // the field does not ask for it.
  return (
    <BlockView gap={8} padding={{ bottom: 14 }}>
      <CText>{question}</CText>
      <TypedArea
        autoFocus={area === 0}
        name={question}
        area={area}
        onChange={(typed) => dispatch(setAddOnArea(offered, typed))}
        // An emptied field takes the add-on back. One that was just ticked has no area yet.
        onLeave={() => chosen.customArea === 0 && dispatch(setAddOn(offered, false))}
        least={leastOf(offered)}
        testID={`textInputArea-${offered.name}`}
      />
      {cost > 0 ? (
        <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} testID={`costOf-${offered.name}`}>
          {t('INDUSTRIAL.TOTAL_SHORT', { t: writeMoney(cost, currency) })}
        </CText>
      ) : null}
    </BlockView>
  );
}

/** Appliances have bookings of their own. What is ticked here is suggested once this one is made. */
function MoreServices() {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Keeps the order of the app's services, not that of the constant, and passes over names that
  // the app doesn't have at the moment.
  const offered = useAppSelector(AppSelector.services).filter(({ name }) =>
    MORE_SERVICES_DEFAULT_IC.some((one) => one === name),
  );
  const { moreServices } = useAppSelector(postTaskIndustrialCleaning.read);
  // Otherwise a card would remain with its sentence and no tiles, and the grid would be asked for
  // zero columns.
  if (offered.length === 0) return null;
  return (
    <Card style={{ padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.medium2 }}>
      <CText color={THEME.COLOR.black3}>{t('INDUSTRIAL.MORE_SERVICE_DES')}</CText>
      <Grid columns={offered.length} gap={4}>
        {offered.map((service) => {
          // Serves both as the test and as the next value. With A and B stored, the tile of A gets
          // [B], which is shorter, so A is chosen and a press stores [B]. The tile of C gets both
          // back, so C is not chosen and a press appends it.
          const others = moreServices.filter(({ _id }) => _id !== service._id);
          const isChosen = others.length < moreServices.length;
          const change = () => {
            // `isChosen` still tells how things were before the press, so a ticked tile reports
            // its removal.
            const info = { serviceName: service.name, action: isChosen ? 'Remove' : 'Add' } as const;
            dispatch(reportClick('AdditionalOptions', 'ChooseAdditionalService', info));
            dispatch(setMoreServices(isChosen ? others : [...others, service]));
          };
          return (
            <ExtraTile
              key={service._id}
              hasOwnColors
              title={getTextWithLocale(service.text, locale)}
              icon={{ uri: service.icon }}
              isChosen={isChosen}
              onPress={change}
              testID={`moreServiceIC-${service.name}`}
            />
          );
        })}
      </Grid>
    </Card>
  );
}

/** What the team can do besides, while it is there. */
export default function PostIndustrialCleaningStep2AddOnScreen() {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const currency = getCurrency(useAppSelector(AppSelector.settings), 1);
  const postTask = useAppSelector((state) => state.postTask);
  const industrial = useAppSelector(postTaskIndustrialCleaning.read);
  // The readers of the slice expect both parts under these keys. Selecting each part with a hook
  // makes the screen follow changes in either.
  const state = { postTask, postTaskIndustrialCleaning: industrial };
  // A city without an offer gives an empty list, and the suggested services still show.
  const offer = offeredIn(state)?.services ?? [];
  const addOns = chosenAddOns(state);
  // Depends on `dispatch` alone, so ticking and counting do not report the view again.
  useEffect(() => {
    dispatch(reportView('AdditionalOptions', 'DetailInformation'));
  }, [dispatch]);

  // Reduced to names, areas and quantities; prices and translated texts stay out.
  const told = {
    moreServices: industrial.moreServices.map(({ name }) => name),
    servicesAddOn: addOns.map(({ name, customArea, sofaType }) => ({
      name,
      customArea,
      sofaType: sofaType?.map((kind) => ({
        name: kind.name,
        options: kind.options.map((item) => ({ name: item.name, quantity: item.quantity })),
      })),
    })),
  };
  const step = useServiceStep2<'ADD_ONS'>(
    told,
    () => {
      // While an add-on is unfinished nothing happens here, and the cards themselves show what is
      // needed. The promise is deliberately not awaited.
      if (!unfinishedAddOn(state)) void dispatch(leaveDetails('PostIndustrialCleaningStep2AddOn', 'AdditionalOptions'));
    },
    { screenName: 'AdditionalOptions' },
  );
  return (
    <Step2Frame step={step} title={getTextWithLocale(postTask.service?.text, locale)} testID="btnNextIC">
      <BlockView gap={THEME.MARGIN.medium2}>
        <CText bold role="heading" size={THEME.FONT_SIZE.big}>
          {t('INDUSTRIAL.MORE_OPTION')}
        </CText>
        <BlockView gap={8}>
          {offer.map((offered) => {
            // Undefined while the add-on is not ticked, which also keeps the counter or field from
            // being rendered.
            const chosen = addOns.find(({ name }) => name === offered.name);
            // An offer with kinds of furniture is counted in pieces, one with an empty list is
            // measured. The capital letter matters: JSX would take a lowercase name for a built-in
            // element.
            const Amount = offered.sofaType.length > 0 ? Pieces : Area;
            // Chosen and counted are two things. Just ticked, an add-on is chosen but has neither
            // area nor pieces, so the question of how much appears; an area of 20 or a single
            // piece makes it counted and removes the question.
            return (
              <CountedCard
                key={offered.name}
                title={getTextWithLocale(offered.text, locale)}
                note={getTextWithLocale(offered.description, locale)}
                picture={<FastImage source={{ uri: offered.icon }} resizeMode="contain" style={PICTURE} />}
                isChosen={Boolean(chosen)}
                isCounted={Boolean(chosen?.customArea || (chosen && piecesOf(chosen)))}
                onChoose={(isChosen) => dispatch(setAddOn(offered, isChosen))}
                testID={`serviceAddOnItem-${offered.name}`}
              >
                {chosen ? (
                  <Needed text={!chosen.customArea && !piecesOf(chosen) && t('INDUSTRIAL.HOW_MUCH')}>
                    <Amount offered={offered} chosen={chosen} currency={currency} />
                  </Needed>
                ) : null}
              </CountedCard>
            );
          })}
        </BlockView>
      </BlockView>
      <MoreServices />
    </Step2Frame>
  );
}

/**
 * Kept outside the component so that each render passes the same object. It may stand below its
 * use because rendering starts only after the module has loaded.
 */
const PICTURE = { width: 40, height: 40 };
