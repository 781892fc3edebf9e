/*
 * Lets the customer choose the size of the home for a deep cleaning, with the premium service as
 * an extra. The sizes, the chosen one and the premium choice are read from the store through
 * selectors, so the screen keeps no state of its own. Every choice goes through change from
 * useServiceStep2, together with a click report, and comes back by way of the store.
 */
import { PremiumOptional } from '@/components/booking/PremiumOptional';
import { PriceIncrease } from '@/components/booking/PriceIncrease';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { AreaTiles } from '@/components/services/AreaTiles';
import { CText } from '@/components/text/CText';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { byCountry } from '@/lib/globals';
import { go } from '@/lib/navigation';
import type { AreaOption } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { setDuration } from '@/state/booking/booking';
import { reportClick } from '@/state/booking/serviceClicks';
import type { Step2Props } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import type { PlainKey } from '@/texts/types';
import { chosenSize, isPremiumChosen, offeredSizes, setNumberOfTasker, setPremium } from './slice';

/**
 * One text for each country, picked by byCountry. The Record type demands an entry for every
 * IsoCode, so a new country does not compile without one.
 */
const WARNING: Record<IsoCode, PlainKey> = {
  VN: 'WARNING_DEEP_CLEANING',
  TH: 'WARNING_DEEP_CLEANING',
  ID: 'WARNING_DEEP_CLEANING_ID',
  MY: 'WARNING_DEEP_CLEANING',
};

/** What lets the team begin at once. */
function DeepCleaningTip() {
  const { t } = useTranslations();
  return (
    <BlockView
      row
      gap={12}
      padding={THEME.MARGIN.medium}
      radius={THEME.BORDER_RADIUS}
      border={{ width: 1, color: THEME.SECONDARY_COLOR }}
    >
      <Icon name="icInformationFill" size={24} />
      <CText flex>{t('TIP_DEEP_CLEANING')}</CText>
    </BlockView>
  );
}

/** How large the home is; the team and its hours follow from it. */
export default function PostDeepCleaningStep2Screen({ onNext }: Step2Props) {
  const { t } = useTranslations();
  const { service, address } = useAppSelector((state) => state.postTask);
  const sizes = useAppSelector(offeredSizes);
  const size = useAppSelector(chosenSize);
  const isPremium = useAppSelector(isPremiumChosen);
  // All three values come from the chosen size and are undefined as long as there is none.
  const { change, next } = useServiceStep2<'DEEP_CLEANING'>(
    { duration: size?.duration, numberOfTasker: size?.numberOfTaskers, area: size?.area },
    onNext,
  );

  // One tap reports the click and stores both the duration and the team. They have to change
  // together, because the chosen size stands for both.
  const changeSize = (option: AreaOption) =>
    change(
      reportClick('DetailInformation', 'ChangeDuration', option),
      setDuration(option.duration),
      setNumberOfTasker(option),
    );
  // Without any size on offer the frame is told so. It gets a reason only if the service does list
  // areas, since the text speaks of other homes. The tip about the team waits until a size is
  // chosen.
  return (
    <Step2Frame
      step={{ change, next }}
      isOffered={sizes.length > 0}
      reason={service?.detailAreaV3?.length ? t('DEEP_CLEANING.OTHER_HOMES') : undefined}
    >
      <BlockView>
        <CText bold role="heading" size={THEME.FONT_SIZE.big}>
          {t('DEEP_CLEANING.HOW_LARGE')}
        </CText>
        <CText color={THEME.COLOR.black3} margin={{ top: THEME.MARGIN.tiny3, bottom: THEME.MARGIN.medium2 }}>
          {t('DURATION_DESCRIPTION')}
        </CText>
        <AreaTiles label={t('DEEP_CLEANING.HOW_LARGE')} sizes={sizes} chosen={size} onChange={changeSize} />
      </BlockView>
      <PremiumOptional
        service={service ?? {}}
        address={address}
        isPremium={isPremium}
        onChangePremium={(isOn) =>
          change(reportClick('DetailInformation', 'ChangePremiumService', { isPremium: isOn }), setPremium(isOn))
        }
      />
      {size ? <DeepCleaningTip /> : null}
      <PriceIncrease isShow title={t(byCountry(WARNING))} />
      <ProcessButton onPress={() => go('WorkingProcessDeepCleaning')} />
    </Step2Frame>
  );
}
