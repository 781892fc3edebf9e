/*
 * Shows one kind of water heater as a card with a count and a switch for each extra. It holds no
 * state of its own: quantities come in through heater, and changes go out as setHeaters and
 * setExtra, whose result returns through the parent. A quantity of zero means not chosen, for
 * heaters and extras alike.
 */
import { BlockView } from '@/components/layout/BlockView';
import { CountedCard } from '@/components/services/CountedCard';
import { CountedRow } from '@/components/services/CountedRow';
import { SwitchRow } from '@/components/services/SwitchRow';
import { AnimationHelpers } from '@/lib/device/device';
import type { DetailWaterHeater } from '@/lib/records/details.ts';
import type { WaterHeaterType } from '@/lib/records/services.ts';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { setExtra, setHeaters } from './slice';

/** Of one kind. */
const MOST = 10;

interface HeaterCardProps {
  kind: WaterHeaterType;
  /** What is chosen of it. */
  heater?: DetailWaterHeater;
}

/** Heaters of one kind: how many, and what else they need. */
export function HeaterCard({ kind, heater }: HeaterCardProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const currency = getCurrency(useAppSelector(AppSelector.settings), 2);
  // A kind that is not chosen has no heater, which reads as zero heaters without extras.
  const { quantity = 0, options = [] } = heater ?? {};
  // Choosing the card sets one heater and unchoosing sets none. It counts as counted from the
  // second heater on, or as soon as there is an extra.
  return (
    <CountedCard
      isCounted={quantity > 1 || options.length > 0}
      title={getTextWithLocale(kind.text, locale)}
      isChosen={quantity > 0}
      onChoose={(isChosen) => dispatch(setHeaters(kind, isChosen ? 1 : 0))}
      testID={`btnChooseTypeWH_${kind.name}`}
    >
      <CountedRow
        name={t('WATER_HEATER.AMOUNT')}
        quantity={quantity}
        most={MOST}
        onChange={(number) => dispatch(setHeaters(kind, number))}
        testIDs={{ minus: 'btnMinus', plus: 'btnPlus' }}
      />
      {kind.options.map((option) => {
        // With three tanks of which two get a filter, this is 2 for the filter and 0 for an extra
        // not chosen, whose switch is then off.
        const number = options.find(({ name }) => name === option.name)?.quantity ?? 0;
        // Shared by the switch, which sends 1 or 0, and the counter. The animation comes before
        // the dispatch, since the counter row appears or goes with the layout that follows.
        const set = (next: number) => {
          AnimationHelpers.runLayoutAnimation();
          dispatch(setExtra(kind, option, next));
        };
        // The counter goes up to the number of heaters, as an extra cannot be done to more heaters
        // than are cleaned.
        return (
          <BlockView key={option.name}>
            <SwitchRow
              title={getTextWithLocale(option.text, locale)}
              isOn={number > 0}
              onChange={(isOn) => set(isOn ? 1 : 0)}
              testID="btnChooseOptionWH"
            />
            {number > 0 ? (
              <CountedRow
                name={t('WATER_HEATER.QUANTITY_OPTION_DETAIL')}
                note={t('WATER_HEATER.PRICE_OPTION', { price: writeMoney(option.price, currency) })}
                quantity={number}
                most={quantity}
                onChange={set}
                testIDs={{ count: 'txtQuantityOptions' }}
              />
            ) : null}
          </BlockView>
        );
      })}
    </CountedCard>
  );
}
