/*
 * Shows the pieces a booking is made of: wishes, facts to confirm, prices, duration, dates,
 * weekdays and notes. Controls that are to be tried out sit in With, which keeps the value they
 * report and passes it back in; the others have fixed values and empty handlers. The two largest
 * arrangements, dates and wishes, are built first and then placed in the list.
 */
import { Provider } from 'react-redux';
import { Orders } from '@/components/booking/askOrderOfWork';
import { ModalListTools } from '@/components/booking/CleaningTools';
import { FactDivider, FactLine } from '@/components/booking/confirm/FactLine';
import { DatePicker } from '@/components/booking/DatePicker';
import { DatePickerTet } from '@/components/booking/DatePickerTet';
import { Duration } from '@/components/booking/Duration';
import { NotePostTask } from '@/components/booking/NotePostTask';
import { Optional } from '@/components/booking/Optional';
import { ModalDescriptionPremium } from '@/components/booking/PremiumOptional';
import { PriceFrame } from '@/components/booking/PriceFrame';
import { PriceIncrease } from '@/components/booking/PriceIncrease';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { RepeatWeekly } from '@/components/booking/RepeatWeekly';
import { TimePicker } from '@/components/booking/TimePicker';
import { TimePickerV2 } from '@/components/booking/TimePickerV2';
import { TotalRow } from '@/components/booking/TotalRow';
import { BlockView } from '@/components/layout/BlockView';
import { GlobalHolders } from '@/components/panels/GlobalHolders';
import { LayerHost } from '@/components/panels/layers';
import type { Service } from '@/lib/records/services.ts';
import { store } from '@/state/store';
import { type GallerySection, Phone, With } from '../section';

/**
 * Goes to every date and time picker here, so they agree on the hour whatever the zone of the
 * machine. The time wheel starts at 2026-03-12T14:00:00+07:00, which is 14:00 in this zone and
 * 07:00 in UTC.
 */
const ZONE = 'Asia/Ho_Chi_Minh';
/**
 * Has just the few fields given here, and the cast lets it pass as a whole Service. The compiler
 * will not point out a missing field, so one that DatePickerTet comes to need has to be added by
 * hand.
 */
const TET = { _id: 'tet', name: 'CLEANING', isTet: true, defaultTaskTime: 9 } as Service;

/**
 * All three pickers share one date: what any of them reports goes through setDate, and the others
 * render again with it. It starts at null, which shows them with nothing chosen. The cast is
 * needed because With would otherwise take null as its whole type and setDate would refuse a
 * string.
 */
const dates = (
  <Phone>
    <LayerHost>
      <With first={null as string | null}>
        {(date, setDate) => (
          <BlockView flex inset="top" padding={16} gap={24}>
            <DatePicker noShowTitle value={date} onChange={setDate} timezone={ZONE} />
            <TimePicker value={date} onChange={setDate} timezone={ZONE} />
            <Provider store={store}>
              <DatePickerTet service={TET} date={date} onChangeDateTime={setDate} timezone={ZONE} />
            </Provider>
          </BlockView>
        )}
      </With>
    </LayerHost>
  </Phone>
);

/**
 * The handlers keep nothing, so what can be seen here is how Optional itself reacts to its
 * switches. GlobalHolders sits inside Phone, so that what it holds is laid out within the phone's
 * frame.
 */
const wishes = (
  <Provider store={store}>
    <Phone>
      <GlobalHolders>
        <BlockView inset="top" padding={16}>
          <Optional
            optional={{ isAutoChooseTaskerEnabled: true, isGenderEnabled: true }}
            onChangePet={() => {}}
            onChangeFavoriteTasker={() => {}}
            onChangeAutoChooseTasker={() => {}}
          />
        </BlockView>
      </GlobalHolders>
    </Phone>
  </Provider>
);

/**
 * TotalRow is shown with a price, with undefined and with null, as these are separate inputs to
 * it. Prices are finished texts and nothing is calculated: the struck 270,000 VND is simply passed
 * beside 240,000 VND. Duration starts at 3 and the weekdays at 1 and 3, and both change when
 * pressed because With keeps them.
 */
export const sections: GallerySection[] = [
  {
    title: 'Wishes',
    states: {
      'switch on to read more': wishes,
      Premium: (
        <Provider store={store}>
          <ModalDescriptionPremium _handleClose={() => {}} />
        </Provider>
      ),
      Tools: <ModalListTools isSupportPremium isPremiumSelected={false} />,
    },
  },
  {
    title: 'To confirm',
    states: {
      FactLine: (
        <>
          <FactLine isTitle label="Details" value="3 hours" />
          <FactDivider />
          <FactLine isQuoted label="Note" value="The cat is shy." />
        </>
      ),
      TotalRow: (
        <>
          <TotalRow price="240,000 VND" struck="270,000 VND" onRetry={() => {}} testID="total" />
          <TotalRow price={undefined} onRetry={() => {}} testID="total" />
          <TotalRow price={null} onRetry={() => {}} testID="total" />
        </>
      ),
    },
  },
  {
    title: 'Price bar',
    states: {
      'A price': <PriceFrame price="240,000 VND" onPress={() => {}} />,
      'Cheaper than usual': <PriceFrame price="240,000 VND" struck="270,000 VND" onPress={() => {}} />,
      Loading: <PriceFrame isLoading onPress={() => {}} />,
      Disabled: <PriceFrame price="240,000 VND" isDisabled isGreyWhenDisabled />,
      'Many people book': <PriceIncrease isShow />,
    },
  },
  {
    title: 'Duration',
    states: {
      'By the hour': <With first={3}>{(hours, set) => <Duration duration={hours} onChange={set} />}</With>,
    },
  },
  { title: 'Day and time', states: { 'In a booking': dates } },
  {
    title: 'Time wheel',
    states: {
      'In place': (
        <With first="2026-03-12T14:00:00+07:00">
          {(date, setDate) => <TimePickerV2 value={date} onChange={setDate} timezone={ZONE} />}
        </With>
      ),
    },
  },
  {
    title: 'Weekdays',
    states: {
      'Of a schedule': (
        <With first={[1, 3] as number[]}>
          {(days, setDays) => <RepeatWeekly isHideWeekly isEnabled weeklyRepeater={days} onChange={setDays} />}
        </With>
      ),
    },
  },
  { title: 'Note', states: { 'For a tasker': <NotePostTask value="The cat is shy." setNote={() => {}} /> } },
  {
    title: 'How the work is done',
    states: {
      Row: <ProcessButton onPress={() => {}} />,
      'With an icon of its own': <ProcessButton icon="toolbox" label="What the team brings" onPress={() => {}} />,
    },
  },
  { title: 'Order of two customers', states: { 'In an alert': <Orders onChoose={() => {}} /> } },
];
