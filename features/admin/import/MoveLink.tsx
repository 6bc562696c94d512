/*
 * Shows the link of a move, the message to post in the old place and the reminders still to come.
 * useMoveMessage builds both texts from the move's code and the community's name and returns the
 * functions that copy them; MoveProgress uses the same hook, so its copied message is identical.
 * The reminders come from the move itself, and their section is left out once all have been sent.
 */
import type { MemberImport } from '@/contract/administration';
import { joinUrl } from '@/core/api/webUrl';
import { fmt } from '@/core/format/fmt';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { copyText } from '@/device/links/clipboard';
import { showToast } from '@/kit/dialogs/showToast';
import { Stack } from '@/kit/page/Stack';

import {
  ManageMem12Block4 as PostInOldGroup,
  ManageMem12Card as LinkToCopy,
  ManageMem12Card2 as MessageToPost,
  ManageMem12Note as NeverReadNote,
  ManageMem12Purpose as LinkPurpose,
  ManageMem12Section1 as PlannedReminders,
} from './ManageMem12';

/**
 * Milliseconds in a day: 24 × 60 × 60 × 1000.
 */
const DAY = 86_400_000;

/** The link of a move, and the message in which it stands. */
export function useMoveMessage(move: MemberImport, communityName: string) {
  const { convCreatorGrowth, importer } = useStrings();
  const link = joinUrl(move.code);
  const message = fmt(convCreatorGrowth.manageMem12.body0IsMoving, communityName, link);
  // Nobody waits for the copy; its outcome is told by a toast, so a refusal by the clipboard is
  // shown as a failure and not passed over.
  const copy = (text: string) =>
    void copyText(text).then((isCopied) =>
      showToast(isCopied ? importer.copied : importer.copyFailed, isCopied ? {} : { tone: 'failed' }),
    );
  return { link, copyLink: () => copy(link), copyMessage: () => copy(message) };
}

/** What the creator posts in the old place. */
export function MoveLink({ move, communityName }: { move: MemberImport; communityName: string }) {
  const words = useStrings().importer;
  const { link, copyLink, copyMessage } = useMoveMessage(move, communityName);
  // Whole days since the start, rounded down: a reminder due 2 days and 12 hours after startedAt
  // counts as day 2.
  const dayOf = (at: string) => Math.floor((Date.parse(at) - Date.parse(move.startedAt)) / DAY);
  // The number is taken before sent reminders are dropped, so it remains the place in the full
  // list: with the first one sent, the next is still number 2.
  const waiting = move.reminders.flatMap(({ at, sent }, index) => (sent ? [] : [{ at, number: index + 1 }]));
  // The link is shown without its scheme to save room, but copyLink copies it whole.
  return (
    <Stack>
      <PostInOldGroup />
      <LinkPurpose />
      <LinkToCopy grow={link.replace(/^https?:\/\//, '')} onCopy={copyLink} />
      <MessageToPost bodyPart1={communityName} bodyPart2={link} onCopyTheMessage={copyMessage} />
      {waiting.length ? (
        <PlannedReminders
          remindersDaysAndTitle={words.remindersOn(waiting.map(({ at }) => dayOf(at)).join(', '))}
          remindersDaysAnd={waiting.map(({ at, number }) => ({
            key: at,
            text: words.reminder(number),
            meta: shortDate(at),
            lead: { k: 'tile', icon: 'clock', tone: 'blue' },
            ends: [{ k: 'tag', text: words.planned }],
          }))}
        />
      ) : null}
      <NeverReadNote />
    </Stack>
  );
}
