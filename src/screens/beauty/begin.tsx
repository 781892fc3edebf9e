/*
 * Starts the booking of one beauty service: it asks for how many people, loads what is needed,
 * begins a draft and goes on to the booking step. Counts is the body of the question, and
 * beginBeauty is the thunk that takes the customer through it. The draft is begun after the last
 * check, so a closed question, a failed load or a change of screen ends the flow before that. The
 * number of people is held in a local value until the draft is there to take it.
 */
import { getServicesAPI } from '@/api/booking';
import { Note } from '@/components/blocks/CustomWarning';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { SERVICES } from '@/lib/constants/services.ts';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { currentScreen, go, goHome } from '@/lib/navigation';
import type { BeautyCareService } from '@/lib/records/services.ts';
import { trackingServiceClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { refuseDisabled, setAddress } from '@/state/booking/booking';
import { beginDraft } from '@/state/booking/draft';
import type { RelatedTask } from '@/state/booking/postTask';
import { loadService } from '@/state/booking/services';
import type { AppThunk } from '@/state/store';
import { setCount } from './choices';

/**
 * The numbers agree with Customer in choices.ts, which knows 1 and 2. A third entry here would
 * need a change there as well, since customersOf cuts its list at two.
 */
const COUNTS = [
  { count: 1, icon: 'iconPerson' },
  { count: 2, icon: 'icTaskerNumber' },
] as const;

/**
 * A press hands the number straight to onChoose; there is no button to confirm it.
 */
function Counts({ onChoose }: { onChoose: (count: number) => void }) {
  const { t } = useTranslations();
  return (
    <BlockView gap={8}>
      <CText>{t('BEAUTY_SERVICE.PLS_SELECT_QUANTITY_PEOPLE')}</CText>
      {COUNTS.map(({ count, icon }) => (
        <Touchable key={count} onPress={() => onChoose(count)} testID={`${count}-people`} style={styles.count}>
          <Icon name={icon} size={24} color={THEME.PRIMARY_COLOR} />
          <CText bold flex size={THEME.FONT_SIZE.medium2}>
            {t('BEAUTY_SERVICE.NUMBER_PEOPLE', { count })}
          </CText>
          <Icon bold name="iconArrowRight" size={16} color={THEME.COLOR.black3} />
        </Touchable>
      ))}
      <Note content={t('BEAUTY_SERVICE.WARNING_SELECT_PEOPLE')} />
    </BlockView>
  );
}

/**
 * Begins with one of the beauty services: for one person or two, once its record is there. After another booking it
 * keeps the place and the time of that.
 */
export const beginBeauty =
  ({ _id, name }: BeautyCareService, after?: RelatedTask): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Comes before the tracking and the question, so a refused start leads to neither.
    if (dispatch(refuseDisabled())) return;
    const screenName = after ? 'PostTaskSuccess' : 'ChooseServiceType';
    // After a booking it is told of that one.
    const told = { serviceName: after?.service?.name ?? SERVICES.BEAUTY_CARE };
    // After a booking the report is about the finished service, so the new one goes into a field
    // of its own.
    const chosen = after ? { nextBookingService: name } : { serviceName: name };
    trackingServiceClick(told, screenName, 'ChooseServiceType', chosen);
    const count = await ask<number>('BEAUTY_SERVICE.QUANTITY_PEOPLE', (answer) => <Counts onChoose={answer} />);
    // Without a number the question was left unanswered. That is reported as a close, and nothing
    // is loaded.
    if (!count) return trackingServiceClick(told, screenName, 'Close', chosen);
    trackingServiceClick(told, screenName, 'ChooseNumberOfCustomer', { numberOfCustomer: count });

    // Noted before the loading, which takes time, and compared after it.
    const here = currentScreen()?.name;
    // A failed load becomes false instead of a rejection, so Promise.all still waits for the other
    // call and the failure can be told below. The two run side by side under one loading state.
    const isThere = loadService(name).then(
      () => true,
      () => false,
    );
    const [{ data, error }, isLoaded] = await withLoading(
      Promise.all([getServicesAPI({ serviceIds: [_id] }), isThere]),
    );
    // The customer has gone elsewhere meanwhile.
    if (currentScreen()?.name !== here) return;
    if (!isLoaded) return tell('ERROR.NETWORK_REQUEST_FAILED');
    // Looked up by its id, so an answer that holds other services but not this one ends here just
    // like one without data.
    const record = data?.find((one) => one._id === _id);
    if (!record) return handleError(error);

    // The draft needs the group that offers this service as well. The record is spread over it, so
    // where both have a field, such as _id, that of the service wins.
    const group = AppSelector.services(getState()).find((one) => one.services?.some((offered) => offered._id === _id));
    if (!group) return;
    // Just the address and the date are taken over; without an earlier booking this is undefined.
    const choices = after && { relatedTask: { address: after.address, date: after.date } };
    void dispatch(beginDraft({ ...group, ...record }, { entryPoint: screenName, choices, isForNextPage: true }));
    if (after) goHome();
    // Where it takes place is asked for later.
    else dispatch(setAddress(null));
    // setCount writes to the slice of the kind being booked and finds that kind in the state, so
    // the draft has to be begun before it.
    dispatch(setCount(count));
    go('PostTaskStep2V2', { entryPoint: screenName });
  };

const styles = {
  count: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
} as const;
