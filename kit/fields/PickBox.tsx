import type { ReactNode } from 'react';

import { KitIcon } from '../icons/KitIcon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';
import { FieldBox } from './FieldBox';

interface PickBoxProps {
  label: string;
  value?: string | null;
  placeholder?: string;
  onPress?: () => void;
  /** Stands in the place of the arrow; the box itself then takes no press. */
  trailing?: ReactNode;
}

/** A field's box that shows what was chosen, and opens the picker. */
export function PickBox({ label, value, placeholder, onPress, trailing }: PickBoxProps) {
  const { c } = useTheme();
  const text = value || placeholder || '';
  const box = (
    <FieldBox>
      <Text numberOfLines={1} style={[typeStyle('field'), { flex: 1, color: value ? c.ink : c.ink3 }]}>
        {text}
      </Text>
      {trailing ?? (onPress ? <KitIcon name="chevDown" size={18} color={c.meta} /> : null)}
    </FieldBox>
  );
  if (!onPress || trailing) return box;
  return (
    <Press role="button" feel="control" aria-label={`${label}: ${text}`} onPress={onPress}>
      {box}
    </Press>
  );
}
