import type { DmMessage } from '@/contract/directMessage';
import type { MessageAttachment } from '@/contract/groupMessage';
import { tempMessageId } from '@/core/realtime/tempMessageId';
import { useAuth } from '@/core/session/useAuth';

/** What a composer holds. */
export interface DmContent {
  body: string;
  attachments: MessageAttachment[];
  /** To be called when it went out after all, some time after it had failed. */
  onLate?: () => void;
}

export interface DmSend<Kind = DmMessage['kind']> extends DmContent {
  id: string;
  kind: Kind;
  /** What a paid question costs. */
  creditsSpent?: number;
}

export const sendOf = <Kind extends DmMessage['kind']>(kind: Kind, content: DmContent): DmSend<Kind> => ({
  id: tempMessageId(),
  kind,
  body: content.body,
  attachments: content.attachments.map(({ width, height, durationSeconds, ...file }) => ({
    kind: file.kind,
    assetId: file.assetId,
    name: file.name,
    ...(width ? { width } : null),
    ...(height ? { height } : null),
    ...(durationSeconds ? { durationSeconds } : null),
  })),
});

/** The row that stands for a message until the server has it. */
export const sendingDm = (
  { body, creditsSpent = 0, ...send }: DmSend,
  more: Partial<DmMessage>,
): DmMessage => ({
  ...send,
  threadId: '',
  body: body || null,
  deleted: false,
  fromMe: true,
  senderAccountId: useAuth.getState().session?.account.id ?? '',
  creditsSpent,
  replyWindowEndsAt: null,
  repliedAt: null,
  refundedAt: null,
  autoReply: false,
  autoSent: false,
  autoSentTopic: null,
  draftedByModel: null,
  moderationStatus: 'approved',
  createdAt: new Date().toISOString(),
  sending: true,
  ...more,
});

const wordsOf = ({ senderAccountId, kind, body, attachments }: DmMessage) =>
  JSON.stringify([senderAccountId, kind, body, attachments.map(({ assetId }) => assetId)]);

export const saysTheSame = (one: DmMessage, other: DmMessage) => wordsOf(one) === wordsOf(other);

/** `stored` may be the server's copy of the temporary `row`. */
export const isCopyOf = (row: DmMessage, stored: DmMessage) => !stored.sending && saysTheSame(stored, row);
