import { demoId } from '@/service/frame/ids';
import { personId } from '@/service/world/people';

import type { Picture, Pictures } from '../lib/picture';

const earnings = `/community/${demoId('community riverside')}/earnings`;
const payout = (days: number): Picture => ({
  route: `${earnings}/payouts/${demoId(`payout ${personId('meera')} ${days}`)}`,
  as: 'creator',
});
const page = (path = ''): Picture => ({ route: earnings + path, as: 'creator' });

export const pictures: Pictures = {
  'money, earnings': page(),
  'money, what earned it': page('?view=source'),
  'money, invoices': page('?view=invoices'),
  'money, not for the team': { route: earnings, as: 'moderator' },
  'money, payout account': page('/account'),
  'money, payouts': page('/payouts'),
  'money, a payout on its way': payout(4),
  'money, a late payout': payout(11),
  'money, a payout that came back': payout(18),
  'money, a payout that failed': payout(25),
};
