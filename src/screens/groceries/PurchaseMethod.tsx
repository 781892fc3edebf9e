/*
 * Lets the customer choose how groceries are bought: from a written list or from a store's
 * catalogue. The service record decides which of the two are offered, and the city of the
 * booking's address whether they can be used there. If nothing can be offered, a page about the
 * unsupported city takes the place of the choice. A press puts the chosen flow into the booking
 * and moves on to the next step.
 */
import { StyleSheet } from 'react-native';
import { StepScreen } from '@/components/booking/StepScreen';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { NotSupportCityPage } from '@/components/locations/NotSupportCityPage';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import { SERVICES } from '@/lib/constants/services.ts';
import { checkSupportCity } from '@/lib/places/servedCities';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PostTaskSelector, setServicesToPostTask } from '@/state/booking/booking';
import type { GroceryFlow } from '@/state/booking/postTask';
import { goOn } from '@/state/booking/way';
import { useAppDispatch, useAppSelector } from '@/state/store';
import type { PlainKey } from '@/texts/types';

interface Method {
  /**
   * Also the React key of the card, so two methods on offer must not share a flow.
   */
  flow: GroceryFlow;
  title: PlainKey;
  /**
   * Text keys, shown one below the other. Each is its line's React key too, so a method must not
   * name the same one twice.
   */
  lines: readonly PlainKey[];
  picture: PictureName;
  testID: string;
}

const BY_LIST: Method = {
  flow: SERVICES.GROCERY_ASSISTANT_OLD,
  title: 'NAME_PURCHASE_METHOD_1',
  lines: ['PURCHASE_METHOD_DETAIL_1', 'PURCHASE_METHOD_DETAIL_3'],
  picture: 'groceryList',
  testID: 'groceryAssistantOld',
};
const BY_CATALOGUE: Method = {
  flow: SERVICES.GROCERY_ASSISTANT,
  title: 'NAME_PURCHASE_METHOD_2',
  lines: ['PURCHASE_METHOD_DETAIL_4', 'PURCHASE_METHOD_DETAIL_5'],
  picture: 'groceryStore',
  testID: 'groceryAssistantV3',
};

/** Write down what is needed, or choose it in a store. */
export default function GroceryPurchaseMethodScreen() {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const service = useAppSelector(PostTaskSelector.service);
  // Undefined while the booking has no address; the city check is then called without a city.
  const city = useAppSelector(PostTaskSelector.address)?.city;
  // `flag && method` gives the method when the flag is set, and false or undefined when it is not.
  // The filter drops both and narrows the type. With the first flag undefined and the second true,
  // only BY_CATALOGUE is left.
  const methods = [service.isOpenGoMarketDefault && BY_LIST, service.goMarketWithStore && BY_CATALOGUE].filter(
    (method) => method !== undefined && method !== false,
  );
  // A service with both flags off ends on the same page as a city that is not served. Scrolling is
  // switched on only for the list of methods.
  const isServed = methods.length > 0 && checkSupportCity(service.city, city);

  // The flow is dispatched before the step forward, so that `goOn` runs with the choice already
  // made. Swapping the two would move on from the flow held before the press.
  const choose = (flow: GroceryFlow) => {
    dispatch(setServicesToPostTask(flow));
    return dispatch(goOn('GroceryPurchaseMethod'));
  };
  return (
    <StepScreen title={getTextWithLocale(service.text, locale)} progress={1} scroll={isServed}>
      {isServed ? (
        <BlockView gap={THEME.MARGIN.medium2}>
          <CText bold role="heading" size={THEME.FONT_SIZE.big}>
            {t('GROCERY.HOW')}
          </CText>
          {methods.map(({ flow, title, lines, picture, testID }) => (
            <Touchable key={flow} onPress={() => choose(flow)} style={styles.card} testID={testID}>
              <Picture name={picture} width={72} />
              <BlockView flex gap={4}>
                <CText bold size={THEME.FONT_SIZE.medium2}>
                  {t(title)}
                </CText>
                {lines.map((line) => (
                  <CText key={line} color={THEME.COLOR.black3}>
                    {t(line)}
                  </CText>
                ))}
              </BlockView>
              <Icon bold name="caret-right" size={16} />
            </Touchable>
          ))}
        </BlockView>
      ) : (
        <NotSupportCityPage />
      )}
    </StepScreen>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.medium2,
    padding: 15,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
