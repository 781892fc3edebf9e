/*
 * Shows the invitation to the year-end summary as one large card inside `PopUp`, without a picture
 * above or a footer below. The whole card is the button, and a press hands the navigation to
 * `leave` rather than navigating at once. Nothing here remembers that the card was shown: the
 * caller learns through `onGone` that it has gone, and has to keep that itself.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PopUp } from './PopUp';

/**
 * Shared by the words, the button's label and its arrow, which lie on dark or coloured ground.
 */
const { white } = THEME.COLOR;

/** Invites to look back on the year, once. */
export default function YearEndModal({ onGone }: { onGone: () => void }) {
  const { t } = useTranslations();
  return (
    <PopUp label={t('YEAR_END_SUMMARY.TITLE_BANNER')} onGone={onGone} picture={null}>
      {(leave) => (
        <Touchable
          onPress={() => leave(() => go('YearEndSummary_2024', { entryPoint: 'HomePopUp' }))}
          testID="btnJoinYearEnd"
          style={styles.card}
        >
          <Picture name="modalYearEnd" fit="cover" style={[StyleSheet.absoluteFill, styles.fill]} />
          <CText bold center size={20} color={white} style={styles.words}>
            {t('YEAR_END_SUMMARY.CONTENT_BANNER')}
          </CText>
          <BlockView row center gap={8} style={styles.button}>
            <CText flexShrink bold size={16} color={white}>
              {t('YEAR_END_SUMMARY.JOIN_NOW')}
            </CText>
            <Icon bold name="arrow-right" size={20} color={white} />
          </BlockView>
        </Touchable>
      )}
    </PopUp>
  );
}

/**
 * At a width of 330 the card is 330 / 0.91, about 363, high. The picture fills it out of the flow,
 * so the words start 64 below the card's top and not below the picture. The dark background shows
 * wherever the picture does not.
 */
const styles = StyleSheet.create({
  card: { width: '100%', aspectRatio: 0.91, alignItems: 'center', backgroundColor: '#190631' },
  fill: { width: '100%', height: '100%' },
  words: { marginTop: 64, marginHorizontal: 60 },
  button: {
    marginTop: 20,
    minHeight: 48,
    paddingHorizontal: 24,
    borderRadius: 60,
    backgroundColor: THEME.PRIMARY_COLOR,
  },
});
