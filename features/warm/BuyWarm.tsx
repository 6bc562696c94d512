import { useEffect, useState } from 'react';

import { useScreenRead } from '@/core/api/useScreenRead';
import { firstName } from '@/core/format/firstName';
import type { BuyCommunity } from '@/features/hub/buy/BuySection';
import { useBuySections } from '@/features/hub/buy/useBuySections';

const WATCHED_MS = 12_000;

interface BuyWarmProps {
  community: BuyCommunity & { creatorName: string };
}

function Watch({ community }: BuyWarmProps) {
  const { id, role, creatorName } = community;
  useScreenRead('page', id, role === 'creator' ? 'creator' : 'member');
  useBuySections(community, role === 'creator', firstName(creatorName), creatorName);
  return null;
}

/** Has what a community sells in the cache before its page opens, then lets go of it. */
export function BuyWarm({ community }: BuyWarmProps) {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), WATCHED_MS);
    return () => clearTimeout(timer);
  }, []);
  return isOver ? null : <Watch community={community} />;
}
