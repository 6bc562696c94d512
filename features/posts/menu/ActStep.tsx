/*
 * Shows the sheet or dialog for one chosen action on a post and carries out the answer. The step's
 * kind selects the question; its message supplies the ids for the calls. Moving, reporting and
 * closing an alert also edit the cached list that holds the post, while deletion is left to the
 * actions passed in. Outcomes are mostly told by toasts, and onGone informs the caller when a post
 * has been moved or deleted.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { AlertOutcome } from '@/contract/alertPosts';
import type { GroupMessage } from '@/contract/groupMessage';
import { patchItem, removeItem } from '@/core/cache/listEdits';
import { useCommunity } from '@/core/communities/useCommunity';
import { dotted } from '@/core/format/dotted';
import { firstName } from '@/core/format/firstName';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { commentsKey, feedKey } from '@/core/queries/keys';
import { membersKey } from '@/core/queries/members';
import type { feedActions } from '../actions/feedActions';
import { ReportSheet } from '@/features/moderation/ReportSheet';
import { useTellReported } from '@/features/moderation/useTellReported';
import { changeMember } from '@/features/moderation/acts/changeMember';
import { showToast } from '@/kit/dialogs/showToast';

import { DialogA15Block4 as AskToHide } from '../dialogs/DialogA15';
import { RestrictDialog } from '../restrict/RestrictDialog';
import { closeAlert, holdPhrase, movePost } from './actCalls';
import { toastDone, toastFailed } from './actToasts';
import { DeleteStep } from './DeleteStep';
import { HideInstead } from './HideInstead';
import { hideMember, unhideMember } from './hideMember';
import { MoveSheet } from './MoveSheet';
import { phrasesOf } from './phrasesOf';
import { PhraseSheet } from './PhraseSheet';
import { ResultSheet } from './ResultSheet';

/** An action that asks something first. */
export interface Step {
  /**
   * 'block' asks with the hide dialog and ends in hideMember.
   */
  kind: 'move' | 'phrase' | 'restrict' | 'block' | 'report' | 'result' | 'delete';
  message: GroupMessage;
}

interface ActStepProps {
  communityId: string;
  groupId: string;
  step: Step;
  actions: ReturnType<typeof feedActions>;
  onClose: () => void;
  /**
   * Called after a move or deletion has succeeded, not when it is merely asked for.
   */
  onGone?: (message: GroupMessage) => void;
  /**
   * When given, it replaces the default handling of a report, including the removal from the list.
   */
  onReported?: (message: GroupMessage, childSafety: boolean, reportId: string) => void;
  /** Something else was picked than what was asked. */
  onInstead: (action: 'hide' | 'block') => void;
}

/** The question that belongs to an action, and what its answer does. */
export function ActStep(props: ActStepProps) {
  const { communityId, groupId, step, actions, onClose, onGone, onReported, onInstead } = props;
  const { kind, message } = step;
  const { id, author, parentId, body } = message;
  // The hooks stand before the switch so that they run in the same order for every kind.
  const client = useQueryClient();
  const { community: areas, postActs } = useStrings();
  const { data: community } = useCommunity(communityId);
  // A message with a parent is a comment and lives in its parent's comment list; otherwise it
  // lives in the group's feed. The wrong key would leave the visible list unedited.
  const list = parentId ? commentsKey(parentId) : feedKey(groupId);
  const tellReported = useTellReported(() => void client.invalidateQueries({ queryKey: list }));
  // || rather than ??, so an empty display name also gives way to the alias.
  const name = author.displayName || author.alias;
  const { membershipId } = author;

  switch (kind) {
    case 'move':
      return (
        <MoveSheet
          {...{ communityId, groupId, message, onClose }}
          onMove={async (to) => {
            // The move must succeed before the post leaves the list: a rejection skips the lines
            // below and goes back to MoveSheet.
            await movePost(communityId, groupId, id, to.id);
            removeItem(client, list, id);
            toastDone(postActs.moved(to.name));
            onGone?.(message);
          }}
        />
      );
    case 'phrase':
      return (
        <PhraseSheet
          text={body}
          onClose={onClose}
          onAdd={async (phrase) => {
            // One typed text can yield several phrases. They are sent one after another, and the
            // first failure ends the loop before the toast.
            for (const each of phrasesOf(phrase)) await holdPhrase(communityId, each);
            toastDone(postActs.phraseAdded(phrase));
          }}
        />
      );
    case 'restrict':
      return (
        <RestrictDialog
          name={name}
          community={community?.name ?? ''}
          onClose={onClose}
          onConfirm={(hours) => {
            // Closes at once, without waiting for the request; the result arrives later as a
            // toast.
            onClose();
            // No hours means lifting the restriction. For example, 24 sends 'mute' with hours 24,
            // while null sends 'unmute' with hours undefined. The step relies on an author with a
            // membershipId, since the ! checks nothing at run time.
            void changeMember(communityId, membershipId!, hours ? 'mute' : 'unmute', {
              hours: hours ?? undefined,
              messageId: step.message.id,
            }).then(({ mutedUntil }) => {
              // A colleague may have restricted them for longer.
              toastDone(dotted(name, mutedUntil && areas.groupPage.mutedUntil(shortDateTime(mutedUntil))));
              // Marks the members list as stale, so that it picks up the new restriction.
              void client.invalidateQueries({ queryKey: membersKey(communityId) });
            }, toastFailed);
          }}
        />
      );
    case 'block':
      return (
        <AskToHide
          dialogOpen
          dialogTitlePart={firstName(name)}
          dialogBody={postActs.hideBody}
          hideHisPosts={postActs.hideTheirs}
          onCloseDialog={onClose}
          onCancel={onClose}
          onHideHisPosts={() => {
            // The dialog goes first, and the toast with its undo appears once the hiding has
            // succeeded.
            onClose();
            const action = {
              label: areas.report.undo,
              // Undo runs from the toast, after this step has closed, so it handles its own
              // failure.
              run: () => void unhideMember(communityId, membershipId!).catch(toastFailed),
            };
            void hideMember(communityId, membershipId!, name).then(
              () => showToast(postActs.hiddenMember(name), { action }),
              toastFailed,
            );
          }}
        />
      );
    case 'report':
      return (
        <ReportSheet
          target={{ kind: 'message', id }}
          onClose={onClose}
          onReported={(childSafety, reportId) => {
            // The early return leaves the list to the caller. By default the item is removed here,
            // and tellReported gets a callback that refetches the same list.
            if (onReported) return onReported(message, childSafety, reportId);
            removeItem(client, list, id);
            return tellReported(childSafety, reportId);
          }}
        >
          <HideInstead message={message} onPick={onInstead} />
        </ReportSheet>
      );
    case 'result':
      return (
        <ResultSheet
          onClose={onClose}
          onSave={async (outcome: AlertOutcome) => {
            // The await finishes before patchItem is called, so the cached post changes only with
            // the server's answer.
            patchItem<GroupMessage>(client, list, id, await closeAlert(communityId, id, outcome));
            toastDone(postActs.alertClosed);
          }}
        />
      );
    case 'delete':
      return (
        <DeleteStep
          communityId={communityId}
          message={message}
          onClose={onClose}
          onDelete={() =>
            void actions.remove(id).then((isGone) => {
              // remove reports failure as a false value; the toast and onGone are then skipped.
              if (!isGone) return;
              toastDone(postActs.deleted);
              onGone?.(message);
            })
          }
        />
      );
  }
}
