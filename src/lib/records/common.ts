import { z } from 'zod';
import { ISO_CODE, LOCALES } from '../constants/countries.ts';
import { PAYMENT_METHOD } from '../constants/payments.ts';
import { HomeType as HouseType, OfficeType, SERVICES } from '../constants/services.ts';

export const isoCodeSchema = z.enum(ISO_CODE);
export type IsoCode = z.infer<typeof isoCodeSchema>;

export const localeSchema = z.enum(LOCALES);
export type Locale = z.infer<typeof localeSchema>;

/** One text (or the address of one picture) in every language. */
export const localizedTextSchema = z.object({
  vi: z.string(),
  en: z.string(),
  ko: z.string(),
  th: z.string(),
  id: z.string(),
  ms: z.string().optional(),
});
export type LocalizedText = z.infer<typeof localizedTextSchema>;

/** What a customer writes or picks exists in the language of that moment only. */
export const partialLocalizedTextSchema = z.partialRecord(localeSchema, z.string());
export type PartialLocalizedText = z.infer<typeof partialLocalizedTextSchema>;

/** A choice: its key and what the customer reads. */
export const namedTextSchema = z.object({ name: z.string(), text: localizedTextSchema });
export type NamedText = z.infer<typeof namedTextSchema>;

export const currencySchema = z.object({ code: z.string(), sign: z.string() });
export type Currency = z.infer<typeof currencySchema>;

/** ISO 8601 with seconds, and an offset or `Z`. */
export const dateTextSchema = z.iso.datetime({ offset: true });

/** 0 is Sunday. */
export const weekdaySchema = z.number().int().min(0).max(6);

export const genderSchema = z.enum(['MALE', 'FEMALE']);
export type Gender = z.infer<typeof genderSchema>;

export const pointSchema = z.object({ lat: z.number(), lng: z.number() });
export type Point = z.infer<typeof pointSchema>;

/** The names are those of the served cities. */
export const taskPlaceSchema = z.object({
  country: z.string(),
  city: z.string(),
  district: z.string(),
  isAddressMaybeWrong: z.boolean().optional(),
});
export type TaskPlace = z.infer<typeof taskPlaceSchema>;

export const homeTypeSchema = z.enum({ ...HouseType, ...OfficeType });
export type HomeType = z.infer<typeof homeTypeSchema>;

export const serviceNameSchema = z.enum(SERVICES);
export type ServiceName = z.infer<typeof serviceNameSchema>;

export const paymentMethodSchema = z.enum(PAYMENT_METHOD);
export type PaymentMethod = z.infer<typeof paymentMethodSchema>;

export const vatInfoSchema = z.object({
  companyEmail: z.string(),
  companyName: z.string(),
  taxCode: z.string().regex(/^[A-Z]{0,2}\d{9,16}$/),
  companyAddress: z.string(),
});
export type VatInfo = z.infer<typeof vatInfoSchema>;

/** Either a known kind or what the customer typed. */
export const petSchema = z.union([z.object({ name: z.enum(['DOG', 'CAT']) }), z.object({ other: z.string().max(50) })]);
export type Pet = z.infer<typeof petSchema>;

export const deviceInfoSchema = z.object({
  systemVersion: z.string().optional(),
  appVersion: z.string().optional(),
  buildNumber: z.string().optional(),
  brand: z.string().optional(),
  model: z.string().optional(),
  timezone: z.string().optional(),
  isTablet: z.boolean().optional(),
  baseOs: z.string().optional(),
});
export type DeviceInfo = z.infer<typeof deviceInfoSchema>;
