import { StyleSheet } from 'react-native';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/icons';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { SectionTitle } from './SectionTitle';

interface PlaceLineProps {
  icon: IconName;
  title?: string;
  text?: string;
  testIDs?: { title?: string; text?: string };
}

const PlaceLine = ({ icon, title, text, testIDs }: PlaceLineProps) => (
  <BlockView row horizontal gap={THEME.MARGIN.small3}>
    <Icon name={icon} size={24} />
    <BlockView flex>
      {title ? (
        <CText bold numberOfLines={1} testID={testIDs?.title}>
          {title}
        </CText>
      ) : null}
      {text ? (
        <CText size={12} color={THEME.COLOR.black3} numberOfLines={5} testID={testIDs?.text}>
          {text}
        </CText>
      ) : null}
    </BlockView>
  </BlockView>
);

/** Where the job is done, and who is there. */
export function TaskAddressBlock({ task }: { task: Task }) {
  const { t } = useTranslations();
  const { shortAddress, address, description, contactName, countryCode, phone = '' } = task;
  return (
    <BlockView>
      <SectionTitle text={t('ADDRESS')} />
      <Card style={styles.card}>
        {shortAddress || address ? (
          <PlaceLine icon="icLocationFill" title={shortAddress} text={address} testIDs={{ text: 'address' }} />
        ) : null}
        {description ? (
          <PlaceLine icon="icMessFill" title={t('DETAIL_TASK.ADDRESS_DETAIL')} text={description} />
        ) : null}
        <BlockView height={1} backgroundColor={THEME.BORDER_COLOR} />
        <PlaceLine
          icon="icUserFill"
          title={contactName}
          text={countryCode ? `(${countryCode}) ${phone}` : phone}
          testIDs={{ title: 'contact' }}
        />
      </Card>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  card: { gap: THEME.MARGIN.small3, padding: THEME.MARGIN.medium2 },
});
