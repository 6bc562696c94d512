import type { ApiErrorBody } from '@/contract/call';
import { shortDate } from '@/core/format/shortDate';
import { activeLocale } from '@/core/locale/activeLocale';
import { deletionNoticeFrom, useDeletionNotice } from '@/core/session/sessionNotices';
import { type Strings, stringsFor } from '@/strings/stringsFor';

import { ApiError } from './ApiError';
import { fieldErrors } from './fieldErrors';

const GIGABYTE = 1024 ** 3;

const sizeText = (bytes: unknown) => `${Math.round((Number(bytes) || 0) / (GIGABYTE / 10)) / 10} GB`;

function storageFull({ isCreator, creatorName, limitBytes }: ApiErrorBody, texts: Strings['chatMedia']) {
  if (isCreator === true) return texts.fullCreator;
  return texts.fullMember(String(creatorName || texts.theCreator), sizeText(limitBytes));
}

/** Refusals with a text of their own. */
function knownMessage(body: ApiErrorBody, strings: Strings) {
  const { canRejoinAt, resetsAt } = body;
  switch (body.code) {
    case 'community.suspended':
      return strings.suspended.error;
    case 'group.rejoin_cooldown':
      return typeof canRejoinAt === 'string' ? strings.rejoinWait.group(shortDate(canRejoinAt)) : undefined;
    case 'membership.rejoin_cooldown':
      return typeof canRejoinAt === 'string'
        ? strings.rejoinWait.community(shortDate(canRejoinAt))
        : undefined;
    case 'ai.limit_reached':
      return typeof resetsAt === 'string' ? strings.aiLimit.usedUp(resetsAt) : undefined;
    case 'gift.plan_unavailable':
      return strings.rejoinWait.gift;
    case 'chat_media.storage_full':
      return storageFull(body, strings.chatMedia);
    case 'group.voice_creator_only':
      return strings.chatMedia.voiceCreatorOnly;
    default:
      return undefined;
  }
}

function serverMessage(status: number, { code, message }: ApiErrorBody, strings: Strings) {
  const text = Array.isArray(message) ? message.join(', ') : message;
  if (status !== 400 && status !== 422) return text;
  return code && !code.startsWith('validation') && text ? text : strings.common.formErr.notSaved;
}

/** A failed answer as an error that can be shown as it stands, in the language on screen. */
export function toApiError(status: number, error?: unknown): ApiError {
  const body = (typeof error === 'object' && error !== null ? error : {}) as ApiErrorBody;
  const strings = stringsFor(activeLocale());
  if (status === 429 && !body.code) return new ApiError('http.429', strings.common.tooMany, status);

  const notice = deletionNoticeFrom(body);
  if (notice) {
    useDeletionNotice.getState().set(notice);
    return new ApiError('account.deletion_by_support', strings.deletionScheduled.inline, status);
  }

  const known = knownMessage(body, strings);
  if (known !== undefined) {
    return new ApiError(body.code!, known, status, body.code === 'ai.limit_reached' ? body : {});
  }
  const message =
    fieldErrors(body, strings.common.formErr) ??
    serverMessage(status, body, strings) ??
    (status === 0 ? 'Network error' : `Request failed (${status})`);
  return new ApiError(
    body.code || (status === 0 ? 'network' : `http.${status}`),
    message,
    status,
    body.code === 'summary.unavailable' ? body : {},
  );
}
