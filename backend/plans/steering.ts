/*
 * Lets a test or demo play the tasker who proposes a plan. The control builds a whole suggestion
 * from the customer's home, stores it in world.suggestions and pushes a message with its id. The
 * customer can then read it under that id, and bookPlan takes it off the list.
 */
import { z } from 'zod';
import { planSuggestionSchema } from '../../src/lib/records/plans.ts';
import type { Control } from '../control.ts';
import { findCustomer } from '../customers.ts';
import { refuse } from '../failures.ts';
import { pushText } from '../messages.ts';
import type { World } from '../model.ts';
import { t } from '../world/texts.ts';
import { weeklyAtHome } from './atHome.ts';
import type { PlansState } from './plans.ts';

const PROPOSED = {
  title: t(
    'Your tasker suggests a subscription',
    'Tasker gợi ý gói định kỳ cho bạn',
    'ผู้ให้บริการแนะนำแพ็กเกจรายเดือน',
    'Mitramu menyarankan langganan',
    'Petugas anda mencadangkan langganan',
    '헬퍼가 정기 이용권을 추천했어요',
  ),
  body: t(
    'The same person every week. See the plan.',
    'Mỗi tuần cùng một người. Bạn xem thử nhé.',
    'คนเดิมทุกสัปดาห์ ดูแผนได้เลย',
    'Orang yang sama setiap minggu. Lihat rencananya.',
    'Orang yang sama setiap minggu. Lihat pelannya.',
    '매주 같은 헬퍼가 방문해요. 일정을 확인해 보세요.',
  ),
};

function suggestionFor(world: World, customerId: string, taskerId?: string): PlansState['suggestions'][number] {
  const customer = findCustomer(world, customerId) ?? refuse('USER_NOT_FOUND');
  const taskers = world.taskers[customer.user.isoCode];
  // An unknown or absent tasker id falls back to the first tasker of the customer's country; it is
  // refused when there is none at all.
  const tasker = taskers.find(({ _id }) => _id === taskerId) ?? taskers[0] ?? refuse('TASKER_NOT_FOUND');
  const { visits, place } = weeklyAtHome(world, customer, 2);
  const taskerInfo = { name: tasker.name, avatar: tasker.avatar };
  return { _id: world.id('suggestion'), customerId, taskerId: tasker._id, taskerInfo, ...visits, ...place };
}

/**
 * Just the customer is required, as the rest can be made up. Unknown keys are refused, so a
 * misspelt field does not pass unnoticed.
 */
const suggestionSchema = planSuggestionSchema.partial().extend({ customerId: z.string() }).strict();

export function steerPlans(control: Control, world: World) {
  control('suggestions', suggestionSchema, ({ customerId, taskerId, ...fields }) => {
    // Fields that were sent win over the ones made up. The tasker id is taken out beforehand, so
    // the one that was really found stays.
    const suggestion = { ...suggestionFor(world, customerId, taskerId), ...fields };
    world.suggestions.push(suggestion);
    pushText(world, customerId, PROPOSED, { type: '36', subscriptionRequestId: suggestion._id });
    return suggestion;
  });
}
