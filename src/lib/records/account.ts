/*
 * Describes accounts, their saved places and the bodies exchanged for sign-in, sign-up and profile
 * changes, as zod schemas with the static types inferred from them. A change to a schema therefore
 * changes its type and whatever is derived from it. Locations are extended for housekeeping and
 * nested in the user, and the session is the base of two sign-in answers, so a base has to be
 * declared before the schemas that use it. Optional fields may be absent but not null, and keys
 * that a schema doesn't list are dropped in parsing.
 */
import { z } from 'zod';
import { USER_STATUS } from '../constants/services.ts';
import { businessAccountSchema } from './business.ts';
import {
  dateTextSchema,
  homeTypeSchema,
  isoCodeSchema,
  localeSchema,
  localizedTextSchema,
  vatInfoSchema,
} from './common.ts';

/**
 * Address, position, country, city and district must be present, though the texts may be empty, as
 * a district is when the map names none. `Place` is the partial form of this type, so a field
 * added here can also be held by a place that is still being chosen.
 */
export const locationSchema = z.object({
  /** Saved places only, as `isDefault` and `isoCode`. */
  _id: z.string().optional(),
  isDefault: z.boolean().optional(),
  isoCode: isoCodeSchema.optional(),
  address: z.string(),
  shortAddress: z.string().optional(),
  lat: z.number(),
  lng: z.number(),
  country: z.string(),
  /** City, district and sub-district carry the names of the served cities. */
  city: z.string(),
  district: z.string(),
  subDistrict: z.string().optional(),
  /** The district was picked by hand. */
  isAddressMaybeWrong: z.boolean().optional(),
  homeType: homeTypeSchema.optional(),
  /** House number. */
  description: z.string().max(50).optional(),
  contact: z.string().optional(),
  phoneNumber: z.string().optional(),
  countryCode: z.string().optional(),
});
export type Location = z.infer<typeof locationSchema>;

/**
 * `contact` and `phoneNumber` replace the optional fields of the base and become required. A
 * housekeeping location thus fits wherever a plain location is expected, but not the other way
 * round.
 */
export const housekeepingLocationSchema = locationSchema.extend({
  locationName: z.string(),
  contact: z.string(),
  phoneNumber: z.string(),
  /** How earlier bookings wanted the rooms set up: `name` is the room type, `type` the home type. */
  images: z.array(z.object({ name: z.string(), type: z.string(), images: z.array(z.string()) })).optional(),
});
export type HousekeepingLocation = z.infer<typeof housekeepingLocationSchema>;

export const rankInfoSchema = z.object({ rankName: z.string(), point: z.number(), text: localizedTextSchema });
export type RankInfo = z.infer<typeof rankInfoSchema>;

export const taskNoteSchema = z.object({ serviceId: z.string(), note: z.string() });

/**
 * The values come from the shared constant. A status outside it fails the whole user or sign-in
 * answer, not just this field.
 */
export const userStatusSchema = z.enum(USER_STATUS);
export type UserStatus = z.infer<typeof userStatusSchema>;

/**
 * Parsing is all or nothing: one bad entry in a nested list, such as a saved location without
 * `lat`, rejects the entire user. `phone` keeps the leading 0 that the sign-in `username` goes
 * without, so the one can't be sent as the other unchanged.
 */
export const userSchema = z.object({
  _id: z.string(),
  name: z.string(),
  avatar: z.string().optional(),
  /** With its leading 0. */
  phone: z.string(),
  /** Dial code: "+84". */
  countryCode: z.string(),
  isoCode: isoCodeSchema,
  language: localeSchema,
  email: z.string().optional(),
  emails: z.array(z.object({ address: z.string(), verified: z.boolean() })).optional(),
  status: userStatusSchema,
  taskDone: z.number().optional(),
  point: z.number().optional(),
  rankInfo: rankInfoSchema.optional(),
  locations: z.array(locationSchema).optional(),
  hospitalLocations: z.array(locationSchema).optional(),
  housekeepingLocations: z.array(housekeepingLocationSchema).optional(),
  cities: z.array(z.object({ city: z.string(), country: z.string() })).optional(),
  taskNoteByServiceV3: z.array(taskNoteSchema).optional(),
  vatInfo: vatInfoSchema.optional(),
  referralCode: z.string().optional(),
  /** Referral code of whoever invited this customer. */
  friendCode: z.string().optional(),
  createdAt: dateTextSchema.optional(),
  firstPostedTask: dateTextSchema.optional(),
  lastPostedTask: dateTextSchema.optional(),
  appVersion: z.string().optional(),
  voiceCallToken: z.string().optional(),
  voiceCallTokenV2: z.object({ status: z.string(), token: z.string() }).optional(),
  reviewStore: z.object({ isReviewStore: z.boolean().optional(), count: z.number().optional() }).optional(),
  isEco: z.boolean().optional(),
  isTesterCommunity: z.boolean().optional(),
  numberOfLuckyDraws: z.number().optional(),
  /** The company account, where the customer has or belongs to one. */
  business: businessAccountSchema.optional(),
  isBusinessCreator: z.boolean().optional(),
  isBusinessAdmin: z.boolean().optional(),
  member: z.object({ _id: z.string() }).optional(),
  isBenefitMember: z.boolean().optional(),
  isFlexibleMember: z.boolean().optional(),
});
export type User = z.infer<typeof userSchema>;

// Sign-in

export const signInRequestSchema = z.object({
  /** Dial digits and the number without its leading 0. */
  username: z.string(),
  /** SHA-256, hexadecimal in lower case. */
  password: z.string(),
  type: z.literal('ASKER'),
});

/**
 * `avatar` has to be sent, and as null. `email` may be null or left out, whereas `nonce` and
 * `authorizationCode` may only be left out.
 */
export const appleSignInRequestSchema = z.object({
  accessToken: z.string(),
  /** Milliseconds. */
  expirationTime: z.number(),
  name: z.string(),
  avatar: z.null(),
  email: z.string().nullish(),
  id: z.string(),
  nonce: z.string().optional(),
  /**
   * Traded at Apple for a token of the backend's own. Apple's rules ask for it: who deletes the account ends the sign-in
   * there, too.
   */
  authorizationCode: z.string().optional(),
});
export type AppleSignInRequest = z.infer<typeof appleSignInRequestSchema>;

/** iOS sends `authenticationToken`, the others the access token. */
export const facebookSignInRequestSchema = z.union([
  z.object({ authenticationToken: z.string() }),
  z.object({ accessToken: z.string(), expirationTime: z.number() }),
]);
/**
 * The shapes are tried in order and the first that fits wins. A body with both tokens is read as
 * the first shape and loses `accessToken` and `expirationTime`.
 */
export type FacebookSignInRequest = z.infer<typeof facebookSignInRequestSchema>;

export const googleSignInRequestSchema = z.object({ idToken: z.string() });
export type GoogleSignInRequest = z.infer<typeof googleSignInRequestSchema>;

/**
 * A session is whole or invalid: all five fields are required. `expiredAt` is held to no date
 * format here, so whoever reads it has to parse it.
 */
export const sessionSchema = z.object({
  userId: z.string(),
  token: z.string(),
  refreshToken: z.string(),
  expiredAt: z.string(),
  isoCode: isoCodeSchema,
});
export type Session = z.infer<typeof sessionSchema>;

/** An account that was never activated gets its status and no session. */
export const signInAnswerSchema = sessionSchema.partial().extend({ status: userStatusSchema.optional() });
/**
 * With every field optional, even an empty object passes. Check that the session fields are there
 * before using this as a `Session`.
 */
export type SignInAnswer = z.infer<typeof signInAnswerSchema>;

/** `isNewUser`: the account still lacks its phone, and the session is valid already. */
export const socialSignInAnswerSchema = sessionSchema.extend({
  isNewUser: z.boolean().optional(),
  phone: z.string().optional(),
  countryCode: z.string().optional(),
});
/**
 * Unlike `SignInAnswer`, this one keeps the session fields required, so an answer without a token
 * is rejected.
 */
export type SocialSignInAnswer = z.infer<typeof socialSignInAnswerSchema>;

/**
 * Both keys must be present; null stands for a token that the device doesn't have.
 */
export const signOutRequestSchema = z.object({ token: z.string().nullable(), raixPushToken: z.string().nullable() });
export type SignOutRequest = z.infer<typeof signOutRequestSchema>;

// Sign-up

export const signUpRequestSchema = z.object({
  name: z.string().min(1),
  phone: z.string(),
  countryCode: z.string(),
  language: localeSchema,
  isoCode: isoCodeSchema,
  username: z.string(),
  type: z.literal('ASKER'),
  loginType: z.literal('password'),
  referralCode: z.string(),
  appVersion: z.string(),
  email: z.string().optional(),
  signUpPromotionCode: z.string().optional(),
});
/**
 * `referralCode` and `appVersion` may be empty but not left out, while `name` needs at least one
 * character.
 */
export type SignUpRequest = z.infer<typeof signUpRequestSchema>;

/**
 * Shared by the answer that names the supplier and the request that asks for one, so a new value
 * is accepted in both.
 */
export const codeSupplierSchema = z.enum(['SMS', 'ZALO']);
export type CodeSupplier = z.infer<typeof codeSupplierSchema>;

export const codeSentAnswerSchema = z.object({ supplier: codeSupplierSchema.optional() });
export type CodeSentAnswer = z.infer<typeof codeSentAnswerSchema>;

export const sendActivationCodeRequestSchema = z.object({
  phone: z.string(),
  countryCode: z.string(),
  userId: z.string().optional(),
  language: localeSchema.optional(),
});

/**
 * Unlike the first request, this one can name a supplier, but takes no `userId` or `language`.
 */
export const resendActivationCodeRequestSchema = z.object({
  phone: z.string(),
  countryCode: z.string(),
  supplier: codeSupplierSchema.optional(),
});

/**
 * The code is text, so that leading zeros survive: "004217" passes, while "4217" and "12 3456"
 * fail. The anchors keep a longer text that merely contains six digits from passing.
 */
export const validateActivationCodeRequestSchema = z.object({
  phone: z.string(),
  countryCode: z.string(),
  code: z.string().regex(/^\d{6}$/),
});

/** The token sets the password, once. */
export const activationAnswerSchema = z.object({ userId: z.string(), activationToken: z.string() });
export type ActivationAnswer = z.infer<typeof activationAnswerSchema>;

/**
 * `userId` and `activationToken` are the two fields of `ActivationAnswer`, carried over beside the
 * new password.
 */
export const setPasswordRequestSchema = z.object({
  userId: z.string(),
  activationToken: z.string(),
  password: z.string(),
});

/**
 * Nothing is optional: without a friend's code, `friendCode` is sent as an empty text.
 */
export const updateSocialInfoRequestSchema = z.object({
  _id: z.string(),
  phone: z.string(),
  countryCode: z.string(),
  isoCode: isoCodeSchema,
  language: localeSchema,
  friendCode: z.string(),
  type: z.literal('ASKER'),
  name: z.string(),
});
export type UpdateSocialInfoRequest = z.infer<typeof updateSocialInfoRequestSchema>;

// Profile

export const countryChangeAnswerSchema = z.object({ token: z.string(), refreshToken: z.string() });
/**
 * Holds two of the five session fields. `userId`, `expiredAt` and `isoCode` have to come from
 * elsewhere.
 */
export type CountryChangeAnswer = z.infer<typeof countryChangeAnswerSchema>;

/**
 * A field left out is absent from the request, which differs from an empty one: `email` may be "",
 * `name` may not.
 */
export const updateProfileRequestSchema = z.object({
  name: z.string().min(1).optional(),
  email: z.string().optional(),
  avatar: z.string().optional(),
});
export type UpdateProfileRequest = z.infer<typeof updateProfileRequestSchema>;

/** Only the fields that changed. */
export const updateLocationRequestSchema = locationSchema.partial().extend({ locationId: z.string() });
/**
 * Only `locationId` is required. The limits of the base still hold for what is sent, such as the
 * 50 characters of `description`.
 */
export type UpdateLocationRequest = z.infer<typeof updateLocationRequestSchema>;
