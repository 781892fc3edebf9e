/*
 * Lists the saved payment cards and the linked TrueMoney wallet, with a button to add a card. What
 * is drawn comes from the store, while useLoaded reports only whether the request has answered or
 * failed. Together they choose between a failure page, a spinner, an empty note and the list.
 * Cards that are already in the store stay visible when a new request fails, with a notice above
 * them.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { Spinner } from '@/components/blocks/Spinner';
import { FailedState } from '@/components/blocks/StatePage';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { NotFresh } from '@/components/loaded/NotFresh';
import { CardBrand } from '@/components/payments/CardBrand';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { STATUS_CARD } from '@/lib/constants/payments.ts';
import { go } from '@/lib/navigation';
import type { PaymentCard } from '@/lib/records/money.ts';
import { describeCard, hideCardNumber, showTrueMoneyAccount } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { inStore } from '@/state/inStore';
import { getPaymentCardList, PaymentCardSelector } from '@/state/payments/cards';
import { useAppSelector } from '@/state/store';
import { NothingYet } from './NothingYet';

/**
 * The whole card travels to the detail screen as a parameter, so that screen starts from the card
 * as this list had it. An expired card can still be opened.
 */
function CardRow({ card }: { card: PaymentCard }) {
  const { t } = useTranslations();
  // Follows the status on the record; no expiry date is compared here.
  const isExpired = card.status === STATUS_CARD.expired;
  return (
    <Touchable
      onPress={() => go('CardDetail', { cardDetail: card })}
      testID={`card_${card.number}`}
      style={[styles.row, isExpired && styles.expired]}
    >
      <CardBrand type={card.type} />
      <BlockView flex>
        <CText bold numberOfLines={1}>
          {hideCardNumber(card.number)}
        </CText>
        <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
          {describeCard(card)}
        </CText>
      </BlockView>
      {isExpired ? <CText color={THEME.COLOR.red}>{t('CARD_EXPIRED')}</CText> : null}
      <Icon name="chevron-right" />
    </Touchable>
  );
}

/**
 * A plain view and not a Touchable, so unlike a card this row leads nowhere.
 */
const LinkedWallet = ({ phoneNumber }: { phoneNumber: string }) => (
  <BlockView style={styles.row} testID="trueMoneyWallet">
    <Picture name="payTrueMoney" width={32} label="TrueMoney" />
    <CText bold>{showTrueMoneyAccount(phoneNumber)}</CText>
  </BlockView>
);

/**
 * Made once, outside the component, so each render hands useLoaded the same function and not a new
 * one.
 */
const loadCards = inStore(getPaymentCardList);

/** The saved cards, as fresh as the last look at them. */
export function CardListTab() {
  const { t } = useTranslations();
  const isLoading = useAppSelector(PaymentCardSelector.isLoading);
  const cards = useAppSelector(PaymentCardSelector.cards);
  const wallet = useAppSelector(PaymentCardSelector.trueMoneyWallet);
  // The data serves only as a sign that an answer came. While it is missing, an empty list shows
  // the spinner even if isLoading is still false, so the first render does not claim that there
  // are no cards.
  const { data: isLoaded, hasFailed, load } = useLoaded(loadCards);

  // A linked wallet alone is enough to make the list count as filled, even with no cards.
  const isEmpty = !wallet && cards.length === 0;
  // The failure takes the whole tab only when there is nothing to show. With two cards in the
  // store, the code goes on and puts NotFresh above them, with the same retry.
  if (hasFailed && isEmpty) return <FailedState onRetry={load} />;
  return (
    <BlockView flex>
      <ScrollView contentContainerStyle={styles.list} testID="cardList">
        {hasFailed ? <NotFresh onRetry={load} /> : null}
        {isEmpty && (isLoading || !isLoaded) ? (
          <Spinner size="small" />
        ) : isEmpty ? (
          <NothingYet picture="imgCardEmpty" title="CARD_LIST_EMPTY" content="ADD_CARD_NOTE" />
        ) : (
          <>
            {wallet ? <LinkedWallet phoneNumber={wallet.phoneNumber} /> : null}
            {cards.map((card) => (
              <CardRow key={card._id} card={card} />
            ))}
          </>
        )}
      </ScrollView>
      <BottomView>
        <PrimaryButton
          title={t('ADD_CARD')}
          left={<Icon name="plus" size={20} color={THEME.COLOR.white} bold />}
          onPress={() => go('AddCard')}
          testID="btnAddCard"
        />
      </BottomView>
    </BlockView>
  );
}

/**
 * The row applies expired after row, so its border and background colours win over the normal
 * ones.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.small3 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 56,
    paddingVertical: THEME.MARGIN.small2,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
  expired: { borderColor: THEME.COLOR.red, backgroundColor: THEME.COLOR.grey3 },
});
