import { KitTile } from '@/kit/cards/KitTile';

import { ProductImage } from './ProductImage';
import type { ProductLook } from './productLook';

interface KitArtTileProps extends ProductLook {
  size?: number;
  photo?: string | null;
}

/** A product at the start of a row: its photo, or its art. */
export const KitArtTile = ({ tone, icon, size = 48, photo }: KitArtTileProps) =>
  photo ? (
    <ProductImage assetId={photo} size={size} kitIcon={icon} />
  ) : (
    <KitTile art={tone} icon={icon} size={size} />
  );
