/*
 * Joins the Korean tables for the app's general screens into one default export. Feature tables
 * such as explore, rewards and the games aren't imported here. Adding a table takes both an import
 * and an argument to join.
 */
import { join } from '../join';
import accounts from './accounts';
import activity from './activity';
import appliances from './appliances';
import booking from './booking';
import cleaning from './cleaning';
import components from './components';
import confirmation from './confirmation';
import foundation from './foundation';
import payments from './payments';
import shell from './shell';
import taskDetail from './taskDetail';

export default join(
  foundation,
  components,
  shell,
  accounts,
  booking,
  confirmation,
  payments,
  cleaning,
  appliances,
  activity,
  taskDetail,
);
