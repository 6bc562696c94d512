/*
 * Answers two reads about paying for the person who asks: the plan they have as a creator, and the
 * subscriptions they hold as a member of priced groups. Neither handler changes anything. The
 * subscriptions are worked out from the world's communities and groups, while the plan depends on
 * the person alone and goes through keptFor.
 */
import type { CreatorPlan, Subscription } from '@/contract/plans';
import { demoId } from './frame/ids';
import { keptFor } from './frame/keptFor';
import { on } from './frame/on';
import { groupMember } from './world/access';
import { moment } from './world/clock';
import type { Person } from './world/Person';
import type { World } from './world/World';

/**
 * Counted in powers of two, in bytes: 2 * GB is 2,147,483,648.
 */
const GB = 1024 ** 3;

/** What a creator pays for the platform. One of the demo creators is on Pro. */
export const planOf = keptFor(({ handle }: Person): CreatorPlan => ({
  plan: handle === 'meera' ? 'pro' : 'free',
  ...(handle === 'meera' && { planStartedAt: moment('40d'), planRenewsAt: moment('+20d') }),
  status: 'active',
  pricePaise: 99900,
  autoRenews: false,
  autoRenewAvailable: true,
  mandateStatus: 'none',
  fees: [
    { kind: 'subscriptions', freeBps: 1000, proBps: 500 },
    { kind: 'products', freeBps: 800, proBps: 400 },
    { kind: 'events', freeBps: 800, proBps: 400 },
  ],
  chatMediaBytes: { free: 2 * GB, pro: 50 * GB },
  trialDays: 14,
  proTrialDays: 14,
  estimatedMonthlySavingPaise: 124000,
  showWelcome: false,
  showSaving: false,
  trialEnded: false,
  trial: { outcome: 'none' },
}));

/** Everyone in a paid group pays for it month by month. */
export const subscriptionsOf = (world: World, me: Person): Subscription[] =>
  world.communities.flatMap((community) =>
    community.groups
      .filter((group) => group.price && community.creatorId !== me.id && groupMember(group, me.id))
      .map((group) => ({
        id: demoId(`subscription ${group.id} ${me.id}`),
        communityId: community.id,
        status: 'active',
        product: {
          name: group.name,
          pricePaise: group.price!.pricePaise,
          interval: group.price!.interval ?? 'month',
        },
        group: { id: group.id, name: group.name },
        currentPeriodEnd: moment('+17d'),
        cancelAtPeriodEnd: false,
        paymentMethodChangePending: false,
        imported: false,
      })),
  );

// Nothing of the world is needed, so joining or leaving a group does not change this answer.
on('GET /v1/me/plan', ({ me }) => planOf(me));

// Worked out anew for each request. Somebody whose only priced groups are in communities of their
// own gets an empty list.
on('GET /v1/me/subscriptions', ({ world, me }) => ({ subscriptions: subscriptionsOf(world, me) }));
