import { THEME } from '@/lib/theme';
import { BlockView } from './BlockView';

/** What stands while a screen's code is loaded: its ground, so that nothing flashes. */
export const ScreenPlaceholder = () => <BlockView flex backgroundColor={THEME.COLOR.white} aria-busy />;
