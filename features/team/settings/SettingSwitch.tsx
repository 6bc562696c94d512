/*
 * Draws one on/off field of the form as a row with a toggle; `name` picks both its words and its
 * value.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Toggle } from '@/kit/choices/Toggle';
import type { groupSettings } from '@/strings/en/groupSettings';

import type { GroupFields } from './groupValues';
import { SettingRow } from './SettingRow';

interface SettingSwitchProps extends Pick<GroupFields, 'values' | 'set'> {
  name: keyof typeof groupSettings.switches;
  meta?: string;
}

export function SettingSwitch({ values, set, name, meta }: SettingSwitchProps) {
  // Typed more widely because `meta` may be absent from a switch's words; the caller's `meta` goes
  // first.
  const words: { title: string; meta?: string } = useStrings().groupSettings.switches[name];
  return (
    <SettingRow title={words.title} meta={meta ?? words.meta ?? ''}>
      <Toggle
        accessibilityLabel={words.title}
        value={values[name]}
        onValueChange={(on) => set({ [name]: on })}
      />
    </SettingRow>
  );
}
