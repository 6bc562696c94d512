import type { AffiliatePick, MemberPickList } from '@/contract/picks';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/Strings';

export interface PickRow {
  id: string;
  title: string;
  meta: string;
}

/** Questions first, then deals, then what the creator likes. */
export function pickRows(list: MemberPickList | undefined, { group }: Strings): PickRow[] {
  if (!list) return [];
  const priced = (kind: string) => (one: AffiliatePick) => ({
    id: one.id,
    title: one.title,
    meta: one.pricePaise ? `${kind} · ${rupees(one.pricePaise)}` : kind,
  });
  return [
    ...list.comparisons.map(({ id, question, totalVotes }) => ({
      id,
      title: question,
      meta: group.pollRow(totalVotes),
    })),
    ...list.deals.map(priced(group.dealRow)),
    ...list.picks.map(priced(group.pickRow)),
  ];
}
