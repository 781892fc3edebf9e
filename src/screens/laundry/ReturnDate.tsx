/*
 * Lets the customer choose the day and time of the return and tells what a fast one costs. Both
 * pickers show returnOf, which gives a day after the pickup until there is a choice that still
 * holds, and they write through changeReturn and changeReturnTime. The value shown can therefore
 * differ from the one just picked. The notice takes its wording from the rates of the city, but it
 * appears only when the price in the store names the emergency reason.
 */
import { DatePicker } from '@/components/booking/DatePicker';
import { PriceIncrease } from '@/components/booking/PriceIncrease';
import { TimePicker } from '@/components/booking/TimePicker';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { INCREASE_FEE_KEY } from '@/lib/constants/serviceOptions.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { changeReturn, changeReturnTime, offeredIn, returnOf } from './slice';

/** What a fast return costs in this city. */
function FastReturnNotice() {
  const { t } = useTranslations();
  const settings = useAppSelector(AppSelector.settings);
  // When the city is not offered there are no rates; the empty object then leaves both undefined
  // and the notice without a title.
  const { emergencyFee, emergencyFeePercent } = useAppSelector(offeredIn) ?? {};
  const isFast = useAppSelector(({ postTask: { price } }) =>
    price?.increaseReasons?.some(({ key }) => key === INCREASE_FEE_KEY.EMERGENCY),
  );
  const [share] = emergencyFeePercent ?? [];
  const [fixed] = emergencyFee ?? [];
  // A percentage goes before a fixed fee. With to at 20 and percent at 0.3 the text gets 20 and
  // 30; the rounding is needed because 0.29 * 100, for example, gives 28.999999999999996.
  const title = share
    ? t('POST_LAUNDRY_TASK_IN_DAY', { t1: share.to, t2: Math.round(share.percent * 100) })
    : fixed &&
      t('POST_LAUNDRY_TASK_IN_DAY_ID', {
        hour: fixed.to,
        fee: writeMoney(fixed.fee, getCurrency(settings, 2)),
      });
  return <PriceIncrease isShow={isFast && Boolean(title)} title={title} />;
}

/** When it comes back: from the day of the pickup on. */
export default function ReturnDate() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const timezone = useAppSelector(PostTaskSelector.timezone);
  const pickup = useAppSelector(PostTaskSelector.date);
  // Null as long as the booking has no pickup date.
  const value = useAppSelector(returnOf);
  return (
    <>
      <BlockView>
        <CText bold size={THEME.FONT_SIZE.big} role="heading" aria-level={2} margin={{ bottom: THEME.MARGIN.medium2 }}>
          {t('SV_LR_SCR3_DATE_TIME_RECEIPT_TITLE')}
        </CText>
        <DatePicker
          noShowTitle
          value={value}
          timezone={timezone}
          startDate={pickup}
          until={value}
          onChange={(date) => dispatch(changeReturn(date))}
        />
        <TimePicker
          title={t('SV_LR_SCR3_DATE_TIME_RECEIPT_TIME')}
          value={value}
          timezone={timezone}
          onChange={(date) => dispatch(changeReturnTime(date))}
          containerStyle={{ paddingTop: THEME.MARGIN.medium2 }}
        />
      </BlockView>
      <FastReturnNotice />
    </>
  );
}
