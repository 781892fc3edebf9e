import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { REASON_REPORT, TypeReport } from '@/lib/constants/feedback.ts';
import { ask } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { loadTaskRow } from '@/state/booking/services';

function Reasons({ kinds, onChoose }: { kinds: readonly TypeReport[]; onChoose: (reason: TypeReport) => void }) {
  const { locale } = useTranslations();
  return (
    <BlockView>
      {REASON_REPORT.filter(({ title }) => kinds.includes(title)).map(({ title, text }, index) => (
        <Touchable
          key={title}
          onPress={() => onChoose(title)}
          style={[styles.row, index ? styles.line : null]}
          testID={`report${title}`}
        >
          <CText flex size={THEME.FONT_SIZE.medium2}>
            {getTextWithLocale(text, locale)}
          </CText>
          <Icon name="icNextPlus" size={20} />
        </Touchable>
      ))}
    </BlockView>
  );
}

/** Leads to the complaint that was filed, or asks what a new one is about. */
export async function openComplaint(task: Task): Promise<void> {
  const { askerComplaint } = task;
  if (askerComplaint) return go('ComplaintReport', { task, askerComplaint });
  const row = await loadTaskRow(task);
  const kinds = [...(row?.complaint.kinds ?? []), TypeReport.Other];
  const reason = await ask<TypeReport>('TASK_HISTORY_REPORT_TITLE', (choose) => (
    <Reasons kinds={kinds} onChoose={choose} />
  ));
  if (reason) go('UserComplain', { task, reason });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  line: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
