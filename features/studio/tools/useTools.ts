/*
 * Narrows the full tool list to what one person may use in one community. A tool stays when its
 * address opens for them and the conditions on rights, groups and niche all hold.
 */
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { useNicheHas } from '@/shell/niche/nicheHub';
import { useMayOpen } from '@/shell/paths/mayOpen';

import { manageTools } from './manageTools';
import { toolFacts } from './toolTable';

const facts = new Map(toolFacts);

/** The tools that the signed-in person can use in a community. */
export function useTools({ id, niche, staffGroupIds }: MyCommunity) {
  const strings = useStrings();
  const may = useMay(id);
  const opens = useMayOpen(id);
  const has = useNicheHas(niche);
  return manageTools(strings).filter((tool) => {
    // A key without a row gives an empty object, so the conditions read from the row fall away.
    const { right, notWith, everyGroup } = facts.get(tool.key) ?? {};
    return (
      opens(tool.href(id)) &&
      (!right || may(right)) &&
      (!notWith || !may(notWith)) &&
      (!everyGroup || !staffGroupIds?.length) &&
      (!tool.niche || has(tool.niche))
    );
  });
}
