/*
 * Shows the round flag of the current language in a small pill that opens the language sheet. The
 * locale comes from the translations context and picks the entry in LANGUAGES. The sheet sets the
 * new locale through that same context, so the header hands it a ref and no callback.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { PictureName } from '@/lib/built/pictures';
import { LANGUAGES } from '@/lib/constants/countries.ts';
import { TEST_ID } from '@/lib/constants/testIds.ts';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import type { ModalHandle } from '../panels/CModal';
import { ModalChooseLanguage } from './ModalChooseLanguage';

/** The flag of the app's language, to press for another one. */
export function ChooseLangageHeader() {
  const { t, locale } = useTranslations();
  const modal = useRef<ModalHandle>(null);
  const language = LANGUAGES.find((entry) => entry.locale === locale);
  // A language without a round flag leaves nothing to press, so the sheet isn't rendered either.
  // The hooks stay above this return, which keeps their order the same in each render.
  if (!language?.circleFlag) return null;
  return (
    <>
      <Touchable
        onPress={() => modal.current?.open()}
        aria-label={`${t('CHOOSE_LANGUAGE')}, ${t(language.key as TextKey)}`}
        testID={TEST_ID.CHOOSE_LANGUAGE_HEADER.BUTTON}
        style={styles.target}
      >
        <BlockView row center style={styles.pill}>
          <Picture name={language.circleFlag as PictureName} width={24} />
          <Icon bold name="iconArrowDown" size={12} color={THEME.COLOR.black3} />
        </BlockView>
      </Touchable>
      <ModalChooseLanguage ref={modal} />
    </>
  );
}

/**
 * The touchable is 44 high around a pill of 36, so a press also counts 4 above and 4 below what is
 * drawn.
 */
const styles = StyleSheet.create({
  target: { height: 44, justifyContent: 'center' },
  pill: {
    gap: THEME.MARGIN.tiny3,
    width: 60,
    height: 36,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.white,
  },
});
