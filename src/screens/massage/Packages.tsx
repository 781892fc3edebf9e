/*
 * Draws a card for each massage offered in the booking's city and lets one person pick among them.
 * The list comes from packagesIn and the current pick from choiceOf, both read from the store, so
 * the component holds no state of its own. The person prop decides whose fields are read and
 * written, which lets the customer and the partner share these cards. A tap stores the package
 * first and then opens its page, whose route is given just the person.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { reportClick } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import type { PlainKey } from '@/texts/types';
import { choiceOf, choosePackage, type Person, packagesIn } from './slice';

/**
 * Title and text are translation keys for t, while the packages bring texts of their own that go
 * through getTextWithLocale.
 */
interface PackagesProps {
  person: Person;
  title: PlainKey;
  text: PlainKey;
  /** The screen asks something else first. */
  isSecondQuestion?: boolean;
}

/** The massages of the city. Each opens its lengths and all that is to be known of it. */
export function Packages({ person, title, text, isSecondQuestion = false }: PackagesProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const packages = useAppSelector(packagesIn);
  // choiceOf builds a new object on each call, so a comparison by reference would see a change
  // after every store update; isSameText takes its place.
  const { chosen, option } = useAppSelector((state) => choiceOf(state, person), isSameText);
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      {/* Above the pictures, of which there are more than fit on the screen. */}
      <Needed text={!option && t(chosen ? 'MASSAGE.CHOOSE_LENGTH' : 'MASSAGE.CHOOSE_SERVICE')}>
        <CText bold role="heading" size={isSecondQuestion ? THEME.FONT_SIZE.large : THEME.FONT_SIZE.big}>
          {t(title)}
        </CText>
        <CText color={THEME.COLOR.black3}>{t(text)}</CText>
      </Needed>
      {packages.map(({ name, title: ownTitle, content, imageUrl }) => (
        <Touchable
          key={name}
          onPress={() => {
            dispatch(reportClick('ChooseServiceType', 'ChoosePackage', { name, title: ownTitle.en }));
            // A tap on the card already chosen keeps its length and therapist, because
            // choosePackage returns early for the same name. Another card clears both.
            dispatch(choosePackage(person, name));
            go('MassagePackage', { person });
          }}
          testID={`itemPackage_${name}`}
          style={styles.card}
        >
          <FastImage source={{ uri: imageUrl }} resizeMode="cover" style={styles.picture} />
          <BlockView style={styles.words}>
            <CText bold size={THEME.FONT_SIZE.medium2}>
              {getTextWithLocale(ownTitle, locale)}
            </CText>
            <CText color={THEME.COLOR.black3}>{getTextWithLocale(content, locale)}</CText>
          </BlockView>
          {name === chosen?.name ? <BlockView pointerEvents="none" style={styles.chosen} /> : null}
        </Touchable>
      ))}
    </BlockView>
  );
}

/**
 * The frame of the chosen card is laid over its content, inside the card's own border of 1, hence
 * a corner radius smaller by 1.
 */
const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
  picture: { width: '100%', aspectRatio: 2 },
  words: { paddingHorizontal: 15, paddingVertical: 12 },
  chosen: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS - 1,
  },
});
