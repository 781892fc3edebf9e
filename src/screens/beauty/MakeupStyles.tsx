/*
 * Lets one person choose a look for the makeup picked before, along with the extras of that look.
 * The looks come from the offer whose name matches the chosen makeup, and the choice is written
 * back into that same entry as its style. Pictures, extras and the catalogue follow the look in
 * the middle of the carousel. Next reports the step and goes on with the booking.
 */
import './texts';
import { useState } from 'react';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { read } from '@/components/booking/reading';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { ImageZoomView } from '@/components/images/ImageZoomView';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { ScreenProps } from '@/lib/navigation';
import type { CityOption } from '@/lib/records/beauty.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Bar } from './Bar';
import { Carousel, useOffers } from './Carousel';
import { THINGS } from './Choices';
import { choose, chosenBy, offersIn } from './choices';
import { ForWhom } from './ForWhom';
import { Frame } from './Frame';
import { OptionRow } from './OptionRow';
import { goOnWith, useBeautyStep, usePriceWriter } from './useBeauty';

/** How the makeup looks, and what goes with that look. */
export default function MakeupStyles({ route: { params } }: ScreenProps<'ChooseMakeupStyle'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const customer = params?.currentCustomer ?? 1;
  // Takes the first entry, as makeup is chosen one at a time. Without one, the list of looks below
  // is empty and set does nothing.
  const [makeup] = useAppSelector((state) => chosenBy(state, customer));
  // These are the looks on offer, not style sheets. A missing offer, category or list gives an
  // empty array, so that the calls on it below still work.
  const styles = useAppSelector(offersIn).find(({ name }) => name === makeup?.name)?.categories?.listStyle ?? [];
  const writePrice = usePriceWriter();
  const carousel = useOffers(styles.length);
  const [isLooking, look] = useState(false);
  const report = useBeautyStep('ChooseMakeupStyle', customer, params?.entryPoint);

  const write = (text: CityOption['title'] | undefined) => getTextWithLocale(text, locale);
  const centred = styles[carousel.current];
  const own = makeup?.style;
  // Copies the makeup entry and replaces its style alone, so whatever else was chosen with it is
  // kept.
  const set = (style: typeof own) => makeup && dispatch(choose(customer, { ...makeup, style }));
  // The switch in ForWhom needs no condition here, unlike in Choices, where it is held back while
  // looks are still to be chosen. A look's price is written as an addition to that of the makeup,
  // and a price of 0 or none is left out.
  return (
    <Frame
      title={t('BEAUTY_SERVICE.CHOOSE_STYLE')}
      things={THINGS.MAKEUP}
      bar={
        <Bar
          onNext={() => {
            report('Next');
            dispatch(goOnWith(customer));
          }}
        />
      }
    >
      <ForWhom customer={customer} canShare />
      <Needed text={!styles.some(({ name }) => name === own?.name) && t('CHOICE_IS_REQUIRED')} isCentered>
        <Carousel
          label={t('BEAUTY_SERVICE.CHOOSE_STYLE')}
          cards={styles.map(({ name, title, image, price }) => ({
            name,
            title: write(title),
            image,
            price: price ? `+ ${writePrice({ price })}` : undefined,
            isChosen: name === own?.name,
          }))}
          carousel={carousel}
          onChoose={(name) => {
            // Tapping the look already chosen changes nothing, so its extras stay. Another look
            // starts with none: from A with extra x, a tap on B gives B with an empty list, since
            // extras belong to their look.
            if (name !== own?.name) set({ name, options: [] });
          }}
        />
      </Needed>
      {centred?.images.length ? (
        <Touchable onPress={() => look(true)} testID="btnSeeMoreImages" style={pictures}>
          <Icon name="image" size={20} color={THEME.SECONDARY_COLOR} />
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t('BEAUTY_SERVICE.SEE_MORE_IMAGES')}
          </CText>
        </Touchable>
      ) : null}
      {centred && own && own.name === centred.name && centred.options.length > 0 ? (
        <BlockView gap={12}>
          {centred.options.map((extra) => {
            // Extras are kept as plain names here, not as entries with their own options or nail.
            // They are listed while the chosen look is the one in the middle, so swiping to
            // another hides them but leaves them chosen.
            const isChosen = own.options.includes(extra.name);
            // A press toggles the name in a new array, because the one in the store must not be
            // changed in place. With a and b chosen, pressing a leaves b, and pressing c gives a,
            // b and c.
            return (
              <OptionRow
                key={extra.name}
                title={write(extra.title)}
                note={extra.description && write(extra.description)}
                price={writePrice(extra)}
                image={extra.image}
                isChosen={isChosen}
                onPress={() =>
                  set({
                    ...own,
                    options: isChosen
                      ? own.options.filter((name) => name !== extra.name)
                      : [...own.options, extra.name],
                  })
                }
                testID={`option_${extra.name}`}
              />
            );
          })}
        </BlockView>
      ) : null}
      {centred?.learnMore ? (
        <ProcessButton
          label={t('BEAUTY_SERVICE.SEE_MORE_CATALOGUE')}
          onPress={() =>
            read({
              title: 'BEAUTY_SERVICE.SEE_MORE_CATALOGUE',
              lead: centred.learnMore?.title,
              texts: centred.learnMore?.content.flatMap(({ title, description }) => [title, description]) ?? [],
            })
          }
        />
      ) : null}
      <ImageZoomView
        visible={isLooking}
        images={centred?.images.map((uri) => ({ uri })) ?? []}
        onRequestClose={() => look(false)}
      />
    </Frame>
  );
}

/**
 * Without as const, values such as 'row' would widen to string and no longer fit the style types.
 */
const pictures = {
  flexDirection: 'row',
  alignItems: 'center',
  alignSelf: 'center',
  gap: 8,
  minHeight: 44,
} as const;
