import type { CreatorPlan } from '@/contract/plans';
import { keptFor } from '../frame/keptFor';
import { moment } from '../world/clock';
import type { Person } from '../world/Person';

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
    { kind: 'subscription', freeBps: 1000, proBps: 500 },
    { kind: 'course', freeBps: 1000, proBps: 500 },
    { kind: 'ticket', freeBps: 800, proBps: 400 },
    { kind: 'booking', freeBps: 1000, proBps: 500 },
    { kind: 'product', freeBps: 800, proBps: 400 },
    { kind: 'work', freeBps: 1000, proBps: 500 },
  ],
  chatMediaBytes: { free: 2 * GB, pro: 50 * GB },
  trialDays: 14,
  proTrialDays: 14,
  estimatedMonthlySavingPaise: 0,
  showWelcome: false,
  // Until it was dismissed: whether there is enough to save is worked out for each answer.
  showSaving: true,
  trialEnded: false,
  trial: { outcome: 'none' },
}));
