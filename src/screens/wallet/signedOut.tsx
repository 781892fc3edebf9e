/*
 * Builds what the wallet's tabs show to a customer who is not signed in. A shared frame holds
 * scrolling content, a sign-up button and the login panel that the button opens. The two exported
 * views differ only in what they put into that frame: one an empty-state picture with words, the
 * other a list of offers.
 */
import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import type { ModalHandle } from '@/components/panels/CModal';
import { ModalLogin } from '@/components/panels/ModalLogin';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { NothingYet, type NothingYetProps } from './NothingYet';

/** What stands in a tab of the wallet while nobody is signed in; the sign-in leads back to it. */
function Guest({ children, testID }: { children: ReactNode; testID: string }) {
  const { t } = useTranslations();
  // Null until ModalLogin has mounted, hence the optional call on press.
  const modal = useRef<ModalHandle>(null);
  return (
    <BlockView flex>
      <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
      <BottomView>
        <PrimaryButton title={t('SIGN_UP_NOW')} onPress={() => modal.current?.open()} testID={testID} />
      </BottomView>
      <ModalLogin ref={modal} routeName="UserZupay" />
    </BlockView>
  );
}

/**
 * Takes btnTestID out for the frame's button and passes the rest on untouched, so NothingYet does
 * not receive a prop that it does not declare.
 */
export const PaymentNotLoggedIn = ({ btnTestID, ...nothing }: NothingYetProps & { btnTestID: string }) => (
  <Guest testID={btnTestID}>
    <NothingYet {...nothing} />
  </Guest>
);

/**
 * One card of the signed-out wallet tab. The first three fields are translation keys, not finished
 * words, because the table below is made outside any component, where no translator is at hand.
 */
interface Offer {
  title: TextKey;
  content: TextKey;
  action: TextKey;
  icon: IconName;
  testID?: string;
}

/**
 * The title doubles as the React key, so two offers must not share one.
 */
const OFFERS: readonly Offer[] = [
  { title: 'MONEY_IN_ACCOUNT', content: 'NO_USER_ZUPAY_TOP_UP_CONTENT', action: 'ADD_MONEY', icon: 'wallet-fill' },
  {
    title: 'PAYMENT_METHOD_CARD',
    content: 'NO_USER_ZUPAY_CARD_CONTENT',
    action: 'ADD_CARD',
    icon: 'credit-card',
    testID: 'visaCard',
  },
];

/**
 * The offers are there to be read. Their action rows carry the role of a button but are marked
 * disabled and have no press handler, so the one way on is the sign-up button of the frame. The
 * label is set on the row because screen readers announce it together with the disabled state.
 */
export function WalletNotLoggedIn() {
  const { t } = useTranslations();
  return (
    <Guest testID="btnLoginzuPay">
      {OFFERS.map(({ title, content, action, icon, testID }) => (
        <BlockView key={title} style={styles.offer} testID={testID}>
          <BlockView row horizontal gap={THEME.MARGIN.small3} padding={THEME.MARGIN.medium2}>
            <BlockView flex gap={2}>
              <CText bold size={THEME.FONT_SIZE.medium2}>
                {t(title)}
              </CText>
              <CText color={THEME.COLOR.black3}>{t(content)}</CText>
            </BlockView>
            <Icon name={icon} size={48} color={THEME.PRIMARY_COLOR} />
          </BlockView>
          <BlockView role="button" aria-disabled aria-label={t(action)} style={styles.off}>
            <CText bold color={THEME.COLOR.grey}>
              {t(action)}
            </CText>
          </BlockView>
        </BlockView>
      ))}
    </Guest>
  );
}

/**
 * In content, paddingTop wins over padding for the top edge, while the other three sides keep
 * medium2.
 */
const styles = StyleSheet.create({
  content: { padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.medium2, paddingTop: THEME.MARGIN.large2 },
  offer: { borderWidth: 1, borderColor: THEME.BORDER_COLOR, borderRadius: THEME.BORDER_RADIUS },
  off: {
    minHeight: 44,
    justifyContent: 'center',
    alignItems: 'flex-end',
    paddingHorizontal: THEME.MARGIN.medium2,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
});
