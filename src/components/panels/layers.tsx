import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { createContext, type ReactNode, use, useId, useLayoutEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

// What opens over the screens is drawn at the root, in the order in which it opened. The system's own dialogs would not
// do: two of them at once lock up on iOS, and notices would lie beneath them.

interface Layer {
  id: string;
  content: ReactNode;
}

let layers: readonly Layer[] = [];
let hosts = 0;
const listeners = new Set<() => void>();
const tell = (): void => {
  for (const listener of listeners) listener();
};
const subscribe = (listener: () => void): (() => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
const getLayers = (): readonly Layer[] => layers;
const hasHost = (): boolean => hosts > 0;

function show(layer: Layer): void {
  layers = layers.some(({ id }) => id === layer.id)
    ? layers.map((shown) => (shown.id === layer.id ? layer : shown))
    : [...layers, layer];
  tell();
}
function remove(id: string): void {
  layers = layers.filter((shown) => shown.id !== id);
  tell();
}

/** Whether this is drawn over the screens. */
export const LayerContext = createContext(false);

/** Draws its children over everything. Where no `LayerHost` is, they show in their place. */
export function Layer({ children }: { children: ReactNode }) {
  const id = useId();
  const isHosted = useSyncExternalStore(subscribe, hasHost, hasHost);
  // Content that moves the app goes on from the screen that opened it.
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const content = (
    <NavigationContext value={navigation}>
      <NavigationRouteContext value={route}>
        <LayerContext value>{children}</LayerContext>
      </NavigationRouteContext>
    </NavigationContext>
  );

  useLayoutEffect(() => {
    if (isHosted) show({ id, content });
  });
  useLayoutEffect(() => () => remove(id), [id]);

  return isHosted ? null : <View style={StyleSheet.absoluteFill}>{content}</View>;
}

/**
 * The app's screens with all layers over them. Screen readers reach the uppermost one only, and what stands beside the host:
 * calls, notices. iPhones pass by all that shares its parent with that layer.
 */
export function LayerHost({ children }: { children?: ReactNode }) {
  const shown = useSyncExternalStore(subscribe, getLayers, getLayers);
  useLayoutEffect(() => {
    hosts += 1;
    tell();
    return () => {
      hosts -= 1;
      tell();
    };
  }, []);

  const reachable = (isUppermost: boolean) => (isUppermost ? 'auto' : 'no-hide-descendants');
  return (
    <View style={styles.fill}>
      <View style={styles.fill} importantForAccessibility={reachable(shown.length === 0)}>
        {children}
      </View>
      {shown.map(({ id, content }, index) => (
        <View
          key={id}
          pointerEvents="box-none"
          style={StyleSheet.absoluteFill}
          accessibilityViewIsModal={index === shown.length - 1}
          importantForAccessibility={reachable(index === shown.length - 1)}
        >
          {content}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
