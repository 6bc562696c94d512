/*
 * Keeps for each person the chats they have put away. One route reads the list, one adds a chat,
 * one takes it out, and all work on the same kept object.
 */
import type { ArchivedChat } from '@/contract/directMessage';
import { keep, keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import type { Person } from '../world/Person';

const archivedOf = keptFor((_person: Person): { items: ArchivedChat[] } => ({ items: [] }));

const isNot = (kind: string, subjectId: string) => (chat: ArchivedChat) =>
  chat.kind !== kind || chat.subjectId !== subjectId;

on('GET /v1/me/archived-chats', ({ me }) => archivedOf(me));

on('POST /v1/me/archived-chats', ({ me, body: { kind, subjectId } }) => {
  const archived = archivedOf(me);
  // Taking out an equal entry first leaves a chat archived twice in the list once.
  archived.items = archived.items.filter(isNot(kind, subjectId));
  return keep(archived.items, { kind, subjectId });
});

on('DELETE /v1/me/archived-chats/{kind}/{subjectId}', ({ me, path: { kind, subjectId } }) => {
  const archived = archivedOf(me);
  archived.items = archived.items.filter(isNot(kind, subjectId));
  return { ok: true };
});
