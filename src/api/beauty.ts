/*
 * Lists the tools for a beauty job, from its make-up, hair styling or nail details and the name of
 * the service.
 */
import { countryFamily, list, PATHS, whereExtras } from '@/lib/backend/countryFamily';
import type { BeautyTool } from '@/lib/records/beauty.ts';
import type { JobRecord } from '@/lib/records/details.ts';

type ToolsRequest = Pick<JobRecord, 'detailMakeup' | 'detailHairStyling' | 'detailNail'> & { serviceName: string };

export const { getBeautyAccessories } = countryFamily(whereExtras(PATHS.apiAsker), {
  getBeautyAccessories: list<[ToolsRequest], BeautyTool>('get-beauty-accessories'),
});
