import { ApiError } from './ApiError';

/** Whom a thing is for, after somebody else has asked for it: members of its community, or of its group. */
export function meantFor(error: unknown): 'members' | 'group' | null {
  if (!(error instanceof ApiError)) return null;
  if (error.code === 'membership.required') return 'members';
  return error.code === 'group.not_member' ? 'group' : null;
}
