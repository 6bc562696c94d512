import { useQuery } from '@tanstack/react-query';

import { feeBpsFor, rupeesDown, takeHomePaise } from '@/core/format/fees';
import { toPaise } from '@/core/format/money';
import { planQuery } from '@/core/queries/me';

import type { ProductEditing } from './useProductForm';

/** What the creator keeps of an amount that they type. The fee is that of their plan, which the team cannot read. */
export function useKept({ community }: ProductEditing) {
  const isCreator = community?.role === 'creator';
  const feeBps = feeBpsFor(useQuery({ ...planQuery(), enabled: isCreator }).data, 'product');
  return (typed: string) => {
    const paise = toPaise(typed);
    return isCreator && paise && feeBps !== null ? rupeesDown(takeHomePaise(paise, feeBps)) : null;
  };
}
