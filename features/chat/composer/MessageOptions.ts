import type { ComposerMessage } from '@/features/posts/writing/ComposerSubmit';

export interface PollDraft {
  question: string;
  options: string[];
  anonymous: boolean;
}

/** Letters in the name of a topic. */
export const LONGEST_TOPIC = 40;

/** What is chosen for the next message, beside its text and files. */
export interface MessageOptions {
  poll?: PollDraft;
  topic?: { title: string };
  sendAt?: Date;
  silent: boolean;
  /** Undefined as long as the group's own setting holds. */
  comments?: boolean;
  pin: boolean;
  /** Undefined for never. */
  archiveHours?: number;
}

export const PLAIN: MessageOptions = { silent: false, pin: false };

export const isPlain = ({ poll, topic, sendAt, silent, comments, pin, archiveHours }: MessageOptions) =>
  !poll && !topic && !sendAt && !silent && comments === undefined && !pin && !archiveHours;

/** It went out with choices of its own, which no other message gets. */
export const hasChoices = (message: ComposerMessage) =>
  Boolean(message.poll ?? message.topic ?? message.scheduledAt ?? message.archiveAfterHours) ||
  message.silent ||
  message.pinAfterSending;

/** What was chosen after a message left: that belongs to the next one. */
export const chosenSince = (left: MessageOptions, now: MessageOptions): MessageOptions => ({
  ...PLAIN,
  ...Object.fromEntries(
    Object.entries(now).filter(([name, choice]) => choice !== left[name as keyof MessageOptions]),
  ),
});

/** A poll as it goes out: without outer blanks and without empty answers. */
export const trimmedPoll = ({ question, options, anonymous }: PollDraft): PollDraft => ({
  question: question.trim(),
  options: options.map((option) => option.trim()).filter(Boolean),
  anonymous,
});
