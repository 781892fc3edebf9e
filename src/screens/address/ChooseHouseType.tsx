/*
 * Asks in a modal what kind of building a place is and how to find its door, then passes both to
 * `onSubmit`. The service decides on a `Look`, which sets the words, the kinds on offer and
 * whether the kind is asked at all. The parent opens and closes the modal through the ref. The
 * answers are held here and not in the modal, so they survive closing and reopening while the
 * component stays mounted.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CTextInput, type CTextInputHandle } from '@/components/inputs/CTextInput';
import { chosenStyle } from '@/components/layout/boxes';
import { Grid } from '@/components/layout/Grid';
import { CModal, type ModalHandle } from '@/components/panels/CModal';
import { CText } from '@/components/text/CText';
import { COMPANY_TYPE, HOUSE_TYPE, type PlaceKind } from '@/lib/constants/services.ts';
import { Colors } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { serviceRow } from '@/state/booking/services';

/**
 * The kind is passed on as its translation key, not as the translated text or the `value` used for
 * comparing.
 */
export interface Door {
  homeType: PlaceKind['key'];
  /** House number, floor, the colour of the gate. */
  description: string;
}

/**
 * Everything that differs between services in this modal; the component itself has no branch on
 * the name of a service.
 */
interface Look {
  title: TextKey;
  note: TextKey;
  /** The first is the default, also where none is asked for. */
  kinds: readonly [PlaceKind, ...PlaceKind[]];
  /**
   * When false the radio group is hidden and the first of `kinds` is submitted as the home type.
   */
  asksKind: boolean;
  /** What is asked of the door, where it does not follow from the kind. */
  door?: Pick<PlaceKind, 'label' | 'placeholder'>;
}

/**
 * The base that OFFICE and WARD spread, so a change here reaches them wherever they don't override
 * it. MOVE stands alone.
 */
const HOME: Look = {
  title: 'PT1_MAP_POPUP_HOME_TYPE_TITLE',
  note: 'PT1_MAP_POPUP_HOME_TYPE_NOTE',
  kinds: HOUSE_TYPE,
  asksKind: true,
};
const OFFICE: Look = { ...HOME, title: 'PT1_MAP_POPUP_OFFICE_TYPE_TITLE', kinds: COMPANY_TYPE };
const MOVE: Look = {
  title: 'PT1_MAP_POPUP_HOME_MOVING_TYPE_TITLE',
  note: 'PT1_MAP_POPUP_HOME_MOVING_HOME_TYPE_NOTE',
  kinds: HOUSE_TYPE,
  asksKind: false,
};

/**
 * Sets its own `door`, so the field's label and hint stay the same whatever the kind is.
 */
const WARD: Look = {
  ...HOME,
  asksKind: false,
  door: { label: 'LOCATION.HOW_TO_FIND', placeholder: 'LOCATION.HOW_TO_FIND_HINT' },
};

/**
 * The keys have to match the values of `address.kinds` in the service rows, because they are
 * looked up directly.
 */
const LOOKS = { homes: HOME, offices: OFFICE, wards: WARD, any: MOVE };

interface ChooseHouseTypeProps {
  ref?: Ref<ModalHandle>;
  onSubmit: (door: Door) => void;
  serviceName?: string;
  homeNumber?: string;
}

/** The last question about a place: what stands there, and which door it is. */
export function ChooseHouseType({ ref, onSubmit, serviceName, homeNumber = '' }: ChooseHouseTypeProps) {
  const { t } = useTranslations();
  // A missing service, row or `kinds` ends at 'homes', so HOME is the look for places that belong
  // to no service.
  const look = LOOKS[serviceRow(serviceName)?.address?.kinds ?? 'homes'];
  const modal = useRef<ModalHandle>(null);
  const field = useRef<CTextInputHandle>(null);
  // Taken from the look at mount only; a `serviceName` that changes later does not reset the
  // choice. The list has at least one entry by its type, so this is never undefined.
  const [kind, setKind] = useState(look.kinds[0]);
  // With WARD this is its fixed `door`. With HOME it is the chosen kind, so picking another radio
  // also changes the label and hint of the field below.
  const door = look.door ?? kind;
  // `homeNumber` is just the starting text: once mounted, a new prop does not replace what has
  // been typed.
  const [description, setDescription] = useState(homeNumber);
  // Forwards to the inner modal and reads its ref at the time of the call, so the handle works
  // although it is built before the modal is used.
  useImperativeHandle(ref, () => ({
    open: () => modal.current?.open(),
    close: () => modal.current?.close(),
  }));

  return (
    <CModal
      ref={modal}
      avoidKeyboard
      title={t(look.title)}
      onModalShow={() => field.current?.focus()}
      actions={[
        {
          text: t('PT1_MAP_POPUP_HOME_TYPE_BTN_SUBMIT'),
          isSubmit: true,
          // Closing is left to the caller: submitting hands over the answers and does nothing to
          // the modal here.
          onPress: () => onSubmit({ homeType: kind.key, description }),
          testID: 'btnSubmitHomeTypeModal',
        },
      ]}
    >
      {look.asksKind ? (
        <>
          <CText bold testID="titleHomeTypeModalTxt">
            {t('COMPANY_TYPE_TITLE')}
          </CText>
          <Grid columns={look.kinds.length} role="radiogroup" aria-label={t('COMPANY_TYPE_TITLE')} style={styles.kinds}>
            {look.kinds.map((row) => {
              // Compared by `value` and not by object, the same field that serves as key and test
              // id.
              const isChosen = row.value === kind.value;
              return (
                <Touchable
                  key={row.value}
                  role="radio"
                  aria-checked={isChosen}
                  onPress={() => setKind(row)}
                  testID={`homeType${row.value}`}
                  style={[styles.kind, isChosen && styles.chosen]}
                >
                  <CText bold center color={isChosen ? Colors.primary800 : THEME.COLOR.black}>
                    {t(row.key)}
                  </CText>
                </Touchable>
              );
            })}
          </Grid>
        </>
      ) : null}
      <CTextInput
        ref={field}
        label={t(door.label as TextKey)}
        placeholder={t(door.placeholder as TextKey)}
        value={description}
        onChangeText={setDescription}
        problem={description ? null : t('THIS_FIELD_IS_REQUIRED')}
        maxLength={50}
        containerStyle={styles.field}
        testID="txtDescriptionMap"
      />
      <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
        {t(look.note)}
      </CText>
    </CModal>
  );
}

/**
 * `flex: 1` gives the kinds equal shares of their row, and the minimum height keeps short labels
 * as easy to tap as long ones.
 */
const styles = StyleSheet.create({
  kinds: { marginTop: THEME.MARGIN.small3, marginBottom: THEME.MARGIN.medium2 },
  kind: {
    flex: 1,
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  chosen: { ...chosenStyle },
  field: { paddingHorizontal: 0 },
});
