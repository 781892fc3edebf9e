/*
 * Has the community and games tours checked for accessibility, in two languages.
 */
import { checkTour } from './accessibility.ts';
import { tourCommunity } from './tourCommunity.ts';
import { tourGames } from './tourGames.ts';

checkTour('the community', tourCommunity);
checkTour('games', tourGames);
