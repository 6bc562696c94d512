import { Toggle } from '../choices/Toggle';
import { FormRow, type FormRowProps } from './FormRow';

interface SwitchFormRowProps extends Pick<FormRowProps, 'label' | 'value' | 'hint'> {
  on: boolean | undefined;
  onToggle: ((on: boolean) => void) | undefined;
}

/** A row of a form that is switched on or off. */
export const SwitchFormRow = ({ on = false, onToggle, ...row }: SwitchFormRowProps) => (
  <FormRow
    {...row}
    trailing={<Toggle value={on} accessibilityLabel={row.label} onValueChange={onToggle} />}
  />
);
