import { useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform, Text, type TextProps } from 'react-native';
import { wordsOf } from './wordsOf';

/** Texts whose changes screen readers tell without being asked. */
export const isLive = ({ role, 'aria-live': live }: TextProps): boolean =>
  Boolean(live) || role === 'alert' || role === 'status';

/** React Native's own text doesn't know `aria-live`, and iPhones know nothing like it. */
export function LiveText(props: TextProps & { ref?: React.Ref<React.ComponentRef<typeof Text>> }) {
  const { role, 'aria-live': live, children } = props;
  const words = wordsOf(children);
  // An alert is news as soon as it is there, anything else once it changes.
  const told = useRef(role === 'alert' ? '' : words);
  useEffect(() => {
    if (told.current === words) return;
    told.current = words;
    if (Platform.OS === 'ios' && words) AccessibilityInfo.announceForAccessibility(words);
  }, [words]);
  const urgency = live ?? (role === 'alert' ? 'assertive' : 'polite');
  return <Text {...props} accessibilityLiveRegion={urgency === 'off' ? 'none' : urgency} />;
}
