/*
 * Marks a seller at the same size, 48, in both cases: by the community's logo when there is a
 * community, otherwise by a round blue tile with the caller's icon.
 */
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { KitTile } from '@/kit/cards/KitTile';
import { Logo } from '@/kit/marks/Logo';
import { logoOf } from '@/shell/communities/communityLook';

interface SellerMarkProps {
  community: MyCommunity | null;
  /** For a seller who is none of my communities. */
  icon: 'bag' | 'rupee';
}

export const SellerMark = ({ community, icon }: SellerMarkProps) =>
  community ? (
    <Logo uri={logoOf(community)} name={community.name} of={community} size={48} />
  ) : (
    <KitTile icon={icon} tone="blue" size={48} round soft />
  );
