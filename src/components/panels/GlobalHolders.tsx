import { lazy, type ReactNode, type RefObject, Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  cToastRef,
  DropDownHolder,
  type GalleryHandle,
  galleryModalRef,
  modalLoginGlobalRef,
  type Ref,
} from '@/lib/dialogs/holders';
import { Banner } from './Banner';
import { CToast } from './CToast';
import { Dialogs } from './Dialogs';
import { AppLoading } from './LottieLoading';
import { LayerHost } from './layers';
import { ModalLoginGlobal } from './ModalLogin';

const asRef = <Handle,>(ref: Ref<Handle>) => ref as RefObject<Handle | null>;

const GalleryModal = lazy(async () => ({ default: (await import('./gallery/GalleryModal')).GalleryModal }));

/** The gallery loads when it is first opened. */
function GalleryHolder() {
  const [onReady, setOnReady] = useState<((gallery: GalleryHandle) => void) | null>(null);
  useEffect(() => {
    let gallery: Promise<GalleryHandle> | undefined;
    galleryModalRef.current = {
      open: async (options) => {
        gallery ??= new Promise((resolve) => setOnReady(() => resolve));
        return (await gallery).open(options);
      },
    };
    return () => {
      galleryModalRef.current = null;
    };
  }, []);
  return onReady ? (
    <Suspense>
      <GalleryModal ref={(handle) => void (handle && onReady(handle))} />
    </Suspense>
  ) : null;
}

/** The app's screens, and over them everything that code anywhere may open. The root shows it once. */
export function GlobalHolders({ children }: { children?: ReactNode }) {
  return (
    <View style={styles.fill}>
      <LayerHost>{children}</LayerHost>
      <Dialogs />
      <ModalLoginGlobal ref={asRef(modalLoginGlobalRef)} />
      <GalleryHolder />
      <AppLoading />
      <Banner ref={DropDownHolder.setDropDown} />
      <CToast ref={asRef(cToastRef)} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
