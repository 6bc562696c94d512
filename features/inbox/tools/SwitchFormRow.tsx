import { Toggle } from '@/kit/choices/Toggle';
import { FormRow, type FormRowProps } from '@/kit/fields/FormRow';

interface SwitchFormRowProps extends Pick<FormRowProps, 'label' | 'value' | 'hint'> {
  on: boolean | undefined;
  onToggle: ((on: boolean) => void) | undefined;
}

export const SwitchFormRow = ({ on = false, onToggle, ...row }: SwitchFormRowProps) => (
  <FormRow
    {...row}
    trailing={<Toggle value={on} accessibilityLabel={row.label} onValueChange={onToggle} />}
  />
);
