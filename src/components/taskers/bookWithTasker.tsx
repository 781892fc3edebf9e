/*
 * Starts a booking that is tied to one tasker. The thunk asks the server which services the tasker
 * offers, keeps those the app can book, and lets the customer choose one in a dialog before the
 * first booking step opens. The radio list in the dialog keeps its own mark and reports each
 * choice back through a callback, since the thunk goes on outside React. Along the way, the press,
 * the answer to the dialog and the start of a booking are tracked.
 */
import './texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getTaskerServices } from '@/api/chat';
import { MIN_HOUR_TO_BOOK_FAV_TASKER, SERVICES_SUBSCRIPTION } from '@/lib/constants/services.ts';
import { getVersionAppName } from '@/lib/device/build';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { go } from '@/lib/navigation';
import type { Service } from '@/lib/records/services.ts';
import type { Tasker } from '@/lib/records/task.ts';
import { trackingCleverTapButtonClick, trackingCleverTapChatClick, trackingServiceClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { refuseDisabled } from '@/state/booking/booking';
import { isBookable } from '@/state/booking/services';
import type { AppThunk } from '@/state/store';
import { Note } from '../blocks/CustomWarning';
import { Touchable } from '../buttons/Touchable';
import { FakeRadio } from '../choices/marks';
import { FastImage } from '../images/FastImage';
import { BlockView } from '../layout/BlockView';
import { SheetList } from '../panels/SheetList';
import { serviceLabel } from '../services/serviceLabel';
import { CText } from '../text/CText';

interface ServiceItemProps {
  service: Service;
  isChecked: boolean;
  onPress: () => void;
}

/**
 * The whole row acts as the radio button for screen readers, while FakeRadio draws the mark.
 */
function ServiceItem({ service, isChecked, onPress }: ServiceItemProps) {
  const { locale } = useTranslations();
  return (
    <Touchable
      role="radio"
      aria-checked={isChecked}
      onPress={onPress}
      style={[styles.item, isChecked && styles.checked]}
      testID={`taskerService${service.name}`}
    >
      <FastImage source={{ uri: service.icon }} resizeMode="contain" style={styles.object} />
      <CText flex size={16} bold={isChecked}>
        {serviceLabel(service, locale)}
      </CText>
      <FakeRadio checked={isChecked} />
    </Touchable>
  );
}

interface TaskerServicesProps {
  /**
   * At least one service is required by the type, so the first can be chosen from the start
   * without a check for undefined.
   */
  services: readonly [Service, ...Service[]];
  onChoose: (service: Service) => void;
}

/** What the tasker can be booked for. */
export function TaskerServices({ services, onChoose }: TaskerServicesProps) {
  const { t } = useTranslations();
  // Must begin with the same service as the thunk's own variable. Otherwise somebody who confirms
  // without touching the list would book another service than the one marked.
  const [chosen, choose] = useState(services[0]);
  // The state moves the mark; the callback tells the thunk.
  const pick = (service: Service) => {
    choose(service);
    onChoose(service);
  };
  // A row is checked by identity, not by _id, which works because the chosen service is taken from
  // this very list.
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <SheetList frame={340} role="radiogroup" contentContainerStyle={styles.list}>
        {services.map((service) => (
          <ServiceItem
            key={service._id}
            service={service}
            isChecked={service === chosen}
            onPress={() => pick(service)}
          />
        ))}
      </SheetList>
      <Note content={t('CHAT_FAV.WARNING_TIME_BOOK_TASK', { t: MIN_HOUR_TO_BOOK_FAV_TASKER })} />
    </BlockView>
  );
}

interface TaskerBooking {
  /**
   * Null, undefined or a tasker without _id end the booking before the server is asked.
   */
  taskerInfo?: Partial<Tasker> | null;
  /** From the button that always stands over the chat. */
  isBookTask?: boolean;
}

/** A booking for this tasker and nobody else: first what for, then as any other. */
export const handleBookTaskWithFavTasker =
  ({ taskerInfo, isBookTask = false }: TaskerBooking): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { _id: taskerId, name = '' } = taskerInfo ?? {};
    const { user } = getState().app;
    // Tracked before the checks below, so presses that lead nowhere are counted as well.
    trackingCleverTapChatClick({
      screenName: 'Chat',
      featureName: 'ChatWithFavTasker',
      actionName: isBookTask ? 'BookService' : 'Booknow',
      taskerID: taskerId,
    });
    // A truthy answer means the booking is refused and ends it here.
    if (dispatch(refuseDisabled())) return;
    if (!taskerId) return;

    // The answer lists ids of services. The catalogue is then filtered by them, so a service the
    // app doesn't have can't be offered, and the order is that of the catalogue.
    const answer = await withLoading(() => getTaskerServices({ taskerId, appVersion: getVersionAppName() }));
    if (!answer.isSuccess) return handleError(answer.error);
    // Plans are left out: their booking request can't name a tasker.
    const [first, ...others] = AppSelector.services(getState()).filter(
      ({ _id, name }) => answer.data?.serviceIds?.includes(_id) && isBookable(name) && !(name in SERVICES_SUBSCRIPTION),
    );
    // Reached with no first service when the tasker offers none, or none that passes the filter.
    // Past this line the list has at least one entry, as TaskerServices demands.
    if (!first) return tell('FAV_TASKER.TASKER_NOT_SUPPORT_BOOKING', { values: { name } });

    // A plain variable instead of state: the dialog's content writes to it through choose, and the
    // code after the dialog reads it.
    let chosen = first;
    const choose = (service: Service) => {
      chosen = service;
    };
    // Waits until the dialog is answered, with the key of the pressed button as result. Whatever
    // isn't 'book' counts as closing.
    const wish = await ask(
      ['CONVERSATION.BOOK_WITH_FAV_TASKER', 'CONVERSATION.DESCRIPTION_BOOK_WITH_FAV_TASKER'],
      { close: 'CLOSE', book: { text: 'CONVERSATION.BOOK_NOW', testID: 'btnBookBowAlert' } },
      { values: { name }, content: <TaskerServices services={[first, ...others]} onChoose={choose} /> },
    );
    // Read after the wait, so the last choice counts. Taken earlier, it would be the first service
    // every time.
    const { _id: serviceId, name: serviceName } = chosen;
    const action = wish === 'book' ? 'Book' : 'Close';
    const params = { buttonId: 'btn_BookingTaskWithTaskerFav', taskerId, serviceName, action } as const;
    // Closing is tracked too, with the service marked at that moment, so this has to stand before
    // the return.
    trackingCleverTapButtonClick({ user, params });
    if (action === 'Close') return;
    trackingServiceClick({ serviceName }, 'ChatWithFavoriteTasker', '');
    // The tasker travels in choices as forceTasker, which is what ties the booking to this person.
    go('PostTaskStep1', {
      serviceId,
      serviceName,
      entryPoint: 'ChatWithFavoriteTasker',
      choices: { forceTasker: taskerInfo ?? {} },
    });
  };

/**
 * Each row has a border from the start and checked changes just its colours, so choosing doesn't
 * shift the list.
 */
const styles = StyleSheet.create({
  list: { gap: THEME.MARGIN.small2 },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 62,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  checked: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.COLOR.lightOrange2 },
  object: { width: 46, height: 46 },
});
