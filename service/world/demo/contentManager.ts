import type { DemoCommunity } from './DemoCommunity';

/** Farhan posts for the four small communities that show what their niches can do. */
export const contentManager: DemoCommunity['team'] = [
  { who: 'farhan', role: 'content_manager', permissions: ['posts.manage', 'products.manage'], since: '50d' },
];
