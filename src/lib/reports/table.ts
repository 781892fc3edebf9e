/*
 * Holds types alone, so nothing here runs: they decide at compile time which records a click may
 * carry. Most of the interfaces lead from a screen to its actions and from an action to its
 * record, where `null` stands for a click that tells nothing. Records that several screens share
 * are declared once and joined with `&`, and `Steps` gives one record to both directions. The
 * names of screens, actions and fields are themselves the data that gets recorded, so renaming one
 * here changes what callers must send.
 */
import type { AreaOption } from '../records/services.ts';

// What analysts read of clicks: by screen and action, what each tells besides the service and the customer. The compiler asks
// for every field. Names, ids and texts in English, numbers and days as digits: never what the customer reads.

/** What a caller hands over: nothing for a click that tells nothing. */
export type Tells<Info, More = never> = [Info] extends [null] ? [info?: null, more?: More] : [info: Info, more?: More];

/** It is left out where there is none. */
type Text = string | null | undefined;
/**
 * Zero is a count like any other; null and undefined are the two ways of having none.
 */
type Count = number | null | undefined;

interface Named {
  name: string;
}
interface Counted {
  name: Text;
  quantity: Count;
}
/**
 * Both keys must be written even where the value is undefined. Only a key with a question mark, as
 * in `Map`, may be left out altogether.
 */
interface Where {
  address: Text;
  city: Text;
}
interface WhenTold {
  /** Digits, as `eventTime` writes them. */
  date: string;
  time: string;
}

/** The way on from a screen and the way back tell the same. */
type Steps<Info> = { Next: Info; Back: Info };

// --- Booking ----------------------------------------------------------------------------------------------------

interface Payment {
  method: string;
  promotion: Text;
}
/**
 * `redact` spares `phoneNumber`: its rule for long digits under names ending in "number" makes an
 * exception for phones.
 */
interface Confirmed {
  phoneNumber: Text;
  contactName: Text;
  paymentMethod: Payment;
}
/**
 * A move has a contact at either end, and unlike `Confirmed` it holds method and promotion side by
 * side instead of in a `Payment`.
 */
interface ConfirmedMove {
  currentLocation: { phoneNumber: Text; name: Text };
  newLocation: { phoneNumber: Text; name: Text };
  paymentMethod: string;
  promotion: Text;
}

interface Home {
  selectTypeOfHouse: Text;
  staircaseTransportation: Text;
  houseInTheAlley: Text;
  /**
   * The words, not a boolean: a caller has to convert `true` to 'true' or it doesn't compile.
   */
  transportationFromTheParkingGarage: 'true' | 'false';
}
/**
 * Serves both as the choices of a home move and, joined with places and times, as the record of
 * `TaskReview`. A field added here is asked for at both.
 */
export interface Furniture {
  removableFurniture: Count;
  solidFurniture: Count;
  electronicDevices: Count;
  details: {
    airConditioner: Count;
    disassembleWaterHeaterTank: { traditionalWaterHeater: Count; tanklessWaterHeater: Count };
  };
}
interface Cleaning {
  time: Text;
  note: Text;
  area: Text;
}
/**
 * Each end of the move must be mentioned; undefined says that no cleaning is wanted there.
 */
export interface MoveCleanings {
  cleanUpAtTheDepartureLocation: Cleaning | undefined;
  cleanUpAtNewLocation: Cleaning | undefined;
}

/**
 * Puts the list under `devices`, so that the services which use it share one outer form and differ
 * only in what they tell of a device.
 */
interface Devices<Device> {
  devices: readonly Device[];
}
/**
 * `quantity` must be a number here, while in `Counted` it may be missing.
 */
interface Piece {
  name: Text;
  type: Text | Count;
  quantity: number;
  text: Text;
}

/** What is chosen in the second step, by service. */
export interface Choices {
  CLEANING: { duration: number; isPremium: boolean; addOnServices: readonly Text[] };
  /**
   * These counts may be missing, whereas the duration of a `CLEANING` has to be a number.
   */
  DEEP_CLEANING: { duration: Count; numberOfTasker: Count; area: Count };
  OFFICE_CLEANING: { duration: number; addOnServices: readonly Text[] };
  IRONING: { duration: Count };
  COMPANY: { duration: number; options: { prioritizeFavoriteTaskers: boolean } };
  CHILD_CARE: { duration: number } & Children;
  SOFA: {
    sofa: readonly { name: string; text: Text; typeSofa: readonly Piece[] }[];
    mattress: readonly Piece[];
    carpet: readonly Piece[];
    curtainDryClean: readonly Piece[];
    /**
     * `false` is the way to say that no curtains are washed; the lists beside it are simply empty
     * in that case.
     */
    curtainWashing: { type: number; text: Text; quantity: Count } | false;
  };
  /**
   * A form of its own, not a variant of `SOFA`: beds instead of mattresses, one list of curtains,
   * and counted entries under `type`.
   */
  SOFA_THAILAND: {
    sofa: readonly { name: string; type: readonly Counted[] }[];
    bed: readonly Counted[];
    carpet: readonly Counted[];
    curtain: readonly { name: string; serviceOption: Text; type: readonly Counted[] }[];
  };
  /**
   * `hp` is unknown to the compiler, which accepts whatever is given; the caller alone answers for
   * its form.
   */
  AIR_CONDITIONER: Devices<{ hp: unknown; quantity: number; type: string; options: readonly Counted[] | undefined }>;
  /**
   * The options belong to the type of the machine, not to the machine, and no quantity is told.
   */
  WASHING_MACHINE: Devices<
    Named & { text: Text; type: (Named & { text: Text; options: readonly Named[] | undefined }) | undefined }
  >;
  WATER_HEATER: Devices<Counted & { text: Text; options: readonly Counted[] | undefined }>;
  HOUSE_KEEPING: {
    serviceType: Text;
    roomNumber: Text;
    rooms: readonly Counted[];
    totalRoomNeedToSetUp: Count;
    options: readonly Named[];
  };
  INDUSTRIAL_CLEANING: {
    serviceType: Text;
    status: Text;
    optional: readonly string[];
    area: Text;
    customArea: Text | Count;
  };
  /** What is done at an industrial cleaning besides. */
  ADD_ONS: {
    moreServices: readonly Text[];
    servicesAddOn: readonly {
      name: string;
      customArea: Text | Count;
      sofaType: readonly { name: string; options: readonly Counted[] }[] | undefined;
    }[];
  };
  HOME_MOVING: Furniture;
  BEAUTY_CARE: Beauty;
  /** The package and the page of the customer, then of who comes along. */
  MASSAGE: { currentStep: 1 | 2 | 3 | 4; packageType: readonly { name: Text; duration: Count; text: Text }[] };
  /**
   * The first four fields are required and those of `PlanChoices` optional: `{ weekdays: [1, 4],
   * month: 3, startTime: '08:00', duration: 2 }` is complete, and add-on services or children may
   * join it.
   */
  PLAN: { weekdays: readonly number[]; month: Count; startTime: string; duration: number } & PlanChoices;
}
interface Nail {
  name: string;
  nailStyle: string;
}
/**
 * Describes one customer's page: `currentCustomer` says whose, and is limited to 1 or 2 although
 * `quantityCustomer` takes any number. A nail type can stand at the service itself or at one of
 * its options.
 */
interface Beauty {
  quantityCustomer: number;
  currentCustomer: 1 | 2;
  appliedForBoth: boolean;
  mainServices: readonly (Named & {
    color: Text;
    nailType: Nail | undefined;
    style: (Named & { options: readonly string[] }) | undefined;
    options: readonly (Named & { nailType: Nail | undefined })[] | undefined;
  })[];
}
interface Children {
  numberOfChildren: number;
  detailChildren: readonly { text: Text; type: Count; weight: Count }[];
}
/** What a plan adds of the job that is done at each visit. */
export type PlanChoices = Partial<Children> & { addOnServices?: readonly Text[] };

/**
 * A union over all services, not tied to the one being booked: `{ duration: 2 }` passes because it
 * fits `IRONING`, even if the caller meant another service. Callers must take care to pick the
 * right entry.
 */
type Chosen = Steps<Choices[keyof Choices]>;

/** mk_service_click. The empty action is the tap on a service itself. */
export interface ServiceClicks {
  ServiceList: { '': null };
  MarketingCampaign: { '': null };
  InAppCampaign: { '': null };
  ChatWithFavoriteTasker: { '': null };
  TaskHistory: { BookAgain: null };
  RecentTask: { BookAgain: null; BookNewTask: null };
  QuickPostTask: {
    /**
     * Payment is nested here as in `Confirmed`, so method and promotion are found under the same
     * path in both.
     */
    Next: { workingTime: WhenTold; duration: number; paymentMethod: Payment };
    ChangeWorkingTime: null;
    ChangeDuration: null;
    MoreChange: null;
  };

  ListOfPlaces: {
    Back: null;
    AddAddress: null;
    EditAddress: null;
    ChooseAddress: Where & { district: Text; contact: Text; phoneNumber: Text; houseType: Text; description: Text };
    ChooseServiceType: { serviceType: 'SINGLE' | 'COUPLE' };
  };
  /**
   * The optional keys allow a place that has only an address and a city, while `ListOfPlaces` asks
   * for every detail of it.
   */
  Map: { ChooseAddress: Where & { contact?: Text; houseNumber?: Text; phoneNumber?: Text } };
  AddressNotSupport: { Close: Where };
  SomeAddressNotSupport: { ChooseAddress: Where; Close: Where };
  AllAddressNotSupport: { Close: Where; Back: Where };

  OfficeCleaningService: { ChooseOfficeCleaningService: { service: string } };
  ChooseService: { ServiceByDay: null; ServiceByMonth: null };
  /** The details of a booking. What is chosen there differs by service: `Choices`. */
  DetailInformation: {
    AddAddress: Where & { district: Text; contact: Text };
    ServiceIntroduction: null;
    TaskDetail: null;
    ViewWorkingProcess: null;
    ViewTaskDetails: null;
    ViewRestrictedTaskDetails: null;
    /**
     * Either a change of duration or an area, under one action. Going from 2 to 3 gives `{
     * oldDuration: 2, newDuration: 3 }`; the old one may be missing, the new one not.
     */
    ChangeDuration: { oldDuration: Count; newDuration: number } | AreaOption;
    ChangePremiumService: { isPremium: boolean };
    ChangeAddOnService: { addOnServices: readonly Text[] };
    /**
     * `pet` may be null but not left out, since its presence tells this form from the other.
     */
    ChangeOptions: { pet: readonly object[] | null } | { isAutoChooseTasker: boolean };
    ChooseOfficeCleaningService: AreaOption;
    ChooseServiceType: { newHomeType: string } | { serviceType: 'SINGLE' | 'COUPLE' };
    /**
     * A change needs the type before as well, while `ChooseServiceType` tells only the new one.
     */
    ChangeServiceType: { newHomeType: string; oldHomeType: string };
    ChooseDuplicateForPartner: { option: boolean };
  } & Chosen;
  DetailInformationProcessIntro: { Open: null; Close: null };
  /**
   * Adding or removing a service is one action with the direction inside its record; the two ways
   * off the screen tell the full choices.
   */
  AdditionalOptions: { ChooseAdditionalService: { serviceName: Text; action: 'Add' | 'Remove' } } & Chosen;
  /** The choice among the beauty services, and the lists of massages. */
  ChooseServiceType: {
    Next: Choices['MASSAGE'];
    /**
     * Since null is only one of two possibilities, `Tells` still asks for the argument: going back
     * without a record means passing null explicitly.
     */
    Back: Choices['MASSAGE'] | null;
    Close: { serviceName: string };
    ChooseServiceType: { serviceName: string };
    ChooseNumberOfCustomer: { numberOfCustomer: number };
    ChoosePackage: { name: string; title: Text };
  };
  ChooseMakeupStyle: Steps<Beauty>;

  /**
   * Changing the type of house stands outside `Steps` because it tells only the old and the new
   * type, not the whole address form.
   */
  CurrentLocation: Steps<Home & { currentLocation: Text; selectApartmentArea: Text }> & { ChangeHouseType: HomeChange };
  NewLocation: Steps<Home & { newLocation: Text }> & { ChangeHouseType: HomeChange };
  /**
   * Date and hour are separate texts at the top level here, not a `WhenTold`.
   */
  TimeAndOther: Steps<{ date: string; hour: string; note: Text; additionalServices: MoveCleanings }>;
  AdditionalServices: { Back: { additionalServices: MoveCleanings } };
  TaskReview: Steps<
    Furniture & {
      currentLocation: Text;
      newLocation: Text;
      workingTime: { householdMoving: Text; cleanUpDepartureLocation: Text; cleanUpDestination: Text };
    }
  >;
  OverviewHomeMoving: {
    EditCurrentLocation: null;
    EditNewLocation: null;
    EditOversizedFurniture: null;
    EditWorkingTime: null;
  };

  /**
   * The schedule is joined into `workingTime`, next to date and time, while the note stays outside
   * it.
   */
  ChooseWorkingTime: Steps<{ workingTime: WhenTold & { weeklySchedule: Weekly }; note: Text }> & {
    ChooseTypeExecutionOrder: { type: string };
  };
  /**
   * Handed over as written; `redact` replaces a note that isn't empty with `YesNo.Yes`.
   */
  Note: Steps<{ note: Text }>;
  /**
   * A move and any other booking share these steps, so either record is accepted; the three ways
   * to change contacts tell nothing more.
   */
  ConfirmPayment: Steps<Confirmed | ConfirmedMove> & {
    ChangeInfo: null;
    ChangeInfoAtCurrentLocation: null;
    ChangeInfoAtNewLocation: null;
    SwitchToRegularBooking: null;
  };
  PostTaskPromotion: {
    Back: null;
    RedeemGift: null;
    /**
     * A typed code is required, a chosen one may be missing. `redact` lets `promotionCode` pass
     * even where it is digits alone.
     */
    WritePromotionCode: { promotionCode: string };
    ChoosePromotionCode: { promotionCode: Text };
  };
  PostTaskSuccess: {
    '': null;
    FollowTask: null;
    ViewTask: null;
    BackToHome: null;
    ChooseServiceType: { nextBookingService: string };
    ChooseNumberOfCustomer: { numberOfCustomer: number };
    Close: { nextBookingService: string };
  };

  // Once it is booked
  PostTaskCompleted: { ChangeTaskInfo: null; CancelTask: null; Close: null };
  ConsiderCancel: { Cancel: null; ChangeTime: null };
  CancelReason: { ChooseReason: { reason: string } };
  LastNotification: { Close: null; Agree: null };
}
/** The weekdays, or only whether it repeats. */
type Weekly = readonly number[] | boolean | null;
interface HomeChange {
  newHomeType: string;
  oldHomeType: string;
}

// --- Elsewhere --------------------------------------------------------------------------------------------------

type Volume = Record<'TurnOnVolume' | 'TurnOffVolume', null>;
/**
 * Seven actions, none of which tells anything more. A slide with further actions adds them with
 * `&`, as `FavoriteTasker` does.
 */
type Slide = Volume & Record<'Share' | 'Close' | 'Back' | 'Pause' | 'Next', null>;

/** mk_screen_view of the look back on the year: what each slide tells. */
export interface SlideViews {
  /**
   * Here the record follows the slide directly, with no action between them, because a view has
   * none.
   */
  Welcome: { ticketTier: Text };
  TotalTaskDone: { bookingsFreq: Text };
  ServiceUsing: null;
  FavoriteTasker: { haveFavTasker: boolean };
  zuRewardsTier: { zuRewardsTier: Text };
  Referral: { numberOfFriends: Count };
  Summary: { totalTaskDuration: Count };
}

/** mk_button_click */
export interface ButtonClicks {
  // The look back on the year; one of its slides has the name of a screen.
  Welcome: Slide;
  TotalTaskDone: Slide;
  ServiceUsing: Slide;
  zuRewardsTier: Slide;
  Referral: Slide;
  Summary: Slide;
  FavoriteTasker: Slide & {
    Introduction: null;
    Understand: null;
    /**
     * The ids go out together when the sheet is closed, not one by one as they are picked.
     */
    AddFavoriteTasker: { taskerIds: readonly string[]; action: 'Close' };
  };
  AddOption: { Next: { ResendForAnotherTasker: boolean } };

  // Games
  EventHome: Volume;
  Birthday: Volume & {
    Back: null;
    Share: null;
    Rules: null;
    Mission: null;
    History: null;
    Send: null;
    /**
     * The status is required, but the game may be missing.
     */
    PlayGame: { status: string; game: Text };
  };
  Mission: { Open: null; Close: null; DoTheTask: null };
  Tutorial: { Next: { step: number }; PlayGame: null; Send: null };
  Game1: { Back: null; ViewDetail: null };
  PopupDoneGame: { Next: null; OpenGiftReceiptHistory: null };
  PopUpWinGame9: { Next: null };
}

/**
 * One set for several sheets: the compiler accepts every action on each of them, so it won't
 * notice one that a sheet doesn't offer.
 */
type Sheet = Record<
  'Open' | 'Close' | 'DoTheTask' | 'CheckIn' | 'ChooseGiftReceiptHistory' | 'ChooseGiftTurnHistory' | 'ViewGiftDetail',
  null
>;
/** mk_game_campaign_click */
export interface GameClicks {
  EventTask: Sheet;
  EventGiftHistory: Sheet;
  EventGiftTurnHistory: Sheet;
  EventDailyCheckIn: Sheet;
  EventRules: { Open: null; Close: null };
  EventGift: { OpenGift: { option: 'Close' | 'ViewGiftDetail' } };
  Sharing: { Open: null };
}

interface Package {
  voucherType: Text;
  packageName: Text;
}
/** mk_button_click of the packages that points buy. */
export interface BundleClicks {
  /**
   * The cost is a number or missing here, whereas the savings packages below tell it as text.
   */
  zuRewards: { ChooseCard: Package & { cost: Count } };
  ListBundle: { ChooseCard: Package & { cost: Count } };
  /**
   * `trackingScreen` sends this `Back` when the customer returns from the bundle's details to the
   * rewards, so a second call for the same step would count it twice.
   */
  DetailNewVoucher: { ChooseThisPackage: null; Back: null };
  Confirm: { Back: null };
  ListRandomVoucher: { ChooseCard: null; Close: null };
}

/**
 * `packageName` is an object here, so a plain text, which `Package` takes, doesn't compile.
 */
interface Transaction {
  packageName: object;
  time: string;
  cost: string;
  status: Text;
}
/** mk_button_click of the savings packages. */
export interface PackageClicks {
  ListVoucher: { ChooseCard: Package & { description: Text; cost: string } };
  MyVoucher: { ChooseCard: Package & { description: Text; dueDate: Text; status: Text } };
  VoucherHistory: { ChooseCard: Package & { description: Text; expirationDate: Text } };
  DetailMyVoucher: { ChooseHistory: null };
  /**
   * The options are recorded word for word, in lower case and with the space.
   */
  DetailVoucherCancel: { Open: { option: 'close' | 'cancel package' } };
  TransactionHistory: { ChooseTransaction: Transaction };
  DetailTransactionHistory: { Back: Transaction; ChooseHelp: Transaction };
  VoucherBuySuccess: { ViewMyVoucher: null; BookTask: null };
}

/** mk_button_click by the id of the button. */
export type IdButton =
  | { buttonId: `btn_LandingPageSignInWith${'Apple' | 'Facebook' | 'Google'}` }
  | { buttonId: 'btn_LoginFormHome' | 'btn_BookingStep4' | 'btn_ResendOTP' | 'btn_BuyComboVoucher' }
  | { buttonId: 'btn_Rebooking'; screenName?: 'MessageList' }
  | { buttonId: 'btn_CallTaskerFav' | 'btn_DeleteFavTasker'; taskerId: string }
  | { buttonId: 'btn_BookingTaskWithTaskerFav'; taskerId: string; serviceName: string; action: 'Book' | 'Close' }
  | { buttonId: 'btn_PlayFairyTale' | 'btn_PauseFairyTale'; screenName: 'FairyTaleDetail' }
  /** The countries of the landing page. */
  | { buttonId: 'vietnam' | 'thailand' | 'indonesia' | 'malaysia' };

// --- The community ----------------------------------------------------------------------------------------------

interface OfPost {
  postId: string;
}
/**
 * Liking and its undoing are two actions, not one with a flag, and both need the post's id.
 */
type Liking = { Liked: OfPost; UnLiked: OfPost };
/**
 * Puts the record one level down, under `additionalInfo`, while ids, destinations and the like
 * stay at the top beside it.
 */
type Told<Info> = { additionalInfo: Info };
type Tags = Told<{ postTag: readonly Text[] }>;
interface Written {
  content: string;
  postTag: readonly Text[];
  images: readonly object[];
}
/**
 * Only a new post says whether it asks for help; `EditPost` takes `Written` without that.
 */
type Composed = Told<Written & { isNeedHelpPost: boolean }>;
type Searched = Told<{ searchText: string; sortKey: string }>;

/** Where posts stand. */
export type PostScreen = 'NewsFeeds' | 'NewsFeedsDetail' | 'UserCommunityProfile' | 'SearchRelevant' | 'SearchRecent';

/** community_click: all that is told beside screen and action. */
export interface CommunityClicks {
  WelcomeIntro: { Back: Tags & { destination: 'Home' } };
  ChooseContentIntro: {
    Back: Tags & { destination: 'Home' };
    Next: Tags & { destination: 'NewsFeeds' };
    /**
     * A single tag, the one just tapped; `Back` and `Next` tell the whole list under the same
     * name.
     */
    ChoosePostTag: Told<{ postTag: Text }>;
  };
  NewsFeeds: Liking & { AccessPostDetail: OfPost; Filter: { filterPostTag: Text }; Sort: { sortOption: string } };
  NewsFeedsDetail: Liking & { AccessPostDetail: OfPost };
  UserCommunityProfile: Liking & { AccessPostDetail: OfPost };
  /**
   * The tab is called 'MostRelevant' here but 'SearchRelevant' in `SearchResult`, so the two
   * values can't be swapped.
   */
  SearchRelevant: Liking & { AccessPostDetail: OfPost & { tab: 'MostRelevant' } };
  SearchRecent: Liking & { AccessPostDetail: OfPost & { tab: 'MostRecent' } };
  /**
   * `item` stands beside `additionalInfo`, not in it: it tells whether the search came from the
   * bar or from the recent ones.
   */
  CommunitySearch: { Search: Searched & { item: 'SearchBar' | 'RecentSearches' }; Back: Searched };
  SearchResult: { ChangeResultTab: Told<{ tab: 'SearchRelevant' | 'SearchRecent' | 'SearchEveryBody' }> };
  /**
   * Leaving, and thinking better of leaving, tell the same draft as posting it.
   */
  CreatePost: { CreateNewPost: Composed; Back: Composed; CancelBack: Composed };
  EditPost: { EditPost: Told<Written> };
  UserCommunityUpdateProfile: { UpdateProfile: null; ChangeBadge: null };
}
