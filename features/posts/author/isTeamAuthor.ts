/*
 * Tells the creator's helpers from the creator by staff flag and role, and words their tag.
 */
import type { MessageAuthor } from '@/contract/groupMessage';
import type { Strings } from '@/strings/Strings';

type Standing = Pick<MessageAuthor, 'isStaff' | 'staffRole'>;

/** Of the creator's team, but not the creator. */
export const isTeamAuthor = ({ isStaff, staffRole }: Standing) =>
  isStaff && (staffRole === 'moderator' || staffRole === 'content_manager');

/**
 * A missing role is labelled as moderator.
 */
export const staffTagLabel = ({ chatLines }: Strings, { staffRole }: Pick<Standing, 'staffRole'>) =>
  chatLines.roles[staffRole ?? 'moderator'];
