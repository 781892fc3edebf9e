/*
 * Lets the customer type a promotion code or pick one from the list for the current booking. Typed
 * codes, the buttons in the rows and the detail screens all end in the same apply function, which
 * reports the click and dispatches tryCode. That thunk settles the payment method first and then
 * has the code checked against the booking as it stands in the store. The row of the code that the
 * booking holds is marked as chosen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getPromotionByService } from '@/api/promotions';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { CTextInput } from '@/components/inputs/CTextInput';
import { BlockView } from '@/components/layout/BlockView';
import { ListPage } from '@/components/loaded/ListPage';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import type { PaymentMethod } from '@/lib/constants/payments.ts';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { go, goBack } from '@/lib/navigation';
import type { UserGift } from '@/lib/records/rewards.ts';
import { lookOf } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { areEqualMemo } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { checkPromotionCode } from '@/state/booking/bookingChanges';
import { describeBooking } from '@/state/booking/promotions';
import { reportClick } from '@/state/booking/serviceClicks';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';

/**
 * The methods are those that the code is limited to. A typed code comes without them, so the
 * booking's payment method is kept for it.
 */
type Apply = (code: string, methods?: readonly PaymentMethod[]) => Promise<void>;

/**
 * Counted after leading spaces are gone, so a pasted code of 16 characters loses its last one,
 * while two spaces before 15 characters cost nothing.
 */
const LONGEST_CODE = 15;

function PromotionCodeInput({ apply }: { apply: Apply }) {
  const { t } = useTranslations();
  const [text, setText] = useState('');
  // Spaces at the end stay in the field while typing and are dropped only here, for what is sent.
  // A field of nothing but spaces counts as empty.
  const code = text.trim();
  // The keyboard's submit key and the button both come here. An empty code sends nothing; the
  // field's own problem text covers that case.
  const submit = () => (code ? apply(code) : undefined);
  return (
    <CTextInput
      value={text}
      // Pasted codes may begin with spaces, which don't count.
      onChangeText={(typed) => setText(typed.trimStart().slice(0, LONGEST_CODE))}
      onSubmitEditing={() => void submit()}
      placeholder={t('PROMOTION_INPUT_PLACEHOLDER')}
      problem={!code && t('THIS_FIELD_IS_REQUIRED')}
      leftIcon={<Icon name="imgPromotion" size={24} style={styles.ticket} />}
      rightIcon={
        <Touchable isSubmit onPress={submit} style={styles.apply} testID="btnApplyPromotion">
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t('PROMOTION.APPLY')}
          </CText>
        </Touchable>
      }
      containerStyle={styles.input}
      testID="textInputPromotion"
    />
  );
}

interface CodeRowProps {
  entry: UserGift;
  isChosen: boolean;
  apply: Apply;
}

/** What the code is for, and whether the booking takes it; it is applied there too. */
const openEntry =
  (entry: UserGift, apply: Apply): AppThunk =>
  (dispatch) => {
    // A disabled code can still be opened to read about it, but its detail screen is told to hide
    // the action.
    const { promotionCode = '', isDisabled: isHideAction, paymentMethods } = entry;
    // Handed to the detail screen, which calls it when the code is to be used. It goes back first,
    // so that the code is applied with the list in front again, and returns the promise of the
    // check to its caller.
    const onUsed = () => {
      goBack();
      return apply(promotionCode, paymentMethods);
    };
    dispatch(reportClick('PostTaskPromotion', 'ChoosePromotionCode', { promotionCode }));
    // Campaigns have a detail screen of their own, which takes the entry as payload; the other one
    // takes it as data.
    if (entry.type !== 'MARKETING_CAMPAIGN') return go('MyRewardsDetail', { data: entry, isHideAction, onUsed });
    go('MarketingCampaignDetail', { payload: entry, isHideAction, onUsed });
  };

/**
 * A row has up to two targets: the text opens the details, and the button applies the code
 * directly. The button gives way to a tick on the chosen code, and to nothing on one that can't be
 * used.
 */
function CodeRow({ entry, isChosen, apply }: CodeRowProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { promotionCode: code = '', isDisabled, paymentMethods } = entry;
  const { value: method } = useAppSelector(PostTaskSelector.paymentMethod);
  const date = useAppSelector((state) => state.postTask.date);
  // Only gifts are given an end here, so other entries are never shown as too late.
  const end = entry.type === 'GIFT' ? entry.expired : undefined;
  // Compares the end with the day of the work, not with today: a gift that ends on the 10th is too
  // late for a booking on the 12th, even if it is booked on the 5th. Without a date or an end it
  // is false. It only picks the text under a disabled code and doesn't disable anything itself.
  const isTooLate = Boolean(end && date && Date.parse(date) > Date.parse(end));
  const day = DateTimeHelpers.formatToString({ date: end, typeFormat: TypeFormatDate.DateShort });
  // The same rule as in tryCode, so that the button announces the method that will really be used.
  // For a code limited to A and B, a booking paid by B stays with B, and one paid by C changes to
  // A, the first of them. A code without limits keeps the booking's method.
  const fitting = methodFor(method, paymentMethods);
  // The button names the method only if applying the code would change it, so the customer learns
  // of the change before pressing.
  const action =
    fitting === method ? t('PROMOTION.APPLY') : t('PROMOTION.APPLY_WITH', { t: t(lookOf({ value: fitting }).label) });
  // An entry without a code has nothing to apply, so it is greyed like a disabled one, though it
  // shows no reason.
  const isOff = isDisabled || !code;
  const ink = isOff ? THEME.COLOR.grey : THEME.COLOR.black;
  return (
    <BlockView style={[styles.row, isChosen && styles.chosen]}>
      <Touchable
        onPress={() => dispatch(openEntry(entry, apply))}
        style={styles.what}
        testID={`promotionDetail_${code}`}
      >
        <BlockView center width={48} height={48} radius={8} backgroundColor={THEME.COLOR.lightOrange2}>
          <Icon name="imgPromotion" size={26} color={isOff ? THEME.COLOR.grey : THEME.PRIMARY_COLOR} />
        </BlockView>
        <BlockView flex gap={2}>
          <CText bold size={16} color={ink} numberOfLines={2}>
            {getTextWithLocale(entry.title, locale)}
          </CText>
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} numberOfLines={2}>
            {getTextWithLocale(entry.content, locale)}
          </CText>
          {isDisabled ? (
            <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
              {isTooLate ? t('PROMOTION.UNTIL', { t: day }) : t('PROMOTION.NOT_FOR_THIS')}
            </CText>
          ) : (
            <CText bold size={THEME.FONT_SIZE.small} color={THEME.PRIMARY_COLOR}>
              {code}
            </CText>
          )}
        </BlockView>
      </Touchable>
      {isChosen ? (
        <Icon name="check-circle-fill" size={24} label={t('PROMOTION.CHOSEN')} style={styles.tick} />
      ) : isOff ? null : (
        <Touchable
          aria-label={`${action}: ${code}`}
          onPress={() => apply(code, paymentMethods)}
          style={styles.apply}
          testID={`promotion_${code}`}
        >
          <CText bold center color={THEME.SECONDARY_COLOR} style={styles.action}>
            {action}
          </CText>
        </Touchable>
      )}
    </BlockView>
  );
}

/** Some codes are for certain ways to pay: the chosen one where it is among them. */
const methodFor = (chosen: PaymentMethod, [first, ...others]: readonly PaymentMethod[] = []): PaymentMethod =>
  first && !others.includes(chosen) ? first : chosen;

/**
 * Also used for codes that were just bought with points. The store is read when the thunk runs,
 * not when the row was drawn, so the check gets the booking as it is at that moment.
 */
export const tryCode =
  (code: string, methods?: readonly PaymentMethod[]): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // Without methods, methodFor gives back the booking's own.
    const paymentMethod = methodFor(getState().postTask.paymentMethod.value, methods);
    // The payment method has to follow the spread, because it must win over one that the
    // description may already hold.
    return dispatch(checkPromotionCode({ ...describeBooking(getState()), paymentMethod, code }));
  };

/** Codes to type, and those that are there for this booking. */
export function AvailableCodes() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const chosen = useAppSelector(({ postTask }) => postTask.promotion?.code);
  // The cost is left out of what the list is loaded by, as a change of price alone is no reason
  // for other codes. The comparison keeps the previous description while a new one is equal to it,
  // which saves rendering again after unrelated changes in the store.
  const { finalCost: _, ...booking } = useAppSelector(describeBooking, areEqualMemo);
  const codes = useLoaded(getPromotionByService, booking);

  // Every way to apply a code passes through here and is reported before the check starts, so
  // codes that are refused are counted too. The promise is returned so that the submit button and
  // the detail screen can wait for it.
  const apply: Apply = (promotionCode, methods) => {
    dispatch(reportClick('PostTaskPromotion', 'WritePromotionCode', { promotionCode }));
    return dispatch(tryCode(promotionCode, methods));
  };

  return (
    <BlockView flex>
      <PromotionCodeInput apply={apply} />
      <ListPage
        {...codes}
        isPlain
        skeleton={<Skeleton shape="cards" />}
        empty={<EmptyState picture="imgVoucherEmpty" message={t('PROMOTION.NONE')} />}
        renderItem={({ item }) => <CodeRow entry={item} isChosen={item.promotionCode === chosen} apply={apply} />}
        testID="listAvailablePromotion"
      />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  input: { paddingTop: THEME.MARGIN.medium2 },
  ticket: { marginLeft: 12 },
  action: { maxWidth: 96 },
  apply: { minWidth: 44, minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 84,
    marginBottom: 12,
    borderWidth: 1,
    borderRadius: THEME.BORDER_RADIUS_MS,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    backgroundColor: THEME.COLOR.white,
  },
  what: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, paddingRight: 4 },
  tick: { marginHorizontal: 14 },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.COLOR.lightOrange2 },
});
