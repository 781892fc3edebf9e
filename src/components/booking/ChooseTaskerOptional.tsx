/*
 * Lets the customer ask to choose the tasker by hand, and explains the fee for it in a dialog. The
 * booking keeps the opposite flag, that the tasker is chosen automatically, so the switch shows
 * that flag turned round. The state belongs to the caller: a change is passed up and comes back as
 * a prop.
 */
import { BEFORE_HOUR_POST_TASK_CHOOSE_TASKER } from '@/lib/constants/serviceOptions.ts';
import { OPTIONAL_CHOOSE_TASKER } from '@/lib/constants/services.ts';
import { Colors } from '@/lib/constants/theme.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { Service } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { countryRow } from '@/state/booking/countries';
import { useAppSelector } from '@/state/store';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Markdown } from '../text/Markdown';
import { OptionalItem } from './OptionalItem';

function ChooseTaskerExplanation() {
  const { t } = useTranslations();
  const settings = useAppSelector(AppSelector.settings);
  const { priceSetting } = useAppSelector(PostTaskSelector.service);
  // The service's own fee goes before the general one. An amount of 0 counts as not set: with 0 on
  // the service and 5 in the settings, 5 is shown.
  const fee = priceSetting?.costForChooseTasker || settings?.settingSystem?.costForChooseTasker;
  const amount = writeMoney(fee, settings?.currency.sign);
  return (
    <BlockView gap={12}>
      <Markdown text={t('PT1_DETAIL_CHOOSE_TASKER_EXPLAIN_1')} paragraphStyle={{ textAlign: 'center' }} />
      <Markdown
        text={t('PT1_DETAIL_CHOOSE_TASKER_EXPLAIN_2', { hour: BEFORE_HOUR_POST_TASK_CHOOSE_TASKER })}
        paragraphStyle={{ textAlign: 'center' }}
      />
      <CText bold center color={THEME.PRIMARY_COLOR}>
        {`${t('PT1_DETAIL_CHOOSE_MANUAL_FEES')}: ${amount}`}
      </CText>
      <BlockView
        padding={12}
        radius={THEME.BORDER_RADIUS}
        border={{ width: 1, color: THEME.COLOR.lightOrange5 }}
        backgroundColor={THEME.COLOR.lightOrange2}
      >
        <CText center size={THEME.FONT_SIZE.small} color={Colors.primary800}>
          {t(countryRow().unchosen)}
        </CText>
      </BlockView>
    </BlockView>
  );
}

interface ChooseTaskerOptionalProps {
  optional?: Service['optional'];
  /**
   * True leaves the switch off, since the switch stands for choosing by hand.
   */
  isAutoChooseTasker: boolean;
  /** True when the customer wants to choose. */
  onChangeAutoChooseTasker: (isOn: boolean) => unknown;
}

/** The customer picks one of the taskers who accept, for a fee. */
export function ChooseTaskerOptional({
  optional,
  isAutoChooseTasker,
  onChangeAutoChooseTasker,
}: ChooseTaskerOptionalProps) {
  // A service without the optional settings gets no row either.
  if (!optional?.isAutoChooseTaskerEnabled) return null;
  const describe = () => tell('PT1_DETAIL_OPTION_ITEM_CHOOSE_MANUAL', { content: <ChooseTaskerExplanation /> });
  return (
    <OptionalItem
      optionalName={OPTIONAL_CHOOSE_TASKER}
      value={!isAutoChooseTasker}
      onValueChange={(isOn) => {
        // The switch's value goes up as it is, not turned round to match isAutoChooseTasker:
        // switching on passes true, and the caller has to answer with isAutoChooseTasker false for
        // the switch to stay on.
        void onChangeAutoChooseTasker(isOn);
        // Switching on explains the fee unasked; the same dialog can be opened through the item's
        // description at other times.
        if (isOn) void describe();
      }}
      showDescription={describe}
    />
  );
}
