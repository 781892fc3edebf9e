/*
 * Shows the app's controls for choosing things, such as tiles, tabs, check marks, counters and
 * calendars, in named states for a gallery. The exported list pairs a title with elements that are
 * created once, when the module loads. Where a control needs a changing value, it sits in With,
 * whose child function receives the current value and a setter, so a press is seen to take effect.
 * The two pickers that open over a screen keep their state in a component instead, and are placed
 * inside a Phone and a LayerHost. Several of the samples share one fixed start instant, so the
 * dates handed to them do not depend on when the gallery is opened.
 */
import { useRef, useState } from 'react';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { AnimInputSelect } from '@/components/choices/AnimInputSelect';
import { Badge } from '@/components/choices/Badge';
import { CalendarModal, type CalendarModalHandle } from '@/components/choices/CalendarModal';
import { ChangeQuantity } from '@/components/choices/ChangeQuantity';
import { CheckBoxV2, Checkbox } from '@/components/choices/Checkbox';
import { ChoiceTile, ExtraTile } from '@/components/choices/ChoiceTile';
import { Counter } from '@/components/choices/Counter';
import { DayStrip } from '@/components/choices/DayStrip';
import { MonthCalendar } from '@/components/choices/MonthCalendar';
import { FakeCheckbox, FakeRadio, FakeSwitch } from '@/components/choices/marks';
import { PillTabs } from '@/components/choices/PillTabs';
import { RadioButton } from '@/components/choices/RadioButton';
import { RowInfo } from '@/components/choices/RowInfo';
import { DateWithGMT, DurationWithGMT } from '@/components/choices/ZonedTexts';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { LayerHost } from '@/components/panels/layers';
import { AreaChoice } from '@/components/services/AreaChoice';
import { CountedCard } from '@/components/services/CountedCard';
import { CountedRow } from '@/components/services/CountedRow';
import { QuestionBanner } from '@/components/services/QuestionBanner';
import { CText } from '@/components/text/CText';
import { TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { type GallerySection, Phone, With } from '../section';

/**
 * The Z makes this UTC: 07:00 there is 14:00 in Bangkok and Ho Chi Minh City, the two zones named
 * below, and still 10 March. A late evening hour in UTC would already fall on 11 March in those
 * zones and shift the samples by a day.
 */
const START = new Date('2026-03-10T07:00:00Z');
/**
 * Seven instants exactly 24 hours apart, counted from START: days[0] equals it, days[2] is 12
 * March and days[6] is 16 March, each at 07:00 UTC. The fixed step keeps the local hour the same
 * only in zones without a clock change inside that week, which holds for the Vietnamese zone the
 * strip is drawn in. The strip starts with days[2] itself, so its selected day is the very object
 * found in the list.
 */
const days = Array.from({ length: 7 }, (_day, index) => new Date(START.getTime() + index * 86_400_000));
/**
 * Plain strings, so one value serves as label and as answer, and the two item functions in the
 * picker simply return it. The entries must be distinct, because the checked one is found by
 * comparing the strings.
 */
const HOMES = ['House', 'Apartment', 'Office'];

/**
 * Joins two pickers that are driven differently. The select is controlled: it gets the chosen home
 * as a prop and writes a new one back on confirmation. The calendar is opened by a call through a
 * ref, takes its settings with that call, and hands the confirmed day to the setter, which changes
 * the title of the button.
 */
function Pickers() {
  // Null until the modal below has mounted, hence the optional call on press. The settings are put
  // together at the moment of the press, so after 13 March is confirmed the next opening gets 13
  // March as its current date, while the limits stay at 10 and 16 March.
  const calendar = useRef<CalendarModalHandle>(null);
  // The type admits undefined, and the button then falls back to its words for no day. Otherwise
  // toDateString writes the date in the zone of the device, not in a Vietnamese one: START reads
  // Tue Mar 10 2026 in Hanoi, but Mon Mar 09 2026 at eight hours behind UTC.
  const [date, setDate] = useState<Date | undefined>(START);
  // Has to be spelled exactly as an entry of HOMES. With another spelling no entry would count as
  // checked when the list is first opened.
  const [home, setHome] = useState('House');
  return (
    <BlockView flex inset="top" padding={16} gap={16}>
      <AnimInputSelect
        title="Kind of home"
        data={HOMES}
        value={home}
        itemAsValue={(item) => item}
        itemAsLabel={({ item }) => item}
        itemAsChecked={({ item, itemSelected }) => item === itemSelected}
        onConfirm={setHome}
      />
      <PrimaryButton
        type="outline"
        title={date?.toDateString() ?? 'No day'}
        onPress={() =>
          calendar.current?.open({
            title: 'Start',
            currentDate: date,
            minDate: START,
            maxDate: days[6],
            onConfirm: setDate,
          })
        }
      />
      <CalendarModal ref={calendar} />
    </BlockView>
  );
}

/**
 * The title is the React key and also the value remembered as chosen, so two extras must not share
 * one. The const assertion keeps each icon as its literal name instead of a general string, which
 * lets an entry be spread into a tile whose icon prop accepts known names only. One extra is held
 * at a time: with Bring tools chosen, pressing Ironing replaces it, and pressing Ironing again
 * clears the choice.
 */
const EXTRAS = [
  { title: 'Cooking', icon: 'icMenu', adds: '+1h' },
  { title: 'Ironing', icon: 'icIntroIronPeople', adds: '+1h' },
  { title: 'Bring tools', icon: 'icCleanGlass', adds: '+30,000 VND' },
  { title: 'Windows', icon: 'icCleanFloor', adds: '+1h' },
] as const;

/**
 * The name is derived from the title, so Car seats becomes car seats, with its space kept. The
 * tabs report this name and the sample starts from the lower-case sofa, so a changed first title
 * needs a changed start value too.
 */
const KINDS = ['Sofa', 'Mattress', 'Carpet', 'Curtains', 'Car seats'].map((title) => ({
  name: title.toLowerCase(),
  title,
}));

/**
 * The tile lines are computed: 3 hours gives 25 * 3 + 10, so up to 85 m², and 2 and 4 hours give
 * 60 and 110. The Double card and its Quantity row share one number: ticking sets 1, unticking
 * sets 0, and a row lowered to 0 unticks the card. Tomatoes stop at 1, since Math.max(1 - 1, 1) is
 * 1, and have no upper limit here. The casts to string and boolean widen the start value, so the
 * setter also accepts the other values.
 */
export const sections: GallerySection[] = [
  {
    title: 'Choice tiles',
    states: {
      'one answer': (
        <With first={3}>
          {(hours, set) => (
            <BlockView row gap={8} role="radiogroup" aria-label="How long?">
              {[2, 3, 4].map((count) => (
                <ChoiceTile
                  key={count}
                  title={`${count} hours`}
                  lines={[`Up to ${25 * count + 10} m²`, `${count} rooms`]}
                  isChosen={hours === count}
                  onPress={() => set(count)}
                />
              ))}
            </BlockView>
          )}
        </With>
      ),
      extras: (
        <With first={'Bring tools' as string}>
          {(chosen, set) => (
            <BlockView row>
              {EXTRAS.map((extra) => (
                <ExtraTile
                  key={extra.title}
                  {...extra}
                  isChosen={chosen === extra.title}
                  onPress={() => set(chosen === extra.title ? '' : extra.title)}
                />
              ))}
            </BlockView>
          )}
        </With>
      ),
    },
  },
  {
    title: 'PillTabs',
    states: {
      'kinds of one thing': (
        <With first="sofa">
          {(chosen, set) => <PillTabs tabs={KINDS} chosen={chosen} onChoose={({ name }) => set(name)} />}
        </With>
      ),
    },
  },
  {
    title: 'Checkbox',
    states: {
      ticked: <Checkbox checked title="Keep this note for next time" />,
      empty: <Checkbox title="Keep this note for next time" />,
      'second generation': (
        <BlockView row gap={16}>
          <CheckBoxV2 checked title="Ticked" />
          <CheckBoxV2 title="Empty" />
        </BlockView>
      ),
    },
  },
  {
    title: 'Marks',
    states: {
      'on and off': (
        <BlockView row horizontal gap={16}>
          <FakeCheckbox checked />
          <FakeCheckbox />
          <FakeRadio checked />
          <FakeRadio />
          <FakeRadio checked disable />
          <With first={true as boolean}>
            {(value, set) => (
              <Touchable aria-label="Switch" onPress={() => set(!value)}>
                <FakeSwitch value={value} />
              </Touchable>
            )}
          </With>
          <FakeSwitch />
          <Badge value={2} />
          <Badge />
        </BlockView>
      ),
    },
  },
  {
    title: 'RadioButton',
    states: {
      'one of two': (
        <With first="day">
          {(value, set) => (
            <BlockView role="radiogroup" aria-label="How often?">
              <RadioButton title="One day" isSelected={value === 'day'} onPress={() => set('day')} />
              <RadioButton title="Every week" isSelected={value === 'week'} onPress={() => set('week')} />
            </BlockView>
          )}
        </With>
      ),
    },
  },
  {
    title: 'AreaChoice',
    states: {
      'one of their own': (
        <With first={0}>
          {(area, set) => (
            <AreaChoice
              label="How large is it?"
              sizes={[
                { name: '50', title: 'Up to 50 m²', note: '600,000 VND' },
                { name: '200', title: '50 – 200 m²', note: '1,800,000 VND' },
              ]}
              onChoose={() => {}}
              area={area}
              onType={set}
              least={200}
            />
          )}
        </With>
      ),
    },
  },
  {
    title: 'Counted things',
    states: {
      Counter: (
        <With first={2}>
          {(count, set) => <Counter isWide name="People" from={2} most={8} quantity={count} onChange={set} />}
        </With>
      ),
      QuestionBanner: <QuestionBanner question="Which mattresses?" picture="imgMattressBanner" />,
      CountedCard: (
        <With first={1}>
          {(count, set) => (
            <BlockView gap={8}>
              <CountedCard title="Single" note="Up to 1.2 m wide" isChosen={false} onChoose={() => {}} />
              <CountedCard isOnly title="One of several" isChosen onChoose={() => {}} />
              <CountedCard isOff title="Stool" note="Together with a sofa" isChosen={false} onChoose={() => {}} />
              <CountedCard title="Double" isChosen={count > 0} onChoose={(isChosen) => set(isChosen ? 1 : 0)}>
                <CountedRow name="Quantity" quantity={count} onChange={set} />
                <CountedRow hasLine name="Clothes" note="25,000 VND/kg" quantity={0} least={3} onChange={() => {}} />
              </CountedCard>
            </BlockView>
          )}
        </With>
      ),
      ChangeQuantity: (
        <With first={2}>
          {(count, set) => (
            <Card>
              <CText bold>Tomatoes</CText>
              <ChangeQuantity
                name="Tomatoes"
                quantity={count}
                onDecrease={() => set(Math.max(count - 1, 1))}
                onIncrease={() => set(count + 1)}
                containerStyle={{ right: 12 }}
              />
            </Card>
          )}
        </With>
      ),
    },
  },
  {
    title: 'RowInfo',
    states: {
      facts: (
        <Card>
          <RowInfo label="Day" value="Thu, 12 Mar 2026" infoProps={{ bold: true }} />
          <RowInfo
            label="Extra"
            items={[
              { name: 'Ironing', count: 1 },
              { name: 'Fridge', count: 2 },
            ]}
            itemAsValue={({ name }) => name}
            itemAsQuantity={({ count }) => count}
          />
        </Card>
      ),
      'in the zone of the place': (
        <>
          <DateWithGMT date={START} timezone="Asia/Bangkok" typeFormat={TypeFormatDate.DateTimeFullWithDay} />
          <DurationWithGMT date={START} timezone="Asia/Bangkok" duration={2.5} />
        </>
      ),
    },
  },
  {
    title: 'DayStrip',
    states: {
      'a week': (
        <With first={days[2]}>
          {(day, set) => <DayStrip label="Day" days={days} selected={day} timezone="Asia/Ho_Chi_Minh" onSelect={set} />}
        </With>
      ),
    },
  },
  {
    title: 'MonthCalendar',
    states: {
      'with limits': (
        <With first="2026-03-12">
          {(day, set) => (
            <MonthCalendar selected={day} today="2026-03-10" minDay="2026-03-10" maxDay="2026-04-09" onSelect={set} />
          )}
        </With>
      ),
    },
  },
  {
    title: 'Pickers',
    states: {
      'press to open': (
        <Phone>
          <LayerHost>
            <Pickers />
          </LayerHost>
        </Phone>
      ),
    },
  },
];
