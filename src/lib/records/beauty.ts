/*
 * Describes beauty services twice: as offered in each city, with prices, pictures and everything
 * to choose from, and as booked, with only the choices made. The offer is built upwards from a
 * nail style through options and main services to the cities, each step extending or nesting the
 * one before. The booked half reuses little of that and mostly keeps a name and a title.
 */
import { z } from 'zod';
import { localizedTextSchema } from './common.ts';

const priceRangeSchema = z.object({ fromPrice: z.number(), toPrice: z.number() });

/**
 * The base of city options and, through them, of main services: a field required here becomes
 * required in those, too.
 */
export const nailStyleSchema = z.object({
  name: z.string(),
  title: localizedTextSchema,
  description: localizedTextSchema.optional(),
  image: z.string(),
  price: z.number(),
  /** Shown in place of `price`. */
  priceRange: priceRangeSchema.optional(),
});
export type NailStyle = z.infer<typeof nailStyleSchema>;

/**
 * Both lists hold at least one entry, so the first type and its first style can be preselected
 * without a check for empty lists.
 */
export const nailTypeSettingSchema = z.object({
  title: localizedTextSchema,
  description: localizedTextSchema,
  listType: z
    .array(
      z.object({
        name: z.string(),
        title: localizedTextSchema,
        image: z.string(),
        price: z.number(),
        nailStyle: z.array(nailStyleSchema).min(1),
      }),
    )
    .min(1),
});
export type NailTypeSetting = z.infer<typeof nailTypeSettingSchema>;

export const hairColorSettingSchema = z.object({
  image: z.string().optional(),
  title: localizedTextSchema,
  description: localizedTextSchema.optional(),
  colorList: z.array(z.object({ color: z.string(), title: localizedTextSchema })),
});
export type HairColorSetting = z.infer<typeof hairColorSettingSchema>;

export const cityOptionSchema = nailStyleSchema.extend({
  /** Every nail option has it. */
  nailType: nailTypeSettingSchema.optional(),
});
export type CityOption = z.infer<typeof cityOptionSchema>;

/**
 * `price` may be missing here, unlike in a nail style, and `options` must be present even when
 * empty.
 */
export const makeupStyleSchema = z.object({
  name: z.string(),
  title: localizedTextSchema,
  image: z.string(),
  images: z.array(z.string()),
  price: z.number().optional(),
  options: z.array(cityOptionSchema),
  learnMore: z
    .object({
      title: localizedTextSchema,
      content: z.array(z.object({ title: localizedTextSchema, description: localizedTextSchema })),
    })
    .optional(),
});
export type MakeupStyle = z.infer<typeof makeupStyleSchema>;

/**
 * A main service is itself an option, with its own price and nail type. Its `options` are plain
 * city options, so they nest one level deep.
 */
export const cityMainServiceSchema = cityOptionSchema.extend({
  options: z.array(cityOptionSchema),
  chooseColor: hairColorSettingSchema.optional(),
  categories: z.object({ listStyle: z.array(makeupStyleSchema) }).optional(),
});
export type CityMainService = z.infer<typeof cityMainServiceSchema>;

export const beautyOfferSchema = z.object({
  workingProcesses: z.array(
    z.object({ title: localizedTextSchema, steps: z.array(z.object({ description: localizedTextSchema })) }),
  ),
  /** Markdown. */
  termAndCondition: z.object({ content: z.array(localizedTextSchema) }),
  city: z.array(z.object({ name: z.string(), mainServices: z.array(cityMainServiceSchema) })),
});
export type BeautyOffer = z.infer<typeof beautyOfferSchema>;

export const beautyToolSchema = z.object({
  title: localizedTextSchema,
  image: z.string(),
  isDisabled: z.boolean(),
});
export type BeautyTool = z.infer<typeof beautyToolSchema>;

// As booked

const titledChoiceSchema = z.object({ name: z.string(), title: localizedTextSchema });
const pricedChoiceSchema = titledChoiceSchema.extend({ price: z.number() });

/**
 * `nailStyle` is a single object here, where the offer has a list under the same name.
 */
const chosenNailTypeSchema = pricedChoiceSchema.extend({ nailStyle: pricedChoiceSchema });

/**
 * The style is loosened to partial, then `name` and `title` are required again. Its options shrink
 * to name and title, so parsing drops their prices.
 */
export const beautyMainServiceSchema = titledChoiceSchema.extend({
  options: z.array(titledChoiceSchema.extend({ nailType: chosenNailTypeSchema.optional() })).optional(),
  style: makeupStyleSchema
    .partial()
    .extend({ name: z.string(), title: localizedTextSchema, options: z.array(titledChoiceSchema).optional() })
    .optional(),
  color: z.object({ color: z.string(), title: localizedTextSchema }).optional(),
  nailType: chosenNailTypeSchema.optional(),
});
export type BeautyMainService = z.infer<typeof beautyMainServiceSchema>;

/**
 * The services of one customer. A booking takes one or two such packages; none or three are
 * rejected.
 */
export const beautyPackageSchema = z.object({ mainServices: z.array(beautyMainServiceSchema) });
export type BeautyPackage = z.infer<typeof beautyPackageSchema>;

/** One package a customer; `type` with two of them. */
export const beautyBookingDetailSchema = z.object({
  packages: z.array(beautyPackageSchema).min(1).max(2),
  type: z.enum(['SIMULTANEOUSLY', 'SEQUENCE']).optional(),
});
