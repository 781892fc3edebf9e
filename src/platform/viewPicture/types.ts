import type { View } from 'react-native';

/** A box of the app. Android needs `collapsable={false}` on it. */
export type PicturedView = React.ComponentRef<typeof View>;
