import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useLayer } from '../contexts';
import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Press } from '../press/Press';
import type { PressProps } from '../press/pressFeel';
import { tapSlop } from '../buttons/tapSlop';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { radius } from '../theme/sizes';
import { useSelectedColour } from '../theme/useSelectedColour';
import { useTheme } from '../theme/useTheme';

export interface ChipProps extends Omit<PressProps, 'children' | 'style' | 'feel'> {
  label: string;
  selected?: boolean;
  /** "filter" filters a list, "radio" is one of several choices, "choice" one of many. */
  variant?: 'filter' | 'radio' | 'choice';
  /** "pick": larger, for the choices of a form. */
  size?: 'pick';
  /** Shown behind the label. */
  count?: number | null;
  icon?: KitIconName;
  /** A picture before the label. */
  lead?: ReactNode;
  /** Marks a chosen chip with a tick as well. */
  tick?: boolean;
  /** Chosen and fixed. */
  locked?: boolean;
  maxWidth?: number | '100%';
  /** The colours while it is not chosen. */
  rest?: { fill: string; ink: string };
}

const HEIGHT = 38;

export const chipFrame = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 6,
  minHeight: HEIGHT,
  paddingHorizontal: 14,
  borderRadius: radius.chip,
  borderCurve: 'continuous',
} as const;

export const chipWords = typeStyle('chip');

export function Chip({
  label,
  selected = false,
  variant,
  size,
  count,
  icon,
  lead,
  tick = false,
  locked = false,
  maxWidth,
  rest,
  disabled,
  ...press
}: ChipProps) {
  const { c } = useTheme();
  const solid = useSelectedColour();
  const onPage = useLayer() === 'page';
  const on = selected || locked;
  const ink = on ? '#FFFFFF' : (rest?.ink ?? c.ink);
  const state = variant === 'filter' ? { selected: on } : { checked: on };
  return (
    <Press
      role={variant === 'filter' ? 'tab' : variant === 'radio' ? 'radio' : 'checkbox'}
      accessibilityState={{ ...state, disabled: disabled || locked }}
      hitSlop={tapSlop(44, HEIGHT)}
      disabled={disabled || locked}
      {...press}
      style={[
        chipFrame,
        size === 'pick' && styles.pick,
        lead ? styles.withLead : null,
        { maxWidth, backgroundColor: on ? solid : (rest?.fill ?? (onPage ? c.sheet : c.inset)) },
        disabled && styles.off,
      ]}
    >
      {lead}
      {icon || (tick && on) ? <KitIcon name={icon ?? 'check'} size={15} stroke={2.1} color={ink} /> : null}
      <Text numberOfLines={1} style={[chipWords, styles.label, { color: ink }]}>
        {label}
      </Text>
      {locked ? <KitIcon name="lock" size="xs" color={ink} /> : null}
      {typeof count === 'number' ? (
        <Text style={[chipWords, { color: on ? 'rgba(255,255,255,0.78)' : c.meta }]}>{count}</Text>
      ) : null}
    </Press>
  );
}

const styles = StyleSheet.create({
  pick: { minHeight: 44, paddingHorizontal: 16, borderRadius: 22 },
  withLead: { paddingLeft: 6 },
  label: { flexShrink: 1 },
  off: { opacity: 0.45 },
});
