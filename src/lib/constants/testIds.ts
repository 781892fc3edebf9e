/** Test ids that several screens share; the automation suite finds its controls by them. */
export const TEST_ID = {
  CARD_ZU_REWARD: {
    CONTAINER_BTN: 'cardZuRewardBtn',
    REDEEM_BTN: 'cardZuRewardRedeemBtn',
    TITLE_TXT: 'cardZuRewardTitleTxt',
    POINT_TXT: 'cardZuRewardPointTxt',
  },
  MODAL_CONFIRM_REDEEM: {
    CONFIRM_BTN: 'modalConfirmRedeemConfirmBtn',
  },
  MODAL_REDEEM_SUCCESS: {
    CONFIRM_BTN: 'modalRedeemSuccessConfirmBtn',
    USE_BTN: 'modalRedeemSuccessUseBtn',
  },
  USER_REWARD_DETAIL_SCREEN: {
    TITLE_TXT: 'userRewardDetailTitleTxt',
    POINT_TXT: 'userRewardDetailPointTxt',
    END_TIME_TXT: 'userRewardDetailEndTimeTxt',
    REDEEM_BTN: 'userRewardDetailRedeemBtn',
    BOX_FLASH_SALE: 'userRewardBoxFlashSale',
  },
  MY_REWARD_DETAIL_SCREEN: {
    TITLE_TXT: 'myRewardDetailTitleTxt',
    PROMOTION_CODE_TXT: 'myRewardDetailPromotionCodeTxt',
    EXPIRE_DATE_TXT: 'myRewardDetailExpireDateTxt',
  },
  USER_REWARD_SCREEN: {
    ZU_POINT_BTN: 'userRewardZuZuPointBtn',
  },
  LANDING_PAGE_SCREEN: {
    CONTAINER: 'landingPageContainer',
    COUNTRY_BTN: 'landingPageCountryBtn',
    NEXT_BTN: 'landingPageNextBtn',
  },
  CHOOSE_LANGUAGE_HEADER: {
    BUTTON: 'chooseLanguageHeaderButton',
  },
  MODAL_CHOOSE_THE_LANGUAGE: {
    ITEM_BTN: 'modalChooseTheLanguageItemBtn',
  },
  INTRO_PAGE: {
    SKIP_BTN: 'introPageBtn',
  },
  SUBSCRIPTION: {
    BOOK_SUCCESS: 'subscriptionBookSuccess',
  },
  LASTED_TASK: {
    ACTION_TXT: 'lastedTaskActionTxt',
  },
  CATEGORIES_REWARD: {
    SCROLL_VIEW: 'categoriesRewardScrollView',
    ITEM_CATEGORY: 'categoriesRewardItemCategory-',
    TITLE_ITEM_CATEGORY: 'categoriesRewardTitleItemCategory-',
    BTN_FILTER: 'categoriesRewardBtnFilter',
    VIEW_MORE: 'categoriesRewardViewMore',
    LIST_ITEM_CATEGORY: 'categoriesListItemCategory',
  },
  HEADER_USER_REWARD: {
    LOGIN_BTN: 'headerUserRewardLoginBtn',
  },
  DETAIL_SAVINGS_PACKAGE: {
    LOGIN_BTN: 'loginBtn',
    HISTORY_BTN: 'historyBtn',
    CHOOSE_THIS_VOUCHER_BTN: 'chooseThisVoucherBtn',
  },
  LIST_VOUCHER_SAVINGS_PACKAGE: {
    ITEM: 'item-',
    ITEM_TITLE: 'itemTitle',
    ITEM_SUB_TITLE: 'itemSubTitle',
    DAY: 'day',
  },
  MY_VOUCHER_SAVINGS_PACKAGE: {
    TAB: 'myVoucherSavingsPackageTab',
  },
} as const;
