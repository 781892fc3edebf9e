import '@/components/business/texts';
import { FormField } from '@/components/inputs/FormField';
import { ValueInput } from '@/components/inputs/ValueInput';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { LevelFields } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { formatMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

const DIGITS = 10;

/** As it is typed: the amount with its commas, empty until somebody has said one. */
export interface GroupForm {
  name: string;
  amount: string;
}

export const readGroup = ({ name, amount }: GroupForm): LevelFields => ({
  name: name.trim(),
  amount: Number(amount.replace(/\D/g, '')),
});

/** Name of a group, and what each of its members gets. */
export function GroupFields({ form, onChange }: { form: GroupForm; onChange: (typed: Partial<GroupForm>) => void }) {
  const { t } = useTranslations();
  const { sign = '' } = useAppSelector(AppSelector.currency);
  return (
    <BlockView>
      <FormField
        isRequired
        label="EDIT_GROUP.GROUP_NAME"
        value={form.name}
        onChangeText={(name) => onChange({ name })}
        maxLength={60}
        testID="inputGroupName"
      />
      <CText bold aria-hidden margin={{ bottom: THEME.MARGIN.small2 }}>
        {t('EDIT_GROUP.ZUPAY')}
      </CText>
      <ValueInput
        isAmount
        isRequired
        label={sign}
        name={t('EDIT_GROUP.ZUPAY')}
        value={form.amount}
        problem={!form.amount && t('THIS_FIELD_IS_REQUIRED')}
        onChangeText={(digits) => onChange({ amount: digits && formatMoney(Number(digits)) })}
        maxLength={DIGITS}
        testID="inputGroupAmount"
      />
    </BlockView>
  );
}
