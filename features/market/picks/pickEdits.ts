/*
 * Works out how a list or comparison looks after an alert or a vote, returning copies so that
 * cached data isn't changed in place.
 */
import type { MemberPickList, ProductComparison } from '@/contract/picks';

export function withAlert(list: MemberPickList, pickId: string, on: boolean): MemberPickList {
  // Without this, a repeated switch would move the deal's alert count twice.
  if (list.alertPickIds.includes(pickId) === on) return list;
  return {
    ...list,
    alertPickIds: on ? [...list.alertPickIds, pickId] : list.alertPickIds.filter((id) => id !== pickId),
    deals: list.deals.map((deal) =>
      deal.id === pickId ? { ...deal, alerts: deal.alerts + (on ? 1 : -1) } : deal,
    ),
  };
}

/** A second vote moves the first. */
export function withVote(comparison: ProductComparison, optionId: string): ProductComparison {
  const { myVote } = comparison;
  if (myVote === optionId) return comparison;
  // Only a first vote raises the total; a moved one leaves its old option below.
  const totalVotes = comparison.totalVotes + (myVote ? 0 : 1);
  const options = comparison.options.map((option) => {
    const votes = option.votes + Number(option.id === optionId) - Number(option.id === myVote);
    // Each share is rounded by itself, so they needn't add up to 100.
    return { ...option, votes, percent: totalVotes ? Math.round((votes * 100) / totalVotes) : 0 };
  });
  return { ...comparison, myVote: optionId, totalVotes, options };
}
