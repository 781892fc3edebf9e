/*
 * Fills the screen with an update notice and one button, which opens the link from the version
 * answer it was given. The page keeps no state of its own: when the app becomes active again it
 * dispatches a version check, and whether the page stays is decided outside it.
 */
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { openUrl } from '@/lib/links';
import type { VersionAnswer } from '@/lib/records/foundation.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { checkCompareVersionApp } from '@/state/session/appData';
import { useAppDispatch } from '@/state/store';
import { UpdateNotice } from './UpdateNotice';

/** No way past it: this version is no longer served. */
export default function ForcedUpdate({ newVersionInfo }: { newVersionInfo: VersionAnswer }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();

  // Nobody else asks while this page stands, so it must find out by itself that it may go.
  useEffect(() => {
    // Someone coming back from the opened link brings the app to 'active' again, which is the
    // moment to ask. The result isn't awaited here.
    const subscription = AppState.addEventListener('change', (phase) => {
      if (phase === 'active') void dispatch(checkCompareVersionApp());
    });
    // Without this the listener would outlive the page and go on dispatching checks.
    return () => subscription.remove();
  }, [dispatch]);

  return (
    <BlockView flex role="main" inset="top" backgroundColor={THEME.COLOR.white}>
      <BlockView flex center padding={{ horizontal: THEME.MARGIN.medium2 }}>
        <UpdateNotice title={t('UPDATE_APP_VERSION.TITLE')} testID="txtUpdateVersionRequire" />
      </BlockView>
      <BottomView>
        <PrimaryButton
          title={t('UPDATE_APP_VERSION.UPDATE_NOW')}
          onPress={() => openUrl(newVersionInfo.link)}
          testID="btnUpdateNow"
        />
      </BottomView>
    </BlockView>
  );
}
