/*
 * Shows a community's open appeals with their answer buttons, then those already with the
 * platform, then a note or an empty state. Two queries feed the lists, and an expired open appeal
 * makes both poll until it has left the open list. Every answer goes through one `useDecideAppeal`
 * mutation. Upholding, and publishing a post that the automatic check held, are sent at once;
 * reversing any other decision first sets `asked`, which opens a dialog.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { ModerationAppeal } from '@/contract/moderation';
import { platformTime } from '@/core/clock/platformTime';
import { shortDate, timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { moderationAppealsQuery } from '@/core/queries/studio';
import { decisionReasonText } from '@/features/moderation/decisionReasonText';
import { ReverseDialog } from '@/features/moderation/member/MemberDialogs';
import { nameOf } from '@/features/moderation/nameOf';
import { Note } from '@/kit/cards/Note';
import { Stack } from '@/kit/page/Stack';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useNow } from '@/kit/useNow';

import { ManageSafe19Card2 as AppealsWithZelmora } from '../designs/ManageSafe19';
import { AppealsNote } from '../notes/DeskNotes';
import { platformAppealsQuery } from '../reads';
import { AiAppealPost, AppealPost } from './AppealPosts';
import { timeLeft } from './timeLeft';
import { useDecideAppeal } from './useDecideAppeal';

/** The automatic check held the post, and it was working. */
const isAiAppeal = ({ decision }: ModerationAppeal) =>
  decision.decidedBy === 'model' && decision.ai !== null && !decision.ai.down;

/**
 * An appeal counts as over from the very moment of `escalateAt`. A date that cannot be parsed
 * gives NaN, compares as false and so never starts the polling.
 */
const isOver = ({ escalateAt }: ModerationAppeal) => Date.parse(escalateAt) <= platformTime();

/** Members who ask for another look, and how long the team has for an answer. */
export function AppealsLane({ communityId }: { communityId: string }) {
  const {
    manageTab: { held: words },
    modq,
  } = useStrings();
  const open = useQuery({
    ...moderationAppealsQuery(communityId),
    refetchOnMount: 'always',
    // One whose time is over goes to the platform.
    refetchInterval: ({ state }) => (state.data?.some(isOver) ? 5000 : false),
  });
  // Polling follows the open list, not this query's own data, because an appeal that expires there
  // is expected to turn up here.
  const passed = useQuery({
    ...platformAppealsQuery(communityId),
    refetchOnMount: 'always',
    refetchInterval: open.data?.some(isOver) ? 5000 : false,
  });
  const groups = useQuery(groupsQuery(communityId)).data;
  const decide = useDecideAppeal(communityId);
  // The appeal whose reversal awaits confirmation; null means that no dialog is open.
  const [asked, setAsked] = useState<ModerationAppeal | null>(null);
  const now = useNow();
  const appeals = open.data ?? [];
  const withPlatform = passed.data ?? [];
  // The earliest deadline among all open appeals, or undefined when there are none. Sorting as
  // text gives time order only while the timestamps share one ISO format and zone.
  const next = appeals.map(({ escalateAt }) => escalateAt).toSorted()[0];

  // Stays below the hooks, which must run in the same order on every render. Later refetch
  // failures keep the earlier data, so the lane remains on screen.
  if (!open.data) return <ListState query={open} />;

  const actions: Record<string, string> = words.actions;
  const done: Record<string, string> = words.done;
  const actionOf = ({ decision }: ModerationAppeal) => actions[decision.action] ?? words.aDecision;
  const reasonOf = ({ decision }: ModerationAppeal) => decisionReasonText(decision.reason, modq);

  const cards = appeals.map((appeal) => {
    const { id, decision, post, text, escalateAt } = appeal;
    const answer = (outcome: 'uphold' | 'reverse') => decide.mutate({ appeal, outcome });
    // The `id` inside `post` is the appeal's own, so there is one even when the appeal has no
    // post.
    const shared = {
      name: nameOf(appeal.member),
      body: post?.body ?? null,
      // A saved answer may be without files.
      post: { id, title: null, attachments: post?.attachments ?? [] },
      text,
      ...timeLeft(escalateAt, now),
      onKeep: () => answer('uphold'),
    };
    if (!isAiAppeal(appeal))
      return (
        <AppealPost
          key={id}
          {...shared}
          appealed={words.appealed(actionOf(appeal), shortDate(appeal.createdAt))}
          decision={reasonOf(appeal) || actionOf(appeal)}
          onReverse={() => setAsked(appeal)}
        />
      );
    const group = groups?.find((each) => each.id === post?.groupId)?.name;
    // The assertion holds because `isAiAppeal`, checked above, requires `ai` to be non-null.
    const { reason, confidence } = decision.ai!;
    // A confidence of 0.874 becomes 87. The type check lets 0 through as 0 percent and turns a
    // missing value into null.
    const percent = typeof confidence === 'number' ? Math.round(confidence * 100) : null;
    // Props are named one by one instead of spreading `shared`, which also holds `shareLeft` and
    // would make Frame draw its bar.
    return (
      <AiAppealPost
        key={id}
        name={shared.name}
        body={shared.body}
        post={shared.post}
        text={text}
        hoursLeft={shared.hoursLeft}
        meta={[group, post && timeOf(post.createdAt)].filter(Boolean).join(' · ')}
        aiSaid={words.aiSaidLine(reason ?? reasonOf(appeal), percent)}
        onKeep={shared.onKeep}
        onPublish={() => answer('reverse')}
      />
    );
  });
  const hasAny = appeals.length > 0 || withPlatform.length > 0;
  return (
    <Stack>
      {cards}
      {withPlatform.length > 0 ? (
        <AppealsWithZelmora
          rows1={withPlatform.map((appeal) => ({
            key: appeal.id,
            text: nameOf(appeal.member),
            meta: words.doneOn(done[appeal.decision.action] ?? words.aDecision, shortDate(appeal.createdAt)),
            lead: { k: 'photo', name: nameOf(appeal.member) },
            ends: [{ k: 'tag-gold', text: words.withZelmora }],
          }))}
        />
      ) : null}
      {next !== undefined && appeals.some(isAiAppeal) ? (
        <Note kitIcon="info" text={words.noteAiAppeal(timeLeft(next, now).hoursLeft)} />
      ) : hasAny ? (
        <AppealsNote />
      ) : (
        <EmptyState kitIcon="shield" title={words.emptyAppealsTitle} body={words.emptyAppealsBody} />
      )}
      {asked ? (
        <ReverseDialog
          name={nameOf(asked.member)}
          action={actionOf(asked)}
          onNo={() => setAsked(null)}
          onYes={() => {
            // Closes the dialog before the request starts. `asked` in this closure still holds the
            // appeal, so the next line can send it.
            setAsked(null);
            decide.mutate({ appeal: asked, outcome: 'reverse' });
          }}
        />
      ) : null}
    </Stack>
  );
}
