/*
 * Fills the screen with pictures, a heading and a way back when there is no game to play.
 * `hasFailed` chooses between two looks: a failure gets the two pictures of the country and a
 * button that runs `load`, an ended game gets one picture and only the way back. The import of
 * './texts' registers the shared words before anything here renders.
 */
import './texts';
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import type { IsoCode } from '@/lib/constants/countries.ts';
import { byCountry } from '@/lib/globals';
import { goBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

interface Failure {
  ground: PictureName;
  object: PictureName;
}

const USUAL: Failure = { ground: 'bgErrorGame', object: 'error.png' };
/**
 * As a `Record` over `IsoCode`, this fails to compile when a country has no entry. ID has pictures
 * of its own, the other three share `USUAL`.
 */
const FAILURES: Record<IsoCode, Failure> = {
  VN: USUAL,
  TH: USUAL,
  ID: { ground: 'bg-error-indo.png', object: 'error-indo.png' },
  MY: USUAL,
};

/** In place of a game that could not be loaded, or that has ended. */
export function NoGame({ hasFailed = false, load }: { hasFailed?: boolean; load?: () => Promise<unknown> }) {
  const { t } = useTranslations();
  const { ground, object } = byCountry(FAILURES);
  return (
    <BlockView
      flex
      center
      role="main"
      gap={24}
      backgroundColor={hasFailed ? THEME.THIRD_COLOR_2 : THEME.COLOR.lightOrange8}
      testID="gameMissing"
    >
      {hasFailed ? (
        <>
          <Picture name={ground} fit="cover" style={styles.ground} />
          <Picture name={object} width={156} />
        </>
      ) : (
        <Picture name="gameOver" width={200} />
      )}
      <CText bold center size={18} role="heading" aria-level={1}>
        {t(hasFailed ? 'GAME.NOT_LOADED' : 'GAME.OVER')}
      </CText>
      <BlockView gap={8} width={220}>
        {hasFailed ? <PrimaryButton title={t('STATE.TRY_AGAIN')} onPress={load} testID="btnTryAgain" /> : null}
        <PrimaryButton type="secondary" title={t('BTN_BACK')} onPress={goBack} testID="btnBack" />
      </BlockView>
    </BlockView>
  );
}

/**
 * Out of the flow, the ground takes no room, and what is rendered after it lies on top in the
 * centre.
 */
const styles = StyleSheet.create({ ground: { position: 'absolute', width: '100%', height: '100%' } });
