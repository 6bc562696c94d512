/*
 * Chooses what a person meets at a group they cannot simply open. The group and the standing are
 * read first, then a chain of early returns narrows the case: no group, first load, split layout,
 * a wait or an archived group, a group that is no mastermind, and last the mastermind pages. Each
 * return relies on the ones before it, so their order matters.
 */
import { useRouter } from 'expo-router';

import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { communityLink } from '@/features/share/shareCommunity';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { SplitPane, useSplit } from '@/shell/frame/SplitPane';

import { GroupFrame } from '../GroupFrame';
import { applyHref, groupHref } from '../groupHref';
import { MastermindApply } from '../mastermind/MastermindApply';
import { NoGroup } from '../NoGroup';
import { useGroupPage } from '../useGroupPage';
import { ApplicationStatus } from './ApplicationStatus';
import { JoinForm } from './JoinForm';
import { PaidForm } from './PaidForm';
import { applyByOf, mustWait } from './standing';
import { useStanding } from './useStanding';

const GroupsPane = lazyPart(async () => (await import('../GroupsPane')).GroupsPane);

/** The door of a group that cannot simply be opened. */
export function GroupJoin({ communityId, groupId }: { communityId: string; groupId: string }) {
  const { about, joinGroup } = useStrings();
  const router = useRouter();
  const split = useSplit();
  const page = useGroupPage(communityId, groupId);
  const { group, community, communityName, creatorName } = page;
  // Called before the missing group is handled, because hooks must run in the same order on every
  // render. It accepts an undefined group for that reason.
  const { standing, query, now } = useStanding(communityId, groupId, group);
  if (!group) return <NoGroup page={page} title={joinGroup.title} />;
  // Only the first answer is waited for: after a failure the platform still refuses who has to wait.
  if (query.isLoading && !query.isFetched && query.failureCount === 0 && !group.membership)
    return (
      <GroupFrame title={joinGroup.title} sub={communityName}>
        <SkeletonDetail cover={false} />
      </GroupFrame>
    );

  const share = {
    message: about.shareGroup(group.name, communityName),
    ...(community && { url: communityLink(community.handle) }),
  };
  // Keeps the unarchived groups whose product is among this group's synced plans. JoinForm names
  // them as the way in.
  const plans = (page.groups.data ?? []).filter(
    ({ productId, archivedAt }) => !archivedAt && productId && group.syncedPlanIds.includes(productId),
  );
  // Built once because three of the exits below show it.
  const form = <JoinForm {...{ group, plans, standing, now, communityName, creatorName, share }} />;
  // Beside the list the form serves every kind of group, paid ones and masterminds included.
  if (split) return <SplitPane master={<GroupsPane communityId={communityId} />} detail={form} />;
  // Must come before the payment and mastermind branches: a removed person counts as outside there
  // and would be offered to pay or apply.
  if (mustWait(standing) || group.archivedAt) return form;

  // What remains is none, or a refusal whose wait is over.
  const isOutside = standing.kind !== 'pending' && standing.kind !== 'in';
  const { mastermind, settings, productId, price } = group;
  if (!mastermind)
    return productId && price && isOutside ? <PaidForm page={page} group={group} price={price} /> : form;

  const apply = () => router.push(applyHref(communityId, groupId));
  return isOutside ? (
    <MastermindApply
      communityName={communityName}
      group={{
        ...group,
        mastermind,
        applyBy: applyByOf(group),
        place: settings.place ?? group.place ?? null,
        callFirst: settings.callFirst === true,
      }}
      coverKey={community?.coverKey ?? null}
      niche={community?.niche}
      creatorFirst={page.creatorFirst}
      share={share}
      onApply={apply}
    />
  ) : (
    <ApplicationStatus
      {...{ communityId, groupId, communityName, creatorName }}
      groupName={group.name}
      onApply={apply}
      onOpenGroup={() => router.replace(groupHref(communityId, groupId))}
    />
  );
}
