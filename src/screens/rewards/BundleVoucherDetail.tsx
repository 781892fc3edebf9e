/*
 * Shows one package with its price, end date, content and terms, and lets the customer exchange
 * points for it. The footer button dispatches buy, a thunk that looks for a user, gets the
 * balance, asks for confirmation and only then sends the redemption. On success it hands the drawn
 * gifts to a callback, which puts them in the screen's state and so lays OpenedBox over the page.
 */
import './texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { redeemBundleVoucher } from '@/api/rewards';
import { CustomWarning } from '@/components/blocks/CustomWarning';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { balanceFor } from '@/components/rewards/balance';
import { Paper } from '@/components/rewards/Paper';
import { Points } from '@/components/rewards/parts';
import { TicketFrame, TicketPage } from '@/components/rewards/TicketPage';
import { Tear } from '@/components/rewards/ticket';
import { CText } from '@/components/text/CText';
import { Detail } from '@/components/text/Detail';
import { Markdown } from '@/components/text/Markdown';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { formatDate } from '@/lib/dates/dates';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError, REDEEM_REFUSALS } from '@/lib/dialogs/errors';
import { ModalHelpers } from '@/lib/dialogs/holders';
import type { ScreenProps } from '@/lib/navigation';
import type { BundleVoucher, DrawnGift } from '@/lib/records/rewards.ts';
import { trackingBundleClick } from '@/lib/reports/trackers';
import { getDataByType } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { formatMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { getUserInfo } from '@/state/session/appData';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { OpenedBox } from './OpenedBox';

const { TITLE_TXT, POINT_TXT, END_TIME_TXT, REDEEM_BTN } = TEST_ID.USER_REWARD_DETAIL_SCREEN;
/**
 * A package without exchange data counts as costing 0 points, on the ticket as well as in the
 * purchase.
 */
const priceOf = ({ exchange }: BundleVoucher): number => exchange?.requiredPoint ?? 0;

/** Price and balance, side by side. */
function Question({ price, balance }: { price: number; balance: number }) {
  // The warning names the shortfall: with a price of 500 and a balance of 320 it speaks of 180. At
  // exactly 500 it stays away, in line with the >= test in buy.
  const { t } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <BlockView style={styles.price}>
        <CText color={THEME.COLOR.black3}>{t('CHANGE_SECRET_GIFT_BOX_WITH')}</CText>
        <Points point={price} size={30} />
      </BlockView>
      <BlockView row horizontal jBetween>
        <CText flexShrink>{t('SECRET_BOX_BALANCE')}</CText>
        <Points point={balance} size={16} />
      </BlockView>
      {balance < price ? (
        <CustomWarning
          content={t('NOTE_NOT_ENOUGH_ZUPAY', { t: formatMoney(price - balance) })}
          testID="noteNotEnough"
        />
      ) : null}
    </BlockView>
  );
}

/** Asks, and takes the points; resolves to what was in the box. */
const buy =
  (item: BundleVoucher, onOpened: (gifts: DrawnGift[]) => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read from the store when the thunk runs, not handed in by the screen, so that the run after
    // a login finds the new user.
    const user = AppSelector.user(getState());
    if (!user) {
      // The tap of a guest isn't lost: after login the same purchase starts again from the top,
      // with the same item and callback, and goes through balance and confirmation like any other.
      ModalHelpers.showLogin({ callBackLoggedIn: () => void dispatch(buy(item, onOpened)) });
      return;
    }
    trackingBundleClick('DetailNewVoucher', 'ChooseThisPackage');
    const price = priceOf(item);
    // Needed before the dialog opens, because the balance decides both the warning inside it and
    // whether redeeming is offered at all.
    const balance = await dispatch(balanceFor(price));
    // When points are short, the && gives false in place of a button description for `open`, which
    // leaves only `back` described as a choice. A balance equal to the price is enough.
    const answer = await ask(
      'TITLE_SECRET_BOX_REDEEM_REWARD',
      { back: 'BTN_BACK', open: balance >= price && { text: 'REDEEM', testID: 'btnConfirmBox' } },
      { content: <Question price={price} balance={balance} /> },
    );
    if (answer === 'back') trackingBundleClick('Confirm', 'Back');
    // Only the explicit answer 'open' leads on to the request; whatever else ask resolves to ends
    // the purchase with no points spent.
    if (answer !== 'open') return;
    const result = await withLoading(() => redeemBundleVoucher({ userId: user._id, bundleVoucherId: item._id }));
    // Runs after a refusal as well as a success, so the stored user is refreshed either way. It
    // isn't awaited, so the gifts or the error message don't have to wait for it.
    void dispatch(getUserInfo());
    if (result.isSuccess) onOpened(result.data);
    else await handleError(result.error, REDEEM_REFUSALS);
  };

function BoxTicket({ item }: { item: BundleVoucher }) {
  const { t, locale } = useTranslations();
  const { title, type, endDate } = item;
  const { icon, title: kind } = getDataByType(type);
  return (
    <>
      <BlockView row horizontal gap={12}>
        {icon ? <Picture name={icon} width={56} height={56} /> : null}
        <BlockView flex>
          <CText bold size={18} role="heading" aria-level={1} testID={TITLE_TXT}>
            {getTextWithLocale(title, locale)}
          </CText>
          <Detail>{kind}</Detail>
        </BlockView>
      </BlockView>
      <Tear />
      <Points point={priceOf(item)} size={24} testID={POINT_TXT} />
      <BlockView row wrap jBetween gap={4} margin={{ top: 12 }}>
        <CText color={THEME.COLOR.black3}>{t('REWARDS.OFFERED_UNTIL')}</CText>
        <CText bold testID={END_TIME_TXT}>
          {formatDate(locale, endDate, 'date')}
        </CText>
      </BlockView>
    </>
  );
}

/** A package whose content is a surprise, and the way to open it. */
export default function BundleVoucherDetail({ route: { params } }: ScreenProps<'BundleVoucherDetail'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Decides only the button's label and test ID. The press dispatches buy in both cases, and buy
  // itself sends guests to the login.
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  // Null means that no box is open. Any array, even an empty one, brings up the overlay, and
  // closing it sets null again while the page stays mounted underneath.
  const [gifts, show] = useState<DrawnGift[] | null>(null);
  const { item } = params;
  // Content and terms are worked out up front because an empty text drops its whole Paper, title
  // included.
  const content = getTextWithLocale(item.content, locale);
  const terms = getTextWithLocale(item.termsAndCondition, locale);
  return (
    <BlockView flex>
      <TicketFrame
        footer={
          <PrimaryButton
            title={t(isLoggedIn ? 'REDEEM' : 'SIGN_UP_TO_REDEEM')}
            onPress={() => dispatch(buy(item, show))}
            testID={isLoggedIn ? REDEEM_BTN : 'signUpToRedem'}
          />
        }
      >
        <TicketPage image={item.image} ticket={<BoxTicket item={item} />} testID="scrollUserZuPay">
          {content ? (
            <Paper title="REWARD_DETAIL_CONTENT_TITLE">
              <Markdown text={content} />
            </Paper>
          ) : null}
          {terms ? (
            <Paper title="REWARDS.TERMS">
              <Markdown text={terms} />
            </Paper>
          ) : null}
        </TicketPage>
      </TicketFrame>
      {gifts ? <OpenedBox gifts={gifts} onClose={() => show(null)} /> : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  price: { alignItems: 'center', gap: 4, padding: 16, borderRadius: 15, backgroundColor: THEME.COLOR.lightOrange2 },
});
