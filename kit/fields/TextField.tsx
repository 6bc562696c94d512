import type { ReactNode } from 'react';

import { useLayer } from '../contexts';
import { FieldBox } from './FieldBox';
import { FormRow } from './FormRow';
import { RowInput, type RowInputProps } from './RowInput';
import { useTheme } from '../theme/useTheme';

export interface TextFieldProps extends RowInputProps {
  /** Before and behind what is typed. */
  leading?: ReactNode;
  trailing?: ReactNode;
  /** What is wrong; `true` when the hint says it. */
  error?: string | boolean | null;
  hint?: ReactNode;
}

/** A labelled text field that stands by itself, on a card or on the page. */
export function TextField({ label, leading, trailing, error, hint, ...input }: TextFieldProps) {
  const { c } = useTheme();
  const onPage = useLayer() === 'page';
  const box = (
    <FieldBox
      style={[
        onPage && { minHeight: 54, borderRadius: 17, backgroundColor: c.sheet },
        error ? { borderWidth: 1.5, borderColor: c.danger } : null,
      ]}
    >
      {leading}
      <RowInput aria-label={label} aria-invalid={Boolean(error)} {...input} />
      {trailing}
    </FieldBox>
  );
  return label ? (
    <FormRow label={label} error={error} hint={hint}>
      {box}
    </FormRow>
  ) : (
    box
  );
}
