import type { Tasker } from '@/lib/records/task.ts';

const placeOf = ({ isLeader }: Pick<Tasker, 'isLeader'>): number => (isLeader == null ? 2 : Number(isLeader));

/** Of a team, the members come before who leads them; those of whom it isn't known come last. */
export const byLeader = <Person extends Pick<Tasker, 'isLeader'>>(people: readonly Person[] = []): Person[] =>
  [...people].sort((one, other) => placeOf(one) - placeOf(other));

/** With whom the customer talks about the job: not the leader, who has the whole team to see to. */
export const contactOf = <Person extends Pick<Tasker, 'isLeader'>>(people?: readonly Person[]): Person | undefined =>
  byLeader(people)[0];
