import type { MessageAuthor } from '@/contract/groupMessage';
import type { Strings } from '@/strings/Strings';

/** Of the creator's team, but not the creator. */
export const isTeamAuthor = ({ isStaff, staffRole }: MessageAuthor) =>
  isStaff && (staffRole === 'moderator' || staffRole === 'content_manager');

export const staffTagLabel = ({ chatLines }: Strings, { staffRole }: MessageAuthor) =>
  chatLines.roles[staffRole ?? 'moderator'];
