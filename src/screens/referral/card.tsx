import { BlockView } from '@/components/layout/BlockView';
import { THEME } from '@/lib/theme';

/** The page is a row of these. */
export const card = {
  padding: THEME.MARGIN.medium2,
  borderWidth: 1,
  borderColor: THEME.BORDER_COLOR,
  borderRadius: 20,
  backgroundColor: THEME.COLOR.white,
} as const;

export const Rule = ({ room = THEME.MARGIN.medium2 }: { room?: number }) => (
  <BlockView height={1} backgroundColor={THEME.BORDER_COLOR} margin={{ vertical: room }} />
);
