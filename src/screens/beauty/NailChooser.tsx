/*
 * Two panels, one after the other, let the customer pick a kind of nails and then the style it is
 * done in. A parent calls open through the ref with the setting on offer and a callback; both are
 * kept in state as one wish, from which the panels are drawn after the call has returned. The
 * button of the first panel preselects a style and opens the second panel, and the button there
 * answers the callback with the two names. Tapping a picture or a row changes local state and
 * tells the parent nothing.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { FastImage } from '@/components/images/FastImage';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { CModal, type ModalHandle } from '@/components/panels/CModal';
import { CText } from '@/components/text/CText';
import type { NailTypeSetting } from '@/lib/records/beauty.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { OptionRow } from './OptionRow';
import type { ChosenNail } from './slice';
import { usePriceWriter } from './useBeauty';

/**
 * An undefined setting may be passed: the call then opens nothing and onChoose is not called.
 */
export interface NailChooserHandle {
  open(setting: NailTypeSetting | undefined, onChoose: (nail: ChosenNail) => void): void;
}

/**
 * Setting and callback are stored together, so the answer goes to the caller whose setting is on
 * show.
 */
interface Wish {
  setting: NailTypeSetting;
  onChoose: (nail: ChosenNail) => void;
}

/** First the kind, then how it is done. */
export function NailChooser({ ref }: { ref: Ref<NailChooserHandle> }) {
  const { t, locale } = useTranslations();
  const writePrice = usePriceWriter();
  const types = useRef<ModalHandle>(null);
  const styles = useRef<ModalHandle>(null);
  const [wish, setWish] = useState<Wish | null>(null);
  // Names are kept, not records. The record is looked up in the current wish at each render, and
  // before the first open there is no list to find it in.
  const [typeName, chooseType] = useState('');
  const [styleName, chooseStyle] = useState('');
  useImperativeHandle(ref, () => ({
    open(setting, onChoose) {
      // A kind that is done in no style can't be had.
      const listType = setting?.listType.filter(({ nailStyle }) => nailStyle.length > 0) ?? [];
      const [first] = listType;
      // Also ends here when a setting has kinds but none of them is done in a style. The wish of
      // an earlier call then stays as it was.
      if (!setting || !first) return;
      // The filtered list takes the place of the full one, so the panel can't show a kind that was
      // dropped above. The choice starts again at the first kind each time, whatever was picked
      // before.
      setWish({ setting: { ...setting, listType }, onChoose });
      chooseType(first.name);
      types.current?.open();
    },
  }));

  // Both panels are rendered before the first open too, when there is no wish, hence the empty
  // defaults.
  const { listType = [], title, description } = wish?.setting ?? {};
  const type = listType.find(({ name }) => name === typeName);
  const goOn = () => {
    // A style belongs to its kind, so it starts again at the first one of the chosen kind. A name
    // left from another kind might not exist here, and no row would be marked.
    chooseStyle(type?.nailStyle[0]?.name ?? '');
    styles.current?.open();
  };
  return (
    <>
      <CModal
        ref={types}
        title={getTextWithLocale(title, locale)}
        actions={[{ text: t('BEAUTY_SERVICE.CHOOSE'), onPress: goOn, testID: 'btnChooseNailType' }]}
      >
        <CText color={THEME.COLOR.black3}>{getTextWithLocale(description, locale)}</CText>
        <Grid
          columns={2}
          gap={12}
          role="radiogroup"
          aria-label={getTextWithLocale(description, locale)}
          style={look.types}
        >
          {listType.map((one) => {
            const isChosen = one.name === typeName;
            return (
              <Touchable
                key={one.name}
                role="radio"
                aria-checked={isChosen}
                onPress={() => chooseType(one.name)}
                testID={one.name}
                style={look.type}
              >
                <BlockView style={[look.picture, isChosen && look.chosen]}>
                  <FastImage source={{ uri: one.image }} resizeMode="cover" style={StyleSheet.absoluteFill} />
                </BlockView>
                <CText bold center size={THEME.FONT_SIZE.medium2} numberOfLines={2}>
                  {getTextWithLocale(one.title, locale)}
                </CText>
                <CText center color={THEME.COLOR.black3}>
                  {writePrice(one)}
                </CText>
              </Touchable>
            );
          })}
        </Grid>
      </CModal>
      <CModal
        ref={styles}
        title={t('BEAUTY_SERVICE.CHOOSE_NAIL_STYLE')}
        actions={[
          {
            text: t('BEAUTY_SERVICE.CHOOSE'),
            // Both names are needed: nailOf in choices.ts finds no price for a kind without its
            // style.
            onPress: () => wish?.onChoose({ type: typeName, style: styleName }),
            testID: 'btnChooseNailStyle',
          },
        ]}
      >
        <BlockView gap={8} role="radiogroup" aria-label={t('BEAUTY_SERVICE.CHOOSE_NAIL_STYLE')}>
          {type?.nailStyle.map((one) => (
            <OptionRow
              key={one.name}
              isOnly
              title={getTextWithLocale(one.title, locale)}
              note={one.description && getTextWithLocale(one.description, locale)}
              // On top of the kind, whose price was read before.
              price={one.price > 0 ? `+ ${writePrice(one)}` : undefined}
              image={one.image}
              isChosen={one.name === styleName}
              onPress={() => chooseStyle(one.name)}
              testID={one.name}
            />
          ))}
        </BlockView>
      </CModal>
    </>
  );
}

/**
 * A picture is taller than wide: at its full width of 170 it is 170 * 1.2 = 204 high. The image
 * fills it absolutely, so it is the hidden overflow that cuts it to the round corners.
 */
const look = StyleSheet.create({
  types: { marginTop: 12 },
  type: { flex: 1, alignItems: 'center', gap: 2 },
  picture: { width: '100%', maxWidth: 170, aspectRatio: 1 / 1.2, borderRadius: 40, overflow: 'hidden' },
  chosen: { borderWidth: 3, borderColor: THEME.SECONDARY_COLOR },
});
