/*
 * Shows a marketing campaign as a pop-up card with a picture, a title, up to two lines of text and
 * up to two buttons. Closing it or pressing a button first marks the campaign as seen, and then
 * PopUp lets the card leave. Only when it is gone is the campaign removed from the store, and
 * after that the chosen button's target opens.
 */
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { trackCampaign, wayOfMainButton, wayOfSecondButton } from '@/components/campaigns/buttons';
import { FastImage } from '@/components/images/FastImage';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import type { MarketingCampaign } from '@/lib/records/campaigns.ts';
import { trackingCleverTapPopupClicked } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { marketingCampaign, setCampaignIdSeen } from '@/state/app/marketingCampaign';
import { useAppDispatch } from '@/state/store';
import { PopUp } from './PopUp';

/** The campaign of the moment, until the customer has closed it or followed it. */
export default function SpecialCampaign({ campaign }: { campaign: MarketingCampaign }) {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { _id, image, primaryButtonConfig, secondaryButtonConfig } = campaign;
  // The first text becomes the title and the other two the lines. The lines pass through a Set, so
  // a content equal to the subContent is drawn once, which also keeps the keys unique.
  const [title, ...lines] = [campaign.title, campaign.content, campaign.subContent].map((text) =>
    getTextWithLocale(text, locale),
  );
  // Records the id but leaves the campaign itself in the store. HomePopUps draws this card from
  // that record, so clearing it here would take the card away before it has finished leaving.
  const markSeen = () => {
    trackCampaign(_id, 'close');
    dispatch(setCampaignIdSeen(_id));
  };
  // Drawn in this order, the main button last. The const assertion keeps each type as its literal,
  // as the button's props need it.
  const buttons = [
    { config: secondaryButtonConfig, way: wayOfSecondButton, type: 'outline', testID: 'popupCampaignSecondaryBtn' },
    { config: primaryButtonConfig, way: wayOfMainButton, type: 'primary', testID: 'popupCampaignPrimaryBtn' },
  ] as const;
  return (
    <PopUp
      label={title ?? ''}
      onClose={() => {
        // Reached by the close button or the panel's own leaving, not by the two campaign buttons,
        // so each way out marks the campaign once.
        markSeen();
        trackingCleverTapPopupClicked({ idCampaign: _id, positionClick: 'Close' });
      }}
      onGone={() => dispatch(marketingCampaign.actions.setData(null))}
      picture={<FastImage source={{ uri: image }} resizeMode="cover" style={styles.picture} />}
      footer={(leave) =>
        primaryButtonConfig || secondaryButtonConfig ? (
          <Grid gap={8} style={styles.buttons}>
            {buttons.map(({ config, way, ...button }) =>
              config ? (
                <PrimaryButton
                  key={button.testID}
                  flex={1}
                  title={getTextWithLocale(config.text, locale)}
                  onPress={() => {
                    markSeen();
                    // The way is worked out now, while the campaign is at hand, and what it
                    // returns is run only after the card has gone.
                    leave(way(campaign));
                  }}
                  {...button}
                />
              ) : null,
            )}
          </Grid>
        ) : null
      }
    >
      {() => (
        <BlockView gap={6} style={styles.text}>
          <CText bold center size={20} role="heading" aria-level={1}>
            {title}
          </CText>
          {/* Some say the same twice. */}
          {[...new Set(lines)].filter(Boolean).map((line) => (
            <CText key={line} center>
              {line}
            </CText>
          ))}
        </BlockView>
      )}
    </PopUp>
  );
}

/**
 * The picture is half as high as it is wide: on a card at PopUp's greatest width of 400 that makes
 * 200. The buttons need no top padding, since the text above already ends with 20.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', aspectRatio: 2 },
  text: { paddingHorizontal: THEME.MARGIN.medium2, paddingVertical: 20 },
  buttons: { padding: THEME.MARGIN.medium2, paddingTop: 0 },
});
