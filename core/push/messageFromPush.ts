import type { GroupMessage, MessageAttachment } from '@/contract/groupMessage';
import { untouchedPost } from '@/core/realtime/untouchedPost';

import type { PushPayload } from './PushPayload';

type Fields = Record<string, unknown>;

const KINDS = ['text', 'media', 'file'] as const;
const ATTACHMENTS = ['image', 'video', 'audio', 'file'] as const;

const fieldsOf = (value: unknown) => (typeof value === 'object' && value !== null ? (value as Fields) : null);
const isText = (value: unknown): value is string => typeof value === 'string';
const textOr = (value: unknown) => (isText(value) ? value : null);
const oneOf = <Word extends string>(words: readonly Word[], value: unknown) =>
  words.find((word) => word === value);

function attachmentOf(value: unknown): MessageAttachment | null {
  const { assetId, name, ...rest } = fieldsOf(value) ?? {};
  const kind = oneOf(ATTACHMENTS, rest.kind);
  if (!isText(assetId) || !kind) return null;
  const attachment: MessageAttachment = { assetId, kind };
  for (const size of ['width', 'height', 'durationSeconds'] as const) {
    const given = rest[size];
    if (typeof given === 'number' && Number.isFinite(given)) attachment[size] = given;
  }
  return isText(name) ? { ...attachment, name } : attachment;
}

/** The post that a push tells of, as the feed will have it; nothing when any part is not as it should be. */
export function messageFromPush({ preview, link }: PushPayload): GroupMessage | null {
  const { v, id, groupId, createdAt, ...rest } = fieldsOf(preview) ?? {};
  const kind = oneOf(KINDS, rest.kind);
  const author = fieldsOf(rest.author);
  if (v !== 1 || !isText(id) || !isText(groupId) || !kind || !isText(createdAt)) return null;
  if (!author || !isText(author.alias)) return null;
  if (!isText(link) || !link.endsWith(`/groups/${groupId}/messages/${id}`)) return null;

  const sent = Array.isArray(rest.attachments) ? rest.attachments : [];
  const attachments = sent.flatMap((attachment) => attachmentOf(attachment) ?? []);
  if (attachments.length < sent.length) return null;

  return {
    ...untouchedPost,
    id,
    groupId,
    kind,
    body: textOr(rest.body),
    attachments,
    topicId: textOr(rest.topicId),
    author: {
      membershipId: textOr(author.membershipId),
      alias: author.alias,
      displayName: textOr(author.displayName),
      isStaff: author.isStaff === true,
      staffRole: null,
      isMe: false,
      verified: false,
    },
    commentsEnabled: rest.commentsEnabled !== false,
    publishedAt: textOr(rest.publishedAt),
    createdAt,
    editedAt: textOr(rest.editedAt),
  };
}

/** The same, unless the push is for another account. */
export function postForAccount(payload: PushPayload, accountId: string | null | undefined) {
  if (!accountId || (isText(payload.to) && payload.to !== accountId)) return null;
  return messageFromPush(payload);
}
