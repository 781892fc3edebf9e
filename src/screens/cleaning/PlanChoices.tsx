/*
 * Shows what can be chosen for the visits of a cleaning plan. Two values of the plan steer it:
 * isEco decides between premium and the eco switch, and a proposal leaves only its own hours and
 * the tools. Hours, premium and pets go through the parent's change with a report of the click.
 * Add-ons are dispatched here, and EcoOption writes to the plan draft itself.
 */
import { CleaningTools } from '@/components/booking/CleaningTools';
import { Duration } from '@/components/booking/Duration';
import { PetOptional } from '@/components/booking/PetOptional';
import { PremiumOptional } from '@/components/booking/PremiumOptional';
import { Question } from '@/components/booking/Question';
import { AddonsName } from '@/lib/constants/services.ts';
import { getDurationByCountry } from '@/lib/rules/serviceRules';
import { useTranslations } from '@/lib/translations';
import { setAddons, setDuration, setPet } from '@/state/booking/booking';
import { isProposal, planDraft } from '@/state/booking/planDraft';
import { isPremiumOffered } from '@/state/booking/premium';
import { reportClick } from '@/state/booking/serviceClicks';
import type { PlanChoicesProps } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { EcoOption } from './EcoOption';
import { isPremiumChosen, LONGEST_CLEANING, setPremium } from './slice';

/** What is done at each visit of a plan. */
export default function CleaningPlanChoices({ change }: PlanChoicesProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // The selector returns the slice as it is, and it is taken apart only afterwards. A selector
  // that built a new object would cause a render after every action.
  const { service, address, duration, pet, addons } = useAppSelector((state) => state.postTask);
  const isPremium = useAppSelector(isPremiumChosen);
  // This has three values: null is a standard plan, true and false are an eco plan with the switch
  // on or off. The checks below therefore compare with null. A mere test for falsy would make the
  // eco switch vanish as soon as it is turned off.
  const isEco = useAppSelector(planDraft.select((plan) => plan.isEco));
  // A tasker's proposal is taken as it is.
  const isLocked = useAppSelector(isProposal);
  // A proposal of 3 hours leaves 3 as the only option. The limit is not applied to a proposal, so
  // one that is longer than LONGEST_CLEANING still shows its hours. No hours of extras are taken
  // off here, unlike in the second step of a single cleaning.
  const isOffered = (option: { duration: number }) =>
    isLocked ? option.duration === duration : option.duration <= LONGEST_CLEANING;
  // The tools are shown for a proposal as well. They count premium as supported only while isEco
  // is null, the same condition under which premium is offered above them, so an eco plan doesn't
  // speak of premium tools.
  return (
    <>
      <Question title={t('SUBSCRIPTION_HOURS')}>
        <Duration
          duration={duration}
          options={getDurationByCountry().filter(isOffered)}
          onChange={(hours) =>
            change(
              reportClick('DetailInformation', 'ChangeDuration', { oldDuration: duration, newDuration: hours }),
              setDuration(hours),
            )
          }
        />
      </Question>
      {isLocked ? null : isEco === null ? (
        <PremiumOptional
          service={service ?? {}}
          address={address}
          isPremium={isPremium}
          onChangePremium={(isOn) =>
            change(reportClick('DetailInformation', 'ChangePremiumService', { isPremium: isOn }), setPremium(isOn))
          }
        />
      ) : (
        <EcoOption isEco={isEco} />
      )}
      {isLocked ? null : (
        <Question title={t('PT1_DETAIL_OPTION_TITLE')}>
          <PetOptional
            pet={pet}
            onChangePet={(pets) =>
              change(reportClick('DetailInformation', 'ChangeOptions', { pet: pets }), setPet(pets))
            }
            petOption={service?.addons?.find(({ name }) => name === AddonsName.Pet)}
            addons={addons}
            setAddons={(chosen) => dispatch(setAddons(chosen))}
          />
        </Question>
      )}
      <CleaningTools
        isPremiumSelected={isPremium}
        isSupportPremium={isEco === null && isPremiumOffered(service, address)}
      />
    </>
  );
}
