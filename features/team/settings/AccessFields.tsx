/*
 * Draws the part of the group form that settles how people get in and whether members may post. It
 * keeps no form values of its own: it reads `values` from the form and hands partial changes back
 * through `set`. A premium group gets a row that can turn it free by a write of its own, apart
 * from the form's save, while other groups get a type row with a sheet. The type picked there also
 * decides which join modes are offered next.
 */
import { useState } from 'react';

import type { Group } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { Button } from '@/kit/buttons/Button';
import { ChipRow } from '@/kit/choices/ChipRow';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

import { ApplicationRows } from '@/features/community/groups/form/ApplicationRows';
import { GroupTypeChoice } from '@/features/community/groups/form/GroupTypeChoice';
import { asType, type GroupFields, joinModesOf } from './groupValues';
import { PickChip } from './PickChip';
import { SettingRow } from './SettingRow';
import { SettingSwitch } from './SettingSwitch';
import { useChangeGroup } from './useChangeGroup';

/** Who gets in, and who may post. */
export function AccessFields({
  group,
  communityName,
  ...fields
}: GroupFields & { group: Group; communityName: string }) {
  const { values, offers, set } = fields;
  const { groupSettings: words, simpleB } = useStrings();
  const { s13 } = simpleB;
  // A group that is listed has a "Join" button for everybody.
  const forAnyone = values.listedOnProfile ? s13.joinOpen(communityName) : s13.joinLink;
  // Looked up by the mode in the form, not the saved one, so the hint follows a tapped chip before
  // anything is saved. For `open` and `link` the sentence depends on the profile listing alone.
  const hint = {
    open: forAnyone,
    link: forAnyone,
    approval: s13.joinApproval,
    invite: s13.joinInvite,
    synced: s13.joinSynced,
    payment: undefined,
  }[values.joinMode];
  // For a synced group `offersOf` turns `joinChoice` off, so the row with a fixed value stands
  // where the chips would be.
  return (
    <Stack>
      <FormCard>
        {group.type === 'premium' ? <PaidRow group={group} /> : <TypeRow {...fields} />}
        {offers.joinChoice ? (
          <FormRow label={s13.whoCanJoin} hint={hint}>
            <ChipRow wrap>
              {joinModesOf(values.type).map((joinMode) => (
                <PickChip
                  key={joinMode}
                  label={words.joinModes[joinMode]}
                  selected={values.joinMode === joinMode}
                  onPress={() => set({ joinMode })}
                />
              ))}
            </ChipRow>
          </FormRow>
        ) : null}
        {values.joinMode === 'synced' ? (
          <FormRow label={s13.whoCanJoin} value={s13.fromWebsite} hint={hint} />
        ) : null}
        {values.type === 'broadcast' ? null : (
          <SettingSwitch {...fields} name="membersCanPost" meta={s13.membersCanPostMeta} />
        )}
      </FormCard>
      {values.joinMode === 'approval' ? <ApplicationRows value={values} onChange={set} /> : null}
    </Stack>
  );
}

function TypeRow({ values: { type, joinMode }, set }: GroupFields) {
  const words = useStrings().p17Groups.settings;
  const [open, setOpen] = useState(false);
  // `valuesOf` gives null for premium groups and masterminds. Premium ones take the other row, so
  // null here means a mastermind, whose type cannot change.
  if (!type) return null;
  return (
    <>
      <SettingRow title={words.types[type].title} meta={words.types[type].meta}>
        <Button variant="mini" title={words.change} onPress={() => setOpen(true)} />
      </SettingRow>
      <Sheet
        open={open}
        wide="short"
        title={words.typeTitle}
        subtitle={words.typeSub}
        onClose={() => setOpen(false)}
      >
        <Stack>
          <GroupTypeChoice
            types={['public', 'broadcast', 'private'] as const}
            value={type}
            onChange={(next) => {
              setOpen(false);
              // Picking the current type again must change nothing, because `asType` would put
              // `membersCanPost` back to the type's default. Another type sends its companions in
              // one change: from `open` to `private`, the join mode becomes `approval`, while
              // `invite` stays `invite`.
              if (next !== type) set(asType(next, joinMode));
            }}
          />
          <Text variant="m">{words.freeStaysFree}</Text>
        </Stack>
      </Sheet>
    </>
  );
}

/** A group whose members pay elsewhere cannot be made free from here. */
function PaidRow({ group }: { group: Group }) {
  const { p17Groups, groupSettings } = useStrings();
  const words = p17Groups.settings;
  const { mutate, isPending } = useChangeGroup(group, words.madeFree);
  // A synced group gets the explanation without a button, so the question below cannot be reached
  // for it.
  if (group.joinMode === 'synced') return <SettingRow title={groupSettings.paid} meta={words.paidStays} />;
  const ask = () =>
    confirmAction({
      title: words.makeFreeTitle(group.name),
      message: `${words.makeFreeRead} ${words.makeFreeBody} ${words.makeFreeCourses}`,
      confirmLabel: words.makeFreeYes,
      cancelLabel: words.makeFreeNo,
      // Sent as soon as the question is confirmed, without the form's touched values: those stay
      // unsaved until the form's own button is pressed.
      onConfirm: () => mutate({ makeFree: true }),
    });
  return (
    <SettingRow title={groupSettings.paid} meta={words.paidHint}>
      <Button
        variant="mini"
        title={isPending ? words.makingFree : words.makeFree}
        disabled={isPending}
        onPress={ask}
      />
    </SettingRow>
  );
}
