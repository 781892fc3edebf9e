import { StyleSheet } from 'react-native';
import { CSwitch } from '@/components/buttons/CSwitch';
import { Touchable } from '@/components/buttons/Touchable';
import { Stepper } from '@/components/choices/Stepper';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { CLEANING_AIR_CONDITIONER, MAX_QUANTITY_AIR_CONDITIONER } from '@/lib/constants/serviceOptions.ts';
import { AnimationHelpers } from '@/lib/device/device';
import { tell } from '@/lib/dialogs/dialogs';
import type { AirConditionerType } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { GasRefillBlock, type RefillTexts } from './GasRefillBlock';
import { type AirConditionerUnit, addOnServiceGas, addService, type OfferedUnit, priceFor } from './slice';
import { capacityText } from './units';

interface UnitCardProps {
  offer: OfferedUnit;
  /** What is chosen of it. */
  unit?: AirConditionerUnit;
  /** The tab on which the card stands. */
  index: number;
  refillTexts: RefillTexts;
}

/** Machines of one type and capacity: a tap takes one, more follow in the card. */
export function UnitCard({ offer, unit, index, refillTexts }: UnitCardProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { maximumPSI } = useAppSelector(PostTaskSelector.service);
  const { type, hp, services } = offer;
  const title = capacityText(hp) || getTextWithLocale(type.text, locale);

  const change = (step: AppThunk) => {
    AnimationHelpers.runLayoutAnimation();
    dispatch(step);
  };
  const setExtra = ({ name, text }: AirConditionerType['services'][number], quantity: number) =>
    change(addOnServiceGas({ type, hp, option: { name, text } }, quantity));
  const switchExtra = (extra: AirConditionerType['services'][number], isOn: boolean) => {
    setExtra(extra, isOn ? 1 : 0);
    if (!isOn || !maximumPSI) return;
    void tell('SV_AC_SCR2_POPUP_MAXIUM_GAS_REFILL', {
      title: 'SV_AC_SCR2_POPUP_MAXIUM_GAS_TITLE',
      values: { maxPSI: maximumPSI },
    });
  };
  return (
    <BlockView style={[styles.card, unit && styles.chosen]}>
      <Touchable
        disabled={Boolean(unit)}
        aria-expanded={Boolean(unit)}
        onPress={() => change(addService({ type, hp, index }, 1))}
        style={styles.head}
      >
        <CText
          bold
          flex
          size={THEME.FONT_SIZE.medium2}
          color={unit ? THEME.PRIMARY_COLOR : THEME.COLOR.black}
          testID={`${type.name}_${title}`}
        >
          {title}
        </CText>
        {unit ? (
          <Icon bold name="check" size={20} color={THEME.SECONDARY_COLOR} />
        ) : (
          <Icon bold name="iconArrowDown" size={18} />
        )}
      </Touchable>
      {unit ? (
        <BlockView style={styles.body}>
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} style={styles.label}>
            {t('SV_AC_SCR1_DETAIL_ITEM_AMOUNT')}
          </CText>
          <Stepper
            look="card"
            name={title}
            count={unit.quantity}
            minus={{ onPress: () => change(addService({ type, hp, index }, -1)), testID: 'btnMinus' }}
            plus={{
              onPress: () => change(addService({ type, hp, index }, 1)),
              disabled: unit.quantity >= MAX_QUANTITY_AIR_CONDITIONER,
              testID: 'btnPlus',
            }}
          />
          {services
            .filter(({ name }) => name !== CLEANING_AIR_CONDITIONER)
            .map((extra) => {
              const chosen = unit.options?.find(({ name }) => name === extra.name);
              const label = getTextWithLocale(extra.text, locale);
              return (
                <BlockView key={extra.name}>
                  <BlockView row horizontal jBetween style={styles.extra}>
                    <CText flex style={styles.label}>
                      {label}
                    </CText>
                    <CSwitch
                      value={Boolean(chosen)}
                      onValueChange={(isOn) => switchExtra(extra, isOn)}
                      aria-label={label}
                      testID={`switchAC_${type.name}_${extra.name}`}
                    />
                  </BlockView>
                  {chosen ? (
                    <GasRefillBlock
                      count={chosen.quantity}
                      most={unit.quantity}
                      price={priceFor(offer, extra)}
                      texts={refillTexts}
                      onChange={(quantity) => setExtra(extra, quantity)}
                    />
                  ) : null}
                </BlockView>
              );
            })}
        </BlockView>
      ) : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
  chosen: { borderWidth: 2, borderColor: THEME.PRIMARY_COLOR },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium,
  },
  body: { gap: THEME.MARGIN.small3, paddingHorizontal: THEME.MARGIN.medium, paddingBottom: THEME.MARGIN.medium },
  label: { textTransform: 'uppercase' },
  extra: { minHeight: 44 },
});
