/*
 * Edits the role, permissions and groups of one grant. The fields shown are the saved grant with
 * the touched ones laid over it, and that merged value drives the chips, the leave guard, the save
 * button and what onSave gets. Nothing is written here: the parent saves or removes, then hands
 * back the grant, the error and the saved flag.
 */
import { toggled } from '@/core/format/toggled';
import { useState } from 'react';

import type { Group } from '@/contract/group';
import type { StaffRole } from '@/contract/staff';
import type { GrantChange, TeamGrant } from '@/contract/team';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { sameValue } from '@/core/writes/sameValue';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';

import { GrantFields } from './GrantFields';
import { shownNameOf } from './roles';

export interface TeamGrantFormProps {
  member: TeamGrant;
  /** Those that a grant can be limited to. */
  groups: readonly Group[];
  /** This grant was saved last. */
  saved: boolean;
  error: string | null;
  onSave: (change: GrantChange) => void;
  onRemove: () => void;
}

/**
 * Key of the chip for all groups. It is turned into an empty groupIds list and is never saved as
 * an id.
 */
const ALL = '';

/** What one person of the team may do, and where. */
export function TeamGrantForm({ member, groups, saved, error, onSave, onRemove }: TeamGrantFormProps) {
  const { team: words, common } = useStrings();
  const { permissions, groupIds } = member;
  // The contract also allows an owner here, but Team gives the owner's row no press handler, so
  // this form opens only for the two staff roles.
  const opened: GrantChange = { role: member.role as StaffRole, permissions, groupIds };
  // What was not touched follows the grant: a saved list may be older than it.
  const [touched, setTouched] = useState<Partial<GrantChange>>({});
  // Touched fields win. If only groupIds was touched and a refetch brings another role, the form
  // shows that role with the groups chosen here.
  const typed = { ...opened, ...touched };
  const set = (change: Partial<GrantChange>) => setTouched((all) => ({ ...all, ...change }));
  // Values are compared, not whether something was touched. Going back to the saved choices counts
  // as no change, and after a save the updated grant matches what was typed, so touched needs no
  // clearing.
  const isChanged = !sameValue(opened, typed);
  useLeaveGuard(isChanged);
  const name = shownNameOf(member);
  const askRemove = () =>
    confirmAction({
      title: words.removeTitle(name),
      message: words.removeBody,
      confirmLabel: words.removeYes,
      cancelLabel: common.cancel,
      onConfirm: onRemove,
    });
  // Say the grant is content_manager with posts.manage and courses.manage. Picking moderator gives
  // those two plus moderation.review and members.manage; picking content_manager again restores
  // the saved two and drops anything ticked in between. Unticking the last group empties the list,
  // which lights the chip for all groups. Saving needs a change and at least one permission, and
  // sends all three fields.
  return (
    <Stack>
      <FormCard>
        <GrantFields
          {...typed}
          // Another role adds its usual rights and takes none: some of them no chip here could give back.
          onChange={({ role, permissions: ticked }) =>
            set(
              role
                ? {
                    role,
                    permissions:
                      role === member.role ? permissions : [...new Set([...typed.permissions, ...ticked])],
                  }
                : { permissions: ticked },
            )
          }
        />
        {groups.length > 0 ? (
          <FormRow label={words.groups} hint={typed.groupIds.length > 0 && words.groupsHint}>
            <ToolChips
              options={[
                { key: ALL, label: words.allGroups },
                ...groups.map(({ id, name: label }) => ({ key: id, label })),
              ]}
              isOn={(key) => (key === ALL ? typed.groupIds.length === 0 : typed.groupIds.includes(key))}
              onPick={(key) => set({ groupIds: key === ALL ? [] : toggled(typed.groupIds, key) })}
            />
          </FormRow>
        ) : null}
      </FormCard>
      {error ? <Note tone="red" kitIcon="alert" text={error} /> : null}
      {saved && !isChanged && !error ? <Note tone="mint" kitIcon="check" text={words.saved} /> : null}
      <Button
        title={words.save}
        disabled={!isChanged || typed.permissions.length === 0}
        onPress={() => onSave(typed)}
      />
      <Button variant="quiet" title={words.remove} onPress={askRemove} />
    </Stack>
  );
}
