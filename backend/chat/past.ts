/** What the demo customers have written and read so far, and what they have booked next. */
import { MessageFrom, StatusPhoneCall, StatusRequestData, TypeCustomMessage } from '../../src/lib/constants/chat.ts';
import type { ChatChangeRequest } from '../../src/lib/records/changeRequests.ts';
import type { ChatMessage } from '../../src/lib/records/chat.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import { ORIGIN } from '../address.ts';
import { book, requestAtHome } from '../bookings.ts';
import { priceWith } from '../changes.ts';
import type { Customer } from '../customers.ts';
import { laterThan, localTime, momentOf, writeTime } from '../localTime.ts';
import { noticeOf, RATE } from '../messages.ts';
import type { World } from '../model.ts';
import type { Task } from '../records.ts';
import { DONE, moveTask, STARTED } from '../tasks.ts';
import { type Text, t } from '../world/texts.ts';
import { type Chat, chatOfTask, markRead, postBySystem, taskerOf } from './chats.ts';
import { favouriteChats } from './favourites.ts';
import { openFor, tellOfEnd } from './follow.ts';
import { keepNotice } from './inbox.ts';
import { SAID } from './phrases.ts';
import { TALK } from './talk.ts';
import { actionsOf, REFUSED, WARRANTY } from './texts.ts';
import { wish } from './wishes.ts';

/**
 * In milliseconds, the unit in which laterThan and the clock take their offsets.
 */
const HOUR = 3_600_000;
const DAY = 24 * HOUR;

type Line = Partial<ChatMessage> | Text;
/**
 * A Text has a key for each language, so en is enough to tell it from a message.
 */
const isText = (line: Line): line is Text => 'en' in line;

/** Lines of one conversation, two minutes apart. The customer's begin with true. */
function write(world: World, chat: Chat, { user }: Customer, begin: string, lines: [isCustomer: boolean, Line][]) {
  // The first line gets the begin time itself, the third one four minutes more. Lines are appended
  // and not sorted, so calls for one chat have to be made in the order of their times.
  for (const [index, [isCustomer, line]] of lines.entries()) {
    const from = isCustomer ? MessageFrom.Deder : MessageFrom.Tasker;
    const userId = isCustomer ? user._id : taskerOf(chat)._id;
    // Both sides write in the customer's language.
    const content = isText(line) ? { message: line[user.language] } : line;
    const createdAt = laterThan(begin, index * 120_000);
    chat.messages.push({ _id: world.id('message'), createdAt, from, userId, ...content });
  }
}

/** What the backend says by itself, as if it had been said then. */
function saidAt(chat: Chat, date: string, say: () => void) {
  // Only messages added by say are redated, which works because they are appended behind those
  // already counted.
  const before = chat.messages.length;
  say();
  for (const message of chat.messages.slice(before)) message.createdAt = date;
}

/** Three days around one cleaning, with everything that a chat can show. */
function longTalk(world: World, customer: Customer, chat: Chat, task: Task) {
  const { date, duration = 3, costDetail, originCurrency, lat = 0, lng = 0 } = task;
  const currency = originCurrency ?? world.settings[chat.country].currency;
  const old = { totalCost: costDetail?.cost, finalCost: costDetail?.finalCost ?? 0, currency };
  // Hours are counted from the task's date: [-1, -2] asks to move from one hour before it to two
  // hours before it. The price is the same on both sides.
  const moved = (status: StatusRequestData, hours: [number, number]): ChatChangeRequest => ({
    status,
    date: { old: laterThan(date, hours[0] * HOUR), new: laterThan(date, hours[1] * HOUR) },
    costDetail: { old, new: old },
  });
  // Prices the task as if the changes applied, without applying them. If the task costs 200 and
  // would then cost 250, extraMoney is 50. Both uses are shown as rejected, so the task's own
  // price still holds.
  const dearer = (changes: Partial<Task>) => {
    const { cost, finalCost } = priceWith(world, customer, task, changes);
    return {
      status: StatusRequestData.Rejected,
      extraMoney: finalCost - old.finalCost,
      costDetail: { old, new: { totalCost: cost, finalCost, currency } },
    };
  };
  const fridge = { requirements: [{ type: 8 }] };
  const { name, avatar } = taskerOf(chat);
  const tasker = { _id: taskerOf(chat)._id, name, avatar };
  const own = { _id: customer.user._id, name: customer.user.name, avatar: customer.user.avatar ?? '' };
  // For a cleaning at 9:00 this is 18:00 on the day before.
  const dayBefore = laterThan(date, -15 * HOUR);

  // Eight lines take 14 minutes, which leaves room for the refusal at half an hour and the next
  // part at a full hour.
  write(world, chat, customer, dayBefore, [
    [true, TALK.tomorrow],
    [false, SAID.time],
    [true, { image: `${ORIGIN}/pictures/imgServicedApartment.svg` }],
    [true, TALK.house],
    [true, { location: { latitude: lat, longitude: lng } }],
    [false, SAID.position],
    [true, TALK.earlier],
    [true, { type: TypeCustomMessage.UpdateDateTime, requestData: moved(StatusRequestData.Rejected, [-1, -2]) }],
  ]);
  saidAt(chat, laterThan(dayBefore, HOUR / 2), () => {
    // The buttons are disabled because this request was settled long ago.
    const actions = actionsOf(['UPDATE_TASK_AND_REMOVE_TASKER', 'NAVIGATE_TO_UPDATE_TASK_SCREEN'], {
      isDisabled: true,
    });
    postBySystem(world, chat, { key: 'REQUEST_REJECTED', ...REFUSED, actions });
  });
  // The approved change ends at offset 0, the date the task really has. The talk thus explains how
  // the task got there, and nothing needs to be moved.
  write(world, chat, customer, laterThan(dayBefore, HOUR), [
    [true, TALK.later],
    [true, { type: TypeCustomMessage.UpdateDateTime, requestData: moved(StatusRequestData.Approved, [-1, 0]) }],
    [false, TALK.noProblem],
    [false, { user: tasker, callData: { status: StatusPhoneCall.Missed, duration: 0 } }],
    [true, TALK.missed],
    [true, { user: own, callData: { status: StatusPhoneCall.Success, duration: 75 } }],
    [false, TALK.known],
    [false, { preparedMessage: 'PREPARED_MESSAGE_THANK' }],
  ]);

  write(world, chat, customer, laterThan(date, -HOUR), [
    [false, TALK.onMyWay],
    [false, { location: { latitude: lat + 0.004, longitude: lng - 0.003 } }],
    [true, TALK.key],
    [false, SAID.agreed],
    [false, TALK.door],
  ]);
  const { title, body: text } = STARTED;
  // Posts the message alone rather than calling tellOfStart, which would also end wishes and look
  // the chat up again.
  saidAt(chat, date, () => postBySystem(world, chat, { key: 'ALERT_TASK_START', title, text }));
  // Fourteen lines from a quarter of an hour after the start: the last one falls 41 minutes into
  // the cleaning, ahead of the closing messages for a task of an hour or more.
  write(world, chat, customer, laterThan(date, HOUR / 4), [
    [false, TALK.vacuum],
    [true, TALK.cupboard],
    [false, TALK.found],
    [false, TALK.fridge],
    [
      false,
      {
        type: TypeCustomMessage.UpdateDetail,
        requestData: { ...dearer(fridge), updateDetailHTML: `<p>${TALK.fridge[customer.user.language]}</p>` },
      },
    ],
    [true, TALK.notToday],
    [
      false,
      {
        type: TypeCustomMessage.IncreaseDuration,
        requestData: {
          ...dearer({ duration: duration + 1 }),
          duration: { old: duration, new: duration + 1 },
          acceptedTasker: [{ taskerId: tasker._id, name, avatar }],
        },
      },
    ],
    [true, TALK.notToday],
    [false, { image: `${ORIGIN}/pictures/curtainWindow.svg` }],
    [false, TALK.windows],
    [false, { video: VIDEO, videoSummary: { link: VIDEO, duration: 4 } }],
    [true, TALK.lovely],
    [true, TALK.leaveKey],
    [false, SAID.agreed],
  ]);
  // Besides its two messages, tellOfEnd sets canViewChatHistory on the task. Both messages are
  // dated to the end of the cleaning.
  saidAt(chat, laterThan(date, duration * HOUR), () => tellOfEnd(world, task, chat, DONE));
  const invitation = { text: SAID.invitation[customer.user.language], actions: actionsOf(['BOOK_WITH_FAV']) };
  write(world, chat, customer, laterThan(date, DAY), [
    [true, TALK.spotless],
    [false, SAID.thanks],
    [true, TALK.cloth],
    [false, TALK.balcony],
    [true, TALK.found],
    [false, { type: TypeCustomMessage.TextAction, textActionData: invitation }],
  ]);
}

/**
 * Stands below its use in longTalk. That works because the function reads it when called, after
 * the module has been loaded.
 */
const VIDEO = `${ORIGIN}/videos/window.mp4`;

/**
 * For a cleaning from 9:00 to 12:00 the first lines are written at 8:45 and 8:47, the closing
 * messages at 12:00 and the farewell from 13:00.
 */
function shortTalk(world: World, customer: Customer, chat: Chat, task: Task) {
  write(world, chat, customer, laterThan(task.date, -HOUR / 4), [
    [false, TALK.door],
    [true, TALK.key],
  ]);
  const { date, duration = 0 } = task;
  saidAt(chat, laterThan(date, duration * HOUR), () => tellOfEnd(world, task, chat, DONE));
  write(world, chat, customer, laterThan(date, (duration + 1) * HOUR), [
    [true, TALK.spotless],
    [false, SAID.afterwards],
  ]);
}

// What comes next

/** A cleaning that only the first favourite is asked to do. */
function askFavourite(world: World, customer: Customer, days: number, hour: number, offers = 0): Task | undefined {
  const { isoCode } = customer.user;
  const service = world.catalogue[isoCode].find(({ name }) => name === 'CLEANING');
  const [taskerId] = customer.favouriteTaskers;
  // Without a cleaning in the country's catalogue or without favourites there is nothing to book,
  // and callers have to expect undefined.
  if (!service || !taskerId) return undefined;
  const home = requestAtHome(world, customer, service);
  const { timezone = 'UTC' } = home;
  // Takes the calendar day that many days from now at the customer's home, then the given hour
  // there. Going through the local date keeps the hour right whatever the time zone of the server
  // is.
  const on = (day: number) => {
    const { date } = localTime(new Date(Number(world.clock.now()) + day * DAY), timezone);
    return writeTime(momentOf(date, hour, 0, timezone));
  };
  // With offers the customer leaves a choice of consecutive days: days 8 and offers 3 give days 8,
  // 9 and 10, and the first of them is also the date of the task. With 0 the spread adds no
  // dateOptions.
  const { bookingId } = book(world, customer, service, {
    ...home,
    date: on(days),
    duration: 3,
    forceTasker: { taskerId },
    ...(offers && { dateOptions: Array.from({ length: offers }, (_, index) => ({ date: on(days + index) })) }),
  });
  // book returns an id, but moving the task and wishing for changes need the task itself.
  return world.tasks.find(({ _id }) => _id === bookingId);
}

function bookNext(world: World, customer: Customer) {
  // Prepares one confirmed cleaning in two days at 9:00, with a wish of the tasker still to be
  // answered.
  const confirmed = askFavourite(world, customer, 2, 9);
  if (confirmed) {
    // Comes before the lookup of the chat, since followTask opens a chat when a task is confirmed.
    moveTask(world, confirmed, 'CONFIRMED');
    const chat = chatOfTask(world, confirmed._id);
    if (chat) write(world, chat, customer, world.clock.text(-HOUR), [[false, TALK.moreTime]]);
    // askFavourite books three hours, so the tasker is asking for one more.
    const changes = { duration: 4 };
    wish(world, customer, confirmed, { type: TypeCustomMessage.IncreaseDuration, from: MessageFrom.Tasker, changes });
  }
  // Both requests are left unanswered: one in five days at 14:00, one in eight days at 9:00 with
  // three dates to choose from. A clock entry moves each to EXPIRED at its date, which for the
  // second is the earliest of the three.
  for (const task of [askFavourite(world, customer, 5, 14), askFavourite(world, customer, 8, 9, 3)]) {
    // This tasker looks at the phone once somebody sends a reminder.
    if (task) world.clock.at(Date.parse(task.date), `task ${task._id}`, () => moveTask(world, task, 'EXPIRED'));
  }
}

// The inbox

const NOTICES = {
  warranty: { ...WARRANTY, more: { type: 0, data: { name: 'GUARANTEED_TASK' } } },
  restart: {
    title: t('New prices', 'Giá mới', 'ราคาใหม่', 'Harga baru', 'Harga baharu', '새로운 요금'),
    description: t(
      'The app restarts when you open this message, and shows them.',
      'Ứng dụng sẽ khởi động lại khi bạn mở tin này để cập nhật giá.',
      'แอปจะเริ่มใหม่เมื่อเปิดข้อความนี้ เพื่อแสดงราคาใหม่',
      'Aplikasi akan dimulai ulang saat pesan ini dibuka untuk menampilkannya.',
      'Aplikasi akan dimulakan semula apabila mesej ini dibuka untuk memaparkannya.',
      '이 메시지를 열면 앱이 다시 시작되고 새 요금이 표시돼요.',
    ),
    more: { type: 25, url: 'restart' },
  },
  plan: {
    title: t(
      'Your subscription is paid',
      'Gói định kỳ đã được thanh toán',
      'ชำระแพ็กเกจรายเดือนแล้ว',
      'Langgananmu sudah dibayar',
      'Langganan anda telah dibayar',
      '정기 이용권이 결제됐어요',
    ),
    description: t(
      'You’ll find every visit under Activity.',
      'Bạn xem từng buổi trong mục Hoạt động nhé.',
      'ดูทุกครั้งได้ในหน้ากิจกรรม',
      'Semua kunjungan ada di Aktivitas.',
      'Semua lawatan ada di Aktiviti.',
      '모든 방문은 이용 내역에서 볼 수 있어요.',
    ),
    more: { type: 36, url: 'Subscription' },
  },
};

/** The banner of the home tab that sells a cleaning. */
function offerOf(world: World, country: IsoCode) {
  // A country without such a campaign yields an empty object, so title is missing and the result
  // is an empty list.
  const { title, content, image, primaryButtonConfig } =
    world.campaigns[country].find(({ _id }) => _id.endsWith('Cleaning')) ?? {};
  const { navigateTo, params } = primaryButtonConfig?.action ?? {};
  const url = `${navigateTo}?serviceId=${params?.serviceId}`;
  // A list of one or none, so that it can be spread among the other notices. The isRead key is
  // present though undefined, and therefore replaces the false that keepNotice starts with.
  return title && content ? [{ title, description: content, more: { type: 30, isRead: undefined, image, url } }] : [];
}

function pastNotices(world: World, customer: Customer, done: readonly Task[]) {
  const { _id: customerId, language, isoCode } = customer.user;
  const now = world.clock.text();
  const all = [...Object.values(NOTICES), ...offerOf(world, isoCode)];
  for (const [index, { title, description, more }] of all.entries()) {
    // The notices lie 20 hours apart, the first 20 hours ago, the second 40, and the banner, being
    // last, 80.
    const createdAt = laterThan(now, -(index + 1) * 20 * HOUR);
    keepNotice(world, { customerId, title: title[language], description: description[language], createdAt, ...more });
  }
  // Each finished task leaves two notices, one dated to its start and one to its end.
  for (const { _id, date, duration = 0 } of done) {
    const texts = [
      { ...STARTED, type: '1', createdAt: date },
      { ...DONE, type: RATE, createdAt: laterThan(date, duration * HOUR) },
    ];
    for (const { type, createdAt, ...text } of texts) {
      // isRead and createdAt follow the spread, so that old news is neither unread nor dated to
      // now.
      keepNotice(world, { ...noticeOf(world, customer, text, { type, taskId: _id }), isRead: true, createdAt });
    }
  }
}

/**
 * Limits the notices only; the chats are written for all finished tasks.
 */
const TOLD_OF = 10;

/**
 * Fills chats and inbox for each customer who has a saved location; the others stay empty.
 * Finished tasks come first, then the chats with favourites, then new bookings. The new bookings
 * must wait, because they post requests into the favourites' chats.
 */
export function pastTalk(world: World) {
  for (const customer of world.customers.filter(({ user }) => user.locations?.length)) {
    const { user } = customer;
    // Reversed, so the task standing last in the list comes first. It gets the long talk, and the
    // slice for the notices starts from it too.
    const done = world.tasks.filter(({ askerId, status }) => askerId === user._id && status === 'DONE').toReversed();
    for (const [index, task] of done.entries()) {
      const chat = openFor(world, task);
      // A finished task without accepted taskers has no chat, though it still gets its notices.
      if (!chat) continue;
      chat.createdAt = task.createdAt ?? task.date;
      (index === 0 ? longTalk : shortTalk)(world, customer, chat, task);
      // After the talk, so that none of these old lines is left out of the mark.
      markRead(world, chat);
    }
    for (const [index, chat] of favouriteChats(world, user.isoCode, customer).entries()) {
      // The first favourite's chat begins 6 days ago, the second 9, the third 12.
      const begin = world.clock.text(-(index + 2) * 3 * DAY);
      chat.createdAt = begin;
      // Redates everything in the chat, which at this point is the welcome if the chat was just
      // opened. A request posted earlier would be moved into the past as well.
      for (const message of chat.messages) message.createdAt = begin;
      write(world, chat, customer, laterThan(begin, HOUR), [
        [true, TALK.nextWeek],
        [false, SAID.invitation],
      ]);
    }
    // Has to stay behind the loop above, which would otherwise give the new requests a date of
    // days ago.
    bookNext(world, customer);
    pastNotices(world, customer, done.slice(0, TOLD_OF));
  }
}
