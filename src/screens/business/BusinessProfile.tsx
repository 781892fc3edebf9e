/*
 * Shows the manager of an active company its name, a card for each listed service it has, and a
 * foldable block with its registration facts; everybody else gets the registration screen in the
 * same place. The company comes from `useCompany` and the user from the store, so the page changes
 * over by itself when either does. A card writes its service to the store and then opens the list
 * of groups, so the choice travels by the store and not by the route.
 */
import '@/components/business/texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import type { PictureName } from '@/lib/built/pictures';
import { isTextLarge } from '@/lib/device/device';
import { go } from '@/lib/navigation';
import type { BusinessService } from '@/lib/records/business.ts';
import { THEME } from '@/lib/theme';
import { type PlainKey, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { business as businessSlice } from '@/state/app/business';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { CompanyFacts } from './CompanyFacts';
import { useCompany } from './company';
import InfoRegisterBusinessAccountScreen from './InfoRegister';

interface Product {
  type: BusinessService;
  title: PlainKey;
  description: PlainKey;
  picture: PictureName;
}

/**
 * The order here is the order on the page, whatever the company's own list says: `['zuFlexible',
 * 'zuBenefit']` still shows zuBenefit first. A service without an entry here gets no card, even if
 * the company has it.
 */
const PRODUCTS: readonly Product[] = [
  {
    type: 'zuBenefit',
    title: 'BUSINESS_PROFILE.ZUBENEFIT_TITLE',
    description: 'BUSINESS_PROFILE.ZUBENEFIT_DESCRIPTION',
    picture: 'imgZuBenefitBusinessAccount',
  },
  {
    type: 'zuFlexible',
    title: 'BUSINESS_PROFILE.ZUFLEXIBLE_TITLE',
    description: 'BUSINESS_PROFILE.ZUFLEXIBLE_DESCRIPTION',
    picture: 'imgZuFlexibleBusinessAccount',
  },
];

/**
 * Worked out once, when the module loads, so a text size changed later does not alter it. The
 * smaller picture leaves 30 more points of width for large text.
 */
const SIDE = isTextLarge() ? 60 : 90;

/**
 * Its props are one entry of `PRODUCTS`, spread, so a field added to `Product` arrives here as a
 * prop.
 */
function ProductCard({ type, title, description, picture }: Product) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const open = () => {
    // Must come before `go`: no param names the service, and the next screen would otherwise open
    // with whichever one was chosen before.
    dispatch(businessSlice.actions.setBusinessService(type));
    go('ListGroupBusinessAccount');
  };
  return (
    <Touchable onPress={open} style={styles.card} testID={`product_${type}`}>
      <BlockView row horizontal jBetween gap={THEME.MARGIN.medium2} padding={THEME.MARGIN.medium2}>
        <Picture name={picture} width={SIDE} height={SIDE} />
        <BlockView flex gap={THEME.MARGIN.tiny3} style={MOST_OF_ROW}>
          <CText bold size={THEME.FONT_SIZE.large}>
            {t(title)}
          </CText>
          <CText color={THEME.COLOR.black3}>{t(description)}</CText>
        </BlockView>
      </BlockView>
      <BlockView row horizontal style={styles.foot}>
        <CText flex bold color={THEME.SECONDARY_COLOR}>
          {t('BUSINESS_PROFILE.VIEW_DETAIL')}
        </CText>
        <Icon bold name="chevron-right" size={16} color={THEME.SECONDARY_COLOR} />
      </BlockView>
    </Touchable>
  );
}

/** What a company has from us, for whoever manages it. */
export default function BusinessProfile() {
  const { t } = useTranslations();
  const business = useCompany();
  // Without a user this is undefined, which the test below takes as not being a manager.
  const isManager = useAppSelector(AppSelector.user)?.isBusinessAdmin;
  // The facts start folded. This hook has to stay above the early return, as React needs the same
  // hooks in the same order on every render.
  const [isOpen, setOpen] = useState(false);
  // Both conditions are needed: a manager whose company has another status gets the registration
  // screen, and so does a plain member of an active company. A missing company fails the first
  // test too, so `business` is surely there below this line.
  if (business?.status !== 'ACTIVE' || !isManager) return <InfoRegisterBusinessAccountScreen />;
  // `CompanyFacts` is mounted only while the block is open, so folding it drops any state it
  // holds. It is not given `hasPhone`, so the phone number is left out here.
  return (
    <Screen title={t('BUSINESS_PROFILE.TITLE')} backgroundColor={THEME.BG_COLOR}>
      <BlockView gap={THEME.MARGIN.medium2}>
        <CText bold size={THEME.FONT_SIZE.big}>
          {business.name}
        </CText>
        {PRODUCTS.filter(({ type }) => business.businessServices.includes(type)).map((product) => (
          <ProductCard key={product.type} {...product} />
        ))}
        <BlockView style={styles.card}>
          <Touchable
            onPress={() => setOpen(!isOpen)}
            aria-expanded={isOpen}
            style={styles.heading}
            testID="btnCompanyFacts"
          >
            <CText bold flex size={16}>
              {t('BUSINESS_PROFILE.INFO_REGISTER')}
            </CText>
            <Icon bold name={isOpen ? 'caret-up' : 'caret-down'} size={16} color={THEME.COLOR.black3} />
          </Touchable>
          {isOpen ? (
            <BlockView padding={{ horizontal: THEME.MARGIN.medium2, bottom: THEME.MARGIN.medium2 }}>
              <CompanyFacts business={business} />
            </BlockView>
          ) : null}
        </BlockView>
      </BlockView>
    </Screen>
  );
}

/**
 * Rows have a least height and no fixed one, so large text makes them taller and is not cut off.
 */
const styles = StyleSheet.create({
  card: { ...cardStyle },
  foot: {
    minHeight: 44,
    marginHorizontal: THEME.MARGIN.medium2,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
  heading: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: THEME.MARGIN.medium2 },
});
