// Some servers send numbers as text. These field names hold a number in every record; the test compares them with the schemas.

const names = (text: string): ReadonlySet<string> => new Set(text.trim().split(/\s+/));

/** The `type` of an add-on is a number. In other records it is a word, which `clean` leaves as it is. */
export const NUMBERS = names(`
  FMainAccount HPFrom HPTo accumulatedzuPointToMoney additionalSeat amount area areaDeepCleaning avgRating balance
  baseCost basePrice bookTaskAfterHours budgetGoMarket cancelFee cancelPrepayTaskFeeInPercentage
  cancelPrepayTaskFeeMinimum cancelTaskFee cancelTaskFeeInPercentage cancellationFee cost costForChooseTasker count
  currentPoint defaultTaskTime depositMoney discountPercent discountPercentage dish distance duration eater
  estimatedAmount exchangedPoint expirationTime extraMoney fee finalCost fromPrice giftCountToOpen height lastScore
  lat latitude levelNumber limit limitBookTaskDate lng longitude max maxWaitingTime maximumPSI min minPostTaskTime
  minTaskOfSubscription minTopUp month newDuration newFinalCost newMonth numOfBadges numberDish numberEater
  numberOfCanceledTasks numberOfChildren numberOfComments numberOfDayDueDate numberOfDaysPostTaskFromNow
  numberOfFollowers numberOfFollowing numberOfLikes numberOfLuckyDraws numberOfMembers numberOfMissingCalls
  numberOfPosts numberOfReferred numberOfReview numberOfSegments numberOfShares numberOfTaskCanSeeRatingTasker
  numberOfTaskDone numberOfTaskers numberOfTaskersDeepCleaning numberOfUnreadMessages numberOfUsedService
  numberRewardOfUser order originalPoint page percent percentage point price pricePerSquare promotionAmount
  promotionValue quantity quantityCustomArea rate referralValue refund remain remainQuantity remainingDay
  requiredPoint requiredSpins round scheduleDuration score sdpMLineIndex segment session skip step taskDone tip
  toPrice topUpValue totalAccumulatedzuPoint totalAmount totalArea totalCost totalFavouriteTasker totalMember
  totalReply totalTaskDone totalTaskDuration type vat waitingFee weight width x y year zIndex zuPay
  zuPayBalance zuPayBenefit zuPayBusiness zuPayRevoke zuPayTopup
`);
