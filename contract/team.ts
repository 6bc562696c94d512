import type { StaffPermission, StaffRole } from './staff';

/** Somebody who helps to run a community; the creator is the "owner". */
export interface TeamGrant {
  grantId: string;
  accountId: string;
  /** By which the person was added. */
  phone: string;
  displayName: string | null;
  avatarKey: string | null;
  role: StaffRole | 'owner';
  permissions: StaffPermission[];
  /** Empty: all groups. */
  groupIds: string[];
  createdAt: string;
  posts: number;
}

export interface GrantChange {
  role: StaffRole;
  permissions: StaffPermission[];
  groupIds: string[];
}

export interface TeamEndpoints {
  /** The owner comes first. */
  '/v1/communities/{communityId}/team': {
    get: { answer: { grants: TeamGrant[] } };
    post: { body: GrantChange & { phone: string }; answer: { id: string; phone: string } };
  };
  '/v1/communities/{communityId}/team/{grantId}': {
    patch: { body: GrantChange; answer: TeamGrant };
    delete: { answer: { ok: true } };
  };
}
