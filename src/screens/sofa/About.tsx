/*
 * Shows how a sofa, bed, carpet or curtain is cleaned, with notes on the chosen way and on what to
 * prepare. Fixed lists of text keys are put together once when the module loads, and a table picks
 * from them by list and kind. The component only translates what the table returns: each process
 * becomes a button that opens its steps, and the notes share one card below.
 */
import { ProcessButton } from '@/components/booking/ProcessButton';
import { read } from '@/components/booking/reading';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import type { Reading } from '@/state/booking/services';
import type { PlainKey } from '@/texts/types';
import type { KindList } from './sliceThailand';

// What customers in Thailand read beside their choice. The same work is told in the same words.

interface Notes {
  title: PlainKey;
  lines: readonly PlainKey[];
}

/**
 * Takes the steps as loose arguments, so that shared runs can be spread in between others; their
 * order is the order in which they are read.
 */
const steps = (title: PlainKey, ...texts: PlainKey[]): Reading => ({ title, texts, isList: true });

/**
 * The common beginning of the sofa, mattress and carpet processes; a change here shows in all
 * three.
 */
const WASHED: readonly PlainKey[] = [
  'SOFA_PROCESS.LOOK',
  'SOFA_PROCESS.VACUUM',
  'SOFA_PROCESS.TEST',
  'SOFA_PROCESS.STAINS',
  'SOFA_PROCESS.BRUSH',
  'SOFA_PROCESS.WASH',
];
/**
 * Written out in full because it leaves the common steps after the vacuuming.
 */
const DUST_MITES = steps(
  'DUSTMITES_SOFA_CLEANING_PROCESS_TITLE',
  'SOFA_PROCESS.LOOK',
  'SOFA_PROCESS.VACUUM',
  'SOFA_PROCESS.MITES',
  'SOFA_PROCESS.SPRAY',
  'SOFA_PROCESS.TIDY',
  'SOFA_PROCESS.CHECK',
);
const SOFA = steps(
  'SOFA_CLEANING_PROCESS_TITLE',
  ...WASHED,
  'SOFA_PROCESS.DRY',
  'SOFA_PROCESS.TIDY',
  'SOFA_PROCESS.CHECK',
);
const MATTRESS = steps('SOFA_MATTRESS_PROCESS_TITLE', ...WASHED, 'SOFA_PROCESS.DRY', 'SOFA_PROCESS.CHECK');
const CARPET = steps('SOFA_CARPET_PROCESS_TITLE', ...WASHED, 'SOFA_PROCESS.DRY', 'SOFA_PROCESS.CHECK');
/**
 * Two processes, so curtains get two buttons. Their titles must differ, since the title is the
 * button's key.
 */
const CURTAINS = [
  steps(
    'SOFA_CURTAIN_PROCESS_TITLE',
    'SOFA_PROCESS.LOOK',
    'SOFA_PROCESS.VACUUM',
    'SOFA_PROCESS.STAINS',
    'SOFA_PROCESS.STEAM',
    'SOFA_PROCESS.CHECK',
  ),
  steps(
    'SOFA_CURTAIN_PROCESS_TITLE_1',
    'SOFA_PROCESS.TAKE_DOWN',
    'SOFA_PROCESS.LAUNDRY',
    'SOFA_PROCESS.IRON',
    'SOFA_PROCESS.HANG',
    'SOFA_PROCESS.CHECK',
  ),
];

/**
 * Keyed by the kind of cleaning. The type is partial, so a kind without an entry gives undefined
 * and its block is left out.
 */
const FOR: Partial<Record<string, Notes>> = {
  dustMites: {
    title: 'SOFA_CLEANING_NOTE_MITES_TITLE',
    lines: ['SOFA_CLEANING_NOTE_MITES_CONTENT_1', 'SOFA_CLEANING_NOTE_MITES_CONTENT_2'],
  },
  deepClean: { title: 'SOFA_DC_NOTE_MITES_TITLE', lines: ['SOFA_DC_NOTE_MITES_CONTENT_1'] },
};

interface Told {
  process: readonly Reading[];
  about?: Notes;
  prepare: readonly PlainKey[];
}

/**
 * Each list has a function, though only sofa and bed look at the kind; a new list must get an
 * entry here before it type-checks.
 */
const TOLD: Record<KindList | 'bed', (kind?: string) => Told> = {
  sofa: (kind = '') => ({
    process: [kind === 'dustMites' ? DUST_MITES : SOFA],
    about: FOR[kind],
    prepare: ['SOFA_NOTE_INFO_1', 'SOFA_NOTE_INFO_2'],
  }),
  // Differs from the sofa only in its usual process: `deepClean` gives the mattress steps here and
  // the sofa steps above, while `dustMites` gives the same steps for both.
  bed: (kind = '') => ({
    process: [kind === 'dustMites' ? DUST_MITES : MATTRESS],
    about: FOR[kind],
    prepare: ['SOFA_NOTE_INFO_1', 'SOFA_NOTE_INFO_2'],
  }),
  carpet: () => ({
    process: [CARPET],
    about: { title: 'CARPET_INFO_TITLE', lines: ['CARPET_INFO_CONTENT_1', 'CARPET_INFO_CONTENT_2'] },
    prepare: ['CARPET_NOTE_CONTENT_1', 'SOFA_NOTE_INFO_1', 'SOFA_NOTE_INFO_2'],
  }),
  curtain: () => ({
    process: CURTAINS,
    about: { title: 'CURTAIN_INFO_TITLE', lines: ['CURTAIN_INFO_CONTENT_1', 'CURTAIN_INFO_CONTENT_2'] },
    prepare: ['CURTAIN_NOTE_CONTENT_1', 'CURTAIN_NOTE_CONTENT_2'],
  }),
};

/**
 * Each line's text key is also its React key, so a line may stand only once in a block.
 */
function NoteBlock({ icon, title, lines }: Notes & { icon: IconName }) {
  const { t } = useTranslations();
  return (
    <BlockView row gap={12}>
      <Icon name={icon} size={24} />
      <BlockView flex gap={THEME.MARGIN.tiny2}>
        <CText bold>{t(title)}</CText>
        {lines.map((line) => (
          <CText key={line} color={THEME.COLOR.black3}>
            {t(line)}
          </CText>
        ))}
      </BlockView>
    </BlockView>
  );
}

interface AboutProps {
  list: keyof typeof TOLD;
  /** The way of cleaning that is looked at. */
  kind?: string;
}

/** How it is done, what it is good for, and what helps the tasker. */
export function About({ list, kind }: AboutProps) {
  const { t } = useTranslations();
  // `about` may be missing, but `prepare` is there for every list, so the card is never empty.
  const { process, about, prepare } = TOLD[list](kind);
  return (
    <BlockView gap={8}>
      {process.map((reading) => (
        <ProcessButton key={reading.title} label={t(reading.title)} onPress={() => read(reading)} />
      ))}
      <Card style={styles.notes}>
        {about ? <NoteBlock icon="iconSofaNote2" {...about} /> : null}
        <NoteBlock icon="iconSofaNote1" title="SOFA_NOTE_INFO_TITLE" lines={prepare} />
      </Card>
    </BlockView>
  );
}

const styles = { notes: { padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.medium2 } };
