/*
 * Renders one link to the reviews page, with the number of due report orders as its meta and a
 * title that depends on the community's niche.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { reportOrdersDueQuery } from '@/core/queries/consults';

import { InRow } from '../cards/rows';
import { consultHref } from '../consultHrefs';

/** Where the team finds the reports that members have paid for. */
export function ToWriteRow({ communityId }: { communityId: string }) {
  const router = useRouter();
  const {
    convConsult,
    nicheA: { consultManage },
  } = useStrings();
  // While the community isn't found among mine this is false, so the general title stands.
  const isPortfolio = useMine(communityId)?.niche === 'arts_crafts';
  // No data counts as 0, which hides the meta.
  const due = useQuery(reportOrdersDueQuery(communityId)).data?.length ?? 0;
  return (
    <InRow
      icon="edit"
      title={isPortfolio ? consultManage.portfolio.title : convConsult.chat.reviews}
      meta={due > 0 ? convConsult.chat.toWrite(due) : null}
      onPress={() => router.push(consultHref(communityId, 'reviews'))}
    />
  );
}
