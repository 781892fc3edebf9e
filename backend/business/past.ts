/*
 * Gives a world its companies with a past, three in each of three countries. The first gets
 * levels, members and about two months of payments, allowances and spending; the second is just
 * active, and the third stays as `register` leaves it. Each past step runs through `ago`, which
 * lets it happen now and then dates back what it has added. The neighbours must be in the world
 * beforehand, or the whole thing throws.
 */
import type { BusinessService } from '../../src/lib/records/business.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import { findCustomer } from '../customers.ts';
import type { World } from '../model.ts';
import { moveMoney } from '../wallets.ts';
import { money } from '../world/prices.ts';
import { addMembers, createLevel, fund, register, topUp } from './companies.ts';
import type { Company } from './state.ts';
import { keepToppingUp } from './statements.ts';

const DAY = 86_400_000;

const names: Partial<Record<IsoCode, [first: string, second: string, third: string]>> = {
  VN: ['Công ty May Nắng Mai', 'Công ty Gỗ Bình Minh', 'Trường mầm non Hoa Sen'],
  TH: ['บริษัท ผ้าไทยรุ่งอรุณ', 'บริษัท ไม้งามสยาม', 'โรงเรียนอนุบาลดอกบัว'],
  ID: ['CV Kain Mentari', 'CV Kayu Fajar', 'TK Bunga Teratai'],
};

const groups: Partial<Record<IsoCode, [string, string, string]>> = {
  VN: ['Văn phòng', 'Cộng tác viên', 'Thực tập sinh'],
  TH: ['พนักงานออฟฟิศ', 'พาร์ตไทม์', 'นักศึกษาฝึกงาน'],
  ID: ['Kantor', 'Paruh waktu', 'Magang'],
};

/** Neighbours by their number. The first company is managed by somebody who has not registered it. */
const [CREATOR, ADMIN, SECOND, REGISTERED] = [4, 5, 13, 12];
/**
 * The group is a place in `groups` and in `amounts`: 9 gets the second level, while 10 and 11 join
 * without one.
 */
const members: [neighbour: number, group?: number][] = [[6, 0], [7, 0], [8, 0], [9, 1], [10], [11]];

/** Lets it happen some days ago. */
function ago(world: World, days: number, company: Company, act: () => void) {
  // New entries go to the front of both lists, so the growth in length tells how many are new:
  // from 3 to 5 means that the first 2 get the old date.
  const [moved, funded] = [world.memberMoney.length, company.funding.length];
  act();
  const date = world.clock.text(-days * DAY);
  for (const { movement } of world.memberMoney.slice(0, world.memberMoney.length - moved)) movement.date = date;
  for (const entry of company.funding.slice(0, company.funding.length - funded)) entry.createdAt = date;
}

export function pastBusinesses(world: World) {
  for (const country of ['VN', 'TH', 'ID'] as const) {
    const neighbour = (number: number) => {
      const customer = findCustomer(world, `${country.toLowerCase()}-neighbour-${number}`);
      if (!customer) throw new Error(`Neighbour ${number} of ${country} is missing`);
      return customer;
    };
    const begin = (by: number, name = '') => {
      const { phone } = neighbour(by).user;
      // Derived from the phone, so that companies of different neighbours differ: a phone ending
      // in 87000555 gives 0387000555.
      const request = { name, phone, email: `office${by}@example.com`, taxCode: `03${phone.slice(-8)}` };
      return register(world, neighbour(by), { ...request, sector: 'MANUFACTURING', businessSize: 'UNDER_50' });
    };
    const [first, second, third] = names[country] ?? [];
    const company = begin(CREATOR, first);
    Object.assign(company, { status: 'ACTIVE', adminIds: [neighbour(ADMIN).user._id] });
    // By place, like the names of the groups: the second level gets nothing each month.
    const amounts = [money(country, 500_000), 0, money(country, 100_000)];
    const join = (service: BusinessService, people: typeof members) => {
      const levels = (groups[country] ?? []).map((name, place) => {
        const { detail } = createLevel(world, company, service, { name, amount: amounts[place] ?? 0 });
        return detail._id;
      });
      for (const [number, group] of people) {
        const { _id: userId, phone } = neighbour(number).user;
        // Compared with undefined because group 0 is a real one, which a plain truth test would
        // drop.
        const levelId = (group !== undefined && levels[group]) || '';
        addMembers(world, company, service, [{ userId, phone, levelId }]);
      }
      return levels;
    };
    const benefit = join('zuBenefit', members);
    const flexible = join('zuFlexible', members.slice(0, 2));
    // The payment lies before the first allowance, 62 days ago, which is taken from it.
    ago(world, 64, company, () => fund(world, company, money(country, 8_000_000)));
    for (const days of [62, 33]) {
      ago(world, days, company, () => {
        topUp(world, company, 'zuBenefit', benefit);
        topUp(world, company, 'zuFlexible', flexible);
      });
    }
    const cleaning = world.catalogue[country].find(({ name }) => name === 'CLEANING');
    const data = { payment: { method: 'ZUPAY_BENEFIT' as const }, ...(cleaning && { serviceText: cleaning.text }) };
    // Both are in the first group, and each booking comes after an allowance: 240,000 out of
    // 500,000.
    for (const [number, days] of [
      [6, 55],
      [6, 27],
      [7, 20],
    ] as const) {
      ago(world, days, company, () => {
        moveMoney(world, neighbour(number), 'zuPayBenefit', -money(country, 240_000), { name: 'TASK' }, data);
      });
    }
    keepToppingUp(world, company);

    Object.assign(begin(SECOND, second), { status: 'ACTIVE' });
    begin(REGISTERED, third);
  }
}
