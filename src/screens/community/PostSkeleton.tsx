/*
 * Draws placeholders in the outline of posts: a round face with two short lines beside it, two
 * lines of text and a large picture. Assistive technology meets the whole block as one busy
 * progress bar labelled as loading, not as a set of empty shapes.
 */
import { Shimmer } from '@/components/blocks/Shimmer';
import { BlockView } from '@/components/layout/BlockView';
import { useTranslations } from '@/lib/translations';

/** Posts that are on their way. */
export function PostSkeleton({ count = 2 }: { count?: number }) {
  const { t } = useTranslations();
  return (
    <BlockView gap={28} role="progressbar" aria-label={t('LOADING')} aria-busy>
      {Array.from({ length: count }, (_, index) => (
        <BlockView key={`${index}`} gap={12}>
          <BlockView row horizontal gap={12}>
            <Shimmer width={44} height={44} radius={22} />
            <BlockView flex gap={6}>
              <Shimmer width="45%" />
              <Shimmer width="25%" height={12} />
            </BlockView>
          </BlockView>
          <Shimmer />
          <Shimmer width="70%" />
          <Shimmer height={220} radius={15} />
        </BlockView>
      ))}
    </BlockView>
  );
}
