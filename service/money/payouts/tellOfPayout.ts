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

const rupeesOf = ({ amountPaise }: Payout) => `₹${Math.round(amountPaise / 100).toLocaleString('en-IN')}`;

function linkTo(world: World, creatorId: string, { id }: Payout) {
  const community = world.communities.find((each) => each.creatorId === creatorId);
  return community && `/community/${community.id}/earnings/payouts/${id}`;
}

/** What its creator hears of a payout that is on its way. */
export function tellOfPayout(world: World, creatorId: string, payout: Payout) {
  const { account, expectedBy } = payout;
  const rupees = rupeesOf(payout);
  const to = account?.bankName ?? 'UPI';
  const dayIn = (locale: LocaleCode) =>
    new Date(expectedBy!).toLocaleDateString(`${locale}-IN`, { weekday: 'long', timeZone: 'Asia/Kolkata' });
  return {
    type: 'payout.sent' as const,
    title: { en: 'Payout on its way', hi: 'पेआउट भेज दिया गया है' },
    // The list of alerts has room for the first two: when it comes says more than where to.
    body: { en: `${rupees} · by ${dayIn('en')} · ${to}`, hi: `${rupees} · ${dayIn('hi')} तक · ${to}` },
    link: linkTo(world, creatorId, payout),
    communityId: null,
  };
}

const tellOfFailed = (world: World, creatorId: string, payout: Payout) => ({
  type: 'payout.failed' as const,
  title: {
    en: `${rupeesOf(payout)} didn’t reach your bank`,
    hi: `${rupeesOf(payout)} आपके बैंक तक नहीं पहुँचे`,
  },
  body: { en: 'Check the account number', hi: 'अकाउंट नंबर देखें' },
  link: linkTo(world, creatorId, payout),
  communityId: null,
});

/** Those of the demo that are still on their way, or came back, told on the day after they were sent. */
withDemoNotifications((world) => {
  const creator = personBy(world, personId('meera'));
  return payoutsOf(world, creator)
    .filter(({ late, status }) => late || status === 'failed')
    .map((payout) => {
      const tell = payout.late ? tellOfPayout : tellOfFailed;
      const { title, body, ...told } = tell(world, creator.id, payout);
      const createdAt = moment('+1d 10:00', Date.parse(payout.scheduledFor));
      const notification = {
        ...told,
        id: demoId(`notification payout ${payout.id}`),
        title: say(title, creator.locale),
        body: say(body, creator.locale),
        readAt: createdAt,
        createdAt,
      };
      return { to: creator.id, notification };
    });
});
