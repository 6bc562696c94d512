/*
 * Lists the muted or the removed people of a group, as `kind` says, and loads further pages at the
 * press of a button. The two kinds are undone differently. Ending a mute is passed to the owner
 * through onLift, which in GroupModeration leads to a dialog, while `letBack` puts a removed
 * person back into the group from here, without a question.
 */
import { useInfiniteQuery, useQueryClient } from '@tanstack/react-query';

import type { Restriction } from '@/contract/members';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { groupsKey } from '@/core/queries/keys';
import { membersKey, membersQuery } from '@/core/queries/members';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { NextPageFoot } from '@/kit/states/NextPageFoot';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { GroupToolProps } from '../useGroupTool';

interface RestrictedListProps extends GroupToolProps {
  kind: Restriction;
  /**
   * Called for the muted only; the name goes along because the owner's dialog shows it.
   */
  onLift: (membershipId: string, name: string) => void;
}

/** Who is muted, or who was removed. */
export function RestrictedList({ communityId, groupId, kind, onLift }: RestrictedListProps) {
  const { community, common, members: memberWords } = useStrings();
  const words = community.groupPage;
  const client = useQueryClient();
  // The arguments match the prefetch in GroupModeration, so rows fetched when the finger went down
  // can show at once. The list is still fetched again on mount.
  const query = useInfiniteQuery({ ...membersQuery(communityId, groupId, kind), refetchOnMount: 'always' });
  const letBack = useMutation({
    mutationFn: (membershipId: string) =>
      answerOf(
        api.PUT('/v1/communities/{communityId}/groups/{groupId}/members/{membershipId}', {
          params: { path: { communityId, groupId, membershipId } },
        }),
      ),
    // Both keys are refreshed because a return changes the member lists and also the group's
    // count. The promise is returned, so that whoever runs the mutation can wait for the
    // refetches.
    onSuccess: () =>
      Promise.all(
        [membersKey(communityId), groupsKey(communityId)].map((queryKey) =>
          client.invalidateQueries({ queryKey }),
        ),
      ),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // Before the first page has come this is empty as well, so the branch below covers loading and
  // failure too and hands the query to ListState.
  const members = query.data?.pages.flatMap((page) => page.members) ?? [];
  const muted = kind === 'muted';
  // The texts are looked up by the kind's name: 'muted' reads mutedEmpty and mutedEmptyBody. A new
  // kind needs both of these words.
  if (members.length === 0)
    return (
      <ListState
        bare
        query={query}
        empty={
          <EmptyState bare kitIcon="shield" title={words[`${kind}Empty`]} body={words[`${kind}EmptyBody`]} />
        }
      />
    );
  // The button for more stands only while there is a next page, none is being fetched and the last
  // attempt did not fail. In all other cases NextPageFoot takes its place.
  return (
    <>
      <Card kind="list" divided>
        {members.map(({ membershipId, displayName, alias, avatarKey, mutedUntil, status }) => {
          const name = displayName || alias;
          // Whoever is out of the whole community is let back into that first, in its own list.
          const isMember = status === 'active' || status === 'muted';
          // In the removed list a status other than 'active' or 'muted' makes the right side
          // false, which React draws as nothing. The spinner compares ids, so only the row that
          // was pressed shows it.
          return (
            <Row
              key={membershipId}
              leading={<PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} />}
              title={name}
              meta={muted && mutedUntil ? words.mutedUntil(shortDate(mutedUntil)) : words.removedMeta}
              right={
                muted ? (
                  <Button variant="mini" title={words.letPost} onPress={() => onLift(membershipId, name)} />
                ) : (
                  isMember && (
                    <Button
                      variant="mini"
                      title={memberWords.letBack}
                      loading={letBack.isPending && letBack.variables === membershipId}
                      onPress={() => letBack.mutate(membershipId)}
                    />
                  )
                )
              }
            />
          );
        })}
      </Card>
      {query.hasNextPage && !query.isFetchingNextPage && !query.isFetchNextPageError ? (
        <Button variant="quiet" title={common.more} onPress={() => void query.fetchNextPage()} />
      ) : (
        <NextPageFoot query={query} />
      )}
    </>
  );
}
