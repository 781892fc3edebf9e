/*
 * Draws the two inputs of a group, its name and an amount of money, and keeps neither value
 * itself. Both are read from form, and each edit goes out through onChange for the parent to store
 * and pass back in.
 */
import '@/components/business/texts';
import { FormField } from '@/components/inputs/FormField';
import { NumberInput } from '@/components/inputs/NumberInput';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { LevelFields } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

const DIGITS = 10;

/** Name of a group, and what each of its members gets. */
export function GroupFields({
  form,
  onChange,
}: {
  /**
   * An amount of 0 counts as missing, just like an undefined one, since the required text depends
   * on a plain falsy test.
   */
  form: LevelFields;
  /**
   * Gets only the field that was edited, { name } or { amount }, so the parent has to merge it:
   * putting it in place of the form would lose the other field.
   */
  onChange: (typed: Partial<LevelFields>) => void;
}) {
  const { t } = useTranslations();
  // The default covers a currency without a sign. The currency itself has to be an object, as
  // taking sign out of null or undefined would throw.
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
      <NumberInput
        unit="money"
        maxDigits={DIGITS}
        isRequired
        label={sign}
        name={t('EDIT_GROUP.ZUPAY')}
        value={form.amount}
        problem={!form.amount && t('THIS_FIELD_IS_REQUIRED')}
        onChange={(amount) => onChange({ amount })}
        testID="inputGroupAmount"
      />
    </BlockView>
  );
}
