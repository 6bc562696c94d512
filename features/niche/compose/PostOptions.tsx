/*
 * Draws the settings of a post as switches and a row of radio chips. It keeps no state: the parent
 * passes the current choices in, and each press reports just the changed field through `onChange`
 * for the parent to merge.
 */
import type { ReactNode } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';

export interface PostChoices {
  notify: boolean;
  /** Undefined as long as the group's own setting holds. */
  comments?: boolean;
  pin: boolean;
  paidPartnership: boolean;
  /** Undefined for never. */
  archiveHours?: number;
}

interface PostOptionsProps {
  /**
   * A switch is either on or off, so the parent has to settle the undefined `comments` into a
   * boolean first.
   */
  choices: PostChoices & { comments: boolean };
  /**
   * A change may carry `archiveHours: undefined` as a real key. It means "never", so a merge must
   * let it overwrite the earlier hours.
   */
  onChange: (changes: Partial<PostChoices>) => void;
  canPin: boolean;
  /** Members hear of what is posted where they only read, not of talk. */
  canTell: boolean;
  /** The first row. */
  children: ReactNode;
}

/** How a post goes out, and how long it stays. */
export function PostOptions({ choices, onChange, canPin, canTell, children }: PostOptionsProps) {
  const { feed, formsEvents, newPost } = useStrings();
  // `archiveHours` is excluded because it is a number, not a flag. The computed key turns
  // `toggle('pin', ...)` into `{ pin: on }`.
  const toggle = (name: Exclude<keyof PostChoices, 'archiveHours'>, label: string, hint: string) => (
    <SwitchFormRow
      label={label}
      value={hint}
      on={choices[name]}
      onToggle={(on) => onChange({ [name]: on })}
    />
  );
  // "Never" goes first with undefined hours, so the plain `===` below selects it when no archive
  // time is set. The labels serve as keys and have to differ.
  const stays = [{ hours: undefined, label: feed.archiveNever }, ...feed.archiveChoices];
  return (
    <FormCard>
      {children}
      {canTell
        ? toggle(
            'notify',
            formsEvents.tellMembers,
            choices.notify ? newPost.notifyOn : formsEvents.tellMembersOff,
          )
        : null}
      {toggle('comments', feed.allowComments, newPost.commentsHint)}
      {canPin ? toggle('pin', feed.pinAfter, newPost.pinHint) : null}
      {toggle('paidPartnership', newPost.paid, newPost.paidHint)}
      <FormRow label={feed.archiveAfter} hint={feed.archiveHint}>
        <ChipRow wrap>
          {stays.map(({ hours, label }) => (
            <Chip
              key={label}
              variant="radio"
              label={label}
              selected={hours === choices.archiveHours}
              onPress={() => onChange({ archiveHours: hours })}
            />
          ))}
        </ChipRow>
      </FormRow>
    </FormCard>
  );
}
