/** @jest-environment node */
import '../areas';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { notificationsOf } from '../people/notifications';
import { communityBy } from '../world/access';
import { demoWorld } from '../world/demoWorld';
import { personId } from '../world/people';
import { newDmMessage } from '../world/StoredThread';
import { threadWith } from './dmThreads';

// The clock is faked in each case; left so, it would reach into the tests that follow.
afterEach(() => jest.useRealTimers());

const at = (time: string) => Date.parse(`2027-03-${time.replace(' ', 'T')}:00+05:30`);

// Half of 8 hours is 4, so the first is due at 12:00. In the second, 12 hours before the end is
// midnight, but the quiet hours would hold that, so it comes at 21:00.
test.each([
  ['in the middle of its time', '10 08:00', '10 16:00', ['10 11:59', '10 12:00']],
  ['before the night that would hold it', '10 12:00', '11 12:00', ['10 20:59', '10 21:00']],
])('the team hears once more of a paid question, %s', (_, asked, end, [early, due]) => {
  // Set before the world and the question are made, so that the question's own time is the one
  // asked.
  jest.useFakeTimers({ now: at(asked) });
  const world = demoWorld(() => undefined);
  const riverside = communityBy(world, demoId('community riverside'));
  const thread = threadWith(riverside, personId('arjun'));
  const message = newDmMessage(thread, {
    kind: 'priority',
    body: 'Which knee?',
    creditsSpent: 20,
    replyWindowEndsAt: new Date(at(end)).toISOString(),
  });
  thread.messages = [message];
  const toldAt = (time: string) => {
    jest.setSystemTime(at(time));
    // Two runs at the same moment show that the reminder isn't sent twice.
    for (let look = 0; look < 2; look++) runTasks(world);
    const all = notificationsOf(world).get(riverside.creatorId) ?? [];
    return all.filter(({ title }) => title.endsWith('Arjun Patel still waits for your answer')).length;
  };
  // The order matters: the run at the asking time notes the question as waiting, and only a noted
  // one is reminded of later.
  expect([asked, early!, due!].map(toldAt)).toEqual([0, 0, 1]);
});
