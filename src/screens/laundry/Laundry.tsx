/*
 * Draws the step of a laundry booking where the customer picks what is washed. It reads the blocks
 * that the booking's city offers from the store and draws a card for each; the cards write the
 * choice back to the same store, which renders this screen again. Whether the step is answered
 * comes from describeLaundry, the same function that service.ts gives as the description of the
 * job.
 */
import { CustomWarning, Note } from '@/components/blocks/CustomWarning';
import { Step2Frame } from '@/components/booking/Step2Frame';
import { useServiceStep2 } from '@/components/booking/useServiceStep2';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { WorkingProcess } from '@/components/services/WorkingProcess';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import type { Step2Props } from '@/state/booking/services';
import { useAppSelector } from '@/state/store';
import { LaundryCard } from './LaundryCard';
import { blocksIn, describeLaundry, hasOnlyWords, offeredIn } from './slice';

/** What is washed, and how. */
export default function PostLaundryStep2Screen({ onNext }: Step2Props) {
  const { t } = useTranslations();
  const { workingProcessV2 } = useAppSelector(PostTaskSelector.service);
  // The name is part of each card's key, so a change of city mounts new cards, and their open
  // state and kept choice start afresh.
  const city = useAppSelector(offeredIn)?.name;
  // blocksIn builds a new array with each call, so without a comparison of its own this would
  // count as changed after every store update.
  const blocks = useAppSelector(blocksIn, isSameText);
  const isWordsOnly = useAppSelector(hasOnlyWords);
  // Reduced to a boolean inside the selector, because describeLaundry builds a new object each
  // time. It is also null while the pickup date is missing, not just without pieces.
  const isChosen = useAppSelector((state) => describeLaundry(state) !== null);
  return (
    <Step2Frame step={useServiceStep2(null, onNext)} isOffered={blocks.length > 0}>
      <BlockView gap={8}>
        <Needed text={!isChosen && t(isWordsOnly ? 'LAUNDRY.WORDS_ALONE' : 'CHOICE_IS_REQUIRED')}>
          <CText bold role="heading" size={THEME.FONT_SIZE.big} margin={{ bottom: 8 }}>
            {t('LAUNDRY.WHAT_TO_WASH')}
          </CText>
        </Needed>
        {blocks.map((block) => (
          <LaundryCard key={`${city} ${block.type}`} block={block} />
        ))}
      </BlockView>
      <CustomWarning content={isWordsOnly ? t('LAUNDRY.WORDS_ALONE') : undefined} testID="txtWordsAlone" />
      <Note content={t('LAUNDRY_COMPENSATION_TEXT')} />
      <WorkingProcess isBlock title="LAUNDRY_PROCESS_TITLE" process={workingProcessV2} />
    </Step2Frame>
  );
}
