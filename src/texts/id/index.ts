/*
 * Merges nine Indonesian tables into one flat object of texts by key.
 */
import { join } from '../join';
import accounts from './accounts';
import activity from './activity';
import booking from './booking';
import components from './components';
import confirmation from './confirmation';
import foundation from './foundation';
import payments from './payments';
import shell from './shell';
import taskDetail from './taskDetail';

/**
 * Order counts: join passes these to Object.assign, so a key present in two tables keeps the later
 * one's text.
 */
export default join(foundation, components, shell, accounts, booking, confirmation, payments, activity, taskDetail);
