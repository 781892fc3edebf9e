/*
 * Shows one saved card and lets its owner make it the default or remove it. The card comes whole
 * with the route, so the face, the switch and the removal work on that copy and not on the store.
 * Both actions are dispatched, and their results decide what shows next. A refused removal ends
 * either as a red line under the button or, when something recurring is paid with the card, as an
 * offer to go and change that.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CSwitch } from '@/components/buttons/CSwitch';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CardBrand } from '@/components/payments/CardBrand';
import { CText } from '@/components/text/CText';
import { STATUS_CARD } from '@/lib/constants/payments.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { closeScreens, go, type ScreenProps } from '@/lib/navigation';
import type { LocalizedText } from '@/lib/records/common.ts';
import type { PaymentCard } from '@/lib/records/money.ts';
import { expiryOf, hideCardNumber } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { removeCard, setCardDefault } from '@/state/payments/cards';
import { useAppDispatch } from '@/state/store';

const EDGE = THEME.MARGIN.medium2;

function Face(card: PaymentCard) {
  const { type, number, holderName } = card;
  const { t } = useTranslations();
  // The window less the margin on both sides. Divided by 1.68 it gives the height, so 336 wide
  // becomes 200 high; that is a minimum, and larger text can stretch the card.
  const width = useWindowDimensions().width - 2 * EDGE;
  return (
    <BlockView>
      <Picture name="imgCardFace" fit="cover" style={styles.paper} />
      <BlockView jBetween style={[styles.face, { minHeight: width / 1.68 }]}>
        <BlockView style={styles.brand}>
          <CardBrand type={type} />
        </BlockView>
        <BlockView gap={THEME.MARGIN.small2}>
          <CText bold size={THEME.FONT_SIZE.large2} testID="cardNumber">
            {hideCardNumber(number)}
          </CText>
          <BlockView row jBetween gap={EDGE}>
            <BlockView flexShrink>
              <CText size={THEME.FONT_SIZE.small}>{t('ADD_CARD.HOLDER')}</CText>
              <CText bold numberOfLines={1}>
                {holderName}
              </CText>
            </BlockView>
            <BlockView>
              <CText size={THEME.FONT_SIZE.small}>{t('CARD_EXPIRE_DATE')}</CText>
              <CText bold>{expiryOf(card)}</CText>
            </BlockView>
          </BlockView>
        </BlockView>
      </BlockView>
    </BlockView>
  );
}

function DefaultRow({ _id, isDefault = false }: PaymentCard) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Reads isDefault once, on mounting; after that the value changes through the switch alone.
  const [isOn, setOn] = useState(isDefault);
  const change = async (next: boolean) => {
    // Turned before the answer is there, so the switch reacts at once; a failure sets it back to
    // the opposite of next, which is where it stood.
    setOn(next);
    const result = await dispatch(setCardDefault(_id, next));
    if (result.isSuccess) return;
    setOn(!next);
    void handleError(result.error, { passing: 'CARD_DEFAULT_FAILED' });
  };
  return (
    <BlockView row horizontal jBetween style={styles.row}>
      <CText flexShrink>{t('CARD_SET_DEFAULT')}</CText>
      <CSwitch value={isOn} onValueChange={change} aria-label={t('CARD_SET_DEFAULT')} testID="switchCardDefault" />
    </BlockView>
  );
}

/** What goes on by itself: a weekly schedule, else a saver pack. */
interface PaidWithCard {
  /**
   * Decides the way out: with it the customer goes to that schedule, without it to the vouchers of
   * the savings package.
   */
  scheduleId?: string;
  /**
   * Its presence tells that the card still pays for something; without it the refusal is treated
   * as a plain failure, even if there is a scheduleId.
   */
  serviceText?: LocalizedText;
}

/** One saved card: the one to pay with first, or one to remove. */
export default function CardDetailScreen({ route }: ScreenProps<'CardDetail'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Set once the customer has confirmed. It stays true when a failure is shown, so the button
  // remains disabled above that text; the offer to change something gives it back.
  const [isRemoving, setRemoving] = useState(false);
  const [failure, setFailure] = useState<'REMOVE_CARD_IN_USE' | 'REMOVE_CARD_FAIL' | null>(null);
  const card = route.params.cardDetail;

  const remove = async () => {
    const answer = await ask(
      'REMOVE_CARD_CONFIRMATION',
      { keep: 'ANSWER.KEEP', remove: 'DELETE' },
      { values: { card: card.number }, isLocked: true },
    );
    if (answer !== 'remove') return;
    setRemoving(true);
    const result = await withLoading(dispatch(removeCard(card._id)));
    if (result.isSuccess) return closeScreens('CardDetail');
    // The shape of the error's data is not known here, hence the cast and the check of serviceText
    // before it is used.
    const repeat = result.error?.data as PaidWithCard | undefined;
    if (!repeat?.serviceText) {
      return setFailure(result.error?.code === 'CARD_IN_USE' ? 'REMOVE_CARD_IN_USE' : 'REMOVE_CARD_FAIL');
    }
    // Freed before the question, since the customer may put it off, or come back from the other
    // screen, and then try again.
    setRemoving(false);
    const values = { service: getTextWithLocale(repeat.serviceText) };
    const next = await ask('REMOVE_CARD_REPEATS', { later: 'ANSWER.NOT_NOW', change: 'ANSWER.CHANGE' }, { values });
    if (next !== 'change') return;
    if (repeat.scheduleId) go('TaskScheduleUpdate', { scheduleId: repeat.scheduleId });
    else go('SavingsPackage', { screen: 'MyVoucher' });
  };

  return (
    <Screen title={t('CARD_DETAIL')} testID="cardDetail">
      <Face {...card} />
      {card.status === STATUS_CARD.expired ? null : <DefaultRow {...card} />}
      <CButton
        type="outline"
        title={t('REMOVE_CARD')}
        titleBold
        titleStyle={styles.red}
        disabled={isRemoving}
        onPress={remove}
        buttonStyle={styles.remove}
        testID="btnRemoveCard"
      />
      {failure ? (
        <CText center role="alert" color={THEME.COLOR.red} margin={{ top: THEME.MARGIN.small3 }}>
          {t(failure)}
        </CText>
      ) : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  paper: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', borderRadius: 20 },
  face: { padding: THEME.MARGIN.large },
  brand: {
    alignSelf: 'flex-end',
    padding: THEME.MARGIN.tiny3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.white,
  },
  row: { minHeight: 56, marginTop: EDGE, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  remove: { minHeight: 56, margin: 0, marginTop: THEME.MARGIN.large2, borderRadius: THEME.BORDER_RADIUS_MS },
  red: { fontSize: THEME.FONT_SIZE.medium2, color: THEME.COLOR.red },
});
