/*
 * Shows how the draft is paid in a card with two halves, the payment method and the promotion
 * code. Both read the draft from the store, so a choice made on another screen shows up here
 * without being handed back. Each half writes its own problem in red under its text. The dialog
 * that offers a cheaper method is mounted below the card unless the caller turns it off.
 */
import { StyleSheet } from 'react-native';
import { DeviceHelper } from '@/lib/device/device';
import { go } from '@/lib/navigation';
import { lookOf } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector, setPromotion } from '@/state/booking/booking';
import { choosePaymentMethod, draftProblem, usePaymentMethodWhenBooking } from '@/state/booking/paymentMethod';
import { planDraft } from '@/state/booking/planDraft';
import { codeProblem, currentPrice } from '@/state/booking/price';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { IconButton } from '../../buttons/IconButton';
import { Touchable } from '../../buttons/Touchable';
import { Icon } from '../../images/Icon';
import { Picture } from '../../images/Picture';
import { BlockView } from '../../layout/BlockView';
import { Card } from '../../layout/boxes';
import { writeProblem } from '../../payments/writeProblem';
import { CText } from '../../text/CText';
import { Detail } from '../../text/Detail';
import { PaymentMethodOffer } from './PaymentMethodOffer';

const Chevron = () => <Icon name="caret-right" size={16} bold />;

function Method() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const paymentMethod = useAppSelector(PostTaskSelector.paymentMethod);
  const price = useAppSelector(currentPrice);
  // An icon wins over a picture, and a method with neither shows only its words.
  const { label, icon, picture, detail } = lookOf(paymentMethod);
  // A problem takes the place of the detail line, so the two never show together.
  const problem = writeProblem(t, useAppSelector(draftProblem), price);
  return (
    <Touchable
      onPress={() => dispatch(choosePaymentMethod())}
      style={[styles.row, styles.half]}
      testID="choosePaymentMethod"
    >
      {icon ? (
        <Icon name={icon} size={24} color={THEME.PRIMARY_COLOR} />
      ) : (
        picture && <Picture name={picture} width={24} height={24} />
      )}
      <BlockView style={styles.fitting}>
        <CText bold numberOfLines={2}>
          {t(label)}
        </CText>
        {problem ? (
          <Detail color={THEME.COLOR.red} numberOfLines={3} testID="methodProblem">
            {problem}
          </Detail>
        ) : (
          <Detail numberOfLines={1}>{detail}</Detail>
        )}
      </BlockView>
      <Chevron />
    </Touchable>
  );
}

function PromotionCode() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { code } = useAppSelector(PostTaskSelector.promotion);
  const service = useAppSelector(PostTaskSelector.service);
  const date = useAppSelector(PostTaskSelector.date);
  // Only undefined means that the code counts; any other value of `codeProblem`, null included,
  // brings up the red line.
  const isCounted = useAppSelector(codeProblem) === undefined;
  // A plan that is booked keeps the one that it was booked with.
  const isKept = useAppSelector(planDraft.select(({ stored }) => Boolean(code && stored?.promotion?.code === code)));
  // The other screen gets the service and the date of the draft as params. Nothing is awaited
  // here: this row reads the code from the store.
  const choose = () =>
    go('PostTaskPromotion', {
      serviceId: service._id,
      serviceName: service.name,
      taskDate: date,
      entryPoint: 'ConfirmPayment',
    });
  // The remove button stands beside the touchable row and not inside it, so that removing a code
  // does not also open the choice. With a code the chevron and the right padding go, which leaves
  // more room for the code on its single line. A code that is kept can be neither changed nor
  // removed: the row is disabled and the button left out. Both dividing lines are always drawn,
  // and the layout decides which of them can be seen.
  return (
    <BlockView row horizontal style={styles.half}>
      <BlockView style={styles.beside} />
      <BlockView style={styles.below} />
      <Touchable
        onPress={choose}
        disabled={isKept}
        style={[styles.row, styles.fitting, code ? { paddingRight: 0 } : null]}
        testID="promotionCode"
      >
        <Icon name="imgPromotion" size={24} />
        <BlockView style={styles.fitting}>
          <CText
            bold
            numberOfLines={code ? 1 : 2}
            adjustsFontSizeToFit={Boolean(code)}
            testID={code ? 'txtPromotionCode' : undefined}
          >
            {code ?? t('TAB_PROMOTION')}
          </CText>
          {isCounted ? null : (
            <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.red} numberOfLines={2} testID="codeProblem">
              {t('STEP_4.CODE_NOT_COUNTED')}
            </CText>
          )}
        </BlockView>
        {code ? null : <Chevron />}
      </Touchable>
      {code && !isKept ? (
        <IconButton
          name="x-circle-fill"
          size={20}
          label={t('STEP_4.REMOVE_PROMOTION')}
          onPress={() => dispatch(setPromotion(null))}
          testID="removePromotion"
        />
      ) : null}
    </BlockView>
  );
}

/** How the booking is paid, and what makes it cheaper. `hasOffers`: it asks whether to pay in a way that costs less. */
export function PaymentMethodStep4({ hasOffers = true }: { hasOffers?: boolean }) {
  const { t } = useTranslations();
  // Called for what it does, not for a result, and whether or not there are offers.
  usePaymentMethodWhenBooking();
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('STEP_4.HOW_TO_PAY')}
      </CText>
      <Card style={styles.card}>
        <Method />
        <PromotionCode />
      </Card>
      {hasOffers ? <PaymentMethodOffer /> : null}
    </BlockView>
  );
}

// Small phones need the room for the words.
const [GAP, EDGE] =
  DeviceHelper.WINDOW.WIDTH < 375
    ? [THEME.MARGIN.small2, THEME.MARGIN.small3]
    : [THEME.MARGIN.small3, THEME.MARGIN.medium2];

/**
 * Both halves start from the width of their content and grow to fill the card, and wrapping moves
 * the second one down when they do not fit. `beside` and `below` sit 1 outside the second half.
 * Side by side, `beside` falls on the seam, while `below` lies above the card and is cut off by
 * `overflow: 'hidden'`. When wrapped, `below` falls on the seam and `beside` is cut off at the
 * left. Without that `overflow` both would show. The spacing follows the window width as the
 * module loads: 360 takes the tighter pair, 375 the wider one.
 */
const styles = StyleSheet.create({
  // Side by side while the words of both fit into a line, else one below the other.
  card: { flexDirection: 'row', flexWrap: 'wrap', padding: 0, overflow: 'hidden' },
  half: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  // The line between the two. That of the other case lies outside the card.
  beside: { position: 'absolute', left: -1, top: 16, bottom: 16, width: 1, backgroundColor: THEME.BORDER_COLOR },
  below: { position: 'absolute', top: -1, left: EDGE, right: EDGE, height: 1, backgroundColor: THEME.BORDER_COLOR },
  fitting: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    minHeight: 56,
    paddingHorizontal: EDGE,
    paddingVertical: THEME.MARGIN.small2,
  },
});
