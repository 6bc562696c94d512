import { ApiError } from '@/core/api/ApiError';
import { reasonOf } from '@/core/api/errorText';
import { SaidError } from '@/core/api/SaidError';
import { toApiError } from '@/core/api/toApiError';
import { useAuth } from '@/core/session/useAuth';
import { stringsFor } from '@/strings/stringsFor';

import { formatBytes } from './formatBytes';
import type { DailyLimitReply, StorageFullReply, UploadLimitReply } from './UploadLimitReply';

/** In the language of the account: errors are made where no screen is at hand. */
const texts = () => stringsFor(useAuth.getState().session?.account.locale);

export function chatStorageFullMessage({ isCreator, creatorName, limitBytes }: StorageFullReply): string {
  const { chatMedia } = texts();
  if (isCreator) return chatMedia.fullCreator;
  return chatMedia.fullMember(creatorName || chatMedia.theCreator, formatBytes(Number(limitBytes)));
}

/** Today's uploads are used up. */
export class UploadLimitError extends SaidError {
  override readonly name = 'UploadLimitError';

  constructor(
    readonly limitBytes: number,
    readonly leftBytes: number,
  ) {
    super(texts().feed.uploadLimit(formatBytes(limitBytes), formatBytes(leftBytes)));
  }
}

/** What a page says of an upload that failed. Once today's uploads are used up, trying again does not help. */
export const failedUploadText = (failure: unknown, usual: string) =>
  (failure instanceof UploadLimitError && reasonOf(failure)) || usual;

/** The community's chats have no room for more files. */
export class ChatStorageFullError extends SaidError {
  override readonly name = 'ChatStorageFullError';

  constructor(readonly body: StorageFullReply) {
    super(chatStorageFullMessage(body));
  }
}

/** What the upload client knows of the answer that ended an upload. */
interface Answer {
  getStatus: () => number;
  getBody: () => string;
}

export const answerOf = (failure: unknown): Answer | null =>
  (failure as { originalResponse?: Answer | null } | null)?.originalResponse ?? null;

export function bodyOf(answer: Answer): unknown {
  try {
    return JSON.parse(answer.getBody());
  } catch {
    return null;
  }
}

/** A refusal over a limit as an error of its own; null for every other failure. */
export function limitErrorFrom(failure: unknown): UploadLimitError | ChatStorageFullError | null {
  const answer = answerOf(failure);
  if (!answer || ![413, 429].includes(answer.getStatus())) return null;
  const body = bodyOf(answer) as UploadLimitReply | null;
  if (isDailyLimit(body)) return new UploadLimitError(Number(body.limitBytes), Number(body.leftBytes));
  return body?.code === 'chat_media.storage_full' ? new ChatStorageFullError(body) : null;
}

const isDailyLimit = (body: UploadLimitReply | null): body is DailyLimitReply =>
  body?.code === 'uploads.daily_limit';

/** What ended an upload, as an error that can be shown as it stands. */
export function uploadErrorFrom(failure: unknown): Error {
  const limit = limitErrorFrom(failure);
  if (limit) return limit;
  const answer = answerOf(failure);
  if (answer?.getStatus()) {
    const error = toApiError(answer.getStatus(), bodyOf(answer));
    return reasonOf(error) ? error : new ApiError(error.code, texts().offline.couldntLoadBody, error.status);
  }
  return new ApiError('network', texts().common.offline, 0);
}
