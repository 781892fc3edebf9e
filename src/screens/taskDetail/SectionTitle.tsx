/*
 * Draws the bold heading above a block, with the heading role for screen readers.
 */
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';

export const SectionTitle = ({ text }: { text: string }) => (
  <CText bold role="heading" size={THEME.FONT_SIZE.large} margin={{ bottom: THEME.MARGIN.small3 }}>
    {text}
  </CText>
);
