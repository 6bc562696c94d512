/** @jest-environment node */
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { notificationsOf } from '../people/notifications';
import { isReminded, remind } from '../people/reminders';
import { startService } from '../startService';
import { communityBy, personBy } from '../world/access';
import { personId } from '../world/people';
import { requestsOf } from './storedRequests';
import { stylesOf, workSettingsOf } from './storedWork';

test('who waited for a free place hears of it once, and waits on if it was gone within the day', async () => {
  const platform = await startService({ port: 0 });
  try {
    const { world } = platform.service;
    const arjun = personBy(world, personId('arjun'));
    const chalk = communityBy(world, demoId('community chalk'));
    const [style] = stylesOf(chalk);
    remind(world, arjun, 'style', style!.id);
    // Only this type is counted, since he may have other notifications. The list for him must
    // exist already, or the first call fails.
    const told = () =>
      notificationsOf(world)
        .get(arjun.id)!
        .filter(({ type }) => type === 'work.open');
    // All places are taken at first, so this run tells nobody.
    runTasks(world);
    expect(told()).toHaveLength(0);
    // One more place opens the style. The second run finds no reminder any more, so one message is
    // all he gets.
    workSettingsOf(chalk).slotsPerMonth! += 1;
    runTasks(world);
    runTasks(world);
    expect(told().map(({ link }) => link)).toEqual([
      `/community/${chalk.id}/made-to-order/style/${style!.id}`,
    ]);
    const waits = () => isReminded(arjun, 'style', style!.id);
    expect(waits()).toBe(false);

    // The place is gone before he ordered, so the closed run puts his reminder back, and the next
    // opening tells him again.
    workSettingsOf(chalk).slotsPerMonth! -= 1;
    runTasks(world);
    expect(waits()).toBe(true);
    workSettingsOf(chalk).slotsPerMonth! += 1;
    runTasks(world);
    expect(told()).toHaveLength(2);
    // Now he has ordered since he was told. Closing with a single place must not make him wait
    // again.
    requestsOf(chalk).push({
      ...requestsOf(chalk)[0]!,
      requesterId: arjun.id,
      style: style!,
      createdAt: new Date().toISOString(),
    });
    workSettingsOf(chalk).slotsPerMonth = 1;
    runTasks(world);
    expect(waits()).toBe(false);
  } finally {
    await platform.stop();
  }
});
