/*
 * Holds the fixed choices for staff grants and turns roles and permissions into words. The form
 * takes its chips and defaults from the tables, while lists and cards use the functions for names
 * and summaries.
 */
import type { StaffPermission, StaffRole } from '@/contract/staff';
import type { TeamGrant } from '@/contract/team';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { team } from '@/strings/en/team';

/** What a creator can let somebody do, in the order of the form. */
export const STAFF_PERMISSIONS: readonly StaffPermission[] = [
  'posts.manage',
  'members.manage',
  'moderation.review',
  'moderation.rules',
  'courses.manage',
  'products.manage',
  'orders.manage',
  'settings.manage',
  'inbox.manage',
];

/**
 * The owner is left out, so no form can offer that role.
 */
export const STAFF_ROLES: readonly StaffRole[] = ['moderator', 'content_manager'];

/** What a role begins with. */
export const ROLE_DEFAULT_PERMISSIONS: Record<StaffRole, StaffPermission[]> = {
  moderator: ['moderation.review', 'members.manage'],
  content_manager: ['posts.manage', 'courses.manage'],
};

/**
 * Unlike the tables above this one covers the owner too, and a role added to the contract fails
 * type checking until it has an icon here.
 */
export const ROLE_ICONS: Record<TeamGrant['role'], KitIconName> = {
  moderator: 'user',
  content_manager: 'pen',
  owner: 'wallet',
};

export const shownNameOf = ({ displayName, phone }: Pick<TeamGrant, 'displayName' | 'phone'>) =>
  displayName ?? phone;

type Words = Pick<typeof team, 'roles' | 'ownerScope' | 'nothing' | 'permissionLabels'>;

/**
 * A key without a translation is shown as it is, so a role or permission unknown to the strings
 * still reads as something.
 */
const wordOf = (table: Record<string, string>, key: string) => table[key] ?? key;

export const roleName = (words: Words, role: string) => wordOf(words.roles, role);
export const permissionName = (words: Words, key: string) => wordOf(words.permissionLabels, key);

/** "Moderator · Members, Settings" */
export function scopeOf({ role, permissions }: Pick<TeamGrant, 'role' | 'permissions'>, words: Words) {
  // An owner's permissions are not read at all. For others an empty list joins to an empty string,
  // which is falsy, so the wording for nothing takes its place.
  const scope =
    role === 'owner'
      ? words.ownerScope
      : permissions.map((key) => permissionName(words, key)).join(', ') || words.nothing;
  return `${roleName(words, role)} · ${scope}`;
}
