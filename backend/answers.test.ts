/*
 * Checks that the server's answers fit the schemas that the app reads them with, and that each
 * picture they name on this server can be fetched. For the four countries, a table of requests is
 * sent as a customer or a company's manager, and each answer is parsed with the schema of its row.
 * The games follow, set through the server's control address and checked more strictly. One server
 * serves all these tests, so a game that is set for one check is set back to null after it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { z } from 'zod';
import { IGameType } from '../src/lib/constants/games.ts';
import * as business from '../src/lib/records/business.ts';
import { hashtagSchema, marketingCampaignSchema, yearEndReportSchema } from '../src/lib/records/campaigns.ts';
import { type IsoCode, localizedTextSchema } from '../src/lib/records/common.ts';
import * as community from '../src/lib/records/community.ts';
import * as games from '../src/lib/records/games.ts';
import * as rewards from '../src/lib/records/rewards.ts';
import { type Json, startServer } from './testServer.ts';

const server = await startServer();

const PARTS: Record<IsoCode, string> = { VN: 'vn', TH: 'th', ID: 'indo', MY: 'my' };
/**
 * `MANAGERS` borrows the number for MY, so this has to be defined first. The company rows leave MY
 * out, and there only their 404 is checked.
 */
const PHONES: Record<IsoCode, string> = { VN: '0912345678', TH: '0812345678', ID: '08123456789', MY: '0123456789' };

/** Who manages a company. */
const MANAGERS: Record<IsoCode, string> = { VN: '0938000005', TH: '0898000005', ID: '08138000005', MY: PHONES.MY };

/**
 * One request and the schema that its answer must fit. `path` holds `{part}` where the country's
 * part goes, and no version.
 */
interface Row {
  path: string;
  answer: z.ZodType;
  body?: Json;
  /** The whole path, where it is another one. */
  paths?: Partial<Record<IsoCode, string>>;
  /**
   * Country codes with spaces between them. A country that isn't named must get a 404; without
   * this field, the row holds for all four.
   */
  only?: string;
  isManager?: boolean;
}

/**
 * An empty list would fit any schema of entries and prove nothing, so at least one entry is asked
 * for.
 */
const filled = (entry: z.ZodType) => z.array(entry).min(1);
/**
 * `more` is spread last, so a row can add to these fields or replace them.
 */
const asker = (path: string, answer: z.ZodType, more: Partial<Row> = {}): Row => ({
  path: `api-asker-{part}/${path}`,
  answer,
  ...more,
});

const social = (path: string, answer: z.ZodType, more: Partial<Row> = {}): Row => ({
  path: `community-{part}/${path}`,
  answer,
  only: 'VN TH ID',
  ...more,
});
/**
 * The two fields are sent with each company request; `body` comes after them and adds its own,
 * such as `month` and `year`.
 */
const company = (path: string, answer: z.ZodType, body: Json = {}): Row => ({
  ...asker(path, answer, { only: 'VN TH ID', isManager: true }),
  body: { businessId: '', businessService: 'zuBenefit', ...body },
});
/**
 * No month is longer than 31 days, so 33 days back is in an earlier month whatever today's date
 * is.
 */
const lastMonth = new Date(Date.now() - 33 * 86_400_000);
/**
 * `getUTCMonth` counts from 0. Both values come from the same date, which keeps them together over
 * New Year: 10 January 2025 leads to 8 December 2024, so month 12 of 2024.
 */
const month = { month: lastMonth.getUTCMonth() + 1, year: lastMonth.getUTCFullYear() };
/**
 * Exactly ten: the rows below also ask for pages far down the list, and those must be as full as
 * the first.
 */
const tenPosts = z.array(community.newsFeedPostSchema).length(10);

/** What the demo customers read, at their first look. */
const ROWS: Row[] = [
  asker('get-reward-home-page', rewards.rewardsHomeSchema),
  asker('get-list-reward', z.array(rewards.incentiveSchema).length(25), { body: { limit: 100 } }),
  asker('get-special-incentive', filled(rewards.incentiveSchema)),
  asker('get-rewards-flash-sale', rewards.rewardGroupSchema),
  asker('get-rewards-for-you', filled(rewards.incentiveSchema)),
  asker('get-my-rewards-v2', z.array(rewards.userGiftSchema).length(20), { body: { page: 1, limit: 20 } }),
  asker('get-my-rewards-v2', filled(rewards.userGiftSchema), { body: { page: 2, limit: 20 } }),
  asker('get-user-gift', filled(rewards.userGiftSchema)),
  asker('get-list-point-transaction-received', filled(rewards.pointTransactionSchema)),
  asker('get-list-point-transaction-used', filled(rewards.pointTransactionSchema)),
  asker('get-member-info', rewards.memberInfoSchema),
  asker('get-referral-setting', rewards.referralSettingSchema),
  asker('get-referral-friends', z.object({ listFriends: z.array(rewards.referredFriendSchema).length(3) })),
  asker('get-list-bundle-voucher', z.array(rewards.bundleVoucherSchema).length(10), {
    body: { page: 1, limit: 10 },
    paths: { TH: 'v3/api-asker-th/get-list-bundle-voucher', ID: 'v3/api-asker-indo/get-list-bundle-voucher' },
    only: 'VN TH ID',
  }),
  asker('get-list-combo-voucher', filled(rewards.comboVoucherSchema), {
    paths: { TH: 'v5/api-asker-th/get-list-combo-voucher-th' },
  }),
  asker('get-list-combo-voucher-v2', filled(rewards.comboVoucherSchema), { only: 'VN TH ID' }),
  asker('get-list-user-combo-voucher', filled(rewards.userComboVoucherSchema), { only: 'VN TH ID' }),
  asker('get-list-combo-voucher-transaction-histories', filled(rewards.comboVoucherTransactionSchema), {
    only: 'VN TH ID',
  }),
  social('get-user', community.communityUserSchema),
  social('get-term-conditions', filled(localizedTextSchema)),
  social('get-all-tags', filled(hashtagSchema), { body: { displayPosition: 'FILTER_MENU_PAGE' } }),
  social('get-owned-medals', z.array(community.medalSchema).length(3)),
  social('get-posts', tenPosts),
  ...Array.from({ length: 5 }, (_, page) => social('get-posts', tenPosts, { body: { skip: (page + 1) * 10 } })),
  social('get-posts', tenPosts, { body: { skip: 1980, sortKey: 'MOST_LIKED' } }),
  social('get-notifications', z.array(community.communityNotificationSchema).length(20), {
    body: { page: 1, limit: 20 },
    paths: { TH: 'v5/community-th/get-notification', ID: 'v5/community-indo/get-notification' },
  }),
  asker('get-marketing-campaign', z.array(marketingCampaignSchema).length(3)),
  asker('get-special-campaign', z.null()),
  asker('get-running-game-campaign', z.null()),
  asker('get-survey-by-id', games.surveySchema, { body: { surveyId: 'survey-home' } }),
  asker('asker-year-end-report', yearEndReportSchema, {
    paths: { VN: 'v5/api-asker-vn/asker-year-end-report-vn', TH: 'v5/api-asker-th/asker-year-end-report-th' },
  }),
  company('list-members-by-level', business.businessLevelsDataSchema),
  company('get-business-topup-setting-info', business.businessTopUpSettingSchema),
  company('list-business-transactions', z.array(business.businessTransactionGroupSchema).length(4), month),
];

/**
 * Searches the answer as text, so pictures are found at any depth and inside markup too. A quote,
 * backslash, space or closing bracket ends an address; without a match the result is an empty
 * list.
 */
const picturesIn = (answer: string) =>
  answer.match(/http:\/\/127[^"\\ )]+\/(?:pictures|people|titles)\/[^"\\ )]+/g) ?? [];

/**
 * Fetches each address once, however often it is named, and returns those that failed. Comparing
 * this with an empty list makes a failing test print the missing addresses.
 */
async function missingPictures(sent: unknown) {
  const pictures = [...new Set(picturesIn(JSON.stringify(sent)))];
  const answers = await Promise.all(pictures.map(async (url) => ((await fetch(url)).ok ? '' : url)));
  return answers.filter(Boolean);
}

for (const country of ['VN', 'TH', 'ID', 'MY'] as const) {
  test(`what ${country} reads keeps to the records, and its pictures are there`, async () => {
    const { token } = await server.signIn(country, PHONES[country]);
    const manager = await server.signIn(country, MANAGERS[country]);
    const all: unknown[] = [];
    for (const { path, answer, body, paths, only, isManager } of ROWS) {
      const part = PARTS[country];
      // An entry in `paths` is used as it stands, with its own version. Otherwise
      // `api-asker-{part}/get-user-gift` becomes `v5/api-asker-indo/get-user-gift` for ID.
      const whole = paths?.[country] ?? `v5/${path.replace('{part}', part)}`;
      const { status, body: sent } = await server.ask(whole, body, {
        country,
        token: isManager ? manager.token : token,
      });
      // The request is sent even where the row leaves the country out, because the 404 is part of
      // what is tested.
      if (only && !only.includes(country)) {
        assert.equal(status, 404, whole);
        continue;
      }
      const read = answer.safeParse(sent);
      assert.ok(read.success, `${whole}: ${read.error && z.prettifyError(read.error)}`);
      // Keeps what was sent, not what was parsed: zod drops unknown keys by default, and a picture
      // in one of them would go unchecked.
      all.push(sent);
    }
    assert.deepEqual(await missingPictures(all), []);
  });
}

for (const type of Object.values(IGameType)) {
  test(`${type} keeps to the records, and its pictures are there`, async () => {
    // `strict` refuses unknown fields at the top level only. Deeper ones are caught by comparing
    // the parsed data with what was sent, since parsing would have dropped them.
    const strict = games.gameCampaignInfoSchema.strict();
    for (const isoCode of ['VN', 'TH', 'ID', 'MY']) {
      // For MY only these two types are tried.
      if (isoCode === 'MY' && !['LUCKY_DRAW', 'GAME_SUMMER'].includes(type)) continue;
      const sent = await server.control('game', { isoCode, type });
      const read = strict.safeParse(sent);
      assert.ok(read.success, read.error && z.prettifyError(read.error));
      assert.deepEqual(read.data, sent, 'a field is missing in the records');
      assert.deepEqual(await missingPictures(sent), []);
      // Comes before the next country's game. A check that fails above ends the test without
      // reaching it.
      await server.control('game', { isoCode, type: null });
    }
  });
}
