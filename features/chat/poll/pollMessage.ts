import type { NewMessage } from '@/contract/groupMessage';

import { platformTime } from '@/core/clock/platformTime';

import { type PollDraft, trimmedPoll } from '../composer/MessageOptions';

const HOUR_MS = 3_600_000;

/** A poll as its own page writes it. */
export interface PollForm extends PollDraft {
  multiple: boolean;
  /** The first answer is the right one. */
  quiz: boolean;
  closesAfterHours?: number;
}

export const EMPTY_POLL: PollForm = {
  question: '',
  options: ['', ''],
  anonymous: false,
  multiple: false,
  quiz: false,
};

export const pollMessage = (form: PollForm, now = platformTime()): NewMessage => ({
  kind: 'poll',
  attachments: [],
  silent: false,
  commentsEnabled: true,
  poll: {
    ...trimmedPoll(form),
    multiple: form.multiple,
    ...(form.quiz && { correctOption: 0 }),
    ...(form.closesAfterHours && {
      closesAt: new Date(now + form.closesAfterHours * HOUR_MS).toISOString(),
    }),
  },
});
