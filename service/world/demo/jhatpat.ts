import type { DemoCommunity } from './DemoCommunity';

/** The platform has suspended it. */
export const jhatpat: DemoCommunity = {
  handle: 'jhatpat',
  name: 'Jhatpat Jobs',
  niche: 'careers',
  theme: 'graphite',
  description: 'Work from home, starting tomorrow.',
  suspended: true,
  creator: 'kabir',
  members: ['farhan'],
  quiet: 12,
  since: '30d',
  groups: [
    {
      key: 'everyone',
      name: 'Openings',
      type: 'public',
      posts: [{ by: 'kabir', at: '20d 11:00', text: 'Forty typing jobs this week. Details soon.', love: 3 }],
    },
  ],
};
