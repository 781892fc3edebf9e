/*
 * Lets the customer change the stars and the review of a rating that was already sent. The form
 * starts from the rate inside the task that came with the navigation, edits local copies, and
 * hands them to correctRating, which talks to the backend and updates the app's own records.
 */
import { useState } from 'react';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { StarsWithLabel } from '@/components/rating/RatingStars';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { RatedTasker, RatingPage, ReviewInput } from './parts';
import { correctRating } from './sendRating';

/** A sent rating, for the one correction that is possible. */
export default function UpdateRatingScreen({ route: { params } }: ScreenProps<'UpdateRating'>) {
  const { t } = useTranslations();
  const { dataTask } = params;
  // Read on the first render only, so a later change of the task doesn't overwrite what the
  // customer has edited. A task without a rate starts at 0 stars, which makes Needed show its
  // text.
  const [stars, setStars] = useState(dataTask.rate?.rate ?? 0);
  const [review, setReview] = useState(dataTask.rate?.review ?? '');
  // A refused correction returns false and leaves the page open with the edits in it.
  const submit = async () => {
    if (await correctRating(dataTask, stars, review)) goBack();
  };
  return (
    <RatingPage footer={<PrimaryButton title={t('RATING.CORRECT')} isSubmit onPress={submit} testID="updateRating" />}>
      <RatedTasker task={dataTask} />
      <BlockView margin={{ vertical: THEME.MARGIN.large }}>
        <Needed text={!stars && t('CHOICE_IS_REQUIRED')} isCentered>
          <StarsWithLabel count={stars} onChange={setStars} testID="starUpdate" />
        </Needed>
      </BlockView>
      <BlockView padding={{ horizontal: THEME.MARGIN.medium2 }} style={{ flexGrow: 1 }}>
        <ReviewInput value={review} onChangeText={setReview} />
      </BlockView>
    </RatingPage>
  );
}
