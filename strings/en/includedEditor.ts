import { grouped } from '../grouped';
import { liveAdvice } from './includedEditor/liveAdvice';

export const includedEditor = {
  title: 'Groups that come with it',
  purpose: 'Buyers are added to these groups automatically.',
  saveFirst: 'Save first, then pick the groups that come with it.',
  members: (count: number) => (count === 1 ? '1 member' : `${grouped(count)} members`),
  type: {
    premium: 'Premium',
    private: 'Private',
    invite: 'invite only',
    liveAdvice: 'live calls / advice',
  },
  emptyTitle: 'No group to include yet',
  emptyText:
    'Premium groups and invite-only private groups can come with a purchase. Make one, then pick it here.',
  newGroup: 'New group',
  sebiTitle: 'Only SEBI-registered creators can include live-calls groups',
  sebiText: 'Groups with live calls need your SEBI registration. Add it in Verification.',
  howLong: 'Access lasts',
  forLife: 'Forever',
  days: 'Days',
  daysUnit: 'days',
  forLifeHint: 'As long as they own this',
  fromPurchase: 'Counted from the day they buy.',
  fromStart: (date: string) =>
    `Counted from the day they buy. If they buy before the start, it counts from ${date}.`,
  daysRange: 'Pick 1 to 3,650 days.',
  removeTitle: (group: string) => `Remove ${group}?`,
  removeBody: (count: number, group: string) =>
    `${count === 1 ? '1 buyer' : `${grouped(count)} buyers`} will lose access to ${group}. They get no refund.`,
  removeKeep:
    'People who have the group another way, on its own, with a plan or with another product, keep it.',
  remove: 'Remove',
  keep: 'Keep it',
  backfillTitle: (count: number) =>
    count === 1
      ? 'Also add the 1 person who already bought?'
      : `Also add the ${grouped(count)} people who already bought?`,
  backfillBody: (group: string) =>
    `They join ${group} now for the same time. New buyers are added either way.`,
  backfillYes: 'Yes, add them',
  backfillNo: 'No, only new buyers',
  saved: 'Saved',
  errors: {
    sebi: 'Only SEBI-registered creators can include live-calls groups.',
    notAllowed: 'Only this community’s premium or invite-only groups can be included.',
    generic: 'Could not save the groups. Try again.',
  },
  liveAdvice,
};
