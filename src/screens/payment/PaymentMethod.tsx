/*
 * Lists the ways to pay that the settings hold for one purpose and hands the chosen one to the
 * opener's callback. The screen filters the settings by the opener's lists and by hasRow, then
 * takes a row component from SPECIAL or falls back to PlainMethod. A row adds its card, bank or
 * phone details to the option and calls the one shared submit, which works a single time. Cards
 * and balances are requested on mount and reach the rows through the store, so rows can fill in
 * after they first appear.
 */
import { useEffect, useRef } from 'react';
import { EmptyState } from '@/components/blocks/StatePage';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import {
  balanceOf,
  methodRow,
  PAYMENT_METHOD,
  type PaymentMethod,
  STATUS_CARD,
  TYPE_OF_PAYMENT,
} from '@/lib/constants/payments.ts';
import { closeScreens, go, type ScreenProps } from '@/lib/navigation';
import type { PaymentMethodSetting } from '@/lib/records/foundation.ts';
import type { PaymentMethodPromotion } from '@/lib/records/money.ts';
import {
  brandOfCard,
  describeCard,
  getPaymentFromSetting,
  hideCardNumber,
  type PaymentMethodOption,
  refusesCash,
  showTrueMoneyAccount,
} from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { type TextKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { getPaymentCardList, PaymentCardSelector } from '@/state/payments/cards';
import { FinancialAccountSelector, getFinancialAccount } from '@/state/payments/wallet';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { useSettingsOf } from '@/state/tasks/countrySettings';
import { indonesianBank } from './banks';
import { Choice, ChosenMark, MethodLink, MethodRow, type MethodRowProps } from './MethodRow';
import { writeOffer } from './methods';

/**
 * Shape of both the wallet chosen earlier and the linked one from the store, with the undefined
 * case taken off.
 */
type Wallet = NonNullable<PaymentMethodOption['walletInfo']>;

interface MethodProps {
  setting: PaymentMethodSetting;
  /**
   * An empty object when the opener passed no earlier choice. chosen.value is then undefined and
   * no row is marked.
   */
  chosen: Partial<PaymentMethodOption>;
  promotion?: PaymentMethodPromotion;
  submit: (option: PaymentMethodOption) => void;
  /**
   * Handed down because the business row offers further methods, which the screen's own filter has
   * not tested.
   */
  isAdmitted: (method: PaymentMethod) => boolean;
  serviceName?: string;
}

/** What every row begins with. */
function useRow({ setting, chosen, promotion }: MethodProps): MethodRowProps & { option: PaymentMethodOption } {
  // Callers split option off and spread the rest into MethodRow, so props written after the spread
  // win over those made here. The option carries a promotion code just when there is a promotion,
  // otherwise the key is absent.
  const { t } = useTranslations();
  // Holds the app's settings, from which getCurrency takes the currency for the offer's text.
  const currency = useAppSelector(AppSelector.settings);
  // The fallbacks below cover a name without a row. hasRow already drops such names from the
  // screen's list.
  const row = methodRow(setting.name);
  return {
    option: { value: setting.name, ...(promotion && { promotionPaymentMethodCode: promotion.code }) },
    picture: row?.icon,
    label: t(row?.label ?? 'PAYMENT_METHOD'),
    offer: writeOffer(t, promotion, getCurrency(currency, 2)),
    isSelected: chosen.value === setting.name,
    campaign: setting.campaign,
    labelTestID: `txtPaymentMethod${row?.name}`,
    testID: row?.testID ?? `paymentMethod${row?.name}`,
  };
}

/**
 * For methods that need no further details: a tap submits the option as it stands.
 */
function PlainMethod(props: MethodProps) {
  const { option, ...row } = useRow(props);
  return <MethodRow {...row} onPress={() => props.submit(option)} />;
}

/** Some services don't take the very first payment in cash. */
function Cash(props: MethodProps) {
  const { t } = useTranslations();
  const { option, ...row } = useRow(props);
  // serviceName comes from the opener, so the same customer can be refused cash for one service
  // and not for another.
  const isRefused = useAppSelector(({ app }) => refusesCash(app, props.serviceName));
  return (
    <MethodRow
      {...row}
      onPress={() => props.submit(option)}
      refusal={
        isRefused ? (
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.red} italic testID="txtDisabledCash">
            {t('PAYMENT_METHOD_CAN_NOT_USE')}
          </CText>
        ) : null
      }
      labelTestID="paymentCash"
    />
  );
}

/**
 * The head of this row is never marked and has no onPress. The cards below it are the choices, and
 * each brings its own cardInfo.
 */
function CreditCard(props: MethodProps) {
  const { t } = useTranslations();
  const { option, ...row } = useRow(props);
  // Filtered outside the selector on purpose: a selector that builds a new array looks changed
  // after each store update and would render the row again.
  const cards = useAppSelector(PaymentCardSelector.cards).filter(({ status }) => status === STATUS_CARD.active);
  const { chosen, submit } = props;
  return (
    <MethodRow {...row} isSelected={false} labelTestID="Visa/Master">
      {cards.map((card) => {
        // Three fields go into the option, while describeCard gets the whole record. In the label
        // an empty brand is filtered out, so the hidden number doesn't start with a stray space.
        const { _id, type, number } = card;
        return (
          <Choice
            key={_id}
            label={[brandOfCard(type), hideCardNumber(number)].filter(Boolean).join(' ')}
            detail={describeCard(card)}
            isSelected={chosen.value === PAYMENT_METHOD.card && chosen.cardInfo?._id === _id}
            onPress={() => submit({ ...option, cardInfo: { _id, type, number } })}
            testID={`card_${_id}`}
          />
        );
      })}
      <MethodLink isNew label={t('ADD_CARD')} onPress={() => go('AddCard')} testID="addCard" />
    </MethodRow>
  );
}

/**
 * A tap here doesn't submit yet. It opens BankList, and the bank picked there comes back through
 * the callback, is added to the option and goes to submit, which closes both screens.
 */
function BankTransfer(props: MethodProps) {
  const { locale } = useTranslations();
  const { option, ...row } = useRow(props);
  const { bankInfo } = props.chosen;
  // Without a name in the current language the first one present is used: a bank with vi and en
  // texts shows the vi one in any third language. With no bank chosen both parts are undefined and
  // the detail becomes an empty string.
  const fullName = bankInfo?.text?.[locale] ?? Object.values(bankInfo?.text ?? {})[0];
  const choose = () => go('BankList', { bankInfo, callback: (bank) => props.submit({ ...option, bankInfo: bank }) });
  return <MethodRow {...row} leads detail={[bankInfo?.name, fullName].filter(Boolean).join(' - ')} onPress={choose} />;
}

function TrueMoneyWallet(props: MethodProps) {
  const { t } = useTranslations();
  const { option, ...row } = useRow(props);
  const linked = useAppSelector(PaymentCardSelector.trueMoneyWallet);
  // A wallet chosen earlier wins over the linked one. Both can be missing, and then the row has no
  // onPress and the link below is the way in.
  const wallet: Wallet | undefined = props.chosen.walletInfo ?? linked;
  const isLinked = Boolean(wallet?.phoneNumber);
  // Shared by the tap on the row and the linking screen's callback. It copies named fields, so
  // nothing else of the wallet travels along, and isSave is present just when it is true.
  const submit = ({ phoneNumber, countryCode, isSave }: Wallet) =>
    props.submit({ ...option, walletInfo: { phoneNumber, countryCode, ...(isSave && { isSave: true }) } });
  return (
    <MethodRow
      {...row}
      detail={showTrueMoneyAccount(wallet?.phoneNumber)}
      onPress={wallet && isLinked ? () => submit(wallet) : undefined}
    >
      <MethodLink
        label={t(isLinked ? 'EDIT' : 'LINK_WALLET')}
        onPress={() => go('TrueMoneyWalletIntergrade', { callback: submit })}
        testID="integrateTrueMoney"
      />
    </MethodRow>
  );
}

/** Every bank gives an account of its own. */
function VirtualAccount(props: MethodProps) {
  const { setting, chosen, submit } = props;
  // The head is not a choice, so its mark is switched off below. The mark sits on the bank whose
  // name equals chosen.bank.
  const { option, ...row } = useRow(props);
  return (
    <MethodRow {...row} isSelected={false}>
      {setting.banks?.map(({ name, text }) => {
        // The settings decide which banks are offered, the constants supply their icons. A bank
        // found in the settings alone is skipped, and without any banks the row is just its head.
        const bank = indonesianBank(name);
        if (!bank) return null;
        return (
          <Choice
            key={name}
            label={text}
            picture={bank.icon}
            isSelected={chosen.bank === name}
            onPress={() => submit({ ...option, bank: name })}
            testID={`virtualAccount_${name}`}
          />
        );
      })}
    </MethodRow>
  );
}

interface AccountRowProps {
  icon: IconName;
  label: string;
  /**
   * The balance as finished text, currency included. The row does no formatting.
   */
  priceTxt: string;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * The chosen state is told twice: aria-checked for screen readers, the bold label and the mark for
 * the eye. An unchosen row shows a caret in place of the mark.
 */
const AccountRow = ({ icon, label, priceTxt, isSelected, onPress }: AccountRowProps) => (
  <Touchable role="radio" aria-checked={isSelected} onPress={onPress}>
    <BlockView row horizontal gap={12} style={{ minHeight: 52 }}>
      <BlockView center width={32} height={32} radius={16} backgroundColor={THEME.COLOR.lightGreen1}>
        <Icon name={icon} size={18} color={THEME.SECONDARY_COLOR} />
      </BlockView>
      <BlockView flex>
        <CText bold={isSelected}>{label}</CText>
        <CText bold color={THEME.PRIMARY_COLOR}>
          {priceTxt}
        </CText>
      </BlockView>
      {isSelected ? <ChosenMark /> : <Icon name="caret-right" size={16} bold />}
    </BlockView>
  </Touchable>
);

interface Account {
  method: PaymentMethod;
  label: TextKey;
  icon: IconName;
  /**
   * Names the field of the user that must be truthy for the account to be offered. An account
   * without a flag needs no membership.
   */
  flag?: 'isBenefitMember' | 'isFlexibleMember';
}

/**
 * Shown in this order, as far as the flags and the opener's lists let an account through.
 */
const ACCOUNTS: readonly Account[] = [
  {
    method: PAYMENT_METHOD.credit,
    label: 'PAYMENT_METHOD_INDIVIDUAL_ACCOUNT',
    icon: 'icUser',
  },
  {
    method: PAYMENT_METHOD.zupayBenefit,
    label: 'PAYMENT_METHOD_BENEFIT_ACCOUNT',
    icon: 'buildings',
    flag: 'isBenefitMember',
  },
  {
    method: PAYMENT_METHOD.zuPayBusiness,
    label: 'PAYMENT_METHOD_FLEXIBLE_ACCOUNT',
    icon: 'buildings',
    flag: 'isFlexibleMember',
  },
];

/** Members of a business have more than one account to pay from. */
function PaymentMethodBusiness(props: MethodProps) {
  const { t } = useTranslations();
  // The row's own option is set aside, because each account submits its own method.
  const { option: _, ...row } = useRow(props);
  const user = useAppSelector(AppSelector.user);
  const settings = useAppSelector(AppSelector.settings);
  // Read by the key balanceOf gives for a method. Where it gives none, the balance under
  // 'FMainAccount' is shown.
  const balances = useAppSelector(FinancialAccountSelector.financialAccount);
  // Both tests must pass. A customer with isBenefitMember alone, and no lists from the opener,
  // sees the individual and the benefit account. The individual one always passes here, since this
  // row stands under credit and would be missing if credit were not admitted.
  const offered = ACCOUNTS.filter(({ method, flag }) => (!flag || user?.[flag]) && props.isAdmitted(method));
  return (
    <MethodRow {...row} isSelected={false} testID="paymentMethodZupayBusiness">
      {offered.map(({ method, label, icon }) => (
        <AccountRow
          key={method}
          icon={icon}
          label={t(label)}
          priceTxt={writeMoney(balances?.[balanceOf(method) ?? 'FMainAccount'], getCurrency(settings, 2))}
          isSelected={props.chosen.value === method}
          onPress={() => props.submit({ value: method })}
        />
      ))}
    </MethodRow>
  );
}

/**
 * Two components rather than one with a condition inside, so customers without a business don't
 * subscribe to balances they are not shown. Boolean() keeps the selected value a plain true or
 * false, and other changes to the user don't render this again.
 */
function Wallets(props: MethodProps) {
  const isMember = useAppSelector(({ app }) => Boolean(app.user?.isBenefitMember || app.user?.isFlexibleMember));
  return isMember ? <PaymentMethodBusiness {...props} /> : <PlainMethod {...props} />;
}

/**
 * Methods without an entry get PlainMethod. The business accounts have none, as they are offered
 * inside Wallets, under credit.
 */
const SPECIAL: { [Method in PaymentMethod]?: (props: MethodProps) => React.JSX.Element } = {
  [PAYMENT_METHOD.cash]: Cash,
  [PAYMENT_METHOD.card]: CreditCard,
  [PAYMENT_METHOD.bankTransfer]: BankTransfer,
  [PAYMENT_METHOD.trueMoney]: TrueMoneyWallet,
  [PAYMENT_METHOD.virtualAccount]: VirtualAccount,
  [PAYMENT_METHOD.credit]: Wallets,
};

/** Partners are paid in their own apps, and a company’s money stands with the wallet. */
function hasRow(method: PaymentMethod): boolean {
  // A name without a row counts as a partner's and is dropped. Of the methods taken by 'wallet'
  // credit alone passes, and those taken by anything else but a partner pass too.
  const by = methodRow(method)?.taken.by ?? 'partner';
  return by !== 'partner' && (by !== 'wallet' || method === PAYMENT_METHOD.credit);
}

/** Hands the choice over once and returns to whoever asked, from however many screens above. */
function useSubmit({ route }: ScreenProps<'PaymentMethod'>) {
  // A ref changes at once, where state would wait for the next render. A second quick tap, or a
  // late callback from BankList, therefore already finds it true and does nothing.
  const isDone = useRef(false);
  return (option: PaymentMethodOption) => {
    if (isDone.current) return;
    isDone.current = true;
    route.params.callback(option);
    closeScreens('PaymentMethod', 'BankList', 'TrueMoneyWalletIntergrade');
  };
}

/** Every way to pay for the purpose of the opener. What that one does not admit is left out. */
export default function PaymentMethodScreen(props: ScreenProps<'PaymentMethod'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { type, paymentMethod: chosen = {}, whitelist, blacklist, serviceName } = props.route.params;
  // As long as there are no settings, the message about having no methods is held back, so a load
  // still under way isn't taken for an empty list.
  const settings = useSettingsOf(props.route.params);
  // Only bookings get these discounts.
  const promotions = useAppSelector(({ postTask }) =>
    type === TYPE_OF_PAYMENT.bookTask ? postTask.promotionPaymentMethod : null,
  );
  const submit = useSubmit(props);

  // Both requests start together and nothing waits for them. Their results show up through the
  // selectors in the rows.
  useEffect(() => {
    void dispatch(getFinancialAccount());
    void dispatch(getPaymentCardList());
  }, [dispatch]);

  // A missing or empty whitelist admits everything, and the blacklist has the last word: with cash
  // and card on the whitelist and card on the blacklist, just cash remains.
  const isAdmitted = (method: PaymentMethod) =>
    (!whitelist?.length || whitelist.includes(method)) && !blacklist?.includes(method);
  // The purpose is part of the settings path, so the same screen shows a different list for a
  // booking than for a top-up.
  const offered = getPaymentFromSetting<PaymentMethodSetting>(settings, `settingSystem.paymentMethods.${type}`).filter(
    ({ name }) => isAdmitted(name) && hasRow(name),
  );

  return (
    <Screen title={t('PAYMENT_METHOD')} contentStyle={{ paddingTop: THEME.MARGIN.medium }} testID="paymentMethods">
      {offered.length || !settings ? null : <EmptyState picture="imgCardEmpty" message={t('PAYMENT_METHOD_NONE')} />}
      <BlockView role="radiogroup" aria-label={t('PAYMENT_METHOD')}>
        {offered.map((setting) => {
          // The components are defined at module level, so a row keeps its identity between
          // renders. One created here would be mounted afresh each time.
          const Method = SPECIAL[setting.name] ?? PlainMethod;
          return (
            <Method
              key={setting.name}
              setting={setting}
              chosen={chosen}
              promotion={promotions?.find(({ applyFor }) => applyFor === setting.name)}
              submit={submit}
              isAdmitted={isAdmitted}
              serviceName={serviceName}
            />
          );
        })}
      </BlockView>
    </Screen>
  );
}
