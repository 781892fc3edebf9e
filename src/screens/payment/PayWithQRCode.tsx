/*
 * Shows a payment code with its amount and the time left, and lets the customer save it or read
 * how to use it. The code is either a picture at an address or drawn here from a string, and
 * saving follows the same choice. The time left rules the screen: at zero, code and buttons give
 * way to the notice that time is up. The payment socket stays mounted in both cases, and leaving
 * goes through a cancel first.
 */
import { Image } from 'expo-image';
import { useRef } from 'react';
import { useWindowDimensions } from 'react-native';
import { useMoney } from '@/components/business/useMoney';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { QrCode, type QrCodeHandle } from '@/components/images/QrCode';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { Screen } from '@/components/layout/Screen';
import { PaymentSocket } from '@/components/payments/PaymentSocket';
import { TimeIsUp } from '@/components/payments/TimeIsUp';
import { CText } from '@/components/text/CText';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { tell } from '@/lib/dialogs/dialogs';
import { type ScreenProps, useWayOut } from '@/lib/navigation';
import { lookOf } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { codeReports, useCodeTimeLeft, useScreenshots, writeCountdown } from './qrPayment';
import { saveCode } from './saveCode';

/**
 * Shown in this order. The const assertion keeps the exact keys, so they can be checked as text
 * keys.
 */
const HOW_TO = [
  'TUTORIAL_TOPUP_PROMPT_PAY_1',
  'TUTORIAL_TOPUP_PROMPT_PAY_2',
  'TUTORIAL_TOPUP_PROMPT_PAY_3',
  'TUTORIAL_TOPUP_PROMPT_PAY_4',
] as const;

/** A code to read with another app, or to save and open there. */
export default function RenderQRCode({ route, navigation }: ScreenProps<'PayWithQRCode'>) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const write = useMoney();
  // A caller that names no type of payment gets PromptPay, which sets the label, the picture and
  // the reports.
  const { data, amount, title, typePayment = PAYMENT_METHOD.promptPay, taskId, paymentId } = route.params;
  const { label, picture } = lookOf({ value: typePayment });
  // An address goes before the string: when there is one, nothing is drawn from qrString.
  const address = data.data || data.qrUrl;
  // Empty while the code comes from an address, since only the drawn code fills it.
  const drawn = useRef<QrCodeHandle>(null);
  // Undefined means that no countdown is shown, and zero that the time is up.
  const left = useCodeTimeLeft(data);
  // Compared with zero exactly, because undefined must keep the code. With an address, 90 shows
  // code and countdown, undefined shows the code alone, and 0 shows neither.
  const hasCode = left !== 0 && Boolean(address || data.qrString);
  const { track, cancel } = codeReports(taskId, typePayment);
  // A screenshot is another way to keep the code, so it is reported by the same function as the
  // save button. The hook is told whether there is a task.
  useScreenshots(Boolean(taskId), track);
  // The screen is left only once the cancel has resolved.
  useWayOut(navigation, (leave) => void cancel().then(leave));

  // Reported first, so the attempt counts whatever becomes of the saving. The drawn code is turned
  // into a picture only when there is no address to save from.
  const save = async () => {
    track();
    await saveCode(address || (await drawn.current?.toPicture()));
  };
  const explain = () => tell(HOW_TO, { title: 'TUTORIAL_TOPUP_PROMPT_PAY_TITLE' });

  return (
    <Screen
      title={title || t(label)}
      footer={
        hasCode ? (
          <Grid gap={12}>
            <PrimaryButton
              flex={1}
              type="outline"
              title={t('TUTORIAL_TOPUP_PROMPT_PAY_TITLE')}
              onPress={explain}
              testID="btnTutorial"
            />
            <PrimaryButton flex={1} title={t('SAVE_IMAGE')} onPress={save} testID="btnSaveImage" />
          </Grid>
        ) : null
      }
      testID="payWithQRCode"
    >
      <PaymentSocket paymentId={paymentId} />
      {left === 0 ? <TimeIsUp paymentId={paymentId} taskId={taskId} /> : null}
      {hasCode ? (
        <BlockView horizontal gap={THEME.MARGIN.medium2}>
          <BlockView row horizontal gap={12}>
            {picture ? <Picture name={picture} width={56} height={56} label={t(label)} /> : null}
            {left === undefined ? null : (
              <CText flex color={THEME.COLOR.black3}>
                {t('QR_CODE.USE')}
              </CText>
            )}
          </BlockView>
          {address ? (
            <Image
              source={{ uri: address }}
              accessibilityLabel={t('QR_CODE_LABEL')}
              contentFit="contain"
              style={{ width: width / 1.2, height: width / 1.2 }}
            />
          ) : (
            <BlockView padding={16} radius={8} backgroundColor={THEME.COLOR.lightOrange8}>
              <QrCode ref={drawn} text={data.qrString ?? ''} size={width / 1.5} label={t('QR_CODE_LABEL')} />
            </BlockView>
          )}
          {amount === undefined ? null : (
            <CText bold size={28} testID="amountQRCode">
              {write(amount, data.currency)}
            </CText>
          )}
          {left === undefined ? null : <TimeLeft seconds={left} />}
        </BlockView>
      ) : null}
    </Screen>
  );
}

/**
 * Takes a plain number, so the caller must sort out the undefined time before, as the screen above
 * does.
 */
export const TimeLeft = ({ seconds }: { seconds: number }) => (
  <BlockView row horizontal gap={8}>
    <Icon name="clock" size={20} />
    <CText bold size={16} role="timer" testID="txtCountdown">
      {writeCountdown(seconds)}
    </CText>
  </BlockView>
);
