/*
 * Draws the inputs of a brand's enquiry in one card and keeps no state of its own. Values come in
 * through `text`, each keystroke goes out through `set`, and `problems` decides which inputs get
 * an alert below them. The budget arrives as a ready node, so the caller chooses how an amount is
 * entered.
 */
import type { ReactNode } from 'react';
import { type TextInputProps, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { EnquiryText, ProblemField } from './enquiryForm';
import type { EnquiryState } from './useEnquiry';

/** What is wrong with one field. */
export function Problem({ text }: { text: string }) {
  const { c } = useTheme();
  return (
    <Text role="alert" style={[typeStyle('meta'), { color: c.red.ink }]}>
      {text}
    </Text>
  );
}

interface EnquiryFieldsProps extends Pick<EnquiryState, 'text' | 'set' | 'problems'> {
  withGstin?: boolean;
  /** The field for the budget. */
  budget: ReactNode;
}

export function EnquiryFields({ text, set, problems, withGstin, budget }: EnquiryFieldsProps) {
  const words = useStrings().growth.enquiry;
  // The name must be a key of both the typed text and the strings, so one word picks the value,
  // the label and the change. `more` is spread last and wins over the defaults: `brief` takes 3000
  // characters instead of 120.
  const field = (name: keyof EnquiryText & keyof typeof words, more: TextInputProps = {}) => {
    // A name without an entry in `words.problems` gives null here and can't show an alert.
    const problem = name in words.problems ? (name as ProblemField) : null;
    const label = words[name] as string;
    return (
      <View style={{ gap: 6 }}>
        <FormRow label={label} optional={name === 'contactName' || name === 'gstin'}>
          <RowInput
            aria-label={label}
            maxLength={120}
            value={text[name]}
            onChangeText={(typed) => set({ [name]: typed })}
            {...more}
          />
        </FormRow>
        {problem && problems?.[problem] ? <Problem text={words.problems[problem]} /> : null}
      </View>
    );
  };
  return (
    <FormCard>
      {field('brandName', { autoCapitalize: 'words' })}
      {field('contactName', { autoComplete: 'name' })}
      {field('contactEmail', {
        autoComplete: 'email',
        keyboardType: 'email-address',
        autoCapitalize: 'none',
        autoCorrect: false,
        maxLength: 200,
      })}
      {field('brief', { multiline: true, placeholder: words.briefPh, maxLength: 3000 })}
      {budget}
      {withGstin ? field('gstin', { autoCapitalize: 'characters', autoCorrect: false, maxLength: 20 }) : null}
    </FormCard>
  );
}
