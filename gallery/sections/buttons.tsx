/*
 * Shows the buttons, the row that opens a choice, and the switch. PrimaryButton and
 * PrimaryButtonV2 go through one function that builds their states, so they can be compared
 * caption by caption; the rest are listed one at a time with props of their own.
 */
import { ButtonAdd, ButtonIcon } from '@/components/buttons/ButtonAdd';
import { CButton } from '@/components/buttons/CButton';
import { CSwitch } from '@/components/buttons/CSwitch';
import { IconButton } from '@/components/buttons/IconButton';
import { OpenRow } from '@/components/buttons/OpenRow';
import { PillButton } from '@/components/buttons/PillButton';
import { ButtonHeader, PrimaryButton, PrimaryButtonV2 } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import type { GallerySection } from '../section';

/**
 * Gives a press two seconds of work, long enough to see a button lock and come free again.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 2000));

/**
 * The parameter has a capital letter because JSX takes a lower-case name for a built-in tag. A
 * state added here appears for both buttons, so its props have to suit both. The busy state is set
 * from outside by a prop, whereas "Book" with wait has to be pressed first.
 */
const family = (Button: typeof PrimaryButton | typeof PrimaryButtonV2): GallerySection['states'] => ({
  'the one green thing': <Button title="Follow the task" onPress={() => {}} />,
  'locks until its work is done': <Button title="Book" onPress={wait} />,
  busy: <Button title="Book" busy onPress={wait} />,
  disabled: <Button title="Book" disabled onPress={() => {}} />,
  secondary: <Button type="secondary" title="Not now" onPress={() => {}} />,
  'second choice': (
    <Button type="outline" title="Add an address" left={<Icon name="iconPlus" size={18} bold />} onPress={() => {}} />
  ),
  'third choice': <Button type="text" title="Back to home" onPress={() => {}} />,
});

/**
 * The switches have a fixed value and no handler, so each keeps showing the state in its caption.
 * OpenRow comes once with a title and a detail, and once with isEmpty and only a prompt.
 */
export const sections: GallerySection[] = [
  { title: 'PrimaryButton', states: family(PrimaryButton) },
  { title: 'PrimaryButtonV2', states: family(PrimaryButtonV2) },
  { title: 'ButtonHeader', states: { plain: <ButtonHeader title="Save" onPress={() => {}} /> } },
  {
    title: 'CButton',
    states: {
      'as it is': <CButton title="Continue" onPress={() => {}} />,
      'bold, with a shadow': <CButton title="Continue" titleBold shadow shadowWithColor onPress={() => {}} />,
      disabled: <CButton title="Continue" disabled onPress={() => {}} />,
      'as the main button': (
        <CButton
          titleBold
          title="Start now"
          buttonStyle={{ borderRadius: 15, minHeight: 56, margin: 0 }}
          onPress={() => {}}
        />
      ),
    },
  },
  {
    title: 'Small buttons',
    states: {
      ButtonAdd: <ButtonAdd titleButton="Add a room" onPress={() => {}} />,
      ButtonIcon: <ButtonIcon icon="iconFlag" label="Report" onPress={() => {}} />,
      IconButton: <IconButton name="icQuestion" label="What is premium?" onPress={() => {}} />,
      PillButton: <PillButton title="Change" onPress={() => {}} />,
    },
  },
  {
    title: 'OpenRow',
    states: {
      chosen: <OpenRow left={<Icon name="icVat" />} title="Vindaro" detail="tax@vindaro.example" onPress={() => {}} />,
      'not chosen yet': <OpenRow isEmpty left={<Icon name="icVat" />} title="Choose a company" onPress={() => {}} />,
    },
  },
  {
    title: 'CSwitch',
    states: {
      off: <CSwitch value={false} aria-label="There are pets" />,
      on: <CSwitch value aria-label="Ask favourite taskers first" />,
      disabled: <CSwitch disabled value aria-label="Choose the tasker myself" />,
    },
  },
];
