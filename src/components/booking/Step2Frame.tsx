import { type ReactNode, useRef } from 'react';
import type { ServiceName } from '@/lib/constants/services.ts';
import { go } from '@/lib/navigation';
import { checkSupportCity } from '@/lib/places/servedCities';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { choosePlace, draftStreet } from '@/state/booking/bookingPlace';
import { isProposal } from '@/state/booking/planDraft';
import { useFollowedPrice } from '@/state/booking/price';
import { reportClick } from '@/state/booking/serviceClicks';
import { serviceEntry, serviceRow } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { BlockView } from '../layout/BlockView';
import { HeaderIcon } from '../layout/ScreenHeader';
import { NotSupportCityPage } from '../locations/NotSupportCityPage';
import type { ModalHandle } from '../panels/CModal';
import { ModalChooseAddress } from './ModalChooseAddress';
import { PriceButton, type PriceButtonProps } from './PriceButton';
import { PriceButtonAddress } from './PriceButtonAddress';
import { StepScreen } from './StepScreen';
import { TryAgainBar } from './TryAgainBar';
import type { ServiceStep2 } from './useServiceStep2';

interface Step2FrameProps extends Pick<PriceButtonProps, 'HeaderComponent' | 'testID'> {
  step: ServiceStep2;
  /** In place of the address, for a part of the choices that has a screen of its own. */
  title?: string;
  /** False where the service serves the city, but has nothing for it yet. */
  isOffered?: boolean;
  /** Says why then, where it isn't the city. */
  reason?: string;
  /** False for choices that scroll by themselves. */
  scroll?: boolean;
  children: ReactNode;
}

/** What the service is about, to read again. */
function InfoButton({ serviceName }: { serviceName?: ServiceName }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { introduction = serviceEntry(serviceName)?.introduction, isReadingCounted } = serviceRow(serviceName) ?? {};
  if (!introduction) return null;
  const open = () => {
    if (isReadingCounted) dispatch(reportClick('DetailInformation', 'ServiceIntroduction'));
    go(introduction, { isHideButton: true, entryPoint: 'DetailInformation' });
  };
  return <HeaderIcon name="icInformation" label={t('STEP_2.ABOUT_SERVICE')} onPress={open} />;
}

/** Stands in for the price bar when the price could not be had, so that the booking can go on. */
export function AskAgain() {
  const { hasFailed, retry } = useFollowedPrice();
  return hasFailed ? <TryAgainBar onPress={retry} /> : null;
}

/** The second step of every service: where it takes place above, its choices, what they cost below. */
export function Step2Frame({
  step,
  title,
  isOffered = true,
  reason,
  scroll = true,
  children,
  HeaderComponent,
  testID = 'btnNextStep2',
}: Step2FrameProps) {
  const { locale } = useTranslations();
  const dispatch = useAppDispatch();
  const chooser = useRef<ModalHandle>(null);
  const service = useAppSelector(PostTaskSelector.service);
  const address = useAppSelector(PostTaskSelector.address);
  const street = useAppSelector(draftStreet);
  // A tasker's proposal is for this very home.
  const isLocked = useAppSelector(isProposal);
  const isServed = isOffered && checkSupportCity(service.city, address?.city);

  const row = serviceRow(service.name);
  const header = row?.isNamedInStep2
    ? { title: title ?? getTextWithLocale(service.text, locale) }
    : {
        title: title ?? street,
        onTitlePress: title || isLocked ? undefined : () => chooser.current?.open(),
        action: <InfoButton serviceName={service.name} />,
      };
  return (
    <>
      <StepScreen
        {...header}
        progress={2}
        scroll={isServed && scroll}
        bar={
          isServed ? (
            <>
              <PriceButton
                isUseAnimation
                HeaderComponent={
                  <>
                    {HeaderComponent}
                    {row?.address?.isKeptInSight ? <PriceButtonAddress /> : null}
                  </>
                }
                onPress={step.next}
                testID={testID}
              />
              <AskAgain />
            </>
          ) : undefined
        }
      >
        {!isServed ? (
          <NotSupportCityPage title={reason} />
        ) : scroll ? (
          <BlockView gap={THEME.MARGIN.large3}>{children}</BlockView>
        ) : (
          children
        )}
      </StepScreen>
      <ModalChooseAddress
        ref={chooser}
        onChangeValue={(place, isNew) => {
          dispatch(choosePlace(place));
          if (!isNew) return;
          const { city, district, address: chosen, contact } = place;
          dispatch(reportClick('DetailInformation', 'AddAddress', { city, district, address: chosen, contact }));
        }}
      />
    </>
  );
}
