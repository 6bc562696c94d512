/*
 * Edits a phone number as a country and a national part, both held by the parent. What is typed
 * goes through `write`, which uses the number routines once they are loaded and a simpler cut of
 * the digits before that. When they arrive, the value held by then is written again and reported.
 * Digits that a full field refuses are remembered, since later ones may show that the number began
 * with a calling code.
 */
import { type Ref, useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { TextField, type TextFieldProps } from '@/kit/fields/TextField';
import { useTheme } from '@/kit/theme/useTheme';

import { CountrySheet } from './CountrySheet';
import { Flag } from './Flag';
import { capDigits, DEFAULT_COUNTRY, type PhoneParts } from './phoneParts';
import { loadPhoneNumbers, usePhoneNumbers } from './usePhoneNumbers';

/**
 * The props left out are the ones the field sets itself; others given by the parent, such as
 * `inputMode`, take the place of its defaults.
 */
interface PhoneFieldProps extends Omit<TextFieldProps, 'value' | 'onChange' | 'onChangeText' | 'leading'> {
  value: PhoneParts;
  onChange: (value: PhoneParts) => void;
  ref?: Ref<TextInputInstance>;
}

/** A phone number: its country in front, then the rest as it is written there. */
export function PhoneField({ value, onChange, onFocus, label, ...rest }: PhoneFieldProps) {
  const { c } = useTheme();
  const { signIn } = useStrings();
  const numbers = usePhoneNumbers();
  const [choosing, setChoosing] = useState(false);
  const { country, national } = value;
  // The default country's code is known without the routines, so the usual field is complete at
  // once.
  const dial = country === DEFAULT_COUNTRY ? '91' : numbers?.dialOf(country);

  // What begins with "+", or with the 00 that people dial for it, stays as it is typed until its country is known.
  const write = (typed: string): PhoneParts => {
    const text = typed.trim().replace(/^00/, '+');
    // Until a country is found the plus and the bare digits stay, so "0091 98" becomes "+9198",
    // and the country in front does not change yet.
    if (text.startsWith('+'))
      return numbers?.typeWhole(text) ?? { country, national: `+${text.replace(/\D/g, '')}` };
    return numbers?.typePhone(text, country) ?? { country, national: capDigits(country, text) };
  };

  // What was typed or filled in before the routines were here is written properly now.
  const written = numbers ? write(national) : value;
  const isRaw = written.national !== national || written.country !== country;
  // This runs after each render and reports only a difference. It comes to rest when writing the
  // value again changes nothing, so `write` has to leave its own result as it is.
  useEffect(() => {
    if (isRaw) onChange(written);
  });
  const isWhole = national.startsWith('+');
  // A number with its plus can also come from the parent, with no key typed here, and its country
  // cannot be found without the routines.
  useEffect(() => {
    if (isWhole) void loadPhoneNumbers().catch(() => undefined);
  }, [isWhole]);

  // Only the twelfth digit tells that a number began with India's 91: what the field refuses until then is kept.
  const refused = useRef<{ shown: string; typed: string }>(null);
  const type = (text: string) => {
    if (!numbers) void loadPhoneNumbers().catch(() => undefined);
    const before = refused.current;
    // Say ten digits, 9198765432, are shown and an eleventh, 3, was refused. The next key, 2,
    // arrives as the shown text plus 2, so it is added to the eleven kept digits; the twelve then
    // show the 91 and leave 9876543232. A deletion or a filled-in number does not fit the shown
    // text and starts afresh.
    const typed = before && text.slice(0, -1) === before.shown ? before.typed + text.slice(-1) : text;
    const next = write(typed);
    // An unchanged national part means that the key was refused. Any key that does change it ends
    // the memory.
    refused.current = next.national === national ? { shown: national, typed } : null;
    onChange(next);
  };
  return (
    <>
      <TextField
        label={label ?? signIn.phone}
        inputMode="tel"
        autoComplete="tel"
        textContentType="telephoneNumber"
        {...rest}
        value={national}
        onChangeText={type}
        onFocus={(event) => {
          // Loading starts on focus, so the routines are often here before the first digit.
          void loadPhoneNumbers().catch(() => undefined);
          onFocus?.(event);
        }}
        leading={
          <Press
            role="button"
            feel="control"
            aria-label={`${signIn.country}, +${dial}`}
            hitSlop={{ top: 14, bottom: 14, left: 14, right: 4 }}
            onPress={() => setChoosing(true)}
            style={styles.country}
          >
            <Flag country={country} />
            <Text style={[typeStyle('field'), { color: c.ink }]}>+{dial}</Text>
            <KitIcon name="chevDown" size={14} color={c.ink3} />
          </Press>
        }
      />
      {choosing ? (
        <CountrySheet
          country={country}
          onClose={() => setChoosing(false)}
          onPick={(code) => {
            setChoosing(false);
            // The digits kept back were refused under the old country's rules and must not join
            // the next key.
            refused.current = null;
            const itsCode = `+${numbers?.dialOf(code)}`;
            // With "+447911123456" in the field, picking Britain takes "+44" off, as the code now
            // stands in front; digits without it stay and are only cut to the new country's
            // length.
            const typed = national.startsWith(itsCode) ? national.slice(itsCode.length) : national;
            onChange({ country: code, national: capDigits(code, typed) });
          }}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  country: { flexDirection: 'row', alignItems: 'center', gap: 5, marginRight: 2 },
});
