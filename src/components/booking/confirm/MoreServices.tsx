/*
 * Suggests what to book next once a booking is made. Where the booking belongs to a chain whose
 * service has follow-ups, it shows what is left of that chain on a shelf; otherwise it shows a
 * sideways list of the services related to the one just booked. What is known of the finished
 * booking travels down as props, and both kinds of tile dispatch the same thunk with it. That
 * thunk reports the tap, stops if the service is refused, and otherwise opens the first booking
 * step from the home screen.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { ServiceName } from '@/lib/constants/services.ts';
import { textScale } from '@/lib/device/device';
import { go, goHome } from '@/lib/navigation';
import type { RelatedService } from '@/lib/records/services.ts';
import { trackingServiceClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { refuseDisabled, setPostTaskRelatedTask } from '@/state/booking/booking';
import type { RelatedTask, RelatedTaskOptions } from '@/state/booking/postTask';
import { type FollowUps, isBookable, useServiceRow } from '@/state/booking/services';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { Touchable } from '../../buttons/Touchable';
import { Animation } from '../../images/Animation';
import { Image } from '../../images/NetImage';
import { BlockView } from '../../layout/BlockView';
import { Card } from '../../layout/boxes';
import { ServiceObject } from '../../services/ServiceObject';
import { Shelf } from '../../services/Shelf';
import { serviceLabel } from '../../services/serviceLabel';
import { CText } from '../../text/CText';
import { CustomMarkDown } from '../../text/CustomMarkDown';
import { followUpsOf } from './followUps';

/**
 * What is known of the booking just made. Everything is optional, so the code below falls back or
 * shows nothing where a name, an id or a chain is absent.
 */
interface Booked {
  serviceName?: ServiceName;
  taskId?: string;
  relatedTask?: RelatedTask | null;
}

/** The next booking, straight from this one. */
const follow =
  (
    { _id: serviceId, name: serviceName }: Pick<RelatedService, '_id' | 'name'>,
    { serviceName: bookedService, taskId, relatedTask }: Booked,
    { options, isRemembered }: { options?: RelatedTaskOptions; isRemembered?: boolean } = {},
  ): AppThunk =>
  (dispatch) => {
    // The start of the chain wins over the booking just made, each field by itself. With a
    // `relatedTask` of service A and id x, after booking B with id y, this reports A and x;
    // without a `relatedTask` it reports B and y. A chain that has a service but no id yet takes A
    // and y.
    const related = {
      relatedService: relatedTask?.service?.name ?? bookedService,
      relatedTaskId: relatedTask?.relatedTaskId ?? taskId,
    };
    // Comes before the refusal below, so a tap on a service that is then refused is reported too.
    trackingServiceClick({ serviceName, ...related }, 'PostTaskSuccess', '');
    if (dispatch(refuseDisabled())) return;
    if (isRemembered && relatedTask) {
      // Carries the chain over to the next booking. `taskId` fills in only where the chain has no
      // id yet, so an id once set stays the same through later bookings.
      dispatch(setPostTaskRelatedTask({ ...relatedTask, relatedTaskId: relatedTask.relatedTaskId ?? taskId }));
    }
    // Home comes first, so that the new booking starts from there and not on top of the screens of
    // the finished one.
    goHome();
    go('PostTaskStep1', { serviceId, serviceName, entryPoint: 'PostTaskSuccess', relatedTaskOptions: options });
  };

type ChainProps = Booked & { relatedTask: RelatedTask; followUps: FollowUps };

/** What is left to book of a chain. */
function ChainedServices({ followUps, ...booked }: ChainProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // The list is worked out from the whole state, so it can be a new array after any change in the
  // store. Comparing the JSON text keeps an equal list from rendering again; it also means that a
  // difference JSON leaves out, such as a function, goes unnoticed.
  const offers = useAppSelector(
    (state) => followUpsOf(state, followUps, booked.relatedTask),
    (one, other) => JSON.stringify(one) === JSON.stringify(other),
  );
  const { introduction, isRemembered } = followUps;
  // Nothing left to book means no card at all, not one with an introduction and an empty shelf.
  if (offers.length === 0) return null;
  // The key joins the id with `options.type`, so that two offers of one service with different
  // types stay apart. An offer without a type has the bare id as its key.
  return (
    <Card style={styles.chain}>
      <CustomMarkDown text={t(introduction)} params={[{ key: 't', value: 'Vindaro', style: styles.name }]} />
      <Shelf
        isSpread
        things={offers.map(({ service, options, note }) => ({
          key: `${service._id}${options.type ?? ''}`,
          label: serviceLabel(service, locale),
          subLabel: note && `(${t(note).toLowerCase()})`,
          object: <ServiceObject icon={service.icon} />,
          onPress: () => dispatch(follow(service, booked, { options, isRemembered })),
          testID: `moreService${service.name}`,
        }))}
      />
    </Card>
  );
}

/**
 * Used in turn by position: with three colours the fourth tile, index 3, gets the first one again.
 */
const GROUNDS = [THEME.THIRD_COLOR_2, THEME.COLOR.lightOrange5, '#F3D0D8'] as const;

/**
 * Starts the next booking without options and without `isRemembered`, so a tap here never stores a
 * chain.
 */
function RelatedServiceItem({ service, ground, ...booked }: Booked & { service: RelatedService; ground?: string }) {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  return (
    <Touchable onPress={() => dispatch(follow(service, booked))} style={styles.item}>
      <BlockView style={[styles.picture, { backgroundColor: ground }]}>
        <Image
          source={{ uri: service.thumbnail }}
          contentFit="contain"
          contentPosition="bottom"
          style={styles.object}
          alt=""
          aria-hidden
        />
      </BlockView>
      <CText bold numberOfLines={2} style={styles.label} testID={`Home_postTaskService${service.name}`}>
        {getTextWithLocale(service.text, locale)}
      </CText>
      {service.isNewService ? <Animation name="animNewService" style={styles.badge} /> : null}
    </Touchable>
  );
}

/** What others book next. */
function RelatedServices(booked: Booked) {
  const { t } = useTranslations();
  // The related services hang on the entry with the name of the booked service. No such entry, no
  // list, or a list with nothing bookable all end as an empty array, and the whole block with its
  // heading is left out. Filtering before the tiles are drawn also keeps their colours in turn
  // without gaps.
  const service = useAppSelector(AppSelector.services).find(({ name }) => name === booked.serviceName);
  const related = service?.relatedServices?.filter(({ name }) => isBookable(name)) ?? [];
  if (related.length === 0) return null;
  return (
    <BlockView>
      <CText bold role="heading" size={THEME.FONT_SIZE.large} padding={{ horizontal: THEME.MARGIN.medium2 }}>
        {t('TITLE_RELATED_SERVICES')}
      </CText>
      <CText color={THEME.COLOR.black3} padding={{ horizontal: THEME.MARGIN.medium2 }}>
        {t('CONTEXT_RELATED_SERVICES')} <CText {...{ bold: true, color: THEME.PRIMARY_COLOR }}>Vindaro</CText>
      </CText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.items}>
        {related.map((entry, index) => (
          <RelatedServiceItem key={entry._id} {...booked} service={entry} ground={GROUNDS[index % GROUNDS.length]} />
        ))}
      </ScrollView>
    </BlockView>
  );
}

/** Suggestions after a booking: the rest of its chain, else what goes well with it. */
export function MoreServices({ relatedTask, ...booked }: Booked) {
  // Looks up the service that the chain belongs to, not the one just booked. Where that has no
  // follow-ups, `relatedTask` is dropped, and a tap is reported with the booking just made.
  const followUps = useServiceRow(relatedTask?.service?.name)?.followUps;
  return relatedTask && followUps ? (
    <ChainedServices {...booked} relatedTask={relatedTask} followUps={followUps} />
  ) : (
    <RelatedServices {...booked} />
  );
}

/**
 * A tile grows with the text size of the device, but at most by half: a scale of 1.2 gives a width
 * of 192, a scale of 2 gives 240. The scale is read once, when the module loads.
 */
const styles = StyleSheet.create({
  chain: { marginHorizontal: THEME.MARGIN.medium2, gap: THEME.MARGIN.medium2 },
  name: { color: THEME.PRIMARY_COLOR, fontWeight: '600' },
  items: { gap: THEME.MARGIN.small3, padding: THEME.MARGIN.medium2, paddingTop: THEME.MARGIN.small3 },
  item: {
    width: 160 * Math.min(1.5, textScale()),
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    overflow: 'hidden',
  },
  picture: { height: 90, alignItems: 'center', justifyContent: 'flex-end' },
  object: { width: 80, height: 62 },
  label: { padding: THEME.MARGIN.small3, minHeight: 48 },
  badge: { position: 'absolute', top: THEME.MARGIN.small2, right: THEME.MARGIN.small2 },
});
