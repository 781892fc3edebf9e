/*
 * Creates a group from a name and an amount, then puts the group's own page in place of this one.
 * The form lives in local state until the button is pressed; a failure shows its error and leaves
 * what was typed.
 */
import '@/components/business/texts';
import { useState } from 'react';
import { createBusinessLevel } from '@/api/business';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { handleError } from '@/lib/dialogs/errors';
import { replaceWith } from '@/lib/navigation';
import type { LevelFields } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { own, refreshCompany } from './company';
import { GroupFields } from './GroupFields';

/** A new group; then its own page shows, where members join it. */
export default function CreateGroup() {
  const { t } = useTranslations();
  const [form, setForm] = useState<LevelFields>({ name: '', amount: 0 });
  const create = async () => {
    // The trimmed name comes last so that it wins over the one in `form`: ' Sales ' is sent as
    // 'Sales'. Trimming only here leaves spaces alone while somebody is typing.
    const result = await createBusinessLevel({ ...own(), ...form, name: form.name.trim() });
    if (!result.isSuccess) return handleError(result.error);
    // Awaited before moving on, because `EditGroup` looks the group up in the loaded list and
    // shows `Gone` when the list lacks it.
    await refreshCompany();
    const { detail } = result.data;
    // A new group has no members, hence the 0. Replacing this screen keeps the way back from
    // leading to a filled form that would create the group again.
    return replaceWith('EditGroup', { title: detail.name, item: { detail, totalMember: 0 } });
  };
  return (
    <Screen
      title={t('LIST_GROUP_BUSINESS_ACCOUNT.NEW_GROUP')}
      footer={<PrimaryButton title={t('CONFIRM')} isSubmit onPress={create} testID="btnCreateGroup" />}
    >
      <CText bold size={THEME.FONT_SIZE.big} role="heading">
        {t('ADD_GROUP.TITLE_CREATE_GROUP')}
      </CText>
      <CText color={THEME.COLOR.black3} margin={{ top: THEME.MARGIN.tiny3, bottom: THEME.MARGIN.large2 }}>
        {t('ADD_GROUP.SUB_TITLE_CREATE_GROUP')}
      </CText>
      <GroupFields form={form} onChange={(typed) => setForm({ ...form, ...typed })} />
    </Screen>
  );
}
