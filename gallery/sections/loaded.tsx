/*
 * Shows one list page in the situations a loaded list can be in, told apart only by the data and
 * failure flags passed to it.
 */
import { View } from 'react-native';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { Card } from '@/components/layout/boxes';
import { ListPage } from '@/components/loaded/ListPage';
import { CText } from '@/components/text/CText';
import type { GallerySection } from '../section';

/**
 * Resolves at once and delivers nothing, so a list that calls it keeps the state it was given.
 */
const load = async () => {};
const ROWS = ['Bathroom', 'Kitchen'].map((_id) => ({ _id }));

/**
 * Takes its prop types from ListPage itself, filled in for these rows, so a change there is
 * noticed here at compile time. The fixed height gives the list a limited area to lay out in.
 */
const list = (
  loaded: Pick<Parameters<typeof ListPage<(typeof ROWS)[number]>>[0], 'data' | 'more'>,
  hasFailed = false,
) => (
  <View style={{ height: 420 }}>
    <ListPage
      {...loaded}
      hasFailed={hasFailed}
      load={load}
      skeleton={<Skeleton shape="cards" />}
      empty={<EmptyState picture="imgTaskEmpty" message="Nothing here yet" />}
      renderItem={({ item }) => (
        <Card>
          <CText>{item._id}</CText>
        </Card>
      )}
    />
  </View>
);

/**
 * Undefined data means nothing has arrived, and the failure flag then separates waiting from not
 * loaded. An empty array is an answer without rows. In the last state old rows are present
 * although both the reload and the next page have failed.
 */
export const sections: GallerySection[] = [
  {
    title: 'ListPage',
    states: {
      'on its way': list({ data: undefined }),
      'not loaded': list({ data: undefined }, true),
      empty: list({ data: [] }),
      'there, but old; the next page failed': list(
        { data: ROWS, more: { load, isLoading: false, hasFailed: true } },
        true,
      ),
    },
  },
];
