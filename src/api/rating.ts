import { countryFamily, operation, PATHS } from '@/lib/backend/countryFamily';
import type { ComplaintRequest, RatingRequest, ReviewStoreRequest } from '@/lib/records/task.ts';
import { seenInTask } from './tasks';

/** What the customer says after the work. */
export const { customerRating, updateRatingTask } = countryFamily(PATHS.rating, {
  customerRating: operation<[RatingRequest]>('customer-rating', {
    once: ({ taskId }) => seenInTask(taskId, ({ rated }) => rated),
  }),
  /** Other stars, and another review where there is one. */
  updateRatingTask: operation<[change: { taskId: string; rate: number; review?: string }]>('update', {
    body: ({ taskId, rate, review }) => ({ taskId, rate, ...(review && { review }) }),
    once: ({ taskId, rate: stars }) => seenInTask(taskId, ({ rate }) => rate?.updatedAt && rate.rate === stars),
  }),
});

export const { closeRatingTask, setReviewStore, createComplaint } = countryFamily(PATHS.apiAsker, {
  /** The customer would rather not be asked. */
  closeRatingTask: operation<[taskId: string]>('close-rating-task', { body: (taskId) => ({ taskId }) }),
  /** Whether the app was rated in its store. */
  setReviewStore: operation<[answer: ReviewStoreRequest]>('set-review-store', {
    body: ({ count, isReviewStore }) => ({ ...(count && { count }), ...(isReviewStore && { isReviewStore }) }),
    once: 'harmless',
  }),
  createComplaint: operation<[ComplaintRequest]>('create-complaint', {
    once: ({ taskId }) => seenInTask(taskId, ({ askerComplaint }) => Boolean(askerComplaint)),
  }),
});
