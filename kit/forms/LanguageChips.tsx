import { View } from 'react-native';

import { AVAILABLE_LANGUAGES, languageName } from '@/core/locale/languages';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';

import { Chip } from '../choices/Chip';
import { FormRow } from '../fields/FormRow';

/** The languages that something is taught in, in the order in which they were picked. */
export function LanguageChips({
  value,
  onChange,
}: {
  value: readonly string[];
  onChange: (codes: string[]) => void;
}) {
  const locale = useLocale();
  const { label } = useStrings().p17Selling.languages;
  return (
    <FormRow label={label} optional>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 4 }}>
        {AVAILABLE_LANGUAGES.map((code) => {
          const on = value.includes(code);
          return (
            <Chip
              key={code}
              label={languageName(code, locale)}
              selected={on}
              onPress={() => onChange(on ? value.filter((one) => one !== code) : [...value, code])}
            />
          );
        })}
      </View>
    </FormRow>
  );
}
