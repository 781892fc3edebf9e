/*
 * Lists the accessories of one beauty service and marks those that do not fit the details chosen
 * so far. The choices for makeup, hair and nails are reduced by chosenIn to one list of names,
 * which each tool's own list is held against. The questions are answered with an empty list.
 */
import { z } from 'zod';
import { type BeautyTool, beautyBookingDetailSchema } from '../../src/lib/records/beauty.ts';
import { serviceNameSchema } from '../../src/lib/records/common.ts';
import { family, operation } from '../operations.ts';
import { drawingAddress } from '../shop/pictures.ts';
import { beautyTools, chosenIn } from '../world/beautyTools.ts';

const notInMalaysia = { only: ['VN', 'TH', 'ID'] } as const;
const detail = beautyBookingDetailSchema.optional();

export const beauty = family('api-asker', {
  'get-beauty-accessories': operation({
    ...notInMalaysia,
    guest: true,
    body: z.object({
      serviceName: serviceNameSchema,
      detailMakeup: detail,
      detailHairStyling: detail,
      detailNail: detail,
    }),
    answer({ body: { serviceName, detailMakeup, detailHairStyling, detailNail } }) {
      const chosen = chosenIn({ detailMakeup, detailHairStyling, detailNail });
      // A tool without a `for` list is enabled whatever is chosen. One for ['a', 'b'] is enabled
      // when 'b' is chosen, and disabled when nothing is or just 'c'.
      return beautyTools
        .filter(({ service }) => service === serviceName)
        .map(
          ({ title, picture, for: uses }): BeautyTool => ({
            title,
            image: drawingAddress(picture),
            isDisabled: uses !== undefined && !uses.some((name) => chosen.includes(name)),
          }),
        );
    },
  }),
  'get-beauty-questions': operation({ ...notInMalaysia, guest: true, answer: () => [] }),
});
