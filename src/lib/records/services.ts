/*
 * Checks service records at runtime with Zod and infers the TypeScript types from the same
 * schemas, so shape and type change together. Small pieces are embedded in larger ones until
 * detailServiceSchema and serviceSchema gather them. They are constants built while the module
 * loads, so a piece has to stand above its first use. Parsing is all or nothing: one bad value
 * deep in a detail rejects the whole service. Single values are checked, but not how fields
 * relate, such as a band's `from` and `to`.
 */
import { z } from 'zod';
import { beautyOfferSchema } from './beauty.ts';
import { homeTypeSchema, localizedTextSchema, namedTextSchema, serviceNameSchema } from './common.ts';

/** "HH:mm:ss" on the clock of the task's city. */
const clockTimeSchema = z.string().regex(/^\d{2}:\d{2}:\d{2}$/);

/** `to` is open when it is missing or 0. */
const areaBandSchema = z.object({ name: z.string(), from: z.number(), to: z.number() });
/**
 * Carpet cleaning and disinfection share these bands. Neighbouring bands are not compared: 0 to 50
 * followed by 40 to 100 parses, and an area of 45 then fits two rows.
 */
const pricedBandSchema = areaBandSchema.extend({ price: z.number() });

const stepSchema = z.object({ title: localizedTextSchema, workToDo: z.array(localizedTextSchema) });

export const areaOptionSchema = z.object({
  /** m² */
  area: z.number(),
  numberOfTaskers: z.number(),
  duration: z.number(),
});
export type AreaOption = z.infer<typeof areaOptionSchema>;

export const durationCostSchema = z.object({ duration: z.number(), cost: z.number() });
export type DurationCost = z.infer<typeof durationCostSchema>;

/** Types: 1 cooking, 2 ironing, 3 own tools, 4 vaccinated, 5 tested, 6 glass, 7 carpet vacuuming, 8 fridge. */
export const serviceRequirementSchema = z.object({
  type: z.number().int().min(1).max(8),
  text: localizedTextSchema,
  icon: z.string(),
  duration: z.number().optional(),
  cost: z.number().optional(),
  costByDuration: z.array(durationCostSchema),
});
/**
 * `costByDuration` has to be present even when empty, while `duration` and `cost` may be missing.
 * A ninth kind of requirement needs the upper bound of `type` raised first, or a service that
 * carries it fails to parse.
 */
export type ServiceRequirement = z.infer<typeof serviceRequirementSchema>;

/**
 * A closed set: since `addons` sits inside serviceSchema, a name beyond these two fails the whole
 * service, not just this entry.
 */
export const addonSchema = z.object({ name: z.enum(['PET', 'APARTMENT']), cost: z.number() });
export type Addon = z.infer<typeof addonSchema>;

export const relatedServiceSchema = z.object({
  _id: z.string(),
  name: serviceNameSchema,
  text: localizedTextSchema,
  thumbnail: z.string(),
  isNewService: z.boolean().optional(),
});
export type RelatedService = z.infer<typeof relatedServiceSchema>;

export const workingProcessStepSchema = z.object({
  name: z.string(),
  text: localizedTextSchema,
  icon: z.string().optional(),
  workToDo: z.array(localizedTextSchema),
});
export type WorkingProcessStep = z.infer<typeof workingProcessStepSchema>;

/**
 * Languages are handled in two ways: `overview` repeats a whole list per locale, so the lists may
 * differ in length, while in `detail` each text carries its own translations.
 */
export const workingProcessSchema = z.object({
  /** One entry a language: `name` is the locale. */
  overview: z.array(z.object({ name: z.string(), value: z.array(z.string()) })).optional(),
  detail: z.array(workingProcessStepSchema),
});
export type WorkingProcess = z.infer<typeof workingProcessSchema>;

export const kitGroupSchema = z.object({
  name: z.enum(['KITS', 'CHEMICALS']),
  text: localizedTextSchema,
  data: z.array(namedTextSchema.extend({ description: localizedTextSchema, image: z.string() })),
});
export type KitGroup = z.infer<typeof kitGroupSchema>;

/**
 * Base of housekeeping rooms and options and of two levels of moving furniture, so loosening
 * `description` here loosens them together.
 */
const describedChoiceSchema = namedTextSchema.extend({ description: localizedTextSchema });

// Care

/** A district with an empty list has no such hours; without the list, those of its city apply. */
const childCostFields = {
  younger6YearsBaseCost: z.array(durationCostSchema).optional(),
  older6YearsBaseCost: z.array(durationCostSchema).optional(),
  elderlyCareBaseCost: z.array(durationCostSchema).optional(),
};

/** Care services hold their cost rows here; a district's rows win over the city's. */
export const serviceCitySchema = z.object({
  name: z.string(),
  /** `percentage` is a fraction. */
  numberOfChildInPercentage: z.array(z.object({ number: z.number(), percentage: z.number() })).optional(),
  ...childCostFields,
  district: z.array(z.object({ name: z.string(), ...childCostFields })).optional(),
});
/**
 * A missing cost list and an empty one must stay distinct. Say the city has
 * `younger6YearsBaseCost` of [{ duration: 2, cost: 100 }]: a district without that key uses this
 * row, one with [] has no such hours. A `.default([])` on these fields would turn the first case
 * into the second.
 */
export type ServiceCity = z.infer<typeof serviceCitySchema>;

// Offices and halls

export const officeAreaSchema = namedTextSchema.extend({ options: z.array(areaOptionSchema) });
export type OfficeArea = z.infer<typeof officeAreaSchema>;

export const carpetCleaningSchema = z.object({
  city: z.array(z.object({ name: z.string(), area: z.array(pricedBandSchema) })),
  /** `workToDo` is Markdown. */
  workingProcess: z.array(z.object({ content: localizedTextSchema, workToDo: localizedTextSchema })),
  kitsAndChemicals: z.array(kitGroupSchema),
});
export type CarpetCleaningDetail = z.infer<typeof carpetCleaningSchema>;

/**
 * Prices can sit in two places: `pricePerSquare` on the service, or `price` on an option below
 * `sofaType`. The first may be missing; `sofaType` may not, so without such options it is an empty
 * array.
 */
export const industrialServiceSchema = namedTextSchema.extend({
  description: localizedTextSchema,
  icon: z.string(),
  pricePerSquare: z.number().optional(),
  sofaType: z.array(
    namedTextSchema.extend({
      options: z.array(namedTextSchema.extend({ price: z.number(), description: localizedTextSchema.optional() })),
    }),
  ),
});
export type IndustrialService = z.infer<typeof industrialServiceSchema>;

export const industrialHomeTypeSchema = namedTextSchema.extend({
  type: z.array(
    namedTextSchema.extend({
      optional: z.array(namedTextSchema),
      area: z.array(namedTextSchema),
    }),
  ),
});

/**
 * `typeHouse` and `process` are parallel lists: process[1] belongs to typeHouse[1]. Their lengths
 * are not compared, so sorting or filtering one alone pairs houses with the wrong steps, and a
 * shorter `process` yields undefined at the end.
 */
export const industrialCleaningSchema = z.object({
  city: z.array(
    z.object({
      name: z.string(),
      homeType: z.array(industrialHomeTypeSchema),
      services: z.array(industrialServiceSchema),
    }),
  ),
  kitsAndChemicals: z.array(kitGroupSchema),
  workingProcess: z.object({
    typeHouse: z.array(z.object({ text: localizedTextSchema })),
    /** In the order of `typeHouse`. */
    process: z.array(
      z.object({
        contents: z.array(z.object({ title: localizedTextSchema.optional(), workToDo: z.array(localizedTextSchema) })),
      }),
    ),
  }),
});
export type IndustrialCleaningDetail = z.infer<typeof industrialCleaningSchema>;

// Housekeeping

export const housekeepingHomeTypeSchema = namedTextSchema.extend({
  icon: z.string(),
  roomTypes: z.array(describedChoiceSchema),
  options: z.array(describedChoiceSchema.extend({ icon: z.string(), duration: z.number() })),
});
export type HousekeepingHomeType = z.infer<typeof housekeepingHomeTypeSchema>;

// Upholstery

const sofaOptionFields = {
  text: localizedTextSchema,
  description: localizedTextSchema.optional(),
  imageUrl: z.string().optional(),
};
/** Keyed by `name`. */
export const sofaOptionSchema = z.object({ name: z.string(), ...sofaOptionFields });
/**
 * Shares its display fields with sofaTypeOptionSchema through the spread and differs in the key
 * alone, so a lookup by `name` finds nothing in the mattress and carpet lists.
 */
export type SofaOption = z.infer<typeof sofaOptionSchema>;
/** Keyed by `type`: mattresses and carpets. */
export const sofaTypeOptionSchema = z.object({ type: z.string(), ...sofaOptionFields });
export type SofaTypeOption = z.infer<typeof sofaTypeOptionSchema>;
/** Type 3 is washed by count. */
export const curtainWashingSchema = z.object({ type: z.number().int().min(1).max(3), text: localizedTextSchema });
export type CurtainWashing = z.infer<typeof curtainWashingSchema>;

/** A missing list is not offered in that city. */
export const sofaCitySchema = z.object({
  name: z.string(),
  sofa: z.array(
    namedTextSchema.extend({
      typeSofa: z.array(sofaOptionSchema),
      stool: z.array(sofaOptionSchema),
      others: z.array(namedTextSchema),
    }),
  ),
  mattress: z.array(sofaTypeOptionSchema),
  carpet: z.array(sofaTypeOptionSchema),
  curtain: z.object({ dryclean: z.array(sofaOptionSchema), washing: z.array(curtainWashingSchema) }).optional(),
});
/**
 * `curtain` is the one part that may be absent, and once present it needs both `dryclean` and
 * `washing`. The other lists have to be arrays, if need be empty.
 */
export type SofaCity = z.infer<typeof sofaCitySchema>;

const typedChoiceSchema = namedTextSchema.extend({ type: z.array(namedTextSchema) });

/** Thailand's catalogue. */
export const sofaCityTHSchema = z.object({
  name: z.string(),
  sofa: z.array(typedChoiceSchema),
  carpet: z.array(typedChoiceSchema),
  bed: z.array(namedTextSchema),
  curtain: z.array(
    namedTextSchema.extend({
      basePrice: z.number().optional(),
      type: z.array(namedTextSchema.extend({ prices: z.array(z.object({ name: z.string(), price: z.number() })) })),
    }),
  ),
});
/**
 * Not interchangeable with SofaCity: `carpet` is nested here and flat there, and `curtain` is an
 * array here and an object there. serviceSchema therefore keeps them under separate keys,
 * `detailSofaTH` and `detailSofa`.
 */
export type SofaCityTH = z.infer<typeof sofaCityTHSchema>;

// Appliances

export const airConditionerTypeSchema = namedTextSchema.extend({
  services: z.array(
    namedTextSchema.extend({
      /** In the country's unit of capacity; 0 or nothing is no bound. */
      prices: z.array(z.object({ HPFrom: z.number().optional(), HPTo: z.number().optional(), price: z.number() })),
    }),
  ),
});
/**
 * An upper bound has to be tested for 0 or undefined before it is compared: with { HPFrom: 2,
 * HPTo: 0 } a capacity of 3 fits, although 3 <= 0 is false.
 */
export type AirConditionerType = z.infer<typeof airConditionerTypeSchema>;

/**
 * Nothing limits `isDefault` to one option per list: none or several may carry it, and the list
 * may be empty, so choosing the default needs a fallback.
 */
export const washingMachineTypeSchema = namedTextSchema.extend({
  image: z.string(),
  type: z.array(
    namedTextSchema.extend({
      options: z.array(namedTextSchema.extend({ isDefault: z.boolean().optional() })),
    }),
  ),
  workingProcess: z.array(stepSchema),
});
export type WashingMachineType = z.infer<typeof washingMachineTypeSchema>;

export const waterHeaterTypeSchema = namedTextSchema.extend({
  options: z.array(namedTextSchema.extend({ price: z.number() })),
});
export type WaterHeaterType = z.infer<typeof waterHeaterTypeSchema>;

// Laundry

export const laundryItemSchema = z.object({
  type: z.string(),
  text: localizedTextSchema,
  price: z.number(),
  unit: localizedTextSchema.optional(),
});
export type LaundryItem = z.infer<typeof laundryItemSchema>;

/**
 * Both lists are required whatever the `type`, so a `washing` block still carries `data`, normally
 * empty. Items can sit in `dataV2` and one level deeper in `data[].data`; reading one alone may
 * miss some.
 */
export const laundryBlockSchema = z.object({
  type: z.enum(['washing', 'dryClean', 'other']),
  text: localizedTextSchema,
  dataV2: z.array(laundryItemSchema),
  /** Only `dryClean` has categories. */
  data: z.array(z.object({ type: z.string(), text: localizedTextSchema, data: z.array(laundryItemSchema) })),
});
export type LaundryBlock = z.infer<typeof laundryBlockSchema>;

/**
 * The two fee tables differ: one adds a fraction and has a lower limit, the other a plain `fee`
 * with an upper limit alone. With { from: 12, to: 24, percent: 0.5 }, a return after 10 hours is
 * not offered and one after 20 hours falls under the 0.5 surcharge. Both arrays are required but
 * may be empty.
 */
export const laundryCitySchema = z.object({
  name: z.string(),
  detail: z.array(laundryBlockSchema),
  /** Fast return, in hours after the pickup: none before `from`, dearer before `to`. `percent` is a fraction. */
  emergencyFeePercent: z.array(z.object({ from: z.number(), to: z.number(), percent: z.number() })),
  emergencyFee: z.array(z.object({ fee: z.number(), to: z.number() })),
});
export type LaundryCity = z.infer<typeof laundryCitySchema>;

// Cooking and groceries

const choiceRangeSchema = z.object({ from: z.number(), to: z.number(), default: z.number() });

/**
 * Working time is a table of pairs, not a formula: { eater: 4, dish: 3, duration: 2 } answers for
 * 4 eaters with 3 dishes. Widening `numberEater` or `numberDish` without adding rows leaves pairs
 * that have no duration. `default` is not checked against its `from` and `to`.
 */
export const detailCookingSchema = z.object({
  eaterAndDishToDuration: z.array(z.object({ eater: z.number(), dish: z.number(), duration: z.number() })),
  goToMarket: z.object({ duration: z.number() }),
  haveFruit: z.object({ duration: z.number() }),
  numberEater: choiceRangeSchema,
  numberDish: choiceRangeSchema,
  taste: z.array(namedTextSchema),
});

export const estimatedAmountConfigSchema = z.object({
  min: z.number(),
  max: z.number(),
  estimatedAmount: z.array(z.number()),
});

// Home moving

export const movingCleaningSchema = z.object({ serviceName: serviceNameSchema, bookTaskAfterHours: z.number() });

/**
 * Both cleanings are required, and each names its own service and its own `bookTaskAfterHours`, so
 * the old and the new home may differ in both.
 */
export const movingAreaClassSchema = namedTextSchema.extend({
  description: localizedTextSchema.optional(),
  oldHomeCleaning: movingCleaningSchema,
  newHomeCleaning: movingCleaningSchema,
});
export type MovingAreaClass = z.infer<typeof movingAreaClassSchema>;

export const movingOptionSchema = namedTextSchema.extend({ options: z.array(namedTextSchema) });
export type MovingOption = z.infer<typeof movingOptionSchema>;

export const movingFurnitureTypeSchema = describedChoiceSchema.extend({
  options: z.array(describedChoiceSchema.extend({ options: z.array(namedTextSchema) })),
});
export type MovingFurnitureType = z.infer<typeof movingFurnitureTypeSchema>;

export const homeMovingCitySchema = z.object({
  name: z.string(),
  homeType: z.array(
    namedTextSchema.extend({
      /** Names of `options`, in the order shown. */
      options: z.array(z.string()),
      type: z.array(movingAreaClassSchema),
    }),
  ),
  options: z.array(movingOptionSchema),
  furniture: z.object({ text: localizedTextSchema, type: z.array(movingFurnitureTypeSchema) }),
});
/**
 * A home type's `options` are plain strings to be looked up by name among the city's `options`.
 * One without a match still parses, so renaming an option breaks the link without any error here.
 */
export type HomeMovingCity = z.infer<typeof homeMovingCitySchema>;

// Massage

export const massageIntroductionSchema = z.object({
  title: localizedTextSchema,
  /** Markdown. */
  description: localizedTextSchema,
  content: z.array(
    z.object({
      image: z.string(),
      title: localizedTextSchema,
      description: localizedTextSchema,
      subContent: z.array(localizedTextSchema),
    }),
  ),
});

export const massagePackageSchema = z.object({
  name: z.string(),
  title: localizedTextSchema,
  content: localizedTextSchema,
  imageUrl: z.string(),
  thumbnail: z.string(),
  options: z.array(namedTextSchema.extend({ price: z.number(), duration: z.number() })),
});
export type MassagePackage = z.infer<typeof massagePackageSchema>;

const titledTextSchema = z.object({ title: localizedTextSchema, description: localizedTextSchema });

/** `overview`, `benefit` and `workingProcess` are keyed by the package's name. */
export const massageDetailSchema = z.object({
  introService: massageIntroductionSchema,
  city: z.array(z.object({ name: z.string(), packages: z.array(massagePackageSchema) })),
  overview: z.record(z.string(), z.array(z.string())),
  benefit: z.record(z.string(), z.array(localizedTextSchema)),
  workingProcess: z.record(z.string(), z.array(titledTextSchema)),
  accessories: z.array(titledTextSchema.extend({ image: z.string() })),
  isHideGender: z.boolean().optional(),
});
/**
 * Packages are listed per city, but their texts sit once in three records beside them. Nothing
 * ties the two together: a package without an entry gives undefined on lookup, even where the
 * inferred type promises an array.
 */
export type MassageDetail = z.infer<typeof massageDetailSchema>;

// Beauty

export const beautyCareServiceSchema = z.object({
  _id: z.string(),
  name: z.enum(['MAKEUP', 'HAIR_STYLING', 'NAIL']),
  title: localizedTextSchema,
  description: localizedTextSchema,
  image: z.string(),
  /** On the success screen. */
  overviewImage: z.string(),
  isComingSoon: z.boolean().optional(),
});
/**
 * `name` cannot index detailServiceSchema directly: `HAIR_STYLING` here is `hairStyling` there, so
 * going from one to the other takes a mapping.
 */
export type BeautyCareService = z.infer<typeof beautyCareServiceSchema>;

// The service

export const detailServiceSchema = z.object({
  officeCleaning: z.object({ areas: z.array(officeAreaSchema) }).optional(),
  carpetCleaning: carpetCleaningSchema.optional(),
  industrialCleaning: industrialCleaningSchema.optional(),
  housekeeping: z
    .object({ city: z.array(z.object({ name: z.string(), homeTypes: z.array(housekeepingHomeTypeSchema) })) })
    .optional(),
  washingMachine: z
    .object({ city: z.array(z.object({ name: z.string(), type: z.array(washingMachineTypeSchema) })) })
    .optional(),
  waterHeater: z
    .object({
      city: z.array(
        z.object({ name: z.string(), type: z.array(waterHeaterTypeSchema), workingProcess: stepSchema.optional() }),
      ),
    })
    .optional(),
  ironing: z
    .object({
      city: z.array(
        z.object({
          name: z.string(),
          options: z.array(titledTextSchema.extend({ duration: z.number() })),
        }),
      ),
    })
    .optional(),
  homeMoving: z.object({ city: z.array(homeMovingCitySchema) }).optional(),
  massage: massageDetailSchema.optional(),
  makeup: beautyOfferSchema.optional(),
  hairStyling: beautyOfferSchema.optional(),
  nail: beautyOfferSchema.optional(),
});
/**
 * Each key is optional and nothing enforces exactly one, so code has to pick the key for its
 * service and accept undefined. Office cleaning has no `city` level, unlike carpet cleaning,
 * housekeeping or massage.
 */
export type DetailService = z.infer<typeof detailServiceSchema>;

/**
 * The end is exclusive: a moment equal to `toDate` is already outside the period. Both ends are
 * plain strings here, so text that is no date parses too.
 */
export const tetBookingDatesSchema = z.object({
  /** `toDate` is the first moment after it. */
  bookTaskTime: z.object({ fromDate: z.string(), toDate: z.string().optional() }),
  note: z
    .object({
      title: localizedTextSchema,
      content: z.array(localizedTextSchema),
      detailNote: localizedTextSchema,
    })
    .optional(),
});
export type TetBookingDates = z.infer<typeof tetBookingDatesSchema>;

/**
 * `status` accepts ACTIVE alone, so an inactive service fails the parse instead of arriving
 * switched off. The times in `postingLimits` are zero-padded to one width, so comparing them as
 * strings gives clock order: "09:30:00" comes before "18:00:00".
 */
export const serviceSchema = z.object({
  _id: z.string(),
  name: serviceNameSchema,
  text: localizedTextSchema,
  /** The tile's label: two short lines at most. */
  shortText: localizedTextSchema,
  icon: z.string(),
  thumbnail: z.string(),
  banner: z.string().optional(),
  status: z.literal('ACTIVE'),
  isNewService: z.boolean().optional(),
  isSubscription: z.boolean().optional(),
  isTet: z.boolean().optional(),
  city: z.array(serviceCitySchema),
  postingLimits: z.object({ from: clockTimeSchema, to: clockTimeSchema }),
  /** Hour of the day. */
  defaultTaskTime: z.number().optional(),
  requirements: z.array(serviceRequirementSchema).optional(),
  addons: z.array(addonSchema).optional(),
  optional: z
    .object({ isAutoChooseTaskerEnabled: z.boolean().optional(), isGenderEnabled: z.boolean().optional() })
    .optional(),
  premiumOptions: z.object({ applyForCities: z.array(z.string()) }).optional(),
  /** Wins over the country's settings. */
  priceSetting: z
    .object({ costForChooseTasker: z.number().optional(), minPostTaskTime: z.number().optional() })
    .optional(),
  limitBookTaskDates: z.array(z.object({ city: z.string(), limitBookTaskDate: z.number() })).optional(),
  relatedServices: z.array(relatedServiceSchema).optional(),
  tetBookingDates: tetBookingDatesSchema.optional(),
  workingProcessV2: workingProcessSchema.optional(),
  monthlyOptions: z.array(z.object({ duration: z.number() })).optional(),
  minTaskOfSubscription: z.number().optional(),
  ecoOptions: z.object({ status: z.enum(['ACTIVE', 'INACTIVE']) }).optional(),

  detailAreaV3: z.array(z.object({ name: homeTypeSchema, value: z.array(areaOptionSchema) })).optional(),
  detailService: detailServiceSchema.optional(),
  detailSofa: z.object({ city: z.array(sofaCitySchema) }).optional(),
  detailSofaTH: z.object({ city: z.array(sofaCityTHSchema) }).optional(),
  detail: z
    .object({ city: z.array(z.object({ name: z.string(), type: z.array(airConditionerTypeSchema) })) })
    .optional(),
  maximumPSI: z.number().optional(),
  disinfectionDetail: z
    .object({ city: z.array(z.object({ name: z.string(), area: z.array(pricedBandSchema) })) })
    .optional(),
  detailLaundry: z.object({ city: z.array(laundryCitySchema) }).optional(),
  detailCooking: detailCookingSchema.optional(),
  /** Shopping from a store's catalogue. */
  goMarketWithStore: z.boolean().optional(),
  /** Shopping by a written list. */
  isOpenGoMarketDefault: z.boolean().optional(),
  estimatedAmountConfig: estimatedAmountConfigSchema.optional(),
  introService: z.object({ backgroundImage: z.string() }).optional(),
  services: z.array(beautyCareServiceSchema).optional(),
});
/**
 * Optional fields have no defaults, so absence arrives as undefined, not as false or 0. In
 * `priceSetting` a 0 is a set value: `??` keeps it, `||` would fall through to the country's
 * settings.
 */
export type Service = z.infer<typeof serviceSchema>;

/** What `get-services-v2` returns is merged into a service that the app knows: a missing field keeps its known value. */
export const partialServiceSchema = serviceSchema.partial().required({ _id: true });
/**
 * partial() reaches the top level alone: a patch may leave out `postingLimits`, but one that sends
 * it needs both `from` and `to`. `_id` is made required again because without it there is no
 * telling which service to merge into.
 */
export type PartialService = z.infer<typeof partialServiceSchema>;
