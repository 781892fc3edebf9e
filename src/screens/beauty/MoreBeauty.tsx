/*
 * Offers the sibling services of one that has been booked, and begins a booking of the one
 * pressed. The group is found through the booked service, and the related task goes along to
 * beginBeauty, so the new booking can draw on it. Nothing is shown when no sibling is left.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import type { RelatedTask } from '@/state/booking/postTask';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { beginBeauty } from './begin';

/** The other beauty services, at the same place and time. */
export default function MoreBeauty({ relatedTask }: { relatedTask: RelatedTask }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const booked = relatedTask.service?._id;
  // Looks for the group that contains the booked service, not for a group by name. A task without
  // a service matches none, which leaves others empty.
  const group = useAppSelector(AppSelector.services).find(({ services }) =>
    services?.some(({ _id }) => _id === booked),
  );
  // Leaves out the booked service and those still to come. Of makeup, hair and nails, with makeup
  // booked and nails coming soon, hair remains.
  const others = group?.services?.filter(({ _id, isComingSoon }) => _id !== booked && !isComingSoon) ?? [];
  // Comes after the hooks, and also keeps the grid from being asked for 0 columns.
  if (others.length === 0) return null;
  // As many columns as services puts them side by side in one row.
  return (
    <BlockView padding={{ horizontal: THEME.MARGIN.medium2 }}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('SERVICES_YOU_MIGHT_MISS')}
      </CText>
      <CText color={THEME.COLOR.black3}>{t('DES_SERVICES_YOU_MIGHT_MISS')}</CText>
      <Grid columns={others.length} margin={{ top: THEME.MARGIN.small3 }}>
        {others.map((service) => (
          <Touchable
            key={service._id}
            onPress={() => dispatch(beginBeauty(service, relatedTask))}
            testID={`moreService${service.name}`}
            style={styles.card}
          >
            <FastImage source={{ uri: service.overviewImage }} resizeMode="cover" style={styles.picture} />
            <CText bold center style={styles.name}>
              {getTextWithLocale(service.title, locale)}
            </CText>
          </Touchable>
        ))}
      </Grid>
    </BlockView>
  );
}

/**
 * Hidden overflow clips the picture to the card's rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: 146 },
  name: { padding: THEME.MARGIN.small3 },
});
