/*
 * Offers a switch for wishing a tasker's gender and a sheet to choose it in. Switching on opens
 * the sheet and leaves the store alone until a gender is submitted; switching off clears the
 * stored one at once. Leaving the sheet, or submitting it empty, turns the switch back off.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { GENDER_LIST, type Gender, OPTIONAL_CHOOSE_GENDER } from '@/lib/constants/services.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { Service } from '@/lib/records/services.ts';
import { useTranslations } from '@/lib/translations';
import { setGender } from '@/state/booking/booking';
import { useAppDispatch } from '@/state/store';
import { RadioButton } from '../choices/RadioButton';
import { useFollowing } from '../inputs/useFollowing';
import { BlockView } from '../layout/BlockView';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';
import { OptionalItem } from './OptionalItem';

interface ModalChooseGenderProps {
  ref?: Ref<ModalHandle>;
  /** Empty when nothing was chosen. */
  onSubmit: (gender: Gender | '') => void;
  onCancel: () => void;
}

export function ModalChooseGender({ ref, onSubmit, onCancel }: ModalChooseGenderProps) {
  const { t } = useTranslations();
  const modal = useRef<ModalHandle>(null);
  // Tells a close after submitting from a close by leaving, as just the latter may call
  // `onCancel`. A ref gives `onClose` the present value without a new render.
  const isSubmitted = useRef(false);
  // Pressing the selected gender again brings back the empty string, so a choice can be undone.
  const [gender, choose] = useState<Gender | ''>('');
  useImperativeHandle(ref, () => ({
    // Each opening starts afresh, without the gender or the submitted mark of the time before.
    open: () => {
      choose('');
      isSubmitted.current = false;
      modal.current?.open();
    },
    close: () => modal.current?.close(),
  }));
  const submit = () => {
    // Has to be set before the sheet closes. Otherwise `onClose` would take the submission for a
    // cancel, and the switch would go off although a gender was stored.
    isSubmitted.current = true;
    onSubmit(gender);
  };
  return (
    <CModal
      ref={modal}
      title={t('BOOKING_STEP_2.CHOOSE_GENDER')}
      onClose={() => !isSubmitted.current && onCancel()}
      actions={[{ text: t('PT1_MAP_POPUP_ADD_PET_SUBMIT'), onPress: submit, testID: 'btnOkPet' }]}
    >
      <CText>{t('BOOKING_STEP_2.DESCRIPTION_CHOOSE_GENDER')}</CText>
      <BlockView role="radiogroup" aria-label={t('BOOKING_STEP_2.CHOOSE_GENDER')} margin={{ top: 12 }}>
        {GENDER_LIST.map((value, index) => (
          <RadioButton
            key={value}
            title={t(`BOOKING_STEP_2.GENDER_${value}`)}
            isSelected={value === gender}
            onPress={() => choose(value === gender ? '' : value)}
            testID={`Pet${index}`}
          />
        ))}
      </BlockView>
    </CModal>
  );
}

interface GenderOptionalProps {
  gender: Gender | '' | null;
  optional?: Service['optional'];
}

/** A man or a woman, where the service lets the customer wish. */
export function GenderOptional({ gender, optional }: GenderOptionalProps) {
  const dispatch = useAppDispatch();
  const modal = useRef<ModalHandle>(null);
  // Starts from the stored gender but can run ahead of it: while the sheet is open the switch is
  // on and nothing is stored yet.
  const [isOn, setOn] = useFollowing(Boolean(gender));
  if (!optional?.isGenderEnabled) return null;

  const change = (turnsOn: boolean) => {
    setOn(turnsOn);
    if (turnsOn) modal.current?.open();
    else dispatch(setGender(''));
  };
  return (
    <>
      <OptionalItem
        optionalName={OPTIONAL_CHOOSE_GENDER}
        value={isOn}
        onValueChange={change}
        showDescription={() =>
          tell('BOOKING_STEP_2.DESCRIPTION_CHOOSE_GENDER', { title: 'BOOKING_STEP_2.WHAT_IS_CHOOSE_GENDER' })
        }
      />
      <ModalChooseGender
        ref={modal}
        onSubmit={(chosen) => (chosen ? dispatch(setGender(chosen)) : setOn(false))}
        onCancel={() => setOn(false)}
      />
    </>
  );
}
