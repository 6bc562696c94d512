/*
 * Lists the members whom the viewer has hidden in one community and lets them be shown again. The
 * list is read from the cache entry under hiddenMembersKey, and a successful unhide filters that
 * same entry, so the row goes away without another fetch. BlockRow draws one entry in two forms:
 * with its own button, or with a chevron where something else holds the button.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { MemberBlock } from '@/contract/members';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { useCommunity } from '@/core/communities/useCommunity';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { hiddenMembersKey, unhideMember } from '@/features/posts/menu/hideMember';
import { Button } from '@/kit/buttons/Button';
import { CardCell } from '@/kit/cards/CardCell';
import { showToast } from '@/kit/dialogs/showToast';
import { ListRow } from '@/kit/rows/ListRow';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SubPage } from '@/shell/SubPage';

/** The members whose posts I do not want to see. */
export function HiddenMembers({ communityId }: { communityId: string }) {
  const words = useStrings().blocks;
  const client = useQueryClient();
  const community = useCommunity(communityId).data;
  const query = useQuery({
    queryKey: hiddenMembersKey(communityId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/members/hidden', { params: { path: { communityId } } }),
      ),
  });
  // Nothing is taken out of the list until the server has agreed, so a failed call leaves the row
  // where it was and only shows the error.
  const unhide = useMutation({
    // Only the membership id is sent, but the whole block is the variable, which is how onSuccess
    // still has the alias for its toast.
    mutationFn: ({ membershipId }: MemberBlock) => unhideMember(communityId, membershipId),
    onSuccess(_, { membershipId, alias }) {
      editAnswer(client, hiddenMembersKey(communityId), (all) =>
        all.filter((one) => one.membershipId !== membershipId),
      );
      showToast(words.unhidden(alias));
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // No data yet counts as an empty list. ListState is handed the query itself for that case, so it
  // has what it needs to tell loading or failure from a list that is really empty.
  const blocks = query.data ?? [];
  return (
    <SubPage title={words.title} subtitle={community?.name} purpose={words.purpose}>
      {blocks.map((block, at) => (
        <BlockRow
          key={block.membershipId}
          block={block}
          first={at === 0}
          last={at === blocks.length - 1}
          unhide
          onPress={unhide.mutate}
        />
      ))}
      {blocks.length === 0 ? (
        <ListState query={query} empty={<EmptyState kitIcon="eye" title={words.none} />} />
      ) : null}
    </SubPage>
  );
}

interface BlockRowProps {
  block: MemberBlock;
  selected?: boolean;
  first: boolean;
  last: boolean;
  /** The row has its own button; beside a pane, the pane has it. */
  unhide?: boolean;
  onPress: (block: MemberBlock) => void;
}

export function BlockRow({ block, selected, first, last, unhide, onPress }: BlockRowProps) {
  const words = useStrings().blocks;
  // The row and its button share this handler, so with `unhide` set a press on the row does the
  // same as a press on the button.
  const press = () => onPress(block);
  return (
    <CardCell first={first} last={last}>
      <ListRow
        title={block.alias}
        subtitle={words.since(shortDate(block.blockedAt))}
        selected={selected}
        last={last}
        chevron={!unhide}
        trailing={unhide && <Button variant="mini" kitIcon="eye" title={words.unhide} onPress={press} />}
        onPress={press}
      />
    </CardCell>
  );
}
