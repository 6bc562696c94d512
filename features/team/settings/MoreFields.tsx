/*
 * Draws the settings behind "More options": end date, limits, automatic pinning and some switches.
 * The numbers are held as text, so that an empty box can mean "none"; `payloadOf` turns them into
 * numbers for the save. Changes go back to the form through `set`, and the bad limits marked here
 * are the same ones that `GroupForm` gives as reasons on its save button.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { Group } from '@/contract/group';
import { useStrings } from '@/core/locale/useStrings';
import { isBadSeats } from '@/features/community/groups/form/newGroupValues';
import { Button } from '@/kit/buttons/Button';
import { digitsOnly } from '@/kit/fields/digits';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { DateBox } from '@/kit/forms/DateBox';
import { Stack } from '@/kit/page/Stack';

import { groupToolHref } from '../groupToolHref';
import { Field } from './Field';
import { type GroupFields, isBadCap } from './groupValues';
import { SettingSwitch } from './SettingSwitch';

interface MoreFieldsProps extends GroupFields {
  group: Group;
  onOpenTopics?: () => void;
}

export function MoreFields({ group, onOpenTopics, ...fields }: MoreFieldsProps) {
  const { values, offers, set } = fields;
  const { groupSettings: words, createGroup, p17Groups, chat } = useStrings();
  const { endsOn, endsHelp, endsPaidToo, noEnd } = p17Groups.settings;
  const router = useRouter();
  // Taken once, so the date box gets the same `Date` object on each render while this view stays
  // mounted.
  const [today] = useState(() => new Date());
  // The caller's own way to the topics goes first; without one, the topics open as a route.
  const openTopics =
    onOpenTopics ?? (() => router.push(groupToolHref(group.communityId, group.id, 'topics')));
  // An empty string stands for no end and is sent as null. A chosen day is sent as its last second
  // at +05:30, which is 18:29:59 UTC.
  const clear = values.endsOn ? (
    <Button variant="mini" title={noEnd} onPress={() => set({ endsOn: '' })} />
  ) : null;
  // The hint about paid groups and the topics button read the saved `group`, not the form: after
  // the topics switch is turned on, its button appears only once that is saved. The boxes keep
  // digits only. In the pinning box "0" is saved as null, just like an empty box. Seats are null
  // for a group that is no mastermind, and their box is then left out.
  return (
    <Stack>
      <FormCard>
        {offers.endDate ? (
          <FormRow
            label={endsOn}
            hint={group.joinMode === 'payment' ? `${endsHelp} ${endsPaidToo}` : endsHelp}
            labelAction={clear}
          >
            <DateBox
              label={endsOn}
              placeholder={noEnd}
              minimumDate={today}
              value={values.endsOn}
              onChange={(day) => set({ endsOn: day })}
            />
          </FormRow>
        ) : null}
        {offers.memberCap ? (
          <Field
            label={words.memberCap}
            hint={words.memberCapHint}
            placeholder={words.noLimit}
            error={isBadCap(values.memberCap) && chat.about.limitBad}
            keyboardType="number-pad"
            maxLength={6}
            value={values.memberCap}
            onChangeText={(text) => set({ memberCap: digitsOnly(text) })}
          />
        ) : null}
        {values.seats === null ? null : (
          <Field
            label={createGroup.seats}
            hint={words.memberCapHint}
            error={isBadSeats(values.seats) && createGroup.missing.seats}
            keyboardType="number-pad"
            maxLength={3}
            value={values.seats}
            onChangeText={(text) => set({ seats: digitsOnly(text) })}
          />
        )}
        <Field
          label={words.autoPin}
          hint={words.autoPinHint}
          placeholder={words.slow(0)}
          keyboardType="number-pad"
          maxLength={4}
          value={values.autoPinReactions}
          onChangeText={(text) => set({ autoPinReactions: digitsOnly(text) })}
        />
      </FormCard>
      <FormCard>
        <SettingSwitch {...fields} name="listedOnProfile" />
        <SettingSwitch {...fields} name="manualInvitesAllowed" />
        <SettingSwitch {...fields} name="commentsEnabled" />
        <SettingSwitch {...fields} name="topicsEnabled" />
        {group.settings.topicsEnabled ? (
          <Button small variant="secondary" title={words.seeTopics} onPress={openTopics} />
        ) : null}
      </FormCard>
    </Stack>
  );
}
