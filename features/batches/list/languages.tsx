import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { AVAILABLE_LANGUAGES, LANGUAGE_CODES, languageName, languageNames } from '@/core/locale/languages';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { tap } from '@/kit/feedback';
import { FormRow } from '@/kit/fields/FormRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

export const MAX_LANGUAGES = 6;

/** In the order of every list of languages, whatever the order of picking. */
export const knownLanguages = (codes?: readonly string[] | null) =>
  LANGUAGE_CODES.filter((code) => codes?.includes(code));

/** "Hindi + English" */
export function useLanguageTag() {
  const locale = useLocale();
  const { tagJoin } = useStrings().p17Selling.languages;
  return (codes?: readonly string[] | null) =>
    knownLanguages(codes)
      .map((code) => languageName(code, locale))
      .join(tagJoin);
}

interface LanguagesRowProps {
  value: readonly string[];
  onChange: (codes: string[]) => void;
  hint?: string;
  label?: string;
  list?: 'and' | 'comma';
  /** Those that can be picked; null for all. */
  only?: readonly string[] | null;
}

/** The row of a form that holds the languages something is taught in. */
export function LanguagesRow(props: LanguagesRowProps) {
  const { value, onChange, hint, label, list = 'and', only = AVAILABLE_LANGUAGES } = props;
  const locale = useLocale();
  const words = useStrings().p17Selling.languages;
  const [isOpen, setOpen] = useState(false);
  const known = knownLanguages(value);
  const shown =
    list === 'comma'
      ? known.map((code) => languageName(code, locale)).join(', ')
      : languageNames(known, locale);
  return (
    <>
      <FormRow
        label={label ?? words.label}
        value={shown}
        placeholder={words.pick}
        hint={hint}
        onPress={() => setOpen(true)}
      />
      {isOpen ? (
        <LanguagesPicker value={known} only={only} onDone={onChange} onClose={() => setOpen(false)} />
      ) : null}
    </>
  );
}

interface LanguagesPickerProps {
  value: readonly string[];
  onClose: () => void;
  onDone: (codes: string[]) => void;
  only?: readonly string[] | null;
}

/** Open for as long as it is drawn. */
export function LanguagesPicker(props: LanguagesPickerProps) {
  const { value, onClose, onDone, only = AVAILABLE_LANGUAGES } = props;
  const words = useStrings().p17Selling.languages;
  const { height } = useWindowDimensions();
  const { c } = useTheme();
  const [picked, setPicked] = useState(() => knownLanguages(value));
  const isFull = picked.length >= MAX_LANGUAGES;
  const codes = only ? [...only, ...LANGUAGE_CODES.filter((code) => !only.includes(code))] : LANGUAGE_CODES;
  const toggle = (code: string) =>
    setPicked((now) => {
      if (now.includes(code)) return now.filter((each) => each !== code);
      return now.length >= MAX_LANGUAGES ? now : [...now, code];
    });
  const line = only ? words.moreSoon : isFull ? words.full(MAX_LANGUAGES) : words.sheetSub(MAX_LANGUAGES);
  return (
    <Sheet
      open
      title={words.label}
      subtitle={line}
      onClose={onClose}
      footer={
        <Button
          title={[words.done, picked.length > 0 && words.picked(picked.length)].filter(Boolean).join(' · ')}
          onPress={() => {
            onDone(knownLanguages(picked));
            onClose();
          }}
        />
      }
    >
      <ScrollView nestedScrollEnabled bounces={false} style={{ maxHeight: Math.round(height * 0.55) }}>
        {codes.map((code, at) => (
          <View key={code} style={at > 0 && { borderTopWidth: 1, borderTopColor: c.hairline }}>
            <LanguageRow
              code={code}
              on={picked.includes(code)}
              soon={only !== null && !only.includes(code)}
              isFull={isFull}
              onPress={() => toggle(code)}
            />
          </View>
        ))}
      </ScrollView>
    </Sheet>
  );
}

interface LanguageRowProps {
  code: string;
  on: boolean;
  soon: boolean;
  isFull: boolean;
  onPress: () => void;
}

function LanguageRow({ code, on, soon, isFull, onPress }: LanguageRowProps) {
  const { c } = useTheme();
  const locale = useLocale();
  const { comingSoon } = useStrings().authCalm;
  const disabled = soon || (!on && isFull);
  return (
    <Press
      {...instantPress}
      feel="wide"
      role="checkbox"
      accessibilityState={{ checked: on, disabled }}
      disabled={disabled}
      onPress={() => {
        tap();
        onPress();
      }}
      style={styles.row}
    >
      <Text
        numberOfLines={1}
        style={[
          typeStyle('row'),
          styles.name,
          { fontFamily: soon ? font.rn.medium : font.rn.semibold, color: disabled ? c.ink3 : c.ink },
        ]}
      >
        {languageName(code, locale)}
      </Text>
      {soon ? (
        <Text style={[typeStyle('meta'), { color: c.ink3 }]}>{comingSoon}</Text>
      ) : (
        <View
          style={[
            styles.mark,
            on ? { backgroundColor: c.primarySolid } : { borderWidth: 2, borderColor: c.track },
          ]}
        >
          {on ? <KitIcon name="check" size={14} stroke={2.6} color="#FFFFFF" /> : null}
        </View>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 50 },
  name: { flex: 1, minWidth: 0 },
  mark: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
});
