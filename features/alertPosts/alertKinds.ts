import type { AlertKind } from '@/contract/alertPosts';
import type { NicheKey } from '@/contract/niche';
import { useMay } from '@/core/communities/useMay';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { ALERT_KINDS } from '@/core/posts/alertViewOf';

export function alertKindsFor(niche: NicheKey | null | undefined): readonly AlertKind[] {
  if (!niche || niche === 'other') return ALERT_KINDS;
  if (niche === 'careers') return ['job_alert'];
  return niche === 'trading_finance' ? ['market_note'] : ['deal'];
}

/** The kinds of alerts that a community posts, and what it calls them. */
export function useAlertKinds(communityId: string) {
  const words = useStrings().alertPosts;
  const kinds = alertKindsFor(useMine(communityId)?.niche);
  const one = (kinds.length === 1 && kinds[0]) || null;
  return {
    kinds,
    one,
    title: one ? words.titleBy[one] : words.title,
    newTitle: (kind: AlertKind) => (one ? words.newTitleBy[kind] : words.newTitle),
    purpose: one ? words.purposeBy[one] : words.purposeStaff,
  };
}

/** In some group at least; given one, in that group. */
export const useCanPostAlerts = (communityId: string, groupId?: string) =>
  useMay(communityId, groupId)('posts.manage');
