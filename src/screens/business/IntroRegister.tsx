/*
 * Presents the business account with a picture, a heading and a short text, and has one button
 * that leads to the registration. The button calls replaceWith instead of go, so the registration
 * takes the place of this screen rather than being stacked on it.
 */
import '@/components/business/texts';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { MessageScreen } from '@/components/layout/MessageScreen';
import { CText } from '@/components/text/CText';
import { replaceWith } from '@/lib/navigation';
import { useTranslations } from '@/lib/translations';

/** What a business account is good for. */
export default function IntroRegisterBusinessAccountScreen() {
  const { t } = useTranslations();
  return (
    <MessageScreen
      picture="imgRegisterBusiness"
      heading={t('BUSINESS_ACCOUNT.REGISTER_BUSINESS')}
      footer={
        <PrimaryButton
          title={t('REGISTER_NOW')}
          onPress={() => replaceWith('RegisterBusinessAccount')}
          testID="btnRegisterNow"
        />
      }
    >
      <CText center size={16}>
        {t('BUSINESS_ACCOUNT.DES_REGISTER_BUSINESS')}
      </CText>
    </MessageScreen>
  );
}
