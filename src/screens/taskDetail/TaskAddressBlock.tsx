import { StyleSheet } from 'react-native';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { PlaceLine } from '@/components/locations/PlaceLine';
import type { Task } from '@/lib/records/task.ts';
import { addressBelow } from '@/lib/textHelpers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { SectionTitle } from './SectionTitle';

/** Where the job is done, and who is there. */
export function TaskAddressBlock({ task }: { task: Task }) {
  const { t } = useTranslations();
  const { shortAddress, address, description, contactName, countryCode, phone = '' } = task;
  // Most houses have the number that their street is written with.
  const isInStreet = description && shortAddress?.startsWith(`${description} `);
  return (
    <BlockView>
      <SectionTitle text={t('LOCATION')} />
      <Card style={styles.card}>
        {shortAddress || address ? (
          <PlaceLine
            icon="icLocationFill"
            title={shortAddress}
            text={addressBelow(address, shortAddress)}
            testIDs={{ text: 'address' }}
          />
        ) : null}
        {description && !isInStreet ? (
          <PlaceLine icon="icMessFill" title={t('DETAIL_TASK.ADDRESS_DETAIL')} text={description} />
        ) : null}
        <BlockView height={1} backgroundColor={THEME.BORDER_COLOR} />
        <PlaceLine
          icon="user-circle-fill"
          title={contactName}
          text={countryCode ? `(${countryCode}) ${phone}` : phone}
          testIDs={{ title: 'contact' }}
        />
      </Card>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  card: { gap: THEME.MARGIN.small3, paddingHorizontal: THEME.MARGIN.medium2, paddingVertical: THEME.MARGIN.small3 },
});
