/*
 * Draws a small question mark through IconButton. Its label is a translated question with `name`
 * put in, so several on one screen can be told apart by ear.
 */
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { IconButton, type IconButtonProps } from './IconButton';

interface WhatIsProps extends Pick<IconButtonProps, 'onPress' | 'testID'> {
  /** The words right before it. */
  name: string;
}

/** Explains an option. */
export function WhatIs({ name, ...button }: WhatIsProps) {
  const { t } = useTranslations();
  return (
    <IconButton
      name="icQuestion"
      size={18}
      color={THEME.COLOR.grey}
      label={t('OPTION.WHAT_IS', { name })}
      style={styles.button}
      {...button}
    />
  );
}

/**
 * The 18-point icon lies 13 points inside its 44-point target; -9 leaves 4 between words and ink.
 */
const styles = StyleSheet.create({ button: { marginLeft: -9 } });
