/*
 * Draws a loaded list of packs as cards, with a skeleton and an empty state for the page to use.
 * The caller supplies the foot and the press for each item, so one list serves both kinds of
 * record.
 */
import type { ReactNode } from 'react';
import { EmptyState } from '@/components/blocks/StatePage';
import { Skeleton } from '@/components/blocks/skeletons';
import { ListPage } from '@/components/loaded/ListPage';
import type { Loaded } from '@/lib/backend/loaded';
import type { ComboVoucher, UserComboVoucher } from '@/lib/records/rewards.ts';
import { type TextKey, useTranslations } from '@/lib/translations';
import { PackageCard } from './PackageCard';

/**
 * `Item` ties the props together: `renderFoot` and `onPress` receive the same record type that
 * `packages` holds, without casts.
 */
interface PackageListProps<Item> {
  packages: Loaded<readonly Item[]>;
  /**
   * A text key, translated here. The button below this message appears only if `onChoose` is
   * given.
   */
  empty: TextKey;
  /** What it costs, or until when the customer has it. */
  renderFoot: (item: Item) => ReactNode;
  /** To what can be bought. */
  onChoose?: () => void;
  onPress: (item: Item) => void;
  testID: string;
}

/** Packs on sale, held or over. */
export function PackageList<Item extends ComboVoucher | UserComboVoucher>({
  packages,
  empty,
  renderFoot,
  onChoose,
  onPress,
  testID,
}: PackageListProps<Item>) {
  const { t } = useTranslations();
  return (
    <ListPage
      {...packages}
      skeleton={<Skeleton shape="cards" />}
      empty={
        <EmptyState
          picture="imgVoucherEmpty"
          message={t(empty)}
          button={onChoose && { title: t('VOUCHERS.CHOOSE'), onPress: onChoose }}
        />
      }
      renderItem={({ item, index }) => (
        <PackageCard item={item} foot={renderFoot(item)} onPress={() => onPress(item)} testID={`item-${index}`} />
      )}
      testID={testID}
    />
  );
}
