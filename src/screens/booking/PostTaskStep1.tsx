import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { NotBookable } from '@/components/booking/NotBookable';
import { ScreenPlaceholder } from '@/components/layout/ScreenPlaceholder';
import { go, replaceWith, type ScreenProps } from '@/lib/navigation';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { beginDraft } from '@/state/booking/draft';
import { loadCurrentDraft } from '@/state/booking/otherDrafts';
import { isBookable, loadService, serviceEntry } from '@/state/booking/services';
import { goOn } from '@/state/booking/way';
import { useAppDispatch, useAppSelector } from '@/state/store';

/**
 * Where every booking begins. It hands over to the service's introduction, the first time, or to the question of the
 * address; what can't be booked in the app yet says so after its introduction.
 */
export default function PostTaskStep1({ navigation, route: { params } }: ScreenProps<'PostTaskStep1'>) {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { serviceId, entryPoint = 'Home' } = params;
  const service = useAppSelector(AppSelector.services).find(({ _id }) => _id === serviceId);
  const entry = serviceEntry(service?.name);
  const isKnown = useAppSelector(({ app }) => !entry || app.introduced.includes(entry.name));
  // Whoever books for the Lunar New Year comes from an introduction.
  const introduction = isKnown || params.isTet ? undefined : entry?.introduction;
  const canBook = isBookable(service?.name);
  const [isLeaving, setLeaving] = useState(canBook || Boolean(introduction));

  const isFocused = useIsFocused();
  const hasBegun = useRef(false);
  const begin = useEffectEvent(async () => {
    if (!service || hasBegun.current) return;
    hasBegun.current = true;
    await dispatch(loadCurrentDraft());
    void dispatch(beginDraft(service, { ...params, entryPoint }));
    // Its code is on the way while the customer reads.
    loadService(service.name).catch(() => {});
    if (introduction) {
      // Reports hear of this screen before it goes.
      queueMicrotask(() => (canBook ? replaceWith : go)(introduction, { entryPoint }));
    } else if (canBook) {
      void dispatch(goOn());
    }
  });
  useEffect(() => {
    if (isFocused) void begin();
  }, [isFocused, service?._id]);
  // Whoever comes back from the introduction finds this screen.
  useEffect(() => navigation.addListener('blur', () => setLeaving(false)), [navigation]);

  if (isLeaving) return <ScreenPlaceholder />;
  return <NotBookable title={getTextWithLocale(service?.text, locale)} />;
}
