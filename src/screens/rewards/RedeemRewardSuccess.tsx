/*
 * Confirms that a reward has been redeemed and offers the next step. The route params alone decide
 * what is shown: isForBooking judges them, and when they pass, the same params go to bookWithGift
 * through the store. The other way on leads to MyRewards.
 */
import './texts';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { MessageScreen } from '@/components/layout/MessageScreen';
import { bookWithGift, isForBooking } from '@/components/rewards/bookWithGift';
import { CText } from '@/components/text/CText';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { replaceWith, type ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';

const { CONFIRM_BTN, USE_BTN } = TEST_ID.MODAL_REDEEM_SUCCESS;

/** Points have become a gift. It can be used at once, or later from the customer's rewards. */
export default function RedeemRewardSuccess({ route: { params } }: ScreenProps<'RedeemRewardSuccess'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Decides two things together: whether the second button exists, and whether the first is drawn
  // as outline or as primary, so that one button stands out in either case.
  const canUse = isForBooking(params);
  // Replaces this screen instead of opening another on top of it, so a finished redemption is not
  // left behind to come back to.
  const close = () => replaceWith('MyRewards');
  return (
    <MessageScreen
      picture="imgRewardRedeemed"
      heading={t('REWARD_REDEEM_SUCCESS')}
      onBack={null}
      footer={
        <BlockView gap={THEME.MARGIN.small2}>
          <PrimaryButton
            title={t('REWARDS.TO_MY_REWARDS')}
            type={canUse ? 'outline' : 'primary'}
            onPress={close}
            testID={CONFIRM_BTN}
          />
          {canUse ? (
            <PrimaryButton
              title={t('REWARDS.USE_NOW')}
              onPress={() => dispatch(bookWithGift(params))}
              testID={USE_BTN}
            />
          ) : null}
        </BlockView>
      }
    >
      <CText center size={16} color={THEME.COLOR.black3}>
        {t('NOTE_DEADLINE_REWARD')}
      </CText>
    </MessageScreen>
  );
}
