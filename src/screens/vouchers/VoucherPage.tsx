/*
 * Lays out a pack of vouchers as a ticket with panels below it. The ticket carries the kind, title
 * and content, then a tear and the stub that the caller supplies. Under it come the vouchers, the
 * caller's children and the terms, in that order. The component keeps no state and loads nothing:
 * whatever differs between packs for sale and held ones comes in through the props.
 */
import type { ReactNode } from 'react';
import { BlockView } from '@/components/layout/BlockView';
import { RichText } from '@/components/panels/RichText';
import { Paper } from '@/components/rewards/Paper';
import { TicketPage } from '@/components/rewards/TicketPage';
import { Tear } from '@/components/rewards/ticket';
import { CText } from '@/components/text/CText';
import type { ComboVoucher, UserComboVoucher } from '@/lib/records/rewards.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { KindChip, VoucherRows } from './parts';

interface VoucherPageProps extends Pick<ComboVoucher, 'title' | 'content'>, Partial<Pick<ComboVoucher, 'currency'>> {
  image: string;
  type: string | undefined;
  /** On the stub of the ticket. */
  stub: ReactNode;
  /**
   * Either shape will do, because VoucherRows treats the fields of both as optional.
   */
  vouchers?: ComboVoucher['vouchers'] | UserComboVoucher['vouchers'];
  terms?: Pick<ComboVoucher, 'termsAndCondition' | 'richTermsAndCondition'>;
  /** Between the vouchers and the terms. */
  children?: ReactNode;
}

/** A pack of vouchers, for sale or held: what it is, what is in it, what holds for it. */
export function VoucherPage(props: VoucherPageProps) {
  // The empty default lets a pack without vouchers skip its panel instead of failing on length.
  const { image, type, title, content, stub, vouchers = [], currency, terms, children } = props;
  const { locale } = useTranslations();
  // Rich terms win over plain ones; ?? falls back only when they are null or undefined. If no
  // words come out, the terms panel is left out.
  const words = getTextWithLocale(terms?.richTermsAndCondition ?? terms?.termsAndCondition, locale);
  return (
    <TicketPage
      image={image}
      ticket={
        <>
          <BlockView gap={6}>
            <KindChip type={type} />
            <CText bold size={18} role="heading" aria-level={1} testID="titleVoucher">
              {getTextWithLocale(title, locale)}
            </CText>
            <RichText
              text={getTextWithLocale(content, locale)}
              style={{ color: THEME.COLOR.black3 }}
              testID="contentVoucher"
            />
          </BlockView>
          <Tear />
          <BlockView gap={6}>{stub}</BlockView>
        </>
      }
      testID="scrollVoucher"
    >
      {vouchers.length ? (
        <Paper title="COMBO_VOUCHER_DETAIL">
          <VoucherRows vouchers={vouchers} currency={currency} />
        </Paper>
      ) : null}
      {children}
      {words ? (
        <Paper title="MENU_TERM_OF_USE_TITLE">
          <RichText text={words} />
        </Paper>
      ) : null}
    </TicketPage>
  );
}
