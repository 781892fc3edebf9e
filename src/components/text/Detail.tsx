import { THEME } from '@/lib/theme';
import { CText, type CTextProps } from './CText';

/** The small words below a name, where there are any. */
export const Detail = ({ children, color = THEME.COLOR.black3, ...props }: CTextProps) =>
  children ? (
    <CText size={THEME.FONT_SIZE.small} color={color} {...props}>
      {children}
    </CText>
  ) : null;
