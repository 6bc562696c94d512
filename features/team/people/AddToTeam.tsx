/*
 * A sheet that adds somebody to the team by phone number, with a role and permissions. The form
 * keeps the grant and passes it up through onAdd once the number has been checked. Sending it is
 * the owner's part, whose progress and failure come back as `adding` and `error`.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { PhoneField } from '@/auth/phone/PhoneField';
import { usePhoneEntry } from '@/auth/phone/usePhoneEntry';
import type { StaffPermission, StaffRole } from '@/contract/staff';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

import { GrantFields } from './GrantFields';
import { ROLE_DEFAULT_PERMISSIONS } from './roles';

interface AddToTeamProps {
  /** The role that the form begins with. */
  role: StaffRole;
  error: string | null;
  adding: boolean;
  onAdd: (grant: { phone: string; role: StaffRole; permissions: StaffPermission[] }) => void;
  onClose: () => void;
}

/** Finds somebody by their number and gives them a part of the work. */
export function AddToTeam({ role: first, error, adding, onAdd, onClose }: AddToTeamProps) {
  const words = useStrings().team;
  const { field, filled, check } = usePhoneEntry();
  // The role and its default permissions are read on the first render only. If the `role` prop
  // changes while the sheet is mounted, what has been chosen stays.
  const [given, setGiven] = useState({ role: first, permissions: ROLE_DEFAULT_PERMISSIONS[first] });
  // Closing the sheet goes through this guard, which is told only whether the number is filled in;
  // a changed role or permission alone does not count.
  const { leave } = useLeaveGuard(filled);
  async function submit() {
    // If the check yields no number, nothing is sent and the sheet stays as it is.
    const phone = await check();
    if (phone) onAdd({ phone, ...given });
  }
  return (
    <Sheet open tall title={words.addTitle} subtitle={words.addSub} onClose={() => leave(onClose)}>
      <View style={{ gap: 18 }}>
        <PhoneField {...field} label={words.phone} />
        <GrantFields {...given} onChange={(change) => setGiven((now) => ({ ...now, ...change }))} />
        {error ? <Note tone="red" kitIcon="alert" text={error} /> : null}
        <Button
          title={words.add}
          loading={adding}
          disabled={!filled || given.permissions.length === 0}
          onPress={() => void submit()}
        />
      </View>
    </Sheet>
  );
}
