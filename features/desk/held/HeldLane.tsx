/*
 * Lists the held posts of a community and carries out what is decided about them. The queue is the
 * source for everything: the filter by kind, the number of similar posts on each card and the
 * number held from one member are all worked out from it on each render. A tap on a card goes
 * through onReview, which either decides at once or, for a removal with similar posts around,
 * opens a dialog whose answer says which posts go along. An empty queue shows one of two empty
 * states, depending on whether the automatic check is on.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { HeldItem } from '@/contract/moderation';
import { useMay } from '@/core/communities/useMay';
import { quoted } from '@/core/format/quoted';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { moderationQueueQuery } from '@/core/queries/studio';
import { useMemberActs } from '@/features/moderation/member/useMemberActs';
import { nameOf } from '@/features/moderation/nameOf';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { FirstRows } from '@/kit/list/FirstRows';
import { Stack } from '@/kit/page/Stack';
import { ListState } from '@/kit/states/ListState';

import { AiCheckNote, AiDownNote, HeldNote } from '../notes/DeskNotes';
import { EmptyAiQueue, EmptyQueue, type RuleLine } from '../notes/EmptyQueue';
import { checkSummaryQuery } from '../reads';
import { type Alike, alikeOf, hitKindOf, hitsOf } from './alike';
import { HeldCard } from './HeldCard';
import type { HeldAction } from './QueueCardRest';
import { useReview } from './useReview';

interface HeldLaneProps {
  communityId: string;
  /** For those who may change them. */
  onRules?: () => void;
  /**
   * Needed just for the empty state without the automatic check, which lists them.
   */
  rules: readonly RuleLine[];
}

/** At most one remark stands under the posts. */
function LaneNote({ shown }: { shown: readonly HeldItem[] }) {
  // The order decides which remark wins: a check that was down comes before the remark on the
  // automatic check, and that before the legend of the tags.
  const waiting = shown.filter(({ decision }) => decision.ai?.down).length;
  if (waiting) return <AiDownNote waiting={waiting} />;
  if (shown.some(({ decision }) => decision.decidedBy === 'model')) return <AiCheckNote />;
  // What was found is marked in the post itself.
  return shown.every(({ decision }) => hitsOf(decision).length > 0) ? null : <HeldNote />;
}

/** Posts that nobody sees until the team has decided. */
export function HeldLane({ communityId, onRules, rules }: HeldLaneProps) {
  // Reads the queue again at each mount, even if the cached answer still counts as fresh, since
  // others may have decided meanwhile.
  const queue = useQuery({ ...moderationQueueQuery(communityId), refetchOnMount: 'always' });
  const summary = useQuery(checkSummaryQuery(communityId)).data;
  const groups = useQuery(groupsQuery(communityId)).data;
  const may = useMay(communityId);
  const [kind, setKind] = useState<string | null>(null);
  // Keeps the similar posts as they were at the tap, so the dialog's numbers and the posts it
  // removes stay the same if the queue changes while it is open.
  const [together, setTogether] = useState<{ item: HeldItem; alike: Alike } | null>(null);
  const review = useReview(communityId);
  const member = useMemberActs(communityId);

  const all = queue.data ?? [];
  // With no kind chosen nothing matches, which leaves the filter off.
  const like = all.filter((item) => kind !== null && hitKindOf(item) === kind);
  // With one post left of its kind there would be no way back to the others.
  const filtered = like.length > 1;
  // If two links are filtered and one is decided, a single link remains and the whole queue shows
  // again. The chosen kind stays set, so the filter returns should another link arrive.
  const shown = filtered ? like : all;

  // A filtered list has at least two posts, so this is reached only when the queue itself is empty
  // or has no data yet.
  if (shown.length === 0)
    return (
      <ListState
        query={queue}
        empty={
          summary?.aiCheck ? (
            <EmptyAiQueue week={summary.week} onRules={onRules} />
          ) : (
            <EmptyQueue
              lastCleared={summary?.clearedAt && shortDate(summary.clearedAt)}
              onRules={onRules}
              rules={rules}
            />
          )
        }
      />
    );

  // The server knows two outcomes here. "fine" is sent as an approval with an extra flag; for the
  // other actions the spread adds nothing.
  const decide = (items: readonly HeldItem[], action: HeldAction) =>
    review.mutate({
      items,
      outcome: action === 'remove' ? 'remove' : 'approve',
      ...(action === 'fine' && { notAProblem: true }),
    });
  function onReview(item: HeldItem, action: HeldAction) {
    // Compared with the whole queue, not just the posts on show.
    const alike = alikeOf(item, all);
    // Only a removal asks about the others. An approval never spreads to similar posts.
    if (action === 'remove' && alike.others.length) setTogether({ item, alike });
    else decide([item], action);
  }
  // Does nothing for a post without a membership. The count includes the tapped post itself.
  const onMore = ({ decision: { membershipId }, member: who }: HeldItem) =>
    membershipId &&
    member.open({
      membershipId,
      name: nameOf(who),
      heldCount: all.filter(({ decision }) => decision.membershipId === membershipId).length,
    });
  return (
    <Stack>
      <FirstRows rows={shown}>
        {(first) => (
          <Stack>
            {first.map((item) => (
              <HeldCard
                key={item.decision.id}
                item={item}
                groupName={groups?.find(({ id }) => id === item.message?.groupId)?.name}
                likeCount={alikeOf(item, all).others.length}
                filtered={filtered}
                onLike={() => setKind(filtered ? null : hitKindOf(item))}
                onReview={onReview}
                onMore={may('members.manage') ? onMore : undefined}
              />
            ))}
          </Stack>
        )}
      </FirstRows>
      <LaneNote shown={shown} />
      {together ? (
        <RemoveAlike
          {...together.alike}
          onClose={() => setTogether(null)}
          onPick={(others) => {
            // The dialog closes first, then the tapped post is decided ahead of those that go
            // along.
            setTogether(null);
            decide([together.item, ...others], 'remove');
          }}
        />
      ) : null}
      {member.layer}
    </Stack>
  );
}

interface RemoveAlikeProps extends Alike {
  onClose: () => void;
  /** With the posts that go as well. */
  onPick: (others: readonly HeldItem[]) => void;
}

/** Whether the posts like it go, too. A single one is shown: it may lie far below. */
function RemoveAlike({ others, words: shared, onClose, onPick }: RemoveAlikeProps) {
  const {
    common,
    manageTab: { held },
  } = useStrings();
  const words = held.removeAlike;
  // Null for several posts, and empty or undefined for a single one without words; in these cases
  // the body falls back to the general sentence with the shared words, if any.
  const only = others.length === 1 ? others[0]?.message?.body?.trim() : null;
  const body = only ? quoted(only) : words.body(shared);
  // The title counts the others, the second button counts the tapped post too: with 3 others they
  // say 3 and 4. Picking the first button passes an empty list, so just the tapped post goes.
  return (
    <ModalDialog open onClose={onClose} title={words.title(others.length)} body={body}>
      <Button variant="danger" title={words.one} onPress={() => onPick([])} />
      <Button variant="secondary" title={words.all(others.length + 1)} onPress={() => onPick(others)} />
      <Button variant="quiet" title={common.cancel} onPress={onClose} />
    </ModalDialog>
  );
}
