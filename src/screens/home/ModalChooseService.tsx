/*
 * Shows services on a bottom sheet and reports the id of the one that is pressed. Each service is
 * turned into an entry for Shelf, with its label, badges and press handler. The sheet does not
 * close itself on a press: whoever holds the ref does that, as HomeTab does in chooseFromSheet.
 */
import type { Ref } from 'react';
import { Animation } from '@/components/images/Animation';
import { CModal, type ModalHandle } from '@/components/panels/CModal';
import { Shelf } from '@/components/services/Shelf';
import { useServiceThing } from '@/components/services/useServiceThing';
import { go } from '@/lib/navigation';
import type { Service } from '@/lib/records/services.ts';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { singleServices } from './services';

export interface ModalChooseServiceProps {
  ref?: Ref<ModalHandle>;
  /** In place of all that the country offers, without its plans. */
  services?: readonly Service[];
  onChooseService: (serviceId: string) => void;
  /**
   * Adds an animation before the badges of each service and takes away the button to the
   * favorites.
   */
  isTet?: boolean;
}

/** Every service of the country on one sheet. */
export function ModalChooseService({ ref, services, onChooseService, isTet }: ModalChooseServiceProps) {
  const { t } = useTranslations();
  const toThing = useServiceThing();
  const isLoggedIn = useAppSelector(AppSelector.isLoggedIn);
  const offered = useAppSelector(AppSelector.services);
  // An empty list is treated like a missing one, so the country's services appear instead of a
  // blank sheet.
  const shown = services?.length ? services : singleServices(offered);
  const things = shown.map((service) => {
    // These two are taken out to be rebuilt. A missing subLabel stays missing, so no empty
    // brackets are shown.
    const { subLabel, badges, ...thing } = toThing(service);
    return {
      ...thing,
      subLabel: subLabel && `(${subLabel})`,
      badges: (
        <>
          {isTet ? <Animation name="animTetService" width={26} height={26} /> : null}
          {badges}
        </>
      ),
      onPress: () => onChooseService(service._id),
      testID: `modalChooseService${service.name}`,
      labelTestID: `Home_postTaskService${service.name}`,
    };
  });
  // Handed to the sheet only for a customer who is signed in, and not with isTet.
  const favorites = { text: t('MY_FAVORITES'), onPress: () => go('ExploreVindaro'), testID: 'btnMyFavorites' };
  return (
    <CModal
      ref={ref}
      position="bottom"
      title={t('DISCOVER_VINDARO')}
      actions={isLoggedIn && !isTet ? [{ ...favorites, style: 'cancel' }] : undefined}
    >
      <Shelf things={things} />
    </CModal>
  );
}
