/*
 * Gives each person of the demo world their list of notifications, by person id. A fixed table
 * comes first, then the tellers that other areas have registered add what they know of the given
 * world. Links and community ids are rebuilt from the texts that `demoCommunity` and `demoGroup`
 * use, so handles and keys here must match theirs.
 */
import type { Notification } from '@/contract/notification';
import { demoId } from '../frame/ids';
import { DAY_MS, later } from '../frame/indiaDays';
import { sayTo } from '../people/beforeStart';
import { dayAndClock } from '../frame/timeWords';
import { moment } from './clock';
import { type CastName, personId } from './people';
import type { World } from './World';

/**
 * The optional parts go by position: a notification with a link but no community has to pass
 * undefined in between, as the new sign-in does.
 */
type Told = [
  to: CastName,
  at: string,
  type: Notification['type'],
  title: string,
  body: string,
  community?: string,
  link?: string,
  read?: true,
];

/**
 * Nothing checks the key: a misspelt one still gives a path, but to no group.
 */
const group = (community: string, key: string) =>
  `/community/${demoId(`community ${community}`)}/groups/${demoId(`group ${community} ${key}`)}`;

const clockOf = (time: string) => sayTo({ phone: null, locale: 'en' }, dayAndClock(time));
/**
 * Worked out once, when the module loads, unlike the times in the table, which are resolved at
 * each call.
 */
const PAY_BY = clockOf(moment('+5d 10:00'));
/**
 * One day after the paid question below, which carries the same `35m`; change both together.
 */
const ANSWER_BY = clockOf(later(moment('35m'), DAY_MS));

/**
 * Keep each person's entries newest first: a list that no teller adds to is returned in this
 * order, unsorted.
 */
const TOLD: Told[] = [
  [
    'arjun',
    '55m',
    'comment.reply',
    'Riverside Runners · Meera replied to you',
    'So proud of you, Arjun.',
    'riverside',
    group('riverside', 'crew'),
  ],
  [
    'arjun',
    '5h',
    'post.new',
    'Ledger · Vikram in Morning page',
    'Three papers to find today.',
    'ledger',
    group('ledger', 'morning'),
  ],
  [
    'arjun',
    '1d 18:10',
    'community.request',
    'Ledger · Your request is waiting',
    'Tax season help · Vikram will look at it soon',
    'ledger',
    group('ledger', 'tax'),
  ],
  [
    'arjun',
    '2d 10:00',
    'subscription.unpaid',
    'Chalk & Talk Maths · Weekly worksheets',
    `Your payment did not go through. Pay by ${PAY_BY} to stay in`,
    'chalk',
    `/growth/payment-failed?subscriptionId=${demoId('subscription arjun grace')}`,
    true,
  ],
  [
    'arjun',
    '2d 10:00',
    'subscription.unpaid',
    'Ledger · Weekend deep dive',
    'Your time is over, so this is closed to you now',
    'ledger',
    `/subscriptions/${demoId('subscription arjun failed')}`,
    true,
  ],
  [
    'arjun',
    '4d 09:00',
    'account.security',
    'New sign-in',
    'Chrome on Linux · Nashik',
    undefined,
    '/devices',
    true,
  ],
  [
    'meera',
    '35m',
    'dm.priority',
    'Riverside Runners · Neha asked a paid question',
    `20 credits · answer by ${ANSWER_BY}`,
    'riverside',
    `/community/${demoId('community riverside')}/inbox/${demoId('chat riverside neha')}`,
  ],
  [
    'meera',
    '3h',
    'community.joined',
    'Riverside Runners · 4 people joined',
    'Swati, Tejas, Uma and 1 more',
    'riverside',
    `/community/${demoId('community riverside')}/members`,
  ],
  [
    'meera',
    '1d 11:20',
    'group.request',
    'Chalk & Talk Maths · Shabnam wants to join',
    'Parents’ room · “My niece is in class 7”',
    'chalk',
    `${group('chalk', 'parents')}/settings`,
  ],
  [
    'sunita',
    '2h',
    'moderation.held',
    'Riverside Runners · A post waits for you',
    'Morning crew · held by a rule',
    'riverside',
    `/community/${demoId('community riverside')}/moderation-queue?tab=queue`,
  ],
  [
    'vikram',
    '4h',
    'group.request',
    'Ledger · Arjun wants to join',
    'Tax season help · “Salaried, first return”',
    'ledger',
    `${group('ledger', 'tax')}/settings`,
  ],
];

type Tell = (world: World) => { to: string; notification: Notification }[];

/**
 * Shared by all worlds of the process. A teller that registers after `demoNotifications` has run
 * is missing from that result.
 */
const tellers: Tell[] = [];

/** Areas tell of what their own demo data holds. */
export const withDemoNotifications = (tell: Tell) => void tellers.push(tell);

export function demoNotifications(world: World): Map<string, Notification[]> {
  const lists = new Map<string, Notification[]>();
  // The id comes from the position in the table, so a new entry in the middle shifts the ids of
  // all that follow; at the end it shifts none.
  TOLD.forEach(([to, at, type, title, body, community, link, read], index) => {
    const createdAt = moment(at);
    const list = lists.get(personId(to)) ?? [];
    list.push({
      id: demoId(`notification ${index}`),
      type,
      title,
      body,
      link,
      communityId: community && demoId(`community ${community}`),
      readAt: read ? createdAt : null,
      createdAt,
    });
    lists.set(personId(to), list);
  });
  // Sorts again after each addition, newest first, which makes the order of registration matter
  // only for equal times. The timestamps are compared as text, so tellers must write them in the
  // same format as `moment`.
  for (const { to, notification } of tellers.flatMap((tell) => tell(world)))
    lists.set(
      to,
      [...(lists.get(to) ?? []), notification].toSorted((a, b) => b.createdAt.localeCompare(a.createdAt)),
    );
  return lists;
}
