/*
 * Wraps the given face in one touch target with a camera badge on its lower right corner. A press
 * hands `label` and `onChoose` to `askForFace`; no picture is kept here, so the parent has to pass
 * a new face as `children`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { BlockView } from '../layout/BlockView';
import { askForFace } from './askForFace';

interface FaceToChangeProps {
  /**
   * Serves twice: as the spoken name of the button and as the first argument of `askForFace`.
   */
  label: PlainKey;
  size: number;
  onChoose: (uri: string) => void;
  /** The face as it is. */
  children: ReactNode;
}

/** The customer's own picture, with the way to another one. */
export function FaceToChange({ label, size, onChoose, children }: FaceToChangeProps) {
  const { t } = useTranslations();
  return (
    <Touchable
      onPress={() => askForFace(label, onChoose)}
      aria-label={t(label)}
      style={[styles.face, { width: size }]}
      testID="btnChangeAvatar"
    >
      {children}
      <BlockView center round={40} backgroundColor={THEME.COLOR.grey2} style={styles.camera}>
        <Icon name="camera" size={20} color={THEME.COLOR.black} />
      </BlockView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  face: { alignSelf: 'center', marginBottom: THEME.MARGIN.large2 },
  camera: { position: 'absolute', right: 0, bottom: 0, borderWidth: 2, borderColor: THEME.COLOR.white },
});
