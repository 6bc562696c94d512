import type { SupportTicket } from '@/contract/help';
import { byText } from '@/core/format/byText';

export interface ReplyDraft {
  /** As it was when the writing began. */
  ticket: SupportTicket;
  text: string;
}

/** By the id of their request. The desk keeps them while its other lanes are looked at. */
export type ReplyDrafts = Record<string, ReplyDraft | undefined>;

export const begunIn = (drafts: ReplyDrafts) =>
  Object.values(drafts).flatMap((draft) => (draft?.text.trim() ? [draft.ticket] : []));

/** A colleague's answer takes a request off the list, and nobody's words with it. */
export function withBegun(listed: SupportTicket[], drafts: ReplyDrafts) {
  const begun = begunIn(drafts).filter((ticket) => !listed.some(({ id }) => id === ticket.id));
  if (begun.length === 0) return listed;
  return [...listed, ...begun].toSorted((a, b) => byText(b.createdAt, a.createdAt));
}

/** What was typed while a reply was on its way stays. */
export const withoutSent = (drafts: ReplyDrafts, { ticket, text }: ReplyDraft): ReplyDrafts =>
  drafts[ticket.id]?.text === text ? { ...drafts, [ticket.id]: undefined } : drafts;
