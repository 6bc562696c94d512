/*
 * Draws the cards of the settings form: about, welcome, visibility and quiet hours. They are
 * controlled: what they show comes from values, and a change goes out through set as an object
 * holding just the changed field. The cards therefore count on set to keep the other fields. The
 * one piece of state here is whether the topic sheet is open.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { TopicTiles } from '@/kit/choices/TopicTiles';
import { FormCard } from '@/kit/fields/FormCard';
import { FormPair } from '@/kit/fields/FormPair';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { DateBox } from '@/kit/forms/DateBox';
import { LanguageChips } from '@/kit/forms/LanguageChips';
import { Sheet } from '@/kit/sheet/Sheet';
import { useNicheLabel } from '@/shell/niche/nicheWords';

import type { SettingsFields } from './settingsValues';

export function AboutCard({ values, set }: SettingsFields) {
  const words = useStrings().settings;
  const nicheLabel = useNicheLabel();
  // Kept apart from values, so opening or closing the sheet does not count as a change to the
  // settings.
  const [choosing, setChoosing] = useState(false);
  // The name is measured without outer spaces, so " A " has length 1 and shows the error, while
  // "Al" passes. The error is display alone: the short name still goes to set, and whatever saves
  // the form has to check it itself.
  return (
    <FormCard>
      <FormRow label={words.name} error={values.name.trim().length < 2 && words.nameShort}>
        <RowInput
          label={words.name}
          maxLength={60}
          value={values.name}
          onChangeText={(name) => set({ name })}
        />
      </FormRow>
      <FormRow label={words.description} optional>
        <RowInput
          multiline
          label={words.description}
          maxLength={2000}
          value={values.description}
          onChangeText={(description) => set({ description })}
        />
      </FormRow>
      <FormRow
        chevron
        label={words.topic}
        value={values.niche && nicheLabel(values.niche)}
        placeholder={words.topicNone}
        onPress={() => setChoosing(true)}
      />
      <LanguageChips value={values.languages} onChange={(languages) => set({ languages })} />
      <Sheet open={choosing} tall title={words.topic} onClose={() => setChoosing(false)}>
        <TopicTiles
          single
          picked={values.niche ? [values.niche] : []}
          onToggle={(niche) => {
            // One topic is all that can be held, so the pick replaces the former one and the sheet
            // closes at once.
            set({ niche });
            setChoosing(false);
          }}
        />
      </Sheet>
    </FormCard>
  );
}

export function WelcomeCard({ values, set }: SettingsFields) {
  const words = useStrings().settings;
  return (
    <FormCard>
      <FormRow label={words.welcome} hint={words.welcomeHint} optional>
        <RowInput
          multiline
          label={words.welcome}
          placeholder={words.welcomePlaceholder}
          maxLength={2000}
          value={values.welcomeMessage}
          onChangeText={(welcomeMessage) => set({ welcomeMessage })}
        />
      </FormRow>
    </FormCard>
  );
}

/**
 * The two switches store their state in opposite ways. Listing is kept as shown, but the member
 * count is kept as hidden, so it is inverted on the way in and again on the way out:
 * memberCountHidden false draws the switch on, and turning it off passes shown as false and stores
 * true. Dropping one of the two inversions would make the switch work backwards.
 */
export function SeenCard({ values, set }: SettingsFields) {
  const { settings: words, p17Settings } = useStrings();
  const { growth } = p17Settings;
  return (
    <FormCard title={words.who}>
      <SwitchRow
        title={words.listed}
        meta={values.listedInSearch ? words.listedOn : words.listedOff}
        on={values.listedInSearch}
        onChange={(listedInSearch) => set({ listedInSearch })}
      />
      <SwitchRow
        title={growth.memberCount}
        meta={values.memberCountHidden ? growth.memberCountOff : growth.memberCountOn}
        on={!values.memberCountHidden}
        onChange={(shown) => set({ memberCountHidden: !shown })}
      />
    </FormCard>
  );
}

/**
 * The times are shown only while quiet is on. Switching it off sends quiet alone and does not
 * touch start or end, so this card clears neither of them.
 */
export function QuietCard({ values, set }: SettingsFields) {
  const words = useStrings().settings;
  return (
    <FormCard>
      <SwitchRow
        title={words.quiet}
        meta={values.quiet ? words.quietOn : words.quietOff}
        on={values.quiet}
        onChange={(quiet) => set({ quiet })}
      />
      {values.quiet ? (
        <FormPair>
          <FormRow label={words.from}>
            <DateBox
              mode="time"
              label={words.from}
              value={values.start}
              onChange={(start) => set({ start })}
            />
          </FormRow>
          <FormRow label={words.to}>
            <DateBox mode="time" label={words.to} value={values.end} onChange={(end) => set({ end })} />
          </FormRow>
        </FormPair>
      ) : null}
    </FormCard>
  );
}
