/*
 * Shows one catalogue reward as a ticket, with a button that redeems it. The route brings either a
 * whole record or a bare incentiveId; in both cases the detail is loaded by id, and a record
 * already in hand fills the page meanwhile. The loaded state feeds the frame's error, the footer
 * and the ticket body, and the end of a sale starts a new load.
 */
import './texts';
import { getIncentiveDetail } from '@/api/rewards';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Points } from '@/components/rewards/parts';
import { redeemReward } from '@/components/rewards/redeem';
import { SaleClock } from '@/components/rewards/SaleClock';
import { TicketHead } from '@/components/rewards/TicketHead';
import { LoadedTicket, TicketFrame, TicketPage } from '@/components/rewards/TicketPage';
import { Tear } from '@/components/rewards/ticket';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { formatDate } from '@/lib/dates/dates';
import type { ScreenProps } from '@/lib/navigation';
import type { RewardDetail as Reward } from '@/lib/records/rewards.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { GiftFacts } from './GiftFacts';

const { TITLE_TXT, POINT_TXT, END_TIME_TXT, REDEEM_BTN, BOX_FLASH_SALE } = TEST_ID.USER_REWARD_DETAIL_SCREEN;

interface PriceTagProps {
  reward: Reward;
  /**
   * Comes from the route params and not from the reward record, so it has to travel beside the
   * reward.
   */
  saleEndDate?: string;
  onSaleEnd: () => void;
}

/**
 * The clock is keyed by saleEndDate, so a different end mounts a new clock instead of carrying on
 * with the old one. The clock and the offer date each drop out when their date is missing.
 */
function PriceTag({ reward, saleEndDate, onSaleEnd }: PriceTagProps) {
  const { t, locale } = useTranslations();
  const { title, brandInfo, endDate } = reward;
  return (
    <>
      <TicketHead logo={brandInfo?.image} title={title} testID={TITLE_TXT} />
      <Tear />
      <BlockView row wrap horizontal jBetween gap={8}>
        <Points {...reward} size={24} testID={POINT_TXT} />
        {saleEndDate ? (
          <SaleClock key={saleEndDate} end={saleEndDate} onEnd={onSaleEnd} testID={BOX_FLASH_SALE} />
        ) : null}
      </BlockView>
      {endDate ? (
        <BlockView row wrap jBetween gap={4} margin={{ top: 12 }}>
          <CText color={THEME.COLOR.black3}>{t('REWARDS.OFFERED_UNTIL')}</CText>
          <CText bold testID={END_TIME_TXT}>
            {formatDate(locale, endDate, 'date')}
          </CText>
        </BlockView>
      ) : null}
    </>
  );
}

/** A reward of the catalogue, and the way to get it. */
export default function RewardDetail({ route: { params } }: ScreenProps<'RewardDetail'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Changes the label, the icon and the test id of the button. The press dispatches the same
  // redeemReward in both states.
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  const { data: given, saleEndDate, handleRedeemSuccess } = params;
  const known: Reward | undefined = '_id' in given ? given : undefined;
  const id = '_id' in given ? given._id : given.incentiveId;
  // The known record stands in until the load yields data. With a bare incentiveId there is none,
  // so data is undefined at first and the footer has no button until the detail is there. As data
  // is taken out of loaded here, LoadedTicket must be given it again after the spread.
  const { data = known, ...loaded } = useLoaded(getIncentiveDetail, id);
  return (
    <TicketFrame
      error={loaded.error}
      footer={
        data ? (
          <PrimaryButton
            title={t(isLoggedIn ? 'REDEEM' : 'SIGN_UP_TO_REDEEM')}
            left={isLoggedIn ? null : <Icon name="icAccount" size={20} color={THEME.COLOR.white} />}
            onPress={() => dispatch(redeemReward(data, handleRedeemSuccess))}
            testID={isLoggedIn ? REDEEM_BTN : 'signUpToRedem'}
          />
        ) : null
      }
    >
      <LoadedTicket {...loaded} data={data}>
        {(reward) => (
          <TicketPage
            image={reward.image}
            ticket={<PriceTag reward={reward} saleEndDate={saleEndDate} onSaleEnd={() => void loaded.load()} />}
            testID="scrollRewardDetail"
          >
            <GiftFacts {...reward} />
          </TicketPage>
        )}
      </LoadedTicket>
    </TicketFrame>
  );
}
