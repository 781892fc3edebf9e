/** What people and journeys steer the world with. Only this machine can: see `isFromHere`. */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { z } from 'zod';
import { userSchema } from '../src/lib/records/account.ts';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import { isoCodeSchema, serviceNameSchema } from '../src/lib/records/common.ts';
import { financialAccountSchema, outstandingDebtSchema, paymentCardSchema } from '../src/lib/records/money.ts';
import { taskSchema } from '../src/lib/records/task.ts';
import { sendJson, serverAddress } from './answers.ts';
import { priceOfBooking, requestAtHome, taskOf } from './bookings.ts';
import { controlBusiness } from './business/control.ts';
import { steerCalls } from './calls/steering.ts';
import { steerChats } from './chat/steering.ts';
import { controlCommunity } from './community/control.ts';
import {
  DIAL_CODES,
  findByPhone,
  findCustomer,
  fullPhone,
  hashPassword,
  newCustomer,
  newUser,
  passwordDigest,
} from './customers.ts';
import { failureOf, refuse } from './failures.ts';
import { controlGames } from './games/control.ts';
import { push } from './messages.ts';
import type { World } from './model.ts';
import { REPORTS, settlePayment } from './payments.ts';
import { steerPlans } from './plans/steering.ts';
import type { Price } from './pricing/price.ts';
import { LEAN, sayLess } from './promises/promises.ts';
import { qrPng } from './providers.ts';
import type { Task, User } from './records.ts';
import { remoteConfig } from './remoteConfig.ts';
import { controlRewards } from './rewards/control.ts';
import { setTier } from './rewards/points.ts';
import { openInvitation } from './rewards/referral.ts';
import { controlSeason } from './season.ts';
import { changeProducts, productControlSchema } from './shop/state.ts';
import { serveTaskerPage } from './tasker/page.ts';
import { moveTask } from './tasks.ts';

/**
 * Strict, so a misspelt key is refused instead of being silently ignored. Only `path` is required,
 * and `times` is 1 unless given.
 */
const answerSchema = z.strictObject({
  path: z.string().min(1),
  status: z.number().int().min(200).max(599).optional(),
  body: z.unknown().optional(),
  merge: z.boolean().optional(),
  delayMs: z.number().min(0).optional(),
  drop: z.boolean().optional(),
  times: z.number().int().min(0).default(1),
});

/**
 * The order matters: `partial` makes all fields of a user optional, and `extend` after it makes
 * `isoCode` and `phone` required again, since the customer is looked up by them.
 */
const customerSchema = userSchema
  .partial()
  .extend({
    isoCode: isoCodeSchema,
    phone: z.string(),
    password: z.string().optional(),
    kind: z.enum(['ASKER', 'TASKER']).optional(),
    isTester: z.boolean().optional(),
    /** The main balance, or the whole account. */
    wallet: z.union([z.number(), financialAccountSchema]).optional(),
    cards: z.array(paymentCardSchema).optional(),
    debts: z.array(outstandingDebtSchema).optional(),
    favouriteServices: z.array(serviceNameSchema).optional(),
  })
  .strict();

/**
 * `customerId` and `serviceName` are optional because a change to an existing task needs neither;
 * `putTask` asks for them when it has to make a new one.
 */
const taskControlSchema = taskSchema
  .partial()
  .extend({ customerId: z.string().optional(), serviceName: serviceNameSchema.optional() })
  .strict();

/**
 * One of the two ids must be there. With both, the handler below settles the order.
 */
const paymentSchema = z
  .strictObject({
    taskId: z.string().optional(),
    orderId: z.string().optional(),
    outcome: z.enum(['paid', 'failed', 'review']),
    report: z.array(z.enum(REPORTS)).optional(),
  })
  .refine(({ taskId, orderId }) => taskId || orderId, 'taskId or orderId is needed');

/**
 * `now` may come as a date text or as milliseconds, since JSON has no dates.
 */
const worldSchema = z.strictObject({ live: z.boolean().optional(), now: z.coerce.date().optional() });

const socketSchema = z.strictObject({
  path: z.string().min(1),
  message: z.unknown().optional(),
  close: z.boolean().optional(),
});

const pushSchema = z.strictObject({
  customerId: z.string(),
  title: z.string(),
  body: z.string(),
  data: z.record(z.string(), z.string()).default({}),
  opened: z.boolean().default(false),
});

/**
 * Changes the customer who has this number, or makes one. Calling it twice with the same country
 * and phone therefore updates a single account.
 */
function putCustomer(world: World, request: z.infer<typeof customerSchema>): User {
  const { isoCode, phone, password, kind, isTester, wallet, cards, debts, favouriteServices, ...fields } = request;
  const countryCode = fields.countryCode ?? DIAL_CODES[isoCode];
  // Compares numbers in one spelling: for VN, 0900000001 and 900000001 both become 84900000001.
  // Deleted accounts are passed over, so their number gets a new customer.
  let customer = findByPhone(world, fullPhone(countryCode, phone));
  if (!customer) {
    customer = newCustomer(newUser(world, world.id('customer'), { name: 'An Nguyen', isoCode, language: 'en' }));
    world.customers.push(customer);
  }
  // The phone is stored as it was given, since `findByPhone` brings it to one spelling at each
  // search. A new user has an empty phone until this line.
  Object.assign(customer.user, fields, { isoCode, phone, countryCode });
  // The tier follows from the points unless the request names one itself. It must come after the
  // fields are assigned, because `setTier` gets only the customer.
  if (fields.point !== undefined && !fields.rankInfo) setTier(world, customer);
  const given = { kind, isTester, cards, debts, favouriteServices };
  // Keys that were not sent are taken out first, as `Object.assign` would copy their undefined
  // over existing cards or debts. An empty list is kept and clears them.
  Object.assign(customer, Object.fromEntries(Object.entries(given).filter(([, value]) => value !== undefined)));
  // A number sets the main balance and leaves the rest of the wallet; an object replaces the
  // whole. Compared with undefined so that 0 counts as a balance.
  if (wallet !== undefined) {
    customer.wallet = typeof wallet === 'number' ? { ...customer.wallet, FMainAccount: wallet } : wallet;
  }
  // Digested before hashing, because the app sends the digest and `hasPassword` hashes that again;
  // a hash of the bare password would never match.
  if (password !== undefined) customer.password = hashPassword(passwordDigest(password));
  return customer.user;
}

/** A task as a plain booking would have left it. Without the details that a service is priced by it has no price. */
function newTask(world: World, customerId: string, serviceName: string, fields: Partial<Task>): Task {
  const customer = findCustomer(world, customerId) ?? refuse('USER_NOT_FOUND');
  // Only services of the customer's own country are found.
  const services = world.catalogue[customer.user.isoCode];
  const service = services.find(({ name }) => name === serviceName) ?? refuse('SERVICE_NOT_FOUND');
  // These two are no part of a booking and are kept out of the request. `putTask` still hands them
  // to `moveTask` with the other fields.
  const { forceTasker: _, dateOptions: __, ...job } = fields;
  // Starts from a booking at the customer's home, and the given fields replace its values. The
  // cast is needed because `job` is only a partial task.
  const request = { ...requestAtHome(world, customer, service), ...job } as BookingRequest;
  let price: Price | undefined;
  try {
    price = priceOfBooking(world, customer, service, request);
  } catch (error) {
    // Only a refusal that `failureOf` knows means "no price"; other errors are faults and go on to
    // the caller.
    if (!failureOf(error)) throw error;
  }
  const task = taskOf(world, service, request, price);
  // Keeps an id chosen by the caller, so that a later call with it finds this task and changes it.
  return { ...task, _id: fields._id ?? task._id };
}

function putTask(world: World, { customerId, status, ...fields }: z.infer<typeof taskControlSchema>): Task {
  const request = fields as Partial<Task>;
  // Without an `_id` nothing matches, and a new task is made.
  let task = world.tasks.find(({ _id }) => _id === request._id);
  if (!task) {
    if (!customerId || !request.serviceName)
      refuse('BAD_REQUEST', { message: 'customerId and serviceName are needed' });
    task = newTask(world, customerId, request.serviceName, request);
    world.tasks.push(task);
  }
  // New and existing tasks both end here. Without a status the task is moved to the one it already
  // has, so that the other fields still reach it.
  moveTask(world, task, status ?? task.status, request);
  return task;
}

const isLocal = (host: string) => /^(?:127\.\d+\.\d+\.\d+|::1|::ffff:127\.\d+\.\d+\.\d+|localhost)$/.test(host);

/** Neither another device nor a page of another site that is open in this machine's browser. */
function isFromHere(request: FastifyRequest): boolean {
  const { origin } = request.headers;
  // A request without an origin, as from a script or a test, passes this part. The origin "null"
  // cannot be parsed as a URL and is refused.
  const isOwnPage = origin === undefined || (URL.canParse(origin) && isLocal(new URL(origin).hostname));
  // Both the sender's address and the host name asked for must be local, so another name that
  // leads to this machine is refused too. An IPv6 host comes in brackets, which the pattern does
  // not have.
  return isOwnPage && isLocal(request.ip) && isLocal(request.hostname.replace(/^\[|\]$/g, ''));
}

/** One call below `/control/`; what `act` returns is its answer. */
export type Control = <Body>(
  path: string,
  schema: z.ZodType<Body>,
  act: (body: Body, request: FastifyRequest) => unknown,
) => void;

/**
 * Adds the control routes to the app. The parts that have their own steering get the same
 * `control` function, so their bodies are checked and their answers sent in one way.
 */
export function serveControl(app: FastifyInstance, world: World) {
  // Runs before a body is read, and also covers the routes that other modules add to this app
  // below.
  app.addHook('onRequest', async (request) => {
    if (!isFromHere(request)) refuse('USER_PERMISSION_DENIED');
  });

  const control: Control = (path, schema, act) =>
    app.post(`/control/${path}`, { config: { call: false } }, async (request, reply) => {
      // A call without a body is checked as an empty object, so calls whose fields are all
      // optional can be sent bare.
      const checked = schema.safeParse(request.body ?? {});
      if (!checked.success) refuse('BAD_REQUEST', { message: z.prettifyError(checked.error) });
      return sendJson(reply, act(checked.data, request));
    });

  app.get<{ Querystring: { path?: string } }>('/control/calls', { config: { call: false } }, async (request) =>
    world.calls.list(request.query.path ?? ''),
  );
  /** What the tasker shows at the door, for the customer to scan. */
  app.get<{ Querystring: { taskId?: string } }>(
    '/control/tasker-code',
    { config: { call: false } },
    (request, reply) => {
      const { taskId } = request.query;
      // Takes the first accepted tasker; an unknown task and one that nobody has accepted both end
      // in the same 404.
      const [tasker] = world.tasks.find(({ _id }) => _id === taskId)?.acceptedTasker ?? [];
      if (!tasker) refuse('TASKER_NOT_FOUND', { status: 404 });
      // Task t1 with tasker k7 gives the text T-t1-W-k7.
      return reply.type('image/png').send(qrPng(`T-${taskId}-W-${tasker.taskerId}`));
    },
  );
  control('reset', z.unknown(), () => world.reset());
  control('answers', answerSchema, (answer) => world.calls.set(answer));
  control('customers', customerSchema, (customer) => putCustomer(world, customer));
  control('tasks', taskControlSchema, (task) => putTask(world, task));
  control('payments', paymentSchema, ({ taskId, orderId, outcome, report }) => {
    const payment = settlePayment(world, orderId ?? taskId ?? '', outcome, report);
    return payment ? { outcome: payment.outcome } : refuse('PAYMENT_NOT_FOUND', { status: 404 });
  });
  control('world', worldSchema, (change) => {
    world.clock.set(change);
    return world.clock.state();
  });
  // With `close` set, the message is not sent.
  control('socket', socketSchema, ({ path, message, close }) => ({
    sockets: close ? world.sockets.close(path) : world.sockets.send(path, message),
  }));
  // The customer and `opened` are split off, so `message` holds just the title, the body and the
  // data.
  control('push', pushSchema, ({ customerId, opened, ...message }) => {
    const customer = findCustomer(world, customerId) ?? refuse('USER_NOT_FOUND');
    return { devices: push(world, customer, message, opened) };
  });
  control('lean', z.object({ how: z.enum(LEAN) }), ({ how }) => sayLess(how));
  steerChats(control, world);
  steerPlans(control, world);
  steerCalls(control, world);
  serveTaskerPage(app, world);
  control('products', productControlSchema, (change) => changeProducts(world, change));
  control('link', z.strictObject({ url: z.string() }), ({ url }) => {
    // Tries a link the world knows, then an invitation, and otherwise passes the URL on as it
    // came.
    const link = world.links.get(url) ?? openInvitation(world, url) ?? url;
    const apps = world.sockets.send('links/events', { message: { url: link } });
    // With no app listening the link waits in the world; a second one then replaces the first.
    if (apps === 0) world.waiting.link = link;
    return { apps };
  });
  control('remote-config', z.record(z.string(), z.unknown()), (values, request) => {
    // Merged at the top level only: a nested object replaces the former one whole. Listening apps
    // then get the complete configuration, not just the change.
    Object.assign(world.remoteConfig, values);
    const all = remoteConfig(world, serverAddress(request));
    world.sockets.send('remote-config/events', { values: all });
    return all;
  });
  controlBusiness(control, world);
  controlCommunity(control, world);
  controlGames(control, world);
  controlRewards(control, world);
  controlSeason(control, world);
}
