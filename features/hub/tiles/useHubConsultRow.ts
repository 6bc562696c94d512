import { useQuery } from '@tanstack/react-query';

import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { consultSettingsQuery, reportOrdersDueQuery, reportTypesQuery } from '@/core/queries/consults';

/** `always`: the creator is offered the row before anything is set up. */
export function useHubConsultRow(
  communityId: string,
  creator: boolean,
  niche: NicheKey | null | undefined,
  always = false,
) {
  const { consult } = useStrings();
  // For artists, a consult is a written review of someone's work.
  const reviews = niche === 'arts_crafts';
  const { data: settings, isPending } = useQuery(consultSettingsQuery(communityId));
  const { data: types } = useQuery(reportTypesQuery(communityId));
  const due = useQuery({ ...reportOrdersDueQuery(communityId), enabled: reviews && creator });
  const sellsReports = Boolean(types?.some(({ archivedAt }) => !archivedAt));
  if (reviews) {
    const toWrite = due.data?.length ?? 0;
    // Before anybody has looked, and after that has failed, nobody knows that there is nothing.
    const waiting = toWrite || due.isSuccess ? consult.reviews.tileCreator(toWrite) : '';
    const own = sellsReports ? waiting : consult.reviews.tileSetUp;
    return {
      reviews,
      offered: sellsReports,
      show: creator || sellsReports,
      line: creator ? own : consult.reviews.tileMember,
    };
  }
  const offered = sellsReports || Boolean(settings?.enabled && settings.chatRatePaise > 0);
  if (!creator)
    return {
      reviews,
      offered,
      show: offered,
      line: settings?.onlineNow ? consult.tileOnline : consult.tileOffline,
    };
  return {
    reviews,
    offered,
    show: (offered || always || niche === 'spiritual_astrology') && !isPending,
    line: offered ? consult.tileCreator(settings?.stats.waiting ?? 0) : consult.tileSetUp,
  };
}
