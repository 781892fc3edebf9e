/*
 * Shows the massage chosen for one person and lets the customer set its duration. The route says
 * whose choice it is, `choiceOf` reads that person's package and option from the store, and
 * picking a duration writes the option back, which redraws the cards. While no package is chosen
 * the frame stays empty and is told that nothing is offered. Therapists and background details
 * follow below, the latter looked up by the package's name.
 */
import './texts';
import { StyleSheet } from 'react-native';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { FastImage } from '@/components/images/FastImage';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { CountedCard } from '@/components/services/CountedCard';
import { SwitchRow } from '@/components/services/SwitchRow';
import { CText } from '@/components/text/CText';
import type { ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { reportClick } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { About } from './About';
import { choiceOf, chooseOption, isForTwo, isSameForBoth, setSameForBoth } from './slice';
import { Therapists } from './Therapists';
import { useMassageStep } from './useMassageStep';

/** How long a massage takes, who gives it, and what it is like. */
export default function PackageDetail({ route: { params } }: ScreenProps<'MassagePackage'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { person } = params;
  // `option` is missing until a duration is picked, and for that time `Needed` gets the text
  // saying that a choice is required; afterwards it gets `false`. `isSameText` compares the old
  // and new result, so store updates that leave this choice alike do not redraw the screen.
  const { chosen, option } = useAppSelector((state) => choiceOf(state, person), isSameText);
  // The hook stands left of `&&` so that it runs on every render; behind the comparison it would
  // be skipped for the second person, which React does not allow. With two people the first one
  // gets the switch and the second does not.
  const canShare = useAppSelector(isForTwo) && person === 'first';
  // One value for the whole booking. Every duration card that shows the switch shows this same
  // state, not one of its own.
  const isSame = useAppSelector(isSameForBoth);
  // Worked out once and used for the price on each duration card.
  const currency = getCurrency(useAppSelector(AppSelector.settings), 1);
  // Serves the frame and the switch for sharing. Picking a duration is dispatched directly and
  // does not pass through `step.change`.
  const step = useMassageStep(person, false);
  const title = getTextWithLocale(chosen?.title, locale);
  return (
    <Step2Frame step={step} title={title} isOffered={Boolean(chosen)}>
      {chosen ? (
        <>
          <BlockView>
            <FastImage source={{ uri: chosen.imageUrl }} resizeMode="cover" style={styles.picture} />
            <CText bold role="heading" size={THEME.FONT_SIZE.big} testID={`txt_${chosen.name}`}>
              {title}
            </CText>
            <CText color={THEME.COLOR.black3}>{getTextWithLocale(chosen.content, locale)}</CText>
          </BlockView>
          <BlockView gap={THEME.MARGIN.small3}>
            <CText bold role="heading" size={THEME.FONT_SIZE.large}>
              {t('HOW_LONG')}
            </CText>
            <Needed text={!option && t('CHOICE_IS_REQUIRED')}>
              <BlockView gap={8} role="radiogroup" aria-label={t('HOW_LONG')}>
                {chosen.options.map(({ name, text, price }) => (
                  <CountedCard
                    key={name}
                    isOnly
                    title={getTextWithLocale(text, locale)}
                    note={writeMoney(price, currency)}
                    isChosen={name === option?.name}
                    onChoose={() => dispatch(chooseOption(person, name))}
                    testID={`option_${name}`}
                  >
                    {canShare ? (
                      <SwitchRow
                        title={t('MASSAGE.SAME_YOUR_PARTNER')}
                        isOn={isSame}
                        onChange={(isOn) =>
                          step.change(
                            reportClick('DetailInformation', 'ChooseDuplicateForPartner', { option: isOn }),
                            setSameForBoth(isOn),
                          )
                        }
                        testID={`btnDuplicate_option_${name}`}
                      />
                    ) : null}
                  </CountedCard>
                ))}
              </BlockView>
            </Needed>
          </BlockView>
          <Therapists person={person} />
          <About name={chosen.name} />
        </>
      ) : null}
    </Step2Frame>
  );
}

/**
 * The negative margins pull the picture over the surrounding padding at the top and the sides,
 * while the bottom one keeps it off the heading. They have to match the frame's padding to reach
 * its edges. With a ratio of 2, a picture 400 wide is 200 high.
 */
const styles = StyleSheet.create({
  picture: {
    aspectRatio: 2,
    marginTop: -THEME.MARGIN.large2,
    marginHorizontal: -THEME.MARGIN.medium2,
    marginBottom: THEME.MARGIN.medium2,
  },
});
