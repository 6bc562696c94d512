import { useQuery, useQueryClient } from '@tanstack/react-query';

import { joinForItem } from '@/auth/items/joinItemCommunity';
import type { Course } from '@/contract/courses';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { isFreeCourse } from '@/core/format/coursePrice';
import { useStrings } from '@/core/locale/useStrings';
import { myCommunitiesKey } from '@/core/queries/keys';
import { useMutation } from '@/core/writes/useMutation';
import { sharedItemQuery } from '@/core/queries/sharedItem';
import { showToast } from '@/kit/dialogs/showToast';
import { useJustJoined } from '@/shell/useJustJoined';
import { useRouterHere } from '@/shell/useRouterHere';

/**
 * The button that takes a free course. Only members enrol: somebody from outside joins the community at the same
 * press, and reads before it when that has a price or is for its team to decide. Null for whom it has removed.
 */
export function useFreeWay(course: Course, enrol: () => void) {
  const { id, communityId, communities } = course;
  const router = useRouterHere();
  const client = useQueryClient();
  const { coursePage, discover, redirectNL } = useStrings();
  const { all, query } = useMyCommunities();
  const isIn = [communityId, ...communities.map((each) => each.id)].some((each) =>
    all.some((mine) => mine.id === each),
  );
  const isOutside = query.isSuccess && !isIn && isFreeCourse(course);
  const item = useQuery({ ...sharedItemQuery('course', id), enabled: isOutside }).data;
  const join = useMutation({
    mutationFn: () => joinForItem(communityId),
    onSuccess: async ({ outcome, productId, in: hasJoined }) => {
      if (hasJoined || outcome === 'already_member') {
        await client.invalidateQueries({ queryKey: myCommunitiesKey });
        useJustJoined.getState().set(communityId);
        return enrol();
      }
      void client.invalidateQueries({ queryKey: sharedItemQuery('course', id).queryKey });
      if (outcome === 'pending_approval') return showToast(discover.pending, { icon: 'check' });
      if (!productId) return showToast(discover.payFirst);
      return router.push({ pathname: '/(app)/buy/[productId]', params: { productId, communityId } });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  if (!isOutside) return { title: coursePage.join, onPress: enrol };
  const action = item?.viewer.action;
  if (action === 'none') return null;
  // The press joins the community, too: the button says so.
  const name = (item?.community ?? communities.find((each) => each.id === communityId))?.name;
  const joinIt = name ? redirectNL.join(name) : coursePage.join;
  return {
    title: action === 'ask' || action === 'asked' ? redirectNL[action] : joinIt,
    onPress: () => (action === 'asked' ? showToast(discover.pending) : join.mutate()),
  };
}
