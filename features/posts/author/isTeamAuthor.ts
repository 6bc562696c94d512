import type { MessageAuthor } from '@/contract/groupMessage';
import type { Strings } from '@/strings/Strings';

/** Of the creator's team, but not the creator. */
export const isTeamAuthor = ({ isStaff, staffRole }: MessageAuthor) =>
  isStaff && (staffRole === 'moderator' || staffRole === 'content_manager');

export const staffTagLabel = ({ p17Members }: Strings, { staffRole }: MessageAuthor) =>
  p17Members.roll.role[staffRole ?? 'moderator'];
