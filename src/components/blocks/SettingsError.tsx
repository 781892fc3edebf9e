import { useTranslations } from '@/lib/translations';
import { FailedState } from './StatePage';

export interface SettingsErrorProps {
  refreshData: () => unknown;
  buttonTestID: string;
  messageTestID?: string;
}

/** Without the settings of the country there is nothing to show but the way to load them again. */
export function SettingsError({ refreshData, buttonTestID, messageTestID }: SettingsErrorProps) {
  const { t } = useTranslations();
  return (
    <FailedState
      title={t('HOME_ERROR_SETTING')}
      message={t('HOME_ERROR_SETTING_RELOAD')}
      messageTestID={messageTestID}
      button={{ title: t('HOME_ERROR_SETTING_BUTTON_RELOAD'), testID: buttonTestID }}
      onRetry={refreshData}
    />
  );
}
