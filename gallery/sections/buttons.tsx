import { ButtonHeader, PrimaryButton, PrimaryButtonV2 } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import type { GallerySection } from '../section';

const wait = () => new Promise((resolve) => setTimeout(resolve, 2000));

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

export const sections: GallerySection[] = [
  { title: 'PrimaryButton', states: family(PrimaryButton) },
  { title: 'PrimaryButtonV2', states: family(PrimaryButtonV2) },
  { title: 'ButtonHeader', states: { plain: <ButtonHeader title="Save" onPress={() => {}} /> } },
];
