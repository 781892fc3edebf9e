import { createContext, type ReactNode, type RefObject, use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { leadTo } from '@/platform/focus';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/** Says what is missing in one place of a form; the first one takes the customer there. False where nothing is. */
type Check = (isFirst: boolean) => boolean;

const FormContext = createContext(new Set<Check>());

/** What one button sends: a screen, a sheet. */
export function Form({ children }: { children: ReactNode }) {
  const [checks] = useState(() => new Set<Check>());
  return <FormContext value={checks}>{children}</FormContext>;
}

/** For the button: whether something is missing, to which the customer has been led. */
export function useMissing(): () => boolean {
  const checks = use(FormContext);
  return () => {
    let isMissing = false;
    for (const check of checks) isMissing = check(!isMissing) || isMissing;
    return isMissing;
  };
}

/** Whether to say that something is missing: once the customer wanted to go on without it. */
export function useNeed(isMissing: boolean, lead: () => void): boolean {
  const checks = use(FormContext);
  const [isTold, setTold] = useState(false);
  if (isTold && !isMissing) setTold(false);
  const check = useEffectEvent((isFirst: boolean) => {
    setTold(isMissing);
    if (isMissing && isFirst) lead();
    return isMissing;
  });
  useEffect(() => {
    const own: Check = (isFirst) => check(isFirst);
    checks.add(own);
    return () => void checks.delete(own);
  }, [checks]);
  return isTold;
}

type List = React.ComponentRef<typeof ScrollView>;

/** What a form scrolls in. */
export const ScrollContext = createContext<RefObject<List | null>>({ current: null });

/** From the upper edge, so that the question above an answer is in sight, too. */
const ROOM = 120;

interface NeededProps {
  /** What is missing, and what to do about it. Nothing where all is there. */
  text?: string | false;
  /** As what it stands under. */
  isCentered?: boolean;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A part of a form that the button can't do without. Text fields say so by themselves. */
export function Needed({ text, isCentered, children, style }: NeededProps) {
  const part = useRef<React.ComponentRef<typeof View>>(null);
  const list = use(ScrollContext);
  const isTold = useNeed(Boolean(text), () => {
    const content = list.current?.getInnerViewRef();
    if (content) part.current?.measureLayout(content, (_x, y) => list.current?.scrollTo({ y: Math.max(0, y - ROOM) }));
    if (part.current) leadTo(part.current);
  });
  return (
    <BlockView ref={part} style={style}>
      {children}
      {isTold ? (
        <CText
          center={isCentered}
          size={THEME.FONT_SIZE.small}
          color={THEME.COLOR.red}
          role="alert"
          style={styles.text}
        >
          {text}
        </CText>
      ) : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({ text: { marginTop: 4 } });
