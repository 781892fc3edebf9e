/*
 * Shows how something ended, built wholly from route params: a picture, a heading, optional text
 * and extra content, with either the caller's own footer or a single button below.
 */
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { MessageScreen } from '@/components/layout/MessageScreen';
import { CText } from '@/components/text/CText';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { useTranslations } from '@/lib/translations';

/** A page that says how something has ended, and what comes next. */
export default function SuccessScreen({ route: { params = {} } }: ScreenProps<'Success'>) {
  const { t } = useTranslations();
  // A default steps in only for undefined, so the screen works even when opened without params: no
  // heading text, and both the button and the header's back go one screen back.
  const {
    image = 'imgSuccess',
    title = '',
    subTitle,
    chidden,
    bottomButton,
    onPress = goBack,
    onGoBack = goBack,
  } = params;
  return (
    <MessageScreen
      picture={image}
      heading={title}
      onBack={onGoBack}
      footer={
        bottomButton ?? (
          <PrimaryButton
            title={params.titleButtonBottom ?? t('BTN_BACK')}
            onPress={onPress}
            testID={params.btnBottomTestID}
          />
        )
      }
    >
      {subTitle ? (
        <CText center size={16}>
          {subTitle}
        </CText>
      ) : null}
      {chidden}
    </MessageScreen>
  );
}
