import { useEffect, useEffectEvent } from 'react';
import { NotLoggedIn } from '@/components/blocks/NotLoggedIn';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { goBack, type ScreenProps, useWayBack } from '@/lib/navigation';
import { trackingServiceClick, trackingServiceView } from '@/lib/reports/trackers';
import { getColorRank } from '@/lib/rules/people';
import { formatMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { AvailableCodes } from './AvailableCodes';

const SCREEN = { screenName: 'PostTaskPromotion' };

function Points() {
  const user = useAppSelector(AppSelector.user);
  const system = useAppSelector(({ app }) => app.settings?.settingSystem);
  return (
    <BlockView row horizontal gap={6}>
      <Icon name="zupoint" size={20} color={getColorRank(user?.rankInfo?.rankName, system)} />
      <CText bold>{formatMoney(user?.point)}</CText>
    </BlockView>
  );
}

/** What makes the booking cheaper: a code that the customer has, or one of those that are offered. */
export default function PostTaskPromotion({ route }: ScreenProps<'PostTaskPromotion'>) {
  const { t } = useTranslations();
  const { serviceName, entryPoint } = route.params;
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  const campaignName = useAppSelector(({ postTask, app }) =>
    postTask.service?.isTet ? app.configSpecialPreBooking?.name : undefined,
  );
  const tracked = { ...SCREEN, campaignName, serviceName };

  const view = useEffectEvent(() => trackingServiceView({ ...tracked, entryPoint }));
  useEffect(() => view(), []);
  useWayBack(() => trackingServiceClick({ ...tracked, action: 'Back' }));

  return (
    <Screen
      title={t('PROMOTION.TITLE')}
      action={isLoggedIn ? <Points /> : null}
      scroll={false}
      testID="postTaskPromotion"
    >
      {isLoggedIn ? (
        <AvailableCodes
          onTry={(action, promotionCode) =>
            trackingServiceClick({ ...tracked, action, additionalInfo: { promotionCode } })
          }
        />
      ) : (
        <NotLoggedIn
          image="imgPromotionNeedLogin"
          title="PROMOTION.REQUIRE_LOGIN"
          callback={goBack}
          testID="promotionBtnLoginNow"
        />
      )}
    </Screen>
  );
}
