import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { FieldLabelContext, InFormRowContext } from '../contexts';
import { FieldBox } from './FieldBox';
import { KitIcon } from '../icons/KitIcon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

export interface FormRowProps {
  label: string;
  value?: string | null;
  /** Stands in the place of a missing value. */
  placeholder?: string;
  hint?: ReactNode;
  /** What is wrong; `true` when the hint says it. */
  error?: string | boolean | null;
  optional?: boolean;
  /** At the row's end, such as a switch. */
  trailing?: ReactNode;
  /** The whole row opens a picker. */
  onPress?: () => void;
  chevron?: boolean;
  /** The row in focus. */
  focus?: boolean;
  /** Beside the label, mostly a `FieldAction`. */
  labelAction?: ReactNode;
  /** The field. */
  children?: ReactNode;
}

/** A labelled row of a form: a field, a value to choose or read, or a switch. */
export function FormRow(props: FormRowProps) {
  const { label, trailing, onPress, hint, error, children } = props;
  const { c } = useTheme();
  const message = typeof error === 'string' ? error : null;
  const isSwitch = Boolean(trailing) && !children;
  const body = isSwitch ? <SwitchLine {...props} /> : <Field {...props} />;
  return (
    <View style={styles.row}>
      {onPress ? (
        <Press
          role="button"
          feel="control"
          aria-label={[label, props.value].filter(Boolean).join(', ')}
          onPress={onPress}
        >
          {body}
        </Press>
      ) : (
        body
      )}
      {message ? (
        <Text role="alert" style={[typeStyle('metaTight'), { color: c.danger }]}>
          {message}
        </Text>
      ) : null}
      {hint ? (
        <Text
          // Put in anew, it is heard.
          key={error === true ? 'wrong' : 'hint'}
          role={error === true ? 'alert' : undefined}
          style={[typeStyle('metaTight'), { color: error === true ? c.danger : c.meta }]}
        >
          {hint}
        </Text>
      ) : null}
    </View>
  );
}
FormRow.fieldRow = true;

function SwitchLine({ label, value, trailing, focus }: FormRowProps) {
  const { c } = useTheme();
  return (
    <View style={styles.line}>
      <View style={styles.words}>
        <Text style={[typeStyle('row'), { color: focus ? c.primary : c.ink }]}>{label}</Text>
        {value ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{value}</Text> : null}
      </View>
      {trailing}
    </View>
  );
}

function Field(props: FormRowProps) {
  const { label, error, optional, focus, labelAction, trailing, children } = props;
  const { c } = useTheme();
  const words = useStrings().formsLayout;
  return (
    <View style={styles.field}>
      <View style={styles.line}>
        <Text
          style={[typeStyle('label'), styles.words, { color: error ? c.danger : focus ? c.primary : c.meta }]}
        >
          {label}
          {optional ? <Text style={{ color: c.ink3 }}> · {words.optional}</Text> : null}
        </Text>
        {labelAction}
      </View>
      {children ? (
        <View style={styles.line}>
          <View style={styles.words}>
            <FieldLabelContext.Provider value={label}>
              <InFormRowContext.Provider value>{children}</InFormRowContext.Provider>
            </FieldLabelContext.Provider>
          </View>
          {trailing}
        </View>
      ) : (
        <Value {...props} />
      )}
    </View>
  );
}

/** A value that can be changed stands in a field's box. One to read stands plain, and can be copied. */
function Value({ value, placeholder, onPress, chevron = true, focus }: FormRowProps) {
  const { c } = useTheme();
  const text = value || placeholder;
  if (!text && !onPress) return null;
  const words = (
    <Text selectable={!onPress} style={[typeStyle('field'), styles.words, { color: value ? c.ink : c.ink3 }]}>
      {text}
    </Text>
  );
  if (!onPress) return words;
  return (
    <FieldBox style={[styles.value, focus && { borderWidth: 2, borderColor: c.primary }]}>
      {words}
      {chevron ? <KitIcon name="chev" size="s" color={c.ink3} /> : null}
    </FieldBox>
  );
}

const styles = StyleSheet.create({
  row: { gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: { gap: 6 },
  words: { flex: 1, minWidth: 0 },
  value: { paddingVertical: 12 },
});
