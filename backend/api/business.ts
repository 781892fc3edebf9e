/*
 * Serves companies that pay for their staff: their groups, members, money and statements. Nearly
 * every route is built by manage, which finds the company the customer manages, settles which
 * product is meant and passes both to a function from the business modules. Routes therefore state
 * just their extra fields and that function. Two stand apart: create-business, where there is no
 * company yet, and the member history, which members may read for themselves.
 */
import { z } from 'zod';
import {
  type BusinessService,
  createBusinessRequestSchema,
  levelFieldsSchema,
  memberInfoRequestSchema,
  monthSchema,
  ofBusinessSchema,
} from '../../src/lib/records/business.ts';
import {
  addMembers,
  createLevel,
  levelsData,
  managed,
  moveToLevel,
  register,
  removeLevel,
  removeMember,
  revoke,
  revokeTotal,
  topUp,
  topUpTotal,
  updateLevel,
  verify,
} from '../business/companies.ts';
import { type Company, employerOf } from '../business/state.ts';
import { memberHistory, statement, topUpSetting } from '../business/statements.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { family, operation } from '../operations.ts';

const only = ['VN', 'TH', 'ID'] as const;
const id = z.string();

/** For whoever manages the company; each answer is about one product, the first before one is chosen. */
const manage = <Shape extends z.ZodRawShape>(
  shape: Shape,
  answer: (world: World, company: Company, service: BusinessService, body: z.infer<z.ZodObject<Shape>>) => unknown,
) =>
  operation({
    only,
    body: ofBusinessSchema.extend(shape),
    // The company is looked up for the calling customer before answer runs, so a function passed
    // to manage gets a company that managed has already let through.
    answer({ world, customer, body }) {
      // The shape is generic, so TypeScript cannot work out the fields of the extended schema; the
      // two casts restate what the body schema declares.
      const { businessId, businessService } = body as z.infer<typeof ofBusinessSchema>;
      const company = managed(world, customer, businessId);
      // The product named in the request comes first, then the company's first product, then
      // 'zuBenefit' for a company that has none. With || an empty string counts as not named.
      const service = businessService || (company.businessServices[0] ?? 'zuBenefit');
      return answer(world, company, service, body as z.infer<z.ZodObject<Shape>>);
    },
  });

/**
 * Pieces of a body schema, spread or passed whole into manage, so that routes about the same thing
 * share their field names.
 */
const levelId = { levelId: id };
const levelIds = { levelIds: z.array(id) };
const memberIds = { memberIds: z.array(id) };
const memberId = { memberId: id };

/**
 * Three routes share moveToLevel: add-members-level and update-member-level pass a target level,
 * the latter wrapping its one member in an array, and remove-members-level passes none. The routes
 * with phones or memberInfos take one to five entries at a time.
 */
export const business = family('api-asker', {
  'create-business': operation({
    only,
    body: createBusinessRequestSchema,
    // The braces matter: the result of register is not returned, so the app gets no data back.
    answer({ world, customer, body }) {
      register(world, customer, body);
    },
  }),

  // Groups and their members
  'list-members-by-level': manage({}, levelsData),
  'create-business-level': manage(levelFieldsSchema.shape, (world, company, service, { name, amount }) =>
    createLevel(world, company, service, { name, amount }),
  ),
  'update-business-level': manage(
    { ...levelId, ...levelFieldsSchema.shape },
    (_world, company, service, { levelId: level, name, amount }) =>
      updateLevel(company, service, level, { name, amount }),
  ),
  'remove-business-level': manage(levelId, (_world, company, service, body) =>
    removeLevel(company, service, body.levelId),
  ),
  'add-members-level': manage({ ...levelId, ...memberIds }, (_world, company, service, body) =>
    moveToLevel(company, service, body.memberIds, body.levelId),
  ),
  'remove-members-level': manage({ ...levelId, ...memberIds }, (_world, company, service, body) =>
    moveToLevel(company, service, body.memberIds),
  ),
  'update-member-level': manage({ ...levelId, ...memberId }, (_world, company, service, body) =>
    moveToLevel(company, service, [body.memberId], body.levelId),
  ),
  'remove-member-from-business': manage(memberId, (world, company, service, body) =>
    removeMember(world, company, service, body.memberId),
  ),
  'verify-members': manage({ phones: z.array(id).min(1).max(5) }, (world, company, service, { phones }) => ({
    users: phones.map((phone) => verify(world, company, service, phone)),
  })),
  'add-members-to-business': manage(
    { memberInfos: z.array(memberInfoRequestSchema).min(1).max(5) },
    (world, company, service, { memberInfos }) => addMembers(world, company, service, memberInfos),
  ),

  // Money
  'get-total-topup-zupay': manage(levelIds, (_world, company, service, body) =>
    topUpTotal(company, service, body.levelIds),
  ),
  'topup-members-level': manage(levelIds, (world, company, service, body) =>
    topUp(world, company, service, body.levelIds),
  ),
  'get-total-revoke-zupay': manage(levelIds, (world, company, service, body) =>
    revokeTotal(world, company, service, body.levelIds),
  ),
  'revoke-members-level': manage(levelIds, (world, company, service, body) =>
    revoke(world, company, service, body.levelIds),
  ),
  'get-business-topup-setting-info': manage({}, topUpSetting),
  'list-business-transactions': manage(monthSchema.shape, statement),
  'send-business-report': manage(monthSchema.shape, (world, { name, email }, _service, { month, year }) => {
    // The report goes out as an entry in world.calls addressed to the company's own email. Month 3
    // of 2025 gives a subject that ends in ": 3/2025".
    world.calls.record({ path: 'mail', headers: {}, body: { to: email, subject: `${name}: ${month}/${year}` } });
  }),
  /** Members read their own, whoever manages the company everybody's. */
  'list-business-member-transactions': operation({
    only,
    body: monthSchema.extend({ ...memberId, businessService: ofBusinessSchema.shape.businessService }),
    answer({ world, customer, body }) {
      const { user } = customer;
      // The employer is found from the caller and not from the request, and may be undefined when
      // the caller works for no company.
      const employer = employerOf(world, user._id);
      // Being a colleague is not enough: the member record asked for must carry the caller's own
      // customer id.
      const isOwn = employer?.members.some((one) => one._id === body.memberId && one.customerId === user._id);
      // Someone reading their own history gets the employer's company without having to manage it.
      // Everybody else has to pass managed.
      const company = (isOwn && employer) || managed(world, customer, '');
      // Checked before the history is read, so an unknown member is refused and not answered with
      // an empty list. It also supplies the member's product for the next line.
      const known = company.members.find((one) => one._id === body.memberId) ?? refuse('BUSINESS_MEMBER_NOT_FOUND');
      // Without a product in the request, the one the member belongs to is used. The body is
      // passed on for its month.
      return memberHistory(world, company, body.businessService || known.service, body.memberId, body);
    },
  }),
});
