/*
 * Sets out what a customer meets around an account: the page without one, the choice of country
 * and language, places and card brands. The elements are made when the module loads and mounted by
 * the gallery later. What needs a hook, such as the ref to a modal, is therefore a component of
 * its own.
 */
import { useRef } from 'react';
import { Provider } from 'react-redux';
import { NotLoggedIn } from '@/components/blocks/NotLoggedIn';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { ChooseCountryCode } from '@/components/choosers/ChooseCountryCode';
import { ChooseLangageHeader } from '@/components/choosers/ChooseLangageHeader';
import { ModalChooseCountry } from '@/components/choosers/ModalChooseCountry';
import { BlockView } from '@/components/layout/BlockView';
import { LocationEmpty } from '@/components/locations/LocationEmpty';
import { LocationItem } from '@/components/locations/LocationItem';
import { NotSupportCityPage } from '@/components/locations/NotSupportCityPage';
import { PlaceCard } from '@/components/locations/PlaceCard';
import type { ModalHandle } from '@/components/panels/CModal';
import { GlobalHolders } from '@/components/panels/GlobalHolders';
import { LayerHost } from '@/components/panels/layers';
import { CardBrand } from '@/components/payments/CardBrand';
import { COUNTRIES, PHONE_NUMBERS } from '@/lib/constants/countries';
import { CARD_TYPE } from '@/lib/constants/payments';
import { store } from '@/state/store';
import { type GallerySection, Phone, With } from '../section';

/**
 * Makes the same page for both states, and isLow alone decides where the button goes: page(false)
 * is the plain one, page(true) the one captioned "Button below". Both use the app's own store, so
 * a change to its state reaches the two together.
 */
const page = (isLow: boolean) => (
  <Provider store={store}>
    <Phone>
      <GlobalHolders>
        <NotLoggedIn title="HOME_SCREEN.NOT_AUTHENTICATED" showButtonBottom={isLow} />
      </GlobalHolders>
    </Phone>
  </Provider>
);

/**
 * The button opens the modal through its ref, the modal reports a country to set, and With renders
 * both again, so the button then bears the new name.
 */
function Country() {
  const modal = useRef<ModalHandle>(null);
  // The cast widens the first country to any entry of COUNTRIES, so that set accepts whichever one
  // the modal reports.
  return (
    <With first={COUNTRIES[0] as (typeof COUNTRIES)[number]}>
      {(country, set) => (
        <>
          <PrimaryButton type="outline" title={country.name} onPress={() => modal.current?.open()} />
          <ModalChooseCountry ref={modal} selectedCountry={country} onChange={set} />
        </>
      )}
    </With>
  );
}

/**
 * Shared by LocationItem and PlaceCard, so both show the same place; PlaceCard adds the contact
 * and the phone.
 */
const HOME = { shortAddress: '27 Trần Quang Diệu', address: '27 Trần Quang Diệu, Phường 14, Quận 3, Hồ Chí Minh' };

/**
 * The captions are also React keys and must differ within a section. The brands come from
 * CARD_TYPE itself, so a new one appears without a change here, and "other" is added to show a
 * type that is not in the list.
 */
export const sections: GallerySection[] = [
  { title: 'Without an account', states: { NotLoggedIn: page(false), 'Button below': page(true) } },
  {
    title: 'Country and language',
    states: {
      'press to choose': (
        <Phone>
          <LayerHost>
            <BlockView inset="top" padding={16} gap={16} align="flex-start">
              <ChooseLangageHeader />
              <ChooseCountryCode defaultCountry={PHONE_NUMBERS[0]} />
              <Country />
            </BlockView>
          </LayerHost>
        </Phone>
      ),
    },
  },
  {
    title: 'Places',
    states: {
      LocationItem: <LocationItem {...HOME} isShowUpdate onPress={() => {}} onPressUpdate={() => {}} />,
      PlaceCard: (
        <PlaceCard
          place={{
            ...HOME,
            description: 'Green gate',
            contact: 'Lê Mỹ Linh',
            countryCode: '+84',
            phoneNumber: '0912345678',
          }}
          doorTitle="House number"
        />
      ),
      LocationEmpty: <LocationEmpty />,
      NotSupportCityPage: (
        <BlockView height={320}>
          <NotSupportCityPage />
        </BlockView>
      ),
    },
  },
  {
    title: 'CardBrand',
    states: {
      'known brands, and any other': (
        <BlockView row horizontal gap={12}>
          {[...Object.values(CARD_TYPE), 'other'].map((type) => (
            <CardBrand key={type} type={type} />
          ))}
        </BlockView>
      ),
    },
  },
];
