/*
 * Loads a community's groups and those already included in a product, and lets the creator change
 * the included ones. `ProductGroups` waits for both queries, then hands their data to `Editor`,
 * which draws a `GroupChoice` and passes each change to `useIncludedEdit`. Groups with live advice
 * are locked when the creator's profile shows no registration.
 */
import { useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import type { IncludedGroups } from '@/contract/includedGroups';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { creatorProfileQuery } from '@/core/queries/creators';
import { groupsQuery } from '@/core/queries/groups';
import { Note } from '@/kit/cards/Note';
import { SectionFailed } from '@/kit/states/SectionFailed';

import { GroupChoice } from './GroupChoice';
import { includedGroupsQuery } from './includedGroups';
import { useIncludedEdit } from './useIncludedEdit';

interface ProductGroupsProps {
  communityId: string;
  productId: string;
  /** Its own chat, which comes by itself. */
  ownGroupId?: string | null;
  isFree?: boolean;
}

/** The groups that come with a product that is on sale. Each change is saved by itself. */
export function ProductGroups({ communityId, productId, ownGroupId, isFree }: ProductGroupsProps) {
  const { offline, common } = useStrings();
  const groups = useQuery(groupsQuery(communityId));
  const included = useQuery(includedGroupsQuery(communityId, productId));
  // Data is looked at before errors, so a failed refetch leaves the editor in place as long as
  // both answers are cached.
  if (groups.data && included.data)
    return (
      <Editor
        {...{ communityId, productId, isFree }}
        groups={groups.data.filter(({ id }) => id !== ownGroupId)}
        included={included.data}
      />
    );
  // Still loading: nothing is drawn until both have answered or one has failed.
  if (!groups.isError && !included.isError) return null;
  const retry = () => void Promise.all([groups.refetch(), included.refetch()]);
  return <SectionFailed title={offline.couldntLoad} retry={common.retry} onRetry={retry} />;
}

/** Live advice comes with a purchase only from creators who are registered for it. */
function useMayAdvise(communityId: string, matters: boolean) {
  const community = useQuery({ ...communityQuery(communityId), enabled: matters });
  // Needs the handle from the community, so this query follows the first one.
  const creator = useQuery(creatorProfileQuery((matters && community.data?.creatorHandle) || ''));
  // Yes until the profile is there, so groups are not locked while it loads. Only a loaded profile
  // whose number is null gives no.
  return !creator.data || creator.data.profile.sebiRegistrationNo !== null;
}

/**
 * A component of its own, so that its hooks start only once both answers are there.
 */
function Editor({
  communityId,
  productId,
  isFree,
  groups,
  included,
}: Omit<ProductGroupsProps, 'ownGroupId'> & { groups: Group[]; included: IncludedGroups }) {
  const words = useStrings().includedEditor;
  const { wanted, draft, change } = useIncludedEdit(communityId, productId, groups);
  const mayAdvise = useMayAdvise(
    communityId,
    groups.some(({ access }) => access.liveAdvice),
  );
  // The edit's own picks go first. Without them the saved ones are shown, cut down to the two
  // fields of a pick.
  const picks = wanted ?? included.groups.map(({ groupId, accessDays }) => ({ groupId, accessDays }));
  // A group that is already picked is not locked, so it can still be unticked. Once it is out of
  // `picks`, the lock applies to it.
  const isLocked = ({ id, access }: Group) =>
    access.liveAdvice && !mayAdvise && !picks.some(({ groupId }) => groupId === id);
  // Parts that do not apply are false and drop out: a premium group by invitation without live
  // advice reads as type, invite and members.
  const metaOf = ({ type, joinMode, access, memberCount }: Group) =>
    [
      type === 'premium' ? words.type.premium : words.type.private,
      joinMode === 'invite' && words.type.invite,
      access.liveAdvice && words.type.liveAdvice,
      words.members(memberCount),
    ]
      .filter(Boolean)
      .join(' · ');
  // `kept` holds the saved groups beside the picks, so one that was just unticked stays on the
  // list while the saved answer still has it.
  return (
    <GroupChoice
      {...{ communityId, groups, isFree, picks, draft, metaOf, isLocked }}
      kept={[...picks, ...included.groups]}
      onPicks={change}
      startsAt={included.startsAt}
      note={
        groups.some(isLocked) ? (
          <Note tone="meta" kitIcon="lock" title={words.sebiTitle} text={words.sebiText} />
        ) : null
      }
    />
  );
}
