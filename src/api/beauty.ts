import { countryFamily, list, notInMalaysia, PATHS } from '@/lib/backend/countryFamily';
import type { BeautyTool } from '@/lib/records/beauty.ts';
import type { JobDetail } from '@/lib/records/details.ts';

type ToolsRequest = Pick<JobDetail, 'detailMakeup' | 'detailHairStyling' | 'detailNail'> & { serviceName: string };

export const { getBeautyAccessories } = countryFamily(notInMalaysia(PATHS.apiAsker), {
  getBeautyAccessories: list<[ToolsRequest], BeautyTool>('get-beauty-accessories'),
});
