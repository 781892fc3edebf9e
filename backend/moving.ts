/** What a move is beyond its booking: the steps that it goes through, and the cleanings before and after it. */
import type { BookingRequest } from '../src/lib/records/booking.ts';
import type { DetailHomeMoving, MovingHomeDetail } from '../src/lib/records/details.ts';
import type { Service } from '../src/lib/records/services.ts';
import { laterThan } from './localTime.ts';
import { homePoint } from './maps.ts';
import type { World } from './model.ts';
import type { Task } from './records.ts';
import { money } from './world/prices.ts';
import { type Text, t } from './world/texts.ts';

const HOUR = 3_600_000;

const step = (title: Text, description: Text) => ({ title, description });

/**
 * Their order is the order of the move, and a step's number is its index plus one. Their count
 * also divides the time in `nextStep`, so one more step makes each of them shorter.
 */
const STEPS = [
  step(
    t('Packing', 'Đóng gói', 'แพ็กของ', 'Mengemas barang', 'Membungkus barang', '포장'),
    t(
      'Furniture is taken apart and wrapped, small things go into boxes.',
      'Đồ đạc được tháo rời, bọc kỹ và xếp vào thùng.',
      'ถอดและห่อเฟอร์นิเจอร์ ของชิ้นเล็กใส่กล่อง',
      'Perabot dibongkar dan dibungkus, barang kecil masuk kardus.',
      'Perabot ditanggalkan dan dibalut, barang kecil masuk kotak.',
      '가구를 분해해 감싸고 작은 물건은 상자에 담아요.',
    ),
  ),
  step(
    t('Loading the truck', 'Chuyển đồ lên xe', 'ขนขึ้นรถ', 'Memuat ke truk', 'Memuat ke lori', '짐 싣기'),
    t(
      'Everything is carried down and tied up in the truck.',
      'Đồ đạc được chuyển xuống và chằng buộc trên xe.',
      'ขนของลงมาและมัดให้แน่นบนรถ',
      'Semua barang dibawa turun dan diikat di truk.',
      'Semua barang dibawa turun dan diikat dalam lori.',
      '짐을 옮겨 트럭에 단단히 고정해요.',
    ),
  ),
  step(
    t('On the way', 'Đang trên đường', 'กำลังเดินทาง', 'Dalam perjalanan', 'Dalam perjalanan', '이동 중'),
    t(
      'The truck drives to your new home.',
      'Xe đang chở đồ đến nhà mới của bạn.',
      'รถกำลังไปบ้านใหม่ของคุณ',
      'Truk menuju rumah barumu.',
      'Lori menuju ke rumah baru anda.',
      '트럭이 새집으로 가고 있어요.',
    ),
  ),
  step(
    t('Unloading', 'Dỡ đồ xuống', 'ขนลงจากรถ', 'Menurunkan barang', 'Menurunkan barang', '짐 내리기'),
    t(
      'Everything is carried to the room where it belongs.',
      'Đồ đạc được chuyển vào đúng phòng.',
      'ขนของเข้าห้องที่ต้องการ',
      'Semua barang dibawa ke ruangannya.',
      'Semua barang dibawa ke bilik masing-masing.',
      '짐을 알맞은 방으로 옮겨요.',
    ),
  ),
  step(
    t('Setting up', 'Lắp đặt', 'ประกอบและติดตั้ง', 'Merakit dan memasang', 'Memasang semula', '설치와 정리'),
    t(
      'Furniture and appliances are put together again.',
      'Đồ đạc và thiết bị được lắp lại.',
      'ประกอบเฟอร์นิเจอร์และติดตั้งเครื่องใช้ไฟฟ้า',
      'Perabot dan alat elektronik dipasang lagi.',
      'Perabot dan peralatan elektrik dipasang semula.',
      '가구와 가전제품을 다시 설치해요.',
    ),
  ),
];

/** Before the movers begin it is 0, at the end one more than there are steps. */
function stepsAt(now: number) {
  // There is no title at 0 or at 6, past the five steps, so `stepInProgress` is undefined at both
  // ends. At 3 the first two steps are completed, the third is in progress and the last two are
  // pending.
  const title = STEPS[now - 1]?.title;
  return {
    homeMovingProcess: STEPS.map((texts, index) => ({
      step: index + 1,
      status:
        index + 1 < now ? ('COMPLETED' as const) : index + 1 === now ? ('IN_PROGRESS' as const) : ('PENDING' as const),
      ...texts,
    })),
    stepInProgress: title && { step: now, title },
  };
}

/** What a task tells about the move that was booked. */
export const describeMove = (detail: DetailHomeMoving, country: Task['isoCode'] = 'VN'): Task['detailHomeMoving'] => ({
  ...detail,
  ...stepsAt(0),
  removableElectronic: (detail.furniture ?? []).flatMap(({ options = [] }) => options.flatMap((kind) => kind.options)),
  waitingFeeSetting: { maxWaitingTime: 30, waitingFee: money(country, 100_000) },
});

/** Each step takes the same part of the time. */
export function nextStep({ detailHomeMoving, date, duration = 1 }: Task) {
  // A move that has not begun has no step in progress and counts as 0, so step 1 comes next. After
  // the fifth there is none.
  const next = (detailHomeMoving?.stepInProgress?.step ?? 0) + 1;
  if (!detailHomeMoving || next > STEPS.length) return undefined;
  // Only tells when the step is due and what changes then; the caller has to apply it. A move of 5
  // hours from 08:00 begins step 1 at 08:00 and step 3 at 10:00, after 2/5 of the time.
  return {
    at: Date.parse(date) + ((next - 1) / STEPS.length) * duration * HOUR,
    changes: { detailHomeMoving: { ...detailHomeMoving, ...stepsAt(next) } },
  };
}

/**
 * One more than the last step marks all of them as completed. For a task that is no move the
 * result is empty and can be spread without effect.
 */
export const lastStep = ({ detailHomeMoving }: Task): Partial<Task> =>
  detailHomeMoving ? { detailHomeMoving: { ...detailHomeMoving, ...stepsAt(STEPS.length + 1) } } : {};

type Home = 'old' | 'new';

interface Cleaning {
  home: Home;
  service: Service;
  request: BookingRequest;
}

/** A home of that size: hours of one tasker, or what a team is booked by. */
function workAt(service: Service, home: MovingHomeDetail, size: number): Partial<BookingRequest> {
  // A type of home that the service does not list is booked by the first rows.
  const rows = service.detailAreaV3?.find(({ name }) => name === home.homeType?.name) ?? service.detailAreaV3?.[0];
  // A size beyond the last row takes the last one, since the sizes of a move and the rows of the
  // service are separate lists.
  const row = rows?.value[Math.min(size, rows.value.length - 1)];
  // A service without areas is booked by hours alone: 2 for the first size, 3 for the next.
  if (!row) return { duration: 2 + size };
  return {
    duration: row.duration,
    detailDeepCleaning: { areaDeepCleaning: row.area, numberOfTaskersDeepCleaning: row.numberOfTaskers },
  };
}

/** The cleanings that were ordered with a move, as bookings of their own. */
export function cleaningsOf(world: World, moving: Service, move: BookingRequest): Cleaning[] {
  const { oldHomeDetail, newHomeDetail } = move.detailHomeMoving ?? {};
  const catalogue = world.catalogue[move.isoCode];
  const cleaning = (home: Home, detail: MovingHomeDetail | undefined): Cleaning[] => {
    const kind = detail?.homeType?.type;
    // The key is `oldHomeCleaning` or `newHomeCleaning`. Where the kind of home names neither
    // service nor delay, it is a `CLEANING` two hours after the move begins.
    const { serviceName = 'CLEANING', bookTaskAfterHours = 2 } = kind?.[`${home}HomeCleaning`] ?? {};
    const service = catalogue.find(({ name }) => name === serviceName);
    // A list with nothing in it, so that the caller can join both homes without asking which was
    // ordered.
    if (!detail?.isCleaningRequired || !service) return [];
    const { addressDetail, taskNote, date } = detail;
    const { address, shortAddress, taskPlace } = addressDetail;
    const sizes = moving.detailService?.homeMoving?.city[0]?.homeType[0]?.type ?? [];
    // `findIndex` gives -1 for an unknown kind; this makes it the first size instead of an index
    // outside the rows.
    const size = Math.max(
      0,
      sizes.findIndex(({ name }) => name === kind?.name),
    );
    // The move's own coordinates are those of the old home. The new one has its own or a point in
    // its district, and where neither is known the request falls back to those of the move.
    const point = home === 'old' ? move : homePoint(world.cities[move.isoCode], addressDetail);
    // A date of its own wins; otherwise a move at 08:00 with a delay of 2 hours gives 10:00.
    // Contact and phone fall back to the move's for both homes, but description and house number
    // only for the old one, as they would be wrong at the new address.
    const request: BookingRequest = {
      askerId: move.askerId,
      serviceId: service._id,
      isoCode: move.isoCode,
      date: date ?? laterThan(move.date, bookTaskAfterHours * HOUR),
      address,
      shortAddress,
      taskPlace,
      lat: point?.lat ?? move.lat,
      lng: point?.lng ?? move.lng,
      homeType: detail.homeType?.name === 'APARTMENT' ? 'APARTMENT' : 'HOME',
      description: addressDetail.description ?? (home === 'old' ? move.description : undefined),
      houseNumber: addressDetail.description ?? (home === 'old' ? move.houseNumber : undefined),
      contactName: addressDetail.contactName ?? move.contactName,
      phone: addressDetail.phone ?? move.phone,
      countryCode: move.countryCode,
      autoChooseTasker: true,
      taskNote,
      payment: move.payment,
      ...workAt(service, detail, size),
    };
    return [{ home, service, request }];
  };
  return [...cleaning('old', oldHomeDetail), ...cleaning('new', newHomeDetail)];
}

/** As the task of the move holds them. */
export function around(cleanings: readonly { home: Home; task: Task }[]): Pick<Task, 'relatedTasks'> {
  // Picks by home and not by position, so the cleanings may come in any order and either may be
  // absent.
  const [old, fresh] = (['old', 'new'] as const).map((home) => cleanings.find((one) => one.home === home)?.task);
  // Without cleanings the field is left out, so spreading the result does not touch the task.
  if (!old && !fresh) return {};
  return {
    relatedTasks: {
      ...(old && { oldHomeMovingSubTasks: [old], oldHomeMovingSubTasksDate: old.date }),
      ...(fresh && { newHomeMovingSubTasks: [fresh], newHomeMovingSubTasksDate: fresh.date }),
    },
  };
}

/**
 * The old home comes first. A task without related ones gives an empty list.
 */
export const cleaningsAround = ({ relatedTasks }: Task): readonly Task[] => [
  ...(relatedTasks?.oldHomeMovingSubTasks ?? []),
  ...(relatedTasks?.newHomeMovingSubTasks ?? []),
];

/** They are paid with the move. */
export const unpaidAround = (task: Task): readonly Task[] =>
  cleaningsAround(task).filter(({ status }) => status === 'NEW');

/** Put off or brought forward, a move takes its cleanings along: each as far after it as before. */
export function takeAlong(
  task: Task,
  date: string,
): { move: Partial<Task>; cleanings: { task: Task; date: string }[] } {
  // Negative when the move is brought forward. From 08:00 to 10:00 it is 7,200,000 ms, and a
  // cleaning at 12:00 goes to 14:00.
  const by = Date.parse(date) - Date.parse(task.date);
  const shift = (start: string) => laterThan(start, by);
  const { detailHomeMoving: detail, relatedTasks } = task;
  const { oldHomeMovingSubTasksDate: old, newHomeMovingSubTasksDate: fresh } = relatedTasks ?? {};
  // A home without a date of its own stays as it is.
  const home = (one?: MovingHomeDetail) => (one?.date ? { ...one, date: shift(one.date) } : one);
  // Changes nothing in place: the caller has to store both parts. The tasks inside `relatedTasks`
  // still show their old dates here, and their new ones are in `cleanings`. A task without move
  // details gets an empty `move`, while its cleanings are still shifted.
  return {
    move: detail
      ? {
          detailHomeMoving: {
            ...detail,
            oldHomeDetail: home(detail.oldHomeDetail),
            newHomeDetail: home(detail.newHomeDetail),
          },
          relatedTasks: relatedTasks && {
            ...relatedTasks,
            ...(old && { oldHomeMovingSubTasksDate: shift(old) }),
            ...(fresh && { newHomeMovingSubTasksDate: shift(fresh) }),
          },
        }
      : {},
    cleanings: cleaningsAround(task).map((cleaning) => ({ task: cleaning, date: shift(cleaning.date) })),
  };
}
