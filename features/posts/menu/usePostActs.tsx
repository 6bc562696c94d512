/*
 * Carries out the action picked for a message and supplies the follow-up window that some actions
 * need. `perform` looks the action up in one table: some entries pass the message to the caller's
 * handlers, some call the server and show a toast, and others set `step`, which makes `window`
 * draw an `ActStep`. That step can close or hand over to another action from the same table.
 * Changes go to the cached list that the message belongs to, so feed posts and comments are kept
 * apart by key.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import { patchItem } from '@/core/cache/listEdits';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { postKind } from '@/core/posts/postKinds';
import { postLine } from '@/core/posts/postLine';
import { commentsKey, feedKey } from '@/core/queries/keys';
import { membersKey } from '@/core/queries/members';
import { savePost } from '@/core/queries/posts';
import { savesKey } from '@/core/queries/saves';
import { changeMember } from '@/features/moderation/acts/changeMember';
import { copyText } from '@/device/links/clipboard';
import { feedActions } from '../actions/feedActions';

import { useCardShare } from '../share/useCardShare';
import { useShareWords } from '../share/useShareWords';
import { ActStep, type Step } from './ActStep';
import { closeAlert } from './actCalls';
import { toastDone, toastFailed } from './actToasts';
import { type PostAction } from './postMenuRows';

type OnMessage = (message: GroupMessage) => void;

/**
 * A handler that is left out makes its action do nothing, so a caller passes only those it can
 * serve.
 */
export interface PostActsInput {
  communityId: string;
  groupId: string;
  /** The message whose actions are offered right now. */
  message: GroupMessage | null;
  onReply?: OnMessage;
  onQuote?: OnMessage;
  onEdit?: OnMessage;
  /** Tells of a report itself, with the way back. */
  onReported?: (message: GroupMessage, childSafety: boolean, reportId: string) => void;
  /** The message is no longer here: deleted, moved or hidden. */
  onGone?: OnMessage;
}

/** One window has closed before the next one opens. */
const NEXT_WINDOW_MS = 320;
/**
 * Returns undefined rather than the timer, so callers have nothing to wait for.
 */
const soon = (act: () => void) => void setTimeout(act, NEXT_WINDOW_MS);

/** Does what was picked for a message. Draw `window` beside the list it was picked from. */
export function usePostActs(input: PostActsInput) {
  const { communityId, groupId, message: offered, onGone } = input;
  const client = useQueryClient();
  const { feed, chatMenu, postActs, alertPosts, common, groupChat } = useStrings();
  // At most one follow-up window is open at a time. The step holds its own message, so the window
  // goes on working after `input.message` has become null.
  const [step, setStep] = useState<Step | null>(null);
  // Made for the message offered in this render. The closures in `acts` keep it, so a share that
  // starts after the delay still uses the same one.
  const shareCard = useCardShare(communityId, groupId, offered);
  const shareWords = useShareWords(communityId);

  // A comment lives in the list of its parent, a post in the feed of the group. Using the wrong
  // key would edit a list that does not hold the message.
  const listOf = ({ parentId }: GroupMessage) => (parentId ? commentsKey(parentId) : feedKey(groupId));
  const actionsOn = (message: GroupMessage) =>
    feedActions(client, communityId, groupId, toastFailed, listOf(message));
  const ask = (kind: Step['kind']) => (message: GroupMessage) => soon(() => setStep({ kind, message }));
  // These steps are about the author's membership, so without its id no window opens.
  const askAbout = (kind: Step['kind']) => (message: GroupMessage) =>
    message.author.membershipId ? ask(kind)(message) : undefined;

  // The Record type demands an entry for every `PostAction`, so a new action does not compile
  // until it is handled here.
  const acts: Record<PostAction, (message: GroupMessage) => unknown> = {
    reply: (message) => input.onReply?.(message),
    quote: (message) => input.onQuote?.(message),
    edit: (message) => input.onEdit?.(message),
    copy: async (message) => {
      const text = postLine(message);
      // The toast appears only if there was text to copy and the copying reported success.
      if (text && (await copyText(text))) toastDone(chatMenu.copied);
    },
    // The words are shared when there is no card function or when it returns nothing. A rejection
    // of either promise ends in the failure toast.
    share: (message) => soon(() => void (shareCard?.() ?? shareWords(message)).catch(toastFailed)),
    // A comment is saved through its parent post, hence `parentId ?? id`.
    save: ({ id, parentId }) =>
      savePost(parentId ?? id).then(() => {
        void client.invalidateQueries({ queryKey: savesKey });
        toastDone(postActs.saved);
      }, toastFailed),
    pin: async (message) => {
      // `message` is the state from before the call: a set `pinnedAt` asks for unpinning, and the
      // toast below reads it the same way.
      const isTaken = await actionsOn(message).pin(message, !message.pinnedAt);
      if (isTaken) toastDone(message.pinnedAt ? groupChat.unpinned : postActs.pinned);
    },
    archive: async (message) => {
      const isTaken = await actionsOn(message).archive(message, !message.archiveAt);
      if (isTaken) toastDone(message.archiveAt ? postActs.unarchived : postActs.archived);
    },
    hide: async (message) => {
      // If the hiding is not taken, neither the toast nor `onGone` follows, and the message stays
      // in view.
      if (!(await actionsOn(message).hide(message))) return;
      toastDone(postActs.hidden);
      onGone?.(message);
    },
    closeAlert: (message) => {
      // A note is closed with its result.
      if (postKind(message.kind).hasResult) return ask('result')(message);
      return confirmAction({
        title: alertPosts.closeTitle,
        message: alertPosts.closeBody,
        confirmLabel: alertPosts.closeNow,
        cancelLabel: alertPosts.notNow,
        onConfirm: () =>
          void closeAlert(communityId, message.id).then((closed) => {
            // The closed alert that comes back is put into the cached list, so the card changes
            // without loading the list again.
            patchItem(client, listOf(message), message.id, closed);
            toastDone(postActs.alertClosed);
          }, toastFailed),
      });
    },
    // Does nothing without a membership id. The message id goes along with the ban, and an empty
    // display name falls back to the alias.
    ban: ({ id: messageId, author: { membershipId, displayName, alias } }) =>
      membershipId &&
      confirmAction({
        title: feed.removeBan,
        message: feed.removeBanConfirm(displayName || alias),
        confirmLabel: feed.removeBan,
        cancelLabel: common.cancel,
        onConfirm: () =>
          void changeMember(communityId, membershipId, 'ban', { messageId }).then(() => {
            toastDone(postActs.banned(displayName || alias));
            // The cached member list still counts the banned person, so it is marked stale.
            void client.invalidateQueries({ queryKey: membersKey(communityId) });
          }, toastFailed),
      }),
    restrict: askAbout('restrict'),
    block: askAbout('block'),
    report: ask('report'),
    alertResult: ask('result'),
    move: ask('move'),
    phrase: ask('phrase'),
    delete: ask('delete'),
  };

  return {
    perform: (action: PostAction, message: GroupMessage) => void acts[action](message),
    window: step ? (
      <ActStep
        {...{ communityId, groupId, step, onGone }}
        actions={actionsOn(step.message)}
        onClose={() => setStep(null)}
        onReported={input.onReported}
        onInstead={(action) => {
          // The old window closes first. If the other action asks for a window, `ask` sets it 320
          // ms later, so this null cannot wipe it out.
          setStep(null);
          void acts[action](step.message);
        }}
      />
    ) : null,
  };
}
