import { demoId } from '../../frame/ids';
import { personBy } from '../../world/access';
import { moment } from '../../world/clock';
import { withDemoNotifications } from '../../world/demoNotifications';
import { personId } from '../../world/people';
import { payoutsOf } from './payouts';

/** The payout that is on its way, told on the day after it was sent. */
withDemoNotifications((world) => {
  const creator = personBy(world, personId('meera'));
  const payout = payoutsOf(world, creator).find(({ status }) => status === 'processing');
  const community = world.communities.find(({ creatorId }) => creatorId === creator.id);
  if (!payout?.account || !community) return [];
  const createdAt = moment('+1d 10:00', Date.parse(payout.scheduledFor));
  const rupees = `₹${Math.round(payout.amountPaise / 100).toLocaleString('en-IN')}`;
  const day = new Date(payout.expectedBy!).toLocaleDateString('en-IN', {
    weekday: 'long',
    timeZone: 'Asia/Kolkata',
  });
  const notification = {
    id: demoId('notification payout'),
    type: 'payout.sent' as const,
    title: 'Payout on its way',
    body: `${rupees} · ${payout.account.bankName} · by ${day}`,
    link: `/community/${community.id}/earnings/payouts/${payout.id}`,
    communityId: null,
    readAt: createdAt,
    createdAt,
  };
  return [{ to: creator.id, notification }];
});
