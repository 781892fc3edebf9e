/*
 * Chooses which pop-up lies over the home tab: the year's summary first, then a running campaign,
 * then a survey. For a signed-in customer an effect asks for the summary at once and for the
 * campaign after a delay. The answers are not used directly: they come back through the store
 * selectors, and the next render chooses among them.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { trackCampaign } from '@/components/campaigns/buttons';
import { LazyPart } from '@/components/loaded/LazyPart';
import { trackingCleverTapPopupView } from '@/lib/reports/trackers';
import { AppSelector, isIntroduced, markIntroduced } from '@/state/app/app';
import { getSpecialMarketingCampaign, getYearEndSummary } from '@/state/app/campaigns';
import { isRunning, marketingCampaign } from '@/state/app/marketingCampaign';
import { useAppDispatch, useAppSelector } from '@/state/store';

const loadCampaign = () => import('./SpecialCampaign');
const loadSurvey = () => import('./SurveyModal');
const loadYearEnd = () => import('./YearEndModal');

/** The app has come to rest by then. */
const CAMPAIGN_DELAY = 3000;

/** What comes up over the home tab by itself, one at a time. It waits while the customer is elsewhere. */
export function HomePopUps() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const customer = useAppSelector(AppSelector.user)?._id;
  const known = useAppSelector(marketingCampaign.select(({ data }) => data));
  const campaign = known && isRunning(known) ? known : null;
  const survey = useAppSelector(AppSelector.surveyData);
  const isYearKnown = useAppSelector(isIntroduced('YEAR_END_2024'));
  const hasYear = useAppSelector(({ app }) => Number(app.dataYearEndSummary?.totalTaskDone) > 0) && !isYearKnown;
  const [isYearOpen, openYear] = useState(false);

  // As an effect event it sees the campaign as it stands when the timer fires, and a changed
  // campaign does not start the wait again.
  const begin = useEffectEvent(() => {
    if (campaign?._id) {
      trackingCleverTapPopupView({ idCampaign: campaign._id, namePopUp: campaign.description.en });
      trackCampaign(campaign._id, 'seen');
    }
    void dispatch(getSpecialMarketingCampaign());
  });
  // Signing out or changing the customer clears the timer.
  useEffect(() => {
    if (!customer) return undefined;
    void dispatch(getYearEndSummary());
    const timer = setTimeout(begin, CAMPAIGN_DELAY);
    return () => clearTimeout(timer);
  }, [dispatch, customer]);

  const isYearNext = isFocused && hasYear && !campaign;
  // Set while rendering, so no other pop-up is drawn in between. The check on isYearOpen keeps
  // this from looping.
  if (isYearNext && !isYearOpen) openYear(true);
  // Marking it makes hasYear false straight away. From then on isYearOpen alone keeps the summary
  // up.
  useEffect(() => {
    if (isYearOpen) dispatch(markIntroduced('YEAR_END_2024'));
  }, [dispatch, isYearOpen]);

  // Only the drawing stops here: isYearOpen is kept, so an open summary returns with the focus.
  if (!isFocused) return null;
  // What is open stays, whatever comes meanwhile.
  if (isYearOpen) return <LazyPart load={loadYearEnd} failed={null} onGone={() => openYear(false)} />;
  // The key gives another campaign a fresh pop-up, instead of the state of the one that was
  // closed.
  if (customer && campaign)
    return <LazyPart key={campaign._id} load={loadCampaign} failed={null} campaign={campaign} />;
  if (survey) return <LazyPart load={loadSurvey} failed={null} offer={survey} />;
  return null;
}
