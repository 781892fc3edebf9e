import { z } from 'zod';
import { localeSchema, localizedTextSchema, partialLocalizedTextSchema, pointSchema } from './common.ts';

export const groceryProductSchema = z.object({
  _id: z.string(),
  text: localizedTextSchema,
  price: z.number(),
  image: z.string().optional(),
  SKU: z.string().optional(),
});
export type GroceryProduct = z.infer<typeof groceryProductSchema>;

export const groceryCartItemSchema = groceryProductSchema.extend({
  /** Typed by hand, a name exists in some languages only. */
  text: partialLocalizedTextSchema,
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

// Calls

export const groceryStoresRequestSchema = z.object({
  taskPlace: pointSchema.partial().extend({ country: z.string(), city: z.string(), district: z.string() }),
});
export type GroceryStoresRequest = z.infer<typeof groceryStoresRequestSchema>;

export const groceryStoreIdSchema = z.object({ storeId: z.string() });

/** Without a category the groups of the first one. */
export const groceryCategoriesRequestSchema = groceryStoreIdSchema.extend({ categoryId: z.string().optional() });

export const groceryCatalogueSchema = z.object({
  categories: z.array(groceryCategorySchema),
  subCategories: z.array(grocerySubCategorySchema),
});
export type GroceryCatalogue = z.infer<typeof groceryCatalogueSchema>;

/** By text, or all of a group. Less than a full page is the last one. */
export const groceryFindRequestSchema = groceryStoreIdSchema.extend({
  text: z.string().optional(),
  language: localeSchema.default('en'),
  subCategoryId: z.string().optional(),
  page: z.number().int().min(1).default(1),
  limit: z.number().int().min(1).max(100).default(20),
});
export type GroceryFindRequest = z.input<typeof groceryFindRequestSchema>;

/** A group that many customers open; its id is asked for as `subCategoryId`. */
export const groceryPopularSchema = groceryCategorySchema.extend({ image: z.string().optional() });
export type GroceryPopular = z.infer<typeof groceryPopularSchema>;

export const groceryCartSchema = z.object({ _id: z.string(), products: z.array(groceryCartItemSchema) });
export type GroceryCart = z.infer<typeof groceryCartSchema>;

/** 0 takes the product out. */
export const groceryCartChangeSchema = z.object({
  productId: z.string(),
  action: z.literal('SET'),
  quantity: z.number().int().min(0),
});
