/*
 * Draws a bordered white box with its children below a heading; the title comes as a translation
 * key and is translated here, so callers hand over no finished text, and screen readers meet it as
 * a heading of level 2.
 */
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';

/** White paper with a heading. */
export function Paper({ title, children }: { title: TextKey; children: React.ReactNode }) {
  const { t } = useTranslations();
  return (
    <BlockView style={styles.paper}>
      <CText bold size={16} role="heading" aria-level={2}>
        {t(title)}
      </CText>
      {children}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  paper: {
    gap: 6,
    padding: 15,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.white,
  },
});
