/*
 * Carries out the weekly runs. A recurring task takes the latest run that has come, goes through
 * the creators once for it, then settles payouts that were sent a day ago. Paying marks ledger
 * lines with the payout's id and adds lines that hold the payout object; settling changes that
 * object in place.
 */
import { everySecond } from '../../frame/everySecond';
import { keptFor } from '../../frame/keptFor';
import { DAY_MS, hasCome, later } from '../../frame/indiaDays';
import { notify } from '../../people/notifications';
import { personBy } from '../../world/access';
import { moment } from '../../world/clock';
import type { Person } from '../../world/Person';
import type { World } from '../../world/World';
import { ledgerOf } from '../ledger';
import { myLines } from '../statement';
import { payoutLines } from './demoPayouts';
import { lastRun, payoutAccountOf } from './payoutAccount';
import { nextPayout } from './payouts';
import { tellOfPayout } from './tellOfPayout';

/** The last run that was paid out. */
const paidOf = keptFor((_world: World): { run: string | null } => ({ run: null }));

/** Sends what was shown as the next payout: all that is ready in the creator's communities, put together. */
function payOut(world: World, creator: Person, run: string) {
  const { account, changed } = payoutAccountOf(creator);
  const [next] = nextPayout(world, creator, run);
  // The pause is held against the time of the run, not against now. Whoever is skipped here waits
  // for the next run.
  if (!next || account?.status !== 'verified' || (changed && changed.until > run)) return;
  const { amountPaise, ...planned } = next;
  const payout = {
    ...planned,
    status: 'processing' as const,
    sentAt: run,
    utr: `HDFCN5${run.replaceAll(/\D/g, '').slice(2, 12)}`,
    expectedBy: moment('+5d 18:00', Date.parse(run)),
  };
  // Collected before payout lines are added, so those are not among them.
  const due = myLines(world, creator).filter(({ paidBy }) => !paidBy);
  for (const [communityId, lines] of Map.groupBy(due, (line) => line.communityId!)) {
    const paise = lines.reduce((sum, { availablePaise }) => sum + availablePaise, 0);
    for (const line of lines) line.paidBy = payout.id;
    // A community at -100 gets a line of +100, which brings it to zero at the cost of the others.
    if (paise !== 0) ledgerOf(world).push(...payoutLines(communityId, paise, payout));
  }
  notify(world, creator.id, tellOfPayout(world, creator.id, { ...payout, amountPaise }));
}

/** The bank has it by the next day. One that is late in the demo stays so. */
function settle(world: World) {
  // Lines of several communities may share one payout; settling it at the first changes it for
  // all.
  for (const { payout } of ledgerOf(world))
    if (payout?.status === 'processing' && !payout.late && hasCome(later(payout.sentAt!, DAY_MS)))
      Object.assign(payout, { status: 'settled', paidAt: later(payout.sentAt!, DAY_MS) });
}

everySecond((world) => {
  const run = lastRun(world);
  if (!run) return;
  const paid = paidOf(world);
  if (paid.run !== run) {
    // Noted before paying, so later rounds leave this run alone.
    paid.run = run;
    for (const creatorId of new Set(world.communities.map((each) => each.creatorId)))
      payOut(world, personBy(world, creatorId), run);
  }
  settle(world);
});
