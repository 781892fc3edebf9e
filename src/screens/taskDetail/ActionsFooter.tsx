import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { supportLink } from '@/lib/contact';
import { isTextLarge } from '@/lib/device/device';
import { openUrl } from '@/lib/links';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { useSettingsOf } from '@/state/tasks/countrySettings';

interface HalfProps {
  icon: IconName;
  label: TextKey;
  onPress: () => unknown;
  testID: string;
}

function Half({ icon, label, onPress, testID }: HalfProps) {
  const { t } = useTranslations();
  return (
    <Touchable onPress={onPress} style={styles.half} testID={testID}>
      <Icon name={icon} size={24} color={THEME.PRIMARY_COLOR} />
      <CText bold flexShrink>
        {t(label)}
      </CText>
    </Touchable>
  );
}

interface ActionsFooterProps {
  task: Task;
  handleEdit?: () => void;
  /** Leads to a complaint, or to the one that was filed. */
  complaint?: { isFiled: boolean; open: () => unknown };
  /** At the end of the page, where the bar is needed for something else. */
  isInPage?: boolean;
}

/** The bar of the task: help, and changes while there are any to be made. */
export function ActionsFooter({ task, handleEdit, complaint, isInPage }: ActionsFooterProps) {
  const support = supportLink(useSettingsOf(task)?.askerSetting?.supports?.whatsapp, task.isoCode);
  const hasAction = Boolean(handleEdit || complaint);
  if (!support && !hasAction) return null;
  const Frame = isInPage ? BlockView : BottomView;
  return (
    <Frame row horizontal jBetween style={isInPage ? null : styles.bar}>
      {support ? (
        <Half icon="icSupport" label="SUPPORT_ONLINE" onPress={() => openUrl(support)} testID="btnUrgentContact" />
      ) : null}
      {support && hasAction && !isTextLarge() ? (
        <BlockView width={1} height={24} backgroundColor={THEME.BORDER_COLOR} />
      ) : null}
      {handleEdit ? <Half icon="icEditPlus" label="EDIT" onPress={handleEdit} testID="btnEditTask" /> : null}
      {complaint ? (
        <Half
          icon="icWarning"
          label={complaint.isFiled ? 'VIEW_YOUR_REPORT' : 'TASK_HISTORY_REPORT_TITLE'}
          onPress={complaint.open}
          testID={complaint.isFiled ? 'btnViewReport' : 'btnReport'}
        />
      ) : null}
    </Frame>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: 0, paddingTop: THEME.MARGIN.small2, ...THEME.SHADOW_FOOTER },
  // The longer words get the wider part, so that both keep off the line between them.
  half: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: THEME.MARGIN.small2,
    paddingHorizontal: THEME.MARGIN.small2,
  },
});
