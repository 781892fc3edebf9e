/*
 * Lists a company's details as title and value, and its business licence as a picture.
 * `CompanyFacts` gathers the values in a fixed order, turning codes into translated words, and
 * `InfoRow` draws each one or nothing, so gaps in the record leave no empty rows.
 */
import '@/components/business/texts';
import { StyleSheet } from 'react-native';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { BusinessAccount } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { ImageForm } from './ImageForm';
import { SECTORS, SIZES, sectorKey, sizeKey } from './registration';

/** What is known, below what it is; nothing where nobody has said it. */
export function InfoRow({ title, value }: { title: string; value?: string }) {
  // An empty string is left out just as a missing value is.
  if (!value) return null;
  return (
    <BlockView style={styles.row}>
      <CText size={12} color={THEME.COLOR.black3}>
        {title}
      </CText>
      <CText size={16}>{value}</CText>
    </BlockView>
  );
}

/** What a company has said about itself. */
export function CompanyFacts({ business, hasPhone = false }: { business: BusinessAccount; hasPhone?: boolean }) {
  const { t } = useTranslations();
  const { name, email, phone, taxCode, address, sector, businessSize, businessLicense } = business;
  // A value may be `false` because of the `&&` tests. A sector or size that is not in its list
  // ends as `false` and its row is dropped, so no translation is looked up for a code this app
  // does not know. The phone appears only if the caller asks for it.
  const facts: readonly [PlainKey, string | undefined | false][] = [
    ['BUSINESS_ACCOUNT.COMPANY_NAME', name],
    ['EMAIL', email],
    ['PHONE_NUMBER', hasPhone && phone],
    ['BUSINESS_ACCOUNT.TAX_CODE', taxCode],
    ['ADDRESS', address],
    ['BUSINESS_ACCOUNT.BUSINESS_SECTOR', sector && SECTORS.includes(sector) && t(sectorKey(sector))],
    ['BUSINESS_ACCOUNT.COMPANY_SIZE', businessSize && SIZES.includes(businessSize) && t(sizeKey(businessSize))],
  ];
  // Only the first picture is shown; a missing or empty list gives undefined and no form.
  const license = businessLicense?.[0]?.url;
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      {facts.map(([title, value]) => (
        <InfoRow key={title} title={t(title)} value={value || undefined} />
      ))}
      {license ? <ImageForm title={t('BUSINESS_ACCOUNT.BUSINESS_LICENSE')} uri={license} /> : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  row: { gap: 2, paddingBottom: THEME.MARGIN.small3, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
});
