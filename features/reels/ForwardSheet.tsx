/*
 * Lets a member pick groups from their communities and posts a reel's link to them, or hands over
 * to sharing outside the app. Groups are read from the cached list of each community and narrowed
 * to those the member may post in. Sending makes one call per community and gathers the results
 * per group. Full success closes the sheet; if some groups failed, it stays open with those still
 * chosen.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { myGroupsQuery } from '@/core/queries/myGroups';
import { useMutation } from '@/core/writes/useMutation';
import { canPostIn } from '@/features/posts/postingRules';
import { GroupList } from '@/features/share/published/GroupList';
import { postItemToGroups } from '@/features/share/published/postItemToGroups';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { showToast } from '@/kit/dialogs/showToast';
import { Sheet } from '@/kit/sheet/Sheet';
import { EmptyState } from '@/kit/states/EmptyState';
import { ModeOverride } from '@/kit/theme/themeScopes';

interface ForwardSheetProps {
  open: boolean;
  onClose: () => void;
  /** Of the reel. */
  link: string;
  /** Where the reel comes from: its groups stand first. */
  communityId?: string;
  onShareOut: () => void;
}

/** Sends a reel on to one's chats, or out of the app. */
export function ForwardSheet({ open, onClose, link, communityId, onShareOut }: ForwardSheetProps) {
  const client = useQueryClient();
  const words = useStrings().reels.forward;
  const { all } = useMyCommunities();
  // Waits until the sheet is opened. The rows below don't come from its data but from the cache
  // per community; while it is pending, the empty state is held back.
  const lists = useQuery({ ...myGroupsQuery(client), enabled: open });
  const [chosen, setChosen] = useState<string[]>([]);
  // The reel's own community moves to the front and the rest keep their order, as the sort is
  // stable: [A, B, C] with B gives [B, A, C]. A community whose groups aren't cached adds no rows.
  const groups = all
    .toSorted((a, b) => Number(b.id === communityId) - Number(a.id === communityId))
    .flatMap(({ id, role }) =>
      (client.getQueryData(groupsQuery(id).queryKey) ?? [])
        .filter((group) => canPostIn(group, role !== 'member'))
        .map((group) => ({ ...group, communityId: id })),
    );
  const close = () => {
    setChosen([]);
    onClose();
  };
  const send = useMutation({
    mutationFn: async () => {
      // One call takes one community, so the choice is split by home: with g1 in A and g3 in B
      // chosen, A gets [g1] and B gets [g3].
      const homes = [...new Set(groups.map((group) => group.communityId))];
      const sent = await Promise.all(
        homes.map((home) =>
          postItemToGroups({
            slug: 'reel',
            id: '',
            communityId: home,
            groupIds: chosen.filter((id) =>
              groups.some((group) => group.id === id && group.communityId === home),
            ),
            text: link,
          }),
        ),
      );
      return sent.flat().filter(({ error }) => error !== null);
    },
    onSuccess(failed) {
      if (failed.length) {
        // Leaves just the failed groups chosen, so sending again doesn't post the link twice where
        // it arrived.
        setChosen(failed.map(({ groupId }) => groupId));
        return showToast(failed[0]!.error!, { icon: 'alert', tone: 'failed' });
      }
      close();
      return showToast(words.sent, { icon: 'check', tone: 'done' });
    },
  });
  return (
    <ModeOverride value="dark">
      <Sheet
        open={open}
        tall
        title={words.title}
        onClose={close}
        footer={
          <ButtonRow>
            <Button
              variant="secondary"
              title={words.shareOut}
              onPress={() => {
                // The choice is dropped here too, but `onClose` isn't called: what happens to the
                // sheet is up to `onShareOut`.
                setChosen([]);
                onShareOut();
              }}
            />
            <Button
              send
              title={words.send}
              whyNot={!chosen.length && words.pickFirst}
              loading={send.isPending}
              onPress={() => send.mutate()}
            />
          </ButtonRow>
        }
      >
        {groups.length || lists.isPending ? (
          <GroupList groups={groups} chosen={chosen} onChange={setChosen} />
        ) : (
          <EmptyState bare kitIcon="groups" title={words.none} />
        )}
      </Sheet>
    </ModeOverride>
  );
}
