// What a field holds, by its name alone, as all records agree on it. Its test reads the records and says what is missing.

const names = (text: string): ReadonlySet<string> => new Set(text.trim().split(/\s+/));

/** Extras have a number as their `type`. Elsewhere it is a word, and words stay. */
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
