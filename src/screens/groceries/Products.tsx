import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getGroceryCatalogue } from '@/api/groceries';
import type { ModalHandle } from '@/components/panels/CModal';
import { useLoaded } from '@/lib/backend/loaded';
import type { GroceryProduct, GrocerySubCategory } from '@/lib/records/grocery.ts';
import { useAppSelector } from '@/state/store';
import { ShelvesContext } from './ProductCard';
import { ProductSheet } from './ProductSheet';
import { groceryCart } from './slice';

interface ProductsProps {
  /** Where products lie beside others like them; the store's whole catalogue when left out. */
  groups?: readonly GrocerySubCategory[];
  children: ReactNode;
}

/** Around products that can be put into the cart and looked at closely. A tap beside them ends a change of quantity. */
export function Products({ groups, children }: ProductsProps) {
  const storeId = useAppSelector(groceryCart.read).placeSuperMarket?.storeId ?? '';
  const { data: all } = useLoaded(groups ? null : getGroceryCatalogue, storeId, undefined);
  const [changed, change] = useState<string | null>(null);
  const [shown, setShown] = useState<GroceryProduct | null>(null);
  const sheet = useRef<ModalHandle>(null);
  const show = (product: GroceryProduct) => {
    change(null);
    setShown(product);
    sheet.current?.open();
  };
  return (
    <ShelvesContext value={{ changed, change, show }}>
      <View
        style={styles.fill}
        onStartShouldSetResponder={() => {
          change(null);
          return false;
        }}
      >
        {children}
      </View>
      <ProductSheet ref={sheet} product={shown} groups={groups ?? all?.subCategories ?? []} onShow={setShown} />
    </ShelvesContext>
  );
}

const styles = StyleSheet.create({ fill: { flexGrow: 1, flexShrink: 1 } });
