import { z } from 'zod';
import { localizedTextSchema } from './common.ts';

export const groceryProductSchema = z.object({
  _id: z.string(),
  text: localizedTextSchema,
  price: z.number(),
  image: z.string().optional(),
  SKU: z.string().optional(),
});
export type GroceryProduct = z.infer<typeof groceryProductSchema>;

export const groceryCartItemSchema = groceryProductSchema.extend({
  quantity: z.number().int().min(1),
  /** Typed by hand: the category it was put under, "others" when none fits. */
  categoryId: z.string().optional(),
  isUserCreated: z.boolean().optional(),
});
export type GroceryCartItem = z.infer<typeof groceryCartItemSchema>;

export const groceryStoreSchema = z.object({
  _id: z.string(),
  text: localizedTextSchema,
  type: z.object({ text: localizedTextSchema }).optional(),
  address: z.string(),
  image: z.string().optional(),
  /** Kilometres. */
  distance: z.number().optional(),
});
export type GroceryStore = z.infer<typeof groceryStoreSchema>;

export const groceryCategorySchema = z.object({ _id: z.string(), text: localizedTextSchema });
export type GroceryCategory = z.infer<typeof groceryCategorySchema>;

export const grocerySubCategorySchema = z.object({
  _id: z.string().optional(),
  text: localizedTextSchema,
  products: z.array(groceryProductSchema),
});
export type GrocerySubCategory = z.infer<typeof grocerySubCategorySchema>;

/** A store of the catalogue (`storeId`), or a market that the customer found on the map. */
export const placeSuperMarketSchema = z.object({
  storeId: z.string().optional(),
  text: localizedTextSchema.optional(),
  type: z.object({ text: localizedTextSchema }).optional(),
  address: z.string(),
  shortAddress: z.string().optional(),
  lat: z.number().optional(),
  lng: z.number().optional(),
  country: z.string().optional(),
  city: z.string().optional(),
  district: z.string().optional(),
  isAddressMaybeWrong: z.boolean().optional(),
  storeName: z.string().optional(),
  storeAddressDescription: z.string().optional(),
});
export type PlaceSuperMarket = z.infer<typeof placeSuperMarketSchema>;
