/*
 * Tells the customer that a plan is booked and offers one button, which leads to the
 * subscriptions. It takes the service's name from the route and gets the icon for it. Nothing is
 * booked or paid here, so it must be opened only after that has succeeded.
 */
import '@/components/plans/texts';
import { DoneScene } from '@/components/blocks/DoneScene';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { useServiceIcon } from '@/components/services/useServiceIcon';
import { CText } from '@/components/text/CText';
import { go, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/** A wallet has paid for all visits. */
export default function PlanBookedScreen({ route }: ScreenProps<'ZuPayPaymentSubscription'>) {
  const { t } = useTranslations();
  // The route may come without params; the name is then undefined, and both the icon hook and the
  // scene receive it so.
  const serviceName = route.params?.serviceName;
  const icon = useServiceIcon(serviceName);
  // The inner flexible block takes all the height that is left, which keeps the button at the
  // bottom.
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white}>
      <BlockView flex>
        <DoneScene service={serviceName} icon={icon} />
        <BlockView padding={{ horizontal: THEME.MARGIN.medium2, top: THEME.MARGIN.large2 }}>
          <CText bold center role="heading" size={THEME.FONT_SIZE.big_2} testID="subscriptionBookSuccess">
            {t('BOOK_SUBSCRIPTION_SUCCESS_HEADER')}
          </CText>
          <CText center color={THEME.COLOR.black3} margin={{ top: THEME.MARGIN.tiny3 }}>
            {t('BOOK_SUBSCRIPTION_SUCCESS_TEXT')}
          </CText>
        </BlockView>
      </BlockView>
      <BottomView>
        <PrimaryButton
          title={t('BOOK_SUBSCRIPTION_SUCCESS_BTN')}
          onPress={() => go('Tab_Activity', { screen: 'Tab_Subscription' })}
          testID="btnSeeSubscriptions"
        />
      </BottomView>
    </BlockView>
  );
}
