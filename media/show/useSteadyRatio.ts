import { useState } from 'react';

import type { Asset } from '@/contract/asset';

interface Size {
  width?: number | null;
  height?: number | null;
}

const ratioOf = ({ width, height }: Size = {}) => (width && height ? width / height : undefined);

/** The shape of a frame. Once drawn it stays, so that nothing below moves when more becomes known. */
export function useSteadyRatio(assetId: string, given: Size, asset: Asset | undefined, fallback: number) {
  const known = ratioOf(asset) ?? fallback;
  const [held, setHeld] = useState({ assetId, ratio: known });
  // A recycled row shows another picture.
  if (held.assetId !== assetId) setHeld({ assetId, ratio: known });
  return ratioOf(given) ?? (held.assetId === assetId ? held.ratio : known);
}
