import type { ComponentType } from 'react';

/** What a long list draws each row in. Phones read the screen from top to bottom, wherever the rows lie in memory. */
export const ListRow: ComponentType | undefined = undefined;
