/*
 * Picks the input for one question by the field's type and reports each change as the new answer.
 * Days and times go to BareDateField, files to UploadControl, numbers and texts to a RowInput. The
 * answer itself belongs to the caller; the only state here is the raw text of a number.
 */
import { useState } from 'react';

import type { IntakeField, IntakeValue } from '@/contract/intake';
import { typedNumber } from '@/core/format/typedNumber';
import { useStrings } from '@/core/locale/useStrings';
import { BIRTH_START } from '@/kit/dates/fieldDate';
import { FieldBox } from '@/kit/fields/FieldBox';
import { RowInput } from '@/kit/fields/RowInput';
import { font } from '@/kit/theme/font';

import { BareDateField } from './BareDateField';
import { UploadControl } from './UploadControl';

/**
 * A question whose key is exactly one of these opens its empty picker at BIRTH_START.
 */
const BIRTH_KEYS = ['birth_date', 'dob', 'partner_day'];

export interface AnswerControlProps {
  field: IntakeField;
  value: IntakeValue | undefined;
  onChange: (value: IntakeValue) => void;
  onBusy: (busy: boolean) => void;
  onFocusChange?: (focused: boolean) => void;
}

/** Where one answer is typed, picked or uploaded. */
export function AnswerControl({ field, value, onChange, onBusy, onFocusChange }: AnswerControlProps) {
  const texts = useStrings().intake.answer;
  // Raw text of a number question, used only while it parses to the current answer. With "12"
  // typed and the answer set to 30 from outside, the field shows "30".
  const [typed, setTyped] = useState('');
  const { type, label } = field;
  // A missing answer, a number or a list becomes empty text, so the controls that take text always
  // get a string.
  const text = typeof value === 'string' ? value : '';
  const input = { label, onFocus: () => onFocusChange?.(true), onBlur: () => onFocusChange?.(false) };
  switch (type) {
    case 'date':
    case 'time':
      return (
        <FieldBox>
          <BareDateField
            mode={type}
            label={label}
            value={text}
            onChange={onChange}
            opensAt={BIRTH_KEYS.includes(field.key) ? BIRTH_START : ''}
          />
        </FieldBox>
      );
    case 'upload':
      return <UploadControl field={field} assetId={text} onChange={onChange} onBusy={onBusy} />;
    case 'number': {
      // What was typed stays while it means the answer: "12," is on its way to 12.5.
      const shown = typedNumber(typed) === (value ?? '') ? typed : String(value ?? '');
      const change = (next: string) => {
        setTyped(next);
        onChange(typedNumber(next));
      };
      return (
        <RowInput
          {...input}
          inputMode="decimal"
          placeholder={texts.typeNumber}
          value={shown}
          onChangeText={change}
          style={shown ? { fontFamily: font.rn.semibold } : null}
        />
      );
    }
    case 'text':
    case 'place':
    case 'long_text': {
      const isLong = type === 'long_text';
      return (
        <RowInput
          {...input}
          multiline={isLong}
          maxLength={isLong ? 2000 : 200}
          placeholder={texts.typeAnswer}
          value={text}
          onChangeText={onChange}
        />
      );
    }
    // AnswerFields draws switches, photos and pick types itself and does not send them here.
    default:
      return null;
  }
}
