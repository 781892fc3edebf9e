/*
 * Draws a bar with two presses at its ends, one to skip and one to go on. It keeps no page number
 * and cannot tell which page is the last, so the parent has to move the story on in `onNext` and
 * leave the bar out when the story ends.
 */
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

interface StoryControlsProps {
  onSkip: () => unknown;
  onNext: () => void;
  testIDs: { skip: string; next: string };
}

/** Below the pages of a story, up to the last one. */
export function StoryControls({ onSkip, onNext, testIDs }: StoryControlsProps) {
  const { t } = useTranslations();
  return (
    <BlockView row horizontal jBetween height={56}>
      <Touchable onPress={onSkip} testID={testIDs.skip} style={styles.control}>
        <CText size={16} color={THEME.COLOR.black3}>
          {t('CAMPAIGN_SKIP_BUTTON')}
        </CText>
      </Touchable>
      <Touchable onPress={onNext} testID={testIDs.next} style={styles.control}>
        <CText bold size={16}>
          {t('NEXT')}
        </CText>
        <Icon name="iconLandingNext" size={20} />
      </Touchable>
    </BlockView>
  );
}

/**
 * As high as the bar itself, so that a press above or below the word counts too.
 */
const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small2, minWidth: 44, minHeight: 56 },
});
