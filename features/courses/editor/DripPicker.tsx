/*
 * Lets the user choose when something is released, and shows a number field or a date field when
 * the choice needs one. It is fully controlled: each change hands the parent a whole new DripPick.
 * Only the changed field is replaced, so a typed "7" days is still there after switching to a date
 * and back.
 */
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { FormRow } from '@/kit/fields/FormRow';
import { DateBox } from '@/kit/forms/DateBox';
import { Pills } from '@/kit/forms/Pills';

import type { DripChoice } from '../drip';
import type { DripPick } from './dripPick';
import { NumberRow } from './NumberRow';

interface DripPickerProps {
  value: DripPick;
  onChange: (value: DripPick) => void;
  /** What the choice comes to, in words. */
  meaning: string;
  /** Without it there is nothing to inherit from. */
  inheritLabel?: string;
}

/**
 * The order here is the order of the pills. The literal types let each key look up its own label
 * in the drip strings.
 */
const RULES = ['immediate', 'after_days', 'on_date'] as const;

export function DripPicker({ value, onChange, meaning, inheritLabel }: DripPickerProps) {
  const { drip } = useStrings().courseEditor;
  const options: { key: DripChoice; label: string }[] = RULES.map((key) => ({ key, label: drip[key] }));
  return (
    <View style={{ gap: 18 }}>
      <FormRow label={drip.label} hint={meaning}>
        <Pills
          options={inheritLabel ? [{ key: 'inherit', label: inheritLabel }, ...options] : options}
          value={value.choice}
          onChange={(choice) => onChange({ ...value, choice })}
        />
      </FormRow>
      {value.choice === 'after_days' ? (
        <NumberRow label={drip.days} value={value.days} onChange={(days) => onChange({ ...value, days })} />
      ) : null}
      {value.choice === 'on_date' ? (
        <FormRow label={drip.day}>
          <DateBox label={drip.day} value={value.day} onChange={(day) => onChange({ ...value, day })} />
        </FormRow>
      ) : null}
    </View>
  );
}
