/*
 * Joins the data of the group page, a ready top bar and the reader's `useMay` result into one
 * object for a tool page. The subtitle stays empty until the group has been read.
 */
import { useRouter } from 'expo-router';

import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { goBack } from '@/shell/goBack';

import { groupHref } from '@/features/community/groups/groupHref';
import { useGroupPage } from '@/features/community/groups/useGroupPage';

export interface GroupToolProps {
  communityId: string;
  groupId: string;
}

/** A page of the team about one group, with what its top bar says. */
export function useGroupTool({ communityId, groupId }: GroupToolProps) {
  const router = useRouter();
  const { sub } = useStrings().community.groupPage;
  const page = useGroupPage(communityId, groupId);
  const bar = {
    subtitle: page.group && sub(page.group.name, page.communityName),
    // The group's own page is handed to `goBack` along with the router.
    onBack: () => goBack(router, groupHref(communityId, groupId)),
  };
  return { ...page, bar, may: useMay(communityId, groupId) };
}
