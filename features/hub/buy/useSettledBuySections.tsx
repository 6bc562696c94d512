import { memo, useState } from 'react';

import type { BuyCommunity, BuySections } from './BuySection';
import { useBuySections } from './useBuySections';
import { useHandOver } from './useHandOver';

interface BuyProbeProps extends BuyCommunity {
  creator: boolean;
  creatorFirst: string;
  creatorName: string;
  onBuy: (buy: BuySections) => void;
}

/** Its inputs are plain values: a page that redraws for a hand-over does not redraw the probe, so both come to rest. */
const BuyProbe = memo(function BuyProbe(props: BuyProbeProps) {
  const { id, name, niche, role, creator, creatorFirst, creatorName, onBuy } = props;
  useHandOver(useBuySections({ id, name, niche, role }, creator, creatorFirst, creatorName), onBuy);
  return null;
});

/** The sections follow many reads; the page that mounts `probe` is not drawn anew for each of them. */
export function useSettledBuySections(
  { id, name, niche, role }: BuyCommunity,
  creator: boolean,
  creatorFirst: string,
  creatorName: string,
) {
  const [buy, setBuy] = useState<BuySections | null>(null);
  const inputs = { id, name, niche, role, creator, creatorFirst, creatorName };
  return { buy, probe: <BuyProbe key={id} {...inputs} onBuy={setBuy} /> };
}
