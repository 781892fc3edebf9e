/*
 * Asks whether one or two people want the massage and starts the booking's choices from that
 * answer. Both buttons lead through `choose`, which reports the click, resets the massage state,
 * stores the number and then calls `onPress`. Nothing is kept here, so whoever shows the content
 * has to close it or move on in that callback.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import { SERVICES } from '@/lib/constants/services.ts';
import { trackingServiceClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';

interface OptionItemProps {
  testID: string;
  title: string;
  imageUrl: PictureName;
  onPress: () => void;
}

/**
 * Each button takes two fifths of the window's width: 160 of 400, so the pair leaves 80 for the
 * space between and around them. The width comes from a hook and follows a rotation.
 */
function OptionItem({ testID, title, imageUrl, onPress }: OptionItemProps) {
  const { width } = useWindowDimensions();
  return (
    <Touchable onPress={onPress} testID={testID} style={[styles.option, { width: width / 2.5 }]}>
      <Picture name={imageUrl} width={48} height={48} />
      <CText bold center>
        {title}
      </CText>
    </Touchable>
  );
}

/**
 * `value` is what gets stored and reported, and `title` is a text key still to be translated. The
 * remaining fields are spread into `OptionItem`, so their names must match its props.
 */
const OPTIONS = [
  { value: 'SINGLE', testID: 'btnSingle', title: 'MASSAGE.SINGLE', imageUrl: 'imgModalChooseServiceMassage1' },
  { value: 'COUPLE', testID: 'btnCouple', title: 'MASSAGE.COUPLE', imageUrl: 'imgModalChooseServiceMassage2' },
] as const;

/** One therapist or two: the service's choices begin anew with the answer. Lies in a dialog. */
export function ModalChooseServiceOptions({ onPress }: { onPress: () => void }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Receives the `value` of an option, SINGLE or COUPLE, and passes it unchanged to both the
  // report and the store.
  const choose = (serviceType: string) => {
    trackingServiceClick({
      screenName: 'ListOfPlaces',
      serviceName: SERVICES.MASSAGE,
      action: 'ChooseServiceType',
      additionalInfo: { serviceType },
    });
    // The reset has to come before the number is stored; the other way round it could wipe the
    // answer just given.
    dispatch({ type: 'RESET_PT_MASSAGE' });
    dispatch({ type: 'SET_TYPE_NUMBER_OF_PEOPLE_PT_MASSAGE', payload: serviceType });
    // Comes last, so the caller finds the new number in the store already: plain actions are
    // handled before `dispatch` returns.
    onPress();
  };
  return (
    <BlockView gap={THEME.MARGIN.medium2}>
      <CText center>{t('MASSAGE.CHOOSE_SERVICE_TEXT')}</CText>
      <BlockView row jBetween>
        {OPTIONS.map(({ value, title, ...option }) => (
          <OptionItem key={value} {...option} title={t(title)} onPress={() => choose(value)} />
        ))}
      </BlockView>
      <BlockView row gap={THEME.MARGIN.small3} style={styles.warning}>
        <Icon name="icWarning" size={24} />
        <CText flex>{t('MASSAGE.CHOOSE_SERVICE_WARNING')}</CText>
      </BlockView>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  option: {
    alignItems: 'center',
    gap: THEME.MARGIN.small2,
    paddingVertical: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  warning: {
    padding: THEME.MARGIN.small3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
});
