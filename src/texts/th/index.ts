/*
 * Merges eleven Thai tables into one flat object of keys and texts.
 */
import foundation from './foundation';
import components from './components';
import shell from './shell';
import accounts from './accounts';
import booking from './booking';
import confirmation from './confirmation';
import payments from './payments';
import cleaning from './cleaning';
import appliances from './appliances';
import activity from './activity';
import taskDetail from './taskDetail';

/**
 * Where two tables share a key, the one spread later wins, so the order matters. Tables such as
 * calls and explore are not merged here.
 */
export default {
  ...foundation,
  ...components,
  ...shell,
  ...accounts,
  ...booking,
  ...confirmation,
  ...payments,
  ...cleaning,
  ...appliances,
  ...activity,
  ...taskDetail,
};
