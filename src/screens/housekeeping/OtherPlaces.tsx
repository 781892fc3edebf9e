import { goBack } from '@/lib/navigation';
import { Places } from './Places';

/** Another place for the rooms that are being chosen. */
export default () => <Places onChoose={goBack} />;
