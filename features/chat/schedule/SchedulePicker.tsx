/*
 * Lets one choose a day and a time and hands them over as one date when the button is pressed. Day
 * and minutes are kept apart and joined anew on each draw, so chips and wheels can change one
 * without the other. What has gone by is judged against a current time on every draw, which turns
 * off chips, the summary and the button as time passes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { DateWheel } from './DateWheel';
import { Pick } from './Pick';
import { clockWords, dayWords, goesOutWords } from './goesOutWords';
import { at, isSameDay, minutesOf, minutesOn, PRESETS, startOfDay } from './scheduleTimes';
import { timeGone } from './timeGone';
import { TimeWheel } from './TimeWheel';

/**
 * Nothing is reported while choosing: onPick runs on the set button alone. The clear button needs
 * both onClear and clearLabel.
 */
export interface SchedulePickerProps {
  value: Date | null;
  onPick: (when: Date) => void;
  onClear?: () => void;
  clearLabel?: string;
}

/** The first usual time that is still to come, today or tomorrow. */
const firstTime = () =>
  [0, 1]
    .flatMap((later) => PRESETS.map((preset) => at(startOfDay(later), preset)))
    .find((each) => !timeGone(each))!;

export function SchedulePicker({ value, onPick, onClear, clearLabel }: SchedulePickerProps) {
  const { c } = useTheme();
  const { feed, postLines, chatLines } = useStrings();
  const words = feed.sched;
  const { locale } = chatLines;
  // A time may run out while the sheet is open, and today become yesterday.
  const now = useNow();
  // Read once, when the picker mounts. A planned time that has gone by is replaced by the first
  // usual one; a later change of value is not followed.
  const [start] = useState(() => (value && !timeGone(value) ? value : firstTime()));
  const [day, setDay] = useState(() => startOfDay(0, start));
  const [minutes, setMinutes] = useState(() => minutesOf(start));
  const [wheel, setWheel] = useState<'day' | 'time' | null>(null);

  // Worked out from now on each draw, while day stays the date that was picked. After midnight a
  // day picked as tomorrow is therefore the one under today. The chip for today turns off only
  // when all presets and minute 1425, which is 23:45, have passed.
  const days = [startOfDay(0, new Date(now)), startOfDay(1, new Date(now))];
  // Any day but these two lights the third chip, which then shows the date itself.
  const isOther = !days.some((each) => isSameDay(each, day));
  const isUsual = PRESETS.some((preset) => preset === minutes);
  const when = at(day, minutes);
  // Gone can become true with no press at all; then the summary turns to a warning and the button
  // is disabled.
  const isGone = timeGone(when, now);
  // One wheel at most is open: opening the other closes this one, and a second press closes it.
  const toggle = (which: 'day' | 'time') => setWheel(wheel === which ? null : which);
  // The minutes pass through minutesOn together with the new day, because a time that suits one
  // day may not suit another. Chips and the day wheel both come through here.
  const pickDay = (next: Date) => {
    setDay(next);
    setMinutes(minutesOn(next, minutes));
  };
  const label = (text: string) => (
    <Text style={[typeStyle('label'), styles.label, { color: c.meta }]}>{text}</Text>
  );

  return (
    <View style={styles.picker}>
      <View role="radiogroup" aria-label={words.pickDate}>
        {label(words.pickDate)}
        <View style={styles.chips}>
          {days.map((each, later) => (
            <Pick
              key={each.getTime()}
              label={later ? words.tomorrow : words.today}
              on={isSameDay(each, day)}
              off={
                !later &&
                PRESETS.every((preset) => timeGone(at(each, preset), now)) &&
                timeGone(at(each, 1425), now)
              }
              onPress={() => {
                pickDay(each);
                // The wheel's column takes its place only when it mounts. Left open, it would
                // still stand on the old day.
                if (wheel === 'day') setWheel(null);
              }}
            />
          ))}
          <Pick
            label={isOther ? dayWords(day, locale) : words.otherDay}
            on={isOther}
            onPress={() => toggle('day')}
          />
        </View>
      </View>
      {wheel === 'day' ? <DateWheel from={days[0]!} day={day} locale={locale} onChange={pickDay} /> : null}
      <View role="radiogroup" aria-label={words.time}>
        {label(words.time)}
        <View style={styles.chips}>
          {PRESETS.map((preset) => (
            <Pick
              key={preset}
              half
              label={clockWords(at(day, preset))}
              on={preset === minutes}
              off={timeGone(at(day, preset), now)}
              onPress={() => {
                // A preset sets the minutes directly and closes the time wheel, while turning the
                // wheel leaves it open. If the wheel lands on a preset, that chip lights up
                // instead of the last one.
                setMinutes(preset);
                if (wheel === 'time') setWheel(null);
              }}
            />
          ))}
          <Pick
            half
            label={isUsual ? words.otherTime : clockWords(when)}
            on={!isUsual}
            onPress={() => toggle('time')}
          />
        </View>
      </View>
      {wheel === 'time' ? <TimeWheel minutes={minutes} onChange={setMinutes} /> : null}
      <View style={styles.foot}>
        <View aria-live="polite" style={styles.summary}>
          <KitIcon name="clock" size="s" color={isGone ? c.danger : c.primary} />
          <Text style={[typeStyle('item'), { color: isGone ? c.danger : c.ink2 }]}>
            {isGone ? words.gone : postLines.goesOut(goesOutWords(when, locale))}
          </Text>
        </View>
        <Button title={words.set} disabled={isGone} onPress={() => onPick(when)} />
        {onClear && clearLabel ? <Button variant="quiet" title={clearLabel} onPress={onClear} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { gap: 18 },
  label: { marginBottom: 8, marginLeft: 4 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  foot: { gap: 8 },
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 32,
  },
});
