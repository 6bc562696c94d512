/*
 * Edits the optional facts of one sign: colour, number, good time, and a rating and a note for
 * each area. It keeps no state of its own; each field merges its change into `value` and hands the
 * full draft to `onChange`. The number stays text here and the ratings are numbers or null, as
 * `detailsOf` expects when it makes the post.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormRow } from '@/kit/fields/FormRow';
import { Pills } from '@/kit/forms/Pills';

import { AREAS } from './areas';
import type { HoroscopeDetailsDraft } from './horoscopeForm';

/**
 * The pills work with text keys, so a rating is turned into text to show it and back into a number
 * when it is picked.
 */
const RATINGS = ['1', '2', '3', '4', '5'].map((key) => ({ key, label: key }));

/**
 * The caller must store what `onChange` gives and pass it back as `value`, or the typing will not
 * show.
 */
interface SignDetailsProps {
  value: HoroscopeDetailsDraft;
  onChange: (value: HoroscopeDetailsDraft) => void;
}

/** What can be told of a sign beside its text. */
export function SignDetails({ value, onChange }: SignDetailsProps) {
  const { horoscopeForm: words, horoscopePage } = useStrings();
  const { areas, levels } = horoscopePage;
  // Starts from the `value` of this render, so two calls in one event would not see each other's
  // change; put both fields into one call. The number field keeps digits alone, two at most:
  // "1a23" becomes "12". Pressing the chosen rating again gives null, which is the way to clear
  // it, and `String(null)` matches no pill. A note is spread over `value.notes`, so the notes of
  // the other areas stay.
  const set = (fields: Partial<HoroscopeDetailsDraft>) => onChange({ ...value, ...fields });
  return (
    <>
      <View style={styles.pair}>
        <View style={styles.half}>
          <FormRow label={words.luckyColour}>
            <FieldInput
              maxLength={30}
              placeholder={words.luckyColourPh}
              value={value.colour}
              onChangeText={(colour) => set({ colour })}
            />
          </FormRow>
        </View>
        <View style={styles.half}>
          <FormRow label={words.luckyNumber}>
            <FieldInput
              keyboardType="number-pad"
              placeholder={words.luckyNumberPh}
              value={value.number}
              onChangeText={(typed) => set({ number: typed.replace(/\D/g, '').slice(0, 2) })}
            />
          </FormRow>
        </View>
      </View>
      <FormRow optional label={words.goodTime}>
        <FieldInput
          maxLength={30}
          placeholder={words.goodTimePh}
          value={value.bestTime}
          onChangeText={(bestTime) => set({ bestTime })}
        />
      </FormRow>
      {AREAS.map((area) => (
        <FormRow
          key={area}
          optional
          label={areas[area]}
          hint={levels[(value[area] ?? 0) - 1] ?? words.ratingHint}
        >
          <Pills
            columns={5}
            options={RATINGS}
            value={String(value[area])}
            onChange={(key) => set({ [area]: Number(key) === value[area] ? null : Number(key) })}
          />
        </FormRow>
      ))}
      {AREAS.map((area) => (
        <FormRow key={area} optional label={words.areaNote(areas[area])}>
          <FieldInput
            maxLength={200}
            placeholder={words.areaNoteHint}
            value={value.notes?.[area] ?? ''}
            onChangeText={(note) => set({ notes: { ...value.notes, [area]: note } })}
          />
        </FormRow>
      ))}
    </>
  );
}

/**
 * `minWidth: 0` lets both halves shrink to equal widths instead of being held open by their
 * content.
 */
const styles = StyleSheet.create({ pair: { flexDirection: 'row', gap: 12 }, half: { flex: 1, minWidth: 0 } });
