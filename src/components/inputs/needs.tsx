import { createContext, type ReactNode, type RefObject, use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, type TextInput, type View, type ViewStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { leadTo } from '@/platform/focus';
import { BlockView } from '../layout/BlockView';
import { CText, type CTextProps } from '../text/CText';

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

type List = React.ComponentRef<typeof ScrollView>;

/** What a form scrolls in. */
export const ScrollContext = createContext<RefObject<List | null>>({ current: null });

/** From the upper edge, so that the question above an answer is in sight, too. */
const ROOM = 120;
/** For the words below a place, which are in sight however high that is. */
const LINE = 24;

function scrollTo(list: List, place: React.ComponentRef<typeof View>): void {
  const content = list.getInnerViewRef();
  if (!content) return;
  list.getNativeScrollRef()?.measure((_left, _top, _width, shown) =>
    place.measureLayout(content, (_x, y, _w, height) => {
      list.scrollTo({ y: Math.max(0, y - ROOM, y + height + LINE - shown) });
    }),
  );
}

/**
 * Whether to say that something is missing in this place: once the customer wanted to go on without it. They are led to
 * `field`, or else to the first control there, and hear of that place alone.
 */
export function useNeed(isMissing: boolean, field?: RefObject<React.ComponentRef<typeof TextInput> | null>) {
  const checks = use(FormContext);
  const list = use(ScrollContext);
  const place = useRef<React.ComponentRef<typeof View>>(null);
  const [isTold, setTold] = useState(false);
  const [isHeard, setHeard] = useState(false);
  if (isTold && !isMissing) setTold(false);
  const check = useEffectEvent((isFirst: boolean) => {
    setTold(isMissing);
    setHeard(isFirst);
    if (isMissing && isFirst && place.current) {
      if (list.current) scrollTo(list.current, place.current);
      leadTo(place.current, field?.current);
    }
    return isMissing;
  });
  useEffect(() => {
    const own: Check = (isFirst) => check(isFirst);
    checks.add(own);
    return () => void checks.delete(own);
  }, [checks]);
  return { isTold, isHeard, place };
}

/** A field's name by ear. The eye has a star, or the word beside what can be left out. */
export function useHeardName(name: string | undefined, isRequired = false): string | undefined {
  const { t } = useTranslations();
  return name && isRequired ? `${name} (${t('REQUIRED')})` : name;
}

/** What is wrong or missing, below its place. */
export const Lack = ({ isHeard, style, ...props }: CTextProps & { isHeard: boolean }) => (
  <CText
    {...props}
    size={THEME.FONT_SIZE.small}
    color={THEME.COLOR.red}
    role={isHeard ? 'alert' : undefined}
    style={[styles.lack, style]}
  />
);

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
  const { isTold, isHeard, place } = useNeed(Boolean(text));
  return (
    <BlockView ref={place} style={style}>
      {children}
      {isTold ? (
        <Lack isHeard={isHeard} center={isCentered}>
          {text}
        </Lack>
      ) : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({ lack: { marginTop: 4 } });
