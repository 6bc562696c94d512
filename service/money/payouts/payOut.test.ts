/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { runTasks } from '../../frame/everySecond';
import { DAY_MS, later } from '../../frame/indiaDays';
import { startService } from '../../startService';
import { personBy } from '../../world/access';
import { personId } from '../../world/people';
import { ledgerOf } from '../ledger';
import { payoutAccountOf } from './payoutAccount';

test('on the day that was told the money goes out, as it was shown, and nothing goes out twice', async () => {
  const platform = await startService({ port: 0 });
  const creator = await callerAs(platform.url, 'creator');
  const { world } = platform.service;
  const earnings = () => creator('GET /v1/me/earnings');
  const newest = async () => (await creator('GET /v1/me/payouts?limit=2')).payouts;
  // One of her communities owes more than it has.
  const [line] = ledgerOf(world).filter(({ communityId }) =>
    world.communities.some((each) => each.id === communityId && each.creatorId === personId('meera')),
  );
  // Gives her a second community, so that one payout has to span two.
  const other = world.communities.find((each) => each.creatorId !== personId('meera'))!;
  other.creatorId = personId('meera');
  const owes = { ...line!, id: 'owes', communityId: other.id, availablePaise: -100, heldPaise: 0 };
  const isOfOther = ({ communityId }: { communityId: string | null }) => communityId === other.id;
  // Swaps the contents in place, so whoever holds the ledger array sees the change. The new lines
  // are worked out before the old ones are removed.
  ledgerOf(world).splice(0, Infinity, ...ledgerOf(world).filter((each) => !isOfOther(each)), {
    ...owes,
    kind: 'refund',
    paidBy: undefined,
  });

  const before = await earnings();
  const told = (await newest())[0];
  // The amount is net: the 100 paise owed by one community are already taken off what the others
  // have.
  expect(told).toMatchObject({ scheduledFor: before.payout.nextRunAt, amountPaise: before.availablePaise });
  // The first run lies days after the start of the world, so this must send nothing.
  runTasks(world);
  expect((await newest())[0].status).toBe('scheduled');

  // Its day comes.
  const passDays = (days: number) => void (world.startedAt -= days * DAY_MS);
  // The start of the world moves back instead of the clock moving on. Rounded up to whole days,
  // say 2.6 to 3, the run is past by less than a day, so it is sent but not yet settled.
  passDays(Math.ceil((Date.parse(told.scheduledFor) - Date.now()) / DAY_MS));
  runTasks(world);
  // The second round meets the same run and must not pay it again.
  runTasks(world);
  const [sent] = await newest();
  expect(sent).toMatchObject({ status: 'processing', amountPaise: told.amountPaise });
  const after = await earnings();
  expect([after.availablePaise, after.heldPaise]).toEqual([0, before.heldPaise]);
  expect(Date.parse(after.payout.nextRunAt) - Date.parse(sent.scheduledFor)).toBe(7 * DAY_MS);
  const { lines } = await creator(`GET /v1/me/payouts/${sent.id}/statement`);
  // Joining lines and dropping those of zero must leave the total as it was told.
  expect(lines.reduce((sum: number, each: { amountPaise: number }) => sum + each.amountPaise, 0)).toBe(
    told.amountPaise,
  );
  const alerts = (await creator('GET /v1/me/notifications')).notifications;
  expect(alerts.filter(({ link }: { link: string }) => link?.endsWith(sent.id))).toHaveLength(1);

  // Within a pause nothing goes out, though there is something again.
  ledgerOf(world).push({ ...line!, id: 'new', availablePaise: 500, heldPaise: 0, paidBy: undefined });
  const target = payoutAccountOf(personBy(world, personId('meera')));
  // Set directly, so the account stays verified and the pause alone holds the money back. It ends
  // a day from now, after the run that the next seven days bring.
  target.changed = { changedAt: '', until: later(new Date().toISOString(), DAY_MS), days: 3 };
  passDays(7);
  runTasks(world);
  expect((await earnings()).availablePaise).toBe(500);
  await platform.stop();
});
