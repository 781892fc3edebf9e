/*
 * Shows the eco switch of a cleaning plan and explains in a dialog what it means. There is no
 * state here: the switch writes to the plan draft, and its position comes back through isEco. The
 * dialog opens from the button beside the label, and by itself when the switch is turned on.
 */
import { StyleSheet } from 'react-native';
import { CSwitch } from '@/components/buttons/CSwitch';
import { WhatIs } from '@/components/buttons/WhatIs';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { tell } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { setEco } from '@/state/booking/planDraft';
import { useAppDispatch } from '@/state/store';

/**
 * EcoDetail and the constants it needs stand further down. That works because the element is
 * created only when this is called, after the whole module has run.
 */
const explain = () => tell('SUBSCRIPTION.ECO_SUBSCRIPTION', { content: <EcoDetail /> });

/** Cleaning without machines and strong products. */
export function EcoOption({ isEco }: { isEco: boolean }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // The same words serve as the visible text, as the name of the help button and as the label of
  // the switch, which has no text of its own.
  const label = t('SUBSCRIPTION_ECO');
  const change = (isOn: boolean) => {
    // This writes true or false, but never null. Null is the standard kind, for which the plan's
    // choices show premium in place of this switch.
    dispatch(setEco(isOn));
    // The choice is stored by now and does not hang on the dialog, so nothing waits for it to
    // close. Turning the switch off explains nothing.
    if (isOn) void explain();
  };
  return (
    <BlockView row horizontal style={[styles.frame, isEco && styles.chosen]}>
      <Icon name="icEco" size={24} />
      <BlockView flex>
        <BlockView row horizontal>
          <CText bold flexShrink>
            {label}
          </CText>
          <WhatIs name={label} onPress={explain} testID="chooseEcoSubDescription" />
        </BlockView>
        <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} style={styles.content}>
          {t('SUBSCRIPTION.ECO_SUBSCRIPTION_CONTENT_1')}
        </CText>
      </BlockView>
      <CSwitch value={isEco} onValueChange={change} aria-label={label} testID="chooseEcoSub" />
    </BlockView>
  );
}

/**
 * The texts are also the React keys of their rows, so each may stand here only once.
 */
const DETAILS = [
  'SUBSCRIPTION.ECO_SUBSCRIPTION_DETAIL_1',
  'SUBSCRIPTION.ECO_SUBSCRIPTION_DETAIL_2',
  'SUBSCRIPTION.ECO_SUBSCRIPTION_DETAIL_3',
  'SUBSCRIPTION.ECO_SUBSCRIPTION_DETAIL_4',
] as const;

/**
 * It takes the translations from its own hook, since explain creates it outside of any component
 * and can't hand them over.
 */
function EcoDetail() {
  const { t } = useTranslations();
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <Picture name="imgEcoSubDetail" width={300} height={150} fit="contain" style={styles.picture} />
      {DETAILS.map((key) => (
        <BlockView key={key} row gap={THEME.MARGIN.small3}>
          <Icon name="iconStarOrange" size={20} />
          <CText flex>{t(key)}</CText>
        </BlockView>
      ))}
    </BlockView>
  );
}

/**
 * The frame has a least height and not a fixed one, so that a longer translation can make it grow.
 * The chosen style comes second in the array and thereby overrides the border's colour.
 */
const styles = StyleSheet.create({
  frame: {
    gap: THEME.MARGIN.small3,
    minHeight: 64,
    paddingHorizontal: THEME.MARGIN.medium,
    paddingBottom: THEME.MARGIN.small3,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  chosen: { borderColor: THEME.SECONDARY_COLOR, backgroundColor: THEME.COLOR.lightGreen1 },
  picture: { alignSelf: 'center' },
  // The button above is larger than its mark.
  content: { marginTop: -8 },
});
