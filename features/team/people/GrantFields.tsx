/*
 * Draws the role and the permissions of a grant as two rows of chips and keeps no state of its
 * own. A press only reports through onChange, so nothing changes on screen until the parent passes
 * new props.
 */
import { toggled } from '@/core/format/toggled';
import type { StaffPermission, StaffRole } from '@/contract/staff';
import { useStrings } from '@/core/locale/useStrings';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormRow } from '@/kit/fields/FormRow';

import {
  permissionName,
  ROLE_DEFAULT_PERMISSIONS,
  ROLE_ICONS,
  roleName,
  STAFF_PERMISSIONS,
  STAFF_ROLES,
} from './roles';

interface GrantFieldsProps {
  role: StaffRole;
  permissions: readonly StaffPermission[];
  /**
   * TeamGrantForm tells the two kinds of change apart by role: it is present only when another
   * role was picked, while permissions is the full new list either way.
   */
  onChange: (change: { role?: StaffRole; permissions: StaffPermission[] }) => void;
}

/** What somebody is on the team, and what they can do. Another role brings its usual permissions. */
export function GrantFields({ role, permissions, onChange }: GrantFieldsProps) {
  const words = useStrings().team;
  return (
    <>
      <FormRow label={words.role}>
        <ToolChips
          variant="radio"
          options={STAFF_ROLES.map((key) => ({ key, label: roleName(words, key), icon: ROLE_ICONS[key] }))}
          isOn={(key) => key === role}
          onPick={(key) => {
            // Pressing the current role does nothing, otherwise its defaults would be reported
            // over rights ticked by hand. The array handed out is the shared one in roles.ts, so a
            // receiver must copy it before changing it.
            if (key !== role) onChange({ role: key, permissions: ROLE_DEFAULT_PERMISSIONS[key] });
          }}
        />
      </FormRow>
      <FormRow label={words.can} hint={words.canAlways} error={permissions.length === 0 && words.pickOne}>
        <ToolChips
          options={STAFF_PERMISSIONS.map((key) => ({ key, label: permissionName(words, key), tick: true }))}
          isOn={(key) => permissions.includes(key)}
          onPick={(key) => onChange({ permissions: toggled(permissions, key) })}
        />
      </FormRow>
    </>
  );
}
