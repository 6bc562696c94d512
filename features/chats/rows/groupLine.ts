import type { Group } from '@/contract/group';
import { localPreview } from '@/core/realtime/lastMessagePreview';
import type { Strings } from '@/strings/Strings';

function shortCount(count: number) {
  if (count < 1000) return String(count);
  return `${count < 10_000 ? Math.round(count / 100) / 10 : Math.round(count / 1000)}k`;
}

/** What kind of group it is, and what was last said there. */
export function groupLine(group: Group, { chatMedia, homeChats, shell }: Strings) {
  const { type, memberCount, lastMessageFromMe, lastMessageAuthor } = group;
  const kind = type === 'broadcast' ? homeChats.channel : `${homeChats.group} · ${shortCount(memberCount)}`;
  const preview = localPreview(group.lastMessagePreview, chatMedia);
  if (!preview) return kind;
  const who = lastMessageFromMe ? shell.chats.you : lastMessageAuthor && shell.chats.said(lastMessageAuthor);
  return `${kind} · ${who ? `${who} ` : ''}${preview}`;
}
