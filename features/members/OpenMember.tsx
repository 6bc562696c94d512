/*
 * Turns a membership id into an open member sheet and decides which acts that sheet may offer. The
 * member comes from the caller's list when it is there, and otherwise from a query for that one
 * id. The acts reach the sheet as optional callbacks: an undefined one means that this viewer
 * cannot do it to this member.
 */
import { useInfiniteQuery } from '@tanstack/react-query';

import type { CommunityMember } from '@/contract/members';
import { useMay } from '@/core/communities/useMay';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { membersQuery } from '@/core/queries/members';
import { useMessageMember } from '@/features/inbox/tools/useMessageMember';
import { showToast } from '@/kit/dialogs/showToast';

import { MemberSheet } from './MemberSheet';
import { useMemberAction } from './useMemberWrites';

interface OpenMemberProps {
  community: MyCommunity;
  membershipId: string | null;
  /** From the list; a link may also lead to somebody further down. */
  known?: CommunityMember;
  mayRestrict: (member: CommunityMember) => boolean;
  onClose: () => void;
}

/** The member whose details are open, if any. */
export function OpenMember({ community, membershipId, known, mayRestrict, onClose }: OpenMemberProps) {
  // Hooks must run on each render, so the query is declared even when it is not needed, and
  // enabled keeps it idle while no id is given or the member is already known.
  const alone = useInfiniteQuery({
    ...membersQuery(community.id, undefined, undefined, { membershipId: membershipId ?? '' }),
    enabled: membershipId !== null && !known,
  });
  const may = useMay(community.id);
  const act = useMemberAction(community.id);
  const chat = useMessageMember(community.id);
  // The id is tested first: a null id closes the sheet even if known is still passed. While the
  // lookup runs, fails or finds nobody, member is undefined and nothing is drawn.
  const member = membershipId ? (known ?? alone.data?.pages[0]?.members[0]) : undefined;
  if (!member) return null;
  // The inbox is the creator's own: nobody writes to them from it.
  const isReached = member.role !== 'owner' && member.membershipId !== community.membershipId;
  return (
    <MemberSheet
      key={member.membershipId}
      communityId={community.id}
      communityName={community.name}
      member={member}
      onClose={onClose}
      onAct={
        mayRestrict(member)
          ? (action) => act.mutate({ membershipId: member.membershipId, action })
          : undefined
      }
      onMessage={
        isReached && may('inbox.manage')
          ? () => {
              // The sheet is told to close before the request starts, so a failure is reported in
              // a toast and not in the sheet.
              onClose();
              chat.mutate(member.membershipId, {
                onError: (error) => showToast(error, { tone: 'failed' }),
              });
            }
          : undefined
      }
    />
  );
}
