/*
 * Thanks the customer with a page of stars, an optional title and one button that leads home. What
 * it shows comes from the route params and the translations; it loads and sends nothing itself.
 */
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { MessageScreen } from '@/components/layout/MessageScreen';
import { RatingStars } from '@/components/rating/RatingStars';
import { CText } from '@/components/text/CText';
import { goHome, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/** Thanks for a rating that the customer was asked for right after the work. */
export default function RatingSuccessScreen({ route: { params } }: ScreenProps<'RatingSuccess'>) {
  const { t } = useTranslations();
  // Both params are optional in RouteParams: without stars the count is 0, and an absent or empty
  // title leaves out its line of text.
  const { indexRating = 0, title } = params;
  return (
    <MessageScreen
      onBack={null}
      picture="taskCompleted"
      heading={t('THANKS_YOU_FOR_RATING')}
      footer={<PrimaryButton title={t('UNDERSTOOD')} onPress={goHome} testID="btnRatingSuccess" />}
    >
      <RatingStars count={indexRating} size={32} />
      {title ? (
        <CText bold center size={THEME.FONT_SIZE.large}>
          {title}
        </CText>
      ) : null}
      <CText center color={THEME.COLOR.black3}>
        {t('RATING_SUCCESS_CONTENT_1')}
      </CText>
    </MessageScreen>
  );
}
