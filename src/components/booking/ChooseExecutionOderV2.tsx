/*
 * Asks how two customers are to be served, and reports the answer only once it is confirmed. A tap
 * on a card changes nothing but the local choice, which marks the card and enables the button; the
 * button then hands that choice to onPress. Nothing is chosen at first, so the customer has to
 * decide.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '@/lib/constants/theme.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PrimaryButtonV2 } from '../buttons/PrimaryButton';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CTextV2 } from '../text/CTextV2';
import { NumberOfTaskerType } from './beauty';

/**
 * The cards appear in this order. The constant assertion keeps each translation key as its literal
 * text instead of a plain string.
 */
const ORDERS = [
  {
    order: NumberOfTaskerType.SIMULTANEOUSLY,
    title: 'TITLE_OPTION_EXECUTION_1',
    text: 'MASSAGE.DESCRIPTION_OPTION_EXECUTION_1',
  },
  { order: NumberOfTaskerType.SEQUENCE, title: 'TITLE_OPTION_EXECUTION_2', text: 'DESCRIPTION_OPTION_EXECUTION_2' },
] as const;

/** Two customers: both at once, or one after the other? */
export function ChooseExecutionOderV2({ onPress }: { onPress: (order: NumberOfTaskerType) => void }) {
  const { t } = useTranslations();
  // Null until a card is tapped. The button tests for a truthy value, both to be enabled and to
  // report, so an order whose value were 0 or an empty string could not be confirmed.
  const [chosen, choose] = useState<NumberOfTaskerType | null>(null);
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CTextV2 center testID="txtChooseExecutionOder">
        {t('CHOOSE_EXECUTION_ODER_DESCRIPTION')}
      </CTextV2>
      <BlockView role="radiogroup" gap={THEME.MARGIN.small3}>
        {ORDERS.map(({ order, title, text }) => {
          const isChosen = order === chosen;
          // Doubles as the flag for the chosen look: when undefined, the title keeps its default
          // colour, the border stays as in the card style and the icon falls back to gray.
          const ink = isChosen ? Colors.secondary : undefined;
          return (
            <Touchable
              key={order}
              role="radio"
              aria-checked={isChosen}
              onPress={() => choose(order)}
              testID="btnChooseSameTime"
              style={[styles.card, ink ? { borderColor: ink } : null]}
            >
              <BlockView row horizontal jBetween>
                <CTextV2 bold color={ink}>
                  {t(title)}
                </CTextV2>
                <Icon name={isChosen ? 'icRadioChecked' : 'icRadio'} size={24} color={ink ?? Colors.gray04} />
              </BlockView>
              <CTextV2 size={THEME.FONT_SIZE.medium}>{t(text)}</CTextV2>
            </Touchable>
          );
        })}
      </BlockView>
      <PrimaryButtonV2 title={t('CONFIRM')} disabled={!chosen} onPress={() => chosen && onPress(chosen)} />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: THEME.MARGIN.tiny3,
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: Colors.gray06,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
