import type { LocaleCode } from '@/contract/account';
import type { Payout } from '@/contract/earnings';
import { demoId } from '../../frame/ids';
import { say } from '../../frame/words';
import { personBy } from '../../world/access';
import { moment } from '../../world/clock';
import { withDemoNotifications } from '../../world/demoNotifications';
import { personId } from '../../world/people';
import type { World } from '../../world/World';
import { payoutsOf } from './payouts';

/** What its creator hears of a payout that is on its way. */
export function tellOfPayout(
  world: World,
  creatorId: string,
  { id, amountPaise, account, expectedBy }: Payout,
) {
  const rupees = `₹${Math.round(amountPaise / 100).toLocaleString('en-IN')}`;
  const to = account?.bankName ?? 'UPI';
  const dayIn = (locale: LocaleCode) =>
    new Date(expectedBy!).toLocaleDateString(`${locale}-IN`, { weekday: 'long', timeZone: 'Asia/Kolkata' });
  const community = world.communities.find((each) => each.creatorId === creatorId);
  return {
    type: 'payout.sent' as const,
    title: { en: 'Payout on its way', hi: 'पेआउट भेज दिया गया है' },
    // The list of alerts has room for the first two: when it comes says more than where to.
    body: { en: `${rupees} · by ${dayIn('en')} · ${to}`, hi: `${rupees} · ${dayIn('hi')} तक · ${to}` },
    link: community && `/community/${community.id}/earnings/payouts/${id}`,
    communityId: null,
  };
}

/** The one of the demo that is still on its way, told on the day after it was sent. */
withDemoNotifications((world) => {
  const creator = personBy(world, personId('meera'));
  const payout = payoutsOf(world, creator).find(({ late }) => late);
  if (!payout) return [];
  const { title, body, ...told } = tellOfPayout(world, creator.id, payout);
  const createdAt = moment('+1d 10:00', Date.parse(payout.scheduledFor));
  const notification = {
    ...told,
    id: demoId('notification payout'),
    title: say(title, creator.locale),
    body: say(body, creator.locale),
    readAt: createdAt,
    createdAt,
  };
  return [{ to: creator.id, notification }];
});
