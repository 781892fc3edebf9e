import { Provider } from 'react-redux';
import { NotLoggedIn } from '@/components/blocks/NotLoggedIn';
import { GlobalHolders } from '@/components/panels/GlobalHolders';
import { store } from '@/state/store';
import { type GallerySection, Phone } from '../section';

const page = (isLow: boolean) => (
  <Provider store={store}>
    <Phone>
      <GlobalHolders>
        <NotLoggedIn title="HOME_SCREEN.NOT_AUTHENTICATED" showButtonBottom={isLow} />
      </GlobalHolders>
    </Phone>
  </Provider>
);

export const sections: GallerySection[] = [
  { title: 'Without an account', states: { NotLoggedIn: page(false), 'Button below': page(true) } },
];
