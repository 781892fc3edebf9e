import { z } from 'zod';
import { TYPE_OF_PAYMENT } from '../constants/payments.ts';
import {
  currencySchema,
  isoCodeSchema,
  localizedTextSchema,
  partialLocalizedTextSchema,
  paymentMethodSchema,
  serviceNameSchema,
} from './common.ts';
import { serviceSchema } from './services.ts';

export const apiErrorSchema = z.object({
  /** A number only where the answer had no error record: the HTTP status. */
  code: z.union([z.string(), z.number()]).optional(),
  errorCode: z.string().optional(),
  message: z.string().optional(),
  errorText: localizedTextSchema.optional(),
  data: z.unknown().optional(),
});
/** What a failure means to the customer, whatever was asked for. `lib/backend/kinds.ts` sorts them. */
export type FailureKind =
  /** No answer, or one of a server in trouble: it may work in a moment. */
  | 'passing'
  /** The session has ended; the app says so by itself. */
  | 'signedOut'
  /** The customer knows already, and needs no further word. */
  | 'told'
  | 'gone'
  | 'over'
  | 'usedUp'
  | 'done'
  | 'notForYou'
  /** For a reason that only its code and the server's words tell. */
  | 'refused';

export type ApiError = z.infer<typeof apiErrorSchema> & { kind?: FailureKind };

export interface ApiSuccess<T> {
  isSuccess: true;
  status: 'success';
  data: T;
}
export interface ApiFailure {
  isSuccess: false;
  status: 'error';
  error: ApiError;
  details?: unknown;
}
export type ApiResult<T> = ApiSuccess<T> | ApiFailure;

export const photoStorageSchema = z.object({
  keyPrefix: z.string(),
  bucket: z.string(),
  region: z.string(),
  accessKey: z.string(),
  secretKey: z.string(),
});
export type PhotoStorage = z.infer<typeof photoStorageSchema>;

/** An empty field keeps the value that the app has stored. */
export const keyConfigurationSchema = z.object({
  accessKey: z.string().optional(),
  secretKey: z.string().optional(),
  apiServerURL: z.string().optional(),
  /** Spelled so on the wire. */
  webSocketEnpoint: z.string().optional(),
  apiMaintainURL: z.string().optional(),
  aws3: photoStorageSchema.optional(),
  vnpay: z.looseObject({ tmnCode: z.string().optional() }).optional(),
  adyen: z.unknown().optional(),
  midTrans: z.unknown().optional(),
  config2c2p: z.unknown().optional(),
  loginGoogle: z.looseObject({ webClientId: z.string().optional() }).optional(),
  appMetricaApiKey: z.string().optional(),
});
export type KeyConfiguration = z.infer<typeof keyConfigurationSchema>;

/** Remote and key configuration merged, with the session's tokens: what the secure store keeps. */
export const remoteConfigSettingSchema = z
  .object({
    BASE_URL: z.string(),
    DECRYPT_KEY: z.string(),
    ACCESS_KEY_ENV: z.partialRecord(isoCodeSchema, z.string()),
    ENABLE_NEW_FEATURE_PUZZLE_GAME: z.boolean(),
    ENABLE_NEW_FEATURE_WATER_GUN: z.boolean(),
    URL_DEEP_LINK: z.string(),
    YEAR_END_UNTIL: z.string(),
    ACCESS_KEY: z.string().nullable(),
    SECRET_KEY: z.string().nullable(),
    AWS3: photoStorageSchema.nullable(),
    ADYEN: z.unknown(),
    WEB_SOCKET_ENDPOINT: z.string().nullable(),
    API_MAINTAIN_URL: z.string().nullable(),
    API_SERVER_URL: z.string().nullable(),
    MIDTRANS: z.unknown(),
    VNPAY: z.looseObject({ tmnCode: z.string().optional() }).nullable(),
    CONFIG_2C2P: z.unknown(),
    LOGIN_GOOGLE: z.looseObject({ webClientId: z.string().optional() }).nullable(),
    APP_METRICA_API_KEY: z.string().nullable(),
    token: z.string().nullable(),
    refreshToken: z.string().nullable(),
  })
  .partial();
export type RemoteConfigSetting = z.infer<typeof remoteConfigSettingSchema>;

export const versionAnswerSchema = z.object({ isShow: z.boolean(), isForce: z.boolean(), link: z.string() });
export type VersionAnswer = z.infer<typeof versionAnswerSchema>;

/** `key` is a pattern, without regard to case, of all spellings a map may answer with. */
const placeNameSchema = z.object({ name: z.string(), key: z.string().min(1) });

export const supportDistrictSchema = placeNameSchema.extend({ subDistrict: z.array(placeNameSchema).optional() });
export type SupportDistrict = z.infer<typeof supportDistrictSchema>;

export const supportCitySchema = placeNameSchema.extend({
  timezone: z.string(),
  status: z.enum(['ACTIVE', 'LOCKED']),
  district: z.array(supportDistrictSchema),
});
export type SupportCity = z.infer<typeof supportCitySchema>;

export const rankSettingSchema = z.object({
  rankName: z.string(),
  point: z.number(),
  text: localizedTextSchema,
  color: z.string(),
  privilege: z.array(z.object({ icon: z.string(), text: localizedTextSchema })),
  webLink: z.object({ url: localizedTextSchema }).optional(),
});
export type RankSetting = z.infer<typeof rankSettingSchema>;

export const bankSchema = z.object({
  name: z.string(),
  /** As the bank spells itself. */
  text: z.string(),
  icon: z.string().optional(),
});
export type Bank = z.infer<typeof bankSchema>;

export const paymentMethodSettingSchema = z.object({
  name: paymentMethodSchema,
  status: z.enum(['ACTIVE', 'INACTIVE']).optional(),
  isDefault: z.boolean().optional(),
  banks: z.array(bankSchema).optional(),
  /** The first booking of these services may be paid this way. */
  applyFirstPayForServices: z.array(serviceNameSchema).optional(),
  /** An offer shown with the method. `navigateTo`: a route, then parameters as in a web address. */
  campaign: z.object({ description: localizedTextSchema, navigateTo: z.string().optional() }).optional(),
});
export type PaymentMethodSetting = z.infer<typeof paymentMethodSettingSchema>;

/** `recharge` repays debts, `topUp` fills the wallet. */
export const paymentPurposeSchema = z.enum(TYPE_OF_PAYMENT);
export type PaymentPurpose = z.infer<typeof paymentPurposeSchema>;

export const transferInstructionSchema = z.object({
  city: z.string(),
  bankName: localizedTextSchema,
  bankDepartment: localizedTextSchema,
  originBankName: localizedTextSchema.optional(),
  bankBranch: localizedTextSchema.optional(),
  accountNumber: z.string(),
  accountHolder: z.string(),
  bankIcon: z.string().optional(),
  qrCode: z.string().optional(),
});
export type TransferInstruction = z.infer<typeof transferInstructionSchema>;

/** Texts and picture of a shared link. */
export const deeplinkSettingSchema = z.object({
  socialTitle: localizedTextSchema,
  socialDescription: localizedTextSchema,
  socialImageLink: localizedTextSchema,
  defaultLanguage: z.string(),
});
export type DeeplinkSetting = z.infer<typeof deeplinkSettingSchema>;

export const giftCategorySchema = z.object({
  name: z.string(),
  text: localizedTextSchema,
  iconForV3: z.string().optional(),
});

export const settingSystemSchema = z.object({
  loginWith: z.array(z.enum(['password', 'google', 'facebook', 'apple'])),
  /** Minutes from now to the earliest start. */
  minPostTaskTime: z.number(),
  /** Hour of the day. */
  defaultTaskTime: z.number(),
  paymentMethods: z.partialRecord(paymentPurposeSchema, z.array(paymentMethodSettingSchema)),
  /** Up to so many done tasks a tasker is shown with 5 stars. */
  numberOfTaskCanSeeRatingTasker: z.number(),
  costForChooseTasker: z.number(),
  referralValue: z.number(),
  cancelTaskFee: z.number(),
  /** Whole per cent, like every field of this name. */
  cancelTaskFeeInPercentage: z.number().optional(),
  cancelPrepayTaskFeeMinimum: z.number().optional(),
  cancelPrepayTaskFeeInPercentage: z.number().optional(),
  minTopUp: z.number().optional(),
  rankSetting: z.array(rankSettingSchema),
  giftSetting: z.object({ category: z.array(giftCategorySchema) }),
  inviteDeeplink: deeplinkSettingSchema,
  communityGroup: z.object({
    facebook: z.string().optional(),
    youtube: z.string().optional(),
    instagram: z.string().optional(),
    line: z.string().optional(),
    zalo: z.string().optional(),
  }),
  /** `duration` in milliseconds. */
  campaignSetting: z.object({ autoPlay: z.boolean(), duration: z.number(), loop: z.boolean() }),
  supportPhone: z.string(),
  subscriptionPaymentInstruction: z.array(transferInstructionSchema),
});
export type SettingSystem = z.infer<typeof settingSystemSchema>;

export const monthDiscountSchema = z.object({
  month: z.number(),
  /** Fraction: 0.05 is 5 %. */
  discountPercentage: z.number(),
});
export type MonthDiscount = z.infer<typeof monthDiscountSchema>;

export const subscriptionSettingSchema = z.object({
  numberOfDaysPostTaskFromNow: z.number(),
  defaultTaskTime: z.number(),
  discount: z.array(z.object({ city: z.string(), discountByMonth: z.array(monthDiscountSchema) })),
});

export const communitySettingSchema = z.object({
  isTesting: z.boolean().optional(),
  postThemes: z.array(z.object({ _id: z.string(), themeImageUrl: z.string() })).optional(),
  isVindaroHelpEnabled: z.boolean().optional(),
  isDisablePostNews: z.boolean().optional(),
  banner: z.object({ imageUrl: z.string(), navigateTo: z.string().optional(), url: z.string().optional() }).optional(),
});

export const settingsSchema = z.object({
  services: z.array(serviceSchema),
  settingSystem: settingSystemSchema.optional(),
  currency: currencySchema,
  favouriteServices: z.array(serviceNameSchema).max(8),
  isTester: z.boolean().optional(),
  /** Absent where there are no plans. */
  subscriptionSetting: subscriptionSettingSchema.optional(),
  askerSetting: z
    .object({
      supports: z
        .object({
          email: z.string().optional(),
          hotline: z.string().optional(),
          zalo: z.string().optional(),
          line: z.string().optional(),
          whatsapp: z.string().optional(),
        })
        .optional(),
    })
    .optional(),
  taskerSettings: z
    .object({
      avatarFrame: z.object({ premium: z.string().optional(), default: z.string().optional() }).optional(),
    })
    .optional(),
  /** Absent where there is no community. */
  communitySetting: communitySettingSchema.optional(),
  googleMapWebServiceKey: z.string(),
  /** The app takes it from the key configuration, which lies in the credential store. */
  AWS3Config: photoStorageSchema.optional(),
  /** For encrypting card data on the device. */
  cardPaymentConfig: z.object({ publicKey: z.string() }).optional(),
  settingRating: z.enum(['SOME_TIME', 'ALWAYS', 'NEVER']),
  isHaveEventConfig: z.boolean(),
  serviceGroup: z.array(z.unknown()).optional(),
  tetBookingDates: z.unknown().optional(),
});
export type Settings = z.infer<typeof settingsSchema>;

/** A picture with its measures, as an event's configuration names it. */
export const styledPictureSchema = z.object({
  uri: z.string(),
  style: z.record(z.string(), z.union([z.string(), z.number()])).optional(),
});

/** The booking event before the Lunar New Year. */
export const specialPreBookingSchema = z.object({
  name: z.string(),
  paymentMethods: z.array(paymentMethodSchema),
  appConfig: z.object({
    cacheImages: z.array(z.object({ image: z.string() })).optional(),
    banner: z.object({ thumbnail: styledPictureSchema }).optional(),
    headerImage: localizedTextSchema.optional(),
    iconSpecialBooking: styledPictureSchema.optional(),
  }),
});
export type SpecialPreBooking = z.infer<typeof specialPreBookingSchema>;

export const feedbackRequestSchema = z.object({
  name: z.string(),
  phoneNumber: z.string(),
  services: z.array(z.object({ name: z.string(), text: partialLocalizedTextSchema })),
  feedback: z.string().optional(),
});
export type FeedbackRequest = z.infer<typeof feedbackRequestSchema>;
