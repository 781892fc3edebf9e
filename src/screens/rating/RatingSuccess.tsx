import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { Screen } from '@/components/layout/Screen';
import { RatingStars } from '@/components/rating/RatingStars';
import { CText } from '@/components/text/CText';
import { goHome, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/** Thanks for a rating that the customer was asked for right after the work. */
export default function RatingSuccessScreen({ route: { params } }: ScreenProps<'RatingSuccess'>) {
  const { t } = useTranslations();
  const { indexRating = 0, title } = params;
  return (
    <Screen
      onBack={null}
      contentStyle={styles.page}
      footer={<PrimaryButton title={t('UNDERSTOOD')} onPress={goHome} testID="btnRatingSuccess" />}
    >
      <Picture name="taskCompleted" width={220} />
      <CText bold center role="heading" size={THEME.FONT_SIZE.big_2}>
        {t('THANKS_YOU_FOR_RATING')}
      </CText>
      <RatingStars count={indexRating} size={32} />
      {title ? (
        <CText bold center size={THEME.FONT_SIZE.large}>
          {title}
        </CText>
      ) : null}
      <CText center color={THEME.COLOR.black3}>
        {t('RATING_SUCCESS_CONTENT_1')}
      </CText>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', gap: THEME.MARGIN.medium2, paddingTop: 0 },
});
