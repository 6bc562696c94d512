/*
 * Holds sample records for four growth pages, typed with the pages' own record types so that a
 * changed shape shows up here as a type error. None of them sets a callback. Counts, headings and
 * captions are plain text that nothing computes, so figures that belong together must be changed
 * together.
 */
import type { ManageIns01Record } from '@/features/growth/insights/ManageIns01';

import type { ManageGrow22Record } from './ManageGrow22';
import type { ManageIns06Record } from './ManageIns06';
import type { WorkB06Record } from './WorkB06';

/**
 * as const keeps k as the literal 'mark' instead of a plain string, so it can match the kinds of
 * lead that a row accepts.
 */
const mark = (name: string, tone?: 'gold' | 'teal' | 'violet') => ({ k: 'mark', name, tone }) as const;

/**
 * The first count is the sum of the others: 2 + 3 + 1 + 5 + 1 = 12. The second, third and fourth
 * return in the section headings as 2, 3 and 1, and mPart repeats the 2.
 */
export const workB06Demo: WorkB06Record = {
  subPart: 'Riverside Runners',
  chip: 0,
  chipCounts: [12, 2, 3, 1, 5, 1],
  newSection: 'New · 2',
  mPart: '2',
  new: [
    {
      text: 'Ghatgrip Shoes',
      meta: '₹18,000 · one reel',
      lead: mark('Ghatgrip Shoes'),
      action: { label: 'Reply', primary: true },
      unread: true,
    },
    {
      text: 'Tender Coco',
      meta: '₹6,000 · two stories',
      lead: mark('Tender Coco', 'gold'),
      action: { label: 'Reply' },
    },
  ],
  talkingSection: 'In talks · 3',
  talking: [
    {
      text: 'Stride Sports Club',
      meta: '₹12,000 · three stories',
      lead: mark('Stride Sports Club', 'teal'),
      chevron: true,
    },
  ],
  liveSection: 'Live · 1',
};

/**
 * ratesTitle is left out, so the page uses its translated heading. The last rate has no meta,
 * which shows a row with a title and a price alone.
 */
export const manageGrow22Demo: ManageGrow22Record = {
  subPart: 'Riverside Runners',
  name: 'Meera Joshi',
  photoUri: 'people/meera',
  instagramValue: '48k',
  membersValue: '1,248',
  engagementValue: '62%',
  rates: [
    { text: 'Reel', meta: 'One round of changes', ends: [{ k: 'b', text: '₹15,000' }] },
    { text: 'Three stories', meta: 'Within a day', ends: [{ k: 'b', text: '₹8,000' }] },
    { text: 'Post in the channel', ends: [{ k: 'b', text: '₹5,000' }] },
  ],
  chip: 0,
};

/**
 * The ratios are shares of the 86 who joined: 51 / 86 is about 0.59 and 12 / 86 about 0.14. The
 * sources add up to the same figures, 52 + 34 = 86 joined and 9 + 3 = 12 paid, and the last point
 * equals big.
 */
export const manageIns01Demo: ManageIns01Record = {
  subPart: 'Riverside Runners',
  seg: 0,
  chip: 1,
  big: '1,248',
  tag: '+86',
  points: [1100, 1120, 1150, 1149, 1190, 1210, 1248],
  funnelTitle: 'What newcomers did',
  funnel: [
    { label: 'Joined', caption: '86', ratio: 1 },
    { label: 'Wrote or reacted', caption: '51', ratio: 0.59 },
    { label: 'Paid for something', caption: '12', ratio: 0.14 },
  ],
  whereTheyCameFromTitle: 'Where they came from',
  whereTheyCameFrom: [
    { text: 'Your link', meta: '52 joined · 9 paid', lead: { k: 'tile', icon: 'link', tone: 'blue' } },
    { text: 'Search', meta: '34 joined · 3 paid', lead: { k: 'tile', icon: 'search', tone: 'blue' } },
  ],
};

/**
 * The past week ends in 'tag-green' because ManageIns06End draws no other kind, and the top posts
 * use mark, the one lead kind that ManageIns06Row draws.
 */
export const manageIns06Demo: ManageIns06Record = {
  subPart: 'Riverside Runners',
  seg: 2,
  postsValue: '24',
  viewsValue: '3,910',
  repliesValue: '182',
  topPostsTitle: 'Top posts',
  topPosts: [
    { text: 'Sunday route is up', meta: 'Morning crew · 64 reactions', lead: mark('Morning crew') },
    { text: 'Who needs a pacer?', meta: '10K squad · 41 reactions', lead: mark('10K squad', 'gold') },
  ],
  pastWeeksTitle: 'Past weeks',
  pastWeeks: [{ text: '5 – 11 May', meta: '9 posts', ends: [{ k: 'tag-green', text: '+12%' }] }],
};
