/*
 * Shows one campaign as a ticket with its texts below and its buttons in the footer. The campaign
 * is either handed over whole in the route's params or loaded by its id; both ways meet in
 * `campaign`, from which everything is drawn. Who opened the screen decides on the footer: it can
 * be hidden, hold one button that calls back, or hold the campaign's own buttons.
 */
import '@/components/campaigns/texts';
import { getMarketingCampaignDetail } from '@/api/campaigns';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { type Campaign, codeOf, wayOfMainButton, wayOfSecondButton } from '@/components/campaigns/buttons';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CodeBox } from '@/components/rewards/CodeBox';
import { LoadedTicket, TicketFrame, TicketPage } from '@/components/rewards/TicketPage';
import { Tear } from '@/components/rewards/ticket';
import { CText } from '@/components/text/CText';
import { Markdown } from '@/components/text/Markdown';
import { useLoaded } from '@/lib/backend/loaded';
import { formatDate } from '@/lib/dates/dates';
import type { ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

function Ticket({ campaign }: { campaign: Campaign }) {
  const { t, locale } = useTranslations();
  // The tear line and the code box come together: without a code the ticket ends after its title
  // and date.
  const code = codeOf(campaign);
  const { endDate } = campaign;
  return (
    <>
      <CText bold size={20} role="heading" aria-level={1} testID="campaignTitle">
        {getTextWithLocale(campaign.title, locale)}
      </CText>
      {endDate ? (
        <CText color={THEME.COLOR.black3} margin={{ top: 6 }}>
          {t('CAMPAIGN.UNTIL', { date: formatDate(locale, endDate, 'date') })}
        </CText>
      ) : null}
      {code ? (
        <>
          <Tear />
          <CodeBox code={code} />
        </>
      ) : null}
    </>
  );
}

function Words({ campaign }: { campaign: Campaign }) {
  const { locale } = useTranslations();
  const { content, subContent, description } = campaign;
  // Translated first, so that the Set below compares plain strings. Two equal texts and an empty
  // one leave a single paragraph, and each text that is left is unique enough to be its key.
  const texts = [content, subContent, description].map((text) => getTextWithLocale(text, locale));
  return (
    <BlockView gap={12}>
      {/* Some say the same twice. */}
      {[...new Set(texts)].filter(Boolean).map((text) => (
        <Markdown key={text} text={text} />
      ))}
    </BlockView>
  );
}

function Buttons({ campaign }: { campaign: Campaign }) {
  const { t, locale } = useTranslations();
  const isGuest = !useAppSelector(AppSelector.isLoggedIn);
  const { primaryButtonConfig: main, secondaryButtonConfig: second } = campaign;
  const code = codeOf(campaign);
  // A code alone is enough for a main button, which then has the general title. If no way comes
  // back, the button is left out.
  const use = main || code ? wayOfMainButton(campaign) : undefined;
  // A way exists just when `second` does, so its text can be read below without another check.
  const more = second && wayOfSecondButton(campaign);
  if (!use && !more) return null;
  // The campaign's own title gives way to the one for signing in when a guest sees a code and
  // there is no second button.
  const own = main && getTextWithLocale(main.text, locale);
  return (
    <Grid gap={8}>
      {more ? (
        <PrimaryButton
          flex={1}
          type="outline"
          title={getTextWithLocale(second.text, locale)}
          onPress={more}
          testID="campaignSecondaryBtn"
        />
      ) : null}
      {use ? (
        <PrimaryButton
          flex={1}
          title={code && isGuest && !more ? t('CAMPAIGN.SIGN_IN') : own || t('CAMPAIGN.USE_CODE')}
          onPress={use}
          testID="campaignPrimaryBtn"
        />
      ) : null}
    </Grid>
  );
}

/** A campaign: what it offers, its code, and where it leads. */
export default function CampaignDetail({ route: { params } }: ScreenProps<'MarketingCampaignDetail'>) {
  const { t } = useTranslations();
  // The two forms of params are told apart by the key `payload`.
  const given = 'payload' in params ? params : undefined;
  // A hook cannot be skipped, so with a given campaign it runs with null in place of a loader.
  const loaded = useLoaded(given ? null : getMarketingCampaignDetail, 'campaignId' in params ? params.campaignId : '');
  const campaign = given?.payload ?? loaded.data;
  // The order matters: `isHideAction` wins even if `onUsed` is given, and `onUsed` wins over the
  // campaign's own buttons. While nothing is loaded there is no footer.
  const footer = given?.isHideAction ? null : given?.onUsed ? (
    <PrimaryButton title={t('CAMPAIGN.USE_CODE')} onPress={given.onUsed} testID="campaignUseBtn" />
  ) : campaign ? (
    <Buttons campaign={campaign} />
  ) : null;
  // `data` has to follow the spread, so that a given campaign takes the place of the loaded data.
  return (
    <TicketFrame footer={footer} error={loaded.error}>
      <LoadedTicket {...loaded} data={campaign}>
        {(one) => (
          <TicketPage image={one.image} ticket={<Ticket campaign={one} />} testID="scrollCampaignDetail">
            <Words campaign={one} />
          </TicketPage>
        )}
      </LoadedTicket>
    </TicketFrame>
  );
}
