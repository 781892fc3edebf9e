import { useEffect, useEffectEvent, useState } from 'react';
import { EmptyState } from '@/components/blocks/StatePage';
import { Screen } from '@/components/layout/Screen';
import { ScreenPlaceholder } from '@/components/layout/ScreenPlaceholder';
import { goBack, hasScreen, type ScreenProps, useAppNavigation, useNavigate } from '@/lib/navigation';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app';
import { setService } from '@/state/booking';
import { INTRODUCTIONS } from '@/state/introductions';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** Where every booking begins. A service that the customer books for the first time introduces itself. */
export default function PostTaskStep1({ route: { params } }: ScreenProps<'PostTaskStep1'>) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { navigate } = useNavigate();
  const service = useAppSelector(AppSelector.services).find(({ _id }) => _id === params.serviceId);
  const introduction = service && INTRODUCTIONS[service.name];
  const isFirstTime = useAppSelector(({ app }) => Boolean(introduction && app[introduction.flag]));
  const entryPoint = useAppSelector((state) => state.postTask.entryPoint);
  const [isIntroduced, setIntroduced] = useState(!isFirstTime || !hasScreen(introduction?.route));

  const begin = useEffectEvent(() => {
    if (!service) return;
    dispatch(setService(service));
    if (isIntroduced || !introduction) return;
    navigate({ screenName: introduction.route, params: { entryPoint } });
  });
  useEffect(() => begin(), [service?._id]);
  // Whoever comes back from the introduction finds this screen.
  useEffect(() => navigation.addListener('blur', () => setIntroduced(true)), [navigation]);

  if (!isIntroduced) return <ScreenPlaceholder />;
  return (
    <Screen title={getTextWithLocale(service?.text, locale)}>
      <EmptyState
        picture="imgServiceAvailableSoon"
        message={t('SERVICE_NOT_BOOKABLE_YET')}
        button={{ title: t('BTN_BACK'), onPress: goBack }}
      />
    </Screen>
  );
}
