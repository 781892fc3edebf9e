import { hasScreen } from '@/lib/navigation';

// What a booking promises for later. It is offered once the app has the screen that keeps the promise.

/** Weekly schedules can be seen, paused and ended. */
export const canRepeatWeekly = (): boolean => hasScreen('TaskScheduleUpdate');

/** The customer can pick one of the taskers who accepted. */
export const canChooseTasker = (): boolean => hasScreen('TaskerDetail');
