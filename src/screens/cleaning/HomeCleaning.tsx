/*
 * Draws the second step of booking a home cleaning: its hours, extras, options, premium and tools.
 * What is shown comes from the booking draft, whose duration includes the hours of the chosen
 * extras. They are taken off before the hours are shown and added again before they are stored.
 * Hours, pets, premium and the automatic choice of a tasker pass through change with a report of
 * the click. Extras, add-ons and the favourite tasker are dispatched directly.
 */
import { useState } from 'react';
import { CleaningTools } from '@/components/booking/CleaningTools';
import { Duration } from '@/components/booking/Duration';
import { Optional } from '@/components/booking/Optional';
import { PremiumOptional } from '@/components/booking/PremiumOptional';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { BlockView } from '@/components/layout/BlockView';
import { ExtraTiles } from '@/components/services/ExtraTiles';
import { WorkingProcess } from '@/components/services/WorkingProcess';
import { CText } from '@/components/text/CText';
import { getDurationByCountry } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { setAddons, setAutoChooseTasker, setDuration, setFavoriteTasker, setPet } from '@/state/booking/booking';
import { isPremiumOffered } from '@/state/booking/premium';
import { reportClick } from '@/state/booking/serviceClicks';
import type { Step2Props } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { NoteSelectDuration } from './NoteSelectDuration';
import {
  changeExtra,
  checkLimitDuration,
  chosenExtras,
  hoursOf,
  isPremiumChosen,
  LONGEST_CLEANING,
  offeredExtras,
  postTaskCleaning,
  setPremium,
} from './slice';
import { switchToDeepCleaning } from './switchToDeepCleaning';

/** How long a home is cleaned, and with what. */
export default function PostCleaningStep2Screen({ onNext }: Step2Props) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const settings = useAppSelector(AppSelector.settings);
  const draft = useAppSelector((state) => state.postTask);
  const isPremium = useAppSelector(isPremiumChosen);
  const cleaning = useAppSelector(postTaskCleaning.read);
  // Both functions take a state with these two slices, so the parts read above are put together
  // for them. Called in the render and not in a selector hook, they may build a new list each time
  // without causing further renders.
  const offered = offeredExtras({ postTask: draft, postTaskCleaning: cleaning });
  const extras = chosenExtras({ postTask: draft, postTaskCleaning: cleaning });
  // A draft of 5 hours with two extras of 1 hour each gives 2 here, and 3 hours are shown as the
  // cleaning itself.
  const extraHours = hoursOf(extras);
  const { service, address, duration } = draft;
  // One that is booked again may take longer than what is offered first.
  const [longest] = useState(() => Math.max(LONGEST_CLEANING, duration - extraHours));

  // The names are taken in English, whatever language the customer reads, so that an extra has the
  // same name everywhere.
  const addOnServices = extras.map(({ text }) => getTextWithLocale(text, 'en'));
  // onNext is not called on this screen. It goes into the hook, which gives back the next that the
  // frame uses.
  const { change, next } = useServiceStep2<'CLEANING'>({ duration, isPremium, addOnServices }, onNext);

  // The choice speaks of cleaning alone: 4 hours chosen with 2 hours of extras become 6.
  const changeHours = (hours: number) => {
    const newDuration = hours + extraHours;
    // The limit is checked against the total. A truthy result ends it here, before anything is
    // reported or stored, so the draft and the shown choice stay as they were.
    if (checkLimitDuration(newDuration)) return;
    // The old duration is a total as well, so both numbers of the report can be compared.
    change(
      reportClick('DetailInformation', 'ChangeDuration', { oldDuration: duration, newDuration }),
      setDuration(newDuration),
    );
  };
  // The longest option is settled at the first render. Someone who comes with 6 hours and then
  // picks 3 can still go back to 6, even if that is more than LONGEST_CLEANING. The automatic
  // choice of a tasker arrives the other way round: isOn true is reported and stored as
  // isAutoChooseTasker false. Both places have to turn it over, or the report would contradict the
  // draft.
  return (
    <Step2Frame step={{ change, next }}>
      <BlockView gap={THEME.MARGIN.small3}>
        <CText bold role="heading" size={THEME.FONT_SIZE.big} margin={{ bottom: 4 }}>
          {t('HOW_LONG')}
        </CText>
        <Duration
          duration={duration - extraHours}
          options={getDurationByCountry().filter((option) => option.duration <= longest)}
          onChange={changeHours}
        />
        <NoteSelectDuration onPress={() => dispatch(switchToDeepCleaning())} />
      </BlockView>
      <ExtraTiles
        offered={offered}
        chosen={extras}
        adds={({ duration: hours, cost }) =>
          hours ? t('INCREASE_DURATION.DURATION', { t: hours }) : writeMoney(cost, getCurrency(settings, 1))
        }
        onChange={(extra) => dispatch(changeExtra(extra))}
      />
      <Optional
        optional={service?.optional}
        isAutoChooseTasker={draft.isAutoChooseTasker}
        isFavouriteTasker={draft.isFavouriteTasker}
        pet={draft.pet}
        gender={draft.gender}
        addons={service?.addons}
        addonsSelected={draft.addons}
        setAddons={(addons) => dispatch(setAddons(addons))}
        onChangePet={(pet) => change(reportClick('DetailInformation', 'ChangeOptions', { pet }), setPet(pet))}
        onChangeFavoriteTasker={(isOn) => dispatch(setFavoriteTasker(isOn))}
        onChangeAutoChooseTasker={(isOn) =>
          change(
            reportClick('DetailInformation', 'ChangeOptions', { isAutoChooseTasker: !isOn }),
            setAutoChooseTasker(!isOn),
          )
        }
      />
      <PremiumOptional
        service={service ?? {}}
        address={address}
        isPremium={isPremium}
        onChangePremium={(isOn) =>
          change(reportClick('DetailInformation', 'ChangePremiumService', { isPremium: isOn }), setPremium(isOn))
        }
      />
      <CleaningTools isPremiumSelected={isPremium} isSupportPremium={isPremiumOffered(service, address)} />
      <WorkingProcess isBlock process={service?.workingProcessV2} />
    </Step2Frame>
  );
}
