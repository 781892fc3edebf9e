import { useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { BottomView } from '../layout/boxes';
import type { ModalHandle } from '../panels/CModal';
import { ModalLogin, type ModalLoginProps } from '../panels/ModalLogin';
import { CText } from '../text/CText';

export interface NotLoggedInProps extends Pick<ModalLoginProps, 'callback' | 'routeName'> {
  image?: PictureName;
  title?: TextKey;
  /** The button stands in a bar at the lower edge. */
  showButtonBottom?: boolean;
  /** Of the button beside the text. */
  testID?: string;
}

/** In place of what only a signed-in customer has. */
export function NotLoggedIn({
  image = 'imgBannerNoUser',
  title,
  showButtonBottom = false,
  routeName = 'Home',
  callback,
  testID,
}: NotLoggedInProps) {
  const { t } = useTranslations();
  const side = useWindowDimensions().width * 0.7;
  const modal = useRef<ModalHandle>(null);
  const button = { title: t('SIGN_UP_NOW'), onPress: () => modal.current?.open() };
  return (
    <BlockView flex backgroundColor={THEME.COLOR.white}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Picture name={image} width={side} height={side} />
        {title ? (
          <CText center size={16} color={THEME.COLOR.grey}>
            {t(title)}
          </CText>
        ) : null}
        {showButtonBottom ? null : <PrimaryButton {...button} testID={testID} style={styles.button} />}
      </ScrollView>
      {showButtonBottom ? (
        <BottomView>
          <PrimaryButton {...button} style={styles.low} />
        </BottomView>
      ) : null}
      <ModalLogin ref={modal} routeName={routeName} callback={callback} />
    </BlockView>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: THEME.MARGIN.large2,
    padding: THEME.MARGIN.medium2,
  },
  button: { minWidth: 220 },
  low: { minHeight: 46, paddingVertical: 0 },
});
