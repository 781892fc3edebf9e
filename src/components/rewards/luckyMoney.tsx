/*
 * Leads a customer through giving lucky money, from either side. sendLuckyMoney knows the receiver
 * and asks for a gift, giveToFavourite knows the gift and asks for a tasker, and both end in give.
 * The dialogs answer with an id or with a marker, MORE or ADD, that leads to another screen; an
 * empty answer ends the matter without giving. Buying with points leaves this flow for the rewards
 * screens and comes back through a callback that calls give.
 */
import './texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getGiftDetail, getMyRewards, liXiTaskerAPI } from '@/api/rewards';
import { getFavouriteTaskers } from '@/api/taskers';
import { markStale } from '@/lib/backend/answers';
import { REWARD_LIXI } from '@/lib/constants/rewards.ts';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { closeScreens, go } from '@/lib/navigation';
import type { Gift, LuckyMoneyAnswer, UserGift } from '@/lib/records/rewards.ts';
import type { Tasker } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, translate, useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Touchable } from '../buttons/Touchable';
import { FakeRadio } from '../choices/marks';
import { Picture } from '../images/Picture';
import { Needed } from '../inputs/needs';
import { BlockView } from '../layout/BlockView';
import { RichText } from '../panels/RichText';
import { SheetList } from '../panels/SheetList';
import { TaskerRow } from '../taskers/face';
import { CText } from '../text/CText';

// Lucky money for taskers around the Lunar New Year: one of the customer's gifts, or one that points buy first.

/** A tasker, or everybody who did a task. */
export type Receiver = { taskerId: string } | { taskId: string };
export type LuckyMoneyGiven = Partial<LuckyMoneyAnswer>;
export type OnGiven = (given: LuckyMoneyGiven) => unknown;

function Envelope({ amount }: { amount?: number }) {
  const { t } = useTranslations();
  const settings = useAppSelector(AppSelector.settings);
  // Neither a missing amount nor zero is worth a line, so the thanks then stand without a sum.
  if (!amount) return null;
  const sum = writeMoney(amount, getCurrency(settings, 2));
  return <RichText text={t('LI_XI_TET.ENVELOPE', { t: `**${sum}**` })} style={styles.centre} />;
}

/** Who has got how much. */
function LiXiSuccess({ listTasker = [], amount }: { listTasker?: LuckyMoneyAnswer['taskers']; amount?: number }) {
  const { t } = useTranslations();
  return (
    <BlockView horizontal gap={THEME.MARGIN.small3}>
      <Picture name="imgLiXi" width={150} />
      <CText center size={16}>
        {t('LI_XI_TET.THANKS')}
      </CText>
      <BlockView row wrap gap={THEME.MARGIN.small2} style={styles.names}>
        {listTasker.map(({ name }) => (
          <CText bold key={name} size={16} style={styles.name}>
            {name}
          </CText>
        ))}
      </BlockView>
      <Envelope amount={amount} />
    </BlockView>
  );
}

/**
 * The common last step. After a failure handleError takes over, with a text of its own for
 * GIFT_NOT_FOUND, and neither the thanks nor onGiven follow.
 */
async function give(giftId: string, to: Receiver, onGiven?: OnGiven): Promise<void> {
  // The receiver is spread into the request, which so carries either a taskerId or a taskId beside
  // the giftId.
  const result = await withLoading(() => liXiTaskerAPI({ giftId, ...to }));
  if (!result.isSuccess) return handleError(result.error, { GIFT_NOT_FOUND: 'LI_XI_TET.GIFT_GONE' });
  // The gift has been given, so an earlier answer of getGiftDetail for this id no longer holds.
  // This comes before the dialog, so it doesn't depend on when the customer closes that.
  markStale(getGiftDetail, giftId);
  const { taskers, promotionAmount } = result.data;
  await tell('LI_XI_TET.COMPLETED', {
    content: <LiXiSuccess listTasker={taskers} amount={promotionAmount} />,
    button: 'CLOSE',
  });
  // Runs after the dialog has been awaited; LuckyMoneyCard uses it to change from its offer to
  // thanks.
  onGiven?.(result.data);
}

/**
 * Travels the same way as a gift's id, as a plain string, so it must never equal one.
 */
const MORE = 'more';

function ListLiXi({ gifts, onChoose }: { gifts: readonly UserGift[]; onChoose: (giftId: string) => void }) {
  const { t, locale } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.small2}>
      {gifts.map(({ _id, title }, index) => (
        <Touchable key={_id} onPress={() => onChoose(_id)} style={styles.gift} testID={`luckyMoney_${index}`}>
          <Picture name="imgLiXi" height={44} />
          <CText bold flex>
            {getTextWithLocale(title, locale)}
          </CText>
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t('LI_XI_TET.SEND')}
          </CText>
        </Touchable>
      ))}
      <PrimaryButton
        title={t('LI_XI_TET.MORE')}
        type="outline"
        onPress={() => onChoose(MORE)}
        testID="luckyMoneyMore"
      />
    </BlockView>
  );
}

/** Points buy lucky money; it is given as soon as it is there, from where the customer began. */
const redeemFirst = (to: Receiver, onGiven?: OnGiven): void =>
  go('AllRewards', {
    categoryName: REWARD_LIXI,
    title: translate('LI_XI_TET.TITLE_REDEEM'),
    // Gets the answer to the purchase, whose data is the id of the new gift. The receiver and
    // onGiven are held by the closure, so the gift goes to whoever was meant before the purchase.
    handleRedeemSuccess({ data: giftId }) {
      // Both screens close first, so that what give shows appears where the customer began.
      closeScreens('AllRewards', 'RewardDetail');
      void give(giftId, to, onGiven);
    },
  });

/** The customer chooses a gift for somebody; whoever has none is led to where points buy one. */
export async function sendLuckyMoney(to: Receiver, onGiven?: OnGiven): Promise<void> {
  // A single page of at most 100 gifts is asked for; the dialog offers no others.
  const held = await withLoading(() => getMyRewards({ page: 1, limit: 100, filterBy: { incentiveType: REWARD_LIXI } }));
  if (!held.isSuccess) return handleError(held.error);
  const gifts = held.data;
  // With no gift to choose there is no dialog, and the way to the purchase opens at once.
  const giftId = gifts.length
    ? await ask<string>('LI_XI_TET.CONFIRMED', (choose) => <ListLiXi gifts={gifts} onChoose={choose} />)
    : MORE;
  // Must be tested before the general case: the marker is truthy too and would be sent as a gift's
  // id.
  if (giftId === MORE) redeemFirst(to, onGiven);
  else if (giftId) await give(giftId, to, onGiven);
}

/**
 * The counterpart of MORE among taskers: it stands for going to the list of favourites, and must
 * differ from every tasker's id.
 */
const ADD = 'add';

function ListFavTasker({ taskers, onChoose }: { taskers: readonly Tasker[]; onChoose: (taskerId?: string) => void }) {
  const { t } = useTranslations();
  // A press on a row only marks the tasker here. The choice leaves the dialog with the button
  // below the list.
  const [chosen, choose] = useState<string>();
  if (taskers.length === 0) {
    return (
      <BlockView horizontal gap={THEME.MARGIN.medium2}>
        <Picture name="favoriteTasker" width={150} height={150} />
        <CText center size={16}>
          {t('LI_XI_TET.CONTENT_EMPTY')}
        </CText>
        <PrimaryButton
          title={t('LI_XI_TET.ADD_TASKER')}
          onPress={() => onChoose(ADD)}
          style={styles.whole}
          testID="btnAddFavTasker"
        />
      </BlockView>
    );
  }
  // The hint is handed to Needed only while nobody is chosen; after that the text is false.
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <Needed text={!chosen && t('CHOICE_IS_REQUIRED')}>
        <SheetList frame={170} contentContainerStyle={styles.taskers}>
          {taskers.map((tasker) => {
            const isChosen = tasker._id === chosen;
            return (
              <Touchable
                key={tasker._id}
                role="radio"
                aria-checked={isChosen}
                aria-label={tasker.name}
                onPress={() => choose(tasker._id)}
                style={[styles.gift, isChosen && styles.chosen]}
                testID={`luckyTasker_${tasker.name}`}
              >
                <TaskerRow tasker={tasker} style={styles.fill} />
                <FakeRadio checked={isChosen} />
              </Touchable>
            );
          })}
        </SheetList>
      </Needed>
      <PrimaryButton title={t('LI_XI_TET.GIVE')} isSubmit onPress={() => onChoose(chosen)} testID="btnGiveLuckyMoney" />
    </BlockView>
  );
}

/** The customer chooses who gets this gift. */
export async function giveToFavourite(giftId: Gift['_id']): Promise<void> {
  const result = await withLoading(getFavouriteTaskers);
  if (!result.isSuccess) return handleError(result.error);
  // Leaves out companies as well as taskers who belong to one. The list can so become empty
  // although the customer has favourites, and the dialog then offers to add a tasker.
  const taskers = result.data.filter(({ isCompany, companyId }) => !isCompany && companyId === undefined);
  const taskerId = await ask<string>('LI_XI_TET.CONTENT_CONFIRM', (choose) => (
    <ListFavTasker taskers={taskers} onChoose={choose} />
  ));
  // Tested first for the same reason as MORE. No onGiven is passed on this way, so a caller can
  // only await the promise.
  if (taskerId === ADD) go('FavoriteListTasker');
  else if (taskerId) await give(giftId, { taskerId });
}

/**
 * The chosen style follows gift in the style array, so its border colour wins. The names hide
 * their overflow because iOS otherwise doesn't clip a text's background to the rounded corners.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  taskers: { gap: THEME.MARGIN.small2 },
  whole: { alignSelf: 'stretch' },
  centre: { textAlign: 'center', fontSize: 16 },
  names: { justifyContent: 'center' },
  name: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    overflow: 'hidden',
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  gift: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 68,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.COLOR.lightOrange2 },
});
