/*
 * Draws a row for the stored user's company and, once that is active, a box with its members and
 * money. A press goes through `lookAgain`, which first fetches the user anew if the company isn't
 * active yet, and then `openBusiness`, which picks the screen by status.
 */
import './texts';
import { StyleSheet } from 'react-native';
import { go, replaceWith } from '@/lib/navigation';
import type { User } from '@/lib/records/account.ts';
import { THEME } from '@/lib/theme';
import { translate, useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { getUserInfo } from '@/state/session/appData';
import { store, useAppSelector } from '@/state/store';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { useMoney } from './useMoney';

/** One that isn't open yet may be by now. */
async function lookAgain(user: User): Promise<void> {
  // Without a company there is nothing to wait for, so that case counts as open too and goes on
  // without a request.
  const isOpen = !user.business || user.business.status === 'ACTIVE';
  const result = isOpen ? null : await withLoading(() => store.dispatch(getUserInfo()));
  // If nothing was fetched or the request failed, the user known at the press decides, so the
  // press still leads somewhere.
  openBusiness((result?.isSuccess && result.data) || user);
}

function openBusiness({ business, isBusinessAdmin }: User): void {
  if (!business) return go('IntroRegisterBusinessAccount');
  // An active company opens its profile only for an admin. Other members pass this line and the
  // next check sends them to `InfoRegisterBusinessAccount`.
  if (business.status === 'ACTIVE' && isBusinessAdmin) return go('BusinessProfile');
  // Good news is told as such; the others read how it stands.
  if (business.status !== 'REGISTERED' && business.status !== 'VERIFYING') return go('InfoRegisterBusinessAccount');
  // Reached only with `REGISTERED` or `VERIFYING`.
  return go('Success', {
    image: 'imgSuccess',
    title: translate('BUSINESS_ACCOUNT.REGISTER_BUSINESS_SUCCESS'),
    subTitle: translate('BUSINESS_ACCOUNT.REGISTER_NEXT'),
    titleButtonBottom: translate('BUSINESS_ACCOUNT.VIEW_INFO_REGISTER'),
    btnBottomTestID: 'btnSuccess',
    onPress: () => replaceWith('InfoRegisterBusinessAccount'),
  });
}

/** The account tab's way to the customer's company, or to one that is still to be registered. */
export default function BusinessAccountItem() {
  const { t } = useTranslations();
  const money = useMoney();
  const user = useAppSelector(AppSelector.user);
  // Must stay below the hooks, which React needs in the same order at every draw, with or without
  // a user.
  if (!user) return null;
  const { business } = user;
  // A missing number counts as 0, and 0 shows the text for an empty company instead of a count.
  const members = business?.numberOfMembers ?? 0;
  // The title depends on there being a company at all, the box on its being `ACTIVE`: one still
  // being checked has the title but no box.
  return (
    <BlockView>
      <Touchable onPress={() => lookAgain(user)} testID="btnBusinessAccountItem" style={styles.row}>
        <Icon name="icBusinessAccount" color={THEME.COLOR.black3} />
        <CText flex numberOfLines={2}>
          {t(business ? 'BUSINESS_ACCOUNT.TITLE' : 'BUSINESS_ACCOUNT.CREATE')}
        </CText>
        <Icon bold name="chevron-right" size={16} color={THEME.COLOR.grey} />
      </Touchable>
      {business?.status === 'ACTIVE' ? (
        <BlockView row jBetween wrap style={styles.company}>
          <CText color={THEME.COLOR.black3}>
            {members ? t('BUSINESS_ACCOUNT.MEMBER', { count: members }) : t('BUSINESS_ACCOUNT.EMPTY_MEMBER')}
          </CText>
          <CText bold>{money(business.zuPay)}</CText>
        </BlockView>
      ) : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 56,
    paddingVertical: THEME.MARGIN.small2,
  },
  company: {
    gap: 6,
    marginLeft: 36,
    marginBottom: THEME.MARGIN.medium2,
    padding: THEME.MARGIN.small3,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: THEME.COLOR.lightOrange6,
    borderRadius: THEME.BORDER_RADIUS,
  },
});
