import { useStrings } from '@/core/locale/useStrings';

import { FieldAction } from './FieldAction';

interface ClearActionProps {
  /** Nothing is offered while it is empty. */
  value: unknown;
  onClear: () => void;
}

/** Beside a day or a time that may stay open, or a file that failed: a picker alone takes none back. */
export function ClearAction({ value, onClear }: ClearActionProps) {
  const { clear } = useStrings().uiKit;
  return value ? <FieldAction icon={null} title={clear} onPress={onClear} /> : null;
}
