import type { World } from '../world/World';

/*
 * What happens by itself, in nine sentences. Whoever adds something with a day writes one line for it.
 *
 * 1. Who doesn't pay by the day that was named gives the thing back, and a seat goes to the next in line.
 * 2. A question or a report that isn't answered by its day is paid back, and so is a question that was deleted, a gift that
 *    can't reach its friend for thirty days, and a parcel that isn't sent within four weeks of its day.
 * 3. Finished work counts as accepted after seven days, a piece that waits for the rest of its price after nine, and its
 *    member is reminded twice before.
 * 4. Who has paid for or booked something hears before it begins, closes or lapses, and again if that day moves.
 * 5. Nobody is reminded of their own work, unless others count on it, as on a paid review, a checked licence that ends, or
 *    the answer to a return that has waited for two weeks. Whoever asked a creator for help hears once the answer is late.
 * 6. Money that still waits two weeks after its day, or after the last step, is brought up with both sides, and once more
 *    two days before it goes back by itself.
 * 7. What was planned goes out at its hour, or waits for the team.
 * 8. While nobody can pay in a community, no day counts there, neither paid days nor days to pay: see `waitingDates`.
 * 9. What was paid for is done all the same, and the days for that do count.
 */

type Task = (world: World) => void;

const tasks: Task[] = [];

/** What happens by itself when its time comes: a scheduled post goes out, a held order lapses. */
export const everySecond = (task: Task, when?: 'first') =>
  void (when === 'first' ? tasks.unshift(task) : tasks.push(task));

export const runTasks: Task = (world) => tasks.forEach((task) => task(world));
