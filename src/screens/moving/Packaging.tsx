/*
 * Lists the stages of packing, and a press on one opens its steps in the reader. The screen needs
 * no parameters and no store: the numbers in STAGES decide how many rows there are and how many
 * texts a row passes on. Text keys and pictures are found by names built from the stage number, so
 * the three have to agree.
 */
import './texts';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { read } from '@/components/booking/reading';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { PlainKey } from '@/texts/types';

/** How many steps each stage has. */
const STAGES = [4, 3, 2, 3, 3, 3, 2];

/** How the things are packed, from the first look to the closed truck. */
export default function HomeMovingStandardPackagingProcessScreen() {
  const { t } = useTranslations();
  // Follows the window, so the picture fits again after a rotation. Its height is half of this:
  // 195 for a width of 390.
  const { width } = useWindowDimensions();
  return (
    <Screen title={t('MOVING.STANDARD_PACKAGING_PROCESS')} contentStyle={styles.page}>
      <Picture name="imgPackagingProgress" width={width} height={width / 2} fit="cover" />
      <BlockView gap={12} padding={THEME.MARGIN.medium2}>
        {STAGES.map((count, index) => {
          const stage = index + 1;
          // The cast keeps the compiler from checking that the key exists. A new stage needs its
          // title, its step texts and its picture under the matching number.
          const title = `MOVING.PACKAGING_PROGRESS_TITLE_${stage}` as PlainKey;
          // Both numbers count from 1. The third stage has a count of 2, so its keys end in _3_1
          // and _3_2.
          const texts = Array.from({ length: count }, (_, step) => `${title}_${step + 1}` as PlainKey);
          return (
            <Touchable
              key={title}
              onPress={() => read({ title, texts, isList: true })}
              style={styles.stage}
              testID={`packagingStage${stage}`}
            >
              <Picture name={`icPackagingProgress${stage}` as PictureName} width={48} height={48} />
              <CText bold flex>
                {t(title)}
              </CText>
              <Icon bold name="caret-right" size={16} color={THEME.COLOR.black3} />
            </Touchable>
          );
        })}
      </BlockView>
    </Screen>
  );
}

/**
 * The page has no padding at the sides or the top, so the picture can reach the edges; the list
 * below brings its own.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 0, paddingTop: 0 },
  stage: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
