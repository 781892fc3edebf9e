import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { currentScreen, onScreenChange } from '@/lib/navigation';

// Bars at the lower edge report their height here, so that messages can appear above them.

interface Bar {
  /** The key of the screen that has the bar. */
  screen?: string;
  height: number;
}

const bars = new Set<Bar>();
const listeners = new Set<() => void>();
const notify = () => listeners.forEach((listener) => listener());

/** `onLayout` for a bar at the lower edge of a screen. */
export function useBarLayout(): (event: LayoutChangeEvent) => void {
  const screen = use(NavigationRouteContext)?.key;
  const bar = useRef<Bar>(undefined);
  useEffect(
    () => () => {
      if (bar.current) bars.delete(bar.current);
      notify();
    },
    [],
  );
  return ({ nativeEvent }) => {
    if (bar.current) bars.delete(bar.current);
    bar.current = { screen, height: nativeEvent.layout.height };
    bars.add(bar.current);
    notify();
  };
}

/** How much of the current screen its bars cover, with the home bar below them. */
export function getBarHeight(): number {
  const screen = currentScreen()?.key;
  return Math.max(0, ...[...bars].filter((bar) => bar.screen === screen).map(({ height }) => height));
}

/** Runs when `getBarHeight` may have changed. */
export function onBarsChange(listener: () => void): () => void {
  listeners.add(listener);
  const unsubscribe = onScreenChange(listener);
  return () => {
    listeners.delete(listener);
    unsubscribe();
  };
}
