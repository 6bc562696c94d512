/*
 * Draws the optional part of a challenge form behind a "more options" fold: rules, details,
 * posting time, weekly repeat and a list of planned days. It holds no state of its own. Values
 * come in through text, and each edit goes out through onChange as a partial change that the owner
 * has to merge. Edits to a single day are turned into a whole new templates array first.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { DetailsField } from '@/features/studio/details/DetailsField';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { MoreOptions } from '@/kit/forms/MoreOptions';

import { type ChallengeText, CHECKINS, type DayText } from './challengeForm';

interface ChallengeExtrasProps {
  communityId: string;
  text: ChallengeText;
  /**
   * Receives only the fields that changed, so the owner must lay them over its current text and
   * not replace it.
   */
  onChange: (change: Partial<ChallengeText>) => void;
}

/** What a challenge can do without: its rules, its rhythm, and plans for single days. */
export function ChallengeExtras({ communityId, text, onChange }: ChallengeExtrasProps) {
  const {
    growth: { challenge },
    formsLayout,
  } = useStrings();
  const words = challenge.creator;
  const { templates } = text;
  // Days carry no id, so a row is addressed by its place in the array. The edited day is copied
  // and the others are passed on as they are; the old array is never changed in place.
  const editDay = (place: number, change: Partial<DayText>) =>
    onChange({ templates: templates.map((day, each) => (each === place ? { ...day, ...change } : day)) });
  // The number follows the last row of the list: after '4' comes '5'. With no rows, or a last row
  // whose number is empty, Number gives 0 and the new day is '1'.
  const addDay = () => {
    const day = String(Number(templates.at(-1)?.day ?? 0) + 1);
    // The day starts with the check-in chosen for the whole challenge at this moment; a later
    // change of that choice does not reach rows already added.
    const next = { day, title: '', prompt: '', checkin: text.checkin, aiLabel: false };
    onChange({ templates: [...templates, next] });
  };
  // Day numbers stay text while typed, and non-digits are dropped, so '1a2' becomes '12'. In the
  // chips of a day, 'ai' switches on and off by itself, while picking a check-in replaces the one
  // before.
  return (
    <MoreOptions title={formsLayout.moreOptions}>
      <FormRow optional label={challenge.rules}>
        <RowInput
          multiline
          aria-label={challenge.rules}
          value={text.rules}
          onChangeText={(rules) => onChange({ rules })}
          maxLength={2000}
        />
      </FormRow>
      <DetailsField
        communityId={communityId}
        kind="challenge"
        title={text.title}
        value={text.details}
        onChange={(details) => onChange({ details })}
      />
      <FormRow label={words.postAt}>
        <DateTimeField
          bare
          mode="time"
          label={words.postAt}
          value={text.postAt}
          onChange={(postAt) => onChange({ postAt })}
        />
      </FormRow>
      <SwitchFormRow
        label={words.weekly}
        on={text.repeatWeekly}
        onToggle={(repeatWeekly) => onChange({ repeatWeekly })}
      />
      {templates.map((day, place) => (
        <FormRow
          key={place}
          label={words.dayField}
          labelAction={
            <FieldAction
              icon={null}
              title={words.remove}
              onPress={() => onChange({ templates: templates.toSpliced(place, 1) })}
            />
          }
        >
          <View style={styles.day}>
            <View style={styles.number}>
              <RowInput
                aria-label={words.dayField}
                keyboardType="number-pad"
                value={day.day}
                onChangeText={(number) => editDay(place, { day: number.replaceAll(/\D/g, '') })}
                maxLength={3}
              />
            </View>
            <View style={styles.half}>
              <RowInput
                aria-label={words.dayTitle}
                placeholder={words.dayTitle}
                value={day.title}
                onChangeText={(title) => editDay(place, { title })}
                maxLength={80}
              />
            </View>
          </View>
          <View style={styles.asked}>
            <RowInput
              aria-label={words.prompt}
              placeholder={words.prompt}
              value={day.prompt}
              onChangeText={(prompt) => editDay(place, { prompt })}
              maxLength={200}
            />
          </View>
          <ToolChips
            options={[
              ...CHECKINS.map((key) => ({ key, label: words.checkins[key] })),
              { key: 'ai' as const, label: challenge.madeWithAi },
            ]}
            isOn={(key) => (key === 'ai' ? day.aiLabel : key === day.checkin)}
            onPick={(key) => editDay(place, key === 'ai' ? { aiLabel: !day.aiLabel } : { checkin: key })}
          />
        </FormRow>
      ))}
      <Button variant="quiet" kitIcon="plus" title={words.addDay} onPress={addDay} />
    </MoreOptions>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1, minWidth: 0 },
  day: { flexDirection: 'row', gap: 10, marginBottom: 8 },
  number: { width: 64 },
  asked: { marginBottom: 8 },
});
