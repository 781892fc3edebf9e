// Built by scripts/responseFields.ts. Change the schemas in src/lib/records, not this file.
export const RESPONSE_FIELDS = `
user-asker?1 api-asker?19 booking?415 cancel-task?423 update-task?425 payment?429 community?431 event?444 pricing?450 promotion?459
send-activation-code{ resend-activation-code{ send-password-reset-code{ validate-activation-code{2 set-password{3 update-social-info{3 login{3 login-google{3 login-facebook{3 login-apple{3 get-user?4 update-user-country{16 get-black-list-tasker?17 get-suggest-black-list?17 get-favourite-taskers?17 get-suggest-favourite-taskers?17 get-tasker-reviews=17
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
get-beauty-accessories?20 get-list-bundle-voucher?21 redeem-bundle-voucher?23 list-members-by-level{25 create-business-level{29 verify-members{31 get-total-topup-zupay{33 get-total-revoke-zupay{34 get-business-topup-setting-info{35 list-business-transactions?36 list-business-member-transactions?38 get-marketing-campaign?40 get-marketing-campaign-without-login?40 get-marketing-campaign-detail=40 get-special-campaign?40 asker-year-end-report?43 get-list-chat-v2?45 get-chat-list-chat-message-v2?48 load-more-messages{157 get-chat-history-by-task=48 translate-message{ get-tasker-services{ get-list-payment{158 get-list-combo-voucher?161 get-combo-voucher-detail=161 get-free-combo-voucher{163 get-free-combo-voucher-th{164 get-list-combo-voucher-v2?161 get-list-user-combo-voucher?165 get-list-combo-voucher-transaction-histories?167 get-user-combo-voucher-detail=165 get-grocery-stores?168 grocery-get-categories{170 grocery-popular-products?174 grocery-find-product?173 grocery-get-shopping-cart=175 get-running-game-campaign?176 get-weekly-roll-call?216 get-history-receive-reward?217 get-history-receive-spin?218 get-notification-not-from-vindaro?219 get-rewards-for-book-task?220 get-promotion-payment-method?221 get-services-v2?223 get-reward-home-page{345 get-list-reward?220 get-special-incentive?220 get-rewards-flash-sale{346 get-rewards-for-you?220 get-reward-detail=220 redeem-gift{348 get-gift-detail{ count-new-gift-v2{ get-list-point-transaction-received?349 get-list-point-transaction-used?349 get-member-info{350 share-gift{ lixi-tasker{353 get-schedule-tasks?355 get-task-schedule-detail?355 get-all-settings{359 get-all-settings-without-login{359 get-support-city?378 check-compare-version-app{381 get-event-config?382 get-referral-setting{387 get-referral-friends{390 get-list-fairy-tale?392 get-subscriptions?393 get-detail-subscription-schedule{398 get-subscription-suggestion?400 get-survey-by-id=402 asker-send-survey{ get-upcoming-tasks?64 get-history-tasks?64 get-task-detail?64 get-task-checklist{ get-last-task?64 get-last-cleaning-task?64 get-tasks-to-rate?64 get-taskers-for-vote{405 vote-tasker{ get-financial-account{406 get-financial-transaction?407 get-detail-financial-transaction{409 get-outstanding-payment?413
title{ image" isDisabled!
title{ image" type" exchange?22
requiredPoint#
brandInfo?24 type" quantity#
image" text{
balance# levels[26
detail?27 nameText{ totalMember# members[28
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
title{ image" thumbnail" cost# currency{39 vouchers[162
title{ quantity# price#
detail?161
detail?161
title{ thumbnail" currency?39 extendedHistories[ cancellationReasons[ vouchers[166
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
name" text{ giftCountToOpen# challenges[177 config{178
name" order#
general{179 presentUnboxing?183 puzzleGame?204 luckyDraw?213
floatIcon{ sharePostTag?180 missionList{181
text{
titleImage{ background" backgroundItem" backgroundTitle" buttonText{ mission[182
name" text{ description{ quantity#
background" treeImage" iconBack" iconReward" iconClose" iconNext" iconChecked" iconMuteOn" iconMuteOff" tutorialImage" footerImage" primaryBackgroundButtonSmall" primaryBackgroundButtonSmallDisabled" primaryBackgroundButtonBig" primaryBackgroundButtonBigDisabled" secondaryBackgroundButtonSmall" boxes[184 randomBoxImages[185 share{186 introduction{187 history{197 receiveGift{198 footer{199 giftEmpty{200 tutorial?201
image" width# height# x# y# zIndex#
image"
icon"
icon" background" titleImage{ backgroundColor" buttonText{ contents{188
info{189 rule{191 reward{194 note{196
titleImage{ contents[190
icon" text{
titleImage{ contents[192
title{ subTitle{ icon" backgroundColor" missions[193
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
city?224 postingLimits?228 requirements?229 addons?145 premiumOptions?230 limitBookTaskDates?231 relatedServices?232 tetBookingDates?233 workingProcessV2?236 monthlyOptions?239 detailAreaV3?240 detailService?242 detailSofa?310 detailSofaTH?317 detail?323 disinfectionDetail?328 detailLaundry?330 detailCooking?337 estimatedAmountConfig?342 introService?343 services?344
name" numberOfChildInPercentage?225 younger6YearsBaseCost?226 older6YearsBaseCost?226 elderlyCareBaseCost?226 district?227
number# percentage#
duration# cost#
name" younger6YearsBaseCost?226 older6YearsBaseCost?226 elderlyCareBaseCost?226
from" to"
type# text{ icon" costByDuration[226
applyForCities[
city" limitBookTaskDate#
text{ thumbnail"
bookTaskTime{234 note?235
fromDate"
title{ content[ detailNote{
overview?237 detail[238
name" value[
name" text{ workToDo[
duration#
value[241
area# numberOfTaskers# duration#
officeCleaning?243 carpetCleaning?245 industrialCleaning?251 housekeeping?262 washingMachine?267 waterHeater?273 ironing?277 homeMoving?280 massage?288 makeup?295 hairStyling?295 nail?295
areas[244
name" text{ options[241
city[246 workingProcess[248 kitsAndChemicals[249
name" area[247
name" from# to# price#
content{ workToDo{
text{ data[250
name" text{ description{ image"
city[252 kitsAndChemicals[249 workingProcess{258
name" homeType[253 services[255
name" text{ type[254
name" text{ optional[73 area[73
name" text{ description{ icon" sofaType[256
name" text{ options[257
name" text{ price#
typeHouse[259 process[260
text{
contents[261
workToDo[
city[263
name" homeTypes[264
name" text{ icon" roomTypes[265 options[266
name" text{ description{
name" text{ description{ icon" duration#
city[268
name" type[269
name" text{ image" type[270 workingProcess[272
name" text{ options[271
name" text{
title{ workToDo[
city[274
name" type[275 workingProcess{272
name" text{ options[276
name" text{ price#
city[278
name" options[279
title{ description{ duration#
city[281
name" homeType[282 options[284 furniture{285
name" text{ options[ type[283
name" text{ oldHomeCleaning{117 newHomeCleaning{117
name" text{ options[73
text{ type[286
name" text{ description{ options[287
name" text{ description{ options[73
introService{289 city[291 overview{ benefit{ workingProcess{ accessories[294
title{ description{ content[290
image" title{ description{ subContent[
name" packages[292
name" title{ content{ imageUrl" thumbnail" options[293
name" text{ price# duration#
title{ description{ image"
workingProcesses[296 termAndCondition{298 city[299
title{ steps[297
description{
content[
name" mainServices[300
name" title{ image" price# priceRange?301 nailType?302 options[305 chooseColor?306 categories?308
fromPrice# toPrice#
title{ description{ listType[303
name" title{ image" price# nailStyle[304
name" title{ image" price# priceRange?301
name" title{ image" price# priceRange?301 nailType?302
title{ colorList[307
color" title{
listStyle[309
name" title{ image" images[ options[305 learnMore?140
city[311
name" sofa[312 mattress[314 carpet[314 curtain?315
name" text{ typeSofa[313 stool[313 others[73
name" text{
type" text{
dryclean[313 washing[316
type# text{
city[318
name" sofa[319 carpet[319 bed[73 curtain[320
name" text{ type[73
name" text{ type[321
name" text{ prices[322
name" price#
city[324
name" type[325
name" text{ services[326
name" text{ prices[327
price#
city[329
name" area[247
city[331
name" detail[332 emergencyFeePercent[335 emergencyFee[336
text{ dataV2[333 data[334
type" text{ price#
type" text{ data[333
from# to# percent#
fee# to#
eaterAndDishToDuration[338 goToMarket{339 haveFruit{340 numberEater{341 numberDish{341 taste[73
eater# dish# duration#
duration#
duration#
from# to# default#
min# max# estimatedAmount[
backgroundImage"
title{ description{ image" overviewImage"
listReward[346 numberRewardOfUser#
text{ rewards[347
title{ image" from" brandInfo?24 point#
code" data" source"
point# reason{
currentPoint# currentRankInfo{351 nextRankInfo?352 zuPointNote{
rankName" point# text{
rankName" point#
taskers[354 promotionAmount#
name"
service{356 weeklyRepeater[ scheduleDuration# address" taskPlace{114 task?357 forceAcceptTasker?358 costDetail?129 originCurrency?39 cookingDetail?105 detailHostel?80
text{
detailDeepCleaning?65 detailOfficeCleaning?66 detailCarpet?67 disinfectionDetail?69 detailIndustrialCleaning?70 detailHousekeeping?77 detailHostel?80 detailSofa?82 detailSofaTH?85 detailAirConditioner?92 detail?95 detailWashingMachine?96 detailWaterHeater?98 detailLaundry?99 cookingDetail?105 goMarketDetail?107 detailHomeMoving?111 detailChildCare?124 detailMassage?127 detailMakeup?132 detailHairStyling?143 detailNail?144 addons?145 requestVatInfo?12 service?146 dateOptions?147 taskPlace?114 costDetail?129 newCostDetail?129 originCurrency?39 sharedPromotion?148 acceptedTasker?17 forceTasker?149 requirements?150 rate?151 lixiInfo?152 askerComplaint?153 changeRequest?154 relatedTasks?155
name" avatar"
services[360 settingSystem?361 currency{39 favouriteServices[ subscriptionSetting?370 communitySetting?373 googleMapWebServiceKey" AWS3Config?376 cardPaymentConfig?377 isHaveEventConfig!
text{ shortText{ icon" thumbnail" city[224 postingLimits{228 requirements?229 addons?145 premiumOptions?230 limitBookTaskDates?231 relatedServices?232 tetBookingDates?233 workingProcessV2?236 monthlyOptions?239 detailAreaV3?240 detailService?242 detailSofa?310 detailSofaTH?317 detail?323 disinfectionDetail?328 detailLaundry?330 detailCooking?337 estimatedAmountConfig?342 introService?343 services?344
loginWith[ minPostTaskTime# defaultTaskTime# paymentMethods{ numberOfTaskCanSeeRatingTasker# costForChooseTasker# referralValue# cancelTaskFee# rankSetting[362 giftSetting{365 inviteDeeplink{367 communityGroup{ campaignSetting{368 supportPhone" subscriptionPaymentInstruction[369
rankName" point# text{ color" privilege[363 webLink?364
icon" text{
url{
category[366
name" text{
socialTitle{ socialDescription{ socialImageLink{ defaultLanguage"
autoPlay! duration# loop!
city" bankName{ bankDepartment{ accountNumber" accountHolder"
numberOfDaysPostTaskFromNow# defaultTaskTime# discount[371
city" discountByMonth[372
month# discountPercentage#
postThemes?374 banner?375
themeImageUrl"
imageUrl"
keyPrefix" bucket" region" accessKey" secretKey"
publicKey"
name" key" timezone" district[379
name" key" subDistrict?380
name" key"
isShow! isForce! link"
name" paymentMethods[ appConfig{383
cacheImages?384 banner?385 iconSpecialBooking?386
image"
thumbnail{386
uri"
gifts[388
title{ description{ vouchers[389
title{ brandInfo{24
listFriends[391
avatar" phone" status"
title{ description{ image" audioUrl{
timezone" schedule[ duration# month# taskPlace{114 location{ address" description" addons?145 requirements?394 promotion?395 detailChildCare?124 detailOfficeCleaning?66 service?146 costDetail?396 forceAcceptTasker?397 requestVatInfo?12
type#
code"
cost#
name" avatar"
service{399 timezone" duration# schedule[
text{
taskerInfo{401 timezone" schedule[ duration# month# taskPlace{114 location{ address" description"
name" avatar"
isSent! questions[403 reward{404
question{
promotionValue#
listFavTasker?17 taskerVoted?17
FMainAccount#
amount# source{408
name"
isReport! source{408 data?410
payment?411
cardInfo?412
number" type"
serviceText{ taskInfo{414 cost# currency"
address"
book-task-force-tasker{416 home-cleaning{416 deep-cleaning{416 office-cleaning{416 carpet-cleaning{416 industrial-cleaning{416 housekeeping-v2{416 sofa{416 disinfection{416 air-conditioner{416 washing-machine{416 water-heater{416 laundry{416 ironing{416 home-cooking{416 grocery-assistant{416 grocery-assistant-v3{416 home-moving{416 child-care{416 elderly-care{416 patient-care{416 massage{416 makeup{416 hair-styling{416 nail{416 subscription?417 subscription-elderly-care?419 subscription-patient-care?420 subscription-child-care?421 subscription-office-cleaning?422
isPrepayment! isPaid!
data?418
detail?161
data?418
data?418
data?418
data?418
check-number-of-cancel{424 check-cancel-fee{ cancel-task{ cancel-task-subscription{
numberOfCanceledTasks#
get-update-date-time-extra-money{426 get-tasker-free-time{ get-extra-money{427 get-increase-duration-extra-money{427 update-payment-method{428
extraMoney#
extraMoney# paymentMethod" currency?39
isPrepayment! isPaid!
integrate-card{ pay-combo-voucher?418 pay-combo-voucher-indo?418 repay-subscription?418 prepay-task{430 adyen-get-challenge-shopper{ top-up-credit?418 recharge-payment?418
payment{
get-user=432 insert-user=432 get-all-tags?180 get-owned-medals?433 get-profile=432 get-posts?435 get-post-detail=435 get-comments?437 search-post?435 search-user?432 get-user-posts?435 get-user-shared-posts?435 create-post{ edit-post=435 share-post{ comment-post?437 reply-comment?437 get-list-following{440 get-list-followers{441 get-notifications?442
name" avatar" bio" medalInUse?433 isVerifiedProfile! isFollowing! numberOfPosts# numberOfFollowing# numberOfFollowers# rankInfo?434
icon" text{
rankName"
content" tagInfos?180 postTheme?212 userInfo{436 isOwner! isLiked! isPinned! isHidden! numberOfLikes# numberOfComments# numberOfShares# shareByPostInfo?435 comments?437
name" avatar" isVerifiedProfile! isFollowing!
content" userInfo{438 mentions[439 isLiked! numberOfLikes# totalReply#
name" avatar" isVerifiedProfile!
name"
listFollowing[432 numberOfFollowing#
listFollowers[432 numberOfFollowers#
isRead! from?443 message{
avatar"
use-present-unboxing{445 use-lucky-draw-v2{446 get-challenge-quiz{447 submit-challenge-quiz{
title{ image"
segment# reward{215
questions[448
question{ answers?449
text{
task-date-options{451 home-cleaning{451 deep-cleaning{451 office-cleaning{451 carpet-cleaning{451 industrial-cleaning{451 housekeeping-v2{451 sofa{451 disinfection{451 air-conditioner-v2{451 washing-machine{451 water-heater{451 laundry{451 ironing{451 home-cooking{451 grocery-assistant{451 home-moving{451 child-care{451 elderly-care{451 patient-care{451 massage{451 makeup{451 hair-styling{451 nail{451 subscription{456 subscription-elderly-care{456 subscription-patient-care{456 subscription-child-care{456 subscription-office-cleaning{456
cost# baseCost# duration# currency{39 increaseReasons?130 excludeTaskerFee?452 dateOptions?453 reason?455
name" text{ price# icon"
costDetail{454
cost#
promotionCodeErrorCondition"
cost# baseCost# duration# currency{39 increaseReasons?130 session# excludeTaskerFee?452 dateOptions?453 reason?455 pricing[457
costDetail{458
increaseReasons?130
check-post-task{460
promotion?461
code"
`;
