/*
 * Describes, service by service, what a booking asks for, as zod schemas from which the types are
 * inferred. Many entries extend a name-and-text pair, so a chosen option carries its own label in
 * the languages and can be shown without a lookup in the catalogue. The service schemas come
 * together in one job record at the end, under an optional key each. Fields are mostly checked one
 * by one: where two of them depend on each other, the code that fills or reads the record has to
 * see to it.
 */
import { z } from 'zod';
import { beautyBookingDetailSchema } from './beauty.ts';
import { dateTextSchema, genderSchema, localizedTextSchema, namedTextSchema, taskPlaceSchema } from './common.ts';
import { groceryCartItemSchema, placeSuperMarketSchema } from './grocery.ts';
import { movingAreaClassSchema } from './services.ts';

/**
 * Whole and not negative. 0 passes, so an entry may stand in a list with nothing ordered; water
 * heaters and furniture groups set their own minimum of 1 instead.
 */
const quantitySchema = z.number().int().min(0);

/** A chosen entry of a service's catalogue; keyed by `name` or by `type`, as the catalogue is. */
export const detailItemSchema = z.object({
  name: z.string().optional(),
  type: z.union([z.string(), z.number()]).optional(),
  text: localizedTextSchema,
  quantity: quantitySchema.optional(),
  note: z.string().optional(),
  description: localizedTextSchema.optional(),
  imageUrl: z.string().optional(),
  price: z.number().optional(),
  unit: localizedTextSchema.optional(),
});
/**
 * Neither `name` nor `type` is required by the schema, so a lookup has to be ready for either.
 * `type` can be the number 0: compare it with undefined rather than testing whether it is truthy.
 */
export type DetailItem = z.infer<typeof detailItemSchema>;

/**
 * Shared by many fields, and an empty list passes. `.max(1)` on it, as for curtains to be washed,
 * returns a new schema and leaves this one without a limit.
 */
const itemsSchema = z.array(detailItemSchema);
/**
 * Stricter than a catalogue item: name, text and quantity all have to be there.
 */
const countedChoiceSchema = namedTextSchema.extend({ quantity: quantitySchema });

// Cleaning

export const detailDeepCleaningSchema = z.object({
  areaDeepCleaning: z.number(),
  numberOfTaskersDeepCleaning: z.number(),
});

/**
 * `area` has to be a number here; the text '50' fails, unlike in a `customArea` of the carpet,
 * disinfection or industrial cleaning records.
 */
export const detailOfficeCleaningSchema = z.object({
  area: z.number(),
  numberOfTaskers: z.number(),
  /** Plans only. */
  duration: z.number().optional(),
});

/** m²; typed in, so it may arrive as text. */
const customAreaSchema = z.union([z.number(), z.string().regex(/^\d+([.,]\d+)?$/)]);

/** A listed band or a typed area. */
const areaChoiceFields = {
  area: z.object({ name: z.string(), from: z.number(), to: z.number() }).optional(),
  customArea: customAreaSchema.optional(),
};

/**
 * Both ways to give the area are optional, so the schema accepts neither or both. A typed area may
 * be 35.5, '35.5' or '35,5'; Number('35,5') is NaN, so the comma has to become a point before any
 * sum. Text with a unit or a sign, such as '35 m²', fails.
 */
export const detailCarpetSchema = z.object(areaChoiceFields);
export type DetailCarpet = z.infer<typeof detailCarpetSchema>;

/**
 * `space` is the fixed key to decide by, `spaceText` the label to show; the schema does not check
 * that they agree.
 */
export const detailDisinfectionSchema = z.object({
  ...areaChoiceFields,
  space: z.enum(['HOME', 'OFFICE', 'SCHOOL']),
  spaceText: localizedTextSchema,
});
export type DetailDisinfection = z.infer<typeof detailDisinfectionSchema>;

/**
 * `partial` reaches one level only. `homeType` itself is required but may be {}; once its `type`
 * is given, that needs a name, a text and an `area`. The `area` in turn may be {}, or hold just a
 * `customArea`. So { homeType: {} } passes, while {} fails.
 */
export const detailIndustrialCleaningSchema = z.object({
  homeType: namedTextSchema
    .extend({
      type: namedTextSchema.extend({
        area: namedTextSchema.partial().extend({ customArea: customAreaSchema.optional() }),
        optional: z.array(namedTextSchema).max(1).optional(),
      }),
    })
    .partial(),
  services: z
    .array(
      namedTextSchema.extend({
        customArea: customAreaSchema.optional(),
        sofaType: z.array(namedTextSchema.extend({ options: itemsSchema })).optional(),
      }),
    )
    .optional(),
});
export type DetailIndustrialCleaning = z.infer<typeof detailIndustrialCleaningSchema>;

/**
 * Rooms always carry a quantity, 0 included. For options it can be left out, so a reader has to
 * settle what a missing one means before multiplying.
 */
export const detailHousekeepingSchema = namedTextSchema.extend({
  roomTypes: z.array(
    countedChoiceSchema.extend({
      description: localizedTextSchema.optional(),
      setupImages: z.array(z.string()).optional(),
    }),
  ),
  options: z.array(namedTextSchema.extend({ quantity: quantitySchema.optional() })).optional(),
  roomNumber: z.string().optional(),
});
export type DetailHousekeeping = z.infer<typeof detailHousekeepingSchema>;

/** Housekeeping as older tasks hold it. */
export const detailHostelSchema = z.object({
  hostelId: z.string().optional(),
  hostelName: z.string().optional(),
  totalArea: z.number().optional(),
  rooms: z.array(z.object({ name: z.string().optional(), area: z.number(), quantity: quantitySchema })),
});

// Upholstery

export const detailSofaSchema = z.object({
  sofa: z
    .array(
      namedTextSchema.extend({
        typeSofa: itemsSchema.optional(),
        stool: itemsSchema.optional(),
        others: itemsSchema.optional(),
      }),
    )
    .optional(),
  mattress: itemsSchema.optional(),
  carpet: itemsSchema.optional(),
  curtain: z.object({ dryclean: itemsSchema.optional(), washing: itemsSchema.max(1).optional() }).optional(),
});
export type DetailSofa = z.infer<typeof detailSofaSchema>;

/**
 * Not interchangeable with `detailSofaSchema`, though both have sofa, carpet and curtain: here the
 * counted sizes lie in `type` lists under each entry. A carpet's `type` is optional because a
 * custom area may stand in for a listed size; the schema does not demand `quantityCustomArea` with
 * it.
 */
export const detailSofaTHSchema = z.object({
  sofa: z
    .array(namedTextSchema.extend({ type: z.array(countedChoiceSchema), additionalSeat: z.number().optional() }))
    .optional(),
  bed: z.array(countedChoiceSchema).optional(),
  carpet: z
    .array(
      namedTextSchema.extend({
        type: z.array(countedChoiceSchema).optional(),
        /** m² and pieces of a carpet that no listed size fits. */
        customArea: z.number().optional(),
        quantityCustomArea: z.number().optional(),
      }),
    )
    .optional(),
  curtain: z
    .array(
      namedTextSchema.extend({
        serviceOption: z.string().optional(),
        type: z.array(
          countedChoiceSchema.extend({
            prices: z.array(z.object({ name: z.string(), price: z.number() })).optional(),
          }),
        ),
      }),
    )
    .optional(),
});
export type DetailSofaTH = z.infer<typeof detailSofaTHSchema>;

// Appliances

export const detailAirConditionerSchema = z.object({
  type: namedTextSchema,
  /** In the country's unit of capacity; null is an open end. */
  hp: z.object({ from: z.number().nullish(), to: z.number().nullish() }).optional(),
  quantity: quantitySchema,
  /** Gas refills. */
  options: z
    .array(z.object({ name: z.string(), text: localizedTextSchema.optional(), quantity: quantitySchema }))
    .max(1)
    .optional(),
});
/**
 * A bound of `hp` may be missing or null, and `hp` itself may be missing. Test a bound with `!=
 * null`, since a truthiness test would take 0 for an open end.
 */
export type DetailAirConditioner = z.infer<typeof detailAirConditionerSchema>;

/** One entry a machine. */
export const detailWashingMachineSchema = namedTextSchema.extend({
  type: namedTextSchema.extend({ options: z.array(namedTextSchema).optional() }),
});
export type DetailWashingMachine = z.infer<typeof detailWashingMachineSchema>;

/** One entry a kind of heater. */
export const detailWaterHeaterSchema = namedTextSchema.extend({
  quantity: z.number().int().min(1).max(10),
  options: z.array(countedChoiceSchema).optional(),
});
/**
 * The range of 1 to 10 holds for the heaters; the options have counts of their own, which may be
 * 0.
 */
export type DetailWaterHeater = z.infer<typeof detailWaterHeaterSchema>;

// Household

export const detailLaundrySchema = z.object({
  washing: z
    .object({
      type: z.string(),
      text: localizedTextSchema,
      dataV2: itemsSchema.optional(),
      data: z.object({ quantity: quantitySchema, price: z.number().optional() }).optional(),
    })
    .optional(),
  dryClean: z.object({ type: z.string(), text: localizedTextSchema, data: itemsSchema }).optional(),
  others: z
    .object({
      type: z.string(),
      text: localizedTextSchema,
      dataV2: itemsSchema.optional(),
      /** The customer's own words. */
      data: z.object({ text: z.string() }).optional(),
    })
    .optional(),
});
/**
 * `data` has three shapes: a count with a price under `washing`, a list of items under `dryClean`,
 * free text under `others`. `dataV2` and `data` are both optional where they occur together, so a
 * reader has to check each.
 */
export type DetailLaundry = z.infer<typeof detailLaundrySchema>;

export const dishSchema = z.object({ name: z.string() });
export type Dish = z.infer<typeof dishSchema>;

/**
 * Just the two numbers are required. The schema does not compare `numberDish` with the length of
 * `dishDetail`, nor `budgetGoMarket` with `isGoMarket`.
 */
export const cookingDetailSchema = z.object({
  numberEater: z.number(),
  numberDish: z.number(),
  /** The meal; the task's own date is the arrival. */
  eatingTime: dateTextSchema.optional(),
  dishDetail: z.array(dishSchema).optional(),
  taste: namedTextSchema.optional(),
  haveFruit: z.boolean().optional(),
  isGoMarket: z.boolean().optional(),
  budgetGoMarket: z.number().optional(),
});
export type CookingDetail = z.infer<typeof cookingDetailSchema>;

/** With `shoppingCart`, even an empty one, shopped from a catalogue; else by the written list. */
export const goMarketDetailSchema = z.object({
  placeSuperMarket: placeSuperMarketSchema.optional(),
  /** Kilometres, 0 when unknown. */
  distance: z.number().optional(),
  shoppingCart: z.array(groceryCartItemSchema).optional(),
  /** One product a line. */
  listBuy: z.string().optional(),
  estimatedAmount: z.number().optional(),
});
/**
 * An empty array is truthy, so testing `shoppingCart` itself tells the two ways of shopping apart;
 * testing its length would take an empty cart for a written list.
 */
export type GoMarketDetail = z.infer<typeof goMarketDetailSchema>;

// Home moving

export const movingHomeDetailSchema = z.object({
  addressDetail: z.object({
    address: z.string(),
    shortAddress: z.string().optional(),
    contactName: z.string().optional(),
    phone: z.string().optional(),
    countryCode: z.string().optional(),
    /** The door: a house number, a floor. */
    description: z.string().optional(),
    lat: z.number().optional(),
    lng: z.number().optional(),
    taskPlace: taskPlaceSchema,
  }),
  homeType: namedTextSchema
    .extend({ type: movingAreaClassSchema.partial({ oldHomeCleaning: true, newHomeCleaning: true }).optional() })
    .optional(),
  options: z
    .array(namedTextSchema.extend({ option: namedTextSchema.optional(), /** Metres. */ width: z.number().optional() }))
    .optional(),
  isCleaningRequired: z.boolean().optional(),
  /** Start of the extra cleaning at this home. */
  date: dateTextSchema.optional(),
  taskNote: z.string().optional(),
});
/**
 * `lat` and `lng` are optional separately, so check both before placing the home on a map.
 * `taskPlace` is required with every address.
 */
export type MovingHomeDetail = z.infer<typeof movingHomeDetailSchema>;

/**
 * A group may leave out its quantity, but one that is given runs from 1 to 20; 0 fails. The inner
 * `options` list is required for each kind of appliance and may be empty.
 */
export const movingFurnitureGroupSchema = namedTextSchema.extend({
  description: localizedTextSchema.optional(),
  quantity: z.number().int().min(1).max(20).optional(),
  images: z.array(z.string()).max(20).optional(),
  /** Appliances to take down and put up again, by kind. */
  options: z
    .array(namedTextSchema.extend({ description: localizedTextSchema.optional(), options: itemsSchema }))
    .optional(),
});
export type MovingFurnitureGroup = z.infer<typeof movingFurnitureGroupSchema>;

/**
 * Every field is optional, so a record with just one of the two homes passes. Code that needs both
 * has to check for them.
 */
export const detailHomeMovingSchema = z.object({
  oldHomeDetail: movingHomeDetailSchema.optional(),
  newHomeDetail: movingHomeDetailSchema.optional(),
  furniture: z.array(movingFurnitureGroupSchema).optional(),
  isInBuilding: z.boolean().optional(),
});
export type DetailHomeMoving = z.infer<typeof detailHomeMovingSchema>;

// Care and wellness

export const childDetailSchema = z.object({
  /** The child's number. */
  weight: z.number().int().min(1).max(2),
  /** Type 1 is the younger group, 2 the older one. */
  age: z.object({ type: z.number().int().min(1).max(2), text: localizedTextSchema }),
});
export type ChildDetail = z.infer<typeof childDetailSchema>;

/**
 * The count and the list are checked separately: 2 children with a single entry in
 * `detailChildren` pass. Whoever fills the record keeps them in step.
 */
export const detailChildCareSchema = z.object({
  numberOfChildren: z.number().int().min(1).max(2),
  detailChildren: z.array(childDetailSchema),
});
export type DetailChildCare = z.infer<typeof detailChildCareSchema>;

/**
 * Either gender may be missing or null, and a reader has to accept both forms.
 */
export const massageBookingPackageSchema = z.object({
  name: z.string(),
  title: localizedTextSchema,
  thumbnail: z.string(),
  option: namedTextSchema,
  taskerGender: genderSchema.nullish(),
  askerGender: genderSchema.nullish(),
});
export type MassageBookingPackage = z.infer<typeof massageBookingPackageSchema>;

/**
 * One or two packages; an empty list fails. `type` tells whether they follow one another or run at
 * the same time, and the schema lets it be missing even with two.
 */
export const detailMassageSchema = z.object({
  packages: z.array(massageBookingPackageSchema).min(1).max(2),
  type: z.enum(['SEQUENCE', 'SIMULTANEOUSLY']).optional(),
});
export type DetailMassage = z.infer<typeof detailMassageSchema>;

/** What is to be done: the same record in the price question, in the booking and on the task. */
export const jobRecordSchema = z.object({
  detailDeepCleaning: detailDeepCleaningSchema.optional(),
  detailOfficeCleaning: detailOfficeCleaningSchema.optional(),
  detailCarpet: detailCarpetSchema.optional(),
  disinfectionDetail: detailDisinfectionSchema.optional(),
  detailIndustrialCleaning: detailIndustrialCleaningSchema.optional(),
  detailHousekeeping: detailHousekeepingSchema.optional(),
  detailHostel: detailHostelSchema.optional(),
  detailSofa: detailSofaSchema.optional(),
  detailSofaTH: detailSofaTHSchema.optional(),
  detailAirConditioner: z.array(detailAirConditionerSchema).optional(),
  /** The same, as older tasks hold them. */
  detail: z.array(detailAirConditionerSchema).optional(),
  detailWashingMachine: z.array(detailWashingMachineSchema).optional(),
  detailWaterHeater: z.array(detailWaterHeaterSchema).optional(),
  detailLaundry: detailLaundrySchema.optional(),
  /** Laundry is fetched then; the task's own date is the return. */
  collectionDate: dateTextSchema.optional(),
  cookingDetail: cookingDetailSchema.optional(),
  goMarketDetail: goMarketDetailSchema.optional(),
  detailHomeMoving: detailHomeMovingSchema.optional(),
  detailChildCare: detailChildCareSchema.optional(),
  detailMassage: detailMassageSchema.optional(),
  detailMakeup: beautyBookingDetailSchema.optional(),
  detailHairStyling: beautyBookingDetailSchema.optional(),
  detailNail: beautyBookingDetailSchema.optional(),
});
/**
 * Every key is optional, so the schema accepts a record with no service or with several. Zod drops
 * keys it does not know: the details of a further service would vanish on parsing until their key
 * is added to the schema. Keys follow no single pattern, as `disinfectionDetail` beside
 * `detailCarpet` shows, so they can't be built from a service's name.
 */
export type JobRecord = z.infer<typeof jobRecordSchema>;
