/*
 * Draws a card for one balance: an icon picked by `type`, the title, the amount and two things to
 * press. The information button opens a dialog whose content reads the user's business from the
 * store itself, so nothing is handed to it. The link below the amount puts `type` into the store
 * and then goes to the history screen with the member's id and `account`. The bare import of the
 * texts is there for its side effect, which registers wordings for `t`.
 */
import './texts';
import { StyleSheet } from 'react-native';
import { formatDate } from '@/lib/dates/dates';
import { tell } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import type { BusinessService } from '@/lib/records/business.ts';
import type { FinancialAccount } from '@/lib/records/money.ts';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { business } from '@/state/app/business';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { IconButton } from '../buttons/IconButton';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { Card } from '../layout/boxes';
import { CText } from '../text/CText';
import { useMoney } from './useMoney';

function ModalInformationBusiness() {
  const { t, locale } = useTranslations();
  const user = useAppSelector(AppSelector.user);
  // The empty object keeps the destructuring from throwing while there is no user or no business;
  // both fields are then undefined.
  const { name, joinedDate } = user?.business ?? {};
  // Label and value in the order shown. A row whose value is undefined or empty is left out below,
  // label and all.
  const facts: readonly [PlainKey, string | undefined][] = [
    ['INFO_ZUPAY_BUSINESS_NAME', name],
    ['INFO_ZUPAY_BUSINESS_CREATED_MEMBER', formatDate(locale, joinedDate, 'date')],
  ];
  return (
    <>
      {facts.map(([label, value]) =>
        value ? (
          <BlockView key={label} style={styles.fact}>
            <CText color={THEME.COLOR.black3}>{t(label)}</CText>
            <CText bold>{value}</CText>
          </BlockView>
        ) : null,
      )}
      <CText center>
        {t(user?.isBenefitMember ? 'INFO_ZUPAY_BUSINESS_IS_MEMBER' : 'INFO_ZUPAY_BUSINESS_IS_BUSINESS')}
      </CText>
    </>
  );
}

interface ZuPayBusinessItemProps {
  type: BusinessService;
  /**
   * Names an account and is no amount itself: it goes to the history screen unchanged, while
   * `balance` is what the card writes.
   */
  account: keyof FinancialAccount;
  title: string;
  /**
   * May be negative: below zero it is written in red, from zero on in the primary colour.
   */
  balance: number;
}

/** What a company has given to its member, and the way to what became of it. */
export default function ZuPayBusinessItem({ type, account, title, balance }: ZuPayBusinessItemProps) {
  const { t } = useTranslations();
  const money = useMoney();
  const dispatch = useAppDispatch();
  const memberId = useAppSelector(({ app }) => app.user?.member?._id ?? '');
  // The service is stored before the navigation starts; the other way round, the next screen could
  // render with the service chosen earlier.
  const open = () => {
    dispatch(business.actions.setBusinessService(type));
    go('HistoryTransaction', { _id: memberId, title: t('HISTORY_TRANSACTION.TITLE_MEMBER'), account });
  };
  const explain = () =>
    tell('TITLE_INFORMATION_ZUPAY_BUSINESS', { button: 'CLOSE', content: <ModalInformationBusiness /> });
  return (
    <Card style={styles.card} testID={`wallet_${type}`}>
      <BlockView row horizontal gap={THEME.MARGIN.small3}>
        <BlockView center round={32} backgroundColor={THEME.COLOR.lightGreen1}>
          <Icon name={type === 'zuBenefit' ? 'icBusinessMember' : 'icBusinessAccount'} size={18} />
        </BlockView>
        <CText flex>{title}</CText>
        <IconButton
          name="icInformation"
          size={20}
          label={t('TITLE_INFORMATION_ZUPAY_BUSINESS')}
          onPress={explain}
          style={styles.info}
        />
      </BlockView>
      <CText
        bold
        size={THEME.FONT_SIZE.large2}
        color={balance < 0 ? THEME.COLOR.red : THEME.PRIMARY_COLOR}
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {money(balance)}
      </CText>
      <Touchable onPress={open} style={styles.more} testID={`history_${type}`}>
        <CText bold color={THEME.SECONDARY_COLOR}>
          {t('HISTORY_TRANSACTION.SEE')}
        </CText>
        <Icon bold name="chevron-right" size={16} color={THEME.SECONDARY_COLOR} />
      </Touchable>
    </Card>
  );
}

/**
 * `info` takes back the empty part of IconButton's 44-point target. Its 20-point icon has (44 -
 * 20) / 2 = 12 points on each side, so -12 puts the ink on the row's right edge. Vertically 44 - 2
 * * 10 = 24 remain, less than the 32-point circle, so the button doesn't make the row higher.
 */
const styles = StyleSheet.create({
  card: { marginTop: THEME.MARGIN.medium2, paddingBottom: THEME.MARGIN.tiny2 },
  info: { marginVertical: -10, marginRight: -12 },
  more: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, alignSelf: 'flex-start' },
  fact: { paddingBottom: THEME.MARGIN.small2, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
});
