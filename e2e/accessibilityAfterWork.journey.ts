/*
 * Registers accessibility journeys for two tours, each in English and Vietnamese.
 */
import { checkTour } from './accessibility.ts';
import { tourAfterWork } from './tourAfterWork.ts';
import { tourOfCompany } from './tourOfCompany.ts';

checkTour('what follows the work', tourAfterWork);
checkTour('a company', tourOfCompany);
