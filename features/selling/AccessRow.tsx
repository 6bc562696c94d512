/*
 * Draws one form row that sets how long buyers keep a group, with a switch between for good and a
 * number of days. The parent owns the stored length, while the row keeps the typed text itself, so
 * a length that is not valid yet can stand in the field. Such a text turns the row to its error
 * state and is not passed on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { InFieldBoxContext } from '@/kit/contexts';
import { digitsOnly } from '@/kit/fields/digits';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Segmented } from '@/kit/choices/Segmented';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { isAccessLength, MOST_DAYS } from './includedGroups';

/**
 * The length that is offered when there is none to start from.
 */
const FIRST_DAYS = 30;

interface AccessRowProps {
  /** The group's name. */
  name: string;
  /**
   * Null means for good.
   */
  days: number | null;
  /** When the product begins, for one that begins later than it is sold. */
  startsAt?: string | null;
  /** Called with lengths that can be stored alone. */
  onChange: (days: number | null) => void;
}

/** How long buyers keep a group: for good, or for a number of days. */
export function AccessRow({ name, days, startsAt, onChange }: AccessRowProps) {
  const { c } = useTheme();
  const { includedEditor: words, formsEvents } = useStrings();
  // Read only when the row mounts: later changes of `days` do not reach the text, so a parent that
  // wants it drawn anew must change the row's key. Both null and 0 start at 30.
  const [text, setText] = useState(String(days || FIRST_DAYS));
  const forLife = days === null;
  const typed = Number(text);
  const wrong = !forLife && !isAccessLength(typed);
  // Tells from when the days count: from the product's start if it has one, otherwise from the
  // purchase.
  const counted = startsAt ? words.fromStart(shortDate(startsAt)) : words.fromPurchase;

  // The text outlives a switch to for good, so 45 typed before comes back as 45 days. An empty
  // field reads as 0 and gives 30, and the length passed on is held between 1 and `MOST_DAYS`.
  const choose = (kind: 'life' | 'days') =>
    onChange(kind === 'life' ? null : Math.min(MOST_DAYS, Math.max(1, typed || FIRST_DAYS)));
  // The field takes whatever digits are typed, but the parent hears only of lengths that
  // `isAccessLength` accepts. Until then it keeps the last accepted one.
  const type = (next: string) => {
    const digits = digitsOnly(next);
    setText(digits);
    if (isAccessLength(Number(digits))) onChange(Number(digits));
  };
  return (
    <FormRow
      label={formsEvents.accessFor(name)}
      error={wrong}
      hint={forLife ? words.forLifeHint : wrong ? words.daysRange : counted}
    >
      <View style={styles.field}>
        <View style={{ width: 190 }}>
          <Segmented
            kind="value"
            label={name}
            options={[
              { key: 'life', label: words.forLife },
              { key: 'days', label: words.days },
            ]}
            value={forLife ? 'life' : 'days'}
            onChange={choose}
          />
        </View>
        {forLife ? null : (
          <View style={[styles.days, { backgroundColor: c.inset }]}>
            <InFieldBoxContext.Provider value>
              <RowInput
                label={words.days}
                value={text}
                onChangeText={type}
                keyboardType="number-pad"
                inputMode="numeric"
                maxLength={4}
                aria-invalid={wrong}
                style={styles.input}
              />
            </InFieldBoxContext.Provider>
            <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.daysUnit}</Text>
          </View>
        )}
      </View>
    </FormRow>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  days: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 38,
    paddingHorizontal: 12,
    borderRadius: 10,
    borderCurve: 'continuous',
  },
  input: { width: 44, flexGrow: 0, flexShrink: 0, flexBasis: 'auto', minHeight: 38, paddingVertical: 0 },
});
