import type { GroupMessage } from '@/contract/groupMessage';
import { postKind } from '@/core/posts/postKinds';
import { hubLinkOf } from '@/features/cards/links/hubLinkOf';
import { v7aLinkOf } from '@/features/cards/links/v7aLinkOf';

import { isTeamAuthor } from '../author/isTeamAuthor';
import { postLinkOf } from '@/features/cards/links/postLink';

/** The creator's own photos, and their words about something in the app: these posts stand out. */
export function isCreatorRunPost(post: GroupMessage): boolean {
  const { author, kind, attachments } = post;
  if (!author.isStaff || isTeamAuthor(author)) return false;
  if (!postKind(kind).plain) return false;
  const link = postLinkOf(post);
  if (link) return Boolean(hubLinkOf(link) ?? v7aLinkOf(link));
  return attachments.length > 0 && attachments.every((file) => file.kind === 'image');
}
