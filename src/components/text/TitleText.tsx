import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { Text, type TextProps } from 'react-native';
import { enterScreen } from '@/platform/focus';
import { LayerContext } from '../panels/layers';
import { wordsOf } from './wordsOf';

type TextNode = React.ComponentRef<typeof Text>;

/** Headings of the first level: the names of screens, and of what opens over them. */
export const isTitle = ({ role, 'aria-level': level }: TextProps & { 'aria-level'?: number }): boolean =>
  role === 'heading' && level === 1;

/** Says which screen has opened: the browser shows it, and who hears the app begins there. */
export function TitleText({ ref, ...props }: TextProps & { ref?: React.Ref<TextNode> }) {
  // What shows before the country is known is no screen of a navigator.
  const navigation = use(NavigationContext);
  const isOver = use(LayerContext);
  const title = useRef<TextNode>(null);
  useImperativeHandle(ref, () => title.current as TextNode);
  const name = props['aria-label'] ?? wordsOf(props.children);

  const enter = useEffectEvent(() => {
    if (isOver || !title.current || navigation?.isFocused() === false) return undefined;
    return enterScreen(title.current, name);
  });
  useEffect(() => enter(), [name]);
  useEffect(() => navigation?.addListener('focus', () => void enter()), [navigation]);
  return <Text {...props} ref={title} />;
}
