/*
 * Offers the services of the booked beauty kind in a carousel and keeps what one person picks from
 * it. The picks live in the store: selectors from ./choices read them, and dispatching choose or
 * remove changes them, so a press comes back as new props. What stands below the carousel follows
 * the card in the middle, and its color and options appear once that card is chosen. Next leads to
 * the makeup looks, goes on with the booking, or turns the carousel to the card that still lacks a
 * color.
 */
import './texts';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Needed, useMissing } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { NotSupportCityPage } from '@/components/locations/NotSupportCityPage';
import type { PictureName } from '@/lib/built/pictures';
import { go, type ScreenProps } from '@/lib/navigation';
import type { CityOption } from '@/lib/records/beauty.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { About } from './About';
import { Bar } from './Bar';
import { Carousel, useOffers } from './Carousel';
import {
  asksLook,
  choose,
  chosenBy,
  lacksRootColor,
  nailOf,
  offersIn,
  packageOf,
  putOption,
  ROOTS,
  remove,
} from './choices';
import { ForWhom } from './ForWhom';
import { Frame } from './Frame';
import { HairColor } from './HairColor';
import { NailChooser, type NailChooserHandle } from './NailChooser';
import { OptionRow } from './OptionRow';
import { type BeautyName, beautyOf, type ChosenNail } from './slice';
import { goOnWith, useBeautyStep, usePriceWriter } from './useBeauty';

/**
 * Keyed by BeautyName, so a new name fails the type check until it has pictures here. MakeupStyles
 * reads the makeup entry too.
 */
export const THINGS: Record<BeautyName, readonly PictureName[]> = {
  MAKEUP: ['tileMakeup', 'tileBeautyCare'],
  HAIR_STYLING: ['tileHairStyling', 'comb'],
  NAIL: ['polishRose', 'polishBlue'],
};

/** What is done for one person: pictures of the services, and below them what goes with the one in the middle. */
export default function Choices({ route: { params } }: ScreenProps<'PostTaskStep2V2'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const customer = params?.currentCustomer ?? 1;
  const service = useAppSelector((state) => state.postTask.service);
  const things = THINGS[useAppSelector(beautyOf)];
  const offers = useAppSelector(offersIn);
  const chosen = useAppSelector((state) => chosenBy(state, customer));
  const hasChosen = useAppSelector((state) => packageOf(state, customer).mainServices.length > 0);
  const hasLooks = useAppSelector((state) => asksLook(state, customer));
  const lacksColor = useAppSelector((state) => lacksRootColor(state, customer));
  const writePrice = usePriceWriter();
  const carousel = useOffers(offers.length);
  const nails = useRef<NailChooserHandle>(null);
  const report = useBeautyStep('DetailInformation', customer, params?.entryPoint);
  // Makeup passes isOnly with its choice and gives the carousel no onRemove. For hair and nails it
  // is the other way round.
  const isMakeup = service?.name === 'MAKEUP';

  const write = (text: CityOption['title'] | undefined) => getTextWithLocale(text, locale);
  /** A choice as it reads and what it costs; without one, what there is. */
  const tellOf = (offer: CityOption, nail?: ChosenNail) => {
    // Falsy where no nail choice applies: then there is no kind to tell, and the price is that of
    // the offer itself.
    const own = nailOf(offer.nailType, nail);
    return {
      kind: own && `${write(own.type.title)} - ${write(own.style.title)}`,
      price: writePrice(own ?? offer),
    };
  };

  // Undefined when there are no offers, which takes away the bar and shows NotSupportCityPage
  // instead of the choices.
  const centred = offers[carousel.current];
  const own = chosen.find(({ name }) => name === centred?.name);

  // A nail offer opens the chooser even when already chosen, so its nail can be changed, and
  // nothing is dispatched until the chooser calls back. Other offers are skipped when already
  // chosen, since a second choose would send empty options for an entry that may hold some.
  const take = (name: string) => {
    const offer = offers.find((one) => one.name === name);
    if (offer?.nailType) {
      nails.current?.open(offer.nailType, (nail) => dispatch(choose(customer, { name, options: [], nail })));
    } else if (!chosen.some((one) => one.name === name))
      dispatch(choose(customer, { name, options: [] }, { isOnly: isMakeup }));
  };
  const next = () => {
    report('Next');
    // Looks come before the color check: while they are to be asked, the other two ways on are not
    // tried.
    if (hasLooks) return go('ChooseMakeupStyle', { entryPoint: 'DetailInformation', currentCustomer: customer });
    if (!lacksColor) return void dispatch(goOnWith(customer));
    carousel.show(offers.findIndex(({ name }) => name === ROOTS));
    // Declared further down, which works because next runs on a press, after the render has set
    // it.
    lead(true);
  };
  // What is missing goes with a card that has to come into the middle first.
  const [isLed, lead] = useState(false);
  const tellMissing = useMissing();
  // An effect event sees the latest tellMissing without being a dependency of the effect. Clearing
  // the flag first keeps a later swipe onto the same card from telling it again.
  const arrive = useEffectEvent(() => {
    lead(false);
    tellMissing();
  });
  const isAtRoots = centred?.name === ROOTS;
  // Needs both: with the carousel on card 0 and ROOTS at 2, Next sets isLed, and the effect waits
  // until card 2 is in the middle. If ROOTS is there already, it runs right after the press.
  useEffect(() => {
    if (isLed && isAtRoots) arrive();
  }, [isLed, isAtRoots]);
  return (
    <Frame title={write(service?.text)} things={things} bar={centred && <Bar onNext={next} />}>
      {centred ? (
        <>
          <ForWhom customer={customer} canShare={!hasLooks} />
          <Needed isCentered text={!hasChosen && t('CHOICE_IS_REQUIRED')}>
            <Carousel
              label={t('BEAUTY_SERVICE.CHOOSE_SERVICE')}
              cards={offers.map((offer) => {
                const choice = chosen.find(({ name }) => name === offer.name);
                return {
                  ...tellOf(offer, choice?.nail),
                  name: offer.name,
                  title: write(offer.title),
                  image: offer.image,
                  isChosen: Boolean(choice),
                };
              })}
              carousel={carousel}
              onChoose={take}
              onRemove={isMakeup ? undefined : (name) => dispatch(remove(customer, name))}
            />
          </Needed>
          {own && centred.chooseColor?.colorList.length ? (
            <HairColor
              setting={centred.chooseColor}
              chosen={own.color}
              isNeeded={centred.name === ROOTS}
              onChoose={(color) => dispatch(choose(customer, { ...own, color }))}
            />
          ) : null}
          {own && centred.options.length > 0 ? (
            <BlockView gap={12}>
              {centred.options.map((option) => {
                const choice = own.options.find(({ name }) => name === option.name);
                const { kind, price } = tellOf(option, choice?.nail);
                // Builds the whole entry anew from own, with this one option put in or taken out,
                // and sends it through the same choose as the carousel does.
                const put = (isChosen: boolean, nail?: ChosenNail) =>
                  dispatch(choose(customer, putOption(own, option.name, isChosen, nail)));
                return (
                  <OptionRow
                    key={option.name}
                    title={write(option.title)}
                    note={kind ?? (option.description && write(option.description))}
                    price={price}
                    image={option.image}
                    isChosen={Boolean(choice)}
                    onPress={() => {
                      // A nail option needs a kind before it can be put, so a press opens the
                      // chooser and removal has its own handler. A plain option just toggles: if
                      // chosen, put(false).
                      if (option.nailType) nails.current?.open(option.nailType, (nail) => put(true, nail));
                      else put(!choice);
                    }}
                    onRemove={option.nailType ? () => put(false) : undefined}
                    testID={`option_${option.name}`}
                  />
                );
              })}
            </BlockView>
          ) : null}
          <About customer={customer} hasChosen={hasChosen} />
        </>
      ) : (
        <NotSupportCityPage />
      )}
      <NailChooser ref={nails} />
    </Frame>
  );
}
