/*
 * Shows lucky money in three places, and each of them draws nothing unless useHasLuckyMoney
 * agrees. The news only informs, while the banner and the card carry a SendButton that starts
 * sendLuckyMoney. The card passes its own state setter as onGiven, so the answer to a finished
 * gift turns its offer into thanks. The banner passes no callback and stays as it is until it is
 * closed.
 */
import './texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { HAS_EXTRAS } from '@/lib/constants/countries.ts';
import { REWARD_LIXI } from '@/lib/constants/rewards.ts';
import { byCountry } from '@/lib/globals';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { useMoney } from '../business/useMoney';
import { PillButton } from '../buttons/PillButton';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Detail } from '../text/Detail';
import { type LuckyMoneyGiven, type OnGiven, type Receiver, sendLuckyMoney } from './luckyMoney';

// Where customers are reminded of lucky money for their taskers, around the Lunar New Year.

/** Whether the country has it at the moment. */
const useHasLuckyMoney = (): boolean => {
  // Settings may be absent at any level of this path. The empty list then makes the answer no,
  // instead of an error at the first render.
  const { category = [] } = useAppSelector(AppSelector.settings)?.settingSystem?.giftSetting ?? {};
  // Both must hold: a gift category of that name in the settings, and a yes from byCountry.
  return category.some(({ name }) => name === REWARD_LIXI) && byCountry(HAS_EXTRAS);
};

const Envelope = () => <Picture name="imgLiXi" height={40} />;

/** Over the customer's favourites: it is given in the chat with one of them. */
export function LuckyMoneyNews() {
  const { t } = useTranslations();
  if (!useHasLuckyMoney()) return null;
  return (
    <BlockView style={[styles.card, styles.news]} testID="luckyMoneyNews">
      <Envelope />
      <CText bold flex>
        {t('LI_XI_TET.CONTENT_BANNER')}
      </CText>
    </BlockView>
  );
}

/** In the chat with a favourite tasker, until it is closed. Nothing for who works for a company. */
export function LuckyMoneyBanner({ taskerId }: { taskerId: string }) {
  const { t } = useTranslations();
  // Kept in this component alone, so a banner that is mounted anew is open again.
  const [isOpen, setOpen] = useState(true);
  // The hook stands before isOpen on purpose: the other way round, a closed banner would skip it,
  // and React fails when a component calls fewer hooks than in the render before.
  if (!useHasLuckyMoney() || !isOpen) return null;
  return (
    <BlockView style={[styles.card, styles.banner]} testID="luckyMoneyBanner">
      <Envelope />
      <CText bold flex>
        {t('LI_XI_TET.CONTENT_BANNER')}
      </CText>
      <SendButton title={t('LI_XI_TET.LI_XI_NOW')} to={{ taskerId }} />
      <Touchable
        aria-label={t('CLOSE')}
        onPress={() => setOpen(false)}
        style={styles.close}
        testID="btnCloseLuckyMoney"
      >
        <Icon bold name="x" size={16} color={THEME.COLOR.black3} />
      </Touchable>
    </BlockView>
  );
}

/**
 * The receiver goes on unchanged: the banner names one tasker, the card names a task and so
 * everybody who did it.
 */
const SendButton = ({ title, to, onGiven }: { title: string; to: Receiver; onGiven?: OnGiven }) => (
  <PillButton isOnNote title={title} onPress={() => sendLuckyMoney(to, onGiven)} testID="btnSendLuckyMoney" />
);

interface LuckyMoneyCardProps {
  taskId: string;
  /** What the task's taskers have got already. */
  given?: { promotionAmount?: number; totalAmount?: number };
}

/** Beside the rating of a task: lucky money for who did it, or thanks for it. */
export function LuckyMoneyCard({ taskId, given }: LuckyMoneyCardProps) {
  const { t } = useTranslations();
  const [own, setOwn] = useState<LuckyMoneyGiven>();
  // What was given from this card goes before the prop, which may still tell the state from
  // before. The prop counts only with an amount in it: { promotionAmount: 0 } leaves the offer
  // standing, { totalAmount: 50000 } shows thanks.
  const shown = own ?? (given?.promotionAmount || given?.totalAmount ? given : undefined);
  if (!useHasLuckyMoney()) return null;
  return (
    <BlockView style={styles.card} testID="luckyMoneyCard">
      <Envelope />
      <BlockView flex gap={2}>
        <CText bold>{t(shown ? 'LI_XI_TET.THANKS' : 'LI_XI_TET.TITLE')}</CText>
        {shown ? <GivenAmount {...shown} /> : <Detail>{t('LI_XI_TET.DESCRIPTION')}</Detail>}
      </BlockView>
      {shown ? null : <SendButton title={t('LI_XI_TET.SEND')} to={{ taskId }} onGiven={setOwn} />}
    </BlockView>
  );
}

function GivenAmount({ promotionAmount, totalAmount }: { promotionAmount?: number; totalAmount?: number }) {
  const money = useMoney();
  // The total stands in only where promotionAmount is null or undefined. Without an amount nothing
  // is drawn, and the thanks above stand alone.
  const amount = promotionAmount ?? totalAmount;
  return amount ? (
    <CText bold testID="luckyMoneyGiven">
      {money(amount)}
    </CText>
  ) : null;
}

/**
 * The close button is positioned absolutely and takes no room in the row. The banner's right
 * padding of 44 equals the button's width and keeps SendButton from lying under it, so change both
 * together.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 72,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.small3,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MEDIUM,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
  banner: { marginHorizontal: THEME.MARGIN.medium2, marginBottom: THEME.MARGIN.small2, paddingRight: 44 },
  news: { marginBottom: THEME.MARGIN.medium2 },
  close: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
