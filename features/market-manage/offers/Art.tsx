import { ProductImage } from '@/features/market/kit/ProductImage';

/** The picture of a row. */
export const Art = ({ assetId, seed }: { assetId?: string | null; seed: string }) => (
  <ProductImage assetId={assetId} seed={seed} size={40} />
);
