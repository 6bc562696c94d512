import { useQuery } from '@tanstack/react-query';

import type { WorkRequest, WorkRequestStatus } from '@/contract/workRequests';
import { useMine } from '@/core/communities/useMine';
import { dotted } from '@/core/format/dotted';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { workMenuQuery } from '@/core/queries/work';

import { takesOrders } from '../store/takesOrders';
import { dayLabel } from '../workDays';

/** Its member waits for the maker, or is about to. */
const BEFORE_READY: readonly WorkRequestStatus[] = [
  'requested',
  'quoted',
  'changes_requested',
  'paid',
  'in_progress',
];

/** Whoever has left the community has no way to read it. */
function useMenu(communityId: string, wanted = false) {
  const enabled = useMine(communityId) !== undefined && wanted;
  const menu = useQuery({ ...workMenuQuery(communityId), enabled }).data;
  return enabled ? menu : undefined;
}

/** When the maker is back, whatever day was promised before they went. */
export function useMakerBack(communityId: string, { status, creator }: WorkRequest) {
  const words = useStrings().work.memberPage;
  const away = useMenu(communityId, BEFORE_READY.includes(status))?.away;
  return away ? words.away(firstName(creator.displayName), dayLabel(away.until)) : null;
}

/** Why a fixed price can't be paid now: until then it is an order like any new one. */
export function useClosed(communityId: string, { payFirst, can, creator }: WorkRequest) {
  const { community, work } = useStrings();
  const menu = useMenu(communityId, payFirst && can.approve);
  if (!menu || takesOrders(menu)) return null;
  const why = community.mto.notTaking(firstName(creator.displayName));
  return dotted(why, menu.away && work.p21mto.pausedTill(dayLabel(menu.away.until)));
}
