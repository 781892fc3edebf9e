/*
 * A form that puts a product of the customer's own into the grocery cart. The name, quantity,
 * price and category live in local state until the button is pressed; then they become one
 * product, which goes into the cart through the same action that the cart's own rows use. The
 * categories come from the chosen store's catalogue, with one more for whatever fits none of them.
 * Afterwards the customer is taken to the cart.
 */
import { useState } from 'react';
import { getGroceryCatalogue } from '@/api/groceries';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Chip, Chips } from '@/components/choices/Chip';
import { CTextInput } from '@/components/inputs/CTextInput';
import { NumberInput } from '@/components/inputs/NumberInput';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { type IsoCode, LOCALE_CODES } from '@/lib/constants/countries.ts';
import { byCountry } from '@/lib/globals';
import { go, goBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getCurrency } from '@/lib/tools/money';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { groceryCart, setQuantity } from './slice';

/**
 * Stands in for a category id, both on the last chip and when the catalogue gives no categories.
 */
const OTHERS = 'others';
/**
 * The longest numbers the inputs are told to accept: 99999 pieces, and a price of 999999999.
 */
const DIGITS = { quantity: 5, price: 9 };
/** About what one thing costs, where the currency has such amounts. */
const USUAL_PRICE: Record<IsoCode, number> = { VN: 50_000, TH: 0, ID: 50_000, MY: 0 };

/** A product that the store's catalogue lacks, in the customer's own words. */
export default function GroceryAddNewProductScreen() {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const currency = getCurrency(useAppSelector(AppSelector.settings), 2);
  const storeId = useAppSelector(groceryCart.read).placeSuperMarket?.storeId ?? '';
  // Asked for without a category, as the shelves do for their tabs. Until it arrives the list is
  // empty and the form can be filled in all the same.
  const { categories = [] } = useLoaded(getGroceryCatalogue, storeId, undefined).data ?? {};
  const [name, setName] = useState('');
  const [quantity, count] = useState(1);
  // Read once, as the first value. Where it is 0, as for TH and MY, the price counts as missing
  // and the field has its message from the start.
  const [price, setPrice] = useState(byCountry(USUAL_PRICE));
  const [category, setCategory] = useState<string>();
  // What was pressed wins, then the first category, then `others`. It is derived and not stored,
  // so a catalogue that arrives late still moves the choice to its first category, unless the
  // customer has already pressed a chip.
  const categoryId = category ?? categories[0]?._id ?? OTHERS;

  const add = () => {
    // The cart looks names up by language, so the one typed name is filed under every locale code.
    // Spaces around it are dropped: " Rice " becomes "Rice" in each of them.
    const text = Object.fromEntries(LOCALE_CODES.map((one) => [one, name.trim()]));
    // The id is made from the time in milliseconds, as the cart tells its items apart by id.
    // `isUserCreated` marks the product as one that is not from the catalogue.
    const product = { _id: `own-${Date.now()}`, text, price, categoryId, isUserCreated: true };
    dispatch(setQuantity(product, quantity));
    // Going back comes first, so that the filled-in form does not stay beneath the cart.
    goBack();
    go('GroceryProductCartList');
  };
  return (
    <Screen
      title={t('GROCERY.OWN_PRODUCT')}
      footer={<PrimaryButton title={t('GROCERY_ADD_TO_CART')} isSubmit onPress={add} testID="btnAddOwnProduct" />}
    >
      <BlockView gap={THEME.MARGIN.large2}>
        <BlockView gap={8}>
          <CText bold>{t('GROCERY_ADD_PRODUCT_NAME_LABEL')}</CText>
          <CTextInput
            autoFocus
            validType="required"
            aria-label={t('GROCERY_ADD_PRODUCT_NAME_LABEL')}
            placeholder={t('GROCERY_ADD_PRODUCT_NAME_PLACE_HOLDER')}
            value={name}
            onChangeText={setName}
            containerStyle={{ paddingHorizontal: 0, paddingVertical: 0 }}
            testID="inputName"
          />
          <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
            {t('GROCERY_ADD_PRODUCT_NAME_NOTE')}
          </CText>
        </BlockView>
        <NumberInput
          unit="count"
          maxDigits={DIGITS.quantity}
          isRequired
          selectTextOnFocus
          label={t('GROCERY_ADD_PRODUCT_QUANTITY_LABEL')}
          value={quantity}
          problem={!quantity && t('THIS_FIELD_IS_REQUIRED')}
          onChange={count}
          testID="inputQuantity"
        />
        <BlockView gap={8}>
          <CText bold>{t('GROCERY_ADD_PRODUCT_PRICE_LABEL')}</CText>
          <NumberInput
            unit="money"
            maxDigits={DIGITS.price}
            isRequired
            label={currency}
            name={t('GROCERY_ADD_PRODUCT_PRICE_LABEL')}
            value={price}
            problem={!price && t('THIS_FIELD_IS_REQUIRED')}
            onChange={setPrice}
            testID="inputPrice"
          />
        </BlockView>
        <BlockView gap={8}>
          <CText bold>{t('GROCERY_ADD_PRODUCT_CATEGORY_TITLE')}</CText>
          <Chips>
            {[...categories, { _id: OTHERS, text: undefined }].map(({ _id, text }, index) => (
              <Chip
                key={_id}
                title={text ? getTextWithLocale(text, locale) : t('OTHER')}
                isChosen={_id === categoryId}
                onPress={() => setCategory(_id)}
                testID={`category${index}`}
              />
            ))}
          </Chips>
        </BlockView>
      </BlockView>
    </Screen>
  );
}
