/*
 * Shows the hair color chosen so far on a card, and opens a panel to pick another. There are two
 * values: chosen belongs to the caller, while picked is a draft inside the panel. The draft starts
 * from chosen at each opening and reaches the caller through onChoose when the panel is confirmed.
 * The caller then passes it back as chosen, which repaints the card.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Note } from '@/components/blocks/CustomWarning';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { Icon } from '@/components/images/Icon';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { CModal, type ModalHandle } from '@/components/panels/CModal';
import { CText } from '@/components/text/CText';
import type { HairColorSetting } from '@/lib/records/beauty.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

interface HairColorProps {
  setting: HairColorSetting;
  /**
   * The color value itself, not its title. It is looked up in the setting's colorList.
   */
  chosen?: string;
  /** It can't be done without one. */
  isNeeded: boolean;
  /**
   * Called on confirming the panel, not on each tap in the list.
   */
  onChoose: (color: string) => void;
}

/**
 * The border keeps the edge of the circle visible where its color is close to the background.
 */
const Swatch = ({ color }: { color: string }) => <BlockView round={24} backgroundColor={color} style={styles.swatch} />;

/** The color that the hair gets. */
export function HairColor({ setting, chosen, isNeeded, onChoose }: HairColorProps) {
  const { t, locale } = useTranslations();
  const colors = useRef<ModalHandle>(null);
  // The initial value counts for the first render alone, so a later change of chosen does not
  // reach the draft by itself; open copies it over.
  const [picked, pick] = useState(chosen);
  // Undefined when nothing is chosen and also when the list lacks the chosen color. In both cases
  // the card reads as not chosen, and warns if a color is needed.
  const own = setting.colorList.find(({ color }) => color === chosen);
  // Resets the draft before the panel shows. If red is chosen and blue was tapped but not
  // confirmed, the next opening starts at red again.
  const open = () => {
    pick(chosen);
    colors.current?.open();
  };
  // The color of own tints the setting's picture, or the hair icon where there is none. Without a
  // choice the icon is grey and the picture gets no tint.
  return (
    <BlockView gap={8}>
      <Needed text={isNeeded && !own && t('BEAUTY_SERVICE.NOT_CHOOSE_COLOR_CONTENT')}>
        <Touchable onPress={open} testID="btnChooseColor" style={styles.card}>
          {setting.image ? (
            <FastImage source={{ uri: setting.image }} tintColor={own?.color} style={styles.picture} />
          ) : (
            <Icon name="icHair" size={48} color={own?.color ?? THEME.COLOR.grey} />
          )}
          <BlockView flex>
            <CText bold size={THEME.FONT_SIZE.medium2}>
              {getTextWithLocale(setting.title, locale)}
            </CText>
            {setting.description ? (
              <CText color={THEME.COLOR.black3}>{getTextWithLocale(setting.description, locale)}</CText>
            ) : null}
            <CText bold={Boolean(own)} color={own ? THEME.COLOR.black : THEME.COLOR.black3}>
              {own ? getTextWithLocale(own.title, locale) : t('BEAUTY_SERVICE.NOT_CHOOSE_COLOR')}
            </CText>
          </BlockView>
          {own ? <Swatch color={own.color} /> : null}
          <Icon bold name="iconArrowRight" size={16} color={THEME.COLOR.black3} />
        </Touchable>
      </Needed>
      <Note content={t('BEAUTY_SERVICE.NOTE_CHOOSE_COLOR')} />
      <CModal
        ref={colors}
        title={t('BEAUTY_SERVICE.CHOOSE_COLOR_TITLE')}
        actions={[
          {
            text: t('BEAUTY_SERVICE.CHOOSE'),
            // With no color picked, onChoose is not called, and the list shows that a choice is
            // required.
            onPress: () => picked && onChoose(picked),
            isSubmit: true,
            testID: 'btnChooseHairColor',
          },
        ]}
      >
        <CText color={THEME.COLOR.black3}>{t('BEAUTY_SERVICE.DES_CHOOSE_COLOR')}</CText>
        <Needed text={!picked && t('CHOICE_IS_REQUIRED')}>
          <BlockView role="radiogroup" aria-label={t('BEAUTY_SERVICE.CHOOSE_COLOR_TITLE')} style={styles.list}>
            {setting.colorList.map(({ color, title }, index) => {
              // Colors are compared by value, and the value is the row's key as well, so it has to
              // be unique in the list: two rows with the same one would both look checked.
              const isPicked = color === picked;
              return (
                <Touchable
                  key={color}
                  role="radio"
                  aria-checked={isPicked}
                  onPress={() => pick(color)}
                  testID={`color_${index}`}
                  style={[styles.color, index > 0 && styles.line]}
                >
                  <Swatch color={color} />
                  <CText flex bold={isPicked}>
                    {getTextWithLocale(title, locale)}
                  </CText>
                  <Icon
                    name={isPicked ? 'icRadioChecked' : 'icRadio'}
                    size={24}
                    color={isPicked ? THEME.SECONDARY_COLOR : THEME.COLOR.grey}
                  />
                </Touchable>
              );
            })}
          </BlockView>
        </Needed>
      </CModal>
    </BlockView>
  );
}

/**
 * The line style goes on top of the rows after the first, as the list's own border already closes
 * the top.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 15,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  picture: { width: 60, height: 60 },
  swatch: { borderWidth: 1, borderColor: THEME.BORDER_COLOR },
  list: { marginTop: 12, borderWidth: 1, borderColor: THEME.BORDER_COLOR, borderRadius: THEME.BORDER_RADIUS },
  color: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 15 },
  line: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
