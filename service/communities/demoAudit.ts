/*
 * Builds the sample audit log of one community, `riverside`; others get an empty list. A fixed
 * table of actions is repeated with growing time offsets, and each row is laid over default values
 * to make a full entry. The result is turned round at the end, so the table's first row, the
 * newest, comes last.
 */
import { demoId } from '../frame/ids';
import { moment } from '../world/clock';
import { cast, type CastName, personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredAudit } from './audit';

/**
 * A null `who` makes the entry one of the system, without an actor id or name.
 */
type Done = [who: CastName | null, action: string, subject: string | null, more?: Partial<StoredAudit>];

/**
 * The id comes from the kind alone, so rows of the same kind share one target.
 */
const kind = (targetKind: string) => ({ targetKind, targetId: demoId(`${targetKind} in the log`) });

/** Two ordinary days of a club, from the newest on. */
const DONE: Done[] = [
  ['meera', 'product.changed', 'Route map, 10 km', { ...kind('product'), metadata: { pricePaise: 9900 } }],
  ['sunita', 'post.removed', 'Imran', { ...kind('message'), reason: 'No selling in the groups.' }],
  [null, 'subscription.renewed', '10K squad', kind('subscription')],
  ['sunita', 'join_request.approved', 'Shabnam', kind('join_request')],
  ['meera', 'event.changed', 'Sunday long run', { ...kind('event'), metadata: { startsAt: '5:45 am' } }],
  ['meera', 'order.refunded', 'ZM-2041', { ...kind('order'), reason: 'The bottle came with a crack.' }],
  ['sunita', 'member.mute', 'Harpreet', { ...kind('member'), metadata: { hours: 24 } }],
  [null, 'message.held', 'Dev', { ...kind('message'), reason: 'contains phone_number' }],
  ['sunita', 'post.approved', 'Dev', kind('message')],
  ['meera', 'group.changed', 'Morning crew', kind('group')],
  ['meera', 'payout.account_changed', 'Account ending in 4471', kind('payout_account')],
  ['meera', 'discount.created', 'FIRST10K', { ...kind('discount'), metadata: { percent: 10 } }],
  ['sunita', 'member.warn', 'Rohit from Panchavati', { ...kind('member'), reason: 'Please do not shout.' }],
  ['meera', 'invite_link.created', 'Poster at the ghat', kind('invite_link')],
  ['meera', 'team.changed', 'Sunita Rao', { ...kind('grant'), metadata: { added: ['moderation.rules'] } }],
  [null, 'payout.sent', '₹12,480', kind('payout')],
  ['meera', 'order.shipped', 'ZM-2038', kind('order')],
  ['sunita', 'report.kept', null, kind('message')],
  ['meera', 'poll.created', 'Nehru park or the dam?', kind('poll')],
  ['meera', 'price.changed', '10K squad', { ...kind('product'), metadata: { from: 39900, to: 44900 } }],
];

/**
 * Passes through the table: 20 rows 70 minutes apart span 23 h 20 min, so each pass fills nearly a
 * day.
 */
const DAYS = 3;

export const demoAudit = ({ handle, creatorId }: StoredCommunity): StoredAudit[] =>
  handle === 'riverside'
    ? Array.from({ length: DAYS * DONE.length }, (_, at): StoredAudit => {
        // Entry 20 takes row 0 again, but its id and time come from `at`, so repeats stay
        // distinct.
        const [who, action, subject, more] = DONE[at % DONE.length]!;
        // `more` must be spread last to replace the null target and reason. Its `metadata` object
        // is shared by the repeats of a row: changing it in one entry changes it in the others.
        return {
          id: demoId(`audit riverside ${at}`),
          createdAt: moment(`${25 + at * 70}m`),
          actorId: who && personId(who),
          actorName: who && cast[who].name,
          actorKind: who ? (personId(who) === creatorId ? 'creator' : 'moderator') : 'system',
          action,
          targetKind: null,
          targetId: null,
          subject,
          reason: null,
          metadata: {},
          ...more,
        };
      }).toReversed()
    : [];
