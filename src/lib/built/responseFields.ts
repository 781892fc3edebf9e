// Built by scripts/responseFields.ts. Change the schemas in src/lib/records, not this file.
export const RESPONSE_FIELDS = `
user-asker?1 api-asker?19 booking?414 cancel-task?416 update-task?418 payment?422 community?424 event?437 pricing?443 promotion?452
validate-activation-code?2 set-password?3 update-social-info?3 login?3 login-google?3 login-facebook?3 login-apple?3 get-user?4 update-user-country?16 get-black-list-tasker?17 get-suggest-black-list?17 get-favourite-taskers?17 get-suggest-favourite-taskers?17 get-tasker-reviews?17
activationToken"
token" refreshToken" expiredAt"
name" phone" countryCode" emails?5 rankInfo?6 locations?7 hospitalLocations?7 housekeepingLocations?8 cities?10 taskNoteByServiceV3?11 vatInfo?12 voiceCallTokenV2?13 business?14
address" verified!
rankName" point# text{
address" country" city" district"
address" country" city" district" contact" phoneNumber" locationName" images?9
name" type" images[
city" country"
note"
companyEmail" companyName" taxCode" companyAddress"
status" token"
name" email" businessLicense?15 zuPay# businessServices[
name" url"
token" refreshToken"
badges?18
name" numOfBadges#
get-beauty-accessories?20 get-list-bundle-voucher?21 redeem-bundle-voucher?23 list-members-by-level?25 create-business-level?29 verify-members?31 get-total-topup-zupay?33 get-total-revoke-zupay?34 get-business-topup-setting-info?35 list-business-transactions?36 list-business-member-transactions?38 get-marketing-campaign?40 get-marketing-campaign-without-login?40 get-marketing-campaign-detail?40 get-special-campaign?40 asker-year-end-report?43 get-list-chat-v2?45 get-chat-list-chat-message-v2?48 load-more-messages?157 get-chat-history-by-task?48 get-list-payment?158 get-list-combo-voucher?161 get-combo-voucher-detail?161 get-free-combo-voucher?163 get-free-combo-voucher-th?164 get-list-combo-voucher-v2?161 get-list-user-combo-voucher?165 get-list-combo-voucher-transaction-histories?167 get-user-combo-voucher-detail?165 get-grocery-stores?168 grocery-get-categories?170 grocery-popular-products?174 grocery-find-product?173 grocery-get-shopping-cart?175 get-running-game-campaign?176 get-weekly-roll-call?216 get-history-receive-reward?217 get-history-receive-spin?218 get-notification-not-from-vindaro?219 get-rewards-for-book-task?220 get-promotion-payment-method?221 get-services-v2?223 get-reward-home-page?344 get-list-reward?220 get-special-incentive?220 get-rewards-flash-sale?345 get-rewards-for-you?220 get-reward-detail?220 redeem-gift?347 get-list-point-transaction-received?348 get-list-point-transaction-used?348 get-member-info?349 lixi-tasker?352 get-schedule-tasks?354 get-task-schedule-detail?354 get-all-settings?358 get-all-settings-without-login?358 get-support-city?377 check-compare-version-app?380 get-event-config?381 get-referral-setting?386 get-referral-friends?389 get-list-fairy-tale?391 get-subscriptions?392 get-detail-subscription-schedule?397 get-subscription-suggestion?399 get-survey-by-id?401 get-upcoming-tasks?64 get-history-tasks?64 get-task-detail?64 get-last-task?64 get-last-cleaning-task?64 get-tasks-to-rate?64 get-taskers-for-vote?404 get-financial-account?405 get-financial-transaction?406 get-detail-financial-transaction?408 get-outstanding-payment?412
title{ image" isDisabled!
title{ image" type" exchange?22
requiredPoint#
brandInfo?24 type" quantity#
image" text{
balance# levels[26
detail?27 nameText{ totalMember# members?28
name" amount#
name" phone" zuPay#
detail?30
amount#
users[32
phone"
zuPay# zuPayTopup# remain#
zuPay# zuPayRevoke# remain#
isNotEnoughMoney! nextTime" amount# remainingDay#
keyText{ totalAmount# transactions?37
name{ amount#
nameText{ amount# currency?39
code" sign"
image" title{ content{ subContent{ description{ promotion?41 primaryButtonConfig?42 secondaryButtonConfig?42
code"
text{
totalTaskDone# numberOfUsedService# totalFavouriteTasker# numberOfReferred# totalTaskDuration# totalAccumulatedzuPoint# accumulatedzuPointToMoney# rankInfo?44
rankName"
isRead! lastChatMessage?46 members?47
message"
name" avatar"
taskerInfo?49 members?50 messages?51 task?64 waitingTasksWithTasker?64 confirmedTasksWithTasker?64
name" avatar"
name" avatar"
user?50 videoSummary?52 location?53 requestData?54 callData?58 textActionData?59 messageBySystem?61 taskRequestData?62
link" duration#
latitude# longitude#
costDetail?55 extraMoneyV2?57
old?56 new?56
currency?39
extraMoney# amount#
duration#
text" actions?60
key" title{
key" title{ text{ actions?60
taskInfo{63
serviceText{ district" duration#
detailDeepCleaning?65 detailOfficeCleaning?66 detailCarpet?67 disinfectionDetail?69 detailIndustrialCleaning?70 detailHousekeeping?77 detailHostel?80 detailSofa?82 detailSofaTH?85 detailAirConditioner?92 detail?95 detailWashingMachine?96 detailWaterHeater?98 detailLaundry?99 cookingDetail?105 goMarketDetail?107 detailHomeMoving?111 detailChildCare?124 detailMassage?127 detailMakeup?132 detailHairStyling?143 detailNail?144 addons?145 requestVatInfo?12 service?146 dateOptions?147 taskPlace?114 costDetail?129 newCostDetail?129 originCurrency?39 sharedPromotion?148 acceptedTasker?17 forceTasker?149 requirements?150 rate?151 lixiInfo?152 askerComplaint?153 changeRequest?154 relatedTasks?155
areaDeepCleaning# numberOfTaskersDeepCleaning#
area# numberOfTaskers#
area?68
name" from# to#
area?68 spaceText{
homeType{71 services?74
type?72
name" text{ area{ optional?73
name" text{
name" text{ sofaType?75
name" text{ options[76
text{
name" text{ roomTypes[78 options?79
name" text{ quantity#
name" text{
rooms[81
area# quantity#
sofa?83 mattress?76 carpet?76 curtain?84
name" text{ typeSofa?76 stool?76 others?76
dryclean?76 washing?76
sofa?86 bed?87 carpet?88 curtain?89
name" text{ type[87
name" text{ quantity#
name" text{ type?87
name" text{ type[90
name" text{ quantity# prices?91
name" price#
type{73 quantity# options?93 services?94
name" quantity#
text{
type{73 quantity# options?93
name" text{ type{97
name" text{ options?73
name" text{ quantity# options?87
washing?100 dryClean?102 others?103
type" text{ dataV2?76 data?101
quantity#
type" text{ data[76
type" text{ dataV2?76 data?104
text"
numberEater# numberDish# dishDetail?106 taste?73
name"
placeSuperMarket?108 shoppingCart?110
type?109 address"
text{
text{ price# quantity#
oldHomeDetail?112 newHomeDetail?112 furniture?119 stepInProgress?121 homeMovingProcess?122 removableElectronic?76 waitingFeeSetting?123
addressDetail{113 homeType?115 options?118
address" taskPlace{114
country" city" district"
name" text{ type?116
name" text{ oldHomeCleaning?117 newHomeCleaning?117
bookTaskAfterHours#
name" text{ option?73
name" text{ options?120
name" text{ options[76
step# title{
step# title{ description{
maxWaitingTime# waitingFee#
numberOfChildren# detailChildren[125
weight# age{126
type# text{
packages[128
name" title{ thumbnail" option{73 costDetail?129 taskerInfo?131
currency?39 increaseReasons?130
key" value#
name" avatar"
packages[133
mainServices[134
name" title{ options?135 style?138 color?142 nailType?136
name" title{ nailType?136
name" title{ price# nailStyle{137
name" title{ price#
name" title{ options?139 learnMore?140
name" title{
title{ content[141
title{ description{
color" title{
packages[133
packages[133
cost#
text{
costDetail?129
promotionValue#
badges?18
type#
rate#
promotionAmount#
type" reason{ reportData{
costDetail?55 extraMoneyV2?57
tasks?156 oldHomeMovingSubTasks?156 newHomeMovingSubTasks?156
detailDeepCleaning?65 detailOfficeCleaning?66 detailCarpet?67 disinfectionDetail?69 detailIndustrialCleaning?70 detailHousekeeping?77 detailHostel?80 detailSofa?82 detailSofaTH?85 detailAirConditioner?92 detail?95 detailWashingMachine?96 detailWaterHeater?98 detailLaundry?99 cookingDetail?105 goMarketDetail?107 detailHomeMoving?111 detailChildCare?124 detailMassage?127 detailMakeup?132 detailHairStyling?143 detailNail?144 addons?145 requestVatInfo?12 service?146 dateOptions?147 taskPlace?114 costDetail?129 newCostDetail?129 originCurrency?39 sharedPromotion?148 acceptedTasker?17 forceTasker?149 requirements?150 rate?151 lixiInfo?152 askerComplaint?153 changeRequest?154
messages[51
cards[159 trueMoneyWallet?160 zuPayBalance#
type" number" holderName"
phoneNumber" countryCode"
title{ image" thumbnail" cost# currency{39 vouchers?162
title{ quantity# price#
detail?161
detail?161
title{ thumbnail" currency?39 vouchers?166
image" title{ quantity# remainQuantity#
title{ amount#
text{ type?169 address"
text{
categories[171 subCategories[172
text{
text{ products[173
text{ price#
text{
products[110
name" text{ giftCountToOpen# challenges?177 config{178
name" order#
general{179 presentUnboxing?183 puzzleGame?204 luckyDraw?213
floatIcon{ sharePostTag?180 missionList?181
text{
titleImage{ background" backgroundItem" backgroundTitle" buttonText{ mission[182
name" text{ description{ quantity#
background" treeImage" iconBack" iconReward" iconClose" iconNext" iconChecked" iconMuteOn" iconMuteOff" tutorialImage" footerImage" primaryBackgroundButtonSmall" primaryBackgroundButtonSmallDisabled" primaryBackgroundButtonBig" primaryBackgroundButtonBigDisabled" secondaryBackgroundButtonSmall" boxes[184 randomBoxImages?185 share?186 introduction{187 history{197 receiveGift{198 footer{199 giftEmpty{200 tutorial?201
image" width# height# x# y# zIndex#
image"
icon"
icon" background" titleImage{ backgroundColor" buttonText{ contents{188
info{189 rule{191 reward{194 note{196
titleImage{ contents[190
icon" text{
titleImage{ contents[192
title{ subTitle{ icon" backgroundColor" missions?193
text{ giftCountToOpen#
titleImage{ contents[195
title{ subTitle{
titleImage{ text{
titleImage{ background" buttonText{
background" backgroundHighlight" pressImage" receiveGiftText{ primaryButtonText{ secondaryButtonText{
wrapImage" numberOfTurnsImage"
title{ content{ buttonText{
step1?202 step2?203 step3?203 step4?203
title{ content{
title{ content{
background" backgroundPuzzle" backgroundWinner" backgroundModal" backgroundTutorial" backgroundAnswer" backgroundAnswerMultiple" buttonNumberOfPlay" buttonSmall" buttonMediumActive" buttonMediumDisable" buttonLargeActive" buttonLargeDisable" iconBack" iconMuteOn" iconMuteOff" iconLock" iconUnlock" iconNext" iconChevron" checkIn{205 completePuzzleImage[ share{206 introduction{207 objectText{208 quizGame{209 communityPost{210
iconCheckPass"
shareMessage{ text{ textTutorial{ icon"
title{ text{ textTutorial{ icon" background"
mission{ history{ underStand{ seeGift{ seePost{ seeMore{ seeProgramDetails{ continue{ playNow{ missionTutorial{ historyTutorial{ gameTutorial{ challenge1{
textOutOfTurns{ textCompletedThisChallenge{ textWinner{ textContentWinner{
hashTag{180 firstChallengeComplete{211 postThemes?212
title{ text{ background"
themeImageUrl"
numberOfSegments# wheel" wheelFrame" needle" iconNext" iconBack" iconReward" iconSpin" iconShare" iconClose" primaryBackgroundButton" secondaryBackgroundButton" header{ footer{ rewardList{ introduction{214 secondaryColor" rewards[215
icon"
name" title{ image" thumbnail"
isChecked!
title{ image"
title{ quantity#
type#
title{ image" from" brandInfo?24 point# offices?73
code" value{222
value#
city?224 postingLimits?228 requirements?229 addons?145 limitBookTaskDates?230 relatedServices?231 tetBookingDates?232 workingProcessV2?235 monthlyOptions?238 detailAreaV3?239 detailService?241 detailSofa?309 detailSofaTH?316 detail?322 disinfectionDetail?327 detailLaundry?329 detailCooking?336 estimatedAmountConfig?341 introService?342 services?343
name" numberOfChildInPercentage?225 younger6YearsBaseCost?226 older6YearsBaseCost?226 elderlyCareBaseCost?226 district?227
number# percentage#
duration# cost#
name" younger6YearsBaseCost?226 older6YearsBaseCost?226 elderlyCareBaseCost?226
from" to"
type# text{ icon" costByDuration?226
city" limitBookTaskDate#
text{ thumbnail"
bookTaskTime{233 note?234
fromDate"
title{ content[ detailNote{
overview?236 detail[237
name" value[
name" text{ workToDo[
duration#
value[240
area# numberOfTaskers# duration#
officeCleaning?242 carpetCleaning?244 industrialCleaning?250 housekeeping?261 washingMachine?266 waterHeater?272 ironing?276 homeMoving?279 massage?287 makeup?294 hairStyling?294 nail?294
areas[243
name" text{ options[240
city[245 workingProcess[247 kitsAndChemicals[248
name" area[246
name" from# to# price#
content{ workToDo{
text{ data[249
name" text{ description{ image"
city[251 kitsAndChemicals[248 workingProcess{257
name" homeType[252 services?254
name" text{ type[253
name" text{ optional?73 area[73
name" text{ description{ icon" sofaType?255
name" text{ options[256
name" text{ price#
typeHouse[258 process[259
text{
contents[260
workToDo[
city[262
name" homeTypes[263
name" text{ icon" roomTypes[264 options?265
name" text{ description{
name" text{ description{ icon" duration#
city[267
name" type[268
name" text{ image" type[269 workingProcess[271
name" text{ options?270
name" text{
title{ workToDo[
city[273
name" type[274 workingProcess{271
name" text{ options?275
name" text{ price#
city[277
name" options[278
title{ description{ duration#
city[280
name" homeType[281 options[283 furniture{284
name" text{ options[ type[282
name" text{ oldHomeCleaning{117 newHomeCleaning{117
name" text{ options?73
text{ type[285
name" text{ description{ options?286
name" text{ description{ options[73
introService{288 city[290 overview{ benefit{ workingProcess{ accessories[293
title{ description{ content[289
image" title{ description{ subContent[
name" packages[291
name" title{ content{ imageUrl" thumbnail" options[292
name" text{ price# duration#
title{ description{ image"
workingProcesses[295 termAndCondition{297 city[298
title{ steps[296
description{
content[
name" mainServices[299
name" title{ image" price# priceRange?300 nailType?301 options?304 chooseColor?305 categories?307
fromPrice# toPrice#
title{ description{ listType[302
name" title{ image" price# nailStyle[303
name" title{ image" price# priceRange?300
name" title{ image" price# priceRange?300 nailType?301
title{ colorList[306
color" title{
listStyle[308
name" title{ image" options?304 learnMore?140
city[310
name" sofa?311 mattress?313 carpet?313 curtain?314
name" text{ typeSofa?312 stool?312 others?73
name" text{
type" text{
dryclean?312 washing?315
type# text{
city[317
name" sofa?318 carpet?318 bed?73 curtain?319
name" text{ type[73
name" text{ type[320
name" text{ prices?321
name" price#
city[323
name" type[324
name" text{ services[325
name" text{ prices?326
price#
city[328
name" area[246
city[330
name" detail[331 emergencyFeePercent?334 emergencyFee?335
text{ dataV2?332 data?333
type" text{ price#
type" text{ data[332
from# to# percent#
fee# to#
eaterAndDishToDuration[337 goToMarket{338 haveFruit{339 numberEater{340 numberDish{340 taste[73
eater# dish# duration#
duration#
duration#
from# to# default#
min# max# estimatedAmount[
backgroundImage"
title{ description{ image" overviewImage"
listReward[345 numberRewardOfUser#
text{ rewards[346
title{ image" from" brandInfo?24 point#
code" data" source"
point# reason{
currentPoint# currentRankInfo{350 nextRankInfo?351 zuPointNote{
rankName" point# text{
rankName" point#
taskers[353 promotionAmount#
name"
service{355 weeklyRepeater[ scheduleDuration# address" taskPlace{114 task?356 forceAcceptTasker?357 costDetail?129 originCurrency?39 cookingDetail?105 detailHostel?80
text{
detailDeepCleaning?65 detailOfficeCleaning?66 detailCarpet?67 disinfectionDetail?69 detailIndustrialCleaning?70 detailHousekeeping?77 detailHostel?80 detailSofa?82 detailSofaTH?85 detailAirConditioner?92 detail?95 detailWashingMachine?96 detailWaterHeater?98 detailLaundry?99 cookingDetail?105 goMarketDetail?107 detailHomeMoving?111 detailChildCare?124 detailMassage?127 detailMakeup?132 detailHairStyling?143 detailNail?144 addons?145 requestVatInfo?12 service?146 dateOptions?147 taskPlace?114 costDetail?129 newCostDetail?129 originCurrency?39 sharedPromotion?148 acceptedTasker?17 forceTasker?149 requirements?150 rate?151 lixiInfo?152 askerComplaint?153 changeRequest?154 relatedTasks?155
name" avatar"
services[359 settingSystem?360 currency{39 favouriteServices[ subscriptionSetting?369 communitySetting?372 googleMapWebServiceKey" AWS3Config?375 cardPaymentConfig?376 isHaveEventConfig!
text{ shortText{ icon" thumbnail" city[224 postingLimits{228 requirements?229 addons?145 limitBookTaskDates?230 relatedServices?231 tetBookingDates?232 workingProcessV2?235 monthlyOptions?238 detailAreaV3?239 detailService?241 detailSofa?309 detailSofaTH?316 detail?322 disinfectionDetail?327 detailLaundry?329 detailCooking?336 estimatedAmountConfig?341 introService?342 services?343
loginWith[ minPostTaskTime# defaultTaskTime# paymentMethods{ numberOfTaskCanSeeRatingTasker# costForChooseTasker# referralValue# cancelTaskFee# rankSetting[361 giftSetting{364 inviteDeeplink{366 communityGroup{ campaignSetting{367 supportPhone" subscriptionPaymentInstruction[368
rankName" point# text{ color" privilege[362 webLink?363
icon" text{
url{
category[365
name" text{
socialTitle{ socialDescription{ socialImageLink{ defaultLanguage"
autoPlay! duration# loop!
city" bankName{ bankDepartment{ accountNumber" accountHolder"
numberOfDaysPostTaskFromNow# defaultTaskTime# discount[370
city" discountByMonth[371
month# discountPercentage#
postThemes?373 banner?374
themeImageUrl"
imageUrl"
keyPrefix" bucket" region" accessKey" secretKey"
publicKey"
name" key" timezone" district[378
name" key" subDistrict?379
name" key"
isShow! isForce! link"
name" paymentMethods[ appConfig{382
cacheImages?383 banner?384 iconSpecialBooking?385
image"
thumbnail{385
uri"
gifts[387
title{ description{ vouchers?388
title{ brandInfo{24
listFriends[390
avatar" phone" status"
title{ description{ image" audioUrl{
timezone" schedule[ duration# month# taskPlace{114 location{ address" description" addons?145 requirements?393 promotion?394 detailChildCare?124 detailOfficeCleaning?66 service?146 costDetail?395 forceAcceptTasker?396 requestVatInfo?12
type#
code"
cost# finalCost#
name" avatar"
service{398 timezone" duration# schedule[
text{
taskerInfo{400 timezone" schedule[ duration# month# taskPlace{114 location{ address" description"
name" avatar"
isSent! questions[402 reward{403
question{
promotionValue#
listFavTasker?17 taskerVoted?17
FMainAccount#
amount# source{407
name"
isReport! source{407 data?409
payment?410
cardInfo?411
number" type"
serviceText{ taskInfo{413 cost# currency"
address"
book-task-force-tasker?415 home-cleaning?415 deep-cleaning?415 office-cleaning?415 carpet-cleaning?415 industrial-cleaning?415 housekeeping-v2?415 sofa?415 disinfection?415 air-conditioner?415 washing-machine?415 water-heater?415 laundry?415 ironing?415 home-cooking?415 grocery-assistant?415 grocery-assistant-v3?415 home-moving?415 child-care?415 elderly-care?415 patient-care?415 massage?415 makeup?415 hair-styling?415 nail?415
isPrepayment! isPaid!
check-number-of-cancel?417
numberOfCanceledTasks#
get-update-date-time-extra-money?419 get-extra-money?420 get-increase-duration-extra-money?420 update-payment-method?421
extraMoney#
extraMoney# paymentMethod" currency{39
isPrepayment! isPaid!
prepay-task?423
payment{
get-user?425 insert-user?425 get-all-tags?180 get-owned-medals?426 get-profile?425 get-posts?428 get-post-detail?428 get-comments?430 search-post?428 search-user?425 get-user-posts?428 get-user-shared-posts?428 edit-post?428 comment-post?430 reply-comment?430 get-list-following?433 get-list-followers?434 get-notifications?435
name" avatar" bio" medalInUse?426 isVerifiedProfile! isFollowing! numberOfPosts# numberOfFollowing# numberOfFollowers# rankInfo?427
icon" text{
rankName"
content" tagInfos?180 postTheme?212 userInfo{429 isOwner! isLiked! isPinned! isHidden! numberOfLikes# numberOfComments# numberOfShares# shareByPostInfo?428 comments?430
name" avatar" isVerifiedProfile! isFollowing!
content" userInfo{431 mentions[432 isLiked! numberOfLikes# totalReply#
name" avatar" isVerifiedProfile!
name"
listFollowing[425 numberOfFollowing#
listFollowers[425 numberOfFollowers#
isRead! from?436 message{
avatar"
use-present-unboxing?438 use-lucky-draw-v2?439 get-challenge-quiz?440
title{ image"
segment# reward{215
questions[441
question{ answers?442
text{
task-date-options?444 home-cleaning?444 deep-cleaning?444 office-cleaning?444 carpet-cleaning?444 industrial-cleaning?444 housekeeping-v2?444 sofa?444 disinfection?444 air-conditioner-v2?444 washing-machine?444 water-heater?444 laundry?444 ironing?444 home-cooking?444 grocery-assistant?444 home-moving?444 child-care?444 elderly-care?444 patient-care?444 massage?444 makeup?444 hair-styling?444 nail?444 subscription?449 subscription-elderly-care?449 subscription-patient-care?449 subscription-child-care?449 subscription-office-cleaning?449
cost# finalCost# baseCost# duration# currency{39 increaseReasons?130 excludeTaskerFee?445 dateOptions?446 reason?448
name" text{ price# icon"
costDetail{447
cost# finalCost#
promotionCodeErrorCondition"
cost# finalCost# baseCost# duration# currency{39 increaseReasons?130 session# excludeTaskerFee?445 dateOptions?446 reason?448 pricing[450
costDetail{451
increaseReasons?130
check-post-task?453
promotion?454
code"
`;
