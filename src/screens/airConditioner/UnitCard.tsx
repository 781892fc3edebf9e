/*
 * Draws one offered capacity as a card, with a counter for its machines and a switch for each
 * extra. It holds no state: the chosen unit comes in from the parent, changes go out as setUnits
 * and addOnServiceGas, and the card redraws with what the store then yields. The order matters,
 * because addOnServiceGas does nothing while no machine of this kind is chosen.
 */
import { BlockView } from '@/components/layout/BlockView';
import { CountedCard } from '@/components/services/CountedCard';
import { CountedRow } from '@/components/services/CountedRow';
import { SwitchRow } from '@/components/services/SwitchRow';
import { CLEANING_AIR_CONDITIONER, MAX_QUANTITY_AIR_CONDITIONER } from '@/lib/constants/serviceOptions.ts';
import { AnimationHelpers } from '@/lib/device/device';
import { tell } from '@/lib/dialogs/dialogs';
import type { AirConditionerType } from '@/lib/records/services.ts';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { GasRefillBlock, type RefillTexts } from './GasRefillBlock';
import { type AirConditionerUnit, addOnServiceGas, type OfferedUnit, priceFor, setUnits } from './slice';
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
  // capacityText is empty when both ends of hp are null, and then the name of the type serves as
  // title.
  const title = capacityText(hp) || getTextWithLocale(type.text, locale);

  // A quantity of 0 takes the kind out of the choice. The tab index travels along so that the
  // recap can lead back to this card.
  const take = (quantity: number) => dispatch(setUnits({ type, hp, index }, quantity));
  // Passes on name and text alone, which keeps the prices of the extra out of the stored option.
  // The quantity replaces the earlier one, and 0 removes the extra. The animation must be asked
  // for before the dispatch, since it applies to the next layout change.
  const setExtra = ({ name, text }: AirConditionerType['services'][number], quantity: number) => {
    AnimationHelpers.runLayoutAnimation();
    dispatch(addOnServiceGas({ type, hp, option: { name, text } }, quantity));
  };
  // Switching on starts with one machine, and GasRefillBlock then changes the number. The choice
  // is stored before the dialog opens, so it does not wait for an answer; a service without
  // maximumPSI shows no dialog.
  const switchExtra = (extra: AirConditionerType['services'][number], isOn: boolean) => {
    setExtra(extra, isOn ? 1 : 0);
    if (!isOn || !maximumPSI) return;
    void tell('SV_AC_SCR2_POPUP_MAXIUM_GAS_REFILL', {
      title: 'SV_AC_SCR2_POPUP_MAXIUM_GAS_TITLE',
      values: { maxPSI: maximumPSI },
    });
  };
  return (
    <CountedCard
      isCounted={Boolean(unit && (unit.quantity > 1 || unit.options?.length))}
      title={title}
      isChosen={Boolean(unit)}
      onChoose={(isChosen) => take(isChosen ? 1 : 0)}
      testID={`${type.name}_${title}`}
    >
      <CountedRow
        name={t('SV_AC_SCR1_DETAIL_ITEM_AMOUNT')}
        quantity={unit?.quantity ?? 0}
        most={MAX_QUANTITY_AIR_CONDITIONER}
        onChange={take}
        testIDs={{ minus: 'btnMinus', plus: 'btnPlus' }}
      />
      {services
        .filter(({ name }) => name !== CLEANING_AIR_CONDITIONER)
        .map((extra) => {
          // Options are matched by name. As addOnServiceGas stores a single option, switching on a
          // second extra turns the first one off.
          const chosen = unit?.options?.find(({ name }) => name === extra.name);
          return (
            <BlockView key={extra.name}>
              <SwitchRow
                title={getTextWithLocale(extra.text, locale)}
                isOn={Boolean(chosen)}
                onChange={(isOn) => switchExtra(extra, isOn)}
                testID={`switchAC_${type.name}_${extra.name}`}
              />
              {chosen ? (
                <GasRefillBlock
                  count={chosen.quantity}
                  most={unit?.quantity ?? 0}
                  price={priceFor(offer, extra)}
                  texts={refillTexts}
                  onChange={(quantity) => setExtra(extra, quantity)}
                />
              ) : null}
            </BlockView>
          );
        })}
    </CountedCard>
  );
}
