import { demoId } from '../../frame/ids';
import { linkPost } from './cardPosts/itemPosts';
import type { DemoCommunity } from './DemoCommunity';

/** Skin care: routines to follow morning and evening. */
export const subah: DemoCommunity = {
  handle: 'subah',
  name: 'Subah Shaam',
  niche: 'beauty',
  theme: 'pink',
  description: 'Two minutes in the morning, two at night.',
  creator: 'ananya',
  members: ['farhan', 'divya', 'neha'],
  quiet: 8,
  since: '55d',
  groups: [
    {
      key: 'everyone',
      name: 'Mirror talk',
      type: 'public',
      posts: [
        linkPost(
          'ananya',
          '9d 08:00',
          `/subah/program/${demoId('program subah three steps')}`,
          'Start here.',
        ),
        { by: 'ananya', at: '5d 08:00', text: 'Sunscreen first, opinions later.', love: 6 },
      ],
    },
  ],
};
