/*
 * Tells the customer that the booking is made and leads on to the activity tab, the home tab or
 * further services. On opening it reports the view, ends the draft and asks for the user's record
 * anew; on closing it lowers the flag that says a booking was made. What it shows about the
 * booking comes from the route's params, since the draft in the store is already being emptied.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { DoneScene } from '@/components/blocks/DoneScene';
import { MoreServices } from '@/components/booking/confirm/MoreServices';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { LazyPart } from '@/components/loaded/LazyPart';
import { useServiceIcon } from '@/components/services/useServiceIcon';
import { CText } from '@/components/text/CText';
import { go, type ScreenProps } from '@/lib/navigation';
import { trackingServiceClick, trackingServiceView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { setIsBookedTask } from '@/state/booking/dataTracking';
import { endDraft } from '@/state/booking/draft';
import { serviceRow } from '@/state/booking/services';
import { getUserInfo } from '@/state/session/appData';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** The booking is made. */
export default function PostTaskSuccess({ route: { params } }: ScreenProps<'PostTaskSuccess'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const campaignName = useAppSelector(AppSelector.configSpecialPreBooking)?.name;
  const { serviceName, serviceIcon, taskId, relatedTask, tasker } = params;
  const icon = useServiceIcon(serviceName, serviceIcon);
  // Offered only together with a relatedTask; if either is absent, MoreServices takes the place.
  // Its presence alone also decides the name under which the tap on the follow button is reported.
  const more = serviceRow(serviceName)?.more;

  // As an effect event it reads the latest names without being a dependency of the effect. Were
  // campaignName a dependency, a configuration that arrives late would report a second view and
  // end the draft once more.
  const open = useEffectEvent(() => {
    trackingServiceView({ serviceName, campaignName }, { screenName: 'PostTaskSuccess', entryPoint: 'ConfirmPayment' });
    // At once, whichever way the customer leaves: what is booked must not be booked again.
    dispatch(endDraft());
    // Nobody waits for the answer, as nothing on this screen depends on it.
    void dispatch(getUserInfo());
  });
  useEffect(() => {
    open();
    // The flag has to stay up while the last step is being left, because that step reads it to
    // tell a booking from a way back. Lowered here, it does not silence the 'Back' of the next
    // booking.
    return () => void dispatch(setIsBookedTask(false));
  }, [dispatch]);

  const followTask = () => {
    trackingServiceClick({ serviceName }, 'PostTaskSuccess', more ? 'ViewTask' : 'FollowTask');
    go('Tab_Activity', { screen: 'Tab_Upcoming' });
  };
  const goToHome = () => {
    trackingServiceClick({ serviceName }, 'PostTaskSuccess', 'BackToHome');
    go('Tab_Home');
  };
  return (
    <ScrollView role="main" style={styles.page} contentContainerStyle={styles.content}>
      <DoneScene service={serviceName} icon={icon} />
      <BlockView padding={{ horizontal: THEME.MARGIN.medium2 }}>
        <CText bold center role="heading" aria-level={1} size={THEME.FONT_SIZE.big_2}>
          {t('MODAL_POST_TASK_SUCCESS_TITLE')}
        </CText>
        <CText center color={THEME.COLOR.black3} margin={{ top: THEME.MARGIN.tiny3, bottom: THEME.MARGIN.large2 }}>
          {tasker ? t('FAV_TASKER.WAITING_TASKER_ACCEPT', { tasker }) : t('MODAL_POST_TASK_SUCCESS_CONTENT')}
        </CText>
        <PrimaryButton
          title={t('MODAL_POST_TASK_SUCCESS_BTN_FOLLOW_TASK')}
          onPress={followTask}
          testID="postTaskSuccessBtn"
        />
        <PrimaryButton
          type="text"
          title={t('MODAL_POST_TASK_SUCCESS_BTN_GO_HOME')}
          onPress={goToHome}
          testID="postTaskSuccessHomeBtn"
        />
      </BlockView>
      {more && relatedTask ? (
        <LazyPart load={more} failed={null} relatedTask={relatedTask} />
      ) : (
        <MoreServices serviceName={serviceName} taskId={taskId} relatedTask={relatedTask} />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: THEME.COLOR.white },
  content: { paddingBottom: THEME.MARGIN.colossal, gap: THEME.MARGIN.large3 },
});
