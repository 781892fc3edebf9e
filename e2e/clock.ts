// Some things are not done at night, and some days cost more. So that journeys end the same whenever they are walked, theirs
// is a clock of its own: the page's, the backend's and that of the journey itself. `AT` names another moment.

/** Moves the clock of where it runs. It stands for itself, as pages get its text. */
export function moveClock(by: number): void {
  const at = Date.now;
  const now = () => at() + by;
  const moved = new Proxy(Date, {
    apply: () => String(new Date(now())),
    construct: (target, values, asked) => Reflect.construct(target, values.length ? values : [now()], asked),
    get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
  });
  Date.prototype.constructor = moved;
  globalThis.Date = moved;
}

const MORNING = '2027-01-05T10:00:00+07:00';

const given = process.env.CLOCK_MOVED_BY;
export const movedBy = given ? Number(given) : new Date(process.env.AT ?? MORNING).getTime() - Date.now();
// Processes that journeys start load this file first.
if (given) moveClock(movedBy);
