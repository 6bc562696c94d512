import type { IncludedGroupPick } from '@/contract/includedGroups';
import { useMay } from '@/core/communities/useMay';

import { PendingGroups } from './PendingGroups';
import { ProductGroups } from './ProductGroups';

interface IncludedGroupsCardProps {
  communityId: string;
  /** The product, once it is made. */
  productId: string | null;
  /** The chat of what is sold, which its buyers join by themselves. */
  ownGroupId?: string | null;
  isFree?: boolean;
  /** What the form will attach when it is. */
  pending?: readonly IncludedGroupPick[];
  onPending?: (picks: IncludedGroupPick[]) => void;
}

/** The groups that buyers join with their purchase, for those who may give them away. */
export function IncludedGroupsCard({
  communityId,
  productId,
  ownGroupId,
  isFree,
  pending = [],
  onPending,
}: IncludedGroupsCardProps) {
  const may = useMay(communityId);
  if (!may('products.manage')) return null;
  if (productId) return <ProductGroups {...{ communityId, productId, ownGroupId, isFree }} />;
  return onPending ? (
    <PendingGroups {...{ communityId, isFree }} picks={pending} onPicks={onPending} />
  ) : null;
}
