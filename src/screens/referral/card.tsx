/*
 * Holds the card style and the dividing line shared by the referral screen's parts.
 */
import { BlockView } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { THEME } from '@/lib/theme';

/** The page is a row of these. */
export const card = { ...cardStyle, padding: THEME.MARGIN.medium2 } as const;

/**
 * `room` is the space above and below the line.
 */
export const Rule = ({ room = THEME.MARGIN.medium2 }: { room?: number }) => (
  <BlockView height={1} backgroundColor={THEME.BORDER_COLOR} margin={{ vertical: room }} />
);
