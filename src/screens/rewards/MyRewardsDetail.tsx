/*
 * Shows one gift as a ticket with its code, its expiry and a button for using it. The gift is
 * either handed over whole by a caller that also supplies `onUsed`, or loaded by its id; a
 * campaign found that way is sent on to its own page. What the button does is worked out on each
 * render from the gift's source, links and state, and no result means no button. A timer redraws
 * the page at the moment of expiry, so that ticket and button change with it.
 */
import './texts';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getGiftDetail } from '@/api/rewards';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { FastImage } from '@/components/images/FastImage';
import { QrCode } from '@/components/images/QrCode';
import { BlockView } from '@/components/layout/BlockView';
import { bookWithGift, isForBooking } from '@/components/rewards/bookWithGift';
import { CodeBox } from '@/components/rewards/CodeBox';
import { giveToFavourite } from '@/components/rewards/luckyMoney';
import { TicketHead } from '@/components/rewards/TicketHead';
import { LoadedTicket, TicketFrame, TicketPage } from '@/components/rewards/TicketPage';
import { Tear } from '@/components/rewards/ticket';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { REWARD_SOURCE } from '@/lib/constants/rewards.ts';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { formatDate } from '@/lib/dates/dates';
import { openUrl } from '@/lib/links';
import { go, replaceWith, type ScreenProps } from '@/lib/navigation';
import type { Gift, UserGift } from '@/lib/records/rewards.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { GiftFacts } from './GiftFacts';
import { isLuckyMoney, isOver, isShareable, shareGift } from './gift';

/**
 * One day in milliseconds: 24 × 60 × 60 × 1000.
 */
const DAY = 86_400_000;

const { TITLE_TXT, EXPIRE_DATE_TXT } = TEST_ID.MY_REWARD_DETAIL_SCREEN;

/** What a till reads. */
function Scan({ code, barCode, hasCode }: { code: string; barCode?: string; hasCode: boolean }) {
  // A bar code picture is preferred, and the QR code is drawn from `code` only without one. The
  // caller shows this part only when at least one of them exists. `hasCode` adds the "or" line,
  // which makes sense only beneath a written code.
  const { t } = useTranslations();
  return (
    <BlockView horizontal>
      {hasCode ? (
        <BlockView row horizontal gap={12} margin={{ top: 12 }} alignSelf="stretch">
          <BlockView style={styles.line} />
          <CText flexShrink size={12} color={THEME.COLOR.black3}>
            {t('OR')}
          </CText>
          <BlockView style={styles.line} />
        </BlockView>
      ) : null}
      <CText center size={16} margin={{ top: 8 }}>
        {t('SCAN_QR_CODE')}
      </CText>
      <BlockView style={[styles.frame, barCode ? styles.wide : null]}>
        {barCode ? (
          <FastImage source={{ uri: barCode }} label={t('SCAN_QR_CODE')} style={styles.barCode} />
        ) : (
          <QrCode text={code} size={140} label={t('SCAN_QR_CODE')} />
        )}
      </BlockView>
    </BlockView>
  );
}

function GiftTicket({ gift }: { gift: Gift }) {
  const { t, locale } = useTranslations();
  const { title, brandInfo, barCode, source, expired, used } = gift;
  // The code of lucky money is withheld from the ticket. A missing code becomes an empty string,
  // which hides the code box and does not count as something to scan.
  const code = isLuckyMoney(gift) ? '' : String(gift.promotionCode ?? '');
  // Scanning needs a source other than the system itself and something to scan. A system gift with
  // a code therefore shows its code box but no QR code.
  const isAtPartner = source !== REWARD_SOURCE.SYSTEM && Boolean(barCode || code);
  // Being used outranks the expiry: a used gift shows that alone, even when its date has passed
  // too. The margins depend on whether something stands between the tear and this last line.
  return (
    <>
      <TicketHead logo={brandInfo?.image} title={title} testID={TITLE_TXT} />
      <Tear />
      {code ? <CodeBox code={code} /> : null}
      {isAtPartner && !used ? <Scan code={code} barCode={barCode} hasCode={Boolean(code)} /> : null}
      {used ? (
        <CText bold color={THEME.COLOR.black3} margin={{ top: code ? 16 : 0 }} testID="giftUsed">
          {t('REWARDS.USED')}
        </CText>
      ) : expired ? (
        <BlockView row wrap jBetween gap={4} margin={{ top: code || isAtPartner ? 16 : 0 }}>
          <CText color={THEME.COLOR.black3}>{t(isOver(gift) ? 'LABEL_EXPIRED' : 'ZUPAY_CARD_DETAIL_EXP_DATE')}</CText>
          <CText bold testID={EXPIRE_DATE_TXT}>
            {formatDate(locale, expired, '')}
          </CText>
        </BlockView>
      ) : null}
    </>
  );
}

/** What using it means; nothing for what is shown in a shop. */
const wayToUse =
  (gift: Gift): AppThunk<(() => unknown) | undefined> =>
  (dispatch) => {
    // Dispatching this only picks a handler and returns it; nothing happens until that is called.
    // The first match wins, so the order counts: a partner's link comes before lucky money, that
    // before a general link, and booking comes last.
    const { used, source, redeemLink, linkGift, promotionCode, applyFor, paymentMethods } = gift;
    if (used || isOver(gift)) return undefined;
    if (source === REWARD_SOURCE.SYSTEM_WITH_PARTNER && redeemLink) return () => openUrl(redeemLink);
    if (isLuckyMoney(gift)) return () => giveToFavourite(gift._id);
    if (linkGift) return () => go('WebviewDetail', { url: linkGift, title: 'MARKETING_CAMPAIGN_DETAIL_TITLE' });
    // Of several services only the first is handed to the booking.
    const code = { promotionCode, source, serviceId: applyFor?.service?.[0], paymentMethods };
    // Partners give discounts on bookings, too. Their codes name the service, all others are shown in a shop.
    const isForService = source === REWARD_SOURCE.SYSTEM_WITH_PARTNER && promotionCode && code.serviceId;
    return isForBooking(code) || isForService ? () => dispatch(bookWithGift(code)) : undefined;
  };

/** Draws anew when the gift expires while the customer looks at it. */
function useExpiry(gift?: Gift): void {
  const [, draw] = useState(0);
  // A missing or unreadable date gives NaN and thus 0, which lies in the past, so no timer is set.
  const end = Date.parse(gift?.expired ?? '') || 0;
  useEffect(() => {
    // A gift with ten minutes left gets a timer of 600,001 ms, the extra millisecond putting the
    // redraw just past the end. One with 25 hours left, 90,000,000 ms, exceeds the day and gets
    // none.
    const left = end - Date.now();
    // What lasts longer than a day does not expire under anybody's eyes.
    if (left <= 0 || left > DAY) return undefined;
    // The stored value is never read. Setting it to `end` differs from the initial 0, and that
    // change is what causes the render.
    const timer = setTimeout(() => draw(end), left + 1);
    return () => clearTimeout(timer);
  }, [end]);
}

/**
 * Tells a whole gift from a bare id by the presence of `title`, since both carry `_id`.
 */
const isWhole = (data: { _id: string } | UserGift): data is UserGift => 'title' in data;

/** A gift of the customer: what it is, its code, and the way to use it. */
export default function MyRewardsDetail({ route: { params } }: ScreenProps<'MyRewardsDetail'>) {
  const { t, locale } = useTranslations();
  const { data: given, onUsed, isHideAction } = params;
  const dispatch = useAppDispatch();
  const user = useAppSelector(AppSelector.user);
  const link = useAppSelector(AppSelector.settings)?.settingSystem?.inviteDeeplink;
  // The codes of a booking are not all held by the customer.
  const isGiven = Boolean(onUsed) && isWhole(given);
  // Hooks must run in the same order on every render, so this one is called even for a given gift,
  // with null in place of the loader.
  const loaded = useLoaded(isGiven ? null : getGiftDetail, given._id);
  const shown = isGiven ? (given as UserGift) : loaded.data;
  // A campaign counts as no gift, so neither ticket nor button is drawn for it while the effect
  // below moves on to its page.
  const gift = shown?.type === 'MARKETING_CAMPAIGN' ? undefined : shown;
  // A link names the id alone, and that can be a campaign's.
  const campaign = shown?.type === 'MARKETING_CAMPAIGN' ? shown : undefined;
  // Navigation waits for an effect because rendering must not have side effects.
  useEffect(() => {
    if (campaign) replaceWith('MarketingCampaignDetail', { payload: campaign });
  }, [campaign]);
  useExpiry(gift);
  // With `onUsed` the caller decides: its handler is used, or no button at all if `isHideAction`
  // is set. That flag has no effect without `onUsed`. Otherwise the gift decides, and the redraw
  // at its expiry runs this line again and removes the button.
  const use = onUsed ? (isHideAction ? undefined : onUsed) : gift && dispatch(wayToUse(gift));
  return (
    <TicketFrame
      error={loaded.error}
      action={
        user && gift && !onUsed && isShareable(gift)
          ? {
              name: 'share-network',
              label: t('SHARE'),
              onPress: () => shareGift(gift, user, locale, link),
              testID: 'btnShareGift',
            }
          : false
      }
      footer={
        use ? (
          <PrimaryButton
            title={t(gift && isLuckyMoney(gift) && !onUsed ? 'LI_XI_TET.GIVE' : 'REWARDS.USE_NOW')}
            onPress={use}
            testID="btnUseGift"
          />
        ) : null
      }
    >
      <LoadedTicket {...loaded} data={gift}>
        {(one) => (
          <TicketPage image={one.image} ticket={<GiftTicket gift={one} />} testID="scrollMyRewardDetail">
            <GiftFacts {...one} />
          </TicketPage>
        )}
      </LoadedTicket>
    </TicketFrame>
  );
}

/**
 * `wide` follows `frame` in the style array, so its padding of 12 replaces the 4. It also
 * stretches the frame, which the bar code needs because its width is a percentage; its height is a
 * third of that width.
 */
const styles = StyleSheet.create({
  line: { flex: 1, height: 1, backgroundColor: THEME.BORDER_COLOR },
  frame: {
    marginTop: 8,
    padding: 4,
    borderWidth: 4,
    borderColor: THEME.COLOR.lightOrange,
    borderRadius: 15,
  },
  wide: { alignSelf: 'stretch', padding: 12 },
  barCode: { width: '100%', aspectRatio: 3 },
});
