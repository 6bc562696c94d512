import { moment } from '../../clock';
import type { DemoGroup } from '../DemoCommunity';
import { alertPosts } from './alertPosts';
import type { CardPosts } from './CardPosts';
import { linkPosts } from './linkPosts';
import { offerPosts } from './offerPosts';
import { playPosts } from './playPosts';
import { recipePosts } from './recipePosts';

const topics: CardPosts[] = [alertPosts, linkPosts, offerPosts, playPosts, recipePosts];

function postsOf(group: keyof CardPosts) {
  const now = Date.now();
  return topics
    .flatMap((topic) => topic[group] ?? [])
    .toSorted((a, b) => moment(a.at, now).localeCompare(moment(b.at, now)));
}

/** Where every kind of card can be seen. */
export const cardGroups: DemoGroup[] = [
  {
    key: 'stall',
    name: 'Club stall',
    description: 'Courses, runs, caps and the odd giveaway.',
    type: 'public',
    quiet: 40,
    posts: () => postsOf('stall'),
  },
  {
    key: 'board',
    name: 'Notice board',
    description: 'Jobs, links and plans, put up by the team.',
    type: 'broadcast',
    quiet: 40,
    posts: () => postsOf('board'),
  },
];
