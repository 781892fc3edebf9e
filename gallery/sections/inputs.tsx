/*
 * Shows the text inputs of the app empty, filled, wrong and disabled. Most samples get fixed
 * props; two need more, one to show its error without a press and one to hold a number while it is
 * typed.
 */
import { useState } from 'react';
import { AnimInput } from '@/components/inputs/AnimInput';
import { AreaInput } from '@/components/inputs/AreaInput';
import { CTextInput, type CTextInputHandle, type CTextInputProps } from '@/components/inputs/CTextInput';
import { NumberInput } from '@/components/inputs/NumberInput';
import { Search } from '@/components/inputs/Search';
import { ValueInput } from '@/components/inputs/ValueInput';
import { CText } from '@/components/text/CText';
import type { GallerySection } from '../section';

/** Checked from the beginning, as after a press on the button of its form. */
const check = (input: CTextInputHandle | null): void => input?.validation();
/**
 * React calls the ref with the input once it is mounted, which runs the validation straight away,
 * and with null on unmounting, which the optional call absorbs. The function stands outside the
 * component so that it stays the same between renders. An inline one would be called again after
 * every render and validate anew.
 */
const Checked = (props: CTextInputProps) => <CTextInput ref={check} {...props} />;

/** Groups its digits while it is typed, with the caret between the same digits. */
function Amount() {
  // The state holds a bare number, and the grouping belongs to the input alone. Nine digits allow
  // values up to 999,999,999.
  const [value, setValue] = useState(1500);
  return <NumberInput unit="money" maxDigits={9} label="THB" name="Spend at most" value={value} onChange={setValue} />;
}

/**
 * The wrong states get there in two ways: the email is really validated against its validType,
 * while the tax ID is simply given its error text.
 */
export const sections: GallerySection[] = [
  {
    title: 'CTextInput',
    states: {
      empty: <CTextInput label="Name" placeholder="Lê Mỹ Linh" validType="name required" />,
      filled: <CTextInput label="Phone number" defaultValue="0912345678" validType="phone required" testID="phone" />,
      wrong: <Checked label="Email" defaultValue="linh@vindaro" validType="email" />,
      'several lines': <CTextInput label="Note" multiline placeholder="Gate code, pets, parking" />,
    },
  },
  {
    title: 'ValueInput',
    states: {
      empty: <ValueInput label="Dish 1" />,
      filled: <ValueInput label="Dish 2" value="Tom yam" />,
      amount: <Amount />,
    },
  },
  {
    title: 'AnimInput',
    states: {
      resting: <AnimInput title="Company" isRequired />,
      filled: <AnimInput title="Tax ID" value="0312345678" leftIcon={<CText value="VN" />} />,
      wrong: <AnimInput title="Tax ID" value="12" errorText="10 or 13 digits" />,
      disabled: <AnimInput title="Country" value="Vietnam" disable />,
    },
  },
  {
    title: 'AreaInput',
    states: {
      empty: <AreaInput placeholder="Anything your tasker should know?" />,
      filled: (
        <AreaInput
          aria-label="Note"
          defaultValue="The cat is shy, please keep the balcony door closed. Gate code 2580."
        />
      ),
    },
  },
  { title: 'Search', states: { plain: <Search /> } },
];
