/*
 * Shows the account to which a plan's price is transferred, with its QR code if there is one, the
 * amount and the text to put on the transfer. The account comes from the settings in the store,
 * picked by the city of the plan's place; the order, phone and amount come from the route's
 * payload. The screen doesn't check whether money has arrived, and its button only leads to the
 * subscriptions. The first import brings no names and is there for what loading it does, so it
 * must stay.
 */
import '@/components/plans/texts';
import { StyleSheet } from 'react-native';
import { FactLine } from '@/components/booking/confirm/FactLine';
import { PillButton } from '@/components/buttons/PillButton';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { isTextLarge } from '@/lib/device/device';
import { showToast } from '@/lib/dialogs/showToast';
import { go, type ScreenProps } from '@/lib/navigation';
import { ImageHelpers } from '@/lib/photos/imageHelpers';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { copyText } from '@/platform/sharing';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/**
 * A line whose value is copied by a press. What is shown is exactly what is copied, so callers
 * pass the value in its final form.
 */
function ToCopy({ label, value, testID }: { label: string; value: string; testID: string }) {
  const { t } = useTranslations();
  const copy = () => {
    showToast(t('LABEL_COPY'));
    void copyText(value);
  };
  // The text may shrink, so a long value leaves room for the icon. It is aligned to the right only
  // while the device's text isn't large.
  return (
    <FactLine label={label}>
      <Touchable onPress={copy} style={styles.copy}>
        <CText bold right={!isTextLarge()} flexShrink testID={testID}>
          {value}
        </CText>
        <Icon name="copy" size={20} color={THEME.PRIMARY_COLOR} />
      </Touchable>
    </FactLine>
  );
}

/** Where to transfer the money for a plan, and how we know whose it is. */
export default function PlanBankInfoScreen({ route }: ScreenProps<'BankInfoSubscription'>) {
  const { t, locale } = useTranslations();
  // The cost stands in only when amount is undefined; an amount of 0 is kept. The default can use
  // cost because cost is destructured before it.
  const { taskPlace, orderId, phone, cost, amount = cost } = route.params.payload;
  const settings = useAppSelector(AppSelector.settings);
  // Without settings or instructions the list is empty, and the screen says that there is no
  // account.
  const accounts = settings?.settingSystem?.subscriptionPaymentInstruction ?? [];
  // With accounts for cities A and B, a plan in B gets the second and a plan in C falls back to
  // the first. A plan without a place takes an account without a city if there is one, else the
  // first. An empty list gives undefined.
  const account = accounts.find(({ city }) => city === taskPlace?.city) ?? accounts[0];
  // The text may be undefined when neither of two alternative fields is set, so this relies on
  // getTextWithLocale returning a string even then.
  const write = (text?: Parameters<typeof getTextWithLocale>[0]) => getTextWithLocale(text, locale).toUpperCase();
  // The code and the bank's lines need an account, while the amount and the transfer text are
  // shown without one. That text joins only the parts that are set: order ab1 with phone 0900
  // gives AB1 - 0900, without a phone just AB1.
  return (
    <Screen
      title={t('PAYMENT_METHOD_BANK_TRANSFER')}
      backgroundColor={THEME.BG_COLOR}
      footer={
        <PrimaryButton
          title={t('SUBSCRIPTION_TRANSFER_DONE')}
          onPress={() => go('Tab_Activity', { screen: 'Tab_Subscription' })}
          testID="btnDone"
        />
      }
    >
      <Card style={styles.card}>
        {account?.qrCode ? (
          <BlockView center gap={THEME.MARGIN.small3}>
            <CText bold center role="heading" aria-level={2} size={THEME.FONT_SIZE.large}>
              {t('PAYMENT.SCAN_QR_CODE_TO_TRANSFER')}
            </CText>
            <FastImage
              source={{ uri: account.qrCode }}
              resizeMode="contain"
              style={styles.code}
              label={t('QR_CODE_LABEL')}
            />
            <CText center size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
              {t('PAYMENT.PAYMENT_NOTE')}
            </CText>
            {/* The bank's app on this phone reads it from the photos. */}
            <PillButton
              title={t('SAVE_IMAGE')}
              onPress={() => ImageHelpers.saveImageToPhotoLibrary(account.qrCode)}
              testID="btnDowQRCode"
            />
            <CText center color={THEME.COLOR.black3}>
              {t('PAYMENT.OR_PAYMENT_TRANSFER')}
            </CText>
          </BlockView>
        ) : null}
        {account ? (
          <>
            <FactLine label={t('BANK_NAME')}>
              <BlockView style={styles.copy}>
                <CText bold right flexShrink testID="bankName">
                  {write(account.originBankName ?? account.bankName)}
                </CText>
                {account.bankIcon ? (
                  <FastImage source={{ uri: account.bankIcon }} resizeMode="contain" style={styles.logo} />
                ) : null}
              </BlockView>
            </FactLine>
            <FactLine
              label={t('BANK_BRANCH')}
              value={write(account.bankBranch ?? account.bankDepartment)}
              testID="bankBranch"
            />
            <ToCopy
              label={t('SUBSCRIPTION_PAYMENT_INSTRUCTION_ACCOUNT')}
              value={account.accountNumber}
              testID="accountNumber"
            />
            <FactLine
              label={t('SUBSCRIPTION_PAYMENT_INSTRUCTION_ACCOUNT_OWNER')}
              value={account.accountHolder}
              testID="accountHolder"
            />
          </>
        ) : (
          <CText>{t('SUBSCRIPTION_NO_ACCOUNT')}</CText>
        )}
        <FactLine
          label={t('SUBSCRIPTION_PAYMENT_AMOUNT')}
          value={writeMoney(amount, getCurrency(settings, 1))}
          testID="costOfSubscription"
        />
        <ToCopy
          label={t('SUBSCRIPTION_PAYMENT_INSTRUCTION_CONTENT')}
          value={[orderId, phone].filter(Boolean).join(' - ').toUpperCase()}
          testID="descriptionTransfer"
        />
      </Card>
      <BlockView style={styles.note}>
        <BlockView row horizontal gap={THEME.MARGIN.small2}>
          <Icon name="icWarning" size={24} color={THEME.PRIMARY_COLOR} />
          <CText bold flex>
            {t('NOTE')}
          </CText>
        </BlockView>
        <CText color={THEME.COLOR.black}>{t('DESCRIPTION_DIRECT_TRANSFER')}</CText>
      </BlockView>
    </Screen>
  );
}

/**
 * The copy style also serves the bank's name, so these lines are equally high. Its height of 32
 * less 5 at the top and bottom takes up 22 in the layout, which gives a taller area to press
 * without pushing the lines apart.
 */
const styles = StyleSheet.create({
  card: { gap: THEME.MARGIN.small3, padding: THEME.MARGIN.medium2 },
  code: { width: 200, height: 200 },
  logo: { width: 24, height: 24 },
  copy: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small2,
    minHeight: 32,
    marginVertical: -5,
  },
  note: {
    gap: THEME.MARGIN.small2,
    marginTop: THEME.MARGIN.medium2,
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
});
