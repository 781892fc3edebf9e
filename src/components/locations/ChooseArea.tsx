/*
 * Lets the customer pick a district or a subdistrict by name from a panel. Both exported modals
 * look up their names and hand them to the same `ChooseArea`, which is opened through its ref. A
 * press on a row closes the panel and passes the name on; closing it in another way is told
 * through `onLeave`, where that is given.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { getDistrictFromCityName, getSubDistrictFromDistrict } from '@/lib/places/servedCities';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';

interface ChooseAreaProps {
  ref?: Ref<ModalHandle>;
  title: TextKey;
  /**
   * Each name is also the React key of its row, so no name may come twice. An empty list shows a
   * text instead of rows.
   */
  names: readonly string[];
  onChoose: (name: string) => void;
  /** Left without a choice, maybe for want of one. */
  onLeave?: (isEmpty: boolean) => void;
  testIDs: { list: string; row: string; empty?: string };
}

/** The areas that we serve, where the map's own name for the place says nothing to us. */
function ChooseArea({ ref, title, names, onChoose, onLeave, testIDs }: ChooseAreaProps) {
  const { t } = useTranslations();
  const { height } = useWindowDimensions();
  const modal = useRef<ModalHandle>(null);
  // A ref and not state, because `onClose` has to see the new value at once, without another
  // render in between.
  const hasChosen = useRef(false);
  useImperativeHandle(ref, () => ({
    open() {
      // Without this, a choice from an earlier opening would keep `onLeave` silent when the panel
      // is left this time.
      hasChosen.current = false;
      modal.current?.open();
    },
    close: () => modal.current?.close(),
  }));

  const choose = (name: string) => {
    // Has to come before `close`, or `onClose` could still read false and report a choice as
    // leaving.
    hasChosen.current = true;
    modal.current?.close();
    onChoose(name);
  };
  return (
    <CModal
      ref={modal}
      title={t(title)}
      scrolls={false}
      onClose={() => {
        // True tells the caller that there was nothing to choose from, false that the customer
        // passed over the names shown.
        if (!hasChosen.current) onLeave?.(names.length === 0);
      }}
    >
      <ScrollView testID={testIDs.list} style={{ maxHeight: 0.35 * height }}>
        {names.map((name) => (
          <Touchable key={name} onPress={() => choose(name)} testID={testIDs.row} style={styles.row}>
            <CText size={16}>{name}</CText>
          </Touchable>
        ))}
        {names.length === 0 ? <CText testID={testIDs.empty}>{t('PT1_MAP_POPUP_NOT_SUPPORT_CONTENT')}</CText> : null}
      </ScrollView>
    </CModal>
  );
}

const namesOf = (areas: readonly { name: string }[]): string[] => areas.map(({ name }) => name);

interface ChooseDistrictModalProps extends Pick<ChooseAreaProps, 'ref' | 'onLeave'> {
  city?: string;
  onChooseDistrict: (district: string) => void;
}

/**
 * `ref` and `onLeave` go through with the remaining props, so this one can tell its parent that it
 * was left.
 */
export const ChooseDistrictModal = ({ city, onChooseDistrict, ...props }: ChooseDistrictModalProps) => (
  <ChooseArea
    {...props}
    title="PT1_MAP_CHOOSE_DISTRICT"
    names={namesOf(getDistrictFromCityName(city))}
    onChoose={onChooseDistrict}
    testIDs={{ list: 'chooseDistrictModal', row: 'districtTxt', empty: 'noDistrictTxt' }}
  />
);

interface ChooseSubDistrictModalProps {
  city?: string;
  district?: string;
  modalRef: Ref<ModalHandle>;
  onChoose: (subDistrict: string) => void;
}

/**
 * Takes no `onLeave`: closing it without a choice goes unreported. The district is looked up
 * within its city, so both are needed.
 */
export const ChooseSubDistrictModal = ({ city, district, modalRef, onChoose }: ChooseSubDistrictModalProps) => (
  <ChooseArea
    ref={modalRef}
    title="PT1_MAP_CHOOSE_DISTRICT_CITY"
    names={namesOf(getSubDistrictFromDistrict(district, city))}
    onChoose={onChoose}
    testIDs={{ list: 'chooseSubDistrictModal', row: 'subDistrictTxt' }}
  />
);

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
});
