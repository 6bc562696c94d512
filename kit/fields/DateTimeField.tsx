import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { type DateMode, fieldLabel } from '../dates/fieldDate';
import { pickMoment } from '../dates/pickMoment';
import { useFieldFill } from './fieldLook';
import { KitIcon } from '../icons/KitIcon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { radius, space } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';

interface DateTimeFieldProps {
  /** The value as the text of a field; empty for none. */
  value: string;
  onChange: (value: string) => void;
  mode?: DateMode;
  label?: string;
  placeholder?: string;
  hint?: string;
  /** The smaller box of form rows. */
  bare?: boolean;
  minimumDate?: Date;
  /**
   * The value that an empty field's picker begins with. For an end it is "23:59": who picks its day means all of it, and
   * late in the evening the usual next hour is midnight before that day.
   */
  opensAt?: string;
}

/** A day, a time, or both, picked in a window. */
export function DateTimeField({
  value,
  onChange,
  mode = 'datetime',
  label,
  placeholder,
  hint,
  bare = false,
  minimumDate,
  opensAt = '',
}: DateTimeFieldProps) {
  const { c } = useTheme();
  const fill = useFieldFill();
  const { common } = useStrings();
  const shown = fieldLabel(value, mode);
  const empty = placeholder ?? (mode === 'time' ? common.pickTime : common.pickDate);
  const pick = async () => {
    const picked = await pickMoment(value || opensAt, mode, minimumDate);
    if (picked) onChange(picked);
  };
  return (
    <View style={{ gap: space[2] }}>
      {label && !bare ? <Text style={[typeStyle('label'), { color: c.meta }]}>{label}</Text> : null}
      <Press
        role="button"
        aria-label={[label, shown ?? empty].filter(Boolean).join(', ')}
        onPress={pick}
        style={[styles.box, bare && styles.bare, { backgroundColor: fill }]}
      >
        <Text
          weight={shown ? undefined : 'medium'}
          style={[typeStyle('field'), styles.value, { color: shown ? c.ink : c.ink3 }]}
        >
          {shown ?? empty}
        </Text>
        <KitIcon name={mode === 'time' ? 'clock' : 'cal'} size="s" color={c.ink3} />
      </Press>
      {hint ? <Text style={[typeStyle('metaTight'), { color: c.meta, marginTop: 2 }]}>{hint}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[3],
    minHeight: 54,
    paddingHorizontal: space[4],
    borderRadius: radius.md,
    borderCurve: 'continuous',
  },
  bare: { minHeight: 50, gap: 8, paddingHorizontal: 14 },
  value: { flex: 1, minWidth: 0 },
});
