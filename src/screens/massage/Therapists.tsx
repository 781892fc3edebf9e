/*
 * Offers the wish for a therapist as a group of radio buttons and stores a tap through
 * chooseTherapist. Which answers appear depends on whether both people get the same massage. The
 * marked button follows from the stored gender of the given person, so a tap goes to the store and
 * comes back as a new look.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { choiceStyle, chosenStyle } from '@/components/layout/boxes';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppDispatch, useAppSelector } from '@/state/store';
import type { PlainKey } from '@/texts/types';
import { chooseTherapist, isSameForBoth, type Person, postTaskMassage, type Therapist } from './slice';

/**
 * The gender is what goes into the store; the name serves as list key and test ID only.
 */
interface Wish {
  gender: Therapist;
  name: string;
  text: PlainKey;
  picture: PictureName;
}

/**
 * For a massage chosen by one person alone. BOTH is missing, since choiceOf turns it into no wish
 * unless the two share a massage.
 */
const ONE: readonly Wish[] = [
  { gender: 'MALE', name: 'male', text: 'MASSAGE.MALE', picture: 'icMale' },
  { gender: 'FEMALE', name: 'female', text: 'MASSAGE.FEMALE', picture: 'icFemale' },
  { gender: 'RANDOM', name: 'random', text: 'MASSAGE.RANDOM', picture: 'icRandomGender' },
];
/**
 * One answer here covers both people. BOTH is later split by therapistOf into a man for the first
 * person and a woman for the second.
 */
const TWO: readonly Wish[] = [
  { gender: 'MALE', name: 'both_male', text: 'MASSAGE.BOTH_MALE', picture: 'icBothMale' },
  { gender: 'FEMALE', name: 'both_female', text: 'MASSAGE.BOTH_FEMALE', picture: 'icBothFemale' },
  { gender: 'BOTH', name: 'male_and_female', text: 'MASSAGE.MALE_AND_FEMALE', picture: 'icMaleAndFemale' },
  { gender: 'RANDOM', name: 'random', text: 'MASSAGE.RANDOM', picture: 'icMaleOrFemale' },
];

/** A man or a woman. Who has asked for somebody, or where it can't be chosen, reads nothing of it. */
export function Therapists({ person }: { person: Person }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // While the two share a massage, choiceOf reads the first person's wish for both, so these
  // answers count when the person is 'first'.
  const wishes = useAppSelector(isSameForBoth) ? TWO : ONE;
  const { firstGender, secondGender } = useAppSelector(postTaskMassage.read);
  const { service, forceTasker } = useAppSelector((state) => state.postTask);
  const gender = person === 'first' ? firstGender : secondGender;
  // chosenPackages drops the wish under the same two conditions, so a gender stored earlier is not
  // booked while the question is hidden. The return stands after the hooks because React needs
  // them called in the same order on each render.
  if (forceTasker._id || service?.detailService?.massage?.isHideGender) return null;
  return (
    <BlockView>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('MASSAGE.CHOOSE_GENDER_THERAPIST')}
      </CText>
      <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} margin={{ bottom: THEME.MARGIN.small3 }}>
        {t('MASSAGE.CHOOSE_GENDER_THERAPIST_DESCRIPTION')}
      </CText>
      <Grid columns={wishes.length} role="radiogroup" aria-label={t('MASSAGE.CHOOSE_GENDER_THERAPIST')}>
        {wishes.map((wish) => {
          // With no wish stored, no button is marked. A leftover BOTH matches nothing in ONE
          // either, which agrees with choiceOf reading it as null.
          const isChosen = wish.gender === gender;
          return (
            <Touchable
              key={wish.name}
              role="radio"
              aria-checked={isChosen}
              onPress={() => dispatch(chooseTherapist(person, wish.gender))}
              testID={`btn_${wish.name}`}
              style={[styles.wish, isChosen && styles.chosen]}
            >
              <Picture name={wish.picture} height={48} />
              <CText
                bold={isChosen}
                center
                size={THEME.FONT_SIZE.small}
                color={isChosen ? THEME.PRIMARY_COLOR : THEME.COLOR.black}
              >
                {t(wish.text)}
              </CText>
            </Touchable>
          );
        })}
      </Grid>
    </BlockView>
  );
}

/**
 * The chosen style comes second in the style array and so overrides the paddings, from 12 to 11
 * and from 4 to 3.
 */
const styles = StyleSheet.create({
  wish: { ...choiceStyle, flex: 1, alignItems: 'center', gap: 6, paddingVertical: 12, paddingHorizontal: 4 },
  chosen: { ...chosenStyle, paddingVertical: 11, paddingHorizontal: 3 },
});
