import { View } from 'react-native';

import { displayClock } from '@/core/locale/displayClock';

import { Chip } from '../choices/Chip';
import { FieldBox } from '../fields/FieldBox';
import { RowInput } from '../fields/RowInput';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useState } from 'react';

interface TimeInputProps {
  value: Date;
  onChange: (time: Date) => void;
  label: string;
}

const two = (value: number) => String(value).padStart(2, '0');

/** What people call this half of the day at the hour that stands there. */
const halfOf = (hour: number, pm: boolean) =>
  displayClock()
    ?.clock('', (hour % 12) + (pm ? 12 : 0))
    .trim() ?? (pm ? 'pm' : 'am');

/** Hours and minutes to type, and the half of the day to choose. */
export function TimeInput({ value, onChange, label }: TimeInputProps) {
  const [hours, setHours] = useState(String(value.getHours() % 12 || 12));
  const [minutes, setMinutes] = useState(two(value.getMinutes()));
  const afternoon = value.getHours() >= 12;
  const change = (hour: number, minute: number, pm: boolean) => {
    const next = new Date(value);
    next.setHours((hour % 12) + (pm ? 12 : 0), minute, 0, 0);
    onChange(next);
  };
  const typed = (text: string, most: number) => {
    const digits = text.replace(/\D/g, '').slice(-2);
    return Number(digits) > most ? digits.slice(-1) : digits;
  };
  const digit = { ...typeStyle('money'), textAlign: 'center' } as const;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 }}>
      <FieldBox style={{ width: 76 }}>
        <RowInput
          aria-label={`${label}, 1–12`}
          inputMode="numeric"
          selectTextOnFocus
          value={hours}
          onChangeText={(text) => {
            const next = typed(text, 12);
            setHours(next);
            if (Number(next)) change(Number(next), value.getMinutes(), afternoon);
          }}
          onBlur={() => setHours(String(value.getHours() % 12 || 12))}
          style={digit}
        />
      </FieldBox>
      <Text style={typeStyle('money')}>:</Text>
      <FieldBox style={{ width: 76 }}>
        <RowInput
          aria-label={`${label}, 0–59`}
          inputMode="numeric"
          selectTextOnFocus
          value={minutes}
          onChangeText={(text) => {
            const next = typed(text, 59);
            setMinutes(next);
            change(value.getHours(), Number(next), afternoon);
          }}
          onBlur={() => setMinutes(two(value.getMinutes()))}
          style={digit}
        />
      </FieldBox>
      <View role="radiogroup" style={{ gap: 4 }}>
        {[false, true].map((pm) => (
          <Chip
            key={String(pm)}
            variant="radio"
            label={halfOf(value.getHours(), pm)}
            selected={pm === afternoon}
            onPress={() => change(value.getHours(), value.getMinutes(), pm)}
          />
        ))}
      </View>
    </View>
  );
}
