import type { ComponentProps } from 'react';
import { Platform, type Text } from 'react-native';

type LinkProps = Pick<ComponentProps<typeof Text>, 'role' | 'onPress'>;

/** What makes a run of words inside a text something to press, with finger and keyboard. */
export function asLink(onPress: (() => void) | undefined): LinkProps {
  if (!onPress) return {};
  const link: LinkProps = { role: 'link', onPress };
  if (Platform.OS !== 'web') return link;
  const onKeyDown = ({ key }: { key: string }): void => {
    if (key === 'Enter') onPress();
  };
  return Object.assign(link, { tabIndex: 0, onKeyDown });
}
