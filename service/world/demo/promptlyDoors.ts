/*
 * Lists four groups that promptly spreads in after its own, each starting from the same empty base
 * and adding its own terms of entry. The deadlines are worked out by inDays while the module
 * loads, with 12 for 'builders' and -3 for 'founders'. Prices are in paise, so 99900 is 999 rupees
 * a month.
 */
import { inDays } from '../../frame/indiaDays';
import type { DemoGroup } from './DemoCommunity';

/**
 * Spread first in each group, so that a group can still override either list. The spread is
 * shallow: all four hold these same two arrays, so give a group its own list instead of pushing
 * into one.
 */
const unspoken = { members: [], posts: [] };

/** Groups that are not simply open: by application, closed, full, and one that has said no. */
export const promptlyDoors: DemoGroup[] = [
  {
    ...unspoken,
    key: 'builders',
    name: 'Builders’ table',
    description: 'Ten people, twelve weeks. Each of us automates one real job, and shows it on Fridays.',
    type: 'private',
    joinQuestion: 'Which job would you hand to a machine first?',
    mastermind: { seats: 10 },
    settings: { applyBy: inDays(12), place: 'Pune', callFirst: true },
    pending: ['divya'],
    quiet: 4,
  },
  {
    ...unspoken,
    key: 'founders',
    name: 'Founders’ circle',
    description: 'For those who run a small firm on these tools.',
    type: 'private',
    mastermind: { seats: 6 },
    settings: { applyBy: inDays(-3) },
    quiet: 3,
  },
  {
    ...unspoken,
    key: 'desk',
    name: 'Help desk',
    description: 'Send a task in the morning, get a working prompt by the evening.',
    type: 'premium',
    price: { pricePaise: 99900, interval: 'month' },
    memberCap: 10,
    settings: { inside: ['Your own prompts, reviewed within a day', 'A call on the first Saturday'] },
    quiet: 8,
  },
  {
    ...unspoken,
    key: 'agencies',
    name: 'Agency owners',
    description: 'Pricing, clients, and what to tell them about AI.',
    type: 'private',
    joinQuestion: 'What does your agency do?',
    quiet: 12,
  },
];
