/*
 * Takes a customer's rating of a finished booking, later changes to it, complaints, and the
 * answers to rating reminders. Handlers given a booking find it through findTask, and those that
 * rate or complain check its state before they write. A first rating reaches beyond the booking:
 * it can take a tip from the wallet and adds to the reviews and badges of the taskers who did the
 * work. An update touches only the rating stored on the booking.
 */
import { z } from 'zod';
import { complaintRequestSchema, ratingRequestSchema, reviewStoreRequestSchema } from '../../src/lib/records/task.ts';
import { refuse } from '../failures.ts';
import { family, operation } from '../operations.ts';
import { addTo } from '../taskerLists.ts';
import { moveMoney, purseOf } from '../wallets.ts';
import { t } from '../world/texts.ts';
import { findTask, taskIdSchema } from './tasks.ts';

export const rating = family('rating', {
  'customer-rating': operation({
    body: ratingRequestSchema,
    answer({ world, customer, body: { rate, feedBack, review = '', tip, badges = [], ...body } }) {
      const task = findTask(world, customer, body.taskId);
      // The rated flag, set further down, lets a booking through once. A second pass would take
      // the tip again and count the badges twice.
      if (task.status !== 'DONE' || task.rated) refuse('TASK_CANNOT_BE_RATED');
      // Wallet and taskers are looked up in the country of the booking, which needn't be that of
      // the request.
      const country = task.isoCode ?? customer.user.isoCode;
      // The whole balance may be given: with 50 in the account a tip of 50 passes and 51 is
      // refused.
      if ((tip ?? 0) > purseOf(customer, country).wallet.FMainAccount) refuse('BALANCE_NOT_ENOUGH');
      const source = { name: 'RATING_TIP', value: task._id };
      // The sum is negative because the money leaves the wallet. A tip of 0 makes no entry.
      if (tip) moveMoney(world, customer, 'FMainAccount', -tip, source, undefined, country);
      Object.assign(task, { rated: true, rate: { rate, feedBack, review } });

      const ids = (task.acceptedTasker ?? []).map(({ _id }) => _id);
      if (body.isFavourite) addTo(world, customer, 'favouriteTaskers', ids);
      for (const tasker of world.taskers[country].filter(({ _id }) => ids.includes(_id))) {
        if (review) tasker.reviews = [review, ...(tasker.reviews ?? [])];
        // Number turns the comparison into 1 or 0: a written review raises a count of 4 to 5, a
        // rating without text leaves it at 4.
        tasker.numberOfReview = (tasker.numberOfReview ?? 0) + Number(review !== '');
        for (const name of badges) {
          // The list is searched again for each name, so a badge sent twice is added with 1 and
          // then raised to 2.
          const known = tasker.badges?.find((badge) => badge.name === name);
          if (known) known.numOfBadges += 1;
          else tasker.badges = [...(tasker.badges ?? []), { name, numOfBadges: 1 }];
        }
      }
    },
  }),
  update: operation({
    body: taskIdSchema.extend({ rate: z.number().int().min(1).max(5), review: z.string().optional() }),
    answer({ world, customer, body: { taskId, ...changes } }) {
      const task = findTask(world, customer, taskId);
      if (!task.rate) refuse('TASK_CANNOT_BE_RATED');
      // Reasons belong to the stars that they were given for.
      const feedBack = changes.rate === task.rate.rate ? task.rate.feedBack : [];
      // A review that isn't sent keeps its old text, because the stored rating is spread first.
      // Going from 4 to 5 stars without a review keeps the text and empties feedBack.
      task.rate = { ...task.rate, ...changes, feedBack, updatedAt: world.clock.text() };
    },
  }),
});

/**
 * The texts stand in a fixed order: English, Vietnamese, Thai, Indonesian, Malay, Korean.
 */
const FILED = t(
  'You’ve already reported a problem with this booking. We’re looking into it.',
  'Bạn đã báo cáo sự cố cho công việc này. Vindaro đang xem xét.',
  'คุณแจ้งปัญหาของการจองนี้แล้ว เรากำลังตรวจสอบ',
  'Kamu sudah melaporkan masalah pesanan ini. Sedang kami periksa.',
  'Anda telah melaporkan masalah tempahan ini. Kami sedang menyemaknya.',
  '이미 이 예약의 문제를 신고하셨어요. 확인하고 있어요.',
);

export const ratingReminders = family('api-asker', {
  'close-rating-task': operation({
    body: taskIdSchema,
    answer({ world, customer, body }) {
      // The lookup comes first, so the id that is stored belongs to a booking found for this
      // customer.
      customer.closedRatings.push(findTask(world, customer, body.taskId)._id);
    },
  }),
  /** The customer has rated the app in its store, or would rather not. */
  'set-review-store': operation({
    body: reviewStoreRequestSchema,
    answer({ customer: { user }, body: { count = 0, isReviewStore } }) {
      const before = user.reviewStore ?? {};
      // Counts add up: 2 stored and 1 sent make 3. The flag is written only when it is true, so a
      // later request with false can't take it back.
      user.reviewStore = { ...before, count: (before.count ?? 0) + count, ...(isReviewStore && { isReviewStore }) };
    },
  }),
  'create-complaint': operation({
    body: complaintRequestSchema,
    answer({ world, customer, body: { taskId, ...complaint } }) {
      const task = findTask(world, customer, taskId);
      if (task.status !== 'DONE') refuse('TASK_IS_NOT_DONE');
      // A booking takes one complaint; the stored one is never overwritten here.
      if (task.askerComplaint) refuse('COMPLAINT_EXISTS', { errorText: FILED });
      task.askerComplaint = { ...complaint, createdAt: world.clock.text() };
    },
  }),
});
