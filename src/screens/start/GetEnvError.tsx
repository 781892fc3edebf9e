import { SettingsError, type SettingsErrorProps } from '@/components/blocks/SettingsError';
import { BlockView } from '@/components/layout/BlockView';
import { THEME } from '@/lib/theme';

/** Stands in for the app while the chosen country has no configuration. */
export default function GetEnvError({ refreshData }: Pick<SettingsErrorProps, 'refreshData'>) {
  return (
    <BlockView flex role="main" inset={['top', 'bottom']} backgroundColor={THEME.COLOR.white}>
      <SettingsError refreshData={refreshData} buttonTestID="GetEnvErrorPageBtn" messageTestID="FMainAccount" />
    </BlockView>
  );
}
