/*
 * Shows a day or a time as words and opens a picker when they are pressed. It keeps no state: the
 * value is a plain string owned by the caller, and a picked one goes out through onChange.
 */
import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { fieldLabel } from '@/kit/dates/fieldDate';
import { pickMoment } from '@/kit/dates/pickMoment';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { fmtDate, fmtTime } from '../answers';

interface BareDateFieldProps {
  /** "2026-03-09" or "19:05"; empty for none. */
  value: string;
  onChange: (value: string) => void;
  mode: 'date' | 'time';
  label: string;
  /** Says a date in the caller's own words. */
  format?: (value: string) => string;
  weekday?: boolean;
  /** The value that an empty field's picker begins with. */
  opensAt?: string;
  minimumDate?: Date;
}

/**
 * A time ignores format and weekday. For a date the caller's format wins, even with an empty text;
 * then comes the label with the weekday, if asked for, and fmtDate when that label is empty.
 */
function wordsOf({ value, mode, format, weekday }: BareDateFieldProps) {
  if (mode === 'time') return fmtTime(value);
  return format?.(value) ?? ((weekday && fieldLabel(value, 'date')) || fmtDate(value));
}

/** A day or a time as plain words, which open a picker. */
export function BareDateField(props: BareDateFieldProps) {
  const { value, onChange, mode, label, opensAt = '', minimumDate } = props;
  const { c } = useTheme();
  const { common } = useStrings();
  const shown = value ? wordsOf(props) : mode === 'time' ? common.pickTime : common.pickDate;
  const pick = async () => {
    // The current value goes before opensAt, which therefore counts only for an empty field. When
    // nothing was picked, the answer stays as it was.
    const picked = await pickMoment(value || opensAt, mode, minimumDate);
    if (picked) onChange(picked);
  };
  return (
    <Press role="button" aria-label={`${label}: ${shown}`} onPress={pick} style={styles.field}>
      <Text style={[typeStyle('field'), { color: value ? c.ink : c.ink3 }]}>{shown}</Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  field: { flexGrow: 1, flexShrink: 1, minHeight: 48, justifyContent: 'center' },
});
