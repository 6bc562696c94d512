import type { ReactNode } from 'react';

import type { MyCommunity } from '@/core/communities/MyCommunity';

import type { CommunitiesWithGroups } from './rows/CommunitiesWithGroups';

/** What every home is drawn from. */
export interface HomeBodyProps {
  all: readonly MyCommunity[];
  byId: CommunitiesWithGroups['byId'];
  /** Stands under the top: the groups could not be read. */
  notice?: ReactNode;
}
